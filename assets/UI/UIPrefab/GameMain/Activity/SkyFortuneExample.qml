import QtQuick
import Look

Item {
    anchors.fill: parent
    NumberAnimation on opacity { running: visible; from: 0; to: 1; duration: 160 }
    Column {
        anchors.centerIn: parent
        width: parent.width; spacing: 34
        TabScene { land: "heights"; sprite: "Act_SkyFortune"; heroes: ["12011", "13091"] }
        Message { text: "Đặt KNB, quay Thiên Vận, nhận lại gấp đến mười lần"; font.pixelSize: 32 }
        Message { objectName: "LabelTimeLeft"; color: Theme.goldText }
        PushButton { objectName: "BtnSeeAct"; width: 320; text: "Xem Thiên Vận"; anchors.horizontalCenter: parent.horizontalCenter }
    }
}
