import QtQuick
import Look

Item {
    anchors.fill: parent
    NumberAnimation on opacity { running: visible; from: 0; to: 1; duration: 160 }
    Label { objectName: "Hint"; x: 12; height: 60; verticalAlignment: Text.AlignVCenter; font { pixelSize: 28; bold: true } }
    ScrollList {
        objectName: "List"
        anchors { fill: parent; topMargin: 66 }
        cellWidth: width; cellHeight: 182
        Entry {
            side: [
                CostList { objectName: "Costs"; anchors.verticalCenter: parent.verticalCenter; cellWidth: 124; width: implicitWidth + 40 },
                Item {
                    anchors.verticalCenter: parent.verticalCenter
                    width: 210; height: 80
                    PushButton { objectName: "Btn"; width: parent.width; text: "Đổi"; style: "jade" }
                    Label { objectName: "NoBtn"; anchors.centerIn: parent; text: "Hết lượt"; color: Theme.faintText }
                }
            ]
            Label { objectName: "Times"; color: Theme.softText; font.pixelSize: 27 }
        }
    }
}
