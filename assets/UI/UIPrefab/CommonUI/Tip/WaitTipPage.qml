import QtQuick
import Look

Page {
    z: 1
    Item {
        objectName: "DelayShowItem"
        anchors.fill: parent
        Rectangle { anchors.fill: parent; color: Theme.shade }
        Waiting { anchors.centerIn: parent; text: "Đang chờ máy chủ…" }
    }
}
