import QtQuick

Item {
    Bag { objectName: "Bag" }
    Notice { objectName: "Notice" }
}
