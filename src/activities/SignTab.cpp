/*
 * Shows the sign-in days as a grid and lets the player sign for the next one. The state lives in
 * SignPool: f_Show rebuilds the grid, the button and its red dot from it, called by f_RegEvent, by
 * the answer to f_Ask and by onSigned. What can be signed for is decided in today(), and showDay,
 * the button and sign() go by it.
 */
#include "activities/ActivityTab.h"
#include "activities/SignPool.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "tables/ActivityTables.h"

namespace {
constexpr int kSigned = 1294, kNotSigned = 1296;

// The daily sign-in: a thing for each day of the period.
class SignTab : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override { f_RegClickEvent("BtnSign", &SignTab::sign); }
    void f_RegEvent() override {
        f_Show();
        f_GetObject("GridContentParent")->scrollTo(pool_.f_GetSign(DaySign).signedCount);
    }
    void f_Ask() override { pool_.f_RequestIsSignToday(f_Told(&SignTab::f_Show)); }
    void f_Show() override {
        f_Fill("GridContentParent", pool_.f_GetSignData(DaySign), &SignTab::showDay);
        f_SetWhyNot("BtnSign", today() ? "" : tr(kSigned));
        f_SetReddot("BtnSign", today() != nullptr);
    }
    // What he can sign for.
    RowRef<SignedDT> today() const {
        // The count of signed days is also the index of the next one, as rows count from 0: after
        // 3 days, at(3) is the fourth. The row is looked up only if the pool allows signing, so a
        // finished period does not reach past the end.
        const auto next = static_cast<std::size_t>(pool_.f_GetSign(DaySign).signedCount);
        return pool_.f_CanSign(DaySign) ? pool_.f_GetSignData(DaySign).at(next) : nullptr;
    }
    void showDay(UIPart& cell, const SignedDT& day, int before) {
        constexpr int kVip = 1293;
        // Compares addresses, so a day is today's only if it is the very row that today() points
        // to.
        const bool isSigned = before < pool_.f_GetSign(DaySign).signedCount, isToday = today() == &day;
        ResourceCommonDT award(day.award.iType, day.award.iId, day.award.iNum);
        award.isGray = isSigned;
        cell.f_SetResource("Icon", award);
        cell.f_SetText("Day", fmt::format("Ngày {}", before + 1));
        cell.f_SetText("VipHint", day.iVipRange ? tr(kVip, day.iVipRange) : "");
        cell.f_SetActive("Signed", isSigned);
        cell.f_SetActive("Today", isToday);
        if (isToday) cell.f_RegClickEvent("Icon", &SignTab::sign);
    }
    // today() is read when the request is made. After the answer the count may have moved on, and
    // it would give another day or null.
    void sign() { pool_.f_Sign(DaySign, f_Answer(&SignTab::onSigned, Failed{tr(kNotSigned)}, today())); }
    void onSigned(RowRef<SignedDT> day) {
        f_Show();
        // A range of 0 means no doubling, and without the first test VIP level 0 would pass it.
        // With range 3, a player of VIP 3 is shown 100 for an award of 50.
        const bool isTwice = day->iVipRange > 0 && DataPool::m_UserData->f_GetVipLv() >= day->iVipRange;
        const auto& [type, id, number] = day->award;
        f_OpenPage(GainAwardParam{AwardList{{type, id, number * (isTwice ? 2 : 1)}}});
    }

    SignPool& pool_ = *DataPool::m_SignPool;
};

const ActivityTabOf<SignTab> tab{{.type = EM_ActivityType::DaySignIn,
                                  .name = 1276,
                                  .sprite = "Act_Sign",
                                  .reddot = EM_ReddotMsgType::UserSign,
                                  .content = "UserSignExample"}};
}  // namespace
