import QtQuick
import Look

FinishPage {
    FightGains {}
}
