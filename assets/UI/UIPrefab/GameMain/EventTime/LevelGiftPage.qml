import QtQuick
import Look

Dialog {
    title: "Quà Cấp"
    maskName: "BlackBg"; closeName: "BtnClose"
    panelWidth: 1060
    Message { objectName: "PayDesc"; color: Theme.softText }
    Item {
        width: parent.width; height: offer.height
        PaidOffer { id: offer; width: parent.width - 240; anchors.horizontalCenter: parent.horizontalCenter }
        PushButton { objectName: "Left"; anchors.verticalCenter: parent.verticalCenter; width: 84; style: "quiet"; text: "◀" }
        PushButton { objectName: "Right"; anchors { right: parent.right; verticalCenter: parent.verticalCenter } width: 84; style: "quiet"; text: "▶" }
    }
    Message { objectName: "ActivityEndTime"; color: Theme.good }
}
