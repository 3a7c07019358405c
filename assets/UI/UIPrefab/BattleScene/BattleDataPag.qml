import QtQuick
import Look

Dialog {
    title: "Thống Kê Trận Đấu"
    panelWidth: 1560
    maskName: "MaskClose"; closeName: "BtnClose"

    // How much somebody has done, beside what the best of all did.
    component Deed: Item {
        property alias barName: bar.objectName
        property alias tone: bar.tone
        width: parent ? parent.width : 0; height: 31
        ProgressBar { id: bar; width: parent.width; height: 30 }
    }
    component Meaning: Row {
        property alias text: label.text
        property alias tone: mark.color
        spacing: 12
        Rectangle { id: mark; anchors.verticalCenter: parent.verticalCenter; width: 24; height: 24; radius: 5 }
        Label { id: label; color: Theme.softText }
    }
    component Side: Column {
        property alias title: heading.text
        property alias listName: list.objectName
        property color tone
        width: (parent.width - parent.spacing) / 2
        spacing: 8
        Title { id: heading; anchors.horizontalCenter: parent.horizontalCenter; color: parent.tone }
        CellGrid {
            id: list
            lines: 1; cellWidth: parent.width; cellHeight: 108
            Item {
                width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
                ResourceIcon { objectName: "Icon"; named: false; width: 100 }
                Column {
                    x: 116; width: parent.width - x
                    anchors.verticalCenter: parent.verticalCenter
                    spacing: 2
                    Label { objectName: "Name"; width: parent.width; shrink: true; font { pixelSize: 27; bold: true } }
                    Deed { barName: "Damage"; tone: "#e0703a" }
                    Deed { barName: "Healed"; tone: "#6cc24a" }
                }
            }
        }
    }
    Row {
        width: parent.width
        spacing: 60
        Side { title: "Quân Ta"; listName: "OwnList"; tone: Theme.good }
        Side { title: "Quân Địch"; listName: "EnemyList"; tone: Theme.bad }
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 50
        Meaning { text: "Sát thương"; tone: "#e0703a" }
        Meaning { text: "Hồi HP"; tone: "#6cc24a" }
    }
}
