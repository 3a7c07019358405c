import QtQuick
import Look

Dialog {
    title: "Hào Quang Phe"
    panelWidth: 1500; spacing: 12
    maskName: "Mask"; closeName: "BtnClose"
    Message { text: "Đội hình càng nhiều tướng cùng phe, toàn đội càng mạnh."; color: Theme.softText; font.pixelSize: 27 }
    CellGrid {
        objectName: "Camps"
        lines: 1; cellWidth: 1380; cellHeight: 172
        Item {
            width: 1380; height: 172
            Card { anchors { fill: parent; margins: 6 } }
            Picture { objectName: "Icon"; x: 28; anchors.verticalCenter: parent.verticalCenter; width: 96 }
            Column {
                x: 146; anchors.verticalCenter: parent.verticalCenter
                Title { objectName: "Name" }
                Label { objectName: "Level"; color: Theme.softText }
            }
            CellGrid {
                objectName: "Heroes"
                x: 350; anchors.verticalCenter: parent.verticalCenter
                lines: 5; cellWidth: 100; cellHeight: 96
                Item { ResourceIcon { objectName: "Icon"; width: 92; named: false } }
            }
            Column {
                x: 870; anchors.verticalCenter: parent.verticalCenter
                width: 480; spacing: 6
                Label { objectName: "Now"; width: parent.width; height: 40; shrink: true; color: Theme.goldText; font.bold: true }
                Label { objectName: "Next"; width: parent.width; height: 36; shrink: true; color: Theme.softText; font.pixelSize: 27 }
            }
        }
    }
}
