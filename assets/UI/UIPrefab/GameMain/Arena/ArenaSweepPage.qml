import QtQuick
import Look

Dialog {
    lasting: true
    title: "Đánh Nhanh"
    panelWidth: 1300
    buttons: PushButton { objectName: "BtnClose"; leadsOut: true; text: "Xong" }
    ScrollList {
        objectName: "Fights"
        width: parent.width; height: 620
        cellWidth: width; cellHeight: 206
        FightEntry {}
    }
}
