import QtQuick
import Engine
// One kind of news, which floats by over all pages. A `Template` in it describes a line. Each kind has a place of its
// own, where it covers neither another one nor what the player has just changed.
Page {
    id: news
    property string kind: "tip"
    // The middle of the lines; the top of the first one, or the foot of the last. How many there are at once, and for
    // how many seconds each can be read. With a pause, one comes so long after the other.
    readonly property var place: ({
        tip: { x: .4, top: 4, room: 2, seconds: 1.3 },                        // above the tabs, between title and money
        power: { x: .1, top: 4, room: 1, seconds: 1.3 },                      // above the title
        growth: { x: .5 - 650 / width, foot: height - 200, room: 6, seconds: 1.3 },  // at the feet of a hero who stands large
        fate: { x: .5, foot: height - 20, room: 1, seconds: 2, pause: 1.7 },  // along the foot
        award: { x: .5, foot: height / 2 + 160, room: 2, seconds: 1.6, pause: .5 }
    })[kind]
    z: 3
    modal: false
    Column {
        objectName: "ItemParent"
        readonly property int room: news.place.room
        readonly property real seconds: news.place.seconds
        readonly property real pause: news.place.pause ?? 0
        property double freeFrom  // when another one may come
        x: news.width * news.place.x - width / 2
        y: news.place.top ?? Math.max(8, news.place.foot - height)  // a long one stays on the screen
        spacing: 8
        enabled: false  // nobody touches it in place of what lies below
        move: Transition { enabled: news.place.top !== undefined; NumberAnimation { property: "y"; duration: 150 } }
    }
}
