import QtQuick
import Engine
import Look

// The hero of a skill comes large across the screen, before a band in the colour of his quality.
Item {
    id: cut
    property string text  // the skill's name
    property int quality
    property bool foe
    property real moment: 1  // from 0, when he comes, to 1, when he is gone
    readonly property int way: foe ? -1 : 1
    readonly property real coming: Math.pow(1 - Math.min(1, moment / .24), 3)      // from 1 to 0
    readonly property real going: Math.pow(Math.max(0, (moment - .84) / .16), 2)  // from 0 to 1
    width: Scene.width; height: Scene.height
    opacity: moment < 1 ? 1 : 0

    CutBand {
        anchors.centerIn: parent
        height: 560 * (1 - cut.coming) * (1 - cut.going)
        deep: Qt.darker(bright, 1.9); bright: Theme.quality[Math.min(cut.quality, 7)]
        foe: cut.foe; moment: cut.moment
    }
    Item {
        objectName: "Place"
        x: cut.width * (cut.foe ? .77 : .23) - cut.way * (1100 * cut.coming - 80 * cut.moment - 1200 * cut.going)
        y: cut.height + 100
        scale: cut.height / 245
    }
    CutName {
        x: cut.width * (cut.foe ? .27 : .73) - width / 2 + cut.way * (20 - 50 * cut.moment + 1600 * cut.going)
        width: 940; height: cut.height
        scale: 1 + 1.8 * cut.coming; opacity: Math.min(1, 3 * (1 - cut.coming))
        text: cut.text; foe: cut.foe
    }
}
