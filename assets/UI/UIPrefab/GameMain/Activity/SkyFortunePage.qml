import QtQuick
import Look

WheelPage {
    title: "Thiên Vận"
    backName: "BtnClose"
    sector: Label { objectName: "Item" + number; color: "#480c04"; style: Text.Outline; styleColor: "#fff8e0"; font { pixelSize: 56; bold: true } }
    Column {
        anchors { left: parent.left; right: parent.right; rightMargin: 20; verticalCenter: parent.verticalCenter }
        spacing: 26
        Message { objectName: "LabelTimeLeft"; color: Theme.softText }
        Message { objectName: "LabelTimes"; font { pixelSize: 34; bold: true } }
        PushButton { objectName: "BtnSkyFortune"; width: 380; anchors.horizontalCenter: parent.horizontalCenter }
        Surface {
            surface: "well"
            width: parent.width; height: 400
            ScrollList {
                objectName: "RecordParent"
                anchors { fill: parent; margins: 16 }
                cellWidth: width; cellHeight: 56
                Item { Label { objectName: "Record"; width: parent ? parent.parent.cellWidth : 0; height: 50; shrink: true; font.pixelSize: 27 } }
            }
            Host { objectName: "NoRecord"; model: "22071"; nobody: "Chưa ai gặp vận may hôm nay" }
        }
    }
}
