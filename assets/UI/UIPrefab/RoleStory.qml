import QtQuick
import Look

// What is told of the one that is chosen, and what he can do.
Lacquer {
    id: story
    property alias title: title.text
    property alias textName: tale.objectName
    property var skills
    width: 430; height: 620
    Column {
        x: 30; y: 34; width: parent.width - 60
        spacing: 20
        Title { id: title; width: parent.width }
        Item {
            width: parent.width; height: 230; clip: true
            Label { id: tale; width: parent.width; font.pixelSize: 28 }
            NumberAnimation on height { running: story.visible; from: 0; to: 230; duration: 1000 }
        }
    }
    Column {
        x: 30; anchors { bottom: parent.bottom; bottomMargin: 34 }
        spacing: 16
        Repeater {
            model: skills
            PushButton { objectName: modelData[0]; style: "quiet"; width: story.width - 60 }
        }
    }
    Repeater {
        model: skills
        Board {
            property alias text: info.text
            objectName: modelData[1]
            anchors.fill: parent
            Message { id: info; anchors.centerIn: parent; width: parent.width - 60 }
            CloseButton { objectName: "Close" + modelData[1].toLowerCase(); x: parent.width - 110; y: 24 }
        }
    }
}
