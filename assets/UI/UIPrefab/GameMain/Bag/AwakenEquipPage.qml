import QtQuick
import Look

Dialog {
    title: "Đạo Cụ Thức Tỉnh"
    panelWidth: 960
    maskName: "AwakenEquipInduce_ABg"; closeName: "BtnClose"
    buttons: [
        PushButton { objectName: "GetWayBtn"; text: "Nơi Nhận"; style: "jade" },
        PushButton { objectName: "SytheUIBtnSythe"; text: "Ghép" },
        PushButton { objectName: "EquipBtn"; text: "Lắp" }
    ]
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 30
        ResourceIcon { objectName: "Icon"; named: false; width: 150 }
        Column {
            anchors.verticalCenter: parent.verticalCenter
            spacing: 6
            Title { objectName: "Name"; font.pixelSize: 38 }
            Label { objectName: "Num"; color: Theme.softText }
        }
    }
    Message { objectName: "Desc"; color: Theme.softText }
    Message { objectName: "Pro" }
    CostList { objectName: "Sythe"; anchors.horizontalCenter: parent.horizontalCenter }
}
