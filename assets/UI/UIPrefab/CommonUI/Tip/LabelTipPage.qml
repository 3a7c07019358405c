import QtQuick
import Look

Page {
    property real aside  // from the middle
    z: 3
    modal: false
    Column {
        objectName: "ItemParent"
        anchors { horizontalCenter: parent.horizontalCenter; horizontalCenterOffset: aside; bottom: parent.verticalCenter; bottomMargin: 60 }
        spacing: 10
        move: Transition { NumberAnimation { property: "y"; duration: 150 } }
    }
    Template {
        objectName: "LabelTipItem"
        Surface {
            property alias text: label.text
            surface: "pill"
            anchors.horizontalCenter: parent.horizontalCenter
            width: label.width + 120; height: label.height + 28
            transform: Translate { y: (opacity - 1) * 60 }  // it rises as it fades
            Label {
                id: label
                anchors.centerIn: parent
                width: Math.min(implicitWidth, 1200)
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 32
            }
        }
    }
}
