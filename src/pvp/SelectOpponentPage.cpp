/*
 * Lets the player choose whom to raid for a treasure piece. search() asks the pool for robots,
 * meet() gives each an invented name and level and stores them in opponents_, and f_Show() draws
 * from that list. Names and levels are thus drawn once per search and stay the same however often
 * the page is redrawn. From a cell, grab() leads into a fight and grabFive() to a page of results;
 * both check the vigor again first.
 */
#include "battle/PageToFight.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "framework/util/zqMath.h"
#include "pvp/GrabTreasureParams.h"
#include "pvp/GrabTreasurePool.h"
#include "pvp/PageNames.h"
#include "pvp/RandName.h"
#include "pvp/RivalHeroes.h"
#include "shop/RechargePool.h"
#include "tables/EquipTables.h"
#include "tables/GeneralTables.h"
#include "toolkit/EnoughMoney.h"

namespace {
// A robot together with what is made up for it on this side.
struct Opponent {
    GrabTreasureRobotNode robot;
    std::string name;
    int level;
};

// The first two parts come from columns shared by both sexes, the third from szNameM or szNameW.
std::string randomName() {
    const bool isMan = zqMath::f_GetRand(0, 2) > 0;
    return f_InventName(
        {&RandNameDT::szName1, &RandNameDT::szName2, isMan ? &RandNameDT::szNameM : &RandNameDT::szNameW});
}

// Those who may have a piece that the player lacks. He fights one of them, once with a look at it or several
// times without.
class SelectOpponentPage : public PageToFight<SelectOpponentParam> {
    void f_CustomAwake() override {
        f_RegClickEvent("BtnChange", &SelectOpponentPage::search);
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
    }
    // An empty list is what makes f_Ask() search. While it is filled, f_Ask() leaves the opponents
    // already met as they are.
    void f_RegEvent() override { opponents_.clear(); }
    void f_Ask() override {
        if (opponents_.empty()) search();
    }
    // Also runs on BtnChange, whether or not the list is filled. The robots aren't handed to
    // meet(), which reads them from the pool.
    void search() {
        DataPool::m_GrabTreasurePool->f_RequestRobotInfo(
            f_Param().fragment->iId, f_Told(&SelectOpponentPage::meet, Failed{"Truy vấn thất bại！"}));
    }
    void meet() {
        constexpr int kAround = 3;  // levels
        // Without this a second search would add its robots to those of the first.
        opponents_.clear();
        // Levels lie around the player's own but not below 1: at level 2 a draw of -3 would give
        // -1, which becomes 1.
        for (const auto& robot : DataPool::m_GrabTreasurePool->robotInfoArray())
            opponents_.push_back({robot, randomName(),
                                  std::max<int>(1, DataPool::m_UserData->f_GetProperty(eUserAttr_Level) +
                                                       zqMath::f_GetRand(-kAround, kAround + 1))});
        // The list is a new one, so it is shown from its top again.
        f_GetObject("ItemParent")->scrollTo(0);
        f_Show();
    }

    void f_Show() override {
        constexpr auto kPiece = EM_ResourceType::TreasureFragment;
        const int piece = f_Param().fragment->iId;
        f_SetResource("Icon",
                      {kPiece, piece, f_GetGoodNum(kPiece, piece)});  // a lost answer may have brought it
        f_SetText("LabelVigorNow", fmt::format("{}/{}", DataPool::m_UserData->f_GetProperty(eUserAttr_Vigor),
                                               GameConst::VigorEcoverLimit));
        f_Fill("ItemParent", opponents_, &SelectOpponentPage::showOpponent);
    }
    void showOpponent(UIPart& cell, const Opponent& opponent) {
        const auto& [robot, name, level] = opponent;
        cell.f_SetText("LabelRobotName", name);
        cell.f_SetText("LabelRobotLevel", fmt::format("Cấp {}", level));
        cell.f_SetResources("RoleRoot", f_GetHeroesOf(name, robot.tempCardIDArray));
        // This holds for the moment of drawing only, which is why the click asks again through
        // hasVigor().
        const bool canPay = f_IsEnoughMoney(eUserAttr_Vigor, GrabTreasurePool::kVigor, false);
        cell.f_SetWhyNot("BtnGrab", "", canPay);
        cell.f_SetWhyNot("BtnFiveGrab", whyNotFive(), canPay);
        // grab() gets the whole opponent because the fight needs the invented name; for grabFive()
        // the robot is enough.
        cell.f_RegClickEvent({{"BtnGrab", &SelectOpponentPage::grab, opponent},
                              {"BtnFiveGrab", &SelectOpponentPage::grabFive, robot}});
    }

    bool hasVigor() { return f_IsEnoughMoney(eUserAttr_Vigor, GrabTreasurePool::kVigor, true); }
    void grab(const Opponent& opponent) {
        if (hasVigor())
            DataPool::m_GrabTreasurePool->f_GrabTreasure(f_Param().fragment->iId, opponent.robot,
                                                         f_Fight(opponent.name));
    }
    void grabFive(const GrabTreasureRobotNode& robot) {
        if (hasVigor())
            DataPool::m_GrabTreasurePool->f_GrabTreasureSweep(
                f_Param().fragment->iId, robot,
                f_Answer(&SelectOpponentPage::showResults, Failed{"Lệnh quét thất bại！"}));
    }
    void showResults() { f_OpenPage(UIPageName::GrabSweepResultPage); }

    void f_Refused(int result) override { Ui_Trip(f_GetFailure(result, "Lệnh đoạt bảo thất bại！")); }

    // Empty if five raids at once are open to him, otherwise the text that says when they will be.
    static std::string whyNotFive() {
        using enum EM_SysOpenLevel;
        const auto& vip = *DataPool::m_RechargePool;
        // Either is enough: the level that opens it, or a VIP privilege other than 0.
        if (f_GetIsOpensystem(GrabTreasureFiveLevel) || vip.f_GetCurLvVipPriValue(eVip_LootTreasure5Times))
            return {};
        const int level = f_GetSysOpenLevel(GrabTreasureFiveLevel);
        const int vipLevel = vip.f_GetVipLvLimit(eVip_LootTreasure5Times);
        // A vipLevel of 0 means that no VIP level can be named, so only the player level is. With
        // 30 and 4 the text names level 30 or VIP4, with 30 and 0 just level 30.
        return vipLevel ? fmt::format("Đoạt bảo 5 lần cấp {} hoặc VIP{} sẽ mở", level, vipLevel)
                        : fmt::format("Đoạt bảo 5 lần cấp {} sẽ mở", level);
    }

    std::vector<Opponent> opponents_;
};

const PageOf<SelectOpponentPage> page(SelectOpponentParam::page);
}  // namespace
