import QtQuick
// Describes an object without showing it: code makes copies of what stands inside.
Item {
    default property Component described
    visible: false
}
