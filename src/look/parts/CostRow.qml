import QtQuick
import Engine
// What something costs: a picture and a number.
Row {
    property alias sprite: picture.sprite
    property alias text: label.text
    property alias color: label.color
    property alias label: label
    spacing: 8
    Picture { id: picture; width: 40 }
    Label {
        id: label
        anchors.verticalCenter: parent.verticalCenter; font { pixelSize: 27; bold: true }
        PriceTag { sprite: picture.sprite; text: label.text }
    }
}
