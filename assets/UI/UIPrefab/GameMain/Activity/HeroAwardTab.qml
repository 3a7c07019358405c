import QtQuick
import Look

// Awards, and a hero who recommends them.
Item {
    anchors.fill: parent
    Patron {}
    Item {
        anchors { fill: parent; leftMargin: 290 }
        AwardTab {}
    }
}
