import QtQuick
import Engine
import Look

ListPage {
    title: "Xếp Hạng"
    scenery: "ring"
    tabs: [
        Tab { objectName: "PowerTypeTab"; text: "Lực Chiến" },
        Tab { objectName: "GuildTypeTab"; text: "Quân Đoàn"; LanguageSetting on text { textId: 1990 } },
        Tab { objectName: "LvTypeTab"; text: "Cấp" },
        Tab { objectName: "DupTypeTab"; text: "Ải" },
        Tab { objectName: "ArenaTypeTab"; text: "Đấu Trường"; LanguageSetting on text { textId: 1964 } },
        Tab { objectName: "RunningManTypeTab"; text: "Vượt Ải" }
    ]
    Item {
        objectName: "Chosen"
        width: 420; height: parent.height
        visible: false
        Hero { objectName: "RoleParent"; x: parent.width / 2; y: parent.height - 290; scale: Math.min(2, (parent.height - 320) / 230) }
        Column {
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
            spacing: 6
            Title { objectName: "PlayerNameLabel"; width: parent.width; height: 44; shrink: true; horizontalAlignment: Text.AlignHCenter }
            Label { objectName: "LvLabel"; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.softText }
            Label { objectName: "PowerLabel"; anchors.horizontalCenter: parent.horizontalCenter; font { pixelSize: 32; bold: true } }
            PushButton { objectName: "BtnLook"; anchors.horizontalCenter: parent.horizontalCenter; text: "Xem"; style: "jade" }
        }
    }
    ScrollList {
        objectName: "Grid"
        anchors { fill: parent; leftMargin: 450; bottomMargin: 176 }
        cellWidth: width; cellHeight: 156
        RankLine {}
    }
    EmptyTip { objectName: "Nobody"; nobody: "Bảng này chưa có ai" }
    Item {
        property real cellWidth: width
        property real cellHeight: height
        anchors { left: parent.left; leftMargin: 450; right: parent.right; bottom: parent.bottom }
        height: 160
        RankLine { objectName: "Own"; visible: false }
        Label { objectName: "NoOwn"; anchors.centerIn: parent; color: Theme.softText }
    }
}
