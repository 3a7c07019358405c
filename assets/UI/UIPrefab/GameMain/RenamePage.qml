import QtQuick
import Look

Dialog {
    title: "Đổi Tên"
    closeName: "BlackBG"
    buttons: PushButton { objectName: "BtnConfirm"; text: "Đổi Tên"; width: 280 }
    Row {
        spacing: 16
        TextField { objectName: "InputRoleName"; width: 620; placeholder: "Tên mới" }
        PushButton { objectName: "BtnDice"; text: "🎲"; style: "quiet"; width: 96; height: 76 }
    }
    CostRow { objectName: "Cost"; sprite: "Icon_Sycee"; anchors.horizontalCenter: parent.horizontalCenter }
}
