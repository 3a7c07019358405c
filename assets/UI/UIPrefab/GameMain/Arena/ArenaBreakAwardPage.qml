import QtQuick
import Look

Page {
    lasting: true
    dim: .84; night: true
    maskName: "MaskClose"

    Halo { anchors.horizontalCenter: parent.horizontalCenter; y: column.y + 400 - height / 2; width: 1500 }
    Column {
        id: column
        anchors.centerIn: parent
        spacing: 24
        Ribbon { objectName: "Title"; anchors.horizontalCenter: parent.horizontalCenter }
        Item {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 900; height: 420
            Hero { objectName: "Hero"; x: 230; y: 410; scale: 1.45 }
            Headline { id: rank; objectName: "CurRankLabel"; x: 380; y: 120; width: 520; height: 170; Entrance { item: rank; after: 160; from: 3 } }
        }
        Lacquer {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 900; height: 170
            Message { objectName: "BreakRankLabel"; y: 30; font.pixelSize: 32 }
            CostRow { id: gain; objectName: "BreakSyceeLabel"; anchors.horizontalCenter: parent.horizontalCenter; y: 94; sprite: "Icon_Sycee"; RunUp { label: gain.label } }
        }
        PushButton { objectName: "BtnClose"; leadsOut: true; anchors.horizontalCenter: parent.horizontalCenter; text: "Tuyệt Vời!" }
    }
}
