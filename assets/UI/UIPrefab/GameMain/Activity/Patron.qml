import QtQuick
import Look

// Who recommends what stands beside him.
Niche {
    width: 280; height: parent.height
    quality: 5
    Hero { objectName: "Hero"; x: parent.width / 2 - 14; y: parent.height * .84; scale: 1.75 }
    Picture { x: 136; y: parent.height * .84 - 50; width: 140; sprite: "Icon_Activity" }
}
