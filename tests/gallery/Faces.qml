import QtQuick
import Look
// All heroes, as they stand on the field, and their portraits in large and small.
Page {
    id: page
    property int sheet
    readonly property int sheets: Math.ceil(heroes.length / kCells)
    readonly property int kCells: 18
    property string table: "look/heroes.tsv"
    readonly property var heroes: table.split("\n").map(row => row.split("\t")[0]).filter(model => /^\d+$/.test(model))
    Texture { anchors.fill: parent; sprite: "summit" }
    Grid {
        anchors.centerIn: parent
        columns: 6; columnSpacing: 6; rowSpacing: 20
        Repeater {
            model: page.heroes.slice(page.sheet * page.kCells, (page.sheet + 1) * page.kCells)
            Item {
                required property string modelData
                width: 310; height: 330
                Hero { x: 66; y: 300; model: modelData; quality: 4 }
                ResourceIcon { x: 132; y: 60; width: 170; sprite: modelData; quality: 4 }
                ResourceIcon { x: 132; y: 240; width: 60; sprite: modelData; quality: 3 }
                Label { x: 204; y: 250; text: modelData }
            }
        }
    }
}
