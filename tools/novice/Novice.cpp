/*
 * Plays the game through its own widgets. After comeIn, the caller repeats goOn, which looks at
 * the topmost page and makes one small move or waits. Touches go through press, which counts them
 * by place in tried_; when he gains by one, the counts of all steps in way_ since he was last at
 * home are dropped. So what brings nothing is soon passed over, until a new level, a defeat or a
 * night makes it worth another try. Fights are left to campaign_.
 */
#include "tools/novice/Novice.h"

#include <algorithm>
#include <regex>

#include "activities/TaskDailyPool.h"
#include "core/data/GameConst.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/ui/UIMessageDef.h"
#include "dungeon/GuidancePool.h"
#include "framework/ui/zqUIManage.h"
#include "heroes/TeamPool.h"
#include "items/BaseGoodsPool.h"
#include "tables/TaskTables.h"
#include "tools/Touch.h"
#include "tools/novice/Habit.h"
#include "ui/PageNames.h"

namespace {
// What he has, but for what comes back with time.
std::vector<std::int64_t> holdings() {
    // press compares the whole list, so spending counts as a change just as winning does, and so
    // does a new stack, which makes the list longer.
    std::vector<std::int64_t> sum;
    for (int kind = eUserAttr_Level; kind < eUserAttr_Vigor; ++kind) sum.push_back(f_GetOwn(kind));
    for (const auto* stack : DataPool::m_BaseGoodsPool->f_GetAll()) sum.push_back(stack->m_iNum);
    return sum;
}

Ref<SceneObject> widget(std::string_view path) { return SceneObject::root()->find(path); }
bool isOpen(std::string_view page) { return zqUIManage::GetInstance().f_CheckUIIsOpen(page); }
}  // namespace

Novice::Novice(StandIn& servers, std::function<void(double)> wait)
    : servers_(servers), wait_(std::move(wait)) {}

// With the function that sit passes in, frames run only in here, so a loop that waits for a page
// has to call this.
void Novice::wait(double seconds) {
    wait_(seconds);
    story_.played += seconds;
}

bool Novice::touch(const Ref<SceneObject>& widget, double seconds) {
    if (!widget || !widget->shown()) return false;
    if (!f_CanBeTouched(*widget)) {
        // Widgets may have moved since the last layout. It is done again at most once between two
        // presses, since many widgets are probed for one move.
        if (std::exchange(isLaidOut_, true)) return false;
        Application::instance().layOut();
        if (!f_CanBeTouched(*widget)) return false;
    }
    press(*widget, seconds);
    return true;
}
bool Novice::touch(std::string_view path, double seconds) { return touch(widget(path), seconds); }
// The count is read before press raises it, so times = 1 allows one touch until the count is
// dropped.
bool Novice::touchUnlessInVain(const Ref<SceneObject>& widget, int times) {
    return widget && tried(f_GetPlace(*widget)) < times && touch(widget);
}

void Novice::press(const SceneObject& widget, double seconds) {
    // Place and holdings are taken before the touch, which may close the page and change what he
    // has.
    const auto place = f_GetPlace(widget);
    const auto before = holdings();
    ++tried_[place];
    way_.push_back(place);
    isLaidOut_ = false;
    path_.push_back(place + (place.ends_with("Guidance")
                                 ? fmt::format(" {}", DataPool::m_GuidancePool->iGuidanceID)
                                 : ""));
    if (path_.size() > 30) path_.erase(path_.begin());
    Application::instance().touch(&widget);
    wait(seconds);
    while (isOpen("WaitTipPage")) wait(.1);
    const int power = DataPool::m_TeamPool->f_GetTotalBattlePower();
    // Only a new record counts. If strongest_ is 500 and a change of lineup brings 450, going back
    // to 500 is no growth, and swapping to and fro cannot keep him busy for ever.
    const bool isStronger = power > std::exchange(strongest_, std::max(strongest_, power));
    if (!isStronger && holdings() == before) return;
    for (const auto& step : way_) tried_.erase(step);  // it was worth going there
}

// This goes past press, so it is not counted in tried_. The point is taken once, so that the
// release meets the same spot even if the widget moves.
void Novice::hold(std::string_view path, double seconds) {
    const auto place = f_GetCentre(*widget(path));
    Application::instance().press(place);
    wait(seconds);
    Application::instance().release(place);
    wait(2);
}

// Matched by the end of the place, so "BtnFight" frees the button of that name on whichever page
// it stands.
void Novice::tryAgain(std::string_view widget) {
    std::erase_if(tried_, [widget](const auto& deed) { return deed.first.ends_with(widget); });
}

// A cell far down the list may not exist until one scrolls there. The result can still be null if
// it does not come.
Ref<SceneObject> Novice::showCell(const SceneObject& page, std::string_view list, int number) {
    const auto cells = page.find(list);
    const auto name = std::to_string(number);
    if (!cells->find(name)) {
        cells->scrollTo(number);
        wait(.2);
    }
    return cells->find(name);
}

void Novice::comeIn(std::string_view account) {
    while (!isOpen("LoginPage")) wait(.1);
    widget("SwichAccountPage/InUserName")->setText(account);
    widget("SwichAccountPage/InPsw")->setText("mật khẩu");
    while (path_.empty()) touch("SwichAccountPage/BtnLogin");
    // A known account gets to the main menu, a new one to the page for its role, where he waits
    // until the field holds a name and takes that.
    const auto hasName = [] {
        return isOpen("CreateRolePage") && !widget("CreateRolePage/InputRoleName")->text().empty();
    };
    while (!isOpen("MainMenu") && !hasName()) wait(.1);
    if (hasName()) touch("CreateRolePage/BtnBeginGame");
}

void Novice::goOn() {
    if (const int level = f_GetOwn(eUserAttr_Level); std::exchange(level_, level) != level) tryAgain();
    if (isOpen("LoadingPage") || isOpen("WaitTipPage")) return wait(.2);
    if (RuntimeValues::m_curScene == EM_Scene::BattleMain)
        uiMessages().f_Broadcast(UIMessageDef::UI_SHOWLASTTURN);
    // Before any touch, as the next one may close the page with the result.
    campaign_.watch();
    if (touch("DialogPage/BtnSkip") || touch("ChooseAwardPage/Choose2", 3)) return;
    if (const auto hand = widget("CommonUI/Guidance"); hand && hand->active()) return press(*hand, .5);
    constexpr int kForHand = 20;
    // While a lesson runs he waits for its hand up to 19 times, under four seconds in all, then
    // goes on without it.
    if (DataPool::m_GuidancePool->IsEnter && ++waited_ < kForHand) return wait(.2);
    waited_ = 0;

    const auto pages = zqUIManage::GetInstance().f_GetInView();
    if (pages.empty()) return wait(.2);
    const auto& page = pages.back()->object();
    if (page.name() == UIPageName::MainMenu) return atHome(page);
    // The first that finds something to do ends the move. The campaign comes last, so what a map
    // suggests is taken before the next fight.
    if (!takeAdvice(page) && !f_FollowHabit(*this, page) && !touchWhatIsSuggested(page) &&
        !campaign_.goOn(page))
        leave(page);
}

// Who has lost is told where he gets stronger, and goes there by turns, but first for what he lacks.
bool Novice::takeAdvice(const SceneObject& page) {
    static constexpr std::string_view kWays[]{"BtnLineupChange", "BtnEquipIntensify", "BtnCardIntensify",
                                              "BtnGetMoreCard", "BtnEasierFoes"};
    // After the first defeat this is BtnEquipIntensify, after the fifth BtnLineupChange again.
    const auto way = kWays[static_cast<std::size_t>(story_.lost) % std::size(kWays)];
    if (!page.find("LosePage")) return false;
    if (touchUnlessInVain(page.find("BtnGetSilver"), 1)) return true;
    if (!touch(page.find(way))) return false;
    // The defeat has set mustGrow_, which would turn him away from the map at once.
    if (way == "BtnEasierFoes") campaign_.setOut();
    return true;
}

// What has a dot, then what is golden or leads into a fight, then the other ways to do something here.
bool Novice::touchWhatIsSuggested(const SceneObject& page) {
    std::vector<Ref<SceneObject>> dotted, golden, others;
    for (const auto& widget : f_GetButtons(page)) {
        if (f_IsGrey(*widget) || f_IsForOthers(*widget)) continue;
        if (widget->has("checked") && widget->isOn("checked")) continue;  // he is there
        const auto style = widget->has("style") ? widget->text("style") : "";
        const bool isGolden = style == "gold" || style == "war", isDotted = f_HasDot(*widget);
        // Right after following a dot he may touch golden and dotted buttons however often he has
        // been there, to reach what the dot meant.
        const bool isLedTo = !dot_.empty() && (isGolden || isDotted);
        if (!isLedTo && tried_[f_GetPlace(*widget)] >= (isGolden ? kPatience : kVisits)) continue;
        if (isDotted)
            dotted.push_back(widget);
        else if (isGolden)
            golden.push_back(widget);
        else if (style == "jade" && !f_LeadsAway(*widget))
            others.push_back(widget);
    }
    for (auto* some : {&dotted, &golden, &others})
        for (const auto& widget : *some) {
            if (!touch(widget)) continue;
            const bool isFollowed = some == &dotted && widget && f_HasDot(*widget);
            // Remembered only if the dot is still lit after its first touch. If that touch brought
            // a gain, press has dropped the count, so it is not 1 and there is nothing to follow
            // up.
            dot_ = isFollowed && tried_[f_GetPlace(*widget)] == 1 ? f_GetPlace(*widget) : "";
            return true;
        }
    return false;
}

// A dot that has gone out kept its promise, though it may only have announced something.
void Novice::leave(const SceneObject& page) {
    const auto dot = std::exchange(dot_, "");
    const auto isStillThere = [&] {
        const auto there = dot.empty() ? nullptr : widget(dot);
        return there && there->shown() && f_HasDot(*there);
    };
    // A dot on this page can be checked only before he leaves; one that led here from elsewhere,
    // such as from the main menu, only once he is back there.
    const bool isOnThisPage = dot.starts_with(page.name() + '/');
    const bool isLeft = isOnThisPage && isStillThere();
    goOut(page);
    if (isLeft || isStillThere()) ++inVain_["a dot at " + dot];
}

void Novice::goOut(const SceneObject& page) {
    static const std::regex others("BtnHelp|(Btn)?Down|Arrow.*");
    static const std::regex out(".*(Back|Close|Exit|Return|Know|Cancel|Leave|Confirm|Btn1|Mask).*");
    auto ways = f_GetButtons(page);
    std::erase_if(ways, [](const auto& widget) {
        const bool isQuiet = widget->has("style") && widget->text("style") == "quiet";
        return std::regex_match(widget->name(), others) ||
               !(isQuiet || std::regex_match(widget->name(), out));
    });
    // Ways tried fewer than kPatience times come first, in the order of the page; one that does
    // not get him out falls behind the others.
    std::ranges::stable_sort(ways, {},
                             [this](const auto& widget) { return tried_[f_GetPlace(*widget)] / kPatience; });
    if (std::ranges::any_of(ways, [this](const auto& widget) { return touch(widget); })) return;
    constexpr Point kAnywhere{20, 540};  // beside a dialog, too
    path_.push_back("anywhere on " + page.name());
    f_Touch(kAnywhere);
    wait(.5);
}

void Novice::atHome(const SceneObject& menu) {
    if (touch("MainTask/BtnTaskGet")) return;
    // A new trip begins at home, so later gains must not clear the steps of the last one.
    dot_.clear();
    way_.clear();
    campaign_.leaveMap();
    if (touchWhatIsSuggested(menu) || followTask()) return;
    // Errands are counted under names of their own among the places. The count rises even if the
    // touch fails, so none can hold him up for long.
    if ((f_CanDraw(eNorAd) || f_CanDraw(eGenAd)) && ++tried_["heroes"] <= kVisits &&
        touch("MainMenu/BtnRecruitCard"))
        return;
    if (++tried_["recycling"] == 1 && touch("MainMenu/Btn_Recycling")) return;
    if (f_HasSilverToSpare() && ++tried_["spending"] <= kPatience && touch("MainMenu/BtnClothArray")) return;
    campaign_.setOut();
    constexpr int kTired = 60;  // who comes home so often without having grown
    if (++tried_["home"] > kTired) return sleep();
    // Short of energy, he tries to get more a few times, and sleeps once that is used up or the
    // button cannot be touched.
    if (!Campaign::f_HasEnergy() && (++tried_["more energy"] > kVisits || !touch("MainMenu/BtnAddEnergy")))
        return sleep();
    if (!touch("MainMenu/Btn_Dungeon")) leave(menu);  // the drawer over it
}

// Where he is to fight he goes by himself, and what he lacks may come overnight.
bool Novice::followTask() {
    using enum EM_DailyTaskCondition;
    const auto task = f_GetOpenTask();
    if (!task ||
        std::ranges::count(std::array{MainTollgate, EliteTollgate, LegendTollgate}, task->iCondition))
        return false;
    const bool needsVigor = task->iCondition == Arena || task->iCondition == TreasureSynthesis;
    if (needsVigor && f_GetOwn(eUserAttr_Vigor) < GameConst::ArenaVigorCost) return false;
    auto& tries = tried_["the main task"];
    if (tries >= kVisits) return false;
    const std::pair now{int{task->iId}, int{DataPool::m_TaskDailyPool->mMainTaskValue}};
    // A new task or a new value starts the reckoning afresh. If both are as they were on an
    // earlier night and he has already gone there since, it was in vain.
    if (std::exchange(task_, now) != now)
        taskNight_ = story_.nights;
    else if (tries && story_.nights > taskNight_)
        ++inVain_[fmt::format("main task {} {}", task->iId, task->szDesc)];
    ++tries;
    return touch("MainTask/BtnTaskGoto");
}

void Novice::sleep(int hours) {
    // The night passes on the servers' clock, 28800 seconds for eight hours, while played grows
    // only by the wait below.
    servers_.set(fmt::format("later={}", 3600 * hours));
    ++story_.nights;
    tryAgain();
    wait(5);
}
