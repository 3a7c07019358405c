import QtQuick
import Look

ListPage {
    title: "Thiên Vận"
    backName: "BtnClose"
    Item {
        id: wheel
        x: 30; anchors.verticalCenter: parent.verticalCenter
        width: 760; height: 760
        Rectangle {
            anchors.centerIn: parent
            width: 730; height: width; radius: width / 2
            border { width: 10; color: Theme.gold }
            gradient: Gradient {
                GradientStop { position: 0; color: "#7c2b25" }
                GradientStop { position: 1; color: "#3a1416" }
            }
        }
        Repeater {
            model: 8
            Item {
                anchors.centerIn: parent
                rotation: index * 45
                Rectangle { x: -1.5; y: -360; width: 3; height: 360; color: Theme.gold; opacity: .45; transform: Rotation { origin { x: 1.5; y: 360 } angle: 22.5 } }
                Item {
                    y: -282
                    Label { objectName: "Item" + (index + 1); anchors.centerIn: parent; rotation: -index * 45; color: Theme.goldText; font { pixelSize: 44; bold: true } }
                }
            }
        }
        Item {
            objectName: "RotateDir"
            anchors.centerIn: parent
            width: 60; height: 420
            Rectangle { x: 22; y: 40; width: 16; height: 170; color: Theme.goldText }
            Rectangle { x: 9; y: 14; width: 42; height: 42; rotation: 45; color: Theme.goldText }
        }
        Rectangle {
            anchors.centerIn: parent
            width: 150; height: width; radius: width / 2
            color: "#2a0f11"; border { width: 6; color: Theme.gold }
            Picture { anchors.centerIn: parent; sprite: "Icon_Sycee"; width: 80 }
        }
    }
    Column {
        anchors { left: wheel.right; leftMargin: 50; right: parent.right; rightMargin: 20; verticalCenter: parent.verticalCenter }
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
                Item { Label { objectName: "Record"; width: parent ? parent.parent.cellWidth : 0; height: 50; shrink: true; font.pixelSize: 26 } }
            }
            Message { objectName: "NoRecord"; anchors.centerIn: parent; text: "Chưa ai gặp vận may hôm nay"; color: Theme.faintText }
        }
    }
}
