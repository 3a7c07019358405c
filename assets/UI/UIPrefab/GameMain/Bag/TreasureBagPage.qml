import QtQuick
import Look

GearBag {
    things: "Pháp Bảo"
    Entry {
        Label { objectName: "Num"; color: Theme.softText }
        side: PushButton { objectName: "BtnSynthesis"; text: "Ghép"; width: 180; style: "jade" }
    }
}
