import QtQuick
import Look

Dialog {
    maskName: "MaskClose"; closeName: "BtnClose"
    Row {
        spacing: 28
        ResourceIcon { objectName: "Icon"; named: false; width: 150 }
        Column {
            anchors.verticalCenter: parent.verticalCenter
            spacing: 8
            Title { objectName: "Name"; width: 560 }
            Label { objectName: "HaveNum"; color: Theme.softText }
        }
    }
    Label { objectName: "Desc"; width: parent.width; font.pixelSize: 30 }
    Column {
        objectName: "MutiItemContent"
        width: parent.width
        spacing: 10
        Title { text: "Chọn một trong" }
        AwardRow { objectName: "MutiItemParent" }
    }
}
