import QtQuick
// Lets the numbers of a `label` run up each time it comes into view.
NumberAnimation {
    id: run
    property Item label
    property real part
    running: label.visible
    target: run; property: "part"; from: 0; to: 1
    duration: 900; easing.type: Easing.OutCubic
    onPartChanged: {
        label.textChanged()  // writes it whole
        if (part < 1) label.styled = label.styled.replace(/<[^>]*>|&[^;]*;|\d[\d.]*/g, shown)
    }
    function shown(word) {
        if (!/^\d/.test(word)) return word
        return (word.replace(/\./g, "") * part).toLocaleString(Qt.locale("vi_VN"), "f", 0)
    }
}
