import QtQuick
import Look

GearBag {
    things: "Trang Bị"
    Entry {
        Item { width: 1; height: 8 }
        ProgressBar { objectName: "Num"; width: parent.width; height: 36 }
        side: [
            PushButton { objectName: "BtnSynthesis"; text: "Ghép"; width: 180 },
            PushButton { objectName: "BtnGet"; text: "Tìm Thêm"; style: "jade"; width: 200 }
        ]
    }
}
