import QtQuick
import Look

// The battlefield as the player's own side sees it: the enemy stands on the right.
Page {
    dim: .75
    maskName: "Mask"
    component Spot: Item {
        property bool checked
        Rectangle {
            x: -130; y: -130; width: 260; height: 260; radius: 130
            transform: Scale { origin.y: 130; yScale: .36 }
            color: checked ? "#90ffd985" : "#50140809"
            border { color: checked ? Theme.goldText : Theme.gold; width: checked ? 8 : 4 }
        }
    }
    Lacquer {
        anchors.centerIn: parent
        width: 1500; height: 870
        TitlePlate { text: "Bố Trận"; anchors.horizontalCenter: parent.horizontalCenter; y: -34 }
        CloseButton { objectName: "BtnClose" }
        Texture { id: ground; anchors { fill: parent; margins: 40; topMargin: 60; bottomMargin: 96 } sprite: "Battle1" }
        Label {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 34 }
            text: "Kéo tướng để đổi vị trí. Hàng trước đỡ đòn cho hàng sau."; color: Theme.softText
        }
        Item {
            objectName: "Field"
            anchors.fill: ground
            Label { x: 480; y: 16; text: "Hàng Sau"; style: Text.Outline; styleColor: "black"; font { pixelSize: 32; bold: true } }
            Label { x: 1030; y: 16; text: "Hàng Trước"; style: Text.Outline; styleColor: "black"; font { pixelSize: 32; bold: true } }
            // In the order of the battlefield: the front row, then the back.
            Repeater {
                model: 6
                Spot {
                    required property int index
                    objectName: "Spot" + index
                    x: (index < 3 ? 1130 : 560) - index % 3 * 130; y: 282 + index % 3 * 196
                }
            }
            Repeater {
                model: 6
                Item {
                    required property int index
                    objectName: "Role" + index
                    Hero { objectName: "Model"; scale: 1.05 }
                }
            }
        }
    }
}
