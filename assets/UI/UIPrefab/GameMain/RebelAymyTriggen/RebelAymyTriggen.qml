import QtQuick
import Look

Dialog {
    title: "Phát Hiện Phản Quân"
    panelWidth: 900
    buttons: [
        PushButton { objectName: "Close"; leadsOut: true; text: "Để Sau"; style: "quiet" },
        FightButton { objectName: "Suc"; text: "Thảo Phạt" }
    ]
    Item { width: parent.width; height: 300; Hero { objectName: "Leader"; x: parent.width / 2; y: 270; scale: 1.3; flip: true } }
    Message { objectName: "introduce" }
}
