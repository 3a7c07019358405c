import QtQuick
import Look

ListPage {
    title: "Xếp Hạng"
    backName: "BtnClose"
    scenery: "village"
    tabs: [
        Tab { objectName: "BtnLevelTap"; text: "Cấp Quân Đoàn" },
        Tab { objectName: "BtnDungeonTap"; text: "Phó Bản" }
    ]
    component Ranking: Item {
        id: ranking
        anchors.fill: parent
        ScrollList {
            objectName: "Legions"
            anchors { fill: parent; topMargin: 10 }
            cellWidth: width; cellHeight: 148
            Entry {
                rank: place.text
                side: [
                    Label { objectName: "LabelMember"; anchors.verticalCenter: parent.verticalCenter; width: 330; color: Theme.softText; font.pixelSize: 28 },
                    Title { id: place; objectName: "LabelRank"; width: 130; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 54 }
                ]
                Row {
                    spacing: 36
                    Label { objectName: "LabelLevel"; color: Theme.goldText; font.pixelSize: 28 }
                    Label { objectName: "LabelLegionLeader"; color: Theme.softText; font.pixelSize: 28 }
                }
            }
        }
        EmptyTip { objectName: "NullTip"; nobody: "Chưa có Quân Đoàn nào trên bảng" }
    }
    Ranking { objectName: "LevelTap" }
    Ranking { objectName: "DungeonTap" }
}
