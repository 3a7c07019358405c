import QtQuick
// How a fight against a player of another server has ended.
FinishPage {
    starred: false
    above: Fighters { Title { objectName: "Score"; anchors.horizontalCenter: parent.horizontalCenter; font.pixelSize: 40 } }
}
