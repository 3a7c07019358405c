import QtQuick
import Engine
import Look

Dialog {
    lasting: true
    glad: true
    title: "Toàn Thắng"
    panelWidth: 1100
    maskName: "BtnBlack"
    buttons: PushButton { objectName: "BtnConfirm"; leadsOut: true; text: "Xong" }
    Grid {
        anchors.horizontalCenter: parent.horizontalCenter
        columns: 2; columnSpacing: 60; rowSpacing: 10
        StatRow { width: 440; text: "Số trận thắng"; valueName: "Label_SweetCount" }
        StatRow { width: 440; text: "Thuốc Tinh Lực đã dùng"; valueName: "Label_EnergyCount" }
        StatRow { width: 440; text: "Bạc"; LanguageSetting on text { textId: 1908 } valueName: "Label_CoinCount" }
        StatRow { width: 440; text: "Danh vọng"; LanguageSetting on text { textId: 1911 } valueName: "Label_PrestigeCount" }
        StatRow { width: 440; text: "EXP"; valueName: "Label_ExpCount" }
    }
    Item { width: parent.width; height: awards.height; AwardGrid { id: awards; objectName: "Grid" } }
}
