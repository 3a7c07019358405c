import QtQuick
import Look

Page {
    lasting: true
    waits: true
    z: 1
    maskName: "Mask"
    Item {
        objectName: "DelayShowItem"
        anchors.fill: parent
        Rectangle { anchors.fill: parent; color: Theme.shade }
        Waiting { id: waiting; anchors.centerIn: parent; textName: "Sign" }
        PushButton { objectName: "BtnCancel"; text: "Thôi Chờ"; style: "quiet"; anchors { top: waiting.bottom; topMargin: 60; horizontalCenter: parent.horizontalCenter } }
    }
}
