/*
 * Offers the grades of one tollgate, sends the chosen one to the pool as a fight, and shows
 * afterwards how it went. The two pages never meet directly: the pool clears m_ChallengeFinishRet
 * when a fight is asked for and fills it when the server's result comes. The entry at the end then
 * looks at that field to decide whether there is a result page to open.
 */
#include "battle/PageToFight.h"
#include "challenge/RunningManParams.h"
#include "challenge/RunningManPool.h"
#include "core/data/ModelLook.h"
#include "heroes/PageNames.h"
#include "toolkit/BattleFinish.h"
#include "toolkit/FinishPage.h"

namespace {
constexpr std::array kGrades{1, 2, 3};
constexpr int kNoResult = 2136;

// Who guards a tollgate, and how hard the player wants it.
class RunningManChallengePage : public PageToFight<RunningManChallengeParam> {
    void f_CustomAwake() override { f_RegClickEvent({{"BtnClothArray", UIPageName::ClothArrayPage}}); }
    void f_Ask() override {
        if (f_AsksAgain()) f_Close();  // the fight may be over
    }

    // The parameter counts tollgates from 1 and the list from 0, so tollgate 3 is entry 2; at()
    // throws if the number is outside the chapter. The list is put together anew on each call,
    // hence the return by value.
    RunningManTollgate tollgate() const {
        return f_Param().chapter->m_TollgatePoolDTs().at(static_cast<std::size_t>(f_Param().tollgate - 1));
    }
    void f_Show() override {
        const auto [row, monster, result] = tollgate();
        // The row may be null when the table lacks the tollgate's id; the texts then stay blank
        // and the awards show 0.
        f_SetText("TollgateName", row ? fmt::format("{}. {}", row->iId, row->szName) : "");
        f_SetRole("Guard", f_GetLookByModelId(monster));
        f_Fill("Grades", kGrades, &RunningManChallengePage::showGrade);
    }
    void showGrade(UIPart& cell, int star) {
        const auto row = tollgate().m_TollgateTemplate;
        cell.f_Set("Stars", "value", star);
        cell.f_SetText("Condition", row ? f_GetPassTypeDesc(*row, star) : "");
        cell.f_SetText("Money", f_GetForStar(row ? row->szMoneys : "", star));
        cell.f_SetText("Prestige", f_GetForStar(row ? row->szPrests : "", star));
        cell.f_RegClickEvent("BtnChallenge", &RunningManChallengePage::challenge, star);
    }
    void challenge(int star) {
        DataPool::m_RunningManPool->f_RunningManChallenge(*f_Param().chapter, f_Param().tollgate, star,
                                                          f_Fight());
    }
};

// Whether the player has met what the difficulty asks for, and what that has brought.
class RunningManBattleFinishPage : public FinishPage {
    void f_Show() override {
        // value() throws when there is no result, so this page must be opened through the check in
        // finish below.
        const auto& result = DataPool::m_RunningManPool->m_ChallengeFinishRet.value();
        f_ShowResult(result.iRet > 0, 0, DefeatMusic::GoesRound);
        const auto& chapter = DataPool::m_RunningManPool->f_Get(result.uChap);
        const auto& row = *chapter.m_TollgatePoolDTs().at(result.idx - 1U).m_TollgateTemplate;
        // iRet holds two things: its sign tells whether the fight was won, its size the grade that
        // was tried. So -2 is a defeat at grade 2, and the condition shown is still the one for
        // grade 2.
        const int star = std::abs(result.iRet);
        const auto condition = f_GetPassTypeDesc(row, star);
        f_SetText("LoseDesc", "Chưa đạt điều kiện vượt ải: " + condition);
        f_SetText("WinDesc",
                  fmt::format("Chúc mừng tướng quân đã đạt điều kiện vượt ải：{}，vượt ải thành công！",
                              condition));
        // The rate is a percentage: at 150 a listed 1000 becomes 1500, and the text behind it
        // reads +50%. At 100 nothing is added.
        f_SetText(
            "WinMoneyLabel",
            fmt::format("Bạc：{}{}", dotted(f_GetTollgateAward(row.szMoneys, star, result.uAwardMoneyRate)),
                        f_GetCritDesc(result.uAwardMoneyRate)));
        f_SetText("WinPrestigeLabel",
                  fmt::format("Uy danh：{}{}",
                              dotted(f_GetTollgateAward(row.szPrests, star, result.uAwardPrestRate)),
                              f_GetCritDesc(result.uAwardPrestRate)));
    }
};

const PageOf<RunningManChallengePage> page(RunningManChallengeParam::page);
const PageOf<RunningManBattleFinishPage> finishPage("RunningManBattleFinishPage", UIPlace::Battle);
// The lambda reads the pool when it is called, not when this constant is built at start-up, where
// the pool need not exist yet.
const BattleFinish finish({eFight_RunningMan}, kNoResult, [] {
    return DataPool::m_RunningManPool->m_ChallengeFinishRet ? PageCall("RunningManBattleFinishPage")
                                                            : PageCall();
});
}  // namespace
