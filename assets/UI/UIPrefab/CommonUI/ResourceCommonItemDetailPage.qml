import QtQuick
import Look

Dialog {
    maskName: "MaskClose"; closeName: "BtnClose"
    Thing {
        icon.width: 220
        icon.enabled: false  // it would open this very page
        Label { objectName: "HaveNum"; color: Theme.softText }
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
