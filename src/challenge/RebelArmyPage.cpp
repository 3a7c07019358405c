/*
 * Shows the rebels in reach and lets the player attack them, compare ranks and take exploit
 * awards. The page and its three panels keep hardly any data of their own: they ask the
 * RebelArmyPool, then draw from its fields. An attack goes from ParticularsPanel to RebelArmyPage,
 * which checks the tokens and hands it to the pool. After a fight the page waits for a new list
 * before it offers the same rebel again or suggests sharing him.
 */
#include "battle/PageToFight.h"
#include "challenge/PageNames.h"
#include "challenge/RebelArmyPool.h"
#include "core/data/AwardTexts.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"
#include "core/res/AudioManager.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/ui/WithList.h"
#include "core/util/GameTools.h"
#include "core/util/LocalDataTools.h"
#include "dungeon/DungeonParams.h"
#include "heroes/PageNames.h"
#include "shop/ShopMutiParam.h"
#include "social/GeneralPlayerPool.h"
#include "social/PageNames.h"
#include "social/PlayerCard.h"
#include "tables/ChallengeTables.h"
#include "toolkit/AwardEntry.h"
#include "toolkit/EnoughMoney.h"
#include "toolkit/GotoPage.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr int kNoRank = 954, kRank = 955, kNothingToTake = 960, kTaken = 961, kNotTaken = 962, kFinder = 966,
              kGone = 969, kHp = 970, kOwnRank = 972, kNextRank = 973, kFeats = 974, kFled = 980,
              kHasFled = 981, kKilled = 984, kNoTokens = 988, kShared = 2153, kLittleHp = 2219;

// Rank 0 stands for no rank and gets a text of its own instead of a number.
std::string rankText(int rank) { return rank ? fmt::format("{}{}", tr(kRank), rank) : tr(kNoRank); }

// One rebel from near by, and the ways to attack him.
class ParticularsPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;
    // Refuses with a notice when the pool no longer has the rebel; discoverer_ then keeps its
    // former value.
    void open(std::int64_t discoverer) {
        if (!pool_.f_GetForId(discoverer)) return Ui_Trip(tr(kGone));
        discoverer_ = discoverer;
        // Kept outside the page, because showNextStep reads it after the fight to open the same
        // rebel again.
        LocalDataTools::f_SetLocalData(EM_LocalDataType::Long_LastRebelArmyId, discoverer);
        f_Open();
    }

private:
    void f_Init() override;
    // Drawing repeatedly keeps the time left, the health and the cost current, as the cost depends
    // on the hour.
    void f_RegEvent() override { f_Every(1, &ParticularsPanel::f_Show); }
    void f_Show() override {
        // Looked up anew at each drawing and not kept as a pointer, since a new list can delete
        // the rebel from the pool. The panel then closes itself.
        const auto* rebel = pool_.f_GetForId(discoverer_);
        if (!rebel) return f_Close();
        const i32 now = GameSocket::GetInstance().f_GetServerTime(), left = rebel->m_EndTime - now;
        // With hpPercent 25,000,000 of kFull 100,000,000 health is 0.25; if the most is 2,000,000,
        // hp becomes 500,000.
        const double health = static_cast<double>(rebel->hpPercent) / RebelPoolDT::kFull;
        const auto most = rebel->f_GetMostHp();
        const auto hp = static_cast<std::int64_t>(health * static_cast<double>(most));
        f_SetText("ArmyName", f_GetRebelName(rebel->m_iTempleteId, rebel->m_Color));
        f_SetRole("ArmyPos", f_GetLookByCardId(f_GetRebelLeader(rebel->m_iTempleteId)));
        f_SetText("Particulars_Lv", rebel->m_RevelLv);
        f_SetText("Particulars_Time", left > 0 ? GameTools::f_GetStringBySecond(left) : tr(kFled));
        // Health is given in units of 10,000, so 500,000 of 2,000,000 reads as 50 and 200. Less
        // than one unit would read as 0 although the rebel still stands, so the other text gets
        // the plain number.
        f_SetText("Particulars_Hp",
                  hp < 10000 ? tr(kLittleHp, hp, most / 10000) : tr(kHp, hp / 10000, most / 10000));
        f_Set("HpSlider", "value", health);
        const int tokens = DataPool::m_UserData->f_GetProperty(eUserAttr_CrusadeToken);
        f_SetText("CresadeNum", f_GetEnoughText(tokens > 0, fmt::format("{}/{}", tokens,
                                                                        GameConst::CrusadeTokenEcoverLimit)));
        f_SetText("Btn_Common", fmt::format("Đánh Thường ({})", f_GetCrusadeCost(false, now)));
        f_SetText("Btn_AllOut", fmt::format("Toàn Lực ({})", f_GetCrusadeCost(true, now)));
        // Time is tested first, so a rebel whose time is up counts as fled even if he was beaten.
        // With time left, f_IsThere can only fail for lack of health.
        const auto whyNot = left <= 0 ? tr(kHasFled) : rebel->f_IsThere() ? "" : tr(kKilled);
        f_SetWhyNot("Btn_Common", whyNot, tokens >= f_GetCrusadeCost(false, now));
        f_SetWhyNot("Btn_AllOut", whyNot, tokens >= f_GetCrusadeCost(true, now));
    }
    void attack(bool isAllOut);
    void getTokens() { f_GetMoreMoney(eUserAttr_CrusadeToken); }

    RebelArmyPool& pool_ = *DataPool::m_RebelArmyPool;
    std::int64_t discoverer_ = 0;
};

// Who is best today, and what a rank brings.
class RankPanel : public WithList<SubPanelBase> {
public:
    using WithList::WithList;

private:
    // The values index kTabs in f_Show, so both must keep the same order.
    enum Type { Exploit, Damage, Award };

    void f_Init() override {
        f_RegClickEvent({{"ExploitRank_Btn", &RankPanel::choose, Exploit},
                         {"DPSRank_Btn", &RankPanel::choose, Damage},
                         {"RankAwad_Btn", &RankPanel::choose, Award}});
    }
    void f_RegEvent() override { type_ = Exploit; }
    void f_Ask() override {
        // The award tab is drawn from a table alone and needs nothing from the server.
        if (type_ == Award) return;
        // Brings the player's own ranks, which showOwn reads from tRebelInit; the lists requested
        // next hold only the best players.
        pool_.f_CrusadeRebelInit();
        type_ == Damage ? pool_.f_CrusadeRebelDPSRank(f_AnswerList())
                        : pool_.f_CrusadeRebelExploitRank(f_AnswerList());
    }
    // Draws at once with what the pool already holds, so the tab changes without waiting for the
    // answer.
    void choose(Type type) {
        type_ = type;
        f_AskAgain();
        f_Show();
    }

    void f_Show() override {
        constexpr std::array kTabs{"ExploitRank_Btn", "DPSRank_Btn", "RankAwad_Btn"};
        f_GetObject(kTabs.at(type_))->setChecked(true);
        f_SetActive("RankList", type_ != Award);
        f_SetActive("RankAward", type_ == Award);
        // The award tab ends here: the list of players and the player's own rank belong to the
        // other two.
        if (type_ == Award)
            return f_Fill("RankAward", tables::m_RebelArmyRankAwardSC.f_GetAll(), &RankPanel::showBand);
        const auto& best = type_ == Damage ? pool_.m_BestByDamage : pool_.m_BestByExploit;
        std::vector<CrusadeRebelRankInfo> there;
        // Info has a fixed length, and places that nobody holds have userId 0. They are dropped so
        // that no empty cells appear and an empty list can show the tip.
        for (const auto& each : best.Info)
            if (each.userId) there.push_back(each);
        f_Fill("PlayerParent", there, &RankPanel::showPlayer);
        f_ShowEmptyTip("Nobody", there.empty());
        showOwn();
    }
    void showPlayer(UIPart& cell, const CrusadeRebelRankInfo& row) {
        f_ShowPlayer(cell, row.userId);
        // The same field carries exploit when the row comes from the exploit list.
        cell.f_SetText("RankProNum", f_CountToChineseStr(row.uDmg));
    }
    int brings(const RebelArmyRankAwardDT& band) const {
        return type_ == Damage ? band.iDmgNum : band.iExploitNum;
    }
    // Finds the first band whose iRankUp reaches the rank, which needs a table sorted from the
    // best rank down. If bands end at 1, 3 and 10, rank 3 falls into the second, and the next aim
    // is rank 1. Rank 0 matches no band: the award is 0 and the aim is the last band, 10.
    void showOwn() {
        const int rank = type_ == Damage ? pool_.tRebelInit.rankDmg : pool_.tRebelInit.rankExploit;
        const auto bands = tables::m_RebelArmyRankAwardSC.f_GetAll();
        const auto band =
            std::ranges::find_if(bands, [=](const auto& each) { return rank && each.iRankUp >= rank; });
        f_SetText("MyRank", tr(kOwnRank, rank ? std::to_string(rank) : "200+"));
        f_SetText("RankAwardNum", band == bands.end() ? 0 : brings(*band));
        // The first test guards band[-1]: the best band has none before it, and in an empty table
        // begin equals end. A better band that brings nothing in this ranking is not offered as an
        // aim.
        const bool hasNext = band != bands.begin() && brings(band[-1]) > 0;
        f_SetText("AimRank", hasNext ? tr(kNextRank, band[-1].iRankUp) : "");
        f_SetActive("RankAwardNum2", hasNext);
        if (hasNext) f_SetText("RankAwardNum2", brings(band[-1]));
    }
    void showBand(UIPart& cell, const RebelArmyRankAwardDT& band) {
        // A band of a single rank shows one number instead of a range such as 1-1.
        cell.f_SetText("Body1", band.iRankDown == band.iRankUp
                                    ? dotted(band.iRankUp)
                                    : fmt::format("{}-{}", band.iRankDown, band.iRankUp));
        cell.f_SetText("Body2", fmt::format("Công trạng: {}", tr(kFeats, band.iExploitNum)));
        cell.f_SetText("Body3", fmt::format("Sát thương: {}", tr(kFeats, band.iDmgNum)));
    }

    RebelArmyPool& pool_ = *DataPool::m_RebelArmyPool;
    Type type_ = Exploit;
};

// What the exploits of the day bring.
class RebelAwardPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override { f_RegClickEvent("OneKeyGet", &RebelAwardPanel::takeAll); }
    // The answer renews both the exploit and the award flags, from which f_GetExploitAward works
    // out the states.
    void f_Ask() override { pool_.f_CrusadeRebelInit(); }
    void f_Show() override {
        auto awards = pool_.f_GetExploitAward();
        // Looking only at the front relies on CanGet sorting before the other states. The sort is
        // stable, so awards of equal state stay in table order.
        std::ranges::stable_sort(awards, {}, &ExploitAward::iState);
        const bool canTake = !awards.empty() && awards.front().iState == EM_AwardGetState::CanGet;
        f_SetWhyNot("OneKeyGet", canTake ? "" : tr(kNothingToTake));
        f_Fill("AwaedItemParent", awards, &RebelAwardPanel::showAward);
    }
    void showAward(UIPart& cell, const ExploitAward& award) {
        const auto& row = *award.m_ExploitAwardDT;
        f_ShowAwardEntry(cell, {fmt::format("Đạt {} Công trạng", dotted(row.iRequirement)),
                                f_GetAwardByColumns({&row.award, 1}), award.iState, pool_.tRebelInit.uExploit,
                                row.iRequirement});
        // iIndex belongs to the award and not to its cell, so it still names the right award after
        // the sorting.
        cell.f_RegClickEvent("BtnGet", &RebelAwardPanel::take, award.iIndex);
    }
    // Index must be 1 or more here, because the pool reads 0 as a request for all awards.
    void take(int index) {
        pool_.f_CrusadeRebelExploitAward(index, f_Answer(&RebelAwardPanel::taken, Failed{tr(kNotTaken)}));
    }
    // Asks again so that the states are drawn from what the server now says.
    void taken() {
        Ui_Trip(tr(kTaken));
        f_AskAgain();
    }
    // Adds up the awards before the request goes out. Once they are marked as taken they are no
    // longer CanGet, and the list for the gain page could not be built from the pool.
    void takeAll() {
        AwardList all;
        for (const auto& award : pool_.f_GetExploitAward())
            if (award.iState == EM_AwardGetState::CanGet)
                for (const auto& thing : f_GetAwardByColumns({&award.m_ExploitAwardDT->award, 1}))
                    f_MergeAward(all, thing);
        pool_.f_CrusadeRebelExploitAward(0, f_Answer(&RebelAwardPanel::allTaken, Failed{tr(kNotTaken)}, all));
    }
    // Runs the same steps as for a single award first, then opens the page with the sum made in
    // takeAll.
    void allTaken(const AwardList& all) {
        taken();
        f_OpenPage(GainAwardParam{all});
    }

    RebelArmyPool& pool_ = *DataPool::m_RebelArmyPool;
};

struct RebelArmyParam {
    static constexpr auto page = UIPageName::RebelArmy;
    // True when the page is opened on the way back from a fight; without a given value it is
    // false.
    bool isAfterFight = false;
    static RebelArmyParam f_From(const Value& given) { return {given.valueOr(false)}; }
};

// The rebels that the player can attack: his own, and those that others have shared with him.
class RebelArmyPage : public PageToFight<RebelArmyParam> {
public:
    // Works out the cost again at the click, since the hour may have changed since the button was
    // drawn. Nothing is sent when the tokens do not suffice.
    void attack(const RebelPoolDT& rebel, bool isAllOut) {
        const int cost = f_GetCrusadeCost(isAllOut, GameSocket::GetInstance().f_GetServerTime());
        if (f_IsEnoughMoney(eUserAttr_CrusadeToken, cost, true))
            pool_.CR_CrusadeRebel(rebel.iId, isAllOut, f_Fight());
    }

private:
    void f_CustomAwake() override {
        constexpr int kHelp = 7;
        particulars_ = &f_GetObject("ParticularsPanel")->add<ParticularsPanel>(*this);
        // The lambdas below capture these references by reference, which binds them to the panels
        // themselves. They stay valid after this method returns, as long as the panels live.
        auto& rank = f_GetObject("Rank")->add<RankPanel>(*this);
        auto& awards = f_GetObject("RebelAward")->add<RebelAwardPanel>(*this);
        f_RegClickEvent(
            {{"Rebel_Help", CommonHelpParam{kHelp}},
             {"Btn_Embbatle", UIPageName::ClothArrayPage},
             {"Btn_Ranking", [&rank](UIPart&, SceneObject&) { rank.f_Open(); }},
             {"Btn_Exploit", [&awards](UIPart&, SceneObject&) { awards.f_Open(); }},
             {"Btn_ExploitShop", &RebelArmyPage::f_OpenOver, ShopMutiParam{eShopMuti_BattleFeatShop}},
             {"Btn_Invite", UIPageName::RecommendFriendPage},
             {"Rebel_GoToWay", &RebelArmyPage::search}});
        f_RegReddot("Btn_Exploit", {EM_ReddotMsgType::RebelArmyAward});
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_CrusadeToken, eUserAttr_Fame});
    }
    void f_RegEvent() override { f_PlayMusic(EM_MusicType::Arena); }
    void f_Ask() override {
        // Until onList runs, an empty list means that the answer is still due, not that there are
        // no rebels.
        isTold_ = false;
        // The flag is cleared as it is read. Later requests, such as the one after a refusal,
        // would otherwise offer the next step again.
        const bool isAfterFight = std::exchange(f_Param().isAfterFight, false);
        pool_.f_CrusadeRebelInit();
        // The flag travels with the callback, because the next step needs the new list to know
        // whether the rebel is still there.
        pool_.f_CrusadeRebelList(f_Later<>(&RebelArmyPage::onList, isAfterFight));
    }
    // Others may have been faster.
    void f_Refused(int result) override {
        // Lack of tokens says nothing about the rebel, so his panel stays open and the list is not
        // asked for again.
        if (result == eOR_ResLimit) return Ui_Trip(tr(kNoTokens));
        PageToFight::f_Refused(result);
        // After another refusal what the panel shows may be out of date, so it closes and the list
        // is fetched anew.
        particulars_->f_Close();
        f_AskAgain();
    }
    void onList(bool isAfterFight) {
        isTold_ = true;
        // Drawn before the next step, so that the panel and the question open over a current page.
        f_ShowAll();
        if (isAfterFight) showNextStep();
    }
    // A rebel who still stands can be attacked again, and by others.
    void showNextStep() {
        const auto& result = pool_.mRebelArmyFinish;
        // A won fight needs no next step, and without a result there is nothing to go by.
        if (!result || result->isWin) return;
        // The id was stored by ParticularsPanel::open. The default 0 means that none was stored,
        // and the test below then leaves the panel closed.
        const auto last = LocalDataTools::f_GetLocalDataIfNotExitSetData(
            EM_LocalDataType::Long_LastRebelArmyId, std::int64_t{0});
        if (last > 0) particulars_->open(last);
        // Attacking again is offered after each fight that was not won, but calling friends only
        // if the result allows it.
        if (!result->isCanShare) return;
        f_OpenPage(PopupMenuParams{.mTitle = "Phản Quân",
                                   .mContent = "Phản Quân vẫn còn sức. Gọi bạn hữu cùng thảo phạt?",
                                   .mBtn1Label = "Gọi Bạn Hữu",
                                   .mBtn1ClickHandle = f_Later<>(&RebelArmyPage::share),
                                   .mBtn2Label = "Để Sau"});
    }
    void share() { pool_.f_CrusadeRebelShare(f_Answer(&RebelArmyPage::shared)); }
    void shared() { Ui_Trip(tr(kShared)); }

    void f_Show() override {
        const auto& own = pool_.tRebelInit;
        f_SetText("ExploitLabel",
                  fmt::format("{} ({})", dotted(int{own.uExploit}), rankText(own.rankExploit)));
        f_SetText("DPSLabel", fmt::format("{} ({})", f_CountToChineseStr(own.maxDmg), rankText(own.rankDmg)));
        f_SetText("AbilityLabel", DataPool::m_UserData->f_GetProperty(eUserAttr_BattleFeat));
        const auto rebels = pool_.f_GetVisible();
        f_Fill("RebelArmyPos", rebels, &RebelArmyPage::showRebel);
        // Two objects tell the two kinds of empty list apart: no rebels at all, or no answer yet.
        // With rebels in the list both are hidden.
        f_SetActive("NoArmy", isTold_ && rebels.empty());
        f_SetActive("NotTold", !isTold_ && rebels.empty());
        f_SetRole("Scout", f_GetLookByCardId(GameConst::PlayerRoleId));
    }
    void showRebel(UIPart& cell, const RebelPoolDT& rebel) {
        cell.f_SetRole("Model", f_GetLookByCardId(f_GetRebelLeader(rebel.m_iTempleteId)));
        cell.f_Set("Rebel", "killed", rebel.hpPercent <= 0);
        cell.f_Set("HP", "value", static_cast<double>(rebel.hpPercent) / RebelPoolDT::kFull);
        cell.f_SetText("Name", f_GetRebelName(rebel.m_iTempleteId, rebel.m_Color));
        cell.f_SetText("Find", tr(kFinder, DataPool::m_GeneralPlayerPool->f_GetName(rebel.iId)));
        // The cell passes on the id and not the rebel, because the pool may have changed by the
        // time of the click.
        cell.f_RegClickEvent("Rebel", &RebelArmyPage::look, std::int64_t{rebel.iId});
    }
    // A beaten rebel only gives a notice. One who has vanished is passed on to open, which tells
    // the player so.
    void look(std::int64_t discoverer) {
        const auto* rebel = pool_.f_GetForId(discoverer);
        if (rebel && rebel->hpPercent <= 0) return Ui_Trip(tr(kKilled));
        particulars_->open(discoverer);
    }
    void search() { f_GotoPage(*this, DungeonChapterParam::page, eFight_DungeonMain); }

    RebelArmyPool& pool_ = *DataPool::m_RebelArmyPool;
    ParticularsPanel* particulars_ = nullptr;
    bool isTold_ = false;  // which rebels there are
};

void ParticularsPanel::f_Init() {
    f_RegClickEvent({{"CresadeAdd", &ParticularsPanel::getTokens},
                     {"Btn_Common", &ParticularsPanel::attack, false},
                     {"Btn_AllOut", &ParticularsPanel::attack, true}});
}
// Defined down here because the cast needs the complete RebelArmyPage. Casting to a reference
// throws if the panel sits on another page, so it must be added to this one. If the rebel has
// vanished meanwhile, nothing happens.
void ParticularsPanel::attack(bool isAllOut) {
    if (const auto* rebel = pool_.f_GetForId(discoverer_))
        dynamic_cast<RebelArmyPage&>(f_GetPage()).attack(*rebel, isAllOut);
}

const PageOf<RebelArmyPage> page(UIPageName::RebelArmy);
}  // namespace
