import QtQuick
// A ribbon of red silk, with a few words for a happy moment.
Surface {
    property alias text: words.text
    surface: "ribbon"
    width: 1100; height: 170
    Headline { id: words; anchors { centerIn: parent; verticalCenterOffset: -15 } width: parent.width - 300; height: 104 }
}
