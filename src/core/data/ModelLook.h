#pragma once

struct CardDT;

// How somebody looks: the `model` of a Hero part, and the picture of his face. Both are 0 for nobody.
struct RoleLook {
    int model = 0;
    int icon = 0;
};

RoleLook f_GetLookByModelId(int modelId);  // RoleModelDT
int f_GetModelId(const CardDT& card);      // RoleModelDT
RoleLook f_GetLook(const CardDT& card);
