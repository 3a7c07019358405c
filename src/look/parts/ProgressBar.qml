import QtQuick
// How far something has come, from 0 to 1.
Surface {
    id: bar
    property real value
    property alias text: label.text
    property color tone: "#6cc24a"
    readonly property color shine: tone.hslLightness < .45 ? Qt.hsla(tone.hslHue, tone.hslSaturation, .6, 1) : tone  // where it is an ink
    property alias glides: glide.enabled  // false where the value itself moves
    surface: "groove"
    width: 400; height: 34
    Rectangle {
        x: 4; y: 4; height: parent.height - 8; radius: height / 2
        width: Math.max(height, (bar.width - 8) * Math.min(1, bar.value))
        visible: bar.value > 0
        gradient: Gradient {
            GradientStop { position: 0; color: bar.shine }
            GradientStop { position: .4; color: Qt.darker(bar.shine, 1.5) }
            GradientStop { position: 1; color: Qt.darker(bar.shine, 2) }
        }
        Behavior on width { id: glide; SmoothedAnimation { duration: 250; velocity: -1 } }
    }
    Label { id: label; anchors.centerIn: parent; font { pixelSize: Math.min(Theme.smallest, bar.height); bold: true } style: Text.Outline; styleColor: "#24120e" }
}
