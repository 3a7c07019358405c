import QtQuick
import Look

Dialog {
    title: "Đặt Lại Phó Bản"
    maskName: "MaskClose"
    buttons: PushButton { objectName: "CloseBtn"; text: "Xong" }

    component Way: Well {
        property alias labelName: label.objectName
        width: parent.width; height: 96
        Label { id: label; anchors { left: parent.left; leftMargin: 32; verticalCenter: parent.verticalCenter } font.pixelSize: 32 }
        Label { visible: parent.checked; anchors { right: parent.right; rightMargin: 32; verticalCenter: parent.verticalCenter } text: "✔"; color: Theme.goldText; font.pixelSize: 36 }
    }
    Message { objectName: "PassChapterLabel" }
    Way { objectName: "ResetNormalBtn"; labelName: "NormalLabel" }
    Way { objectName: "ResetBackBtn"; labelName: "BackLabel" }
}
