import QtQuick
import Look

// A kind of things that heroes wear, and the fragments that make them. The entry of a fragment stands inside.
ListPage {
    id: bag
    default property alias fragment: fragments.cell
    required property string things
    title: things
    backName: "BackBtn"
    scenery: "camp"
    tabs: [
        Tab { objectName: "Btn_CardPage"; text: bag.things; checked: true },
        Tab { objectName: "Btn_FragmentPage"; text: "Mảnh" }
    ]
    Item {
        objectName: "CardDragObj"
        anchors.fill: parent
        ScrollList {
            objectName: "CardItemParent"
            anchors.fill: parent
            company: ["12171", "11071"]
            cellWidth: width / 2; cellHeight: 192
            GearEntry {}
        }
        Message { objectName: "NoHave"; anchors.centerIn: parent; text: "Chưa có " + bag.things.toLowerCase() + " nào"; color: Theme.faintText }
        Label { objectName: "BagCapacity"; anchors { right: parent.right; rightMargin: 130 } y: -38; font.pixelSize: 27 }
    }
    Item {
        objectName: "FragmentDragObj"
        anchors.fill: parent
        ScrollList {
            id: fragments
            objectName: "FragmentItemParent"
            anchors.fill: parent
            company: ["12171", "11071"]
            cellWidth: width / 2; cellHeight: 170
        }
        Message { objectName: "NoHave"; anchors.centerIn: parent; text: "Chưa có mảnh " + bag.things.toLowerCase() + " nào"; color: Theme.faintText }
    }
}
