/*
 * Lists which guilds meet in a battle period, one cell for each pairing, with a line for the
 * period and one for the battle days. The page asks the pool for the table and then draws from the
 * rows, period and time that the pool holds; it keeps no data of its own.
 */
#include "core/ui/WithList.h"
#include "core/util/GameTools.h"
#include "framework/util/BaseTools.h"
#include "guild/LegionBattlePool.h"
#include "guild/PageNames.h"

namespace {
constexpr int kNoEnemy = 508, kPeriod = 511, kBattlesAreOn = 512, kEachWeek = 513;

// Which guilds fight each other this time, and who has won.
class LegionBattleListPage : public WithList<UIFramwork> {
    void f_RegEvent() override { f_GetObject("BattleListParent")->scrollTo(0); }
    void f_Ask() override { DataPool::m_LegionBattlePool->f_LegionBattleTable(true, f_AnswerList()); }
    void f_Show() override {
        const auto& pool = *DataPool::m_LegionBattlePool;
        const auto date = BaseTools::time_t2DateTime(pool.m_iListTime);
        // With a time of 0 the line stays blank, since it would otherwise show a date around the
        // start of 1970.
        f_SetText("TimeTip", pool.m_iListTime ? tr(kPeriod, pool.m_iPeriod, date.month, date.day) : "");
        f_SetText("Desc", tr(kBattlesAreOn) + LegionBattlePool::f_GetBattleDays() + tr(kEachWeek));
        f_ShowEmptyTip("NullDataTip", pool.f_LegionBattleTable.rows.empty());
        f_Fill("BattleListParent", pool.f_LegionBattleTable.rows, &LegionBattleListPage::showBattle);
    }
    // One result is read from both sides: 1 gives A the win and B the loss, 2 the reverse, and 0
    // leaves both results blank.
    void showBattle(UIPart& cell, const LegionBattleTablePoolDT& battle) {
        showSide(cell, "A", battle.m_szLegionNameA, battle.m_Ret == 1, battle.m_Ret == 2);
        showSide(cell, "B", battle.m_szLegionNameB, battle.m_Ret == 2, battle.m_Ret == 1);
    }
    static void showSide(UIPart& cell, std::string_view side, const std::string& name, bool hasWon,
                         bool hasLost) {
        cell.f_SetText(fmt::format("Name{}", side), name.empty() ? tr(kNoEnemy) : name);
        cell.f_SetText(fmt::format("Result{}", side), hasWon ? "[good]Thắng" : hasLost ? "[bad]Thua" : "");
    }
};

const PageOf<LegionBattleListPage> page(UIPageName::LegionBattleListPage);
}  // namespace
