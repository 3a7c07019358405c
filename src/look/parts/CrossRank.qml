import QtQuick
// The best players of all servers, zone by zone, and below them the player himself.
ListPage {
    title: "Xếp Hạng Liên Server"
    backName: "BtnClose"
    scenery: "ring"

    component Part: Label { anchors.verticalCenter: parent.verticalCenter; height: 40; shrink: true }
    component Line: Row {
        property alias rank: place.text
        anchors { fill: parent; leftMargin: 30; rightMargin: 30 }
        Title { id: place; objectName: "Rank"; width: 190; rightPadding: 16; height: 50; shrink: true; anchors.verticalCenter: parent.verticalCenter; font.pixelSize: 38 }
        Part { objectName: "PlayerName"; width: parent.width - 1030; font { pixelSize: 32; bold: true } }
        Part { objectName: "Title"; width: 360 }
        Part { objectName: "ServerId"; width: 220 }
        Part { objectName: "PlayerPower"; width: 260; horizontalAlignment: Text.AlignRight; font.bold: true }
    }
    tabs: CellGrid {
        objectName: "TabGrid"
        lines: 8; cellWidth: 230; cellHeight: 76
        Tab { width: 222; group: zones }
    }
    Item { id: zones; property Item current }
    ScrollList {
        objectName: "RankItemParent"
        anchors { fill: parent; bottomMargin: 116 }
        cellWidth: width; cellHeight: 92
        Item {
            width: parent ? parent.cellWidth : 0; height: 92
            Card { anchors { fill: parent; margins: 5 } rank: line.rank; Line { id: line } }
        }
    }
    EmptyTip { objectName: "NullDataTip"; nobody: "Khu vực này chưa có ai lên bảng" }
    Surface {
        objectName: "SelfRankItem"
        surface: "well-on"
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 100
        Line {}
    }
}
