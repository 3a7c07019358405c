import QtQuick
// Who has fought whom, for the `above` of a `FinishPage`: "Icon_My", "Name_My", "Level_My" and "FightPower_My", and the
// same with "Enemy". What it has brought stands between them.
Lacquer {
    default property alias between: middle.data
    component Fighter: Row {
        id: fighter
        property string side
        spacing: 24
        ResourceIcon { objectName: "Icon_" + fighter.side; width: 140 }
        Column {
            anchors.verticalCenter: parent.verticalCenter
            width: 290; spacing: 6
            Title { objectName: "Name_" + fighter.side; width: parent.width; height: 44; shrink: true }
            Label { objectName: "Level_" + fighter.side; width: parent.width; shrink: true; color: Theme.softText }
            Label { objectName: "FightPower_" + fighter.side; font.bold: true }
        }
    }
    anchors.horizontalCenter: parent.horizontalCenter
    y: 40; width: 1500; height: 250
    Fighter { x: 50; anchors.verticalCenter: parent.verticalCenter; side: "My" }
    Column { id: middle; anchors.centerIn: parent; spacing: 6 }
    Fighter { anchors { right: parent.right; rightMargin: 20; verticalCenter: parent.verticalCenter } side: "Enemy" }
}
