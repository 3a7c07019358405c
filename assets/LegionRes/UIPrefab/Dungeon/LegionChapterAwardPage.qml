import QtQuick
import Look

Dialog {
    title: "Thưởng Chương"
    panelWidth: 1400
    maskName: "MaskClose"; closeName: "CloseBtn"
    Message { objectName: "PassChapterLabel" }
    ScrollList {
        objectName: "ChapterAwardParent"
        width: parent.width; most: 640
        cellWidth: width; cellHeight: 138
        AwardEntry {}
    }
}
