#include "challenge/RebelArmyPool.h"
#include "core/data/DataPool.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/util/GameTools.h"
#include "dungeon/GuidancePool.h"
#include "heroes/RoleLook.h"

namespace {
constexpr int kClosed = 742, kFound = 1082;

// Opened by the name of the page where the player has found a rebel.
struct RebelAymyTriggenParam {
    static constexpr auto page = UIPageName::RebelAymyTriggen;
    std::string below;
    static RebelAymyTriggenParam f_From(const Value& given) { return {given.valueOr(std::string())}; }
};

// Tells him of the rebel, and leads there.
class RebelAymyTriggen : public PageWith<RebelAymyTriggenParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"Close", &RebelAymyTriggen::f_Close}, {"Suc", &RebelAymyTriggen::goThere}});
    }
    void f_RegEvent() override { DataPool::m_GuidancePool->f_ChangeGuidanceType(eGuidance_RebelArmy); }
    void f_Show() override {
        const auto& rebel = DataPool::m_RebelArmyPool->tRebelInfo;
        f_SetRole("Leader", f_GetLookByCardId(f_GetRebelLeader(rebel.m_iTempleteId)));
        f_SetText("introduce",
                  tr(kFound, f_GetRebelName(rebel.m_iTempleteId, rebel.m_Color), int{rebel.m_RevelLv}));
    }
    void goThere() {
        if (!f_CheckIsOpensystem(EM_SysOpenLevel::RebelArmyLevel, kClosed)) return;
        auto& pages = zqUIManage::GetInstance();
        for (const auto dialog : {UIPageName::DungeonSweepPage, UIPageName::DungeonChallengePage,
                                  UIPageName::MainLineOneKeySweepPage, UIPageName::RebelAymyTriggen})
            if (pages.f_CheckUIIsOpen(dialog)) f_ClosePage(dialog);
        auto* below = dynamic_cast<UIFramwork*>(pages.f_GetUIHandler(f_Param().below));
        for (const auto map : {UIPageName::DungeonTollgatePageNew, UIPageName::DungeonChapterPageNew})
            if (!below || !below->f_IsOpen()) below = dynamic_cast<UIFramwork*>(pages.f_GetUIHandler(map));
        if (below && below->f_IsOpen())
            below->f_OpenOver(UIPageName::RebelArmy);
        else
            f_OpenPage(UIPageName::RebelArmy);
    }
};

const PageOf<RebelAymyTriggen> page(UIPageName::RebelAymyTriggen);
}  // namespace
