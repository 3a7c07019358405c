import QtQuick
import Look

// The name of a skill in two lines as large as that, along a slanted band.
Item {
    id: name
    property string text
    property bool foe
    rotation: foe ? 9 : -9
    Column {
        anchors.centerIn: parent
        spacing: -34
        Repeater {
            model: {
                const words = name.text.split(" "), half = Math.ceil(words.length / 2)
                return [words.slice(0, half).join(" "), words.slice(half).join(" ")]
            }
            Headline { required property string modelData; text: modelData; width: name.width; height: name.width / 4 }
        }
    }
}
