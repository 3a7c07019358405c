import QtQuick
import Look

Page {
    id: page
    Texture { objectName: "Map"; anchors.fill: parent }

    ScrollList {
        id: road
        objectName: "Tollgates"
        readonly property real edge: 44
        readonly property real room: page.width - 2 * edge
        anchors { fill: parent; topMargin: 60; bottomMargin: 130; rightMargin: edge }
        anchors.leftMargin: Math.max(edge, (page.width - count * cellWidth) / 2)
        clip: false
        sideways: true; lines: 1; cellHeight: height
        cellWidth: Math.min(room / Math.max(1, Math.min(count, Math.floor(room / 290))), 420)  // nobody is cut in two
        Station {
            Guard { objectName: "Place"; scale: 1.3; room: 250 }
            IconButton { objectName: "Box"; x: 46; y: -96; size: 88 }
        }
    }

    TitlePlate { objectName: "Title"; x: 40; y: 24 }
    CloseButton { objectName: "BtnBack"; x: parent.width - 120; y: 96 }

    Surface {
        surface: "band"
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 120
        Row {
            anchors { left: parent.left; leftMargin: 24; bottom: parent.bottom; bottomMargin: 14 }
            IconButton { objectName: "BtnLineUp"; width: 172; sprite: "LineUpPage"; text: "Đội Hình" }
            IconButton { objectName: "BtnRank"; width: 172; sprite: "RankListPage"; text: "Xếp Hạng" }
            IconButton { objectName: "BtnRecruit"; width: 172; sprite: "ShopPage"; text: "Chiêu Mộ" }
        }
        PushButton { objectName: "BtnNext"; text: "Chương Sau"; x: 600; anchors { bottom: parent.bottom; bottomMargin: 22 } }
        Row {
            objectName: "Boxes"
            anchors { right: parent.right; rightMargin: 40; bottom: parent.bottom; bottomMargin: 14 }
            spacing: 16
            Column {
                anchors.bottom: parent.bottom; anchors.bottomMargin: 10
                spacing: 8
                Label { objectName: "StarSum"; color: Theme.goldText; font { pixelSize: 36; bold: true } }
                ProgressBar { objectName: "StarBar"; width: 300; tone: Theme.gold }
            }
            IconButton { objectName: "Box0"; width: 150 }
            IconButton { objectName: "Box1"; width: 150 }
            IconButton { objectName: "Box2"; width: 150 }
        }
    }
}
