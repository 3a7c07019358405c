import QtQuick
import Look

Dialog {
    title: "Nhân Ba KNB"
    maskName: "BlackBg"; closeName: "BtnClose"
    panelWidth: 1400
    ScrollList {
        objectName: "Packs"
        width: parent.width; height: 480
        sideways: true; lines: 1
        cellWidth: width / 2; cellHeight: 480
        Card {
            width: parent ? parent.cellWidth - 20 : 0; height: 470; x: 10
            PaidOffer { anchors { left: parent.left; right: parent.right; margins: 20; verticalCenter: parent.verticalCenter } }
        }
    }
    Message { objectName: "ActivityEndTime"; color: Theme.good }
}
