#pragma once

// The marks that stand in texts, such as "⚔" and "★", are drawn by the game as well: the fonts of each system
// show others. assets/look/marks.txt has their outlines. From now on "Noto Sans" has them, too.
void addMarks();
