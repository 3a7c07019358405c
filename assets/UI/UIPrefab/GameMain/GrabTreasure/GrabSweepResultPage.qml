import QtQuick
import Engine
import Look

Dialog {
    lasting: true
    title: "Đoạt Bảo"; LanguageSetting on title { textId: 1965 }
    panelWidth: 1300
    maskName: "BtnBlackBg"; closeName: "BtnClose"
    buttons: PushButton { objectName: "BtnSweepEnd"; text: "Xong" }
    ScrollList {
        objectName: "ItemParent"
        width: parent.width; height: 620
        cellWidth: width; cellHeight: 206
        FightEntry {}
    }
}
