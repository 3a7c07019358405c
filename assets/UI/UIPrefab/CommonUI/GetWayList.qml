import QtQuick
import Look

// Where something can be got.
Item {
    implicitHeight: list.implicitHeight
    ScrollList {
        id: list
        objectName: "ItemParent"
        anchors.fill: parent
        most: 590
        cellWidth: width; cellHeight: 144
        Entry {
            Label { objectName: "Descri"; width: parent.width; color: Theme.softText; font.pixelSize: 27; lines: 2 }
            side: [
                Label { objectName: "LabelLock"; color: Theme.faintText },
                PushButton { objectName: "SprGoto"; text: "Đến"; style: "jade"; width: 160 }
            ]
        }
    }
}
