import QtQuick
import Look

Dialog {
    title: "Nơi Nhận"
    panelWidth: 1100
    maskName: "MaskClose"; closeName: "BtnClose"
    Row {
        objectName: "GoodTitle"
        spacing: 26
        ResourceIcon { objectName: "Icon"; named: false; width: 120 }
        Column {
            anchors.verticalCenter: parent.verticalCenter
            Title { objectName: "Name" }
            Label { objectName: "Descri"; color: Theme.softText }
        }
    }
    GetWayList { objectName: "GetWayList"; width: parent.width; height: Math.min(590, implicitHeight) }
}
