import QtQuick
import Look

// A way to recruit heroes: some of those whom it may bring, and what it costs.
Item {
    id: content
    component Draw: Column {
        property alias name: button.objectName
        property alias text: button.text
        property alias style: button.style
        property string costName
        spacing: 8
        CostRow { objectName: costName; anchors.horizontalCenter: parent.horizontalCenter }
        PushButton { id: button; width: 380; height: 92 }
    }
    Texture { anchors.fill: parent; sprite: "dusk" }
    CellGrid {
        objectName: "Heroes"
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 20 }
        lines: 5; cellWidth: content.width / 5; cellHeight: content.height - 260
        Item { width: parent.cellWidth; height: parent.cellHeight; Hero { objectName: "Model"; x: parent.width / 2; y: parent.height - 60; scale: Math.min(1.9, (parent.height - 90) / 240) } }
    }
    Surface { surface: "band"; anchors { left: parent.left; right: parent.right; bottom: parent.bottom } height: 230 }
    Label { objectName: "DrawsToRare"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 190 } font.pixelSize: 30; style: Text.Outline; styleColor: "black" }
    Row {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 26 }
        spacing: 100
        Draw { name: "BtnOnce"; costName: "CostOnce"; text: "Chiêu Mộ 1"; style: "jade" }
        Draw { name: "BtnTen"; costName: "CostTen"; text: "Chiêu Mộ 10" }
    }
    Label { objectName: "FreeLeft"; anchors { left: parent.left; bottom: parent.bottom; margins: 40 } color: Theme.softText }
}
