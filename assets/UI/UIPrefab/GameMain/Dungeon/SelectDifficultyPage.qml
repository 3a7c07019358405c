import QtQuick
import Look

Dialog {
    titleName: "Name"
    panelWidth: 1560
    maskName: "MaskClose"; closeName: "BtnClose"
    Row {
        spacing: 30
        Column {
            width: 330
            spacing: 20
            Surface {
                surface: "well"; width: 330; height: 360
                Picture { objectName: "Picture"; anchors.centerIn: parent; width: 250 }
            }
            Label { objectName: "State"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.softText }
            CostRow { objectName: "Energy"; sprite: "Icon_Energy"; anchors.horizontalCenter: parent.horizontalCenter }
        }
        CellGrid {
            objectName: "Gates"
            width: 1080; height: 2 * cellHeight
            lines: 3; cellWidth: 360; cellHeight: 350
            Item {
                id: gate
                width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
                property bool grey
                Card {
                    anchors { fill: parent; margins: 8 }
                    Row {
                        anchors.horizontalCenter: parent.horizontalCenter
                        y: 12; spacing: 8
                        Picture { objectName: "LevelIcon"; width: 52; grey: gate.grey }
                        Title { objectName: "Level"; anchors.verticalCenter: parent.verticalCenter }
                    }
                    Label { objectName: "Power"; anchors.horizontalCenter: parent.horizontalCenter; y: 64; color: Theme.softText; font.pixelSize: 27 }
                    ResourceIcon { objectName: "Award"; anchors.horizontalCenter: parent.horizontalCenter; y: 110; named: false; grey: gate.grey }
                    PushButton { objectName: "BtnFight"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 14 } width: 250; height: 76 }
                }
            }
        }
    }
}
