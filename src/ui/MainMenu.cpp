/*
 * Builds the home screen from the menu entries and keeps it up to date. addDoor clones a widget
 * for an entry when the page awakes, showDoors refreshes them every second, and a click carries
 * the door's index to enter. Opening the menu and coming back to it both lead through arrive,
 * which asks for news and may enter one door by itself. What has to outlast the menu, such as the
 * last fight or which doors have asked, is kept in RuntimeValues. While the guidance pool says
 * IsEnter, doors that open themselves and the two reminders hold back.
 */
#include <set>
#include <vector>

#include "boot/GameNoticePool.h"
#include "challenge/PageNames.h"
#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/res/AudioManager.h"
#include "core/ui/CommonParams.h"
#include "core/ui/MenuEntry.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/GuidancePool.h"
#include "engine/MainLoop.h"
#include "engine/Movement.h"
#include "equipment/PageNames.h"
#include "framework/ui/zqUIManage.h"
#include "guild/PageNames.h"
#include "heroes/ClothArrayData.h"
#include "heroes/FightPowerWatch.h"
#include "heroes/LineUpParams.h"
#include "heroes/PageNames.h"
#include "heroes/TeamPool.h"
#include "shop/RechargePool.h"
#include "shop/ShopPageParam.h"
#include "shop/ShowVipParam.h"
#include "social/BroadcastPool.h"
#include "tables/GeneralTables.h"
#include "toolkit/EnoughMoney.h"
#include "toolkit/GetWayPageParam.h"
#include "toolkit/GotoPage.h"
#include "ui/BroadcastNoticePool.h"
#include "ui/HeroRing.h"
#include "ui/MainTaskPanel.h"
#include "ui/MarqueeLane.h"
#include "ui/OwnHead.h"
#include "ui/PageNames.h"

namespace {
constexpr int kReminder = 45, kUnsettledPays = 46, kSettleNow = 47, kTimeOut = 2254;

i32 property(int attribute) { return DataPool::m_UserData->f_GetProperty(attribute); }

// An entry without a page counts as built, since it works through its entered callback alone.
bool isBuilt(const MenuEntry& entry) {
    return !entry.page || zqUIManage::GetInstance().f_IsBuilt(entry.page.name);
}

// Being open and being shown go by separate levels. A built entry with shownFrom 10 and openFrom
// 20 is visible but grey from level 10 to 19.
bool isOpen(const MenuEntry& entry) { return isBuilt(entry) && property(eUserAttr_Level) >= entry.openFrom; }

bool isShown(const MenuEntry& entry) {
    return property(eUserAttr_Level) >= entry.shownFrom && (!entry.isShown || entry.isShown());
}

bool isWaiting(const MenuEntry& entry) {
    const auto& counts = *DataPool::m_ReddotMessagePool;
    return (entry.hasReddot && entry.hasReddot()) ||
           std::ranges::any_of(entry.reddots, [&](auto type) { return counts.f_GetNum(type) > 0; });
}

// Where a defeated player gets stronger, by EM_BattleLoseProcess. The elite are easier foes, unless he has
// lost to them.
PageCall pageToGrow(int way) {
    // The way is used as the index, so the order here must match EM_BattleLoseProcess. Silver and
    // easier foes are handled apart. Any other value outside these four makes at() throw.
    static constexpr std::array kPages{ShopPageParam::page, UIPageName::CardBagPage, UIPageName::EquipBagPage,
                                       LineUpPageParam::page};
    if (way == GetSilver) return GetWayPageParam{EM_ResourceType::Money, eUserAttr_Money};
    if (way != EasierFoes) return kPages.at(static_cast<std::size_t>(way));
    const bool isElite = f_GetIsOpensystem(EM_SysOpenLevel::DungeonEliteLevel) &&
                         RuntimeValues::m_CurBattleConfig.m_eBattleType != eFight_DungeonElite;
    return DungeonChapterParam{isElite ? eFight_DungeonElite : eFight_DungeonMain};
}

// The page that the last fight was begun on, or one of these.
PageCall pageAfter(const Battle2MenuProcessParam& fight) {
    using enum EM_Battle2MenuType;
    // An empty call means that there is nowhere to go on to. A lost battle needs its first
    // parameter, which picks the page to grow on. Types that aren't listed lead to the challenge
    // page.
    switch (fight.m_emType) {
        case None:
            return {};
        case Dungeon:
            return PageCall::f_ByName(DungeonChapterParam::page, fight);
        case CrusadeRebel:
            return PageCall::f_ByName(UIPageName::RebelArmy, true);
        case BattleLose:
            return pageToGrow(fight.m_Params.at(0));
        case LegionDungeon:
        case LegionBattle:
            return PageCall::f_ByName(UIPageName::LegionMenuPage, fight);
        default:
            return PageCall::f_ByName(UIPageName::ChallengeMenuPage, fight);
    }
}

// Where the player comes home to: who he is, his heroes, what to do next, and a door to everything else.
class MainMenu : public UIFramwork {
    struct Door {
        MenuEntry entry;
        Ref<SceneObject> widget;
    };

    void f_CustomAwake() override {
        _NeedCloseSound = false;
        // Due notices go ahead of broadcasts. The broadcast pool is asked only when no notice is
        // due, so none of its texts is taken without being shown.
        const auto news = [] {
            const auto notice = DataPool::m_BroadcastNoticePool->f_TakeDue();
            return notice.empty() ? DataPool::m_BroadcastPool->f_TakeNext() : notice;
        };
        f_AddPanel<HeroRing>("HeroRing");
        f_AddPanel<MainTaskPanel>("MainTask");
        f_AddPanel<MarqueeLane>("News", news);
        f_AddPanel<FightPowerWatch>("LabelBattleFeat");
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
        f_ShowOn(UIMessageDef::UI_UPDATE_MODELINFOR);
        for (const auto& entry : f_GetMenuEntries()) addDoor(entry);
        DataPool::m_ClosethArrayData->CheckAndCommitClothArray();
        f_RegClickEvent({{"BtnSprHead", UIPageName::UserInfoPage},
                         {"BtnAddEnergy", &MainMenu::getMore, eUserAttr_Energy},
                         {"BtnAddMoney", &MainMenu::getMore, eUserAttr_Money},
                         {"BtnAddSycee", &MainMenu::f_OpenOver, ShowVipParam{EM_ShowVipTab::Recharge}},
                         {"BtnAddCoin", &MainMenu::f_OpenOver, ShowVipParam{EM_ShowVipTab::RechargeCoin}},
                         {"Btn_Backpack", &MainMenu::ShowContent, "ObjBackpack"},
                         {"BtnBackpackClose", &MainMenu::HideContent, "ObjBackpack"},
                         {"BtnMore", &MainMenu::ShowContent, "MoreContent"},
                         {"BtnMoreContentClose", &MainMenu::HideContent, "MoreContent"}});
    }
    void f_RegEvent() override {
        // The scale belongs to the main loop, not to a page, so a speed set elsewhere would carry
        // over into the menu.
        MainLoop::instance().setTimeScale(1);
        AudioManager::GetInstance().f_PlayAudioMusic(EM_MusicType::MainBg);
        f_AddListener(UIMessageDef::UI_OpenGameNotice, &MainMenu::_ShowGameNotice);
        f_AddListener(UIMessageDef::UI_UnsettledPay_Tip, &MainMenu::f_TipUnsettledPay);
        f_AddListener(MessageDef::TheNextDay, &MainMenu::onNewDay, gameMessages());
        f_AddListener(UIMessageDef::UI_STARTGAME, &MainMenu::askForNews);  // after a lost connection
        // The countdown texts of the doors have to move on between two calls of f_Show.
        f_Every(1, &MainMenu::showDoors);
        // This comes before arrive and the two tips because they look at IsEnter of the same pool.
        DataPool::m_GuidancePool->f_Enter();
        arrive();
        if (RuntimeValues::m_LastFightIsTimeOut) f_After(0.8F, &MainMenu::f_TipTimeOut);
        f_TipUnsettledPay();
        f_Battle2MenuProcess();
    }
    void UI_UNHOLD(const Value& oData) override {
        UIFramwork::UI_UNHOLD(oData);
        arrive();
        backToWhatWasSought();
    }

    void addDoor(const MenuEntry& entry) {
        const auto grid = f_GetObject(entry.grid);
        // Without its grid an entry gets no door at all, so it is neither refreshed, asked for
        // news nor able to open itself.
        if (!grid) return;
        const auto widget = grid->find("Door")->clone(grid);
        // The clone needs its own name before the click is registered below, as the registration
        // goes by that name.
        widget->setName(entry.widget);
        widget->setText(entry.text);
        if (widget->has("sprite")) widget->setSprite(entry.sprite);
        // The size before push_back is the index this door is about to get. doors_ may therefore
        // only grow at its end: removing or sorting doors would send clicks to the wrong entry.
        f_RegClickEvent(entry.widget, &MainMenu::enter, static_cast<int>(doors_.size()));
        doors_.push_back({entry, widget});
    }
    // Which doors are there, which are closed, and behind which something waits.
    void showDoors() {
        if (!f_IsOpen()) return;
        std::set<std::string_view> waiting;
        // A dot needs a door that is shown, open and waiting. Its grid is noted as well, so that
        // the buttons of the backpack and of the further doors can carry a dot while their panels
        // are folded away.
        const auto show = [&](const MenuEntry& entry, SceneObject& widget) {
            const bool isThere = isShown(entry), hasDot = isThere && isOpen(entry) && isWaiting(entry);
            widget.setActive(isThere);
            widget.setGrey(!isOpen(entry));
            widget.set("dot", hasDot);
            if (entry.timer) widget.setText(entry.timer());
            if (hasDot) waiting.insert(entry.grid);
        };
        for (const auto& [entry, widget] : doors_) guarded(entry.widget, [&] { show(entry, *widget); });
        f_SetReddot("Btn_Backpack", waiting.contains(MenuGrid::Backpack));
        f_SetReddot("BtnMore", waiting.contains(MenuGrid::More));
    }
    // The refusals come first, so a closed door leaves the two panels as they are. After that the
    // entered callback runs before the page opens, and an entry without a page ends there. Doors
    // that arrive opens by itself take this way too.
    void enter(int door) {
        const auto& entry = doors_[static_cast<std::size_t>(door)].entry;
        if (!isBuilt(entry)) return void(f_OpenOver(entry.page));  // which tells him so
        if (property(eUserAttr_Level) < entry.openFrom) return Ui_Trip(tr(entry.closedText, entry.openFrom));
        for (const auto* panel : {"ObjBackpack", "MoreContent"}) f_SetActive(panel, false);
        if (entry.entered) entry.entered();
        if (!entry.page) return;
        if (entry.isDialog)
            f_OpenPage(entry.page);
        else
            f_GotoPage(*this, entry.page.name, entry.page.param);
    }
    void arrive() {
        askForNews();
        // News is asked for even during the guidance; only the offers wait.
        if (DataPool::m_GuidancePool->IsEnter) return;
        // The first fitting door in the order of the entries wins, so at most one opens per
        // arrival. opensItself is called last, after the checks of level and visibility, and is
        // thus not asked for a door the player couldn't enter.
        const auto offer = std::ranges::find_if(doors_, [](const Door& door) {
            const auto& entry = door.entry;
            return entry.opensItself && isShown(entry) && isOpen(entry) && entry.opensItself();
        });
        if (offer != doors_.end()) enter(static_cast<int>(offer - doors_.begin()));
    }
    void askForNews() {
        for (const auto& door : doors_) askFor(door.entry);
    }
    // Most doors ask once, and what they were told counts also when the menu is made anew after a fight.
    void askFor(const MenuEntry& entry) {
        const auto now = f_GetMoment();
        // Both levels must be reached: with 10 and 20, nothing is asked below 20. Returning before
        // the moment is noted matters, because otherwise a door would count as asked before the
        // player could use it.
        if (!entry.refresh || property(eUserAttr_Level) < std::max(entry.shownFrom, entry.openFrom)) return;
        // The exchange stands first so that the moment is noted for doors with countsDeeds too,
        // though these ask every time. The others ask only when the noted moment differs from the
        // present one.
        if (std::exchange(RuntimeValues::m_DoorsAsked[entry.widget], now) != now || entry.countsDeeds)
            guarded(entry.widget, entry.refresh);
    }
    // All players are told of it in the same second. So each asks at his leisure, first for what he sees.
    void onNewDay() {
        constexpr int kPause = 15;
        // Without this, askFor could take the doors for already asked.
        RuntimeValues::m_DoorsAsked.clear();
        // The user id spreads the players over 15 seconds. Id 1007 gives 2, so its first door asks
        // after 2 seconds, the next after 17, then 32. Doors in the two folded panels take the
        // later turns.
        auto after = DataPool::m_UserData->m_iUserId % kPause;
        const auto isHidden = [](const Door& door) {
            return door.entry.grid == MenuGrid::Backpack || door.entry.grid == MenuGrid::More;
        };
        for (const bool hidden : {false, true})
            for (const auto& door : doors_) {
                // Skipped doors don't use up a pause, since the delay grows only after a door was
                // scheduled.
                if (!door.entry.refresh || isHidden(door) != hidden) continue;
                f_After(static_cast<float>(after), &MainMenu::askFor, door.entry);
                after += kPause;
            }
    }
    void ShowContent(std::string_view panel) {
        f_SetActive(panel, true);
        Movement::scale(*f_GetObject(panel)->find("ContentRoot"), 0.5, 1,
                        {.seconds = 0.2, .curve = Curve::Overshoot});
    }
    // The panel stays active while it shrinks and is switched off at the end; doing that at once
    // would hide the movement. The name is copied into a string because the view might not last
    // until then.
    void HideContent(std::string_view panel) {
        Movement::scale(*f_GetObject(panel)->find("ContentRoot"), 1, 0.5, {.seconds = 0.1})
            .onFinish(f_Later<>(&MainMenu::f_SetActive, std::string(panel), false));
    }

    void getMore(int currency) { f_GetMoreMoney(currency); }
    void f_Show() override {
        const auto& user = *DataPool::m_UserData;
        f_ShowOwnHead(*this, "LabelName");
        f_SetText("LabelLevel", fmt::format("Cấp {}", property(eUserAttr_Level)));
        f_SetText("LabelVip", fmt::format("VIP {}", user.f_GetVipLv()));
        f_SetText("LabelBattleFeat", "⚔ " + dotted(DataPool::m_TeamPool->f_GetTotalBattlePower()));
        f_Set("SliderEx", "value", user.mExpPercent());
        // The share is a fraction, and the cast cuts off what is behind the point: 0.376 reads
        // 37%, and a level that is nearly full doesn't read 100% too early.
        f_SetText("SliderEx", fmt::format("{}%", static_cast<int>(user.mExpPercent() * 100)));
        f_SetText("BtnAddEnergy", property(eUserAttr_Energy));
        f_SetText("BtnAddMoney", f_CountToChineseStr(property(eUserAttr_Money)));
        f_SetText("BtnAddSycee", f_CountToChineseStr(property(eUserAttr_Sycee)));
        f_SetText("BtnAddCoin", f_CountToChineseStr(property(eUserAttr_Coin)));
        showNextSystem();
        showDoors();
    }
    void showNextSystem() {
        constexpr int kNever = 300;
        auto next = f_GetCurLevelOpenSystemDes().nextOpen;
        // Three things must hold: the row has a name, its level isn't the one for never, and the
        // menu's game parameter is not zero. Otherwise the strip is hidden and its texts are left
        // alone.
        const bool isShown =
            !next.name.empty() && next.level != kNever && GameTools::f_GetGameParam(eParam_Menu).iParam2;
        f_SetActive("TexBgKD", isShown);
        if (!isShown) return;
        // These are the great days of a player.
        constexpr int kAllPlaces = 2;
        if (next.level == kAllPlaces) next.sprite = "LineUpPage6", next.name = "Mở tất cả ô tướng";
        static constexpr std::tuple<EM_SysOpenLevel, std::string_view, std::string_view> kGreat[]{
            {EM_SysOpenLevel::BattleNum3Level, "Fast3", "Tốc độ chiến đấu x3"},
            {EM_SysOpenLevel::TariningLevel, "Icon_Tactical", "Mở Trận Pháp"},
            {EM_SysOpenLevel::EquipUpStar, "UpStar", "Mở Thăng Tinh"},
            {EM_SysOpenLevel::CrossServerBattle, "Icon_CrossServer", "Mở Đỉnh Phong"},
            {EM_SysOpenLevel::CardBattle, "Icon_CardBattle", "Mở Hội Võ"}};
        // The loop doesn't stop at a match, so the last system in the list wins when several share
        // the level. Levels without a match keep the name and picture of the table.
        for (const auto& [system, sprite, name] : kGreat)
            if (f_GetSysOpenLevel(system) == next.level) next.sprite = sprite, next.name = name;
        f_SetSprite("SpriNextLv2", next.sprite);
        f_SetText("LabelNextOpenTitle2", fmt::format("Cấp {}", next.level));
        f_SetText("LabelNextOpen2", next.name);
    }
    void _ShowGameNotice(const Value& notice) {
        f_OpenPage(PageCall::f_ByName(GameNoticeParam::page, notice));
    }
    void f_TipTimeOut() {
        // The flag is still set while this waits, so if the menu goes away before the next try,
        // opening it anew starts the tip again. It is cleared only right before the popup opens.
        if (DataPool::m_GuidancePool->IsEnter) return void(f_After(10, &MainMenu::f_TipTimeOut));
        RuntimeValues::m_LastFightIsTimeOut = false;
        f_OpenPage(
            PopupMenuParams{.mTitle = tr(kReminder), .mContent = tr(kTimeOut), .mBtn1Label = "Xác nhận"});
    }
    void f_TipUnsettledPay() {
        auto& payments = *DataPool::m_RechargePool;
        // With nothing unsettled, or with the processing under way, the tip ends without another
        // try. Only the guidance delays it by 10 seconds, and each try reads the list again, so
        // the number shown is the present one.
        if (payments.UnsettledPayList().empty() || payments.f_IsProcessing()) return;
        if (DataPool::m_GuidancePool->IsEnter) return void(f_After(10, &MainMenu::f_TipUnsettledPay));
        f_OpenPage(
            PopupMenuParams{.mTitle = tr(kReminder),
                            .mContent = tr(kUnsettledPays, payments.UnsettledPayList().size()),
                            .mBtn1Label = tr(kSettleNow),
                            .mBtn1ClickHandle = {&payments, &RechargePool::f_StartProcessUnsettledPay}});
    }
    // A fight is over: the player goes on where it began. Most pages there want to know how it was, and then
    // forget it themselves.
    void f_Battle2MenuProcess() {
        using enum EM_Battle2MenuType;
        auto& fight = RuntimeValues::m_Battle2MenuProcessParam;
        // The page must be worked out before the reset below, because fight refers to the stored
        // value itself and would be empty by then.
        const auto page = pageAfter(fight);
        if (fight.m_emType == Dungeon) DataPool::m_GuidancePool->f_ChangeGuidanceType(eGuidance_OutDungeon);
        // The pages for a lost battle and for the rebels aren't given the fight, so they can't
        // forget it. It is cleared here, or the next opening of the menu would lead there again.
        if (!page || fight.m_emType == BattleLose || fight.m_emType == CrusadeRebel) fight = {};
        if (page.name == GetWayPageParam::page) return f_OpenPage(page);
        if (page) f_OpenOver(page);
    }
    void backToWhatWasSought() {
        const auto& sought = RuntimeValues::mGetWayToBattleParam;
        static const std::map<EM_GetWayToBattle, std::string_view> kPages{
            {EM_GetWayToBattle::CardBag, UIPageName::CardBagPage},
            {EM_GetWayToBattle::EquipBag, UIPageName::EquipBagPage},
            {EM_GetWayToBattle::LineUpPage, LineUpPageParam::page}};
        const auto page = kPages.find(sought.em_GetWayToBattle);
        // Values that aren't in the map mean that nothing was sought. The page with the ways to
        // get it is opened only after the page beneath it could be opened.
        if (page == kPages.end() || !f_OpenOver(page->second)) return;
        f_OpenPage(GetWayPageParam{static_cast<EM_ResourceType>(sought.m_GetWayResourceType),
                                   sought.m_GetWayResourId});
    }

    std::vector<Door> doors_;
};

const PageOf<MainMenu> page(UIPageName::MainMenu);
}  // namespace
