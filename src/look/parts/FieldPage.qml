import QtQuick
import Engine
// A full page in the open: people and roads in a landscape, with doors along the foot and what can be done at its right.
Page {
    id: page
    default property alias field: field.data
    property alias scenery: scenery.sprite
    property alias title: plate.text
    property alias titleName: plate.objectName
    property alias backName: back.objectName
    property alias helpName: help.objectName
    property alias tabs: bar.data
    property alias ways: ways.data
    property alias deeds: deeds.data
    property alias over: over.data  // dialogs that belong to it
    Texture { id: scenery; anchors.fill: parent }
    TitlePlate { id: plate; x: 40; y: 24 }
    Tabs { id: bar; anchors { left: plate.right; leftMargin: 40 } y: 62 }
    Item { id: field; anchors { fill: parent; topMargin: 138; bottomMargin: 130 } }
    CloseButton { id: back; objectName: "BtnBack"; x: parent.width - 120; y: 96 }
    CloseButton { id: help; visible: objectName !== ""; x: parent.width - 220; y: 96; text: "?"; leadsOut: false }
    Surface {
        surface: "band"
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 130
        Row { id: ways; anchors { left: parent.left; leftMargin: 24; bottom: parent.bottom; bottomMargin: 12 } }
        Row { id: deeds; anchors { right: parent.right; rightMargin: 40; bottom: parent.bottom; bottomMargin: 24 } spacing: 24 }
    }
    Item { id: over; anchors.fill: parent }
}
