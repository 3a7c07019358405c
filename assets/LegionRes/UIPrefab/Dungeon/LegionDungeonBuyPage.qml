import QtQuick
import Look

Dialog {
    titleName: "TitleLabel"
    maskName: "BlackBG"
    buttons: [
        PushButton { objectName: "CancelBtn"; leadsOut: true; text: "Huỷ"; style: "quiet" },
        PushButton { objectName: "SureBtn"; text: "Mua" }
    ]
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 70
        Label { objectName: "DungeonLeftTimesLabel"; color: Theme.softText; font.pixelSize: 30 }
        Label { objectName: "BuyLeftTimesLabel"; color: Theme.softText; font.pixelSize: 30 }
    }
    Stepper { objectName: "BuyTimes"; anchors.horizontalCenter: parent.horizontalCenter }
    CostRow { objectName: "SyceeCostLabel"; sprite: "Icon_Sycee"; anchors.horizontalCenter: parent.horizontalCenter }
}
