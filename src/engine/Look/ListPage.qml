import QtQuick
// A full page with a title plate and a way back. Its content goes inside.
Lacquer {
    property alias title: plate.text
    x: 60; y: 110; width: 1800; height: 940
    TitlePlate { id: plate; x: 60; y: -32 }
    PushButton { objectName: "BtnBack"; x: parent.width - 150; y: -40; width: 84; text: "✕" }
}
