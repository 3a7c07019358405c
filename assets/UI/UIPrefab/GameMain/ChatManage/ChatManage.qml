import QtQuick
import Engine
import Look

Page {
    maskName: "MaskClose"; dim: .64

    // What somebody has said: his own lines stand on the right.
    component Line: Item {
        property bool mine
        anchors { fill: parent; leftMargin: 10; rightMargin: 10 }
        ResourceIcon { id: icon; objectName: "Icon"; named: false; x: mine ? parent.width - width : 0; y: 8; width: 100 }
        Row {
            x: mine ? parent.width - 124 - width : 124; y: 2
            spacing: 14
            layoutDirection: mine ? Qt.RightToLeft : Qt.LeftToRight
            Label { text: icon.name; color: Theme.quality[icon.quality]; font { pixelSize: 27; bold: true } }
            Label { objectName: "Chat_Vip"; color: Theme.goldText; font.pixelSize: 27 }
        }
        Bubble {
            objectName: "Chat_Label"
            mine: parent.mine; widest: parent.width - 240
            x: mine ? parent.width - 116 - width : 116; y: 44
        }
    }

    Board {
        anchors { top: parent.top; topMargin: 110; bottom: parent.bottom; bottomMargin: 36; horizontalCenter: parent.horizontalCenter }
        width: 1500
        Tabs {
            x: 60; y: -75
            Tab { objectName: "WorldBtn"; text: "Thế Giới" }
            Tab { objectName: "GroupBtn"; text: "Quân Đoàn"; LanguageSetting on text { textId: 1990 } }
            Tab { objectName: "PrivateBtn"; text: "Riêng Tư" }
            Tab { objectName: "SystemBtn"; text: "Hệ Thống" }
        }
        CloseButton { objectName: "Back" }

        Column {
            id: room
            anchors { fill: parent; margins: 30; topMargin: 44 }
            spacing: 14
            readonly property real rest: height - (target.visible ? target.height + spacing : 0) - (control.visible ? control.height + spacing : 0)
            Row {
                id: target
                objectName: "TargetInfo"
                spacing: 20
                PushButton { objectName: "BtnPrivateBack"; width: 84; text: "‹"; style: "quiet" }
                ResourceIcon { id: partner; objectName: "Icon"; named: false; width: 80 }
                Title { anchors.verticalCenter: parent.verticalCenter; text: partner.name; color: Theme.quality[partner.quality] }
            }
            Item {
                width: parent.width; height: room.rest
                Item {
                    objectName: "Lines"
                    anchors.fill: parent
                    ScrollList {
                        objectName: "Chat"
                        anchors.fill: parent
                        cellWidth: width; cellHeight: 154
                        Item {
                            width: parent.cellWidth; height: 154
                            Line { objectName: "Said" }
                            Label {
                                objectName: "SystemNotice"
                                anchors { fill: parent; margins: 16 }
                                verticalAlignment: Text.AlignVCenter; horizontalAlignment: Text.AlignHCenter
                                color: Theme.goldText; fontSizeMode: Text.Fit; minimumPixelSize: 27
                            }
                        }
                    }
                    Message { objectName: "Silence"; anchors.centerIn: parent; color: Theme.softText }
                }
                Item {
                    objectName: "ChatList"
                    anchors.fill: parent
                    ScrollList {
                        objectName: "ChatListParent"
                        anchors.fill: parent
                        cellWidth: width / 2; cellHeight: 150
                        Entry {
                            Label { objectName: "lastUpdate"; color: Theme.softText }
                            side: PushButton { objectName: "goto"; width: 190; text: "Nhắn Tin"; style: "jade" }
                        }
                    }
                    Message { objectName: "noData"; anchors.centerIn: parent; text: "Chạm vào chân dung của ai đó để nói chuyện riêng."; color: Theme.softText }
                }
            }
            Row {
                id: control
                objectName: "control"
                spacing: 16
                PushButton {
                    objectName: "EmojiBtn"; width: 92; style: "quiet"
                    Surface { surface: "emoji-🙂"; anchors { centerIn: parent; verticalCenterOffset: -3 } width: 56; height: 56 }
                }
                TextField { objectName: "Input"; width: room.width - 92 - 240 - 32; height: 80 }
                PushButton { objectName: "Send"; width: 240; text: "Gửi" }
            }
        }
        Item {
            objectName: "SeleEmoji"
            anchors.fill: parent
            Board {
                anchors { left: parent.left; leftMargin: 30; bottom: parent.bottom; bottomMargin: 130 }
                width: emojis.width + 50; height: emojis.height + 50
                CellGrid {
                    id: emojis
                    objectName: "EmojiParent"
                    anchors.centerIn: parent
                    lines: 10; cellWidth: 92; cellHeight: 92
                    Item {
                        width: 92; height: 92
                        Surface {
                            objectName: "EmojiSprite"
                            property string text
                            anchors.centerIn: parent
                            surface: "emoji-" + text
                            width: 72; height: 72
                        }
                    }
                }
            }
        }
    }
}
