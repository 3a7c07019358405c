import QtQuick
import Look

Page {
    id: page
    Texture { objectName: "Map"; anchors.fill: parent }

    ScrollList {
        id: road
        objectName: "Tollgates"
        anchors { fill: parent; topMargin: 60; bottomMargin: 130 }
        anchors.leftMargin: Math.max(0, (page.width - count * cellWidth) / 2)
        sideways: true; lines: 1; cellWidth: Math.max(192, Math.min(page.width / Math.max(count, 1), 420)); cellHeight: height
        Station {
            id: station
            property bool grey
            property bool current
            Item {
                objectName: "Place"
                x: -96; y: -250; width: 192; height: 360
                Hero { objectName: "Model"; x: 96; y: 250; scale: station.current ? 1.25 : 1; grey: station.grey; flip: true }
                Label {
                    id: name
                    objectName: "Name"
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 268; width: 190; height: 32; shrink: true; horizontalAlignment: Text.AlignHCenter
                    color: station.grey ? Theme.softText : Theme.text
                    style: Text.Outline; styleColor: "#24120e"; font { pixelSize: 26; bold: true }
                }
                Stars { objectName: "Stars"; visible: !station.grey; anchors.horizontalCenter: parent.horizontalCenter; y: 298; maximum: 3; style: Text.Outline; styleColor: "#40200a"; font.pixelSize: 38 }
            }
            Picture {
                visible: station.current
                anchors.horizontalCenter: parent.horizontalCenter
                sprite: "Icon_Fight"; width: 76
                SequentialAnimation on y {
                    running: station.current; loops: Animation.Infinite
                    NumberAnimation { from: -384; to: -360; duration: 500; easing.type: Easing.InOutQuad }
                    NumberAnimation { from: -360; to: -384; duration: 500; easing.type: Easing.InOutQuad }
                }
            }
            IconButton { objectName: "Box"; x: 24; y: -86; size: 72 }
        }
    }

    TitlePlate { objectName: "Title"; x: 40; y: 24 }
    CloseButton { objectName: "BtnBack"; x: parent.width - 120; y: 96 }

    Surface { surface: "band"; anchors { left: parent.left; right: parent.right; bottom: parent.bottom } height: 120 }
    Row {
        anchors { left: parent.left; leftMargin: 24; bottom: parent.bottom; bottomMargin: 14 }
        IconButton { objectName: "BtnLineUp"; width: 172; sprite: "LineUpPage"; text: "Đội Hình" }
        IconButton { objectName: "BtnRank"; width: 172; sprite: "RankListPage"; text: "Xếp Hạng" }
        IconButton { objectName: "BtnRecruit"; width: 172; sprite: "ShopPage"; text: "Chiêu Mộ" }
    }
    Row {
        objectName: "Boxes"
        anchors { right: parent.right; rightMargin: 40; bottom: parent.bottom; bottomMargin: 14 }
        spacing: 16
        Column {
            anchors.bottom: parent.bottom; anchors.bottomMargin: 26
            spacing: 8
            Label { objectName: "StarSum"; color: Theme.goldText; font { pixelSize: 36; bold: true } }
            ProgressBar { objectName: "StarBar"; width: 300; tone: Theme.gold }
        }
        IconButton { objectName: "Box0"; width: 150 }
        IconButton { objectName: "Box1"; width: 150 }
        IconButton { objectName: "Box2"; width: 150 }
    }
}
