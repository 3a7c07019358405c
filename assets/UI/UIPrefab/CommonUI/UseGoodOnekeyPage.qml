import QtQuick
import Look

Dialog {
    title: "Dùng Vật Phẩm"
    maskName: "MaskClose"; closeName: "BtnClose"
    buttons: PushButton { objectName: "BtnUse"; text: "Dùng" }
    Thing {
        Label { objectName: "GoodDesc"; width: 580; color: Theme.softText }
        Label { objectName: "HaveNum" }
    }
    Stepper { objectName: "UseNum"; anchors.horizontalCenter: parent.horizontalCenter }
}
