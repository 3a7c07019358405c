/*
 * Hooks the card battle into the common end of a fight: once m_Fight holds a result, its page
 * opens and shows that result.
 */
#include "pvp/CardBattlePool.h"
#include "toolkit/BattleFinish.h"
#include "toolkit/FinishPage.h"

namespace {
constexpr int kNoResult = 2141;

class CardBattleFinishPage : public FinishPage {
    void f_Show() override {
        f_SetText("LoseDesc",
                  "Ở Hội Võ ai cũng dùng tướng mượn: hãy thử bố trận khác.\nĐể tướng của mình mạnh hơn:");
        f_ShowResult(DataPool::m_CardBattlePool->m_Fight.m_IsWin.value_or(false));
    }
};

const PageOf<CardBattleFinishPage> page("CardBattleFinishPage", UIPlace::Battle);
const BattleFinish cardBattle({eFight_CardBattle}, kNoResult, [] {
    // This asks whether there is a result, not whether he won, so a defeat opens the page too.
    return DataPool::m_CardBattlePool->m_Fight.m_IsWin ? PageCall("CardBattleFinishPage") : PageCall();
});
}  // namespace
