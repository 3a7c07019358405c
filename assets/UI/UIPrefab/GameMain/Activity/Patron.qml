import QtQuick
import Look

// Who recommends what stands beside him.
Niche {
    width: 280; height: parent.height
    quality: 5
    Hero { objectName: "Hero"; x: parent.width / 2; y: parent.height * .84; scale: 1.55 }
    Picture { x: 150; y: parent.height * .84 - 60; width: 116; sprite: "Icon_Activity" }
}
