import QtQuick
import Look

Dialog {
    title: "Thăm Bạn Hữu"
    maskName: "CloseMask"; closeName: "BtnClose"
    panelWidth: 1360
    Item {
        width: parent.width; height: Math.max(300, list.height)
        ScrollList {
            id: list
            objectName: "FriendItemParent"
            width: parent.width; most: 560
            lines: 1; cellWidth: width; cellHeight: 164
            PlayerEntry {
                side: [
                    Label { objectName: "TimeLabel"; anchors.verticalCenter: parent.verticalCenter; width: 190; color: Theme.softText; font.pixelSize: 27 },
                    Column {
                        anchors.verticalCenter: parent.verticalCenter
                        Label { objectName: "UnlockNum"; color: Theme.softText; font.pixelSize: 27 }
                        Label { objectName: "PatrolingNum"; color: Theme.softText; font.pixelSize: 27 }
                        Label { objectName: "RiotingNum"; font { pixelSize: 27; bold: true } }
                    },
                    PushButton { objectName: "BtnVisit"; anchors.verticalCenter: parent.verticalCenter; width: 170; text: "Thăm"; style: "jade" }
                ]
            }
        }
        EmptyTip { objectName: "NotTold" }
        Column {
            objectName: "FriendNull"
            anchors.centerIn: parent
            spacing: 24
            Label { text: "Chưa có bạn hữu nào. Kết bạn để giúp nhau dẹp loạn!"; color: Theme.softText; font.pixelSize: 32 }
            PushButton { objectName: "FriendNullTip"; anchors.horizontalCenter: parent.horizontalCenter; text: "Kết Bạn" }
        }
    }
    Label { objectName: "PacifyRiotTimes"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.goldText; font { pixelSize: 30; bold: true } }
}
