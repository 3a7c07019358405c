import QtQuick
// One cell of a sideways list whose entries stand on a winding road. What is inside has its origin on the ground there.
Item {
    id: station
    default property alias content: ground.data
    property int number      // from 0
    property bool last       // the road ends here
    property bool walked     // the player has gone on to the next one
    property real wind: .13  // how far the road swings, in parts of the height
    z: 1 - number % 2        // a name at the upper bend lies where the neighbours raise their weapons
    width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
    function groundAt(n) { return height * (.6 + wind * (n % 2 ? 1 : -1) + wind * .3 * Math.sin(n * 1.7)) }
    Repeater {
        model: station.last ? 0 : 3
        Rectangle {
            required property int index
            readonly property real part: .4 + index * .1
            visible: station.z === 0 || station.width * (1 - part) > 80  // not on the neighbour's feet
            x: station.width * (.5 + part) - width / 2
            y: station.groundAt(station.number) * (1 - part) + station.groundAt(station.number + 1) * part - 7
            width: 22; height: 13; radius: 7
            color: station.walked ? Theme.goldText : "#2a1a14"
            opacity: station.walked ? .9 : .55
        }
    }
    Item { id: ground; x: parent.width / 2; y: station.groundAt(station.number) }
}
