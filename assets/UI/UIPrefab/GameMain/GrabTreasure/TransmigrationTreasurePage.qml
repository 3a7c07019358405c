import QtQuick
import Look

ListPage {
    title: "Hoán Đổi Pháp Bảo"
    backName: "BlackBG"
    scenery: "forge"
    ScrollList {
        id: offers
        objectName: "SeleTreasItemParent"
        width: 400; height: parent.height
        cellWidth: width / 2; cellHeight: 250
        Item {
            width: 200; height: 240
            Rectangle { objectName: "Chosen"; x: 2; y: 2; width: 196; height: 246; radius: 20; color: "#18ffd985"; border { color: Theme.goldText; width: 4 } }
            ResourceIcon { objectName: "Icon"; x: 29; y: 16; width: 142; enabled: false }
        }
    }
    Item {
        anchors { left: offers.right; leftMargin: 40; right: parent.right; top: parent.top; bottom: parent.bottom }
        Title { objectName: "LabelTitle"; anchors.horizontalCenter: parent.horizontalCenter; y: 14; font.pixelSize: 40 }
        Label { objectName: "TreasuAtt"; anchors.horizontalCenter: parent.horizontalCenter; y: 74; color: Theme.softText }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 80
            spacing: 50
            ResourceIcon {
                objectName: "BtnTreasSprite"
                anchors.verticalCenter: parent.verticalCenter
                width: 230; named: false
                Label { visible: parent.sprite === ""; anchors.centerIn: parent; text: "+"; font.pixelSize: 120 }
            }
            Item {
                width: 200; height: 400
                Item { objectName: "Icon"; width: 200; height: 400; Picture { anchors.centerIn: parent; width: 200; sprite: "Icon_Smelt" } }
            }
            Item {
                width: 400; height: 400
                Halo { anchors.centerIn: parent; width: 480; tone: Theme.bright[wanted.quality] }
                ResourceIcon { id: wanted; objectName: "TreasureChange"; anchors.centerIn: parent; width: 320; framed: false }
            }
        }
        Label { objectName: "LabelTiShi"; anchors.horizontalCenter: parent.horizontalCenter; y: 484; color: Theme.faintText }
        CostList { objectName: "SysceeCount"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 124 } }
        Row {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 10 }
            spacing: 60
            PushButton { objectName: "BtnChange"; width: 330; height: 92; text: "Chọn Nhanh"; style: "jade" }
            PushButton { objectName: "BtnChangeTreas"; width: 330; height: 92; text: "Hoán Đổi" }
        }
        Board {
            objectName: "ChangeTresItem"
            anchors.fill: parent
            ScrollList {
                objectName: "TreasSelectItemParent"
                anchors { fill: parent; margins: 30; bottomMargin: 120 }
                cellWidth: width / 2; cellHeight: 150
                Entry { iconEnabled: false; Label { objectName: "Num"; color: Theme.softText } }
            }
            PushButton { objectName: "BtnCloseSources"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 24 } text: "Quay Lại"; style: "quiet" }
        }
    }
}
