import QtQuick
import Engine
import Look

ListPage {
    title: "Khu Chợ"
    backName: "BtnClose"
    scenery: "market"
    component Shop: DoorCard { width: grid.width / 4; height: grid.height / 2 }
    Grid {
        id: grid
        anchors.fill: parent
        columns: 4
        Shop { objectName: "BtnCardShop"; sprite: "Icon_GeneralSoul"; title: "Chợ Thần Tướng"; LanguageSetting on title { textId: 1543 } about: "Tướng và mảnh tướng" }
        Shop { objectName: "BtnAwakening"; sprite: "Icon_GodSoul"; title: "Chợ Thức Tỉnh"; LanguageSetting on title { textId: 1544 } about: "Đạo cụ thức tỉnh" }
        Shop { objectName: "BtnReputation"; sprite: "Icon_Fame"; title: "Tiệm Danh Vọng"; LanguageSetting on title { textId: 1545 } about: "Đổi bằng Danh vọng" }
        Shop { objectName: "BtnEquip"; sprite: "Icon_Prestige"; title: "Tiệm Uy Danh"; LanguageSetting on title { textId: 1547 } about: "Đổi bằng Uy danh" }
        Shop { objectName: "BtnBattleFeat"; sprite: "Icon_BattleFeat"; title: "Tiệm Chiến Công"; LanguageSetting on title { textId: 1546 } about: "Đổi bằng Chiến công" }
        Shop { objectName: "BtnLegion"; sprite: "Icon_LegionContribution"; title: "Chợ Quân Đoàn"; LanguageSetting on title { textId: 1548 } about: "Đổi bằng Cống hiến" }
        Shop { objectName: "BtnCrossServerBattle"; sprite: "Icon_CrossServerScore"; title: "Tiệm Đỉnh Phong"; LanguageSetting on title { textId: 1549 } about: "Đổi bằng Điểm Đỉnh Phong" }
        Shop { objectName: "BtnChaosBattle"; sprite: "Icon_ChaosPoint"; title: "Tiệm Thí Luyện"; about: "Đổi bằng Điểm Thí Luyện" }
    }
}
