import QtQuick
import Look

ListPage {
    titleName: "LabelTitle"
    backName: "BtnBlack"
    scenery: "forge"
    ScrollList {
        objectName: "EquipItemParent"
        anchors.fill: parent
        company: ["12171", "11071"]
        cellWidth: width / 2; cellHeight: 192
        GearEntry { side: PushButton { objectName: "BtnEquip"; text: "Mặc"; width: 160; style: "jade" } }
    }
    Message { objectName: "NoHave"; anchors.centerIn: parent; text: "Không còn món nào để mặc"; color: Theme.faintText }
}
