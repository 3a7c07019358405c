import QtQuick
import Look

FinishPage {
    starred: false
    Label { objectName: "WinAward"; anchors.horizontalCenter: parent.horizontalCenter; text: "Khiêu chiến đủ 10 trận, vào Trung Tâm Thưởng để nhận thưởng."; font.pixelSize: 32 }
}
