import QtQuick
import Look

Page {
    dim: .8; night: true
    maskName: "BlackBG"

    // It lies face down until it is turned.
    component AwardCard: Item {
        id: card
        property bool open
        property bool chosen
        property real angle: open ? 0 : 180
        width: 360; height: 520
        scale: chosen ? 1.08 : 1
        Behavior on scale { NumberAnimation { duration: 200; easing.type: Easing.OutBack } }
        Behavior on angle { NumberAnimation { duration: 330; easing.type: Easing.InOutQuad } }
        transform: Rotation { origin.x: 180; axis { x: 0; y: 1; z: 0 } angle: card.angle }
        Item { objectName: "Light"; x: 180; y: 220 }
        Surface {
            anchors.fill: parent; surface: "back-" + Theme.bright[6]
            visible: card.angle > 90
            transform: Rotation { origin.x: 180; axis { x: 0; y: 1; z: 0 } angle: 180 }
        }
        Surface {
            anchors.fill: parent; surface: "face-" + Theme.bright[Math.min(award.quality, 7)]
            visible: card.angle <= 90
            Surface { z: -1; anchors { fill: parent; margins: -14 } visible: card.chosen; surface: Theme.bright[8] }
            ResourceIcon { id: award; objectName: "AwardItem"; anchors.horizontalCenter: parent.horizontalCenter; y: 90; width: 250; named: false }
            Label { anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 34 } width: parent.width - 50; height: 70; shrink: true; horizontalAlignment: Text.AlignHCenter; text: award.name; color: Theme.quality[award.quality]; font { pixelSize: 36; bold: true } }
        }
    }

    Row {
        anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.verticalCenter; verticalCenterOffset: 20 }
        spacing: 80
        AwardCard { objectName: "Choose1" }
        AwardCard { objectName: "Choose2" }
        AwardCard { objectName: "Choose3" }
    }
    Label {
        objectName: "Content"
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: parent.height / 2 - 370 }
        font { pixelSize: 44; bold: true }
    }
}
