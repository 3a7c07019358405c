/*
 * Shows two cards side by side and lets the player buy them or take their daily sycee. One table,
 * kCards, describes both, and the same code draws each by adding the card's suffix to the widget
 * names. What is bought and what can be taken comes from ActivityCommonData, refreshed by f_Ask
 * before f_Show draws. Buying only opens the recharge page, while taking sends a request from
 * here.
 */
#include "activities/ActivityCommonData.h"
#include "activities/ActivityTab.h"
#include "core/data/AwardTexts.h"
#include "shop/ShowVipParam.h"
#include "tables/GeneralTables.h"

namespace {
// Two cards that bring sycee each day, one for a month and one for good.
class MonthCardTab : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    struct Card {
        EM_MonthCardType type;
        // The suffix of this card's widgets: "25" turns BtnGetMonthCard into BtnGetMonthCard25.
        // The prefab needs each of these names for both cards.
        std::string_view widget;
        int name, gift, bonus;  // a text, a GameNameParamDT and a GameParamDT
    };
    // Static, so the addresses of the cards that f_Init hands to the click events stay valid.
    static constexpr std::array kCards{
        Card{Card25, "25", 2294, EM_GameNameParamType::MothCard25, EM_GameNameParamType::MonthCard},
        Card{Card50, "50", 2295, EM_GameNameParamType::MothCard50, EM_GameNameParamType::PerpetualCard}};

    void f_Init() override {
        for (const auto& card : kCards) {
            f_RegClickEvent(fmt::format("BtnGetMonthCard{}", card.widget), &MonthCardTab::take, &card);
            f_RegClickEvent(fmt::format("BtnBuyMonthCard{}", card.widget), &MonthCardTab::buy);
        }
    }
    void f_Ask() override {
        constexpr int kNotLoaded = 1362;
        data_.f_QueryMonthCard(f_Told(&MonthCardTab::f_Show, Failed{tr(kNotLoaded)}));
    }
    void f_Show() override {
        for (const auto& card : kCards) showCard(card);
        f_SetText("DaysAway", kDaysAway);
    }
    void showCard(const Card& card) {
        constexpr int kDays = 1359, kForGood = 1360, kToGet = 2248, kBonus = 2238;
        const auto widget = [&](std::string_view name) { return fmt::format("{}{}", name, card.widget); };
        const auto& state = data_.f_GetMonthCard(card.type);
        f_SetActive(widget("BtnBuyMonthCard"), data_.f_IsMonthCardOnSale(card.type));
        f_SetActive(widget("BtnGetMonthCard"), state.f_IsCanGet());
        // Bought but with nothing to take means that today's sycee has been collected. This is the
        // opposite of the take button for a bought card, so the two never show together.
        f_SetActive(widget("HasGetMonthCard"), state.f_IsBought() && !state.f_IsCanGet());
        // The permanent card is tested first, as it has no days to count. The other shows the days
        // left once bought, and before that the full length it would have.
        f_SetText(widget("LabelTime"), card.type == Card50  ? tr(kForGood)
                                       : state.f_IsBought() ? tr(kDays, state.remainDays)
                                                            : fmt::format("{} ngày", kMonthCardDays));
        f_SetText(widget("LabelSycee"), fmt::format("{} KNB mỗi ngày", dotted(f_GetSyceeADay(card.type))));

        const auto& bonus = GameTools::f_GetGameParam(card.bonus);
        // The parameters are in hundredths of a percent: 2000 reads +20%, and 1250 reads +12%
        // because the division drops the rest.
        auto advantages = fmt::format("{}+{}%", tr(kBonus), bonus.iParam1 / 100);
        // A card without an experience bonus has 0 here and gets no second line.
        if (bonus.iParam2) advantages += fmt::format("\nEXP [good]+{}%", bonus.iParam2 / 100);
        f_SetText(widget("LabelBonus"), advantages);
        // Before the purchase this names the card that has to be bought, afterwards it labels the
        // daily gift.
        f_SetText(widget("PayGive"), state.f_IsBought() ? "Quà mỗi ngày" : tr(kToGet, tr(card.name)));
        if (const auto gift = tables::m_GameNameParamSC.f_GetSC(card.gift))
            for (const auto& thing : f_GetAwardByString(gift->szParam1)) f_SetResource(widget("Gift"), thing);
    }
    void buy() { f_OpenOver(ShowVipParam{EM_ShowVipTab::Recharge}); }
    void take(const Card* card) {
        constexpr int kNotTaken = 1361;
        data_.f_GetMonthCardSycee(card->type, f_AnswerGains(Failed{tr(kNotTaken)}));
    }

    ActivityCommonData& data_ = *DataPool::m_ActivityCommonData;
};

const ActivityTabOf<MonthCardTab> tab{{.type = EM_ActivityType::MonthCard,
                                       .name = 1287,
                                       .sprite = "Act_MonthCard",
                                       .reddot = EM_ReddotMsgType::MonthCardGet,
                                       .content = "MonthCardExample"}};
}  // namespace
