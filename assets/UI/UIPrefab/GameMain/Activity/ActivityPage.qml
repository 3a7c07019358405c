import QtQuick
import Look

ListPage {
    title: "Phúc Lợi"
    backName: "BtnReturn"
    scenery: "blossoms"

    component ActivityButton: Surface {
        property alias text: label.text
        property alias sprite: picture.sprite
        property alias dot: dot.visible
        property bool chosen
        surface: chosen ? "tab-on" : "card"
        width: 340; height: 76
        Picture { id: picture; x: 18; width: 46; anchors.verticalCenter: parent.verticalCenter }
        Label {
            id: label
            x: 78; width: 246; shrink: true; anchors.verticalCenter: parent.verticalCenter
            color: parent.chosen ? Theme.goldText : Theme.softText
            font { pixelSize: 28; bold: true }
        }
        RedDot { id: dot; visible: false }
    }

    ScrollList {
        objectName: "ActBtnItemParent"
        anchors { top: parent.top; bottom: parent.bottom }
        x: -14; width: 360
        cellWidth: width; cellHeight: 88
        Item { ActivityButton { objectName: "Act"; y: 10 } }
    }
    Item {
        objectName: "ItemRoot"
        anchors { fill: parent; leftMargin: 364; topMargin: 6 }
    }
}
