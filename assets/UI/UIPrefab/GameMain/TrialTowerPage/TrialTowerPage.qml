import QtQuick
import Look

FieldPage {
    scenery: "heights"
    title: "Tháp Thí Luyện"
    backName: "Btn_Back"; helpName: "BtnHelp"
    ways: [
        IconButton { objectName: "Btn_bz"; width: 172; sprite: "LineUpPage"; text: "Bố Trận" },
        IconButton { objectName: "Btn_qxmd"; width: 190; sprite: "SevenStarPage"; text: "Thất Tinh" }
    ]
    deeds: [
        PushButton { objectName: "Btn_Reset"; text: "Leo Lại"; style: "quiet" },
        PushButton { objectName: "Btn_Sweep"; text: "Quét Tháp"; style: "jade" },
        FightButton { objectName: "Btn_Challenge" }
    ]
    Lacquer {
        id: ladder
        x: 40; width: 400; height: parent.height - 56
        ScrollList {
            objectName: "ItemParent"
            anchors { fill: parent; margins: 22 }
            lines: 1; cellWidth: width; cellHeight: 104
            Item {
                id: floor
                property bool passed
                width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
                Well {
                    objectName: "Select"
                    anchors { fill: parent; margins: 5 }
                    Picture { objectName: "Icon"; x: 18; anchors.verticalCenter: parent.verticalCenter; width: 66; grey: floor.passed }
                    Label { objectName: "Label"; x: 106; anchors.verticalCenter: parent.verticalCenter; color: floor.passed ? Theme.softText : Theme.text; font { pixelSize: 32; bold: true } }
                    Label { visible: floor.passed; anchors { right: parent.right; rightMargin: 22; verticalCenter: parent.verticalCenter } text: "✔"; color: Theme.good; font.pixelSize: 36 }
                }
            }
        }
    }
    Item {
        anchors { left: ladder.right; right: facts.left; top: parent.top; bottom: parent.bottom }
        Hero { objectName: "Role"; x: parent.width / 2; y: parent.height * .74; scale: 2.1; flip: true }
        Title {
            objectName: "State"
            anchors.horizontalCenter: parent.horizontalCenter; y: parent.height * .8
            font.pixelSize: 46
        }
    }
    Lacquer {
        id: facts
        x: parent.width - width - 40; y: 90; width: 872; height: parent.height - 146
        Column {
            x: 34; y: 30; width: parent.width - 68
            spacing: 18
            Title { objectName: "Name" }
            StatRow { width: parent.width; text: "Lực chiến đề nghị"; valueName: "NeedBattle" }
            Label { objectName: "MaxPass"; color: Theme.softText }
            ProgressBar { objectName: "Bar"; width: parent.width }
            Title { text: "Phần thưởng" }
            Item { width: parent.width; height: 182; AwardRow { objectName: "AwardParent" } }
            Label { objectName: "Time"; width: parent.width; font.pixelSize: 27 }
        }
    }
}
