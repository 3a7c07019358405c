import QtQuick
import Look

ListPage {
    title: "Đơn Gia Nhập"
    backName: "CloseBtn"
    scenery: "village"
    Label { objectName: "MemberNum"; anchors { right: parent.right; rightMargin: 20 } y: 8; font.pixelSize: 30 }
    ScrollList {
        objectName: "LegionApplicantParent"
        anchors { fill: parent; topMargin: 64 }
        company: ["12061"]
        cellWidth: width; cellHeight: 164
        PlayerEntry {
            side: [
                PushButton { objectName: "DisacceptBtn"; width: 200; style: "quiet"; text: "Từ Chối" },
                PushButton { objectName: "AcceptBtn"; width: 200; style: "jade"; text: "Đồng Ý" }
            ]
        }
    }
    EmptyTip { objectName: "NullTip"; nobody: "Chưa có ai xin gia nhập" }
}
