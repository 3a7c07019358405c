import QtQuick
import Look

FinishPage {
    Label { objectName: "StarRule"; anchors.horizontalCenter: parent.horizontalCenter; text: "Cả đội còn sống mới được 3 sao"; style: Text.Outline; styleColor: "#24120e"; font.pixelSize: 32 }
    FightGains {}
}
