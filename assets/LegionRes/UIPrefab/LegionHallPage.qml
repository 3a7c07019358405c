import QtQuick
import Look

ListPage {
    title: "Đại Sảnh"
    backName: "CloseBtn"
    scenery: "village"
    tabs: [
        Tab { objectName: "InfoBtn"; text: "Thông Tin" },
        Tab { objectName: "MemberBtn"; text: "Thành Viên" },
        Tab { objectName: "DynamicBtn"; text: "Tin Tức" }
    ]
    // What the guild says of itself, with a button for those who may change it.
    component Words: Card {
        id: words
        property alias title: title.text
        property string textName
        property string buttonName
        property alias reader: reader.model
        width: parent.width; height: (parent.parent.height - 160) / 2
        Title { id: title; x: 30; y: 18; color: Theme.goldText; font.pixelSize: 30 }
        Hero { id: reader; x: parent.width - 270; y: parent.height - 34; scale: 1.05; flip: true }
        Label { objectName: words.textName; x: 30; y: 84; width: parent.width - 400; font.pixelSize: 30 }
        PushButton { objectName: words.buttonName; anchors { right: parent.right; rightMargin: 20 } y: 10; width: 150; style: "jade"; text: "Sửa" }
    }

    Item {
        objectName: "HallInfoSubPanel"
        anchors.fill: parent
        Card {
            id: banner
            x: 10; y: 20; width: 620; height: parent.height - 30
            Niche { id: stand; x: 12; y: 12; width: parent.width - 24; height: parent.height - 380 }
            ResourceIcon { objectName: "LegionIcon"; framed: false; anchors.centerIn: stand; width: stand.height - 20 }
            Column {
                anchors { horizontalCenter: parent.horizontalCenter; top: stand.bottom; topMargin: 16 }
                width: parent.width - 80
                spacing: 16
                Title { objectName: "InfoLegionName"; width: parent.width; shrink: true; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 44 }
                Label { objectName: "LevelLabel"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.goldText; font { pixelSize: 32; bold: true } }
                ProgressBar { objectName: "ExpSlider"; width: parent.width; height: 36 }
                Label { objectName: "ChiefLabel"; width: parent.width; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 30 }
                Label { objectName: "MemberLabel"; width: parent.width; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 30 }
            }
        }
        Column {
            anchors { left: banner.right; leftMargin: 24; right: parent.right; rightMargin: 10 }
            y: 20; spacing: 20
            Words { title: "Thông Báo"; reader: "12081"; textName: "NoticeLabel"; buttonName: "NoticeBtn" }
            Words { title: "Tuyên Ngôn Chiêu Mộ"; reader: "12041"; textName: "ManifestoLabel"; buttonName: "ManifestoBtn" }
        }
        Row {
            anchors { right: parent.right; rightMargin: 10; bottom: parent.bottom; bottomMargin: 14 }
            spacing: 40
            PushButton { objectName: "DissolveBtn"; width: 260; style: "quiet"; text: "Giải Tán" }
            PushButton { objectName: "ApplicantListBtn"; width: 320; text: "Đơn Gia Nhập" }
        }
    }
    Item {
        objectName: "HallMemberSubPanel"
        anchors.fill: parent
        ScrollList {
            objectName: "LegionMemberParent"
            anchors { fill: parent; topMargin: 10 }
            company: ["13081", "12061"]
            cellWidth: width; cellHeight: 164
            PlayerEntry {
                side: [
                    PushButton { objectName: "BecomChiefBtn"; width: 250; style: "jade"; text: "Đoàn Trưởng" },
                    PushButton { objectName: "BecomDeputyBtn"; width: 220; style: "jade"; text: "Đoàn Phó" },
                    PushButton { objectName: "DeposeBtn"; width: 220; style: "jade"; text: "Bãi Chức" },
                    PushButton { objectName: "AppointBtn"; width: 220; style: "jade"; text: "Bổ Nhiệm" },
                    PushButton { objectName: "Mask"; width: 100; style: "quiet"; text: "✕" },
                    PushButton { objectName: "DelateBtn"; width: 200; style: "jade"; text: "Luận Tội" },
                    PushButton { objectName: "LookBtn"; width: 160; style: "jade"; text: "Xem" },
                    PushButton { objectName: "KickOutBtn"; width: 200; style: "quiet"; text: "Khai Trừ" },
                    PushButton { objectName: "ExiteBtn"; width: 200; style: "quiet"; text: "Rời Đi" }
                ]
            }
        }
        EmptyTip { objectName: "NullTip" }
    }
    Item {
        objectName: "HallDynamicSubPanel"
        anchors.fill: parent
        ScrollList {
            objectName: "Givers"
            anchors { fill: parent; topMargin: 10 }
            company: ["13081", "13041"]
            cellWidth: width / 2; cellHeight: 148
            Entry { Label { objectName: "Gift"; width: parent.width; shrink: true; font.pixelSize: 28 } }
        }
        EmptyTip { objectName: "NullTip"; nobody: "Hôm nay chưa ai cống hiến. Mời tướng quân mở đầu!" }
    }
}
