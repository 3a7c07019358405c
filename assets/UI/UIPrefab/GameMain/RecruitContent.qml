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
        PushButton { id: button; width: 340; height: 92 }
    }
    Texture {
        anchors.fill: parent
        sprite: "orchard"
        CellGrid {
            objectName: "Heroes"
            anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; bottom: parent.bottom; bottomMargin: band.height }
            lines: 5; cellWidth: (content.width - 50) / 5; cellHeight: height
            Item { width: parent.cellWidth; height: parent.cellHeight; Hero { objectName: "Model"; x: parent.width / 2; y: parent.height - 110; scale: Math.min(parent.width / 205, (parent.height - 130) / 255) } }
        }
    }
    Surface {
        id: band
        surface: "band"
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 184
        Column {
            anchors { left: parent.left; leftMargin: 36; right: draws.left; rightMargin: 30; verticalCenter: parent.verticalCenter }
            spacing: 12
            Label { objectName: "DrawsToRare"; width: parent.width; font.pixelSize: 30 }
            Label { objectName: "FreeLeft"; color: Theme.softText }
        }
        Row {
            id: draws
            anchors { right: parent.right; rightMargin: 36; verticalCenter: parent.verticalCenter }
            spacing: 40
            Draw { name: "BtnOnce"; costName: "CostOnce"; text: "Chiêu Mộ 1"; style: "jade" }
            Draw { name: "BtnTen"; costName: "CostTen"; text: "Chiêu Mộ 10" }
        }
    }
}
