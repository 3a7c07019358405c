import QtQuick
import Look

Dialog {
    title: "Giảm Giá Mỗi Ngày"
    maskName: "AlpheBg"; closeName: "BtnClose"
    panelWidth: 1180
    Message { objectName: "EndTime"; color: Theme.softText }
    ScrollList {
        objectName: "ItemParent"
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(parent.width, Math.max(1, count) * cellWidth); height: 410
        sideways: true; lines: 1
        cellWidth: 346; cellHeight: 400
        GoodsCard {}
    }
    Message { objectName: "NoGoods"; text: "Hôm nay không có hàng giảm giá"; color: Theme.faintText }
}
