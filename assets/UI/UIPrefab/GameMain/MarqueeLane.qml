import QtQuick
import Look

// Where news runs through.
Item {
    height: 50
    Surface {
        objectName: "BroadcastBg"
        surface: "pill"
        anchors.fill: parent
        opacity: 0
        Item {
            objectName: "BroadcastTextRoot"
            anchors { fill: parent; leftMargin: 24; rightMargin: 24 }
            clip: true
        }
    }
    Template {
        objectName: "BroadcastText"
        Label { height: 50; verticalAlignment: Text.AlignVCenter; wrapMode: Text.NoWrap }
    }
}
