import QtQuick
import Look

Dialog {
    title: "Xếp Hàng"
    buttons: PushButton { objectName: "BtnCancel"; text: "Huỷ"; style: "quiet" }
    Message { objectName: "Label_QueueTips" }
    Message { objectName: "Label_Pos"; color: Theme.goldText; font { pixelSize: 44; bold: true } }
    Message { objectName: "Label_WaitTime"; color: Theme.softText; font.pixelSize: 27 }
}
