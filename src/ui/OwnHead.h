#pragma once
#include <string_view>

class UIPart;

// Who the player is: his face in "SpriteHead", and his name in the colour of his hero.
void f_ShowOwnHead(UIPart& part, std::string_view nameLabel);
