import QtQuick
import Engine
// One choice of several, which unfold below it at a touch. `options` holds them line by line.
Surface {
    id: drop
    property string options
    property int index
    readonly property var lines: options.split("\n")
    readonly property string text: lines[index] || ""
    surface: "well"
    width: 360; height: 76
    Label { x: 22; width: parent.width - 80; anchors.verticalCenter: parent.verticalCenter; text: drop.text; shrink: true }
    Label { anchors { right: parent.right; rightMargin: 22; verticalCenter: parent.verticalCenter } text: list.visible ? "▲" : "▼"; color: Theme.goldText }
    TouchArea { anchors.fill: parent; onClicked: list.visible = true }
    Loader {
        id: list
        visible: false
        active: visible
        onVisibleChanged: if (!visible) visible = false  // also when the page has closed
        // It covers the page, so that a touch beside it folds it up.
        readonly property Item page: {
            let item = drop
            while (item.parent && item.objectName !== "Panel") item = item.parent
            return item
        }
        parent: page; anchors.fill: parent; z: 100
        sourceComponent: Item {
            readonly property point place: drop.mapToItem(list.page, 0, drop.height + 4)
            Item { anchors.fill: parent; TouchArea { anchors.fill: parent; onClicked: list.visible = false } }
            Surface {
                surface: "lacquer"
                x: place.x; y: Math.min(place.y, list.height - height)
                width: drop.width; height: column.height + 32
                Column {
                    id: column
                    x: 16; y: 16; width: parent.width - 32
                    Repeater {
                        model: drop.lines
                        Item {
                            required property string modelData
                            required property int index
                            objectName: modelData
                            width: column.width; height: 76
                            Label { anchors.centerIn: parent; text: modelData; color: index === drop.index ? Theme.goldText : Theme.text }
                            TouchArea {
                                anchors.fill: parent
                                onClicked: { drop.index = index; list.visible = false; Scene.changed(drop) }
                            }
                        }
                    }
                }
            }
        }
    }
}
