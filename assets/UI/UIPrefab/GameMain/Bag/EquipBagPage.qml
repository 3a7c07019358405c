import QtQuick
import Look

ListPage {
    title: "Trang Bị"
    backName: "BackBtn"
    tabs: [
        Tab { objectName: "Btn_CardPage"; text: "Trang Bị"; checked: true },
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
        Message { objectName: "NoHaveEquip"; anchors.centerIn: parent; text: "Chưa có trang bị nào"; color: Theme.faintText }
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
                Item { width: 1; height: 8 }
                ProgressBar { objectName: "Num"; width: parent.width; height: 36 }
                side: [
                    PushButton { objectName: "BtnSynthesis"; text: "Ghép"; width: 180 },
                    PushButton { objectName: "BtnGet"; text: "Tìm thêm"; style: "jade"; width: 200 }
                ]
            }
        }
        Message { objectName: "NoHaveEquipFragment"; anchors.centerIn: parent; text: "Chưa có mảnh trang bị nào"; color: Theme.faintText }
    }
}
