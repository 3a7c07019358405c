import QtQuick
import Look

Dialog {
    title: "Chọn Máy Chủ"
    closeName: "Close"
    panelWidth: 1360
    Message { objectName: "NullTip"; text: "Chưa có máy chủ nào mở. Hãy quay lại sau!"; color: Theme.softText }
    ScrollList {
        objectName: "ItemRoot"
        width: parent.width; height: 76
        sideways: true; cellWidth: 268; cellHeight: height
        Tab { group: null; width: 260 }
    }
    CellGrid {
        id: servers
        objectName: "ItemGrid"
        lines: 2; cellWidth: 620; cellHeight: 124
        Item {
            width: servers.cellWidth; height: servers.cellHeight
            Card { anchors { fill: parent; margins: 6 } }
            Picture { objectName: "SprState"; x: 36; width: 48; anchors.verticalCenter: parent.verticalCenter }
            Column {
                anchors { left: parent.left; leftMargin: 112; right: parent.right; rightMargin: 30; verticalCenter: parent.verticalCenter }
                Title { objectName: "LabelServerName"; width: parent.width; shrink: true; color: Theme.text }
                Label { objectName: "LabelServerState"; color: Theme.softText; font.pixelSize: 27 }
            }
        }
    }
}
