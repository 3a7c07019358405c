import QtQuick
import Look

// What else there is at the arena, beside its title.
Surface {
    surface: "pill"
    width: doors.width + 20; height: doors.height + 8
    Row {
        id: doors
        anchors.centerIn: parent
        spacing: 12
        IconButton { objectName: "Btn_RankPage"; size: 78; width: 130; sprite: "RankListPage"; text: "Xếp Hạng" }
        IconButton { objectName: "Btn_FameShop"; size: 78; width: 130; sprite: "ShopMutiCommonPage"; text: "Đổi Quà" }
        IconButton { objectName: "Btn_Lineup"; size: 78; width: 130; sprite: "LineUpPage"; text: "Bố Trận" }
    }
}
