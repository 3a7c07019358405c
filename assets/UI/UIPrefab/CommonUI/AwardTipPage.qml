import QtQuick
import Look

News {
    kind: "award"
    Template {
        objectName: "AwardTipItem"
        Lacquer {
            width: 820; height: 270
            transform: Translate { y: (opacity - 1) * 60 }  // it rises as it fades
            Title { objectName: "Title"; anchors.horizontalCenter: parent.horizontalCenter; y: 20 }
            Item { x: 30; y: 74; width: parent.width - 60; height: 182; AwardRow { objectName: "Grid" } }
        }
    }
}
