import QtQuick
import Look

ListPage {
    title: "Cửa Hàng KNB"
    backName: "BtnReturn"
    scenery: "market"
    tabs: [
        Tab { objectName: "BtnRecruit"; text: "Chiêu Mộ" },
        Tab { objectName: "BtnRecruitGen"; text: "Thần Tướng" },
        Tab { objectName: "BtnProps"; text: "Đạo Cụ" },
        Tab { objectName: "BtnPacks"; text: "Gói Quà" },
        Tab { objectName: "BtnCardShow"; text: "Thư Viện Tướng" }
    ]
    RecruitContent { objectName: "ObjRecruitContent"; anchors.fill: parent }
    RecruitContent { objectName: "ObjRecruitGenContent"; anchors.fill: parent }
    CardShowContent { objectName: "ObjCardContent"; anchors.fill: parent }
    Item {
        objectName: "ObjPropsContent"
        anchors.fill: parent
        ScrollList {
            objectName: "PropItemParent"
            anchors.fill: parent
            cellWidth: width / 5; cellHeight: 400
            GoodsCard {}
        }
    }
    Item {
        objectName: "ObjPacksContent"
        anchors.fill: parent
        ScrollList {
            objectName: "PacksItemParent"
            anchors.fill: parent
            cellWidth: width / 5; cellHeight: 400
            GoodsCard {}
        }
        Message { objectName: "LabelNoGiftHint"; anchors.centerIn: parent; text: "Đã mua hết gói quà"; color: Theme.faintText }
    }
}
