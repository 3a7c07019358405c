import QtQuick
import Look

Dialog {
    lasting: true
    title: "Kỷ Lục Mới"
    maskName: "MaskClose"
    buttons: PushButton { objectName: "BtnClose"; leadsOut: true; text: "Tuyệt Vời!" }
    Title { objectName: "CurRankLabel"; anchors.horizontalCenter: parent.horizontalCenter; font.pixelSize: 64 }
    Message { objectName: "BreakRankLabel"; color: Theme.softText }
    CostRow { objectName: "BreakSyceeLabel"; anchors.horizontalCenter: parent.horizontalCenter; sprite: "Icon_Sycee" }
}
