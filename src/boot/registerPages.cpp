/*
 * Calls the registration of each part of the game, one after the other. The order is part of the
 * behaviour: a part may add menu entries along with its pages, as registerBootPages does, so
 * moving a line can move doors in the menu.
 */
#include "boot/registerPages.h"

#include "activities/registerActivitiesPages.h"
#include "battle/registerBattlePages.h"
#include "boot/registerBootPages.h"
#include "challenge/registerChallengePages.h"
#include "core/ui/UIRegister.h"
#include "dungeon/registerDungeonPages.h"
#include "equipment/registerEquipmentPages.h"
#include "events/registerEventsPages.h"
#include "guild/registerGuildPages.h"
#include "heroes/registerHeroesPages.h"
#include "items/registerItemsPages.h"
#include "pvp/registerPvpPages.h"
#include "shop/registerShopPages.h"
#include "social/registerSocialPages.h"
#include "ui/registerUiPages.h"

// The doors of the main menu stand in this order.
void registerPages() {
    // Comes before all the others, which build on it.
    UIRegister::f_Init();
    registerBootPages();
    registerUiPages();
    registerHeroesPages();
    registerGuildPages();
    registerItemsPages();
    registerShopPages();
    registerChallengePages();
    registerSocialPages();
    registerActivitiesPages();
    registerPvpPages();
    registerEquipmentPages();
    registerDungeonPages();
    registerBattlePages();
    registerEventsPages();
}
