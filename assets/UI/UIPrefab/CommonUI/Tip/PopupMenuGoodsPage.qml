import Look

PopupMenuPage {
    ResourceIcon { objectName: "AwardTipShowItem"; named: false; anchors.horizontalCenter: parent.horizontalCenter }
    Message { objectName: "Content2" }
}
