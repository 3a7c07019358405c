import QtQuick
import Look

Page {
    lasting: true
    waits: true
    z: 1
    Item {
        objectName: "DelayShowItem"
        anchors.fill: parent
        Rectangle { anchors.fill: parent; color: Theme.shade }
        Waiting { anchors.centerIn: parent; text: "Đang chờ máy chủ…" }
    }
}
