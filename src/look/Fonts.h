#pragma once

// The game's own fonts. Its marks, such as "⚔" and "★", are drawn by itself, for those of each system look
// different: assets/look/marks.txt has their outlines.
void addFonts();
