import QtQuick
import Look

// Who recommends what stands beside him.
Niche {
    id: niche
    readonly property real ground: height / 2 + 260  // in the middle, also where the niche is high
    width: 280; height: parent.height
    quality: 5
    Hero { objectName: "Hero"; x: parent.width / 2 - 14; y: niche.ground; scale: 1.75 }
    Picture { x: 136; y: niche.ground - 50; width: 140; sprite: "Icon_Activity" }
}
