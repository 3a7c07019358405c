import QtQuick
import Look

// All icons, each large, as on a door of the menu, and as small as on a phone.
Page {
    property int sheet
    readonly property int sheets: Math.ceil(icons.length / kCells)
    readonly property int kCells: 70
    property string table: "look/icons.tsv"
    readonly property var icons: {
        const rows = table.split("\n").slice(1).map(row => row.split("\t")).filter(row => row.length > 1 && row[1][0] !== "#")
        return rows.filter((row, i) => rows.findIndex(other => other[1] === row[1]) === i)
    }
    Texture { anchors.fill: parent; sprite: "stars" }
    Grid {
        anchors.centerIn: parent
        columns: 10; columnSpacing: 6; rowSpacing: 4
        Repeater {
            model: icons.slice(sheet * kCells, (sheet + 1) * kCells)
            Item {
                required property var modelData
                width: 184; height: 148
                Picture { id: large; width: 116; sprite: modelData[0] }
                Surface { surface: "medal"; x: 120; width: 60; height: 60; Picture { anchors.centerIn: parent; width: 44; sprite: modelData[0] } }
                Surface { surface: Theme.quality[4]; x: 124; y: 64; width: 50; height: 50; Picture { anchors.centerIn: parent; width: 36; sprite: modelData[0] } }
                Label { y: 118; width: 180; shrink: true; text: modelData[1]; font.pixelSize: 21; color: Theme.softText }
            }
        }
    }
}
