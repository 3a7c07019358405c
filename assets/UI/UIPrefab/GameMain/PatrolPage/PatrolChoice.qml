import QtQuick
import Look

// How thoroughly a hero goes on patrol, and for how long.
Row {
    spacing: 16
    DropDown { objectName: "BtnSelectType"; width: 360 }
    DropDown { objectName: "BtnSelectTime"; width: 300 }
}
