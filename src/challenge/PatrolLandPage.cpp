/*
 * Shows one land, the player's own or a friend's, and lets him fight for it, send a hero, take the
 * awards or calm a riot. f_Show picks the panels by the land's state, while a timer refreshes the
 * countdowns between redraws. The buttons send requests through the shared patrol pool, and the
 * answers come back to methods of the page that redraw it or tell why it failed. What the player
 * is about to send is kept in choice_ until then. Two small result pages, for a battle and for
 * help given, are registered here too.
 */
#include "battle/PageToFight.h"
#include "challenge/PatrolOnekeyData.h"
#include "challenge/PatrolParams.h"
#include "core/data/AwardTexts.h"
#include "core/data/ModelLook.h"
#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "tables/ChallengeTables.h"
#include "tables/HeroTables.h"
#include "tables/SkillTables.h"
#include "toolkit/BattleFinish.h"
#include "toolkit/EnoughMoney.h"
#include "toolkit/FinishPage.h"
#include "toolkit/RoleLook.h"

namespace {
// Text numbers for tr(), some of which take values to fill in; kNoResult goes to BattleFinish
// instead.
constexpr int kNobody = 872, kPower = 879, kNotFought = 882, kReady = 883, kHeroesThere = 884,
              kThingsThere = 885, kBegun = 887, kNotBegun = 888, kNextEvent = 889, kOver = 890,
              kNotOver = 892, kNotTaken = 893, kNoRiot = 895, kNoHelpsLeft = 896, kNotEnded = 897,
              kNoResult = 2138;
using enum PatrolLandState;

// A land from near by: to be conquered, to be patrolled, or where a hero is on his way.
class PatrolLandPage : public PageToFight<PatrolLandParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnChallenge", &PatrolLandPage::challenge},
                         {"BtnSelectCard", &PatrolLandPage::selectCard},
                         {"BtnChangeCard", &PatrolLandPage::selectCard},
                         {"BtnBeginPatrol", &PatrolLandPage::begin},
                         {"BtnGetAward", &PatrolLandPage::take},
                         {"BtnPacifyRiot", &PatrolLandPage::pacify}});
        f_RegInputEvent("BtnSelectType", InputEvent::Change, &PatrolLandPage::chooseType);
        f_RegInputEvent("BtnSelectTime", InputEvent::Change, &PatrolLandPage::chooseTime);
        f_ShowOn(UIMessageDef::UI_PATROLEVENT_UPDATE);
    }
    void f_RegEvent() override {
        // Has to happen before f_Show, which reads choice_ without asking whether it is filled.
        choice_.emplace(land());
        f_Every(0.5F, &PatrolLandPage::showTimes);
    }

    bool isOwn() const { return f_Param().userId == DataPool::m_UserData->m_iUserId; }
    // Looked up anew on each call, so that the page follows the pool's updates instead of holding
    // on to an old node.
    const PatrolLandNode& land() const { return pool_.f_Get(f_Param().userId).f_GetLand(f_Param().landId); }

    void f_Show() override {
        const auto state = land().m_State;
        // Somebody else's land is worth a look only while a hero is on patrol there; in any other
        // state the page closes itself.
        if (!isOwn() && state != Patroling) return leave();
        f_SetText("LandName", land().m_Template->szName);
        f_SetActive("CanAttackPanel", state == CanAttack);
        f_SetActive("CanPatrolPanel", state == CanPatrol);
        f_SetActive("PatrolingPanel", land().m_bHasHero());
        f_SetActive("BtnChallenge", state == CanAttack);
        f_SetActive("BtnSelectCard", state == CanPatrol && !choice_->cardId);
        f_SetActive("BtnChangeCard", state == CanPatrol && choice_->cardId);
        f_SetActive("BtnBeginPatrol", state == CanPatrol && choice_->cardId);
        showTimes();
        // Guard and hero share RoleParent and RoleName, so a land still to be conquered must stop
        // here, or showHero would overwrite its guard.
        if (state == CanAttack) return showGuard();
        // Once a hero is out or just back, the land's own card counts and no longer the one chosen
        // on this page.
        showHero(land().m_bHasHero() ? int{land().cardId} : choice_->cardId);
        land().m_bHasHero() ? showEvents() : showChoice();
    }
    // A friend's hero has come home while the player was looking.
    void leave() {
        f_Close();
        Ui_Trip(tr(kNobody));
    }
    void showGuard() {
        const auto& row = *land().m_Template;
        const auto guard = tables::m_RoleModelSC.f_GetSC(row.iModelId);
        f_SetRole("RoleParent", f_GetLookByModelId(row.iModelId));
        f_SetText("RoleName", guard ? guard->szName : "");
        f_SetText("LandDesc", row.szDesc);
        f_SetText("Power", tr(kPower, row.iPower));
        f_SetResources("AttackAwardGrid", f_GetAwardByString(row.szPassAward));
    }
    static std::string heroName(int card) {
        const auto hero = tables::m_CardSC.f_GetSC(card);
        return hero ? f_GetImporentForName(hero->iImportant, hero->szName) : "";
    }
    void showHero(int card) {
        f_SetRole("RoleParent", card ? f_GetLookByCardId(card) : RoleLook{});
        f_SetText("RoleName", heroName(card));
    }

    // ---- Before the patrol

    void showChoice() {
        // Not null as long as the table has a row of the usual type, which PatrolOnekeyData falls
        // back to.
        const auto& type = *choice_->patrolTypeDt;
        const auto& row = *land().m_Template;
        const int hero = choice_->cardId;
        f_SetActive("Choice", hero != 0);
        f_SetText("CanPatrolRoleDesc", hero
                                           ? tr(kReady, heroName(hero))
                                           : "Chọn một tướng đi tuần. Tướng sẽ mang về mảnh của chính mình.");
        f_ShowPatrolChoice(*this, *choice_);
        f_SetPrice(*this, "PatrolCost", type.iCoinId, type.iCoinNum);
        f_SetWhyNot("BtnBeginPatrol", "", f_IsEnoughMoney(type.iCoinId, type.iCoinNum, false));

        auto things = f_GetAwardByString(row.szPatrolAwardShow);
        AwardList heroes;
        if (hero) {
            // The chosen hero's own fragments lead the list with the least number this patrol type
            // brings. An entry already there for him is erased first, so he isn't shown twice;
            // doing it after the insert would use an iterator that may be invalid by then.
            const auto own = f_FindAward(things, EM_ResourceType::CardFragment, hero);
            if (own != things.end()) things.erase(own);
            things.insert(things.begin(), {EM_ResourceType::CardFragment, hero, type.iMinFragment});
        } else {
            const auto isHero = [](const ResourceCommonDT& thing) {
                return thing.mResourceType == EM_ResourceType::Card ||
                       thing.mResourceType == EM_ResourceType::CardFragment;
            };
            // Without a hero, cards and fragments move to a grid of their own. They are copied
            // before they are erased, since afterwards they would be lost.
            std::ranges::copy_if(things, std::back_inserter(heroes), isHero);
            std::erase_if(things, isHero);
        }
        // With a hero chosen, heroes stays empty and this part is hidden.
        f_SetActive("NullCard", !heroes.empty());
        f_SetText("NullCardAwardTitle", tr(kHeroesThere, row.szName));
        f_SetResources("NullCardAwardGrid", heroes);
        f_SetText("AwardTitle", hero ? "Phần thưởng tuần tra" : tr(kThingsThere, row.szName));
        f_SetResources("CanPatrolAwardGrid", things);
    }
    void chooseType() {
        // The widget counts from 0 and types from 1, so index 1 means type 2. No hours are passed,
        // which leads to the longest patrol of the new type.
        choice_->f_ChooseType(static_cast<int>(f_GetObject("BtnSelectType")->number("index")) + 1);
        // Needed even if the VIP level was too low: the choice stayed as it was, and redrawing
        // puts the widget back to it.
        f_Show();
    }
    void chooseTime() {
        choice_->f_ChooseTime(static_cast<int>(f_GetObject("BtnSelectTime")->number("index")));
        f_Show();
    }
    // The set of heroes already taken is empty here, as just one land is being planned.
    void selectCard() { f_OpenPage(PatrolSelectCardParam{{}, f_Later<int>(&PatrolLandPage::onCard)}); }
    void onCard(int card) {
        choice_->cardId = card;
        f_Show();
    }
    void begin() {
        const auto& type = *choice_->patrolTypeDt;
        // Asked again at the click, because the button's state dates from the last redraw.
        if (!f_IsEnoughMoney(type.iCoinId, type.iCoinNum, true)) return;
        pool_.f_PatrolBegin(land().landId, choice_->cardId, type.iId,
                            f_Answer(&PatrolLandPage::begun, Failed{tr(kNotBegun)}));
    }
    void begun() {
        Ui_Trip(tr(kBegun));
        f_Show();
    }
    void challenge() { pool_.f_PatrolChallenge(land().landId, f_Fight()); }
    void f_Refused(int result) override { Ui_Trip(f_GetFailure(result, tr(kNotFought))); }

    // ---- On the way

    void showTimes() {
        // The owner sees the button during the whole patrol, but it is blocked until the state is
        // GetAward. Helping is for visitors alone, and just while there is a riot.
        f_SetActive("BtnGetAward", isOwn() && land().m_bHasHero());
        f_SetActive("BtnPacifyRiot", !isOwn() && land().m_bIsRiot());
        f_SetWhyNot("BtnPacifyRiot",
                    *pool_.m_iPacifyTimes < PatrolPool::m_iPacifyTimesLimit ? "" : tr(kNoHelpsLeft));
        if (!land().m_bHasHero()) return;
        const int left = land().m_iEndTime() - GameSocket::GetInstance().f_GetServerTime();
        const auto type = land().m_PatrolTypeTemplate();
        // Without an end time, left would be a huge negative number. It also drops below 0 when
        // the time is up but the pool still says Patroling.
        const bool isGoing = land().m_iEndTime() && left >= 0 && type;
        // Events are counted back from the end of the patrol. With 3725 seconds left and iEventCD
        // at 10, 3725 % 600 = 125, shown as 2 and 5. The max keeps an interval of 0 from dividing
        // by zero.
        const int event = isGoing ? left % std::max(type->iEventCD * 60, 1) : 0;
        // When the time has run out and GetAward hasn't arrived yet, neither text fits and the
        // line stays empty.
        f_SetText("PatrolTimeShow", isGoing ? fmt::format("Thời gian tuần tra còn lại: [good]{}[-]",
                                                          GameTools::f_GetStringBySecond(left))
                                    : land().m_State == GetAward ? tr(kOver, heroName(land().cardId))
                                                                 : "");
        f_SetText("EventCDTimeShow", isGoing ? tr(kNextEvent, event / 60, event % 60) : "");
        f_SetWhyNot("BtnGetAward", land().m_State == GetAward ? "" : tr(kNotOver));
    }
    // Sums up the events of the patrol; those without an award, such as a friend's help, are
    // passed over.
    AwardList awards() const {
        AwardList all;
        for (const auto& event : land().m_EventList)
            if (const auto award = event.awardDt()) f_MergeAward(all, *award);
        return all;
    }
    void showEvents() {
        std::string lines;
        for (const auto& event : land().m_EventList)
            lines += (lines.empty() ? "" : "\n") + land().m_szEventDesc(event);
        f_SetText("EventDesc", lines);
        f_SetResources("PatrolingAwardGrid", awards());
    }
    void take() {
        // The awards are summed up now and travel with the request, since the events may be
        // cleared by the time the answer is here.
        pool_.f_PatrolAward(land().landId, f_Answer(&PatrolLandPage::taken, Failed{tr(kNotTaken)}, awards()));
    }
    void taken(const AwardList& all) {
        f_OpenPage(GainAwardParam{all});
        // While the award was waiting, the hero counted as being on patrol and a choice would have
        // dropped him. Made anew, it can offer him again.
        choice_.emplace(land());
        f_Show();
    }
    void pacify() {
        // The riot may have ended since the button was drawn.
        if (!land().m_bIsRiot()) return Ui_Trip(tr(kNoRiot));
        pool_.f_PatrolPacify(f_Param().userId, land().landId,
                             f_Answer(&PatrolLandPage::pacified, &PatrolLandPage::notPacified));
    }
    // Mostly somebody else was faster.
    void notPacified(int result) {
        // No answer at all is reported as an error of its own; any real refusal is told as the
        // riot not having been ended.
        Ui_Trip(f_IsUnanswered(result) ? f_GetError(result) : tr(kNotEnded));
        // Fetches the friend's lands again, as the ones shown here are probably out of date.
        pool_.f_PatrolInit(f_Param().userId, {});
    }
    void pacified() {
        f_Show();
        f_OpenPage("PatrolPacifyAwardPage");
    }

    PatrolPool& pool_ = *DataPool::m_PatrolPool;
    // Empty until f_RegEvent, because a choice can't be made without a land.
    std::optional<PatrolOnekeyData> choice_;
};

// Whether the player has conquered a land, and what that has brought.
class PatrolBattleFinishPage : public FinishPage {
    void f_Show() override {
        // value() throws without a result. The BattleFinish entry below opens this page just when
        // there is one.
        const bool isWin = DataPool::m_PatrolPool->m_bIsWin.value();
        f_ShowResult(isWin);
        const auto land = tables::m_PatrolLandSC.f_GetSC(RuntimeValues::m_CurBattleConfig.m_iTollgateId);
        // A defeat shows nothing beyond the result itself.
        if (!isWin || !land) return;
        f_SetText("Land", fmt::format("Đã chiếm {}", land->szName));
        f_SetResources("WinAwardGrid", f_GetAwardByString(land->szPassAward));
    }
};

// Thanks for the help against a riot.
class PatrolPacifyAwardPage : public UIFramwork {
    static constexpr int ShowModeId = 13071;
    static constexpr std::string_view ShowAwardStr = "1;7;5";

    // Model and award are fixed for display; nothing is read from the pool or granted here.
    void f_Show() override {
        f_SetRole("RoleParent", f_GetLookByModelId(ShowModeId));
        f_SetResources("AwardGrid", f_GetAwardByString(ShowAwardStr));
    }
};

const PageOf<PatrolLandPage> page(PatrolLandParam::page);
const PageOf<PatrolPacifyAwardPage> pacifyPage("PatrolPacifyAwardPage");
const PageOf<PatrolBattleFinishPage> finishPage("PatrolBattleFinishPage", UIPlace::Battle);
// Tests whether there is a result, not whether it is a victory, so a lost fight opens the page
// too. Without a result the call is empty.
const BattleFinish finish({eFight_Patrol}, kNoResult, [] {
    return DataPool::m_PatrolPool->m_bIsWin ? PageCall("PatrolBattleFinishPage") : PageCall();
});
}  // namespace
