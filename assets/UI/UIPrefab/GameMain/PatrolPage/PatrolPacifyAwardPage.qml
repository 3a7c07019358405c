import QtQuick
import Look

Dialog {
    lasting: true
    glad: true
    title: "Dẹp Loạn Thành Công"
    maskName: "CloseMask"
    buttons: PushButton { objectName: "BtnClose"; leadsOut: true; text: "Nhận Quà" }
    Item { width: parent.width; height: 300; Hero { objectName: "RoleParent"; x: parent.width / 2; y: 280; scale: 1.3 } }
    Item { width: parent.width; height: 182; AwardRow { objectName: "AwardGrid" } }
}
