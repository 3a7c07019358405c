import QtQuick
import Look

FinishPage {
    Label { objectName: "StarRule"; anchors.horizontalCenter: parent.horizontalCenter; text: "Cả đội còn sống mới được 3 sao"; font.pixelSize: 32 }
    FightGains {}
}
