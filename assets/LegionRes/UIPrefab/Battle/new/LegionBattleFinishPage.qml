import QtQuick
import Look

FinishPage {
    Lacquer {
        width: parent.width; height: 260
        Item { anchors.centerIn: parent; width: parent.width - 80; height: 182; AwardRow { objectName: "AwardGrid" } }
    }
}
