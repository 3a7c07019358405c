import QtQuick
import Look

Dialog {
    title: "Debug"
    panelWidth: 1100
    buttons: PushButton { objectName: "Start"; text: "Start" }
    TextField { objectName: "httpServer"; width: parent.width; placeholder: "httpServer" }
    TextField { objectName: "cdnServer"; width: parent.width; placeholder: "cdnServer" }
    Toggle { id: custom; objectName: "useGameServer"; text: "customGameServer" }
    Row {
        visible: custom.checked
        spacing: 20
        TextField { objectName: "gameServer"; width: 700; placeholder: "gameIP" }
        TextField { objectName: "gamePort"; width: 260; placeholder: "gamePort"; digits: true }
    }
    Toggle { objectName: "starGuidance"; text: "guidance" }
}
