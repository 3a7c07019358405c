import QtQuick
import Engine
// Rays behind something great, in the colour of its `tone`. They turn slowly, and come to rest after a while: their
// pictures are large.
Surface {
    property color tone: Theme.bright[7]
    property real since  // when it came into view
    readonly property real part: Math.min((Scene.time - since) / 20, 1)
    surface: "halo-" + tone
    side: 640
    width: 900; height: width
    rotation: 140 * part * (2 - part)
    onVisibleChanged: since = Scene.time
    Component.onCompleted: since = Scene.time
}
