import QtQuick
// What something cost before, struck through.
Label {
    id: price
    color: Theme.softText
    Rectangle { visible: price.text !== ""; anchors.verticalCenter: parent.verticalCenter; x: -4; width: price.contentWidth + 8; height: 3; rotation: -6; color: price.ink }
}
