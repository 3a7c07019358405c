/*
 * Shows the wealth god's gift and lets the player take it. f_Ask requests the state, after which
 * f_Show reads the gift and the taken flag from the pool; taking goes back through the same pool.
 */
#include "activities/ActivityTab.h"
#include "core/data/AwardTexts.h"
#include "events/NewYearActivityPool.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"

namespace {
// The god of wealth, who has a gift for each day.
class MammonTab : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override { f_RegClickEvent("GetGoodsBtn", &MammonTab::take); }
    void f_Ask() override { pool_.f_MammonSendGiftNewInfo(f_Told(&MammonTab::f_Show)); }
    void f_Show() override {
        const auto gift = pool_.f_GetMammonGift();
        const bool isTaken = pool_.m_bMammonSendGiftIsGet;
        f_SetText("OverTime", gift ? describeEnd(gift->iActivityType) : "");
        f_SetResources("Awards", f_GetAwardByString(gift ? gift->szAwardId : ""));
        // Without a gift there is nothing to take, so the button hides even when the flag is
        // unset. The taken mark follows the flag alone.
        f_SetActive("GetGoodsBtn", gift && !isTaken);
        f_SetActive("GetGood", isTaken);
    }
    static std::string describeEnd(int activity) {
        constexpr int kEnd = 1492;
        // An activity has a row for each day, so its end is the latest iStarTime among rows of its
        // type. The dates are packed as year, month, day: 20240215 splits into 2024, 2 and 15.
        int last = 0;
        for (const auto& gift : tables::m_MammonSendGiftSC.f_GetAll())
            if (gift.iActivityType == activity) last = std::max(last, gift.iStarTime);
        return tr(kEnd, std::to_string(last / 10000), last / 100 % 100, last % 100);
    }
    void take() { pool_.f_MammonSendGiftGet2(f_AnswerGains()); }

    NewYearActivityPool& pool_ = *DataPool::m_NewYearActivityPool;
};

const ActivityTabOf<MammonTab> tab{{.type = EM_NewYearActType::MammonSendGiftsNew,
                                    .name = EM_GameNameParamType::MammonSendGiftsNewName,
                                    .sprite = "Act_Mammon",
                                    .reddot = EM_ReddotMsgType::MammonSendGifts,
                                    .content = "MammonTab"}};
}  // namespace
