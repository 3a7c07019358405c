/*
 * Runs one-key raids in a loop until a treasure can be made of its pieces or nothing is left to
 * raid with. goOn decides on the next step, either a raid or a pill; the answers come back to
 * onRaids, onPill or onRefused. After a raid the loop waits until SweepResults has shown the
 * results, which live in the GrabTreasurePool. f_GrabAll opens the page and starts the loop.
 */
#include "battle/SweepResults.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "equipment/TreasureFragmentPool.h"
#include "items/BaseGoodsPool.h"
#include "pvp/GrabTreasureParams.h"
#include "pvp/GrabTreasurePool.h"
#include "toolkit/EnoughMoney.h"

namespace {
// Raids for all pieces of a treasure that he lacks, until he has them or his vigor is gone.
class OneKeyGrabTreasurePage : public PageWith<OneKeyGrabTreasureParam> {
public:
    void begin() {
        // The pool adds one-key results to those it has, so older ones must go before the first
        // raid.
        DataPool::m_GrabTreasurePool->f_ForgetResults();
        goOn();
    }

private:
    void f_CustomAwake() override {
        f_RegClickEvent("Alphe", &OneKeyGrabTreasurePage::leave);
        results_ = &f_AddPanel<SweepResults>(
            "ItemParent", []() -> auto& { return DataPool::m_GrabTreasurePool->m_Results(); },
            f_Later<>(&OneKeyGrabTreasurePage::goOn));
    }
    void f_RegEvent() override {
        // A page opened again must not take up the state of its last visit.
        isAsking_ = isBusy_ = isRefreshed_ = false;
        f_AddListener(UIMessageDef::UI_UPDATE_USERINFOR, &OneKeyGrabTreasurePage::goOnRefreshed);
    }
    void f_Show() override {
        constexpr int kReady = 789;
        const auto& treasure = *f_Param().treasure;
        f_SetResource("GoodsIcon", {EM_ResourceType::Good, GameConst::VigorGoodId, 0});
        f_SetText("ResidueNum", f_GetGoodNum(EM_ResourceType::Good, GameConst::VigorGoodId));
        f_SetText("SucDesc", tr(kReady, f_GetImporentForName(treasure.iImportant, treasure.szName)));
        f_SetActive("SucDesc", isReady());
        f_SetWhyNot("CloseBtn", isBusy_ ? "Đang đoạt bảo, chờ một chút nhé" : "");
    }
    bool isReady() const {
        return DataPool::m_TreasureFragmentPool->f_CheckTreasureCanMixMaxCount(f_Param().treasure->iId) > 0;
    }

    static bool hasVigor() { return f_IsEnoughMoney(eUserAttr_Vigor, GrabTreasurePool::kVigor, false); }

    // Whenever all results are seen, as long as he stays.
    void goOn() {
        // goOn is reached from the result panel, from user updates and from answers; this keeps a
        // second request from going out before the first is answered.
        if (isAsking_) return;
        constexpr int kNoPill = 790, kNoRaid = 791;
        auto& raids = *DataPool::m_GrabTreasurePool;
        const auto pills = DataPool::m_BaseGoodsPool->f_GetAllFor(&BaseGoodsPoolDT::m_iTempleteId,
                                                                  i32{GameConst::VigorGoodId});
        // Kept for onRaids, which compares the size after the answer with it.
        known_ = raids.m_Results().size();
        isRefreshed_ = false;
        // Without vigor but with usesPills and one pill he goes on; without usesPills he stops.
        // Both flags then become false, and f_Show lets him close the page.
        isBusy_ = isAsking_ =
            f_IsOpen() && !isReady() && (hasVigor() || (f_Param().usesPills && !pills.empty()));
        if (isAsking_ && hasVigor())
            raids.f_GrabTreasureOneKey(
                f_Param().treasure->iId,
                f_Answer(&OneKeyGrabTreasurePage::onRaids, &OneKeyGrabTreasurePage::onRefused<kNoRaid>));
        else if (isAsking_)
            DataPool::m_BaseGoodsPool->f_Use(
                pills.front()->iId, 1, 0,
                f_Answer(&OneKeyGrabTreasurePage::onPill, &OneKeyGrabTreasurePage::onRefused<kNoPill>));
        f_Show();
    }
    void onRaids() {
        // isAsking_ must be cleared first, since goOn returns at once while it is set. isBusy_
        // stays true until the new results are seen.
        isAsking_ = false;
        isBusy_ = DataPool::m_GrabTreasurePool->m_Results().size() > known_;  // else it would never end
        if (!isBusy_) return f_Show();
        // If they are still being shown, the panel calls goOn itself when it is done.
        if (results_->f_AreShown()) goOn();
    }
    void onPill() {
        isAsking_ = isBusy_ = false;
        isRefreshed_ = true;
        f_Show();
        // The vigor may be there already; if not, the next UI_UPDATE_USERINFOR comes back here.
        // Until then isBusy_ is false and he may leave.
        goOnRefreshed();
    }
    void goOnRefreshed() {
        if (isRefreshed_ && hasVigor()) goOn();
    }
    template <int what>
    void onRefused(int result) {
        isAsking_ = isBusy_ = false;
        Ui_Trip(f_GetFailure(result, tr(what)));
        // With results on the page he can still look at them; with none there is nothing to stay
        // for.
        DataPool::m_GrabTreasurePool->m_Results().empty() ? f_Close() : f_Show();
    }
    void leave() {
        if (!isBusy_) f_Close();
    }

    SweepResults* results_ = nullptr;
    std::size_t known_ = 0;     // results before it asked
    bool isAsking_ = false;     // the server
    bool isBusy_ = false;       // until there is no more to do
    bool isRefreshed_ = false;  // by a pill, and goes on once its vigor has come
};

const PageOf<OneKeyGrabTreasurePage> page(OneKeyGrabTreasureParam::page);
}  // namespace

void f_GrabAll(OneKeyGrabTreasureParam wanted) {
    if (auto* page = f_OpenAs<OneKeyGrabTreasurePage>(std::move(wanted))) page->begin();
}
