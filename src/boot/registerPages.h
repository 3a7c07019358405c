#pragma once

// Tells the page manager all pages of the game.
void registerPages();
