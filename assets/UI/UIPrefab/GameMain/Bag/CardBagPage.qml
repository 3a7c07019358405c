import QtQuick
import Look

ListPage {
    title: "Tướng"
    backName: "BackBtn"
    scenery: "yard"
    tabs: [
        Tab { objectName: "Btn_CardPage"; text: "Tướng" },
        Tab { objectName: "Btn_FragmentPage"; text: "Mảnh Tướng" }
    ]
    Item {
        objectName: "CardDragObj"
        anchors.fill: parent
        ScrollList {
            id: heroes
            objectName: "CardItemParent"
            anchors.fill: parent
            company: ["12171"]
            readonly property int columns: Math.max(1, width / 330)
            lines: columns
            cellWidth: width / columns; cellHeight: 400
            Item {
                property alias dot: growth.visible
                width: heroes.cellWidth; height: heroes.cellHeight
                Card {
                    anchors { fill: parent; margins: 8 }
                    Niche { anchors { fill: parent; margins: 8; bottomMargin: 138 } quality: hero.quality }
                    Hero { id: hero; objectName: "Model"; x: parent.width / 2; y: 226; scale: .84 }
                    Tag { objectName: "Level"; x: 18; y: 12; font { pixelSize: 27; bold: true } }
                    Surface {
                        surface: "pill"
                        visible: place.text !== ""
                        x: 12; y: 184; width: place.implicitWidth + 32; height: 38
                        Label { id: place; objectName: "Tab"; anchors.centerIn: parent; color: Theme.good; font.pixelSize: 27 }
                    }
                    Stars { objectName: "star"; maximum: 6; anchors.horizontalCenter: parent.horizontalCenter; y: 225; font.pixelSize: 27 }
                    Label { objectName: "Name"; x: 10; y: 257; width: parent.width - 20; height: 40; shrink: true; horizontalAlignment: Text.AlignHCenter; font { pixelSize: 29; bold: true } }
                    Column {
                        anchors.horizontalCenter: parent.horizontalCenter
                        y: 292
                        Label { objectName: "Quality"; anchors.horizontalCenter: parent.horizontalCenter; visible: text !== ""; color: Theme.softText; font.pixelSize: 27 }
                        Label { objectName: "AwakenLv"; anchors.horizontalCenter: parent.horizontalCenter; visible: text !== ""; color: Theme.softText; font.pixelSize: 27 }
                    }
                    RedDot { id: growth; visible: false; x: parent.width - 44; y: 14 }
                }
            }
        }
        Message { objectName: "NoHaveCard"; anchors.centerIn: parent; text: "Chưa có tướng nào"; color: Theme.faintText }
        Label { objectName: "BagCapacity"; anchors { right: parent.right; rightMargin: 130 } y: -44; font.pixelSize: 27 }
    }
    Item {
        objectName: "FragmentDragObj"
        anchors.fill: parent
        ScrollList {
            objectName: "FragmentItemParent"
            anchors.fill: parent
            company: ["11041", "13091", "12061"]
            cellWidth: width / 2; cellHeight: 157
            Entry {
                ProgressBar { objectName: "Num"; width: 300; height: 34; tone: "#d867f0" }
                side: [
                    PushButton { objectName: "BtnGet"; text: "Tìm Thêm"; style: "jade" },
                    PushButton { objectName: "BtnSynthesis"; text: "Ghép Tướng" }
                ]
            }
        }
        Message { objectName: "NoHave"; anchors.centerIn: parent; text: "Chưa có mảnh tướng nào. Hãy vượt ải để tìm!"; color: Theme.faintText }
    }
}
