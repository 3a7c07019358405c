import QtQuick
import Look

FinishPage {
    starred: false
    Lacquer {
        width: parent.width; height: 300
        Title { objectName: "WinDesc"; anchors.horizontalCenter: parent.horizontalCenter; y: 26 }
        Item { width: parent.width; height: 182; y: 86; AwardRow { objectName: "AwardGrid" } }
    }
}
