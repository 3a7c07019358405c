/*
 * Three choosers for setting up a patrol: the hero, the kind and the length. Each fills its cells
 * from table rows and hands the choice to the onChosen it was opened with, by the same steps: copy
 * the callback, close the page, call. What the choice leads to is up to the opener.
 */
#include "challenge/PatrolOnekeyData.h"
#include "challenge/PatrolParams.h"
#include "core/data/UserData.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/util/GameTools.h"
#include "heroes/CardPool.h"
#include "heroes/TeamPool.h"
#include "tables/HeroTables.h"

namespace {
constexpr int kHours = 932, kNeedsVip = 937, kHasVip = 938, kEvents = 939;

// Who can go on patrol: all heroes but the player himself.
class PatrolSelectCardPage : public PageWith<PatrolSelectCardParam> {
    void f_RegEvent() override { f_GetObject("CardParent")->scrollTo(0); }
    bool isPatroling(const CardDT& hero) const {
        // Both those whom the opener has set aside and those already out; they stay in the list,
        // but without the button.
        return f_Param().taken.contains(hero.iId) || f_GetPatrolingCards().contains(hero.iId);
    }
    void f_Show() override {
        constexpr int kPlayer = 1;
        std::vector<RowRef<CardDT>> heroes;
        for (const auto& hero : tables::m_CardSC.f_GetAll())
            if (hero.iCardType != kPlayer && f_GetGoodNum(EM_ResourceType::Card, hero.iId) > 0)
                heroes.push_back(&hero);
        std::ranges::sort(heroes, {}, [this](RowRef<CardDT> hero) {
            // false sorts before true: free heroes first, among them those in the team, then the
            // higher iImportant, and the id settles ties. A free team hero of importance 3 thus
            // stands before a free one of importance 5 outside the team.
            return std::tuple(isPatroling(*hero), !DataPool::m_TeamPool->f_CheckInTeamByKeyId(hero->iId),
                              -hero->iImportant, hero->iId);
        });
        f_Fill("CardParent", heroes, &PatrolSelectCardPage::showHero);
    }
    void showHero(UIPart& cell, const CardDT& hero) {
        cell.f_SetResource("Icon", {EM_ResourceType::Card, hero.iId, 1});
        cell.f_SetText("CardFragmentNum", fmt::format("[goldText]Mảnh đang có ：[-]{}",
                                                      f_GetGoodNum(EM_ResourceType::CardFragment, hero.iId)));
        cell.f_SetActive("BtnSelect", !isPatroling(hero));
        cell.f_SetActive("PatrolingTip", isPatroling(hero));
        cell.f_RegClickEvent("BtnSelect", &PatrolSelectCardPage::choose, hero.iId);
    }
    void choose(int hero) {
        // A copy, so that the call doesn't depend on the parameters of a closed page.
        const auto chosen = f_Param().onChosen;
        f_Close();
        chosen(hero);
    }
};

class PatrolSelectTypePage : public PageWith<PatrolSelectTypeParam> {
    void f_Show() override {
        std::vector types{1, 2, 3};
        // Also makes sure that showType finds a first row.
        std::erase_if(types, [](int type) { return f_GetPatrolTypeByType(type).empty(); });
        f_Fill("Items", types, &PatrolSelectTypePage::showType);
    }
    void showType(UIPart& cell, int type) {
        // The first row speaks for its whole kind in title, event interval and VIP level.
        const auto& row = *f_GetPatrolTypeByType(type).front();
        const bool hasVip = DataPool::m_UserData->f_GetVipLv() >= row.iNeedVip;
        cell.f_SetText("Title", row.szDes);
        // With iNeedVip 3, a player at 2 reads kNeedsVip and one at 3 reads kHasVip; below 1 no
        // level is mentioned.
        cell.f_SetText("Content", row.iNeedVip < 1
                                      ? tr(kEvents, row.iEventCD)
                                      : tr(hasVip ? kHasVip : kNeedsVip, row.iEventCD, row.iNeedVip));
        cell.f_RegClickEvent("Bg", &PatrolSelectTypePage::choose, type);
    }
    void choose(int type) {
        // The cell can be clicked whatever the VIP level, so the kind is checked here; when it is
        // refused, the page stays open for another choice.
        if (!f_CheckPatrolType(type)) return;
        const auto chosen = f_Param().onChosen;
        f_Close();
        chosen(type);
    }
};

class PatrolSelectTimePage : public PageWith<PatrolSelectTimeParam> {
    void f_Show() override {
        f_Fill("Items", f_GetPatrolTypeByType(f_Param().type), &PatrolSelectTimePage::showTime);
    }
    void showTime(UIPart& cell, const PatrolTypeDT& row) {
        cell.f_SetText("Title", tr(kHours, row.iTime));
        cell.f_SetText("Content", tr(kEvents, row.iEventCD));
        // Hands on the hours, not the row; only together with the type do they tell which patrol
        // was meant.
        cell.f_RegClickEvent("Bg", &PatrolSelectTimePage::choose, row.iTime);
    }
    void choose(int hours) {
        const auto chosen = f_Param().onChosen;
        f_Close();
        chosen(hours);
    }
};

const PageOf<PatrolSelectCardPage> cardPage(PatrolSelectCardParam::page);
const PageOf<PatrolSelectTypePage> typePage(PatrolSelectTypeParam::page);
const PageOf<PatrolSelectTimePage> timePage(PatrolSelectTimeParam::page);
}  // namespace
