import QtQuick
import Look

Dialog {
    title: "Nạp Đầu"
    maskName: "BlackBg"; closeName: "BtnClose"
    panelWidth: 1500
    buttons: [
        PushButton { objectName: "Get"; text: "Nhận Quà"; style: "jade" },
        PushButton { objectName: "GoPay"; text: "Nạp Ngay" }
    ]
    Item {
        width: parent.width; height: 690
        Hero { objectName: "Model"; x: 150; y: parent.height - 70; scale: 1.75; label.scale: .7 }
        Column {
            anchors { left: parent.left; leftMargin: 400; right: parent.right }
            spacing: 14
            Tabs {
                Tab { objectName: "Btn6" }
                Tab { objectName: "Btn68" }
                Tab { objectName: "Btn198" }
            }
            Row {
                spacing: 30
                Label { objectName: "Desc"; color: Theme.goldText; font.bold: true }
                Label { objectName: "Desc2"; color: Theme.softText }
            }
            CellGrid {
                objectName: "Days"
                width: parent.width; height: 3 * cellHeight
                lines: 1
                cellWidth: width; cellHeight: 188
                Card {
                    width: parent ? parent.cellWidth : 0; height: 180
                    Title { objectName: "Day"; x: 24; anchors.verticalCenter: parent.verticalCenter }
                    CellGrid {
                        objectName: "GoodsParent"
                        x: 160; width: 480; height: 160
                        lines: 3; cellWidth: 150; cellHeight: 160
                        Item { ResourceIcon { objectName: "Icon"; x: 20; y: 8; width: 92 } }
                    }
                    PushButton { objectName: "GetBtn"; anchors { right: parent.right; rightMargin: 24; verticalCenter: parent.verticalCenter } width: 190 }
                }
            }
        }
    }
}
