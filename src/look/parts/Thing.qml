import QtQuick
// One thing in large: its "Icon", its name beside that, and below the name what else is to be said of it.
Row {
    default property alias lines: lines.data
    property alias icon: icon
    spacing: 28
    ResourceIcon { id: icon; objectName: "Icon"; named: false; width: 150 }
    Column {
        id: lines
        anchors.verticalCenter: parent.verticalCenter
        spacing: 6
        Title { text: icon.name; color: Theme.quality[icon.quality] }
    }
}
