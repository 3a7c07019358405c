#pragma once
#include <string>
#include <string_view>

#include "core/data/ModelLook.h"

struct CardPoolDT;

// A hero; GameConst::PlayerRoleId is the player's own.
RoleLook f_GetLookByCardId(int cardId);
// One whom the player has.
RoleLook f_GetLook(const CardPoolDT& card);

// The banner of a camp.
std::string_view f_GetCampSprite(int camp);

// What he is called, in the colour of his quality, with the steps that he has evolved.
std::string f_GetCardName(const CardPoolDT& card);
