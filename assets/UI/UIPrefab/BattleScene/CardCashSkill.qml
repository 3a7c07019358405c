import QtQuick
import Look

// A joint skill that stands ready as soon as its leader is angry enough.
Surface {
    id: skill
    property bool ready
    surface: "pill"
    width: 345; height: 76; opacity: ready ? 1 : .65
    CellGrid {
        id: heads
        objectName: "Heads"
        x: 16; y: 10; cellWidth: 42; cellHeight: 56
        Item { Picture { objectName: "Icon"; width: 54 } }
    }
    Label {
        objectName: "Name"
        anchors { left: heads.right; right: parent.right; leftMargin: 18; rightMargin: 14; verticalCenter: parent.verticalCenter }
        color: skill.ready ? Theme.goldText : Theme.softText
        font { pixelSize: 27; bold: skill.ready }
        lineHeight: .85
    }
}
