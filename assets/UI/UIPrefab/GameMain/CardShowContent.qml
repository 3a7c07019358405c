import QtQuick
import Engine
import Look

// The gallery of all heroes.
Item {
    Tabs {
        id: camps
        anchors.horizontalCenter: parent.horizontalCenter
        Tab { objectName: "TabCamp1"; text: "Nguỵ"; LanguageSetting on text { textId: 112 } }
        Tab { objectName: "TabCamp2"; text: "Thục"; LanguageSetting on text { textId: 113 } }
        Tab { objectName: "TabCamp3"; text: "Ngô"; LanguageSetting on text { textId: 114 } }
        Tab { objectName: "TabCamp4"; text: "Quần Hùng" }
    }
    Label { objectName: "Owned"; anchors { right: parent.right; verticalCenter: camps.verticalCenter } color: Theme.softText }
    ScrollList {
        objectName: "Cards"
        anchors { fill: parent; topMargin: 86 }
        cellWidth: width / Math.floor(width / 280); cellHeight: 350
        Item {
            width: parent.cellWidth; height: 350
            Card { anchors { fill: parent; margins: 8 } }
            Niche {
                anchors { fill: parent; margins: 16 }
                quality: hero.quality
                Hero { id: hero; objectName: "Model"; x: parent.width / 2; y: 252; scale: .95; label.color: Theme.text }
            }
        }
    }
}
