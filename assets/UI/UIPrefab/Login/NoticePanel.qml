import QtQuick
import Look

Dialog {
    id: board
    title: "Bảng Tin"
    panelWidth: 1300
    closeName: "BtnBlack"
    buttons: PushButton { objectName: "BtnKnow"; text: "Đã biết" }
    Tabs {
        id: tabs
        anchors.horizontalCenter: parent.horizontalCenter
        Tab { objectName: "BtnTap0"; text: "Bảo Trì" }
        Tab { objectName: "BtnTap1"; text: "Hoạt Động" }
        Tab { objectName: "BtnTap2"; text: "Thông Báo" }
    }
    ScrollView {
        objectName: "ScrollView"
        width: parent.width; height: 520
        Label { objectName: "LabelContent"; width: parent.width; font.pixelSize: 30 }
    }
}
