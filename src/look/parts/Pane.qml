import QtQuick
// What a tab opens: one item, made when it does so for the first time.
Item {
    id: pane
    default property Component content
    property bool filled
    anchors.fill: parent
    onFilledChanged: content.createObject(pane, { "anchors.fill": pane })
}
