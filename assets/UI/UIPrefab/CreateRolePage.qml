import QtQuick
import Look

Page {
    id: page
    // One of the two, as large as life. Who isn't chosen stands back.
    component Role: Choice {
        property alias modelName: model.objectName
        group: stage
        width: 400; height: 720
        transformOrigin: Item.Bottom
        scale: checked ? 1 : .8
        Behavior on scale { NumberAnimation { duration: 200; easing.type: Easing.OutCubic } }
        Item { id: model; x: 200; y: 660; scale: 2.7 }
    }
    Texture { anchors.fill: parent; sprite: "orchard" }
    Item {
        id: stage
        property Item current
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 190 }
        width: 820; height: 720
        Role { objectName: "BtnRoleBoy"; modelName: "BoyModelPoint" }
        Role { objectName: "BtnRoleGirl"; modelName: "GirlModelPoint"; x: 420 }
    }
    RoleStory {
        x: 40; y: page.height - 950; visible: stage.current === stage.children[0]
        title: "Chàng trai Thanh Khê"; textName: "BoyTexText"
        skills: [["Skill_1", "Info1"], ["Skill_2", "Info2"]]
    }
    RoleStory {
        x: parent.width - width - 40; y: page.height - 950; visible: stage.current === stage.children[1]
        title: "Cô gái Thanh Khê"; textName: "GirlTexText"
        skills: [["Skill_1_2", "Info3"], ["Skill_2_2", "Info4"]]
    }
    Row {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 44 }
        spacing: 20
        TextField { objectName: "InputRoleName"; width: 500; height: 100; placeholder: "Tên nhân vật" }
        PushButton { objectName: "Dice"; text: "🎲"; style: "quiet"; width: 110; height: 100 }
        PushButton { objectName: "BtnBeginGame"; text: "Bắt Đầu"; width: 360; height: 100 }
    }
}
