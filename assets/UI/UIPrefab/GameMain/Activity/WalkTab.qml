import QtQuick
import Look

Item {
    anchors.fill: parent
    NumberAnimation on opacity { running: visible; from: 0; to: 1; duration: 160 }
    Surface {
        id: board
        surface: "well"
        anchors.fill: parent
        // Around the middle, the first house at the top.
        function placeX(house) { return width / 2 + (width / 2 - 130) * Math.sin(house * Math.PI / 5) }
        function placeY(house) { return height / 2 + 20 - (height / 2 - 120) * Math.cos(house * Math.PI / 5) }

        Texture { id: land; anchors { fill: parent; margins: 8 } sprite: "terraces" }
        Repeater {  // the road
            model: 60
            Rectangle {
                required property int index
                x: board.placeX(index / 6) - width / 2; y: board.placeY(index / 6) + 42
                width: 26; height: 15; radius: 8
                color: index / 6 < walker.house ? Theme.goldText : "#5a3a26"; opacity: .8
            }
        }
        Repeater {
            model: 10
            Picture {
                required property int index
                readonly property bool big: index % 5 === 0
                sprite: big ? "Walk_BigHouse" : "Walk_House"
                width: big ? 170 : 120; height: width
                x: board.placeX(index) - width / 2; y: board.placeY(index) - height / 2
                Picture {  // what each step brings
                    visible: (parent.index || 10) > walker.house
                    anchors { right: parent.right; bottom: parent.bottom; margins: -14 }
                    width: parent.big ? 76 : 58; sprite: "1353"
                }
            }
        }
        Picture {
            id: walker
            objectName: "Dog"
            property int house
            sprite: "Act_Walk"
            width: 104; height: width
            x: board.placeX(house) - width / 2 + 50; y: board.placeY(house) - 20
            Behavior on x { NumberAnimation { duration: 500; easing.type: Easing.InOutQuad } }
            Behavior on y { NumberAnimation { duration: 500; easing.type: Easing.InOutBack } }
        }
        EmptyTip { objectName: "NotTold"; parent: land }
        Column {
            objectName: "Points"
            parent: land
            anchors.centerIn: parent
            spacing: 20
            Tag { objectName: "Score"; width: 620; horizontalAlignment: Text.AlignHCenter; font { pixelSize: 30; bold: true } }
            PushButton { objectName: "StepBtn"; anchors.horizontalCenter: parent.horizontalCenter; width: 340; text: "Đi Một Bước" }
        }
    }
}
