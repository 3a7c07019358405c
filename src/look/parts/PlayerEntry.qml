import QtQuick
// An entry for another player: who he is, how strong, and his guild. C++ fills it by `f_ShowPlayer`.
Entry {
    id: entry
    property bool brief  // without the guild
    Row {
        spacing: 20
        Label { objectName: "LevelLabel"; color: Theme.softText; font.pixelSize: 27 }
        Label { objectName: "VipLabel"; color: Theme.goldText; font.pixelSize: 27 }
        Label { objectName: "PowerLabel"; font.pixelSize: 27 }
    }
    Label { objectName: "GuildLabel"; visible: !entry.brief; width: parent.width; shrink: true; color: Theme.faintText; font.pixelSize: 27 }
}
