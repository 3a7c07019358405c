import QtQuick
import Engine
import Look

News {
    id: news
    readonly property bool bare: kind === "growth"  // numbers rise from a hero, and hide nothing of him
    Template {
        objectName: "LabelTipItem"
        Surface {
            property alias text: label.text
            surface: news.bare ? "" : "pill"
            anchors.horizontalCenter: parent.horizontalCenter
            width: label.width + 70; height: label.height + 8
            transform: Translate { y: (opacity - 1) * 60 }  // it rises as it fades
            Label {
                id: label
                anchors.centerIn: parent
                width: Math.min(implicitWidth, 1200)
                horizontalAlignment: Text.AlignHCenter
                ground: news.bare ? Painting.Picture : Painting.Paper
                font { pixelSize: 29; bold: news.bare }
            }
        }
    }
}
