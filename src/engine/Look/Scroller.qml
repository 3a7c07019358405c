import QtQuick
import Engine
// What scrolls: it tells the game of each move and of the end, and shows how far there is to go.
Flickable {
    id: view
    clip: true
    boundsBehavior: Flickable.DragOverBounds
    onContentXChanged: if (moving) Scene.scrolled(view, contentX, contentY)
    onContentYChanged: if (moving) Scene.scrolled(view, contentX, contentY)
    onMovementEnded: Scene.scrollEnded(view)
    Rectangle {
        parent: view
        visible: view.visibleArea.heightRatio < 1
        x: view.width - 6
        y: view.visibleArea.yPosition * view.height; height: view.visibleArea.heightRatio * view.height
        width: 6; radius: 3
        color: Theme.goldText; opacity: view.moving ? .7 : .25
    }
}
