import QtQuick
import Engine
import Look

ListPage {
    title: "Cửa Hàng"
    backName: "BtnClose"
    component Shop: Item {
        id: shop
        property alias sprite: picture.sprite
        property alias grey: picture.grey
        property alias title: title.text
        property string sells
        property string hint  // why it is closed
        width: grid.width / 4; height: grid.height / 2
        Card {
            anchors { fill: parent; margins: 12 }
            scale: touch.pressed ? .97 : 1
            Picture { id: picture; anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 20; bottom: title.top; bottomMargin: 10 } width: 210 }
            Title { id: title; anchors { horizontalCenter: parent.horizontalCenter; bottom: sells.top; bottomMargin: 2 } color: shop.grey ? Theme.faintText : Theme.goldText }
            Label { id: sells; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 20 } width: parent.width - 30; horizontalAlignment: Text.AlignHCenter; text: shop.hint || shop.sells; color: shop.hint ? Theme.bad : Theme.softText; font.pixelSize: 24 }
        }
        TouchArea { id: touch; anchors.fill: parent }
    }
    Grid {
        id: grid
        anchors.fill: parent
        columns: 4
        Shop { objectName: "BtnCardShop"; sprite: "Icon_GeneralSoul"; title: "Chợ Thần Tướng"; sells: "Tướng và mảnh tướng" }
        Shop { objectName: "BtnAwakening"; sprite: "Icon_GodSoul"; title: "Chợ Thức Tỉnh"; sells: "Trang bị thức tỉnh" }
        Shop { objectName: "BtnReputation"; sprite: "Icon_Fame"; title: "Tiệm Danh Vọng"; sells: "Đổi bằng Danh vọng" }
        Shop { objectName: "BtnEquip"; sprite: "Icon_Prestige"; title: "Tiệm Uy Danh"; sells: "Đổi bằng Uy danh" }
        Shop { objectName: "BtnBattleFeat"; sprite: "Icon_BattleFeat"; title: "Tiệm Chiến Công"; sells: "Đổi bằng Chiến công" }
        Shop { objectName: "BtnLegion"; sprite: "Icon_LegionContribution"; title: "Chợ Quân Đoàn"; sells: "Đổi bằng Cống hiến" }
        Shop { objectName: "BtnCrossServerBattle"; sprite: "Icon_CrossServerScore"; title: "Tiệm Đỉnh Phong"; sells: "Đổi bằng Điểm Đỉnh Phong" }
        Shop { objectName: "BtnChaosBattle"; sprite: "Icon_ChaosPoint"; title: "Tiệm Thí Luyện"; sells: "Đổi bằng Điểm Thí Luyện" }
    }
}
