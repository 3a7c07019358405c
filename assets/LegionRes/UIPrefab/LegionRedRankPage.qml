import QtQuick
import Look

Dialog {
    title: "Bảng Phúc Lộc"
    panelWidth: 1240
    maskName: "MaskClose"; closeName: "BtnClose"
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 60
        Label { objectName: "LabelMyRank"; font.pixelSize: 30 }
        Row {
            spacing: 12
            Label { text: "Đã phát"; color: Theme.softText; font.pixelSize: 30 }
            CostRow { objectName: "LabelSycCount"; sprite: "Icon_Sycee" }
        }
    }
    Item {
        width: parent.width; height: Math.max(300, list.height)
        ScrollList {
            id: list
            objectName: "ItemParent"
            width: parent.width; most: 640
            cellWidth: width; cellHeight: 164
            PlayerEntry {
                side: [
                    CostRow { objectName: "Sycee"; sprite: "Icon_Sycee"; anchors.verticalCenter: parent.verticalCenter },
                    Item { width: 20; height: 1 },
                    Title { objectName: "Rank"; width: 90; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 50 }
                ]
            }
        }
        EmptyTip { objectName: "LabelNoDataHint"; nobody: "Chưa ai phát lì xì" }
    }
}
