import QtQuick
import Look

ListPage {
    titleName: "ShopTitle"
    backName: "BtnReturn"
    scenery: "market"
    tabs: [
        Tab { objectName: "BtnShop"; text: "Hàng Hoá" },
        Tab { objectName: "BtnPurpleEquip"; text: "Trang Bị" },
        Tab { objectName: "BtnRedEquip"; text: "Thần Trang" },
        Tab { objectName: "BtnAward"; text: "Thưởng" }
    ]
    ScrollList {
        objectName: "UIGridParent"
        anchors { fill: parent; bottomMargin: 40 }
        cellWidth: width / 5; cellHeight: 380
        GoodsCard {}
    }
    Label { objectName: "LabelHint"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: -14 } color: Theme.softText; font.pixelSize: 27 }
}
