import QtQuick
import Look

Page {
    lasting: true
    waits: true
    z: 1
    dim: .6
    night: true
    Waiting { objectName: "ShowTip"; anchors.centerIn: parent }
}
