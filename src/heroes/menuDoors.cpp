#include "core/data/AwardPool.h"
#include "core/ui/MenuEntry.h"
#include "heroes/BattleFormPool.h"
#include "heroes/CardFragmentPool.h"
#include "heroes/LineUpParams.h"
#include "heroes/PageNames.h"
#include "heroes/TariningAndTacticalPool.h"
#include "heroes/TeamRedPoint.h"

namespace {
using namespace EM_ReddotMsgType;

MenuEntries entries() {
    constexpr int kOpensAt = 2;
    return {
        {.widget = "Btn_CardBag",
         .grid = MenuGrid::Foot,
         .text = "Tướng",
         .page = UIPageName::CardBagPage,
         .reddots = {CardBag_Fragment, CardFragmentBagNewGoods, CardBagNewGoods}},
        {.widget = "BtnClothArray",
         .grid = MenuGrid::Foot,
         .text = "Đội Hình",
         .page = LineUpPageParam::page,
         .hasReddot = f_CheckRedPoint},
        {.widget = "Btn_Destiny",
         .grid = MenuGrid::Side,
         .text = "Bát Trận Đồ",
         .page = UIPageName::BattleFormPage,
         .shownFrom = f_GetSysOpenLevel(EM_SysOpenLevel::BattleFormLevel),
         .reddots = {BattleForm_CanAct},
         .refresh = [] { DataPool::m_BattleFormPool->f_QueryBattleForm(); }},
        {.widget = "Btn_Tarining",
         .grid = MenuGrid::Side,
         .text = "Thao Trường",
         .page = UIPageName::TariningPage,
         .shownFrom = f_GetSysOpenLevel(EM_SysOpenLevel::TariningLevel),
         .reddots = {TariningGetAward, TacticalStdySkill},
         .refresh =
             [] {
                 DataPool::m_TariningAndTacticalPool->f_TrainingSendInfo();
                 DataPool::m_TariningAndTacticalPool->f_TacticalSendInfo();
             }},
        {.widget = "BtnChangeCard",
         .grid = MenuGrid::More,
         .text = "Hoán Đổi",
         .page = UIPageName::CardChangePage,
         .openFrom = f_GetSysOpenLevel(EM_SysOpenLevel::TransmigrationCard),
         .closedText = kOpensAt},
        {.widget = "BtnRecommendTeam",
         .grid = MenuGrid::More,
         .text = "Đội Mẫu",
         .page = UIPageName::RecommendTeamPage,
         .isDialog = true},
    };
}

const MenuDoors doors(MenuDoors::Heroes, entries);
}  // namespace
