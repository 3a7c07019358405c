import QtQuick
import Engine
import Look

ListPage {
    id: page
    title: "Hoán Đổi Tướng"
    backName: "Back"
    scenery: "yard"

    component Choices: ScrollList {
        readonly property int columns: Math.max(1, width / 170)
        lines: columns
        cellWidth: width / columns; cellHeight: 222
        Component {
            Item {
                width: parent ? parent.cellWidth : 0; height: 222
                Surface { objectName: "Chosen"; surface: "tab-on"; anchors { fill: parent; margins: 4 } }
                ResourceIcon { objectName: "Icon"; x: (parent.width - width) / 2; y: 14; width: 116 }
                Surface {
                    objectName: "XiYouSprite"; surface: "pill"; x: (parent.width - 116) / 2 - 8; y: 6; width: 70; height: 34
                    Label { anchors.centerIn: parent; text: "Hiếm"; color: Theme.goldText; font.pixelSize: 27 }
                }
                Label { objectName: "Lv"; visible: text !== ""; y: 174; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.softText; font.pixelSize: 27 }
            }
        }
    }
    component Stand: Item {
        id: stand
        property string unknown
        width: 270; height: 560
        Niche { width: parent.width; height: parent.height - 10; quality: hero.quality }
        Item {
            objectName: "Question"
            anchors { fill: parent; margins: 4 }
            clip: true
            Hero { x: parent.width / 2; y: 462; scale: 1.6; opacity: .3; grey: true; model: stand.unknown }
            Title { ground: Painting.Picture; anchors.horizontalCenter: parent.horizontalCenter; y: 190; text: "?"; font.pixelSize: 150 }
        }
        Hero { id: hero; objectName: "Model"; x: parent.width / 2; y: 462; scale: 1.6 }
        Label { objectName: "Name"; y: 500; width: parent.width; height: 44; shrink: true; horizontalAlignment: Text.AlignHCenter; font { pixelSize: 32; bold: true } }
    }

    Surface {
        id: own
        surface: "well"
        anchors { left: parent.left; top: parent.top; bottom: parent.bottom }
        width: (parent.width - 640) / 2
        Choices { objectName: "SeleCardItemParent"; anchors { fill: parent; margins: 14 } }
        Message { objectName: "NoHave"; anchors.centerIn: parent; text: "Chưa đủ tướng trùng để đổi"; color: Theme.faintText }
    }
    Item {
        anchors { left: own.right; right: targets.left; top: parent.top; bottom: parent.bottom }
        Stand { objectName: "LeftCardModel"; unknown: "12031"; x: 20 }
        Stand { objectName: "RightCardModel"; unknown: "14001"; x: parent.width - 290 }
        Label { anchors.horizontalCenter: parent.horizontalCenter; y: 280; text: "➜"; color: Theme.goldText; font.pixelSize: 64 }
        Message { objectName: "LabelCardXHName"; y: 556; color: Theme.goldText }
        Row {
            objectName: "Price"
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 116 }
            spacing: 50
            CostRow { objectName: "SyceeText"; sprite: "Icon_Sycee" }
            CostRow { objectName: "JiangHunText"; sprite: "Icon_GeneralSoul" }
        }
        Row {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
            spacing: 20
            PushButton { objectName: "Btn_Help"; width: 84; height: 92; text: "?"; style: "quiet" }
            PushButton { objectName: "BtnChange"; width: 340; height: 92; text: "Hoán Đổi" }
        }
    }
    Item {
        id: targets
        anchors { right: parent.right; top: parent.top; bottom: parent.bottom }
        width: own.width
        Tabs {
            id: camps
            spacing: 6
            Tab { objectName: "BtnWei"; text: "Nguỵ"; LanguageSetting on text { textId: 112 } width: targets.width / 4 - 6 }
            Tab { objectName: "BtnShu"; text: "Thục"; LanguageSetting on text { textId: 113 } width: targets.width / 4 - 6 }
            Tab { objectName: "BtnWu"; text: "Ngô"; LanguageSetting on text { textId: 114 } width: targets.width / 4 - 6 }
            Tab { objectName: "BtnQun"; text: "Quần"; width: targets.width / 4 - 6 }
        }
        Surface {
            surface: "well"
            anchors { fill: parent; topMargin: 76 }
            Choices { objectName: "CardSelectItemParent"; anchors { fill: parent; margins: 14 } }
            Message { objectName: "NoTarget"; anchors.centerIn: parent; color: Theme.faintText }
        }
    }
}
