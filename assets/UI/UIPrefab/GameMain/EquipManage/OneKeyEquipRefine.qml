import QtQuick
import Look

Dialog {
    title: "Tinh Luyện Nhanh"
    panelWidth: 1000
    maskName: "AlpheBg"; closeName: "CloseBtn"
    buttons: PushButton { objectName: "SucBtn"; text: "Tinh Luyện"; width: 300 }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 30
        ResourceIcon { objectName: "Icon"; named: false; width: 130 }
        Title { objectName: "RefineNow"; anchors.verticalCenter: parent.verticalCenter; font.pixelSize: 38 }
    }
    Stepper { objectName: "RefineNum"; anchors.horizontalCenter: parent.horizontalCenter }
    Message { objectName: "RefineLast"; color: Theme.softText }
    CostList { objectName: "Stones"; anchors.horizontalCenter: parent.horizontalCenter }
}
