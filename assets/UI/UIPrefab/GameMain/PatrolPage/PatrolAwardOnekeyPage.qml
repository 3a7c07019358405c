import QtQuick
import Look

Dialog {
    glad: true
    title: "Thưởng Tuần Tra"
    maskName: "CloseMask"; closeName: "BtnClose"
    panelWidth: 1240
    buttons: PushButton { objectName: "BtnGetAward"; text: "Nhận Tất Cả"; width: 360 }
    Item { width: parent.width; height: 260; AwardGrid { objectName: "Normal"; most: 1 } }
    Column {
        objectName: "Skill"
        width: parent.width
        spacing: 12
        Title { anchors.horizontalCenter: parent.horizontalCenter; text: "Thêm nhờ kỹ năng vùng đất" }
        Item { width: parent.width; height: 200; AwardGrid { objectName: "SkillAwards"; most: 1 } }
    }
}
