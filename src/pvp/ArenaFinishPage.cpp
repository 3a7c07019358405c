/*
 * Shows the result of a ladder fight: gains, both fighters and the change of rank. The result
 * comes from ArenaPool, while a made-up rival's name and power come from local data, where the
 * ladder page left them. Leaving after a victory first asks the server for the award cards, so the
 * way out passes through f_Leave more than once if they fail to come.
 */
#include "core/data/AwardTexts.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UITexts.h"
#include "core/util/FormulaTools.h"
#include "core/util/GameTools.h"
#include "heroes/TeamPool.h"
#include "pvp/ArenaPool.h"
#include "social/GeneralPlayerPool.h"
#include "social/PlayerCard.h"
#include "toolkit/BattleFinish.h"
#include "toolkit/FinishPage.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr int kNoResult = 2131, kNoRank = 744;

// How a fight on the ladder has ended. After a victory the player turns a card.
class ArenaFinishPage : public FinishPage {
    void f_RegEvent() override {
        asked_ = 0;
        isAsking_ = false;
        // The name is kept in madeUp_ and wiped from local data, so that a later fight against a
        // real player isn't shown with it.
        madeUp_ = LocalDataTools::f_GetLocalDataIfNotExitSetData(kArenaFakePlayerName, "");
        LocalDataTools::f_SetLocalData(kArenaFakePlayerName, "");
    }
    void f_Show() override {
        const auto& fight = result();
        f_ShowResult(fight.isWin, 0, DefeatMusic::GoesRound);
        // The gains are read by position: money, experience, prestige.
        const auto gains = f_GetArenaAwardByResult(fight.isWin);
        f_SetText("MoneyLabel", f_CountToChineseStr(gains[0].mResourceNum));
        f_SetText("ExpLabel", "EXP [softText]+" + FormulaTools::f_GetExpText(gains[1].mResourceNum));
        f_SetText("PrestigeLabel", gains[2].mResourceNum);

        // Whoever had no rank has an old rank of 0, which is why this is tested apart from the
        // comparison below.
        const bool isMadeUp = !madeUp_.empty(), isNew = isMadeUp || !fight.oldRank;
        const auto& self = *DataPool::m_UserData;
        showFighter("My", self.m_iUserId, self.m_szRoleName, DataPool::m_TeamPool->f_GetTotalBattlePower());
        // A made-up rival has no id. The player's own stands in, so the level shown for both is
        // his.
        if (isMadeUp)
            showFighter("Enemy", self.m_iUserId, madeUp_,
                        LocalDataTools::f_GetLocalData(kArenaFakePlayerPower));
        else
            showFighter("Enemy", idOf(fight.szRivalName), std::string(fight.szRivalName), fight.iRivalPower);

        f_SetActive("RankTable", fight.oldRank != fight.curRank || isMadeUp);
        f_SetText("RankOld", isNew ? tr(kNoRank) : dotted(int{fight.oldRank}));
        f_SetText("RankCur", fight.curRank);
        // A smaller number is the better rank: from 120 to 80 shows the tip. From 0 to 80 only
        // isNew does.
        f_SetActive("UpTip", fight.curRank < fight.oldRank || isNew);
    }
    void showFighter(std::string_view side, std::int64_t id, const std::string& name, int power) {
        const auto widget = [&](std::string_view kind) { return fmt::format("{}_{}", kind, side); };
        f_SetText(widget("Name"), name);
        f_SetText(widget("FightPower"), f_GetPowerText(power));
        const auto player = DataPool::m_GeneralPlayerPool->f_GetPlayer(id);
        const bool isMadeUp = side == "Enemy" && !madeUp_.empty();
        f_SetText(widget("Level"), f_GetPlayerTexts(id).level);
        f_SetSprite(widget("Icon"),
                    f_GetLookByCardId(isMadeUp ? f_GetFakePlayerCard() : player.m_CardId()).icon);
        f_Set(widget("Icon"), "quality", isMadeUp ? 1 : std::max<int>(player.m_UserView.uFrameId, 1));
    }

    // Another one may have taken the rank that he has challenged.
    static std::int64_t idOf(const Written<28>& name) {
        const auto nameOf = [](const BasePlayerPoolDT* player) { return player->m_UserView.m_szName; };
        const auto known = DataPool::m_GeneralPlayerPool->f_GetAllFor(nameOf, name);
        return known.empty() ? 0 : std::int64_t{known.front()->iId};
    }

    // Nobody tells when the cards don't come. Then he may ask once more, and go after that.
    void f_Leave() override {
        constexpr int kMostAsked = 2;
        constexpr float kPatience = 4;
        // While an answer is awaited, further presses do nothing. As a new request can only start
        // once stopAsking() has run, two timers don't overlap.
        if (isAsking_) return;
        // A defeat leaves at once. After a victory the first two presses that count ask for cards,
        // and the third leaves.
        if (!result().isWin || asked_ == kMostAsked) return FinishPage::f_Leave();
        ++asked_;
        isAsking_ = true;
        f_After(kPatience, &ArenaFinishPage::stopAsking);
        DataPool::m_ArenaPool->f_ArenaChooseAward(
            1, f_Later<const ArenaChooseAwardMsg&>(&ArenaFinishPage::showCards));
    }
    void stopAsking() { isAsking_ = false; }
    void showCards(const ArenaChooseAwardMsg& cards) {
        f_ShowCards({cards.awards.begin(), cards.awards.end()}, cards.idx);
    }

    // Needs a result in the pool; the registration below names this page only when there is one.
    static const ArenaRetMsg& result() { return DataPool::m_ArenaPool->m_ArenaRet.value(); }

    std::string madeUp_;
    int asked_ = 0;
    bool isAsking_ = false;
};

const PageOf<ArenaFinishPage> page("ArenaFinishPage", UIPlace::Battle, "ArenaFinishPageNew");
const BattleFinish arena({eFight_Arena}, kNoResult, [] {
    return DataPool::m_ArenaPool->m_ArenaRet ? PageCall("ArenaFinishPage") : PageCall();
});
}  // namespace
