#include "tools/Novice.h"

#include <algorithm>
#include <regex>

#include "activities/TaskDailyPool.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "dungeon/GuidancePool.h"
#include "framework/ui/zqUIEventListener.h"
#include "tables/DungeonTables.h"
#include "tables/SCPool.h"
#include "tables/TaskTables.h"
#include "tools/Touch.h"
#include "ui/PageNames.h"

namespace {
constexpr int kNight = 8 * 3600;
constexpr int kFight = 5;  // energy
constexpr std::pair<std::string_view, std::string_view> kMaps[]{
    {DungeonChapterParam::page, "Chapters"}, {DungeonTollgatePageParam::page, "Tollgates"}};
// So often he touches the same thing, until something greater has changed.
constexpr int kPatience = 12, kVisits = 3;

int property(int attribute) { return DataPool::m_UserData->f_GetProperty(attribute); }

std::string placeOf(const SceneObject& widget) {
    std::string place = widget.name();
    for (auto above = widget.parent(); above; above = above->parent()) {
        place = above->name() + '/' + place;
        if (above->get<zqUIBase>()) break;
    }
    return place;
}
template <class Visit>
void visit(const SceneObject& above, const Visit& each) {
    for (const auto& child : above.children()) {
        if (!child->shown()) continue;
        if (child->get<zqUIEventListener>()) each(child);
        visit(*child, each);
    }
}

bool isGrey(const SceneObject& widget) {
    return (widget.has("grey") && widget.isOn("grey")) || (widget.has("enabled") && !widget.isOn("enabled"));
}
// What costs money of this world, or can't be undone.
bool isForOthers(const SceneObject& widget) {
    static const std::regex names(".*(Buy|Pay|Recharge).*");
    static const std::regex words("Mua.*|Nạp.*|.*KNB.*|Thoát.*|Đổi (Tên|Tướng).*|Hạ.*|Tặng Quà");
    return std::regex_match(widget.name(), names) ||
           (widget.has("text") && std::regex_match(widget.text(), words));
}

bool leadsAway(const SceneObject& widget) {
    static const std::regex words("Đến.*|Nơi.*|.*Cửa Hàng|Thống Kê");
    return widget.has("text") && std::regex_match(widget.text(), words);
}

Ref<SceneObject> widget(std::string_view path) { return SceneObject::root()->find(path); }
bool isOpen(std::string_view page) { return zqUIManage::GetInstance().f_CheckUIIsOpen(page); }
}  // namespace

Novice::Novice(StandIn& servers, std::function<void(double)> wait)
    : servers_(servers), wait_([this, wait = std::move(wait)](double seconds) {
          wait(seconds);
          story_.played += seconds;
      }) {}

bool Novice::touch(const Ref<SceneObject>& widget, double seconds) {
    if (!widget || !f_CanBeTouched(*widget)) return false;
    press(*widget, seconds);
    return true;
}
void Novice::press(const SceneObject& widget, double seconds) {
    const auto place = placeOf(widget);
    ++tried_[place];
    path_.push_back(place + (place.ends_with("Guidance")
                                 ? fmt::format(" {}", DataPool::m_GuidancePool->iGuidanceID)
                                 : ""));
    if (path_.size() > 30) path_.erase(path_.begin());
    f_Touch(f_GetCentre(widget));
    wait_(seconds);
    while (isOpen("WaitTipPage")) wait_(.1);
}
bool Novice::touch(std::string_view path, double seconds) { return touch(widget(path), seconds); }

void Novice::goOn() {
    if (const int level = property(eUserAttr_Level); level != level_) {
        level_ = level;
        tried_.clear();
    }
    if (isOpen("LoadingPage") || isOpen("WaitTipPage")) return wait_(.2);
    if (RuntimeValues::m_curScene == EM_Scene::BattleMain)
        uiMessages().f_Broadcast(UIMessageDef::UI_SHOWLASTTURN);
    if (isOpen("BattleFinishPage"))
        noteFight();
    else
        isNoted_ = false;
    if (touch("DialogPage/BtnSkip") || touch("ChooseAwardPage/Choose2", 3)) return;
    if (const auto hand = widget("CommonUI/Guidance"); hand && hand->active()) return press(*hand, .5);
    constexpr int kForHand = 20;
    if (DataPool::m_GuidancePool->IsEnter && ++waited_ < kForHand) return wait_(.2);
    waited_ = 0;

    const auto pages = zqUIManage::GetInstance().f_GetInView();
    if (pages.empty()) return wait_(.2);
    const auto& page = pages.back()->object();
    if (page.name() == UIPageName::MainMenu) return atHome(page);
    for (const auto& [name, map] : kMaps)
        if (page.name() == name) return fightOn(page, map);
    if (!touchWhatIsSuggested(page)) leave(page);
}

// What has a dot, then what is golden, then the other ways to do something here.
bool Novice::touchWhatIsSuggested(const SceneObject& page) {
    std::vector<Ref<SceneObject>> dotted, golden, others;
    visit(page, [&](const Ref<SceneObject>& widget) {
        if (isGrey(*widget) || isForOthers(*widget)) return;
        const auto style = widget->has("style") ? widget->text("style") : "";
        const bool isGolden = style == "gold";
        if (tried_[placeOf(*widget)] >= (isGolden ? kPatience : kVisits)) return;
        if (widget->has("dot") && widget->isOn("dot"))
            dotted.push_back(widget);
        else if (isGolden)
            golden.push_back(widget);
        else if (style == "jade" && !leadsAway(*widget))
            others.push_back(widget);
    });
    for (auto* some : {&dotted, &golden, &others})
        for (const auto& widget : *some) {
            if (!touch(widget)) continue;
            const auto place = placeOf(*widget);
            dot_ = some == &dotted && tried_[place] == 1 ? place : "";
            return true;
        }
    return false;
}

void Novice::leave(const SceneObject& page) {
    if (!dot_.empty()) ++inVain_["a dot at " + std::exchange(dot_, "")];
    static const std::regex out(".*(Back|Close|Exit|Return|Know|Cancel|Leave|Confirm|Btn1|Mask).*");
    std::vector<Ref<SceneObject>> ways;
    visit(page, [&](const Ref<SceneObject>& widget) {
        const bool isQuiet = widget->has("style") && widget->text("style") == "quiet";
        if (isQuiet || std::regex_match(widget->name(), out)) ways.push_back(widget);
    });
    std::ranges::stable_sort(ways, {},
                             [this](const auto& widget) { return tried_[placeOf(*widget)] / kPatience; });
    if (std::ranges::any_of(ways, [this](const auto& widget) { return touch(widget); })) return;
    constexpr Point kAnywhere{960, 540};
    path_.push_back("anywhere on " + page.name());
    f_Touch(kAnywhere);
    wait_(.5);
}

void Novice::atHome(const SceneObject& menu) {
    if (touch("MainTask/BtnTaskGet")) return;
    dot_.clear();
    if (touchWhatIsSuggested(menu) || followTask()) return;
    mustGrow_ = false;
    if (property(eUserAttr_Energy) < kFight) return sleep();
    touch("MainMenu/Btn_Dungeon");
}

// He is as often at the main line as that asks for by itself.
bool Novice::followTask() {
    const auto& tasks = *DataPool::m_TaskDailyPool;
    const auto* task = tables().m_TaskDailySC.f_GetSC(tasks.mMainTaskId);
    if (!task || task->iCondition == EM_DailyTaskCondition::MainTollgate) return false;
    if (task_ == task->iId && taskValue_ == tasks.mMainTaskValue && tried_.contains("the main task"))
        ++inVain_[fmt::format("main task {} {}", task->iId, task->szDesc)];
    task_ = task->iId;
    taskValue_ = tasks.mMainTaskValue;
    return ++tried_["the main task"] <= kVisits && touch("MainTask/BtnTaskGoto");
}

// From the map of all chapters down to the fight at the place where he stands. Who has lost there twice
// sweeps the one before it first.
void Novice::fightOn(const SceneObject& page, std::string_view map) {
    if (touchWhatIsSuggested(page)) return;
    const bool sweeps = story_.lostInRow > 1 && !hasSwept_;
    Ref<SceneObject> before;
    if (!mustGrow_ && property(eUserAttr_Energy) >= kFight)
        for (const auto& cell : page.find(map)->children()) {  // those in sight
            const auto place = cell->find("Place");
            if (!place) continue;
            if (!cell->isOn("current") && !place->isOn("current")) {
                before = place;
                continue;
            }
            if (!sweeps || page.name() == DungeonChapterParam::page || !before) {
                if (touch(place)) return;
            } else {
                hasSwept_ = true;
                if (touch(before) && touch("DungeonChallengePage/BtnSweep", 2)) return;
            }
        }
    if (mustGrow_ || !touch("DungeonTollgatePageNew/BtnNext")) leave(page);
}

void Novice::noteFight() {
    const auto& result = DataPool::m_DungeonPool->m_ChallengeFinishRet;
    if (!result || std::exchange(isNoted_, true)) return;
    const auto* tollgate = tables().m_DungeonTollgateSC.f_GetSC(result->tollgateId);
    if (!tollgate || tollgate->iDungeonChapter > 1000) return;
    ++story_.fights;
    if (result->starNum) return void(story_.lostInRow = 0);
    ++story_.lost;
    mustGrow_ = true;
    hasSwept_ = false;
    tried_.clear();
    if (++story_.lostInRow <= story_.worst) return;
    story_.worst = story_.lostInRow;
    story_.worstFoe = fmt::format("{} {}", tollgate->iId, tollgate->szTollgateName);
}

void Novice::sleep() {
    servers_.set(fmt::format("later={}", kNight));
    ++story_.nights;
    tried_.clear();
    wait_(5);
}
