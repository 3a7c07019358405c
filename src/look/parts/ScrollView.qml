import QtQuick
// Free content that scrolls when it is higher than the view, or wider with `sideways`.
Scroller {
    id: view
    default property alias content: room.data
    property bool sideways
    contentWidth: room.width; contentHeight: room.height
    Item {
        id: room
        width: view.sideways ? childrenRect.width : view.width
        height: view.sideways ? view.height : childrenRect.height
    }
}
