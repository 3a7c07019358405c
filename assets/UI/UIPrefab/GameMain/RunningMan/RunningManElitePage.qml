import QtQuick
import Engine
import Look

RunningManFrame {
    ways: [
        IconButton { objectName: "BtnClothArray"; width: 172; sprite: "LineUpPage"; text: "Bố Trận" },
        IconButton { objectName: "BtnRMShop"; width: 210; sprite: "ShopStorePage"; text: "Tiệm Uy Danh"; LanguageSetting on text { textId: 1547 } }
    ]
    deeds: FightButton { objectName: "BtnChallenge" }
    ScrollList {
        objectName: "Tollgates"
        anchors.fill: parent
        sideways: true; lines: 1; cellWidth: Math.max(300, width / 4); cellHeight: height
        Station {
            wind: .08
            Guard { objectName: "Place"; maximum: 0; room: 260 }
            Tag { objectName: "LockDesc"; x: -160; y: 66; width: 320; height: 34; shrink: true; horizontalAlignment: Text.AlignHCenter; color: Theme.softText; font.pixelSize: 27 }
        }
    }
}
