import QtQuick
import Engine
import Look

LineUp {
    title: "Đội Hình"
    doors: [
        IconButton { objectName: "BtnClothArray"; size: 78; width: 140; sprite: "LineUpPage"; text: "Bố Trận" },
        IconButton { objectName: "BtnAura"; size: 78; width: 150; sprite: "Icon_Tactical"; text: "Hào Quang" },
        Item { width: 370; height: 1 },  // where a tip tells what has grown
        Surface {
            surface: "pill"; y: 12; width: 320; height: 64
            Label { objectName: "TotalPower"; anchors.centerIn: parent; color: Theme.goldText; font { pixelSize: 34; bold: true } }
        }
    ]
    foot: IconButton { objectName: "BtnReinforce"; y: 46; width: 170; sprite: "Icon_Reinforce"; text: "Viện Quân"; LanguageSetting on text { textId: 1979 } }
    over: [Board {
        objectName: "Reinforcements"
        anchors.fill: parent
        Label { anchors.horizontalCenter: parent.horizontalCenter; y: 30; color: Theme.softText; text: "Viện quân không ra trận, nhưng giúp chủ lực kích hoạt duyên." }
        CellGrid {
            objectName: "StandBy"
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 24 }
            lines: 6; cellWidth: 284; cellHeight: parent.height - 110
            Item {
                width: 284; height: parent.cellHeight
                Surface { anchors { fill: parent; margins: 8 } surface: "well" }
                Hero { objectName: "Model"; x: 142; y: parent.height - 210; scale: 1.3 }
                Label { objectName: "Name"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 146 } width: 250; height: 40; shrink: true; horizontalAlignment: Text.AlignHCenter; font { pixelSize: 28; bold: true } }
                Picture { objectName: "Sign"; anchors { centerIn: parent; verticalCenterOffset: -40 } width: 90 }
                Label {
                    objectName: "Level"
                    anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 112 }
                    font.bold: true
                }
                PushButton {
                    objectName: "BtnDown"
                    anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 24 }
                    text: "Rút"; style: "quiet"
                }
            }
        }
    }, IconButton {
        objectName: "BtnChange"
        x: 214; anchors { bottom: parent.bottom; bottomMargin: 10 }
        size: 78; width: 130; sprite: "Icon_Reset"; text: "Đổi Tướng"
    }]

    Item {
        objectName: "About"
        anchors.fill: parent
        Title { objectName: "LabelCardName"; width: 480; height: 54; shrink: true; font.pixelSize: 42 }
        Label { objectName: "Power"; anchors.right: parent.right; color: Theme.goldText; font { pixelSize: 38; bold: true } }
        Label { objectName: "Kind"; y: 58; color: Theme.softText }
        Stars { objectName: "AwakenStar"; maximum: 6; anchors.right: parent.right; y: 54 }
        ScrollList {
            objectName: "Fates"
            anchors { left: parent.left; right: parent.right; top: parent.top; topMargin: 108; bottom: parent.bottom; bottomMargin: 100 }
            cellWidth: width; cellHeight: 92
            Item {
                width: parent.cellWidth; height: 92
                Well { objectName: "Slip"; anchors { fill: parent; bottomMargin: 8 } }
                Label {
                    objectName: "Text"
                    anchors { fill: parent; leftMargin: 22; rightMargin: 22; bottomMargin: 8 }
                    verticalAlignment: Text.AlignVCenter; font.pixelSize: 27; lineHeight: .9
                }
            }
        }
        Row {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
            spacing: 16
            PushButton { objectName: "BtnEquipOneKey"; width: 234; text: "Mặc Nhanh" }
            PushButton { objectName: "BtnIntenOneKey"; width: 234; text: "Cường Hoá"; style: "jade" }
            PushButton { objectName: "BtnMaster"; width: 234; text: "Cao Thủ"; style: "jade" }
        }
    }
    Item {
        objectName: "Vacant"
        anchors.fill: parent
        Message { anchors { centerIn: parent; verticalCenterOffset: -70 } text: "Ở đây chưa có ai"; color: Theme.softText }
        PushButton { objectName: "BtnPlace"; anchors { centerIn: parent; verticalCenterOffset: 40 } width: 300; text: "Xếp Tướng" }
    }
}
