import QtQuick
import Look

Dialog {
    title: "Quét Tìm Mảnh"
    maskName: "MaskClose"
    buttons: [
        PushButton { objectName: "BtnClose"; leadsOut: true; text: "Để Sau"; style: "quiet" },
        PushButton { objectName: "BtnSweep"; text: "Quét" }
    ]
    ResourceIcon { objectName: "Icon"; anchors.horizontalCenter: parent.horizontalCenter; width: 130; named: false }
    Title { objectName: "Name"; anchors.horizontalCenter: parent.horizontalCenter }
    Message { objectName: "Place"; color: Theme.softText }
    Stepper { objectName: "Times"; anchors.horizontalCenter: parent.horizontalCenter }
    CostRow { objectName: "Energy"; sprite: "Icon_Energy"; anchors.horizontalCenter: parent.horizontalCenter }
}
