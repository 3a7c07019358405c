/*
 * Adds a score list, the player's own rank and a record of fights to the common cross-battle page,
 * and describes this mode to it through f_Mode. The overrides of f_CustomAwake, f_Ask and f_Show
 * let the base do its part first. The best, his own rank and the history are asked for separately
 * and may come in any order, and each answer redraws all the lists through showLists, which
 * therefore has to cope with whatever is still absent.
 */
#include "core/data/AwardTexts.h"
#include "core/net/SocketCommand.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "items/CommonShowAwardParam.h"
#include "pvp/ChaosBattlePool.h"
#include "pvp/CrossBattlePage.h"
#include "pvp/CrossScores.h"
#include "pvp/PageNames.h"
#include "tables/PvpTables.h"

namespace {
// Besides the fights it has a score for all to see, and tells who has fought whom.
class ChaosBattlePage : public CrossBattlePage {
    static constexpr int kZone = 1;  // whose best are shown

    Mode f_Mode() const override {
        constexpr int kHelp = 13;
        return {.pool = *DataPool::m_ChaosBattlePool,
                .system = EM_SysOpenLevel::ChaosBattle,
                .score = eUserAttr_ChaosScore,
                .attempts = EM_BuyTimesType::ChaosBattle,
                .shop = eShopMuti_ChaosBattle,
                .rankPage = UIPageName::ChaosBattleRankPage,
                .help = kHelp,
                .timesUpdate = UIMessageDef::UI_ChaosBattle_TimesUpdate};
    }
    std::string f_GetMatchError(int result) const override {
        // Only this result has a text of its own here; the base words all others, including
        // attempts that have run out.
        return result == eOR_ChaosBattleRandUserEro ? "Chưa đủ người đạt điều kiện, không thể tham gia"
                                                    : CrossBattlePage::f_GetMatchError(result);
    }

    void f_CustomAwake() override {
        CrossBattlePage::f_CustomAwake();
        f_RegClickEvent({{"RankAward", &ChaosBattlePage::showRankAwards},
                         {"TaskAward", &ChaosBattlePage::showTaskAwards}});
        f_RegInputEvent("RankIntegralGrid", InputEvent::ScrollEnd, &ChaosBattlePage::askAgain);
    }
    void f_Ask() override {
        CrossBattlePage::f_Ask();
        askForBest();
        DataPool::m_ChaosBattlePool->f_ChaosHistory({f_Later<>(&ChaosBattlePage::showHistory), {}});
    }
    // The second callback, for a failure, is empty: the lists stay as they were and no message
    // appears.
    SocketCallbackDT quietly() { return {f_Later<>(&ChaosBattlePage::showLists), {}}; }
    void showHistory() {
        // Until the history has come, an empty list does not mean that there were no fights. The
        // NoRecord sign waits for this flag, which then stays set.
        isHistoryTold_ = true;
        showLists();
    }
    void askForBest() {
        auto& pool = *DataPool::m_ChaosBattlePool;
        if (const auto best = pool.RankDict.find(kZone); best != pool.RankDict.end())
            best->second(true, quietly());
        pool.f_RankListSelf(quietly());
    }
    // The scores change all day long. Who comes to the end of the list sees them anew.
    void askAgain() {
        // Scrolling can stop anywhere, so the place is checked first; otherwise each small
        // movement would send two requests.
        if (f_IsAtEnd("RankIntegralGrid")) askForBest();
    }
    void f_Show() override {
        CrossBattlePage::f_Show();
        showLists();
    }
    void showLists() {
        constexpr int kShown = 10, kNoRank = 1037;
        const auto& pool = *DataPool::m_ChaosBattlePool;
        const auto best = pool.RankDict.find(kZone);
        // This is a copy, because it is cut for show while the pool keeps all its rows.
        auto rows = best == pool.RankDict.end() ? std::vector<CrossRankPoolDT>() : best->second.rows;
        // The list only ever shrinks here, so the second argument is never inserted. It is passed
        // because resize with a size alone needs a type with a default constructor.
        if (rows.size() > kShown) rows.resize(kShown, rows.front());
        f_Fill("RankIntegralGrid", rows, &ChaosBattlePage::showBest);
        const auto self = pool.SelfRankInfo();
        // There are three cases: nothing is shown before his rank is told, a rank of 0 reads as
        // unranked, and any other number is shown as it is.
        f_SetText("RankText", !self          ? ""
                              : self->m_Rank ? fmt::format("Hạng: {}", self->m_Rank)
                                             : tr(kNoRank));
        f_SetText("IntegralText", self ? fmt::format("Điểm: {}", dotted(self->m_ChaosScore)) : "");
        f_Fill("RecordParent", pool.ListChaosHistory(), &ChaosBattlePage::showFight);
        f_SetActive("NoRecord", isHistoryTold_ && pool.ListChaosHistory().empty());
    }
    void showBest(UIPart& cell, const CrossRankPoolDT& row) {
        cell.f_SetText("Name", row.m_Rank);
        cell.f_SetText("NameRole", row.m_PlayerName);
        cell.f_SetText("Point", row.m_ChaosScore);
    }
    void showFight(UIPart& cell, const BattleRecordPoolDT& fight) {
        const auto serverOf = [](int id) {
            // Square brackets make a tag in these texts, as [goldText] does below, so the
            // bracketed server name is turned into plain text first.
            return f_GetPlainText(
                fmt::format("[{}]", tables::m_ServerInforSC.f_GetText(id, &ServerInforDT::szName)));
        };
        // The result is told from the side of the one named first: m_BattleRes 0 reads as his
        // defeat, anything else as his victory.
        cell.f_SetText("", fmt::format("{} [goldText]{}[-]【{}】Khiêu chiến: [goldText]{}[-]【{}】: {}",
                                       f_GetDayAndTime(fight.m_RecordTime), serverOf(fight.m_ServerId),
                                       fight.m_UserName, serverOf(fight.m_ServerEnemyId), fight.m_EnemyName,
                                       fight.m_BattleRes ? "Toàn thắng" : "Thất bại"));
    }

    void showRankAwards() {
        constexpr int kRank = 1506, kRanks = 1507;
        CommonShowAwardParam awards;
        for (const auto& row : tables::m_ChaosBattleRankAwardSC.f_GetAll())
            awards.rows.push_back({row.iRankBeg == row.iRankEnd ? tr(kRank, row.iRankBeg)
                                                                : tr(kRanks, row.iRankBeg, row.iRankEnd),
                                   GameTools::f_GetListCommonDT(row.szAward)});
        f_OpenPage(awards);
    }
    void showTaskAwards() {
        CommonShowAwardParam awards;
        // Like the rank awards, these come straight from a table, so the page opens without
        // waiting for the server.
        for (const auto& row : tables::m_ChaosBattleTaskSC.f_GetAll())
            awards.rows.push_back({fmt::format("{}: {}", row.szTaskName, row.iCondition),
                                   GameTools::f_GetListCommonDT(row.szAward)});
        f_OpenPage(awards);
    }

    bool isHistoryTold_ = false;
};

const PageOf<ChaosBattlePage> page(UIPageName::ChaosBattlePage);
}  // namespace
