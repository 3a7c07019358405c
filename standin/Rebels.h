#pragma once
#include "standin/Player.h"

// After a victory the player may come upon a rebel.
void searchForRebel(Player& player);
