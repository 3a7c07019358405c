import QtQuick
// A row of tabs; one of them is on.
Row {
    property Item current
    spacing: 8
}
