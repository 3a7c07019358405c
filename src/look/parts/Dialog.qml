import QtQuick
import Engine
// A small page over the others: a title plate, its content below each other, and a row of buttons.
Page {
    id: dialog
    default property alias body: column.data
    property alias buttons: row.data
    property alias title: plate.text
    property alias titleName: plate.objectName
    property alias closeName: close.objectName  // gives it a way out in the corner
    property real panelWidth: 880
    property bool glad  // rays turn behind good news
    property alias spacing: column.spacing
    dim: .64
    Loader { active: dialog.glad; anchors.centerIn: board; sourceComponent: Halo { width: board.width * 1.6; opacity: .7 } }
    Board {
        id: board
        anchors.horizontalCenter: parent.horizontalCenter
        // In the middle, but where there is room for both, below the money of the page behind it.
        readonly property real usual: Math.max((dialog.height - height) / 2, Math.min(112, dialog.height - height - 20))
        // He hasn't read the question yet, so no answer opens where his finger is.
        readonly property point finger: visible ? Scene.finger() : Qt.point(0, 0)
        y: {
            const below = finger.y - (usual + height - 84), beside = Math.abs(finger.x - dialog.width / 2) - row.width / 2;
            if (row.width <= 0 || Math.abs(below) >= 110 || beside >= 60) return usual;
            const above = usual + below - 110, under = usual + below + 110, hasRoom = under + height < dialog.height - 10;
            return above >= 50 && (below >= 0 || !hasRoom) ? above : hasRoom ? under : usual;
        }
        NumberAnimation on scale { running: board.visible; from: .93; to: 1; duration: 160; easing.type: Easing.OutCubic }
        width: dialog.panelWidth
        height: Math.max(420, column.height + 130 + (row.width > 0 ? 130 : 50))
        TitlePlate { id: plate; objectName: "Title"; visible: text !== ""; anchors.horizontalCenter: parent.horizontalCenter; y: -34 }
        CloseButton { id: close; visible: objectName !== "" }
        Column {
            id: column
            anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.verticalCenter; verticalCenterOffset: row.width > 0 ? -36 : 16 }
            width: parent.width - 120
            spacing: 24
        }
        Row {
            id: row
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 44 }
            spacing: 60
        }
    }
}
