import QtQuick
// A text in the middle of what it is put into, as wide as that.
Label {
    width: parent.width
    horizontalAlignment: Text.AlignHCenter
    font.pixelSize: 32
}
