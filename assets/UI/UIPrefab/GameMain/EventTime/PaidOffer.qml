import QtQuick
import Look

// What an event offers for pay coins.
Column {
    spacing: 20
    Title { objectName: "Name"; anchors.horizontalCenter: parent.horizontalCenter; font.pixelSize: 40 }
    AwardRow { objectName: "Grid" }
    PushButton { objectName: "BtnPayType"; anchors.horizontalCenter: parent.horizontalCenter; width: 300 }
    Label { objectName: "PayNum"; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.softText }
}
