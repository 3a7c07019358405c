/*
 * Shows the tab where the player buys symbols for silver and opens a chest after every few of
 * them. The counts, the next price and the chest states live in ActivityCommonData, which f_Ask
 * refreshes before f_Show draws. Buying and taking a chest follow one pattern: send the request,
 * redraw from the data when the answer comes, then show what was gained.
 */
#include "activities/ActivityCommonData.h"
#include "activities/ActivityTab.h"
#include "core/data/AwardTexts.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIHoldings.h"
#include "items/AwardSubPageParam.h"
#include "shop/RechargePool.h"
#include "tables/ActivityTables.h"
#include "toolkit/BoxCommonItem.h"

namespace {
constexpr int kBoxes = ActivityCommonData::kLuckyBoxes, kSymbolsForABox = ActivityCommonData::kSymbolsForABox;
constexpr int kNotBought = 1317, kNotTaken = 1318, kNotLoaded = 1319;

// Symbols that bring silver, and a chest with every fifth.
class LuckySymbolTab : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override {
        constexpr int kHelp = 11;
        f_RegClickEvent({{"BtnLuckySymbol", &LuckySymbolTab::buy}, {"BtnHelp", CommonHelpParam{kHelp}}});
    }
    void f_Ask() override {
        data_.f_QueryLuckySymbolInfo(f_Told(&LuckySymbolTab::f_Show, Failed{tr(kNotLoaded)}));
    }
    // A missing next row gives 0, just like a free symbol, and f_Show labels both as free.
    int price() const {
        const auto next = data_.f_GetNextLuckySymbol();
        return next ? next->iBuyPrice : 0;
    }
    // The daily limit depends on the player's VIP level.
    static int mostToday() {
        return DataPool::m_RechargePool->f_GetCurLvVipPriValue(eVip_CallValuablesTimes);
    }
    static int silver() { return DataPool::m_UserData->f_GetProperty(eUserAttr_Money); }

    void f_Show() override {
        constexpr int kAtLeast = 1320;
        const auto level =
            tables::m_ActLuckyLevelConfigSC.f_GetSC(DataPool::m_UserData->f_GetProperty(eUserAttr_Level));
        const int bought = data_.ActLuckySymbolBuyTimes;
        f_SetText("GetMoneyHint", level ? tr(kAtLeast, level->iCoinCost) : "");
        f_SetText("BtnLuckySymbol",
                  price() > 0 ? fmt::format("Chiêu Tài  {} KNB", dotted(price())) : "Miễn Phí");
        f_SetReddot("BtnLuckySymbol", price() < 1);
        f_SetWhyNot("BtnLuckySymbol", whyNot());
        f_SetText("Times", fmt::format("Hôm nay: {}/{}", bought, mostToday()));
        // The cast keeps the fraction, which integer division would lose. The bar is full when the
        // last chest is reached: if there were 4 chests of 5 symbols, 6 bought would give 0.3.
        f_Set("SliderProgress", "value", static_cast<double>(bought) / (kBoxes * kSymbolsForABox));
        for (int box = 1; box <= kBoxes; ++box) {
            // Chests count from 1 in the data but from 0 in the widget names, so chest 1 is drawn
            // in Box0.
            const auto widget = fmt::format("Box{}", box - 1);
            f_ShowBox(*this, widget, EM_BoxType::Task, data_.f_GetLuckySymbolBox(box),
                      std::to_string(box * kSymbolsForABox));
            f_Set(widget, "at", static_cast<double>(box) / kBoxes);
            f_RegClickEvent(widget, &LuckySymbolTab::showBox, box);
        }
    }
    // Gives the reason why buying is impossible, or an empty text. The daily limit comes before
    // the price, so a player who has used it up isn't told to get more sycee. Below the highest
    // VIP level the text differs, since a higher level can still help.
    std::string whyNot() const {
        constexpr int kMoreForVips = 1310, kNoMore = 1311, kNoSycee = 1312;
        if (data_.ActLuckySymbolBuyTimes >= mostToday())
            return tr(DataPool::m_UserData->f_GetVipLv() < GameConst::VipLvMaxNuM ? kMoreForVips : kNoMore);
        return f_GetMoneyNum(eUserAttr_Sycee) < price() ? tr(kNoSycee) : "";
    }
    void buy() {
        // The silver is read now, before the request goes out, and handed on to bought. The gain
        // is the difference: 12000 before and 15500 after show 3500. This relies on the user data
        // being up to date when the answer is handled.
        data_.f_LuckySymbolInfo(f_Answer(&LuckySymbolTab::bought, Failed{tr(kNotBought)}, silver()));
    }
    void bought(int silverBefore) {
        constexpr int kGained = 1316;
        f_Show();
        Ui_Trip(tr(kGained, silver() - silverBefore));
    }

    static AwardList awardsOf(int box) {
        // The rows are keyed by the number of symbols, not by the chest: with 5 to a chest, chest
        // 2 is row 10. Without a row the list is empty.
        const auto row = tables::m_ActLuckySymbolSC.f_GetSC(box * kSymbolsForABox);
        return row ? f_GetAwardByColumns(row->aReward) : AwardList();
    }
    void showBox(int box) {
        constexpr int kTitle = 1315, kTaken = 1314;
        // A function rather than a value, so the page can ask again after the chest is taken. It
        // captures only the number and reads the shared data, so it doesn't depend on this tab.
        const auto state = [box] { return DataPool::m_ActivityCommonData->f_GetLuckySymbolBox(box); };
        if (state() == EM_AwardGetState::AlreadyGet) return Ui_Trip(tr(kTaken));
        f_OpenPage(AwardSubPageParam{state, tr(kTitle),
                                     fmt::format("Chiêu tài {} lần", box * kSymbolsForABox), awardsOf(box),
                                     f_Later<>(&LuckySymbolTab::takeBox, box)});
    }
    void takeBox(int box) {
        data_.f_LuckySymbolGet(box, f_Answer(&LuckySymbolTab::boxTaken, Failed{tr(kNotTaken)}, box));
    }
    void boxTaken(int box) {
        f_Show();
        f_OpenPage(GainAwardParam{awardsOf(box)});
    }

    ActivityCommonData& data_ = *DataPool::m_ActivityCommonData;
};

const ActivityTabOf<LuckySymbolTab> tab{{.type = EM_ActivityType::LuckySymbol,
                                         .name = 1281,
                                         .sprite = "Act_LuckySymbol",
                                         .reddot = EM_ReddotMsgType::LuckySymbolFree,
                                         .content = "LuckySymbolExample"}};
}  // namespace
