import QtQuick
import Look

Page {
    lasting: true
    waits: true
    z: 1
    dim: .74
    Waiting { objectName: "ShowTip"; anchors.centerIn: parent }
}
