import QtQuick
import Engine
import Look

ListPage {
    title: "Quân Đoàn"; LanguageSetting on title { textId: 1990 }
    backName: "BackBtn"
    scenery: "village"
    Row {
        x: 10; y: 6
        spacing: 20
        TextField { objectName: "SearchInput"; width: 560 }
        PushButton { objectName: "SearchBtn"; width: 160; style: "jade"; text: "Tìm" }
        PushButton { objectName: "ReturnListBtn"; width: 240; style: "quiet"; text: "Xem Tất Cả" }
    }
    PushButton { objectName: "LegionCreateBtn"; anchors { right: parent.right; rightMargin: 10 } y: 6; width: 340; style: "jade"; text: "Lập Quân Đoàn" }
    ScrollList {
        objectName: "LegionListParent"
        anchors { fill: parent; topMargin: 104 }
        lines: 2; cellWidth: width / 2; cellHeight: 208
        Entry {
            side: [
                Title { objectName: "FullBtn"; text: "Đã đầy"; color: Theme.faintText; font.pixelSize: 30 },
                PushButton { objectName: "CanelApplyBtn"; width: 170; style: "quiet"; text: "Rút Đơn" },
                PushButton { objectName: "ApplyBtn"; width: 170; style: "jade"; text: "Xin Vào" }
            ]
            Label { objectName: "ChiefName"; width: parent.width; shrink: true; height: 34; color: Theme.softText; font.pixelSize: 27 }
            Label { objectName: "MemNum"; color: Theme.softText; font.pixelSize: 27 }
            Label { objectName: "Manifesto"; width: parent.width; height: 34; shrink: true; color: Theme.goldText; font.pixelSize: 27 }
        }
    }
    EmptyTip { objectName: "NullTip"; nobody: "Chưa có Quân Đoàn nào. Hãy là người đầu tiên!" }
}
