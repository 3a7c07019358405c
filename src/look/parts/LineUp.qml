import QtQuick
import Engine
// A lineup: its heroes in a row along the foot, and the chosen one large, with what he wears around him. The panel
// beside him is for what else is to be said.
Page {
    id: lineup
    default property alias side: side.data
    property alias title: plate.text
    property alias doors: doors.data  // beside the title
    property alias foot: foot.data    // behind the row of heroes
    property alias over: over.data    // in place of the large hero and the panel
    property real sideWidth: 800

    component Place: Item {
        property alias dot: dot.visible
        property alias checked: well.checked
        width: 226; height: 250
        Well { id: well; anchors { fill: parent; margins: 6 } }
        Hero { objectName: "Model"; x: 113; y: 192; scale: checked ? .9 : .8; Behavior on scale { NumberAnimation { duration: 160; easing.type: Easing.OutBack } } }
        Picture { objectName: "Sign"; anchors { centerIn: parent; verticalCenterOffset: -16 } width: 70 }
        Label {
            objectName: "Level"
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 14 }
            font { pixelSize: 27; bold: true }
        }
        RedDot { id: dot; visible: false }
    }
    component Parts: Surface {
        default property alias parts: column.data
        surface: "well"
        width: 204; height: parent.height
        Column { id: column; anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 20 } spacing: (column.parent.height - 440) / 3 }
    }

    Texture { anchors.fill: parent; sprite: "summit" }
    TitlePlate { id: plate; objectName: "Title"; x: 50; y: 62 }  // below the news of his power
    Row { id: doors; z: 1; anchors { left: plate.right; leftMargin: 36 } y: 8; spacing: 12 }  // before tall hair

    Item {
        id: field
        anchors { left: parent.left; leftMargin: 50; right: parent.right; rightMargin: 50; top: parent.top; topMargin: 136; bottom: parent.bottom; bottomMargin: 290 }
        Item {
            objectName: "Stage"
            anchors { fill: parent; rightMargin: lineup.sideWidth + 20 }
            Item {
                objectName: "Entrance"  // he steps in
                x: parent.width / 2; y: parent.height - 46
                Hero {
                    property alias dot: growth.visible
                    objectName: "ModelPoint"
                    scale: Math.min(3, (field.height - 60) / 240)
                    RedDot { id: growth; visible: false; x: 34; y: -226; scale: 1 / parent.scale }
                }
            }
            Item {
                objectName: "Worn"
                anchors { fill: parent; rightMargin: 10 }
                Parts {
                    ResourceIcon { objectName: "BtnWeapon"; width: 130 }
                    ResourceIcon { objectName: "BtnHelmet"; width: 130 }
                    ResourceIcon { objectName: "BtnMagicLeft"; width: 130 }
                }
                Parts {
                    anchors.right: parent.right
                    ResourceIcon { objectName: "BtnArmour"; width: 130 }
                    ResourceIcon { objectName: "BtnBelt"; width: 130 }
                    ResourceIcon { objectName: "BtnMagicRight"; width: 130 }
                }
            }
        }
        Lacquer {
            objectName: "Side"
            anchors { right: parent.right; top: parent.top; bottom: parent.bottom }
            width: lineup.sideWidth
            Item { id: side; anchors { fill: parent; margins: 34; topMargin: 52 } }
        }
        Item { id: over; anchors.fill: parent }
        CloseButton { objectName: "BtnBack" }
    }
    Surface {
        surface: "band"
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 276
        Row {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 12 }
            spacing: 8
            CellGrid { objectName: "Places"; lines: 6; cellWidth: 234; cellHeight: 250; Place {} }
            Row { id: foot }
        }
    }
}
