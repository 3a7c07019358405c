import QtQuick
import Look
// A battle in full swing: each hero shows a moment of a movement.
Page {
    Texture { anchors.fill: parent; sprite: "town" }
    Repeater {
        model: [["12031", "Quan Vũ", "Attack", .34, .9], ["12001", "Triệu Vân", "Stand", .4, 1], ["12011", "Gia Cát Lượng", "Skill", .8, .7],
                ["13091", "Tôn Thượng Hương", "Attack", .46, .55], ["11061", "Tuân Úc", "Victory", .34, .8], ["11021", "Hạ Hầu Đôn", "Attack", .42, .35],
                ["14051", "Văn Xú", "Stand", .4, 1], ["11031", "Hứa Chử", "Hit", .1, .6], ["14091", "Điêu Thuyền", "Attack", .5, .4],
                ["21071", "Thích Khách", "Death", 1.2, 0], ["14171", "Vu Cát", "Skill", .5, .75], ["22041", "Lý Nho", "Hit", .2, .9]]
        Hero {
            required property var modelData
            required property int index
            readonly property int slot: index % 6
            readonly property real place: 430 + slot % 2 * 290 - Math.floor(slot / 2) * 85
            property string plays: modelData[2]
            property real moment: modelData[3]
            objectName: "Hero" + index
            flip: index > 5
            x: flip ? parent.width - place : place
            y: parent.height - 580 + Math.floor(slot / 2) * 205; z: y
            model: modelData[0]; name: modelData[1]; health: modelData[4]
        }
    }
}
