import QtQuick
import Engine
// What scrolls: it tells the game of each move and of the end, and shows that there is more.
Flickable {
    id: view
    clip: true
    boundsBehavior: Flickable.DragOverBounds
    onContentXChanged: if (moving) Scene.scrolled(view)
    onContentYChanged: if (moving) Scene.scrolled(view)
    onMovementEnded: Scene.scrollEnded(view)
    Rectangle {
        parent: view
        visible: view.contentHeight > view.height && !view.atYEnd
        y: view.height - height; width: view.width; height: 40
        gradient: Theme.fade
    }
    Rectangle {
        parent: view
        visible: view.contentWidth > view.width && !view.atXEnd
        x: view.width - width; width: 40; height: view.height
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop { position: 0; color: "transparent" }
            GradientStop { position: 1; color: "#b0140809" }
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
