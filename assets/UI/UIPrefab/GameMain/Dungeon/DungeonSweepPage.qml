import QtQuick
import Look

Dialog {
    lasting: true
    title: "Quét Ải"
    panelWidth: 1300
    buttons: [
        PushButton { objectName: "BtnClose"; text: "Xong"; style: "quiet" },
        PushButton { objectName: "BtnAgain"; text: "Quét Tiếp" }
    ]
    ScrollList {
        objectName: "Fights"
        width: parent.width; height: 620
        lines: 1; cellWidth: width; cellHeight: 206
        FightEntry {}
    }
}
