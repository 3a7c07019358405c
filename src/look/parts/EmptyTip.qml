import QtQuick
// In place of an empty list: that there is `nobody`, or, where it couldn't be read, that a touch tries it again.
Message {
    property string nobody
    property bool refused
    anchors.centerIn: parent
    topPadding: 24; bottomPadding: 24
    enabled: refused
    text: refused ? "Chưa tải được. Chạm vào đây để thử lại." : nobody
    color: Theme.softText
}
