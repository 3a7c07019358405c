/*
 * Sends a code that the player types in, and shows either its awards or the reason for the
 * refusal. Blanks around the code are cut off first, and the field is emptied after either answer.
 */
#include "activities/ActivityTab.h"
#include "activities/OnlineAwardPool.h"
#include "core/data/AwardPool.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "tables/GeneralTables.h"

namespace {
// Takes the codes that the publisher gives away.
class ExchangeCodeTab : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override { f_RegClickEvent("BtnConfirm", &ExchangeCodeTab::send); }
    void f_RegEvent() override { f_SetText("InputValue", ""); }
    void send() {
        std::string code = f_GetObject("InputValue")->text();
        constexpr auto kBlank = " \t\r\n";
        // With nothing but blanks this erases the whole text. The next search then returns npos,
        // which plus 1 wraps to 0, so erasing from there is harmless.
        code.erase(0, code.find_first_not_of(kBlank));
        code.erase(code.find_last_not_of(kBlank) + 1);
        pool_.f_ExchangeCode(code, f_Answer(&ExchangeCodeTab::taken, &ExchangeCodeTab::refused));
    }
    void taken() {
        f_SetText("InputValue", "");
        const auto& awards = pool_.f_GetAwardPoolDTByType(eAward_Cdkey);
        // If the pool has no awards of this type, it is left to show the gains itself.
        awards.empty() ? void(pool_.f_ShowGains()) : f_OpenPage(GainAwardParam{awards});
    }
    void refused(int result) {
        constexpr int kFirst = 1368, kOther = 1373;  // a text for each reason
        const bool isKnown = result >= eOR_CdkeyInvalid && result <= eOR_CdkeyNotOpen;
        // The texts lie in the same order as the codes: eOR_CdkeyInvalid gives 1368, the code
        // after it 1369. A code added between the two bounds needs its text at the matching place.
        Ui_Trip(isKnown ? tr(kFirst + result - eOR_CdkeyInvalid) : f_GetFailure(result, tr(kOther)));
        f_SetText("InputValue", "");
    }

    AwardPool& pool_ = *DataPool::m_AwardPool;
};

// Only for players who have been here for a while.
bool isOpen() {
    const auto& setting = GameTools::f_GetGameParam(111);
    // iParam1 switches the tab on, and iParam2 is the least number of seconds: at 600 it opens
    // once the pool counts 600.
    return setting.iParam1 == 1 && DataPool::m_OnlineAwardPool->m_timeSecondToday() >= setting.iParam2;
}

const ActivityTabOf<ExchangeCodeTab> tab{{.type = EM_ActivityType::ExchangeCode,
                                          .name = 1288,
                                          .sprite = "Act_ExchangeCode",
                                          .isOpen = isOpen,
                                          .content = "ExchangeCodeExample"}};
}  // namespace
