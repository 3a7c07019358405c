import QtQuick
import Look

Dialog {
    title: "Chọn Tướng Tuần Tra"
    maskName: "CloseMask"; closeName: "BtnClose"
    panelWidth: 1500
    Item {
        width: parent.width; height: 600
        Message { visible: list.count === 0; anchors.centerIn: parent; text: "Chưa có tướng nào để cử đi tuần"; color: Theme.faintText }
        ScrollList {
            id: list
            objectName: "CardParent"
            anchors.fill: parent
            lines: 2; cellWidth: width / 2; cellHeight: 160
            Entry {
                Label { objectName: "CardFragmentNum"; color: Theme.softText; font.pixelSize: 27 }
                side: [
                    PushButton { objectName: "BtnSelect"; width: 150; text: "Chọn"; style: "jade" },
                    Label { objectName: "PatrolingTip"; text: "Đang đi tuần"; color: Theme.faintText; font.pixelSize: 27 }
                ]
            }
        }
    }
}
