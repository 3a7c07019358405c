import QtQuick
// A text in the middle of what it is put into, as wide as that; in a Row, which is as wide as its content, only as wide
// as itself.
Label {
    width: parent instanceof Row ? implicitWidth : parent.width
    horizontalAlignment: Text.AlignHCenter
    font.pixelSize: 32
}
