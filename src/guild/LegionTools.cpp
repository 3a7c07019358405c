/*
 * Controls how the player gets into the rooms of a guild and how he is taken out of them. The ways
 * registered at start-up send everybody through enter(), which looks at his membership first. When
 * he loses his guild, f_LeaveLegion clears the rooms by f_LeaveRooms and then tells him why. Both
 * directions go by kRooms, so a new room has to be added there.
 */
#include "guild/LegionTools.h"

#include "core/data/CelebrationPool.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/util/GameTools.h"
#include "framework/ui/zqUIHoldPool.h"
#include "framework/ui/zqUIManage.h"
#include "guild/LegionBattleParams.h"
#include "guild/PageNames.h"
#include "tables/GuildTables.h"
#include "toolkit/GotoPage.h"
#include "ui/PageNames.h"

namespace {
constexpr int kLost = 473, kTitle = 474, kConfirm = 475, kLeft = 476, kDissolved = 545;

constexpr std::array kRooms{UIPageName::LegionMenuPage, UIPageName::LegionHallPage,
                            UIPageName::LegionChapterPage, LegionBattleParam::page};

// Who belongs to no guild comes to the list of those that he could join. The rooms of his own tell nothing
// until the relation server has.
bool enter(UIFramwork& from, std::string_view room, const Value& param) {
    const auto& legions = *DataPool::m_LegionInfor;
    if (!legions.m_Self().legionId) return from.f_OpenOver(UIPageName::LegionListPage);
    const auto page = PageCall::f_ByName(room, param);
    if (legions.f_getUserLegion()) return from.f_OpenOver(page);
    // His guild's id is known but its data isn't yet. The page opens with the answer, while true
    // is returned at once.
    f_OpenOnAnswer(from, page, [](SocketCallbackDT callbacks) {
        DataPool::m_LegionInfor->f_LegionInfo(std::move(callbacks));
    });
    return true;
}

const struct Ways {
    Ways() {
        for (const auto room : kRooms)
            f_RegWay(room, [room](UIFramwork& from, const Value& param) { return enter(from, room, param); });
        // A member who asks for one of these gets the menu of his guild; anybody else gets the
        // list, even when he asked for the create page.
        for (const auto page : {UIPageName::LegionListPage, UIPageName::LegionCreatePage})
            f_RegWay(page, [](UIFramwork& from, const Value&) {
                return enter(from, UIPageName::LegionMenuPage, {});
            });
    }
} ways;
}  // namespace

int f_GetLvUpExpValue(int lv) {
    // The experience stands in the row of the level to be reached: for level 3 it is read from row
    // 4.
    const auto next = tables::m_LegionLevelSC.f_GetSC(lv + 1);
    return next ? next->iExp : 0;
}

void f_ShowLegionExp(UIPart& part, std::string_view bar, const LegionInfoPoolDT& legion) {
    const int need = f_GetLvUpExpValue(legion.Lv);
    // Without a next level the bar is full and the text has no limit. With 50 of 200 it stands at
    // 0.25; the cast prevents an integer division.
    part.f_Set(bar, "value", need ? legion.Exp / static_cast<double>(need) : 1);
    part.f_SetText(bar, dotted(legion.Exp) + (need ? "/" + dotted(need) : ""));
}

bool f_LeaveRooms() {
    auto& pages = zqUIManage::GetInstance();
    auto& covered = zqUIHoldPool::GetInstance();
    // A room may be open or merely held beneath another page, and both count as being there.
    if (std::ranges::none_of(kRooms, [&](std::string_view room) {
            return pages.f_CheckUIIsOpen(room) || covered.f_IsHeld(room);
        }))
        return false;
    covered.f_ClearHold();
    pages.f_CloseAll("GameMain");
    f_OpenPage(UIPageName::MainMenu);
    return true;
}

void f_LeaveLegion(EM_LegionWarnType why) {
    // Comes first, so that closing the pages can't take the notice along.
    const bool wasThere = f_LeaveRooms();
    if (why != EM_LegionWarnType::Dissolve)
        return Ui_Trip(tr(why == EM_LegionWarnType::Quit ? kLeft : kDissolved));
    const PopupMenuParams notice{.mTitle = tr(kTitle), .mContent = tr(kLost), .mBtn1Label = tr(kConfirm)};
    // Whoever was in a room sees the notice at once; elsewhere it is put into the celebration
    // pool.
    wasThere ? f_OpenPage(notice) : DataPool::m_CelebrationPool->f_Add(notice);
}
