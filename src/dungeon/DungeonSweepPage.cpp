/*
 * Fights a tollgate again several times with one request and lists what the fights brought.
 * f_Sweep checks the energy, caps the number of fights, opens the page and then has it send the
 * request, so that the answer has a page to reach. The again button goes back through f_Sweep with
 * the gains so far, and leaving hands the whole sum to f_ShowSpoils.
 */
#include "battle/SweepResults.h"
#include "core/data/AwardTexts.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/util/GameTools.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "dungeon/Spoils.h"
#include "shop/RechargePool.h"
#include "tables/DungeonTables.h"
#include "toolkit/EnoughMoney.h"

namespace {
constexpr int kOnlyWithAllStars = 2066;

// What the fights of a sweep have brought, one after the other.
class DungeonSweepPage : public PageWith<DungeonSweepParam> {
public:
    void sweep() {
        DataPool::m_DungeonPool->f_DungeonSweep(
            *f_Param().tollgate, f_Param().times,
            f_Answer(&DungeonSweepPage::f_Show, &DungeonSweepPage::refused));
    }

private:
    void f_CustomAwake() override {
        f_RegClickEvent(
            {{"BtnClose", &DungeonSweepPage::leave}, {"BtnAgain", &DungeonSweepPage::sweepAgain}});
        f_AddPanel<SweepResults>(
            "Fights", []() -> auto& { return DataPool::m_DungeonPool->m_SweepResults(); });
    }
    void refused(int result) {
        leave();
        Ui_Trip(f_GetError(result));
    }
    void f_Show() override { f_SetSweep(*this, "BtnAgain", *f_Param().tollgate); }

    // Works on a copy of what earlier rounds brought, so the page's parameter stays as it was
    // however often this is called.
    AwardList gains() const {
        auto sum = f_Param().before;
        for (const auto& fight : DataPool::m_DungeonPool->m_SweepResults())
            for (const auto& award : fight.mAwards) f_MergeAward(sum, award);
        return sum;
    }
    void sweepAgain() { f_Sweep({f_Param().tollgate, f_Param().times, gains()}); }
    void leave() {
        f_Close();
        f_ShowSpoils(gains());
    }
};

const PageOf<DungeonSweepPage> page(DungeonSweepParam::page);

// An empty text means that nothing here forbids a sweep. Either the level or the VIP privilege is
// enough to open it; the stars and the fights left today are looked at after that, and the first
// obstacle is the one told.
std::string whyNoSweep(const DungeonTollgateDT& tollgate) {
    const auto& pool = *DataPool::m_DungeonPool;
    const auto& vip = *DataPool::m_RechargePool;
    if (!f_GetIsOpensystem(EM_SysOpenLevel::SweepLevel) && !vip.f_GetCurLvVipPriValue(eVip_OpenSweep))
        return fmt::format("Cấp {} hoặc VIP {} mở quét ải", f_GetSysOpenLevel(EM_SysOpenLevel::SweepLevel),
                           vip.f_SweepVipLvLimit());
    if (pool.f_GetDungeonTollgateForID(tollgate.iId).mStarNum < GameConst::StarNumPreTollgate)
        return tr(kOnlyWithAllStars);
    return pool.f_GetTimesLeft(tollgate) < 1 ? "Hôm nay đã hết lượt tại ải này" : "";
}
}  // namespace

void f_SetSweep(UIPart& part, std::string_view button, const DungeonTollgateDT& tollgate) {
    part.f_SetWhyNot(button, whyNoSweep(tollgate),
                     f_IsEnoughMoney(eUserAttr_Energy, tollgate.iEnergyCost, false));
}

void f_Sweep(DungeonSweepParam sweep) {
    const auto& tollgate = *sweep.tollgate;
    // This asks for the energy of a single fight, whatever number is wanted.
    if (!f_IsEnoughMoney(eUserAttr_Energy, tollgate.iEnergyCost, true)) return;
    // Ten wanted with four possible become four. The page keeps the four, so another round starts
    // from that number and is capped anew.
    sweep.times = std::min(sweep.times, DataPool::m_DungeonPool->f_GetSweepTimes(tollgate));
    if (auto* page = f_OpenAs<DungeonSweepPage>(std::move(sweep))) page->sweep();
}
