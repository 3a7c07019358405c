import QtQuick
import Engine
// What scrolls: it tells the game of each move and of the end, and shows that there is more.
Flickable {
    id: view
    readonly property bool onPaper: Scene.under(parent)?.ground === Painting.Paper
    clip: true
    boundsBehavior: Flickable.DragOverBounds
    property point was  // before the last move
    onContentXChanged: tell()
    onContentYChanged: tell()
    function tell() {
        if (moving) Scene.scrolled(view, contentX - was.x, contentY - was.y)
        was = Qt.point(contentX, contentY)
    }
    onMovementEnded: Scene.scrollEnded(view)
    Rectangle {
        parent: view
        visible: onPaper && view.contentHeight > view.height && !view.atYEnd
        y: view.height - height; width: view.width; height: 40
        gradient: Theme.fade
    }
    Rectangle {
        parent: view
        visible: onPaper && view.contentHeight > view.height && !view.atYBeginning
        width: view.width; height: 40
        gradient: Gradient {  // the paper is lighter there
            GradientStop { position: 0; color: "#e0f8ecd4" }
            GradientStop { position: 1; color: "#00f8ecd4" }
        }
    }
    Rectangle {
        parent: view
        visible: onPaper && view.contentWidth > view.width && !view.atXEnd
        x: view.width - width; width: 40; height: view.height
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop { position: 0; color: "#00efdcb4" }
            GradientStop { position: 1; color: "#e0efdcb4" }
        }
    }
    Rectangle {
        parent: view
        opacity: view.moving ? .7 : 0
        Behavior on opacity { NumberAnimation { duration: 300 } }
        x: view.width - 6; y: view.visibleArea.yPosition * view.height
        width: 6; height: view.visibleArea.heightRatio * view.height; radius: 3
        color: Theme.goldText
    }
}
