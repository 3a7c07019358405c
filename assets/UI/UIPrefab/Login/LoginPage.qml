import QtQuick
import Look

Page {
    Texture { objectName: "bg"; anchors.fill: parent; sprite: "gate" }
    Item { objectName: "Ani"; anchors.centerIn: parent }
    Logo { objectName: "logo2KD" }
    Column {
        objectName: "EnterGameParent"
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: parent.height * .1 }
        spacing: 44
        Surface {
            objectName: "BtnSelectServer"
            surface: "pill"
            anchors.horizontalCenter: parent.horizontalCenter
            width: 760; height: 108
            Picture { objectName: "SpriteState"; x: 36; width: 48; anchors.verticalCenter: parent.verticalCenter }
            Column {
                anchors.centerIn: parent
                Label { objectName: "LabelServerName"; anchors.horizontalCenter: parent.horizontalCenter; font { pixelSize: 38; bold: true } }
                Label { objectName: "LabelState"; anchors.horizontalCenter: parent.horizontalCenter; font.pixelSize: 27 }
            }
            Label { text: "▼"; anchors { right: parent.right; rightMargin: 40; verticalCenter: parent.verticalCenter } color: Theme.star; font.pixelSize: 44 }
        }
        PushButton { objectName: "BtnLogin"; text: "Vào Game"; anchors.horizontalCenter: parent.horizontalCenter; width: 460; height: 124 }
    }
    IconButton { objectName: "BtnSwitchAccount"; sprite: "Tex_BoySelect"; text: "Tài Khoản"; size: 96; width: 160; anchors { right: parent.right; top: parent.top; margins: 30 } }
    Label { objectName: "labelVersion"; anchors { right: parent.right; bottom: parent.bottom; margins: 24 } font.pixelSize: 27 }
}
