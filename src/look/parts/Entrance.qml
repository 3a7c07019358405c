import QtQuick
// Brings an `item` in each time it comes into view, `after` so many milliseconds: small `from` 0 it pops up, and large it
// strikes.
SequentialAnimation {
    id: entrance
    property Item item
    property int after
    property real from
    running: item.visible
    // No pause: where nothing else moves, Qt would wait by another clock.
    NumberAnimation { target: entrance.item; property: "opacity"; from: 0; to: 0; duration: entrance.after }
    ParallelAnimation {
        NumberAnimation { target: entrance.item; property: "opacity"; to: 1; duration: 120 }
        NumberAnimation { target: entrance.item; property: "scale"; from: entrance.from; to: 1; duration: 340; easing.type: Easing.OutBack }
    }
}
