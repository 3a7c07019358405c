import QtQuick
import Engine
// style: "gold" for the one thing to do, "jade" for another way and for what each entry of a list can do, "quiet" for
// leaving, and "war" for a FightButton.
Surface {
    id: button
    property alias text: label.text
    property alias labelName: label.objectName
    property alias dot: dot.visible
    property string style: Scene.isListed(parent) ? "jade" : "gold"
    property real leftPadding  // for a picture before the text
    property alias leadsOut: touch.leadsOut  // closes what it stands on, unless C++ has it do more
    property bool grey  // looks switched off and can still be touched
    readonly property string tone: enabled && !grey ? style : "off"
    signal clicked
    surface: touch.pressed ? tone + "-down" : tone
    width: Math.max(220, label.implicitWidth + 68); height: 80
    Label {
        id: label
        anchors { centerIn: parent; verticalCenterOffset: touch.pressed ? 1 : -3; horizontalCenterOffset: button.leftPadding / 2 }
        width: button.width - button.leftPadding - 24; height: button.height - 8
        shrink: true; horizontalAlignment: Text.AlignHCenter
        font { pixelSize: Math.max(33, button.height * .36); family: Theme.heading; bold: true; capitalization: Font.Capitalize }
    }
    RedDot { id: dot; visible: false }
    TouchArea { id: touch; anchors.fill: parent; onClicked: button.clicked() }
}
