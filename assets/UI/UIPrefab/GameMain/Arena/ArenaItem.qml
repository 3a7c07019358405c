import QtQuick
import Look
// Somebody on the ladder: his rank, himself, how strong he is, and what can be done about him.
Item {
    id: item
    property alias checked: well.checked
    property alias quality: niche.quality
    property int deeds: 2  // buttons below each other
    readonly property real foot: 114 + 84 * deeds
    width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
    Well {
        id: well
        anchors { fill: parent; margins: 8 }
        Surface {
            surface: "title"
            anchors.horizontalCenter: parent.horizontalCenter
            z: 1  // above helmets and feathers
            y: -4; width: 210; height: 60
            Title { objectName: "mRankLabel"; anchors.centerIn: parent; width: 180; horizontalAlignment: Text.AlignHCenter; lineHeight: .8; font.pixelSize: text.length > 6 ? 21 : 34 }
        }
        Niche { id: niche; anchors { fill: parent; margins: 10; topMargin: 20; bottomMargin: item.foot } }
        Hero { objectName: "Model"; x: parent.width / 2; y: parent.height - item.foot - 40; scale: Math.min(1.5, (parent.height - item.foot - 98) / 290) }
        Column {
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 16; bottomMargin: 20 }
            spacing: 8
            Title { objectName: "mNameLabel"; width: parent.width; height: 38; shrink: true; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 28 }
            Label { objectName: "mPowerLabel"; anchors.horizontalCenter: parent.horizontalCenter; font { pixelSize: 27; bold: true } }
            Item {
                width: parent.width; height: 84 * item.deeds
                Column {
                    anchors.horizontalCenter: parent.horizontalCenter
                    spacing: 8
                    PushButton { objectName: "mChallengeBtn"; width: 230; text: "Khiêu Chiến"; style: "jade" }
                    PushButton { objectName: "mSweepBtn"; width: 230; text: "Đánh Nhanh"; style: "quiet" }
                }
                Label { objectName: "mSelfTip"; anchors.centerIn: parent; text: "Bạn ở đây"; color: Theme.goldText; font { pixelSize: 30; bold: true } }
            }
        }
    }
}
