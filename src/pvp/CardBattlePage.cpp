/*
 * Hosts the two parts of a card battle and shows the one that fits the pool's state. On opening,
 * the player is turned away while that state is Invalid; otherwise the server's answer goes
 * through told to enter, which closes one panel and opens the other. From then on look compares
 * the state each second and enters again when it has changed. Until the first answer state_ is
 * Invalid, and both look and refused rely on that.
 */
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"
#include "framework/util/BaseTools.h"
#include "pvp/CardBattleApplyPage.h"
#include "pvp/CardBattleChallengePage.h"
#include "pvp/PageNames.h"

namespace {
// A card battle is another page before noon than in the evening.
class CardBattlePage : public UIFramwork {
    using enum CardBattleState;

    void f_CustomAwake() override {
        apply_ = &f_GetObject("ApplyPage")->add<CardBattleApplyPage>(*this);
        challenge_ = &f_GetObject("ChallengePage")->add<CardBattleChallengePage>(*this);
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_Energy});
    }
    void f_RegEvent() override {
        // A state left over from an earlier opening would let look switch panels before the server
        // has answered.
        state_ = Invalid;
        if (pool().f_GetState() == Invalid) {
            Ui_Trip(fmt::format("Hoạt động diễn ra vào {} mỗi tuần", f_GetWeekdays(pool().f_GetWeekdays())));
            return f_Close();
        }
        f_Every(1, &CardBattlePage::look);
    }
    static CardBattlePool& pool() { return *DataPool::m_CardBattlePool; }

    void f_Ask() override {
        pool().f_CardBattleInit(f_Told(&CardBattlePage::told, &CardBattlePage::refused));
    }
    void refused(int result) {
        Ui_Trip(f_GetError(result));
        if (state_ == Invalid) f_Close();  // there is nothing to see yet
    }
    void told() {
        // The answer may come after he has left, and entering then would open a panel in a closed
        // page.
        if (!f_IsOpen()) return;
        enter(pool().f_GetState());
        f_ShowAll();
    }
    void enter(CardBattleState state) {
        state_ = state;
        if (state == Invalid) {
            Ui_Trip("Tướng quân，hoạt động đã kết thúc");
            return f_Close();
        }
        if (state != InApply && pool().DefClothList() == CardBattleCloth{}) {
            const auto end = BaseTools::time_t2DateTime(pool().f_GetApplyTime().end);
            Ui_Trip(fmt::format("Đã hết giờ xếp đội hình. Lần sau hãy xếp trước {:02}:{:02}", end.hour,
                                end.minute));
            return f_Close();
        }
        state == InApply ? challenge_->f_Close() : apply_->f_Close();
        state == InApply ? apply_->f_Open() : challenge_->f_Open();
    }
    void look() {
        const auto state = pool().f_GetState();
        if (!f_IsOpen() || state_ == Invalid || state == state_) return;
        // With the pool's built-in hours this comes just after 17:55, when InApply gives way to
        // BetweenApplyBattle. Then enter swaps the panels, or closes the page if he has no
        // line-up.
        if (state_ == InApply) Ui_Trip("Đã hết thời gian ghi danh");
        enter(state);
    }

    CardBattleApplyPage* apply_ = nullptr;
    CardBattleChallengePage* challenge_ = nullptr;
    CardBattleState state_ = Invalid;
};

const PageOf<CardBattlePage> page(UIPageName::CardBattlePage);
}  // namespace
