/*
 * Shows the arena ladder and starts fights and sweeps from it. Ladder holds what two pages share:
 * it asks ArenaPool for the list, fills a row for each entry, scrolls to the player and asks again
 * when his rank changes. ArenaPageNew adds the sweep dialog, ArenaPage a choice before each fight.
 * During two steps of the guidance the player's own row is dressed up as a rival, whose name and
 * power go through local data to the page that shows the result.
 */
#include "battle/PageToFight.h"
#include "core/data/AwardTexts.h"
#include "core/data/CelebrationPool.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/res/AudioManager.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/WithList.h"
#include "core/util/GameTools.h"
#include "dungeon/GuidancePool.h"
#include "framework/util/zqMath.h"
#include "heroes/PageNames.h"
#include "heroes/TeamPool.h"
#include "pvp/ArenaPool.h"
#include "pvp/HandilyChallengePageParam.h"
#include "pvp/PageNames.h"
#include "pvp/RandName.h"
#include "pvp/RankText.h"
#include "shop/ShopMutiParam.h"
#include "social/GeneralPlayerPool.h"
#include "social/PlayerCard.h"
#include "tables/GeneralTables.h"
#include "toolkit/EnoughMoney.h"
#include "toolkit/GotoPage.h"
#include "toolkit/RoleLook.h"
#include "ui/OwnHead.h"

namespace {
constexpr int kCost = 743, kNoRank = 744, kNoAward = 745, kNotRead = 746, kIsYou = 747, kTooGood = 750,
              kNotFought = 752, kNotSwept = 753, kUsePills = 2179;
constexpr int kHelp = 14;  // HelpDataDT
constexpr int kVigor = GameConst::ArenaVigorCost, kPill = GameConst::VigorGoodId;

// Newcomers are led to fight somebody who isn't there: it is the player himself, under another name.
bool isLed() {
    constexpr int kFound = 2003, kFights = 2004;  // GuidanceDT
    const int step = DataPool::m_GuidancePool->iGuidanceID;
    return step == kFound || step == kFights;
}
std::string inventName() {
    // An odd main card picks the women's names, an even one the men's.
    const bool isWoman = DataPool::m_UserData->f_GetProperty(eUserAttr_MainCard) % 2;
    const auto name =
        f_InventName({&RandNameDT::szName1, isWoman ? &RandNameDT::szNameW : &RandNameDT::szNameM});
    // The name must not be empty, since an empty one means elsewhere that nobody is made up.
    return name.empty() ? "ggdd" : name;
}
// He stays the same until it is seen how the fight ended.
void disguise(PlayerTexts& texts, i32 power) {
    // Rows are filled again at every show, so name and power are drawn only while no name is
    // stored, and are stored together. With a power of 5000 and a draw of 300 he gets 4700.
    if (LocalDataTools::f_GetLocalData(kArenaFakePlayerName).empty()) {
        LocalDataTools::f_SetLocalData(kArenaFakePlayerName, inventName());
        LocalDataTools::f_SetLocalData(kArenaFakePlayerPower, power - zqMath::f_GetRand(1, 1001));
    }
    texts.name = LocalDataTools::f_GetLocalData(kArenaFakePlayerName);
    texts.power = f_GetPowerText(LocalDataTools::f_GetLocalData(kArenaFakePlayerPower));
}

bool isSelf(const ArenaPoolDT& entry) { return entry.iId == DataPool::m_UserData->m_iUserId; }

struct ArenaPageParam {
    static constexpr auto page = UIPageName::ArenaPageNew;
    bool isStale;  // the opponents have to be asked for
    // Opened without a parameter, the page counts as not stale and may use the list the pool
    // already holds.
    static ArenaPageParam f_From(const Value& given) { return {given.valueOr(false)}; }
};

// What both pages of the ladder do.
class Ladder : public WithList<PageToFight<ArenaPageParam>> {
protected:
    void f_CustomAwake() override {
        f_RegClickEvent({{"Btn_FameShop", &Ladder::f_OpenOver, PageCall(ShopMutiParam{eShopMuti_Reputation})},
                         {"Btn_Lineup", UIPageName::ClothArrayPage},
                         {"Btn_RankPage", &Ladder::showBest}});
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Vigor, eUserAttr_Fame});
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
    }
    void f_RegEvent() override {
        goTo_ = true;
        // look() compares with this, so it has to be set before the first tick or the page would
        // ask for the list needlessly.
        rank_ = pool_.m_iRank();
        f_Every(1, &Ladder::look);
        // Only queued here. The award page itself takes the record out of the pool.
        if (pool_.mBreakRankInfo) DataPool::m_CelebrationPool->f_Add(UIPageName::ArenaBreakAwardPage);
    }
    void f_Ask() override {
        if (f_Param().isStale || f_AsksAgain() || pool_.mArenaList().empty()) readLadder();
    }
    void f_Show() override {
        const int rank = pool_.m_iRank();
        const auto awards = f_GetArenaRankAward(rank);
        f_SetText("Label_MyRank", rank ? f_GetRankText(rank) : tr(kNoRank));
        f_SetResources("AwardGrid", awards);
        // The note about missing awards is for a ranked player only; without a rank, the rank
        // label says enough.
        f_SetText("RankAwardNull", rank && awards.empty() ? tr(kNoAward) : "");
        f_SetText("ArenaCostLabel", tr(kCost, kVigor));
        f_SetText("SelfPower", f_GetPowerText(DataPool::m_TeamPool->f_GetTotalBattlePower()));
        f_Fill("ArenaGrid", pool_.mArenaList(), &Ladder::f_ShowEntry);
        f_ShowEmptyTip("NotTold", pool_.mArenaList().empty());
        // goTo_ is cleared only once there are rows, so the scroll waits for the list. Later shows
        // then leave the player's own scrolling alone.
        if (!pool_.mArenaList().empty() && std::exchange(goTo_, false)) f_GoToSelf();
    }
    void f_GoToSelf() {
        constexpr int kBefore = 2;  // of those whom he can reach
        const auto& all = pool_.mArenaList();
        const auto own = std::ranges::find_if(all, isSelf);
        // Two rows stay visible above his own: at index 7 the list goes to 5, at index 1 to 0.
        if (own != all.end())
            f_GetObject("ArenaGrid")->scrollTo(std::max(0, static_cast<int>(own - all.begin()) - kBefore));
    }

    virtual void f_ShowEntry(UIPart& cell, const ArenaPoolDT& entry) {
        const auto player = DataPool::m_GeneralPlayerPool->f_GetPlayer(entry.iId);
        // While the guidance leads him, his own entry plays the rival: other name, power and
        // figure, no mark as himself, and a button to challenge.
        const bool isHimself = isSelf(entry), isDisguised = isHimself && isLed();
        auto texts = f_GetPlayerTexts(entry.iId);
        if (isDisguised) disguise(texts, player.m_UserExtra.iBattlePower);
        cell.f_Set("", "checked", isHimself);
        cell.f_Set("", "quality", int{player.m_UserView.uFrameId});
        cell.f_SetText("mRankLabel",
                       isHimself && !pool_.m_iRank() ? tr(kNoRank) : f_GetRankText(entry.m_iRank));
        cell.f_SetRole("Model", f_GetLookByCardId(isDisguised ? f_GetFakePlayerCard() : player.m_CardId()));
        cell.f_SetText("mNameLabel", texts.name);
        cell.f_SetText("mPowerLabel", texts.level + "  " + texts.power);
        cell.f_SetActive("mSelfTip", isHimself && !isDisguised);
        cell.f_SetActive("mChallengeBtn", !isHimself || isDisguised);
        cell.f_SetWhyNot("mChallengeBtn", pool_.f_CheckChallengeRankLimit(entry.m_iRank) ? tr(kTooGood) : "",
                         f_IsEnoughMoney(eUserAttr_Vigor, kVigor, false));
        cell.f_SetActive("mSweepBtn", !isHimself && f_IsBehind(entry));
        const bool hasPills = f_GetGoodNum(EM_ResourceType::Good, kPill) > 0;
        // A single pill is enough to keep the sweep button usable when vigor is short.
        cell.f_SetWhyNot("mSweepBtn", "", hasPills || f_IsEnoughMoney(eUserAttr_Vigor, kVigor, false));
        cell.f_RegClickEvent("mChallengeBtn", &Ladder::f_Challenge, entry);
        cell.f_RegClickEvent("mSweepBtn", &Ladder::f_Sweep, int{entry.m_iRank});
    }
    // Larger numbers are worse ranks: at rank 50 an entry of 80 is behind. Without a rank nobody
    // is.
    bool f_IsBehind(const ArenaPoolDT& entry) const {
        return pool_.m_iRank() && pool_.m_iRank() < entry.m_iRank;
    }
    virtual void f_Challenge(const ArenaPoolDT& rival) {
        if (!f_IsEnoughMoney(eUserAttr_Vigor, kVigor, true)) return;
        // For a real rival this is empty and overwrites any disguise left in local data; otherwise
        // the result page would show the wrong name.
        const auto madeUp =
            isSelf(rival) ? LocalDataTools::f_GetLocalData(kArenaFakePlayerName) : std::string();
        LocalDataTools::f_SetLocalData(kArenaFakePlayerName, madeUp);  // the result names whom he fought
        pool_.f_ArenaChallenge(rival, isSelf(rival), f_Fight(madeUp));
    }
    // His rank may have changed meanwhile, or by a fight whose answer was lost.
    void f_Refused(int result) override {
        Ui_Trip(f_GetFailure(result, tr(kNotFought, "")));
        f_AskAgain();
    }
    virtual void f_Sweep(int rank) = 0;

    ArenaPool& pool_ = *DataPool::m_ArenaPool;

private:
    void readLadder() {
        constexpr int kNotRenewed = 754;
        // Noted when asking, so that look() reacts only to changes after this request.
        rank_ = pool_.m_iRank();
        pool_.f_ArenaList(f_AnswerList(tr(kNotRenewed)).f_After({this, &Ladder::arrive}));
    }
    // Whoever has overtaken him has changed whom he can reach.
    void look() {
        const int rank = pool_.m_iRank();
        // The exchange stores the new rank at once, so one change, say from 50 to 53, asks for the
        // list once and not at each tick. While the page is leaving, rank_ stays untouched.
        if (!f_IsLeaving() && std::exchange(rank_, rank) != rank) f_AskAgain();
    }
    // He may stand elsewhere now.
    void arrive() { goTo_ = true; }
    void showBest() {
        // The rank page opens only when its list has been told; a failure gives a message instead.
        pool_.m_RankList(
            true, f_Told(&Ladder::f_OpenOver, Failed{tr(kNotRead)}, PageCall(UIPageName::ArenaRankPage)));
    }

    bool goTo_ = false;  // the list has yet to show where he is
    int rank_ = 0;       // his own, when it was told
};

// The ladder, on which whoever wins takes the other's rank.
class ArenaPageNew : public Ladder {
    void f_CustomAwake() override {
        Ladder::f_CustomAwake();
        f_RegClickEvent({{"Btn_Help", CommonHelpParam{kHelp}}, {"SpriteHead", &ArenaPageNew::findSelf}});
    }
    void f_RegEvent() override {
        // Forgets an earlier disguise before any row is filled, so each opening of the page may
        // invent a new rival.
        LocalDataTools::f_SetLocalData(kArenaFakePlayerName, "");
        f_PlayMusic(EM_MusicType::Arena);
        Ladder::f_RegEvent();
    }
    void f_Show() override {
        f_ShowOwnHead(*this, "SelfName");
        f_SetText("SelfLevel", fmt::format("Cấp {}", DataPool::m_UserData->f_GetProperty(eUserAttr_Level)));
        Ladder::f_Show();
    }
    void findSelf() {
        // Fills the rows again first, because isLed() is looked at only then and his row may now
        // have to be the rival.
        Ladder::f_Show();  // the guidance may have begun in between
        f_GoToSelf();
    }

    void f_Sweep(int rank) override {
        f_OpenPage(HandilyChallengePageParam{
            .mCostType = eUserAttr_Vigor,
            .mCostCountPerTime = kVigor,
            .mCheckDesc = tr(kUsePills),
            .mCalcCanChallengeTimes =
                [](int count, bool usesPills) {
                    // A pill missing from the table restores nothing, so pills then add no fights.
                    const auto pill = tables::m_BaseGoodsSC.f_GetSC(kPill);
                    const int each = pill ? pill->iEffectData : 0;
                    const auto pills = usesPills ? f_GetGoodNum(EM_ResourceType::Good, kPill) : i32();
                    // Whole fights only, and no more than count. If a fight cost 2, then 5 vigor
                    // and 3 pills of 10 each would give 35 / 2 = 17, and a count of 10 would stay
                    // 10.
                    return std::min(count, (f_GetMoneyNum(eUserAttr_Vigor) + pills * each) / kVigor);
                },
            .mHandilyChallengeCallback = f_Later<int, bool>(&ArenaPageNew::sweep, rank)});
    }
    void sweep(int rank, int times, bool usesPills) {
        pool_.f_ArenaSweep(rank, times, usesPills, f_Answer(&ArenaPageNew::showSweep, Failed{tr(kNotSwept)}));
    }
    void showSweep() { f_OpenPage(pool_.m_SweepRet()); }
};

// The same with a choice before each fight, and always five fights at once.
class ArenaPage : public Ladder {
    static constexpr int kFights = 5;

    void f_RegEvent() override {
        // 0 stands for no choice, so a rival picked at an earlier opening isn't fought at the
        // first press.
        chosen_ = 0;
        Ladder::f_RegEvent();
    }
    void f_Show() override {
        f_SetText("SelfName", DataPool::m_UserData->m_szRoleName);
        f_SetRole("RoleParent", f_GetLookByCardId(GameConst::PlayerRoleId));
        Ladder::f_Show();
    }
    void f_ShowEntry(UIPart& cell, const ArenaPoolDT& entry) override {
        // The shared row comes first, since the lines below replace some of what it sets.
        Ladder::f_ShowEntry(cell, entry);
        cell.f_Set("", "checked", entry.iId == chosen_);
        // Only those ahead can be challenged here, or anybody else if he has no rank. His own row
        // has no such button, even while the guidance leads him.
        cell.f_SetActive("mChallengeBtn", !f_IsBehind(entry) && !isSelf(entry));
        // Vigor for all five fights must be there; pills don't count for this button, unlike in
        // the shared row.
        cell.f_SetWhyNot("mSweepBtn", "", f_IsEnoughMoney(eUserAttr_Vigor, kFights * kVigor, false));
        if (isSelf(entry) && !pool_.m_iRank()) cell.f_SetText("mRankLabel", "Không nằm trong danh sách");
        cell.f_RegClickEvent(&ArenaPage::choose, entry);
    }
    void choose(const ArenaPoolDT& entry) {
        if (isSelf(entry)) return Ui_Trip(tr(kIsYou));
        chosen_ = entry.iId;
        // Shows everything again so that the mark moves from the old choice to the new one.
        f_Show();
    }
    void f_Challenge(const ArenaPoolDT& rival) override {
        // The first press on a rival only chooses him, the second one fights.
        rival.iId == chosen_ ? Ladder::f_Challenge(rival) : choose(rival);
    }
    void f_Sweep(int rank) override {
        if (f_IsEnoughMoney(eUserAttr_Vigor, kFights * kVigor, true))
            pool_.f_ArenaSweep(rank, kFights, true, f_Answer(&ArenaPage::showSweep, Failed{tr(kNotSwept)}));
    }
    void showSweep() { f_OpenPage(UIPageName::ArenaSweepPage); }

    std::int64_t chosen_ = 0;
};

const PageOf<ArenaPageNew> page(UIPageName::ArenaPageNew);
const PageOf<ArenaPage> earlierPage("ArenaPage");

// This way has no condition of its own, and it hands the answer on to the request for the list.
const WayOnAnswer way(
    UIPageName::ArenaPageNew, [] { return true; },
    [](SocketCallbackDT answer) { DataPool::m_ArenaPool->f_ArenaList(std::move(answer)); });
}  // namespace
