/*
 * Describes the guild button and the guild battle button for the main menu. They are handed over
 * only when registerGuildPages() is called.
 */
#include "guild/registerGuildPages.h"

#include "core/ui/MenuEntry.h"
#include "core/util/GameTools.h"
#include "tables/GeneralTables.h"

namespace {
using enum EM_ReddotMsgType;

// The guild button takes its two limits from different sources: a game parameter says from when it
// is shown, the system's opening level from when it opens.
MenuEntries entries() {
    return {
        {.widget = "Btn_Legion",
         .grid = MenuGrid::Foot,
         .text = "Quân Đoàn",
         .page = UIPageName::LegionMenuPage,
         .shownFrom = GameTools::f_GetGameParam(13).iParam2,
         .openFrom = f_GetSysOpenLevel(EM_SysOpenLevel::LegionLevel),
         .closedText = 16,
         .reddots = {LegionApplicantList, LegionChapetAward, LegionRedPacket}},
        // TODO(guild): only while the player's guild is in battle
        {.widget = "LegionBattleBtn",
         .grid = MenuGrid::Events,
         .text = "Đoàn Chiến",
         .page = UIPageName::LegionBattlePage},
    };
}
}  // namespace

void registerGuildPages() { f_RegMenuEntries(&entries); }
