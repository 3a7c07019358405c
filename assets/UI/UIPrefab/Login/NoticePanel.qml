import QtQuick
import Look

Dialog {
    id: board
    title: "Bảng Tin"
    panelWidth: 1300
    closeName: "BtnBlack"
    buttons: PushButton { objectName: "BtnKnow"; leadsOut: true; text: "Đã Hiểu" }
    Tabs {
        id: tabs
        anchors.horizontalCenter: parent.horizontalCenter
        Tab { objectName: "BtnTap0"; text: "Cập Nhật" }
        Tab { objectName: "BtnTap1"; text: "Sự Kiện" }
        Tab { objectName: "BtnTap2"; text: "Thông Báo" }
    }
    Item {
        width: parent.width; height: 500
        Hero { id: herald; objectName: "Herald"; x: 130; y: 460; scale: 1.5 }  // not before the tables are there
        Well {
            anchors { fill: parent; leftMargin: herald.visible ? 290 : 0 }
            ScrollView {
                objectName: "ScrollView"
                anchors { fill: parent; margins: 30 }
                Label { objectName: "LabelContent"; width: parent.width; font.pixelSize: 32; lineHeight: 1.2 }
            }
        }
    }
}
