import QtQuick
import Look

Dialog {
    title: "Thêm Bạn"
    maskName: "MaskClose"
    buttons: [
        PushButton { objectName: "AddCancelBtn"; leadsOut: true; text: "Huỷ"; style: "quiet" },
        PushButton { objectName: "AddSureBtn"; text: "Gửi Lời Mời" }
    ]
    TextField { objectName: "NameInput"; anchors.horizontalCenter: parent.horizontalCenter; width: 620; placeholder: "Mời nhập tên người muốn thêm" }
}
