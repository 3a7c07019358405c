import QtQuick
import Look

News {
    Template {
        objectName: "LabelTipItem"
        Surface {
            property alias text: label.text
            surface: "pill"
            anchors.horizontalCenter: parent.horizontalCenter
            width: label.width + 70; height: label.height + 8
            transform: Translate { y: (opacity - 1) * 60 }  // it rises as it fades
            Label {
                id: label
                anchors.centerIn: parent
                width: Math.min(implicitWidth, 1200)
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 29
            }
        }
    }
}
