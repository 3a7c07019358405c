import QtQuick
import Engine
import Look

ListPage {
    id: page
    title: "Thử Thách"
    backName: "BackBtn"
    scenery: "ring"
    component Mode: DoorCard {
        property int place
        x: place * width
        width: Math.max(380, modes.width / 4.5); height: modes.height
    }
    ScrollView {
        id: modes
        objectName: "MenuScrollView"
        anchors.fill: parent
        sideways: true
        Mode { objectName: "Btn_Arena"; place: 0; scenery: "ring"; sprite: "Tex_ArenaIcon"; title: "Đấu Trường"; LanguageSetting on title { textId: 1964 } about: "Tranh thứ hạng với\nngười chơi khác" }
        Mode { objectName: "Btn_GrabTreasure"; place: 1; scenery: "Battle3"; sprite: "GrabTreasurePage"; title: "Đoạt Bảo"; LanguageSetting on title { textId: 1965 } about: "Đoạt mảnh để ghép\npháp bảo" }
        Mode { objectName: "Btn_RunningMan"; place: 2; scenery: "road"; sprite: "Tex_RunningManIcon"; title: "Vượt Ải"; about: "Leo ải mỗi ngày,\nkiếm Uy danh" }
        Mode { objectName: "Btn_Patrol"; place: 3; scenery: "canal"; sprite: "Tex_PatrolIcon"; title: "Tuần Tra"; LanguageSetting on title { textId: 1967 } about: "Cử tướng đi tuần,\nmang về mảnh tướng" }
        Mode { objectName: "Btn_RebelArmy"; place: 4; scenery: "steppe"; sprite: "Tex_RebelArmyIcon"; title: "Phản Quân"; LanguageSetting on title { textId: 1968 } about: "Cùng bạn hữu thảo phạt,\nlập Chiến công" }
        Mode { objectName: "Btn_CrossServerBattle"; place: 5; scenery: "Battle4"; sprite: "Tex_CrossServerBattleIcon"; title: "Đỉnh Phong"; about: "So tài với cao thủ\ncác máy chủ" }
        Mode { objectName: "Btn_CardBattle"; place: 6; scenery: "Battle1"; sprite: "Tex_CardBattleIcon"; title: "Hội Võ"; about: "Xếp tướng được phát,\ntối đến thi đấu" }
        Mode { objectName: "Btn_TrialTower"; place: 7; scenery: "heights"; sprite: "Tex_TrialTowerIcon"; title: "Tháp Thí Luyện"; about: "Mỗi tầng một địch thủ,\nthua là dừng" }
        Mode { objectName: "Btn_ChaosBattle"; place: 8; scenery: "Battle5"; sprite: "ChaosBattlePage"; title: "Thí Luyện Liên Server"; about: "Thắng liên tiếp,\nđiểm càng cao" }
    }
}
