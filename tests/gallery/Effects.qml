import QtQuick
import Look
// One effect of each kind.
Page {
    Texture { anchors.fill: parent; sprite: "stars" }
    Grid {
        anchors.centerIn: parent
        columns: 4; columnSpacing: 250; rowSpacing: 190
        Repeater {
            model: [["biankuangliuguang_hong", .5], ["main_iocn_01", .5], ["huishou_fenjie_01", .3], ["kapai_kpsphc_cheng_01", .5],
                    ["kapai_kpjj_02", .4], ["main_shanguang_01", .5], ["main_vip_01", .6], ["20016", .5],
                    ["20018", .5], ["slash", .14], ["hit", .1], ["heal", .5]]
            ResourceIcon { required property var modelData; property string effect: modelData[0]; property real moment: modelData[1]; objectName: effect; sprite: "10001" }
        }
    }
}
