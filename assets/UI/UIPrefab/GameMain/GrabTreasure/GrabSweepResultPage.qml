import QtQuick
import Look

Dialog {
    lasting: true
    title: "Đoạt Bảo"
    panelWidth: 1240
    maskName: "BtnBlackBg"; closeName: "BtnClose"
    buttons: PushButton { objectName: "BtnSweepEnd"; text: "Xong" }
    ScrollList {
        objectName: "ItemParent"
        width: parent.width; height: 620
        cellWidth: width; cellHeight: 206
        FightEntry {}
    }
}
