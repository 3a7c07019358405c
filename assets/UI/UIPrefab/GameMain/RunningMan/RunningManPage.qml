import QtQuick
import Engine
import Look

RunningManFrame {
    ways: [
        IconButton { objectName: "BtnClothArray"; width: 172; sprite: "LineUpPage"; text: "Bố Trận" },
        IconButton { objectName: "BtnRMShop"; width: 210; sprite: "ShopStorePage"; text: "Tiệm Uy Danh"; LanguageSetting on text { textId: 1547 } },
        IconButton { objectName: "BtnPassAward"; width: 172; sprite: "Icon_BoxOpen"; text: "Rương" },
        IconButton { objectName: "BtnRankList"; width: 172; sprite: "RankListPage"; text: "Xếp Hạng" }
    ]
    deeds: [
        PushButton { objectName: "BtnReset"; text: "Làm Lại"; style: "quiet" },
        PushButton { objectName: "BtnSweep"; text: "Quét Nhanh"; style: "jade" },
        FightButton { objectName: "BtnChallenge" }
    ]
    ScrollList {
        objectName: "Tollgates"
        anchors { fill: parent; rightMargin: 120 }  // beside the help
        sideways: true; lines: 1; cellWidth: width / 3; cellHeight: height
        Station {
            wind: .08
            Guard { objectName: "Place"; scale: 1.2; room: 270 }
            Title { objectName: "Lost"; x: -width / 2; y: -370; text: "Bại trận"; color: Theme.bad; font.pixelSize: 46 }
        }
    }
    TitlePlate { objectName: "Chapter"; anchors.horizontalCenter: parent.horizontalCenter }
}
