#pragma once
#include <string>

#include "engine/Routine.h"

// Plays the game by a script, as a player would: real touches at real places. One step a line:
//
//     wait PAGE                 until it shows
//     click WIDGET              a name, or a path such as LoginPage/Servers/3/BtnEnter
//     type WIDGET TEXT
//     drag WIDGET DX DY
//     expect WIDGET [TEXT]      until the widget holds that text, or any
//     back                      the back key
//     sleep SECONDS
//     shot FILE.png
//     quit
//
// Empty lines and those that begin with # are skipped. A step that can't be done within 10 seconds ends the
// program with exit code 1, a line that names it, and a picture beside the script's others.
Routine playScript(std::string script);
