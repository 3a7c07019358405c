import QtQuick
// An entry for something that heroes wear: what it does for them, its levels and stars, and who wears it.
Entry {
    id: entry
    Label { objectName: "Quality"; width: parent.width; shrink: true; color: Theme.softText; font.pixelSize: 27 }
    Label { objectName: "Level"; visible: text !== ""; width: parent.width; shrink: true; color: Theme.faintText; font.pixelSize: 27 }
    Label { objectName: "FitOut"; visible: text !== ""; width: parent.width; shrink: true; color: Theme.good; font.pixelSize: 27 }
    Stars {
        objectName: "Stars"
        parent: entry; visible: maximum > 0; maximum: 0
        x: 24 + (entry.height - 48 - width) / 2; anchors { bottom: parent.bottom; bottomMargin: 24 }
        font.pixelSize: 27
    }
}
