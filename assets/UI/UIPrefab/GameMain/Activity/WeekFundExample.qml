import QtQuick
import Look

Item {
    anchors.fill: parent
    NumberAnimation on opacity { running: visible; from: 0; to: 1; duration: 160 }
    Surface {
        surface: "well"
        width: 360; height: parent.height
        Title { objectName: "RechargeText"; anchors.horizontalCenter: parent.horizontalCenter; y: 18; font.pixelSize: 32 }
        Niche { x: 20; y: 70; width: 320; height: 400; quality: hero.quality }
        Hero { id: hero; objectName: "Hero"; x: 180; y: 430; scale: 1.5 }
        CellGrid {
            objectName: "AwardParent"
            anchors.horizontalCenter: parent.horizontalCenter
            y: 484; lines: 3; centred: true; width: 3 * cellWidth; height: cellHeight
            cellWidth: 112; cellHeight: 104
            Item { ResourceIcon { objectName: "Icon"; x: 4; width: 104; named: false } }
        }
        PushButton { objectName: "BtnTop"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 20 } width: 280 }
    }
    Label { objectName: "Hint"; x: 390; width: parent.width - 400; height: 84; verticalAlignment: Text.AlignVCenter; color: Theme.softText; font.pixelSize: 27 }
    ScrollList {
        objectName: "List"
        anchors { fill: parent; leftMargin: 372; topMargin: 92 }
        cellWidth: width; cellHeight: 138
        AwardEntry {}
    }
}
