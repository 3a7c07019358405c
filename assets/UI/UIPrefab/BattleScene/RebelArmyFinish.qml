import QtQuick
import Engine
import Look

FinishPage {
    starred: false
    Lacquer {
        width: parent.width; height: 240
        Column {
            anchors.centerIn: parent
            width: 620
            StatRow { width: parent.width; text: "Sát thương"; valueName: "DPSNum" }
            StatRow { width: parent.width; text: "Công trạng"; valueName: "ExploitNum" }
            StatRow { width: parent.width; text: "Chiến công"; LanguageSetting on text { textId: 1912 } valueName: "BattleFeatNum" }
        }
    }
}
