#pragma once
#include "standin/Player.h"

// Of the main line, each once.
int tollgatesPassed(Player& player);
