import QtQuick
import Look

Dialog {
    maskName: "MaskClose"; closeName: "BtnClose"; titleName: "TollgateName"
    panelWidth: 1500
    buttons: PushButton { objectName: "BtnClothArray"; text: "Bố Trận"; style: "jade" }
    Row {
        spacing: 30
        Niche {
            width: 320; height: 500
            Hero { objectName: "Guard"; x: 160; y: 420; scale: 1.6; flip: true }
        }
        ScrollList {
            objectName: "Grades"
            width: 1030; height: 500
            lines: 1; cellWidth: width; cellHeight: height / 3
            Item {
                width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
                Card {
                    anchors { fill: parent; margins: 6 }
                    quality: [1, 2, 3, 5][stars.value]  // the harder, the better
                    Column {
                        x: 30; anchors.verticalCenter: parent.verticalCenter
                        spacing: 8
                        Row {
                            spacing: 24
                            Stars { id: stars; objectName: "Stars"; maximum: 3; font.pixelSize: 40 }
                            Label { objectName: "Condition"; anchors.verticalCenter: parent.verticalCenter; font { pixelSize: 30; bold: true } }
                        }
                        Row {
                            spacing: 40
                            CostRow { objectName: "Money"; sprite: "Icon_Money" }
                            CostRow { objectName: "Prestige"; sprite: "Icon_Prestige" }
                        }
                    }
                    PushButton { objectName: "BtnChallenge"; anchors { right: parent.right; rightMargin: 24; verticalCenter: parent.verticalCenter } text: "Đánh" }
                }
            }
        }
    }
}
