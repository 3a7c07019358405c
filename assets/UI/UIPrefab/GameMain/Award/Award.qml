import QtQuick
import Look

Dialog {
    id: page
    property Item current  // the chosen entry
    title: "Trung Tâm Thưởng"
    panelWidth: 1440
    maskName: "MaskClose"; closeName: "Close"
    buttons: [
        PushButton { objectName: "OneKeyGetReward"; text: "Nhận Tất Cả"; style: "jade" },
        PushButton { objectName: "Get"; text: "Nhận" }
    ]
    Row {
        width: parent.width; height: 500
        spacing: 40
        ScrollList {
            objectName: "AwardParent"
            width: 420; height: parent.height
            cellWidth: width; cellHeight: 100
            Item {
                width: 420; height: 100
                Choice {
                    id: entry
                    property alias text: label.text
                    objectName: "Name"
                    width: 410; height: 88
                    group: page
                    Well { anchors.fill: parent; checked: entry.checked }
                    Label { id: label; x: 24; width: 362; shrink: true; anchors.verticalCenter: parent.verticalCenter; color: entry.checked ? Theme.goldText : Theme.softText }
                }
            }
        }
        Column {
            objectName: "Info"
            width: parent.width - 460
            anchors.verticalCenter: parent.verticalCenter
            spacing: 40
            Message { objectName: "Desc" }
            AwardRow { objectName: "AwardGoods" }
        }
    }
}
