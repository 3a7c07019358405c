import QtQuick
import Look

Dialog {
    title: "Hướng Dẫn"
    panelWidth: 1300
    maskName: "Bg"; closeName: "BtnClose"
    ScrollView {
        objectName: "Scroll View"
        width: parent.width; height: Math.min(620, contentHeight)
        Column {
            objectName: "ItemParent"
            width: parent.width
            topPadding: 8; spacing: 14
        }
    }
    Template {
        objectName: "Item"
        Column {
            width: parent.width
            spacing: 8
            Title { objectName: "Title" }
            Label { objectName: "Label"; width: parent.width; font.pixelSize: 30; lineHeight: 1.15 }
            AwardRow { objectName: "Goods" }
        }
    }
}
