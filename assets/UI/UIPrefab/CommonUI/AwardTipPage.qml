import QtQuick
import Look

Page {
    z: 3
    modal: false
    Column {
        objectName: "ItemParent"
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.verticalCenter; bottomMargin: -160 }
        spacing: 10
        move: Transition { NumberAnimation { property: "y"; duration: 150 } }
    }
    Template {
        objectName: "AwardTipItem"
        Lacquer {
            width: 900; height: 270
            transform: Translate { y: (opacity - 1) * 60 }  // it rises as it fades
            Title { objectName: "Title"; anchors.horizontalCenter: parent.horizontalCenter; y: 20 }
            Item { x: 30; y: 74; width: parent.width - 60; height: 182; AwardRow { objectName: "Grid" } }
        }
    }
}
