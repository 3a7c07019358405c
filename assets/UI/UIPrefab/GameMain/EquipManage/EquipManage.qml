import QtQuick
import Look
import "../../CommonUI"

GearPage {
    title: "Trang Bị"
    scenery: "forge"
    tabs: [
        Tab { objectName: "Btn_Introduce"; text: "Thuộc Tính"; checked: true },
        Tab { objectName: "Btn_Intensify"; text: "Cường Hoá" },
        Tab { objectName: "Btn_Refine"; text: "Tinh Luyện" },
        Tab { objectName: "Btn_UpStars"; text: "Thăng Tinh" },
        Tab { objectName: "Btn_GetWay"; text: "Nơi Nhận" }
    ]
    ScrollView {
        objectName: "Introduce"
        anchors.fill: parent
        Column {
            width: parent.width
            spacing: 16
            StatSteps { objectName: "Pros"; still: true; cellWidth: 860; cellHeight: 56 }
            Column {
                objectName: "SetEuqipTab"
                width: parent.width
                spacing: 8
                Title { objectName: "SetName"; anchors.horizontalCenter: parent.horizontalCenter }
                CellGrid {
                    objectName: "SetEquipTab_Body"
                    anchors.horizontalCenter: parent.horizontalCenter
                    lines: 4
                    width: implicitWidth; height: implicitHeight
                    cellWidth: 180; cellHeight: 200
                    Item { width: 180; height: 200; ResourceIcon { objectName: "Icon"; x: 36; y: 16 } }
                }
                Label { objectName: "SetEquipPro"; width: parent.width; horizontalAlignment: Text.AlignHCenter; lineHeight: 1.15 }
            }
            Label { objectName: "ParticularsTab_Label"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.softText; font { pixelSize: 27; italic: true } }
        }
    }
    Item {
        objectName: "Intensify"
        anchors.fill: parent
        StatSteps { objectName: "Steps"; y: (parent.height - 190 - height) / 2; cellWidth: 900; cellHeight: 130 }
        Message { objectName: "Max"; anchors { bottom: parent.bottom; bottomMargin: 190 } text: "Đã cường hoá đến giới hạn theo cấp chủ tướng"; color: Theme.goldText }
        Row {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 20 }
            spacing: 60
            Item {
                objectName: "Several"
                width: 330; height: 150
                CostRow { objectName: "Intensify_Consume5"; anchors.horizontalCenter: parent.horizontalCenter; sprite: "Icon_Money" }
                PushButton { objectName: "Intensify_Butten5"; y: 56; width: 330; height: 92; style: "jade" }
            }
            Item {
                width: 330; height: 150
                CostRow { objectName: "Intensify_Consume"; anchors.horizontalCenter: parent.horizontalCenter; sprite: "Icon_Money" }
                PushButton { objectName: "Intensify_Butten"; y: 56; width: 330; height: 92; text: "Cường Hoá" }
            }
        }
    }
    Item {
        objectName: "Refine"
        anchors.fill: parent
        StatSteps { objectName: "Steps"; y: 10; cellWidth: 860; cellHeight: 70 }
        ProgressBar { objectName: "Refine_ShowExp"; anchors.horizontalCenter: parent.horizontalCenter; y: 230; width: 860; height: 44; tone: "#b070ff" }
        Label { anchors.horizontalCenter: parent.horizontalCenter; y: 306; text: "Giữ một viên đá để tinh luyện"; color: Theme.faintText }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 360
            spacing: 60
            Stone { objectName: "Refine_Prop1" }
            Stone { objectName: "Refine_Prop2" }
            Stone { objectName: "Refine_Prop3" }
            Stone { objectName: "Refine_Prop4" }
        }
        PushButton { objectName: "OneKeyRefine"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 20 } width: 360; height: 92; text: "Tinh Luyện Nhanh" }
    }
    Item {
        objectName: "UpStars"
        anchors.fill: parent
        StatSteps { objectName: "Steps"; y: 10; cellWidth: 860; cellHeight: 74 }
        ProgressBar { objectName: "UpStar_StarExp"; anchors.horizontalCenter: parent.horizontalCenter; y: 170; width: 860; height: 44; tone: Theme.lit.star }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 232
            spacing: 70
            Label { objectName: "UpStar_SucRate" }
            Label { objectName: "UpStar_Lucky"; color: Theme.softText }
        }
        Item {
            objectName: "Pay"
            anchors.fill: parent
            Row {
                id: options
                property Item current
                anchors.horizontalCenter: parent.horizontalCenter
                y: 304
                spacing: 30
                Option { objectName: "GoldUp"; group: options }
                Option { objectName: "MoneyUp"; group: options }
                Option { objectName: "FragmentUp"; group: options }
            }
            Row {
                anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 20 }
                spacing: 60
                PushButton { objectName: "UpStar_BtnAuto"; width: 330; height: 92; text: "Tự Động"; style: "jade" }
                PushButton { objectName: "UpStar_BtnUp"; width: 330; height: 92; text: "Thăng Tinh" }
            }
        }
    }
    GetWayList { objectName: "GetWay"; anchors.fill: parent }

    Template { objectName: "FlyingStone"; Picture { width: 90 } }

    component Stone: ResourceIcon { width: 130 }
    component Option: Choice {
        width: 210; height: 200
        Surface { anchors.fill: parent; surface: "well" }
        Rectangle { anchors.fill: parent; visible: parent.checked; radius: 14; color: "#30ffd985"; border { color: Theme.goldText; width: 4 } }
        ResourceIcon { objectName: "Icon"; x: 52; y: 18; width: 106; named: false; enabled: false }
        Label { objectName: "Num"; y: 140; width: parent.width; horizontalAlignment: Text.AlignHCenter; font { pixelSize: 30; bold: true } }
    }
}
