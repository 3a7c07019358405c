import QtQuick
import Look

Item {
    anchors.fill: parent
    NumberAnimation on opacity { running: visible; from: 0; to: 1; duration: 160 }
    Column {
        anchors.centerIn: parent
        width: parent.width; spacing: 34
        Picture { sprite: "Act_SkyFortune"; width: 300; anchors.horizontalCenter: parent.horizontalCenter }
        Message { text: "Đặt KNB, quay Thiên Vận, nhận lại gấp đến mười lần"; font.pixelSize: 32 }
        Message { objectName: "LabelTimeLeft"; color: Theme.goldText }
        PushButton { objectName: "BtnSeeAct"; width: 320; text: "Xem Thiên Vận"; anchors.horizontalCenter: parent.horizontalCenter }
    }
}
