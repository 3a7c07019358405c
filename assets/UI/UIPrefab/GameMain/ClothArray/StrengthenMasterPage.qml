import QtQuick
import Engine
import Look

ListPage {
    id: page
    title: "Cao Thủ"
    backName: "BtnBlack"
    scenery: "forge"
    tabs: [
        Tab { objectName: "BtnEquipIntensify"; text: "Cường Hoá" },
        Tab { objectName: "BtnEquipRefine"; text: "Tinh Luyện" },
        Tab { objectName: "BtnTreasureIntensify"; text: "Pháp Bảo"; LanguageSetting on text { textId: 1985 } },
        Tab { objectName: "BtnTreasureRefine"; text: "Luyện Bảo" }
    ]
    Title { objectName: "LabelMasterTitle1"; anchors.horizontalCenter: parent.horizontalCenter; font.pixelSize: 38 }
    CellGrid {
        objectName: "Items"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 74
        lines: Math.max(count, 1)
        width: implicitWidth; height: implicitHeight
        cellWidth: 390; cellHeight: 350
        Item {
            width: 390; height: 350
            ResourceIcon { objectName: "Icon"; x: 90; width: 210 }
            ProgressBar { objectName: "SliderProgress"; x: 30; y: 286; width: 330; height: 42 }
        }
    }
    Row {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
        spacing: 30
        Bonus { objectName: "MasterNow" }
        Label { anchors.verticalCenter: parent.verticalCenter; text: "➜"; color: Theme.goldText; font.pixelSize: 60 }
        Bonus { objectName: "MasterNext" }
    }
    component Bonus: Card {
        width: 700; height: 340
        Title { objectName: "LabelLevel"; anchors.horizontalCenter: parent.horizontalCenter; y: 18 }
        Label { objectName: "LabelHint"; anchors.centerIn: parent; width: parent.width - 60; horizontalAlignment: Text.AlignHCenter; color: Theme.softText }
        Label { objectName: "LabelProp"; x: 210; width: parent.width - 230; y: 84; font.pixelSize: 32; lineHeight: 1.1 }
    }
}
