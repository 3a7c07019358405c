import QtQuick
import Look

Dialog {
    title: "Trợ Lực Đã Có"
    maskName: "CloseMask"; closeName: "BtnClose"
    ScrollList {
        objectName: "Grid"
        width: parent.width; height: Math.min(460, Math.max(count, 1) * 52)
        lines: 1; cellWidth: width; cellHeight: 52
        StatRow { width: parent ? parent.cellWidth : 0 }
    }
}
