import QtQuick
import Look

ListPage {
    title: "Pháp Bảo"
    backName: "BackBtn"
    tabs: [
        Tab { objectName: "Btn_CardPage"; text: "Pháp Bảo"; checked: true },
        Tab { objectName: "Btn_FragmentPage"; text: "Mảnh" }
    ]
    Item {
        objectName: "CardDragObj"
        anchors.fill: parent
        ScrollList {
            objectName: "CardItemParent"
            anchors.fill: parent
            cellWidth: width / 2; cellHeight: 192
            GearEntry {}
        }
        Message { objectName: "NoHaveMain"; anchors.centerIn: parent; text: "Chưa có pháp bảo nào"; color: Theme.faintText }
        Label { objectName: "BagCapacity"; anchors { right: parent.right; rightMargin: 130 } y: -46; font.pixelSize: 27 }
    }
    Item {
        objectName: "FragmentDragObj"
        anchors.fill: parent
        ScrollList {
            objectName: "FragmentItemParent"
            anchors.fill: parent
            cellWidth: width / 2; cellHeight: 170
            Entry {
                Label { objectName: "Num"; color: Theme.softText }
                side: PushButton { objectName: "BtnSynthesis"; text: "Ghép"; width: 180; style: "jade" }
            }
        }
        Message { objectName: "NoHaveFrament"; anchors.centerIn: parent; text: "Chưa có mảnh pháp bảo nào"; color: Theme.faintText }
    }
}
