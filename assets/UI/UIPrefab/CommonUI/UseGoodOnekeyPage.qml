import QtQuick
import Look

Dialog {
    title: "Dùng Vật Phẩm"
    maskName: "MaskClose"; closeName: "BtnClose"
    buttons: PushButton { objectName: "BtnUse"; text: "Dùng" }
    Row {
        spacing: 28
        ResourceIcon { objectName: "Icon"; named: false; width: 130 }
        Column {
            anchors.verticalCenter: parent.verticalCenter
            spacing: 6
            Title { objectName: "GoodName" }
            Label { objectName: "GoodDesc"; width: 580; color: Theme.softText }
            Label { objectName: "HaveNum" }
        }
    }
    Stepper { objectName: "UseNum"; anchors.horizontalCenter: parent.horizontalCenter }
}
