import QtQuick
// Two players who face each other: who they are, and how strong. C++ fills it by `f_ShowFighter`. What else is to be
// said stands between them.
Texture {
    id: field
    default property alias between: middle.data
    sprite: "Battle1"

    component Fighter: Item {
        id: fighter
        property string side
        property bool flip
        width: 380; height: parent.height
        Hero { objectName: fighter.side + "Icon"; x: 190; y: fighter.height - 190; scale: 1.6; flip: fighter.flip }
        Column {
            anchors { bottom: parent.bottom; bottomMargin: 10; horizontalCenter: parent.horizontalCenter }
            width: parent.width
            Title { objectName: fighter.side + "PlayerName"; width: parent.width; height: 44; shrink: true; horizontalAlignment: Text.AlignHCenter }
            Label { objectName: fighter.side + "ServerInfo"; width: parent.width; horizontalAlignment: Text.AlignHCenter }
            Label { objectName: fighter.side + "PlayerPower"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.goldText; font.bold: true }
        }
    }
    Fighter { side: "Self" }
    Fighter { objectName: "EndMatchEnemy"; anchors.right: parent.right; side: "Enemy"; flip: true }
    Item { id: middle; anchors { fill: parent; leftMargin: 340; rightMargin: 340 } }
}
