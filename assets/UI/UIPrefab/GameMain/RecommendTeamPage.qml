import QtQuick
import Engine
import Look

ListPage {
    id: page
    title: "Đội Mẫu"
    scenery: "study"
    tabs: [
        Tab { objectName: "TabCamp1"; text: "Nguỵ"; LanguageSetting on text { textId: 112 } },
        Tab { objectName: "TabCamp2"; text: "Thục"; LanguageSetting on text { textId: 113 } },
        Tab { objectName: "TabCamp3"; text: "Ngô"; LanguageSetting on text { textId: 114 } },
        Tab { objectName: "TabCamp4"; text: "Quần Hùng" }
    ]
    ScrollList {
        objectName: "List"
        anchors.fill: parent
        cellWidth: width; cellHeight: 400
        Item {
            width: parent.cellWidth; height: 400
            Card { anchors { fill: parent; margins: 8 } }
            Title { objectName: "Name"; x: 40; y: 20 }
            Label { objectName: "Desc"; x: 40; y: 64; width: parent.width - 80; height: 36; shrink: true; color: Theme.softText }
            CellGrid {
                objectName: "Heroes"
                anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 10 }
                lines: 6; cellWidth: Math.min(280, (page.width - 240) / 6); cellHeight: 270
                Item { width: parent.cellWidth; height: 270; Hero { objectName: "Model"; x: parent.width / 2; y: 206; scale: .82 } }
            }
        }
    }
}
