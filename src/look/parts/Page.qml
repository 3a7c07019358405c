import QtQuick
import Engine
// The outermost part of every page: it fills the screen, comes in softly, and keeps touches from what lies
// behind it. All that it holds stands in its Panel, which is switched on and off.
Item {
    id: page
    default property alias content: panel.data
    property bool modal: true  // false lets touches through where the page has no widget
    property bool lasting      // stays when the page that has opened it goes: it tells what has happened, or waits
    property bool soft: true   // false where heroes stand before others, who would shine through them
    property bool waits        // only keeps touches back for a moment
    property real dim          // how much it hides what lies behind: out of focus, in dusk
    property bool night        // or in the dark, where light is to shine
    property alias maskName: mask.objectName  // names what is touched beside its widgets, and leads out
    width: Scene.width; height: Scene.height
    Item {
        id: panel
        objectName: "Panel"
        anchors.fill: parent
        NumberAnimation on opacity { running: panel.visible && soft; from: 0; to: 1; duration: 160 }
        Item {
            id: mask
            anchors.fill: parent
            visible: modal
            Haze { anchors.fill: parent; visible: dim > 0 }
            Rectangle { anchors.fill: parent; visible: dim > 0; color: night ? "#1c1226" : "#4c6c98"; opacity: night ? dim : dim * .6 }
            TouchArea { anchors.fill: parent; waits: page.waits; leadsOut: mask.objectName !== "" }
        }
    }
}
