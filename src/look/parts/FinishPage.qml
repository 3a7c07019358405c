import QtQuick
import Engine
// How a fight has ended: after a victory what it has brought, after a defeat where one gets stronger. C++ switches one
// of the two on. A touch anywhere else leads on.
Page {
    id: page
    default property alias gains: won.data
    property bool starred: true  // whether a victory has stars
    property alias above: above.data  // however it has ended
    dim: .6; night: true
    maskName: "MaskClose"

    component Outcome: Item {
        property alias shineName: shine.objectName
        anchors.horizontalCenter: parent.horizontalCenter
        width: 900; height: 190
        Item { id: shine; anchors.centerIn: parent }
        NumberAnimation on scale { running: visible; from: 1.6; to: 1; duration: 260; easing.type: Easing.OutBack }
    }
    // It lies dark until it is won.
    component Star: Item {
        property alias name: won.objectName
        width: 160; height: width
        Picture { width: parent.width; sprite: "Icon_Star"; tint: "#6b5a50"; grey: true }
        Picture { id: won; visible: false; width: parent.width; sprite: "Icon_Star" }
    }
    component Way: IconButton { size: 140 }

    Item { id: above; z: 1; anchors.fill: parent }  // before the rays
    Column {
        id: won
        objectName: "WinPage"
        visible: false
        anchors.centerIn: parent
        width: 1100
        spacing: 22
        Outcome {
            shineName: "WinTitleParent"
            Halo { anchors.centerIn: parent; width: 1500 }
            Ribbon { anchors.centerIn: parent; text: "Chiến Thắng" }
        }
        Row {
            objectName: "Stars"
            visible: page.starred
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 30
            Star { name: "Star0"; y: 60; rotation: -12 }
            Star { name: "Star1"; width: 220 }
            Star { name: "Star2"; y: 60; rotation: 12 }
        }
    }
    Lacquer {  // the winners cheer behind it
        objectName: "LosePage"
        visible: false
        anchors { centerIn: parent; verticalCenterOffset: 26 }
        width: 1180; height: lost.height + 44
        Column {
            id: lost
            x: 40; y: 14
            width: 1100
            spacing: 30
            Outcome { Headline { anchors.centerIn: parent; text: "Thất Bại"; golden: false } }
            Label { objectName: "WhyLost"; visible: text !== ""; width: parent.width; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 31 }
            Label { objectName: "LoseDesc"; width: parent.width; horizontalAlignment: Text.AlignHCenter; text: "Mạnh hơn rồi hãy quay lại:"; color: Theme.softText; font.pixelSize: 34 }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 24
                Way { objectName: "BtnGetSilver"; sprite: "Icon_Money"; text: "Kiếm Bạc" }
                Way { objectName: "BtnLineupChange"; sprite: "LineUpPage"; text: "Đội Hình" }
                Way { objectName: "BtnCardIntensify"; sprite: "CardBagPage"; text: "Nâng Tướng" }
                Way { objectName: "BtnEquipIntensify"; sprite: "EquipBagPage"; text: "Trang Bị" }
                Way { objectName: "BtnGetMoreCard"; sprite: "ShopPage"; text: "Chiêu Mộ" }
                Way { objectName: "BtnEasierFoes"; sprite: "DungeonChapterPageNew"; text: "Luyện Cấp" }
            }
        }
    }
    Label {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 40 }
        text: "Chạm vào màn hình để tiếp tục"
    }
    PushButton {
        objectName: "BattleData"
        anchors { right: parent.right; bottom: parent.bottom; margins: 32 }
        text: "Thống Kê"; style: "jade"
    }
}
