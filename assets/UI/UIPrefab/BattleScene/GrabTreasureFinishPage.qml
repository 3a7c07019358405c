import QtQuick
import Look

FinishPage {
    FightGains {
        Label { objectName: "StarDesc"; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.softText }
        Label { objectName: "FrameHintLabel"; anchors.horizontalCenter: parent.horizontalCenter; font.pixelSize: 30 }
    }
}
