import QtQuick
import Look

Dialog {
    title: "Lập Quân Đoàn"
    maskName: "MaskClose"
    panelWidth: 1160
    buttons: [
        PushButton { objectName: "CancelCreateBtn"; leadsOut: true; width: 240; style: "quiet"; text: "Huỷ" },
        PushButton {
            objectName: "CreateBtn"
            width: 320
            CostRow { objectName: "CostLabel"; anchors { centerIn: parent; verticalCenterOffset: -3 } sprite: "Icon_Sycee"; color: Theme.text }
        }
    ]
    Label { text: "Chọn cờ hiệu"; color: Theme.softText; font.pixelSize: 28 }
    CellGrid {
        objectName: "FlagGrid"
        width: parent.width; height: 140
        lines: 8; cellWidth: 130; cellHeight: 140
        Well {
            width: 120; height: 130
            Picture { objectName: "Flag"; anchors.centerIn: parent; width: 88 }
        }
    }
    TextField { objectName: "LegionNameInput"; width: parent.width }
}
