import QtQuick
import Look

Dialog {
    title: "Treo Máy"
    maskName: "MaskClose"; closeName: "BtnClose"
    buttons: [
        PushButton { objectName: "BtnHelp"; text: "Hướng Dẫn"; style: "quiet" },
        PushButton { objectName: "BtnGet"; text: "Nhận" }
    ]

    component Gain: Row {
        property alias sprite: picture.sprite
        property alias sumName: sum.objectName
        property alias rateName: rate.objectName
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 24
        Picture { id: picture; width: 64; anchors.verticalCenter: parent.verticalCenter }
        Label { id: sum; width: 260; anchors.verticalCenter: parent.verticalCenter; font { pixelSize: 40; bold: true } }
        Label { id: rate; width: 260; anchors.verticalCenter: parent.verticalCenter; color: Theme.good; font.pixelSize: 28 }
    }

    Message { text: "Tướng sĩ vẫn luyện binh khi bạn vắng mặt"; color: Theme.softText }
    Label { objectName: "Time"; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.goldText; font { pixelSize: 64; bold: true } }
    ProgressBar { objectName: "TimeBar"; anchors.horizontalCenter: parent.horizontalCenter; width: 560 }
    Gain { sprite: "5"; sumName: "ExpSum"; rateName: "ExpRate" }
    Gain { sprite: "Icon_Money"; sumName: "MoneySum"; rateName: "MoneyRate" }
    Message { objectName: "Bonus"; color: Theme.softText }
}
