import QtQuick
// The battlefield over the other pages, where the player moves his heroes to other spots.
Page {
    property alias hint: about.text  // what that is good for
    dim: .64
    maskName: "Mask"
    Board {
        anchors.centerIn: parent
        width: 1500; height: 870
        TitlePlate { text: "Bố Trận"; anchors.horizontalCenter: parent.horizontalCenter; y: -34 }
        CloseButton { objectName: "BtnClose" }
        HeroField { objectName: "Field"; x: 40; y: 60 }
        Label {
            id: about
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 34 }
            text: "Kéo tướng để đổi vị trí. Hàng trước đỡ đòn cho hàng sau."; color: Theme.softText
        }
    }
}
