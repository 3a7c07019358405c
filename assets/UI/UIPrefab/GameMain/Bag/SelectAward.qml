import QtQuick
import Look

Dialog {
    id: page
    property Item current  // the one thing that is ticked
    titleName: "BoxName"
    panelWidth: 1200
    maskName: "Sprite"; closeName: "BtnClose"
    buttons: PushButton { objectName: "SucBtn"; text: "Mở Rương" }
    Message { text: "Chọn một phần thưởng"; color: Theme.softText }
    ScrollList {
        objectName: "GoodsItemParent"
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(count * cellWidth, parent.width); height: cellHeight
        sideways: true; lines: 1
        cellWidth: 180; cellHeight: 272
        Item {
            width: 180; height: 272
            ResourceIcon { objectName: "Icon"; x: 36; y: 8 }
            Toggle { objectName: "Case"; x: 52; y: 188; group: page }
        }
    }
    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 10
        Stepper { objectName: "Num" }
        Message { objectName: "OwnNum"; color: Theme.softText; font.pixelSize: 27 }
    }
}
