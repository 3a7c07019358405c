import QtQuick
import Engine
// A panel that lies over other widgets, and keeps touches from them.
Lacquer { TouchArea { anchors.fill: parent } }
