import QtQuick
import Look

FinishPage {
    starred: false
    above: Hero { objectName: "RoleParent"; x: (parent.width - 1100) / 4; y: parent.height * .68; scale: 2 }
    Lacquer {
        width: parent.width; height: 260
        Title { objectName: "Floor"; anchors.horizontalCenter: parent.horizontalCenter; y: 20 }
        Item { width: parent.width; height: 182; y: 66; AwardRow { objectName: "Awards" } }
    }
}
