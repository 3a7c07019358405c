import QtQuick
import Look

FinishPage {
    starred: false
    Lacquer {
        width: parent.width; height: 320
        Column {
            anchors.centerIn: parent
            width: parent.width
            spacing: 22
            Message { id: damage; objectName: "DamageLabel"; RunUp { label: damage } }
            Message { id: contribution; objectName: "ContributionLabel"; RunUp { label: contribution } }
            Message { id: exp; objectName: "LegionExpLabel"; RunUp { label: exp } }
        }
    }
}
