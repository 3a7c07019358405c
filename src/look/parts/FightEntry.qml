import QtQuick
// One of several fights that nobody watched, in a list: its number, how it ended, and what it has brought.
Item {
    width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
    Card {
        anchors { fill: parent; margins: 6 }
        Column {
            x: 28; anchors.verticalCenter: parent.verticalCenter
            width: 350; spacing: 6
            Title { objectName: "Number" }
            Label { objectName: "Note"; visible: text !== ""; width: parent.width; font.pixelSize: 27; lineHeight: .9 }
            Row {
                spacing: 24
                CostRow { objectName: "Exp"; sprite: "5" }
                CostRow { objectName: "Money"; sprite: "Icon_Money" }
            }
        }
        Item { x: 390; y: 6; width: parent.width - 410; height: 182; AwardRow { objectName: "Awards" } }
    }
    NumberAnimation on opacity { from: 0; to: 1; duration: 250 }
}
