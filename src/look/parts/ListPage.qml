import QtQuick
// A full page with a title plate, tabs and a way back. Its content goes inside, below them.
Page {
    default property alias body: room.data
    property alias title: plate.text
    property alias titleName: plate.objectName
    property alias backName: back.objectName
    property alias tabs: bar.data
    property alias scenery: scenery.sprite
    Texture { id: scenery; anchors.fill: parent }
    Lacquer {
        surface: "lacquer-" + scenery.sprite
        anchors { fill: parent; leftMargin: 60; topMargin: 156; rightMargin: 60; bottomMargin: 36 }
        TitlePlate { id: plate; objectName: "Title"; x: 60; y: -36 }
        Tabs { id: bar; anchors { left: plate.right; leftMargin: 40 } y: -75 }
        CloseButton { id: back; objectName: "BtnBack" }
        Item { id: room; anchors { fill: parent; leftMargin: 40; topMargin: 52; rightMargin: 40; bottomMargin: 34 } }
    }
}
