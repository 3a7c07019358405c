import QtQuick
import Look

Page {
    z: 1
    dim: .6
    Waiting { objectName: "ShowTip"; anchors.centerIn: parent }
}
