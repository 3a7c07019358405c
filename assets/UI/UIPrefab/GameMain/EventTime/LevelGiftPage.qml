import QtQuick
import Look

Dialog {
    title: "Quà Cấp"
    maskName: "BlackBg"; closeName: "BtnClose"
    panelWidth: 1300
    Message { objectName: "PayDesc"; leftPadding: 250; color: Theme.softText }
    Item {
        width: parent.width; height: Math.max(offer.height, 380)
        Hero { objectName: "Char"; x: 230; y: parent.height - 30; scale: 1.3 }
        PaidOffer { id: offer; anchors { left: parent.left; leftMargin: 360; right: parent.right; rightMargin: 110; verticalCenter: parent.verticalCenter } }
        PushButton { objectName: "Left"; anchors.verticalCenter: parent.verticalCenter; width: 84; style: "quiet"; text: "◀" }
        PushButton { objectName: "Right"; anchors { right: parent.right; verticalCenter: parent.verticalCenter } width: 84; style: "quiet"; text: "▶" }
    }
    Message { objectName: "ActivityEndTime"; leftPadding: 250; color: Theme.good }
}
