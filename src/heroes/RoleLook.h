#pragma once

struct CardDT;
struct CardPoolDT;

// How somebody looks: the `model` of a Hero part, and the picture of his face. Both are 0 for nobody.
struct RoleLook {
    int model = 0;
    int icon = 0;
};

RoleLook f_GetLookByModelId(int modelId);  // RoleModelDT
RoleLook f_GetLook(const CardDT& card);
// A hero; GameConst::PlayerRoleId is the player's own.
RoleLook f_GetLookByCardId(int cardId);
// One whom the player has.
RoleLook f_GetLook(const CardPoolDT& card);
// Another player, by what he chose to be: a dress, or else a face.
RoleLook f_GetLookBySexId(int sexId);
