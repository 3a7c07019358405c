/*
 * Leads to the shops and bars the doors of those the player's level hasn't opened yet. The table
 * in doors() joins a button to its page, the system it waits for and the text for a closed door,
 * and the page's methods work from it. Most doors open on the click; the guild's first waits for
 * guild data.
 */
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/util/GameTools.h"
#include "guild/LegionInfor.h"
#include "shop/PageNames.h"
#include "shop/ShopCommonParam.h"
#include "shop/ShopMutiParam.h"

namespace {
using enum EM_SysOpenLevel;
constexpr int kJoinGuild = 1214;

// A shop, and what opens it: a system, and the text for who hasn't come so far.
struct Door {
    std::string widget;
    PageCall page;
    EM_SysOpenLevel system;
    std::string_view closed;
};
const std::vector<Door>& doors() {
    static const auto text = [](int id) { return GameTools::f_GetTransLanguage(id); };
    // Built once and never changed afterwards: the click handlers keep pointers to its elements,
    // which a copy or a growing vector would leave dangling.
    static const std::vector<Door> all{
        {"BtnAwakening", ShopCommonParam{eShopCommon_Awaken}, AwakeShopLevel, text(1210)},
        {"BtnReputation", ShopMutiParam{eShopMuti_Reputation}, ArenaLevel, text(1211)},
        {"BtnEquip", ShopMutiParam{eShopMuti_RunningMan}, RunningManLvel, text(1212)},
        {"BtnBattleFeat", ShopMutiParam{eShopMuti_BattleFeatShop}, RebelArmyLevel, text(1217)},
        {"BtnCrossServerBattle", ShopMutiParam{eShopMuti_CrossServerBattle}, CrossServerBattle, text(1213)},
        {"BtnChaosBattle", ShopMutiParam{eShopMuti_ChaosBattle}, ChaosBattle, "Cấp {0} mở Tiệm Thí Luyện"},
        {"BtnLegion", ShopMutiParam{eShopMuti_Legion}, LegionLevel, text(1215)},
    };
    return all;
}
std::string describeClosed(const Door& door) {
    // Puts the level in place of {0}: for level 30, the last such text reads "Cấp 30 mở Tiệm Thí
    // Luyện".
    return GameTools::f_Fill(door.closed, {std::to_string(f_GetSysOpenLevel(door.system))});
}

// The way to all shops that don't take money.
class ShopStorePage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnCardShop", &ShopStorePage::f_OpenOver, ShopCommonParam{eShopCommon_Card}}});
        for (const auto& door : doors()) f_RegClickEvent(door.widget, &ShopStorePage::enter, &door);
    }
    void f_Show() override {
        for (const auto& door : doors()) {
            // An empty text stands for an open door, and so also clears an earlier hint.
            const auto whyNot = f_GetIsOpensystem(door.system) ? "" : describeClosed(door);
            f_SetWhyNot(door.widget, whyNot);
            f_Set(door.widget, "hint", whyNot);
        }
    }
    void enter(const Door* door) {
        // The system marks the guild's door, so no second door may use LegionLevel without taking
        // the same way.
        if (door->system != LegionLevel) return static_cast<void>(f_OpenOver(door->page));
        DataPool::m_LegionInfor->f_ExecuteAfterLegionInit(f_Told(&ShopStorePage::enterGuildShop, door));
    }
    void enterGuildShop(const Door* door) {
        auto& legions = *DataPool::m_LegionInfor;
        // Can be judged only here, once the guild data has come; a legionId of 0 means he is in no
        // guild.
        if (!legions.m_Self().legionId) return Ui_Trip(tr(kJoinGuild));
        if (legions.f_getUserLegion()) return void(f_OpenOver(door->page));
        // Belonging to a guild isn't enough: its own data may still be absent, and then the shop
        // opens with the answer.
        legions.f_LegionInfo(f_Told(&ShopStorePage::f_OpenOver, door->page));
    }
};

const PageOf<ShopStorePage> page(UIPageName::ShopStorePage);
}  // namespace
