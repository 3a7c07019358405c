import QtQuick
import Look

Dialog {
    title: "Nơi Nhận"
    panelWidth: 1100
    maskName: "MaskClose"; closeName: "BtnClose"
    Thing {
        objectName: "GoodTitle"
        Label { objectName: "Descri"; color: Theme.softText }
    }
    GetWayList { objectName: "GetWayList"; width: parent.width }
}
