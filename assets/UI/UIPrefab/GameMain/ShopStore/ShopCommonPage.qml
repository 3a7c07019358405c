import QtQuick
import Look

ListPage {
    titleName: "ShopTitle"
    backName: "BtnReturn"
    scenery: "market"
    Hero { objectName: "Role"; x: 196; y: parent.height - 370; scale: 1.3 }
    Column {
        objectName: "Draws"
        anchors.bottom: parent.bottom
        width: 400; spacing: 2
        Label { objectName: "LabelTimesLeft"; width: parent.width; height: 40; shrink: true; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 27 }
        PushButton {
            objectName: "BtnFresh"
            anchors.horizontalCenter: parent.horizontalCenter
            width: 340; style: "jade"
            Row {
                anchors { centerIn: parent; verticalCenterOffset: -3 }
                spacing: 14
                Label { anchors.verticalCenter: parent.verticalCenter; text: "Làm Mới"; font { pixelSize: 30; bold: true } }
                CostRow { objectName: "Price" }
            }
        }
        Label { objectName: "LabelPropFreshTimesLeft"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.softText; font.pixelSize: 27 }
        Label { objectName: "LabelHint"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.faintText; font.pixelSize: 27 }
    }
    CellGrid {
        objectName: "Goods"
        anchors { fill: parent; leftMargin: 420 }
        lines: 3; cellWidth: width / 3; cellHeight: height / 2
        GoodsCard {}
    }
    EmptyTip { objectName: "NotDrawn" }
}
