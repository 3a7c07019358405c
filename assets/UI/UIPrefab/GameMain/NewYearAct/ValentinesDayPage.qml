import QtQuick
import Look

ListPage {
    title: "Lễ Tình Nhân"
    backName: "CloseBtn"
    scenery: "blossoms"
    component Beloved: Well {
        width: checked ? 580 : 340; height: 480
        Hero { objectName: "Model"; x: parent.width / 2; y: 368; grey: !parent.checked; scale: parent.checked ? 1.28 : .95; Behavior on scale { NumberAnimation { duration: 180; easing.type: Easing.OutBack } } }
        Title { objectName: "RoleName"; anchors.horizontalCenter: parent.horizontalCenter; y: 386; font.pixelSize: 30 }
        Label { objectName: "RoseNum"; anchors.horizontalCenter: parent.horizontalCenter; y: 430; font.pixelSize: 27 }
    }
    Message { id: time; objectName: "OverTime"; color: Theme.good; font.pixelSize: 27 }
    Row {
        id: heroes
        anchors { horizontalCenter: parent.horizontalCenter; top: time.bottom; topMargin: 10 }
        spacing: 20
        Repeater { model: 4; Beloved { objectName: "Role" + (index + 1) } }
    }
    Item {
        anchors { left: parent.left; right: parent.right; top: heroes.bottom; bottom: parent.bottom }
        Column {
            x: 20; width: parent.width * .56; anchors.verticalCenter: parent.verticalCenter
            spacing: 76
            Label { objectName: "SroceNum"; color: Theme.goldText; font { pixelSize: 32; bold: true } }
            BoxBar { objectName: "HeartPlan"; boxes: 4; width: parent.width - 60; tone: "#e0568a" }
        }
        Column {
            anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
            width: parent.width * .4; spacing: 12
            CellGrid {
                objectName: "GoodsParent"
                anchors.horizontalCenter: parent.horizontalCenter
                lines: 7; cellWidth: 94; cellHeight: 88
                width: implicitWidth; height: implicitHeight
                Item { ResourceIcon { objectName: "Icon"; named: false; width: 84 } }
            }
            Message { objectName: "RosesHeld"; font.pixelSize: 28 }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 24
                PushButton { objectName: "PresentOne"; width: 290; text: "Tặng 1 Hoa"; style: "jade" }
                PushButton { objectName: "PresentTen"; width: 290; text: "Tặng 10 Hoa" }
            }
        }
    }
}
