import QtQuick
import Look

Dialog {
    title: "Đoạt Nhanh"
    panelWidth: 1300
    maskName: "Alphe"
    buttons: PushButton { objectName: "CloseBtn"; leadsOut: true; text: "Xong" }
    Item {
        width: parent.width; height: 100
        Row {
            spacing: 16
            ResourceIcon { objectName: "GoodsIcon"; width: 92; named: false }
            Label { objectName: "ResidueNum"; anchors.verticalCenter: parent.verticalCenter; font { pixelSize: 34; bold: true } }
        }
        Label { objectName: "SucDesc"; anchors { right: parent.right; verticalCenter: parent.verticalCenter } font.pixelSize: 34 }
    }
    ScrollList {
        objectName: "ItemParent"
        width: parent.width; height: 560
        cellWidth: width; cellHeight: 206
        FightEntry {}
    }
}
