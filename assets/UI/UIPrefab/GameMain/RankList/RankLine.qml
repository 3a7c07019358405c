import QtQuick
import Look
// Somebody in a ranking, or a guild.
PlayerEntry {
    property bool checked
    rank: place.text
    side: [
        Label { objectName: "NoteLabel"; width: 290; anchors.verticalCenter: parent.verticalCenter; horizontalAlignment: Text.AlignRight; color: Theme.softText; font.pixelSize: 27 },
        PushButton { objectName: "Fabulous"; visible: false; anchors.verticalCenter: parent.verticalCenter; width: 130; text: "Khen"; style: "jade" },
        Title { id: place; objectName: "RankLabel"; width: 170; height: 60; anchors.verticalCenter: parent.verticalCenter; horizontalAlignment: Text.AlignHCenter; shrink: true; font.pixelSize: text[0] !== "[" && text.length > 6 ? 30 : 46 }
    ]
    Rectangle { parent: root; anchors { fill: parent; margins: 8 } visible: root.checked; color: "transparent"; radius: 18; border { width: 4; color: Theme.goldText } }
    id: root
}
