import QtQuick
import Engine
import Look
import "../../CommonUI"
import "../EquipManage"

GearPage {
    title: "Pháp Bảo"; LanguageSetting on title { textId: 1985 }
    tabs: [
        Tab { objectName: "Btn_Introduce"; text: "Thuộc Tính"; checked: true },
        Tab { objectName: "Btn_Intensify"; text: "Cường Hoá" },
        Tab { objectName: "Btn_Refine"; text: "Tinh Luyện" },
        Tab { objectName: "Btn_GetWay"; text: "Nơi Nhận" }
    ]
    ScrollView {
        objectName: "Introduce"
        anchors.fill: parent
        Column {
            width: parent.width
            spacing: 24
            StatSteps { objectName: "Pros"; still: true; cellWidth: 900; cellHeight: count > 4 ? 70 : 96 }
            Label { objectName: "ProTab_Master1"; visible: text !== ""; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.good; font.pixelSize: 30 }
            Label { objectName: "ProTab_Master2"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.goldText; font.pixelSize: 30 }
            Label { objectName: "ParticularsTab_Label"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.softText; font { pixelSize: 27; italic: true } }
        }
    }
    Item {
        objectName: "Intensify"
        anchors.fill: parent
        StatSteps { objectName: "Steps"; y: 0; cellWidth: 860; cellHeight: 68 }
        ProgressBar { objectName: "Intensify_Exp"; anchors.horizontalCenter: parent.horizontalCenter; y: 216; width: 860; height: 44; tone: "#40d8c0" }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 306
            spacing: 40
            Food { objectName: "Food1" }
            Food { objectName: "Food2" }
            Food { objectName: "Food3" }
            Food { objectName: "Food4" }
        }
        Row {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 20 }
            spacing: 60
            PushButton { objectName: "Intensify_AutoAdd"; anchors.bottom: parent.bottom; width: 330; height: 92; text: "Thêm Nhanh"; style: "jade" }
            Item {
                width: 330; height: 150
                CostRow { objectName: "Intensify_Consume"; anchors.horizontalCenter: parent.horizontalCenter; sprite: "Icon_Money" }
                PushButton { objectName: "Intensify_Butten"; y: 58; width: 330; height: 92; text: "Cường Hoá" }
            }
        }
        Board {
            objectName: "UpSelection"
            anchors.fill: parent
            ScrollList {
                objectName: "DogFoodParent"
                anchors { fill: parent; margins: 30; bottomMargin: 120 }
                cellWidth: width / 2; cellHeight: 150
                Entry {
                    iconEnabled: false
                    Label { objectName: "Exp"; color: Theme.good }
                    Label { objectName: "Left"; visible: text !== ""; color: Theme.softText; font.pixelSize: 27 }
                }
            }
            PushButton { objectName: "BtnCloseFood"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 24 } text: "Quay Lại"; style: "quiet" }
        }
    }
    Item {
        objectName: "Refine"
        anchors.fill: parent
        StatSteps { objectName: "Steps"; y: 20; cellWidth: 900; cellHeight: 110 }
        Message { objectName: "Max"; y: 400; text: "Đã tinh luyện tối đa"; color: Theme.goldText }
        CostList { objectName: "Consume"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 150 } }
        PushButton { objectName: "Refine_BtnRefine"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 20 } width: 360; height: 92; text: "Tinh Luyện" }
    }
    GetWayList { objectName: "GetWay"; anchors.fill: parent }

    component Food: ResourceIcon {
        width: 140; named: false
        Label { visible: parent.sprite === ""; anchors.centerIn: parent; text: "+"; color: Theme.faintText; font.pixelSize: 80 }
    }
}
