/*
 * Describes the guild's two buttons in the main menu: when they are shown, when they open and when
 * they carry a red dot. Refreshing the guild button first makes sure that the player's own guild
 * info is there and then runs askForGuild, which requests the data of the other guild pools.
 */
#include "core/ui/MenuEntry.h"
#include "guild/LegionBattleParams.h"
#include "guild/LegionBattlePool.h"
#include "guild/LegionDungeonPool.h"
#include "guild/LegionInfor.h"
#include "guild/LegionPlayerPool.h"
#include "guild/LegionRedPacketPool.h"
#include "guild/PageNames.h"

namespace {
using namespace EM_ReddotMsgType;

// An id of 0 means that he has no guild.
bool isInGuild() { return DataPool::m_LegionInfor->m_Self().legionId; }

void askForGuild() {
    // Without a guild only his applications matter; the requests below concern the guild he is in.
    if (!isInGuild()) return DataPool::m_LegionInfor->f_ExecuteAfterApplyList();
    DataPool::m_LegionDungeonPool->f_InitFiniChapter({});
    DataPool::m_LegionRedPacketPool->f_GetRedPacketInfo({});
    DataPool::m_LegionBattlePool->f_LegionBattleInit({});
    DataPool::m_LegionInfor->f_SendSacrificeInfo();
}

MenuEntries entries() {
    constexpr int kOpensAt = 16;
    return {
        {.widget = "Btn_Legion",
         .grid = MenuGrid::Foot,
         .text = "Quân Đoàn",
         .page = UIPageName::LegionMenuPage,
         .shownFrom = f_GetSysShownLevel(EM_SysOpenLevel::LegionLevel),
         .openFrom = f_GetSysOpenLevel(EM_SysOpenLevel::LegionLevel),
         .closedText = kOpensAt,
         .reddots = {LegionApplicantList, LegionChapetAward, LegionRedPacket},
         .hasReddot = [] { return DataPool::m_LegionInfor->f_HasSacrificeBox(); },
         .refresh =
             [] {
                 // The order matters: askForGuild decides by m_Self(), which has to be known
                 // before.
                 DataPool::m_LegionInfor->f_ExecuteAfterLegionInit({Callback<>(askForGuild), {}});
             }},
        {.widget = "LegionBattleBtn",
         .grid = MenuGrid::Events,
         .text = "Đoàn Chiến",
         .page = LegionBattleParam::page,
         .isShown = [] { return isInGuild() && DataPool::m_LegionBattlePool->f_IsInBattleTime(); }},
    };
}

const MenuDoors doors(MenuDoors::Guild, entries);
}  // namespace
