import QtQuick
import Engine
import Look

// Who speaks stands large at his side, and what he says at the foot of the screen.
Page {
    id: page
    lasting: true
    maskName: "MaskNext"
    dim: .5
    component Person: Hero { y: page.height - 20; scale: 3.7 }
    Person { objectName: "Left"; x: 400 }
    Person { objectName: "Right"; x: page.width - 400; flip: true }
    Surface {
        surface: "band"
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 280
        Surface {
            id: speaker
            property alias text: name.text
            property bool mine  // speaks from the right
            objectName: "Speaker"
            surface: "title"
            x: mine ? parent.width - width - 180 : 180; y: -38
            width: name.implicitWidth + 130; height: 76
            Label { id: name; anchors.centerIn: parent; color: Theme.goldText; font { pixelSize: 38; bold: true } }
        }
        Label {
            objectName: "Content"
            x: 180; y: 62; width: parent.width - 400
            font.pixelSize: 42; lineHeight: 1.15
        }
        Label {
            objectName: "Next"
            anchors { right: parent.right; rightMargin: 190; bottom: parent.bottom; bottomMargin: 26 }
            text: "▼"; color: Theme.goldText; font.pixelSize: 40
            SequentialAnimation on anchors.bottomMargin {
                loops: Animation.Infinite; running: page.visible
                NumberAnimation { from: 26; to: 38; duration: 420; easing.type: Easing.InOutSine }
                NumberAnimation { from: 38; to: 26; duration: 420; easing.type: Easing.InOutSine }
            }
        }
    }
    PushButton { objectName: "BtnSkip"; text: "Bỏ Qua"; style: "quiet"; anchors { right: parent.right; top: parent.top; margins: 28 } }
}
