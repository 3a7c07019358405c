import QtQuick
import Look

Item {
    anchors.fill: parent
    NumberAnimation on opacity { running: visible; from: 0; to: 1; duration: 160 }
    Column {
        anchors.centerIn: parent
        width: parent.width; spacing: 34
        TabScene { land: "canal"; sprite: "Act_ExchangeCode"; heroes: ["14011", "11051"] }
        Message { text: "Nhập mã quà để nhận thưởng"; font.pixelSize: 30 }
        TextField { objectName: "InputValue"; width: 620; maximum: 64; placeholder: "Mã quà"; anchors.horizontalCenter: parent.horizontalCenter }
        PushButton { objectName: "BtnConfirm"; width: 300; text: "Đổi Quà"; anchors.horizontalCenter: parent.horizontalCenter }
    }
}
