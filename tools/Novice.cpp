/*
 * Plays the game by itself, one small step per call of goOn(): it looks at the topmost page, picks
 * one thing to touch and waits for the effect. Touches made through press() are counted in tried_,
 * and limits on these counts turn him away from what brings nothing; when he owns more or is
 * stronger, the steps since he was last at home are forgiven. From the main menu he collects,
 * follows the main task, grows and then fights, and noteFight() turns a defeat into a power he
 * must reach first. When nothing is left to do, sleep() moves the servers' clock on and the counts
 * start afresh.
 */
#include "tools/Novice.h"

#include <algorithm>
#include <regex>

#include "activities/TaskDailyPool.h"
#include "challenge/PageNames.h"
#include "challenge/PatrolParams.h"
#include "core/data/GameConst.h"
#include "core/data/Quality.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "dungeon/GuidancePool.h"
#include "equipment/EquipPool.h"
#include "equipment/EquipTools.h"
#include "framework/ui/zqUIEventListener.h"
#include "framework/util/BaseTools.h"
#include "heroes/CardBox.h"
#include "heroes/CardPool.h"
#include "heroes/LineUpParams.h"
#include "heroes/TeamPool.h"
#include "heroes/TeamRedPoint.h"
#include "items/BaseGoodsPool.h"
#include "items/PageNames.h"
#include "items/SelectAwardParam.h"
#include "pvp/GrabTreasureParams.h"
#include "shop/ShopPageParam.h"
#include "tables/DungeonTables.h"
#include "tables/SCPool.h"
#include "tables/TaskTables.h"
#include "toolkit/GetWayPageParam.h"
#include "toolkit/RoleLook.h"
#include "tools/Touch.h"
#include "ui/PageNames.h"

using namespace std::string_view_literals;

namespace {
constexpr int kNight = 8 * 3600;
constexpr int kFight = 10;  // energy that a fight takes at most
constexpr int kDraw = 280;  // sycee
constexpr std::pair<std::string_view, std::string_view> kMaps[]{
    {DungeonChapterParam::page, "Chapters"}, {DungeonTollgatePageParam::page, "Tollgates"}};
// So often he touches the same thing in vain, until something greater has changed.
constexpr int kPatience = 3, kVisits = 2;
// After a defeat: before he grows by what they bring, and before he fights there again at the latest.
constexpr int kSweeps = 4, kMostSweeps = 60;
constexpr int kLessons = 20;  // that make somebody or something better
constexpr auto kWearBest = "BtnEquipOneKey"sv;

int property(int attribute) { return DataPool::m_UserData->f_GetProperty(attribute); }

// The path from the nearest page above down to the widget, such as Page/Box/Button, or from the
// root if there is no page. It is the key in tried_, and leave() uses it to find a dotted widget
// again, so it depends on names and not on objects.
std::string placeOf(const SceneObject& widget) {
    std::string place = widget.name();
    for (auto above = widget.parent(); above; above = above->parent()) {
        place = above->name() + '/' + place;
        if (above->get<zqUIBase>()) break;
    }
    return place;
}
// Parents come before their children, in the order of the scene. A hidden object is skipped with
// everything below it.
template <class Visit>
void visit(const SceneObject& above, const Visit& each) {
    for (const auto& child : above.children()) {
        if (!child->shown()) continue;
        if (child->get<zqUIEventListener>()) each(child);
        visit(*child, each);
    }
}

// A dot is either a state of the widget itself or a child named Dot that is shown.
bool hasDot(const SceneObject& widget) {
    const auto dot = widget.find("Dot");
    return (widget.has("dot") && widget.isOn("dot")) || (dot && dot->shown());
}

bool isGrey(const SceneObject& widget) {
    return (widget.has("grey") && widget.isOn("grey")) || (widget.has("enabled") && !widget.isOn("enabled"));
}
// What costs money of this world, can't be undone, or changes a piece for a weaker one. What the game sells
// for its own he buys where he was sent for it.
bool isForOthers(const SceneObject& widget) {
    // The patterns must match the whole name or text, hence the .* around the words.
    static const std::regex names(".*(Buy|Pay|Recharge).*|Chage");
    static const std::regex words("Mua.*|Nạp.*|.*KNB.*|Thoát.*|Đổi (Tên|Tướng).*|Hạ.*|Tặng Quà");
    // The two excepted names are tested first, so neither their name nor a text such as "Mua" can
    // rule them out.
    return widget.name() != "BtnConfirmBuy" && !(widget.name() == "BtnBuy" && hasDot(widget)) &&
           (std::regex_match(widget.name(), names) ||
            (widget.has("text") && std::regex_match(widget.text(), words)));
}

bool leadsAway(const SceneObject& widget) {
    static const std::regex words("Đến.*|Nơi.*|.*Cửa Hàng|Thống Kê");
    return widget.has("text") && std::regex_match(widget.text(), words);
}

// What he has, but for what comes back with time.
std::vector<std::int64_t> holdings() {
    // press() compares two such lists. A stack that appears or runs out changes the length, so
    // that counts as a change as well.
    std::vector<std::int64_t> sum;
    for (int kind = eUserAttr_Level; kind < eUserAttr_Vigor; ++kind) sum.push_back(property(kind));
    for (const auto* stack : DataPool::m_BaseGoodsPool->f_GetAll()) sum.push_back(stack->m_iNum);
    return sum;
}

int stockOf(int goods) { return DataPool::m_BaseGoodsPool->f_GetHaveNumByTemplate(goods); }
// Heroes of a high kind are for sycee, too. Who has some keeps it for what they need, unless he has plenty.
bool canDraw(int token) {
    const auto isPlain = [](const auto* hero) {
        return !hero->f_IsRole() && hero->m_CardDT()->iImportant < EM_Important::Oragen;
    };
    // With a plain hero in the team 280 sycee are enough, otherwise he wants 840. A token in stock
    // is used in either case, and only the general one can be replaced by sycee.
    const int enough = std::ranges::any_of(DataPool::m_TeamPool->f_GetHeroes(), isPlain) ? kDraw : 3 * kDraw;
    return stockOf(token) > 0 || (token == GameConst::GeneralToken && property(eUserAttr_Sycee) >= enough);
}

// He could take his next step with stones that the shop sells.
bool lacksStones(const CardPoolDT& hero) {
    constexpr int kPrice = 50;
    const auto* next = hero.f_GetNextEvolve();
    // Stones must be the one thing missing: the level is reached and the step takes no further
    // cards, since buying stones wouldn't help with those.
    return next && hero.m_iLv >= next->iNeedLv && !next->iNeedCardNum &&
           stockOf(GameConst::EvolvePill) < next->iEvolvePill && property(eUserAttr_Sycee) >= kPrice;
}

// The main task, until he has done it.
const TaskDailyDT* openTask() {
    const auto& tasks = *DataPool::m_TaskDailyPool;
    const auto* task = tables().m_TaskDailySC.f_GetSC(tasks.mMainTaskId);
    // Null both when there is no such task and when it is fulfilled, so callers need a single
    // check.
    return task && tasks.mMainTaskValue < task->iConditionParam ? task : nullptr;
}

Ref<SceneObject> widget(std::string_view path) { return SceneObject::root()->find(path); }
bool isOpen(std::string_view page) { return zqUIManage::GetInstance().f_CheckUIIsOpen(page); }
}  // namespace

Novice::Novice(StandIn& servers, std::function<void(double)> wait)
    : servers_(servers), wait_([this, wait = std::move(wait)](double seconds) {
          // Waiting done through wait_ also adds to the time played, so the rest of the class
          // shouldn't go round it.
          wait(seconds);
          story_.played += seconds;
      }) {}

// Returns false without counting a try if the widget is missing, hidden or out of reach, so
// callers can chain alternatives with ||.
bool Novice::touch(const Ref<SceneObject>& widget, double seconds) {
    if (!widget || !widget->shown()) return false;
    if (!f_CanBeTouched(*widget)) {
        // A widget that can't be touched gets one fresh layout. After that further misses return
        // at once, until press() clears the flag.
        if (std::exchange(isLaidOut_, true)) return false;
        Application::instance().layOut();
        if (!f_CanBeTouched(*widget)) return false;
    }
    press(*widget, seconds);
    return true;
}
void Novice::press(const SceneObject& widget, double seconds) {
    const auto place = placeOf(widget);
    // Taken before the touch, as the comparison below needs the state without its effect.
    const auto before = holdings();
    ++tried_[place];
    way_.push_back(place);
    isLaidOut_ = false;
    // The guiding hand has the same place in each lesson, so the lesson's id is added to tell the
    // steps apart in the trail.
    path_.push_back(place + (place.ends_with("Guidance")
                                 ? fmt::format(" {}", DataPool::m_GuidancePool->iGuidanceID)
                                 : ""));
    if (path_.size() > 30) path_.erase(path_.begin());
    f_Touch(f_GetCentre(widget));
    // The wait tip is waited out as well, so that the comparison sees what the server's answer has
    // changed.
    wait_(seconds);
    while (isOpen("WaitTipPage")) wait_(.1);
    const int power = DataPool::m_TeamPool->f_GetTotalBattlePower();
    // The exchange returns the old maximum, so he counts as stronger only above his best so far.
    // With a best of 1000, falling to 900 and rising to 950 is no progress.
    const bool isStronger = power > std::exchange(strongest_, std::max(strongest_, power));
    if (!isStronger && holdings() == before) return;
    // This covers the whole way since atHome() last cleared it, not just the final touch. Counters
    // with made-up names, such as "refining", are not places and stay as they are.
    for (const auto& step : way_) tried_.erase(step);  // it was worth going there
}
bool Novice::touch(std::string_view path, double seconds) { return touch(widget(path), seconds); }

void Novice::goOn() {
    // A new level may open what was locked before, so everything is worth another try.
    if (const int level = property(eUserAttr_Level); level != level_) {
        level_ = level;
        tried_.clear();
    }
    if (isOpen("LoadingPage") || isOpen("WaitTipPage")) return wait_(.2);
    if (RuntimeValues::m_curScene == EM_Scene::BattleMain)
        uiMessages().f_Broadcast(UIMessageDef::UI_SHOWLASTTURN);
    // The result page stays open over several steps. isNoted_ makes the fight count once and is
    // reset when the page has gone.
    if (isOpen("BattleFinishPage"))
        noteFight();
    else
        isNoted_ = false;
    if (touch("DialogPage/BtnSkip") || touch("ChooseAwardPage/Choose2", 3)) return;
    if (touch("RunningManBuffAddPage/Plate") && touch("RunningManBuffAddPage/BtnChallenge")) return;
    // Goes to press() directly, without asking whether the hand itself can be touched: what
    // matters is the point at its centre.
    if (const auto hand = widget("CommonUI/Guidance"); hand && hand->active()) return press(*hand, .5);
    constexpr int kForHand = 20;
    // A lesson has begun but its hand isn't there yet. He waits 19 steps of 0.2 seconds, and at
    // the twentieth acts on his own, so a lesson without a hand can't hold him for good.
    if (DataPool::m_GuidancePool->IsEnter && ++waited_ < kForHand) return wait_(.2);
    waited_ = 0;

    // The last page in view is the one on top.
    const auto pages = zqUIManage::GetInstance().f_GetInView();
    if (pages.empty()) return wait_(.2);
    const auto& page = pages.back()->object();
    if (page.name() == UIPageName::MainMenu) return atHome(page);
    for (const auto& [name, map] : kMaps)
        if (page.name() == name) return fightOn(page, map);
    // Leaving is the last resort, when neither his own ideas nor the page's hints led to a touch.
    if (!useHead(page) && !touchWhatIsSuggested(page)) leave(page);
}

// What any player sees, though no dot shows it.
bool Novice::useHead(const SceneObject& page) {
    static constexpr std::array kStronger{"BtnLineupChange", "BtnEquipIntensify", "BtnCardIntensify",
                                          "BtnGetMoreCard"};
    // Takes turns among the four by the number of defeats: the first defeat leads to index 1, the
    // fourth back to index 0. If that button can't be touched, the rest of the method gets its
    // chance.
    if (page.find("LosePage") &&
        touch(page.find(kStronger[static_cast<std::size_t>(story_.lost) % kStronger.size()])))
        return true;
    // The order is the priority, and one success ends the step. The next call begins again with
    // standBy(), which sees the changed team.
    if (page.name() == LineUpPageParam::page)
        return standBy(page) || replaceWeakest(page) || dressAll(page) || trainAll(page) || refine(page);
    if (page.name() == CardBox::page && trainHero(page)) return true;
    if (page.name() == SelectCardParam::page) return chooseHero(page);
    if (page.name() == GetWayPageParam::page) return goToShop(page);
    if (page.name() == UIPageName::Recycle) return recycle(page);
    // The choice changes with the number of fights, from case 0 to case 4, and has to be
    // confirmed.
    if (page.name() == SelectAwardParam::page)
        return touch(page.find(fmt::format("{}/Case", story_.fights % 5))) && touch(page.find("SucBtn"));
    if (page.name() == GrabTreasureParam::page) return seekPiece(page);
    if (page.name() == PatrolPageParam::page && touchFoe(page, "Lands", "Place")) return true;
    if (page.name() == UIPageName::RebelArmy && touchFoe(page, "RebelArmyPos", "Rebel")) return true;
    // What a treasure shall eat is chosen before it is fed.
    if (const auto food = page.find("Intensify_AutoAdd");
        food && tried_[placeOf(*food)] < kVisits && touch(food))
        return true;
    return drawHero(page);
}

bool Novice::standBy(const SceneObject& page) {
    if (!page.find("Reinforcements")->shown() || !DataPool::m_CardPool->f_CheckHasCardLeft()) return false;
    const auto& heroes = DataPool::m_TeamPool->m_ReinforceCardId();
    // An id of 0 marks an empty place. The first one that is empty and already open is filled, one
    // per step.
    for (std::size_t place = 0; place < heroes.size(); ++place)
        if (!heroes[place] && CheckForceItemIsOpen(static_cast<int>(place)))
            return touch(page.find(fmt::format("StandBy/{}", place)));
    return false;
}

// Heroes of a better colour than those in the lineup.
bool Novice::replaceWeakest(const SceneObject& page) {
    const auto qualityOf = [](const CardPoolDT* hero) { return hero ? hero->m_CardDT()->iImportant : 0; };
    // The first place in order for which a better hero is free. The main position is left out.
    for (int position = eFormationPos_Assist1; position <= eFormationPos_Assist5; ++position) {
        const auto* hero = DataPool::m_TeamPool->f_GetFormationPosCardPoolDT(position);
        const auto others = DataPool::m_CardPool->f_GetCardLeft(hero);
        if (!hero || std::ranges::none_of(
                         others, [&](const auto* other) { return qualityOf(other) > qualityOf(hero); }))
            continue;
        const auto place = page.find(fmt::format("Places/{}", position));
        // Takes two steps: the first selects the place, the next finds it selected and touches the
        // button for changing.
        const auto& next = place->isOn("checked") ? page.find("BtnChange") : place;
        if (tried_[placeOf(*next)] < kPatience && touch(next)) return true;
    }
    return false;
}
// One hero after the other, and rather all at once than piece by piece. A better piece is the weaker one
// until as much money has gone into it.
bool Novice::dressAll(const SceneObject& page) {
    // At level 10 this means more than 10,000. Below that he puts on the best pieces only if one
    // of the first slots, up to the belt, is empty.
    const bool isRich =
        property(eUserAttr_Money) > 100 * property(eUserAttr_Level) * property(eUserAttr_Level);
    for (int position = eFormationPos_Main; position <= eFormationPos_Assist5; ++position) {
        const auto* dressed = DataPool::m_TeamPool->f_GetForId(position);
        if (!dressed || !dressed->m_iCardId) continue;
        const bool isNaked = std::ranges::count(std::span(dressed->m_aEqupId).first(eEquipPart_Belt), 0) > 0;
        const auto place = page.find(fmt::format("Places/{}", position));
        for (const std::string_view button : {kWearBest, "BtnIntenOneKey"sv}) {
            // Counted for each button and hero, so both get their turn with one hero before the
            // next is looked at.
            auto& tries = tried_[fmt::format("{} of {}", button, position)];
            if (tries || (!isRich && !isNaked && button == kWearBest)) continue;
            // Selecting the hero isn't counted. The button is, and before it is touched, so one
            // that can't be reached isn't tried again and again.
            if (!place->isOn("checked")) return touch(place);
            ++tries;
            if (touch(page.find(button))) return true;
        }
    }
    return false;
}

bool Novice::trainAll(const SceneObject& page) {
    for (int position = eFormationPos_Main; position <= eFormationPos_Assist5; ++position) {
        const auto* hero = DataPool::m_TeamPool->f_GetFormationPosCardPoolDT(position);
        if (!hero || (!f_CheckTeamCardRedPoint(*hero) && !lacksStones(*hero))) continue;
        // The visit counts even if the touch fails, so a hint that doesn't go out can't keep him
        // from the other heroes. On the hero's own page trainHero() goes on.
        if (++tried_[fmt::format("training {}", position)] <= kVisits)
            return touch(page.find(fmt::format("Places/{}", position))) && touch(page.find("ModelPoint"));
    }
    return false;
}
// What the main task asks for he learns, too.
bool Novice::trainHero(const SceneObject& page) {
    using enum EM_DailyTaskCondition;
    struct Way {
        std::string_view tab, button;
        EM_DailyTaskCondition deed;
    };
    static constexpr Way kWays[]{{"UpBtn", "UpLv/AddExp", CardLevelUp},
                                 {"MForwardBtn", "Quality/MF", CardEnvolveUp},
                                 {"SkyBtn", "Sky_SkyBtn", CardSky},
                                 {"AwakenBtn", "Btn_Awaken", CardAwake}};
    const auto name = page.find("CardName")->text();
    const auto heroes = DataPool::m_TeamPool->f_GetHeroes();
    // The page shows only a name, so the hero is looked up by it. Somebody outside the team gives
    // null, and then a lack of stones is no reason to train.
    const auto found = std::ranges::find(heroes, name, [](const auto* hero) { return f_GetCardName(*hero); });
    const auto* pupil = found == heroes.end() ? nullptr : *found;
    const auto* task = openTask();
    for (const auto& [tab, button, deed] : kWays) {
        const auto way = page.find(tab);
        const bool isSold = deed == CardEnvolveUp && pupil && lacksStones(*pupil);
        // Three reasons to take a lesson: a dot, stones that are for sale, or the main task asking
        // for this deed.
        if (!hasDot(*way) && !isSold && (!task || task->iCondition != deed)) continue;
        auto& lessons = tried_[fmt::format("{} of {}", button, name)];
        // With a dot he may take 20 lessons, without one 3. The tab has to be open before its
        // button can be touched.
        if (lessons >= (hasDot(*way) ? kLessons : kPatience) || (!way->isOn("checked") && !touch(way)))
            continue;
        ++lessons;
        if (touch(page.find(button))) return true;
    }
    return false;
}

// The first levels are the cheapest, so it is the turn of the piece that has the fewest.
bool Novice::refine(const SceneObject& page) {
    static constexpr std::array kParts{"BtnWeapon", "BtnArmour", "BtnHelmet", "BtnBelt"};
    const auto stones = f_GetRefineStones();
    // The first kind he has any of. Its index is needed again below to find the matching button.
    const auto stone = std::ranges::find_if(stones, [](int kind) { return stockOf(kind) > 0; });
    if (stone == stones.end() || !f_GetIsOpensystem(EM_SysOpenLevel::EquipRefine)) return false;
    const EquipPoolDT* least = nullptr;
    int position = 0;
    // Compares all places and the parts from weapon to belt. On a tie the piece found first stays.
    for (const auto* place : DataPool::m_TeamPool->f_GetAll())
        for (int part = eEquipPart_Weapon; part <= eEquipPart_Belt; ++part)
            if (const auto* piece = place->f_GetEquipPoolDT(part);
                piece && (!least || piece->m_lvRefine < least->m_lvRefine)) {
                least = piece;
                position = place->iId;
            }
    if (!least || ++tried_["refining"] > kLessons) return false;
    // Sites count from 1 and kParts from 0, so the names must stay in the order of the sites.
    const auto& part = kParts.at(static_cast<std::size_t>(least->m_iSite() - 1));
    if (!touch(page.find(fmt::format("Places/{}", position))) || !touch(page.find(part)) ||
        !touch("EquipManage/Btn_Refine"))
        return false;
    // The buttons are numbered from 1 in the same order as the stones: the second kind is
    // Refine_Prop2.
    const auto at = widget(fmt::format("EquipManage/Refine_Prop{}", 1 + (stone - stones.begin())));
    // The finger stays down for three seconds, so this can't go through touch(). press() therefore
    // doesn't see the stones go, but when it handles the way back it notices the greater power.
    Application::instance().press(f_GetCentre(*at));
    wait_(3);
    Application::instance().release(f_GetCentre(*at));
    wait_(2);
    return touch("EquipManage/Btn_Back");
}

// Of a list, only a part is there at a time.
Ref<SceneObject> Novice::showCell(const SceneObject& page, std::string_view list, int number) {
    // Brings the cell into being by scrolling if need be. Beyond the end the result is null, which
    // the loops that count upwards take as their stop.
    const auto cells = page.find(list);
    const auto name = std::to_string(number);
    if (!cells->find(name)) {
        cells->scrollTo(number);
        wait_(.2);
    }
    return cells->find(name);
}

bool Novice::chooseHero(const SceneObject& page) {
    int best = 0;
    double quality = 0;
    for (int number = 0; const auto cell = showCell(page, "List", number); ++number)
        if (const double own = cell->find("Model")->number("quality"); own > quality) {
            quality = own;
            best = number;
        }
    // Fetched again, because the search has scrolled on and the cell may no longer be there. With
    // equal quality the first one wins.
    const auto cell = showCell(page, "List", best);
    return cell && touch(cell->find("BtnFight"));
}

// What nobody misses gives back all that was put into it.
bool Novice::recycle(const SceneObject& page) {
    // One tab after the other: select it, let the page fill itself in, and confirm if there was
    // something to add. A tab is marked only when nothing could be added, so a full one is emptied
    // over several steps.
    for (const auto* tab : {"CardRecycleBtn", "EquipRecycleBtn"}) {
        if (tried_.contains(tab)) continue;
        if (const auto kind = page.find(tab); !kind->isOn("checked")) return touch(kind);
        if (touch(page.find("AutoAddBtn")) && !isGrey(*page.find("RecycleSucBtn")))
            return touch(page.find("RecycleSucBtn"), 3);
        ++tried_[tab];
    }
    return false;
}

// Some maps have no buttons.
bool Novice::touchFoe(const SceneObject& page, std::string_view map, std::string_view foe) {
    const auto places = page.find(map)->children();
    // Stops at the first foe that could be touched, so a step attacks one at most.
    return std::ranges::any_of(places, [&](const auto& place) {
        const auto there = place->find(foe);
        return there && tried_[placeOf(*there)] < kVisits && touch(there);
    });
}

// A grey one of a treasure is with somebody else.
bool Novice::seekPiece(const SceneObject& page) {
    // Here grey is what he looks for, unlike elsewhere, where isGrey() keeps him away.
    for (int number = 0; const auto piece = page.find(fmt::format("Piece{}", number)); ++number)
        if (isGrey(*piece) && tried_[placeOf(*piece)] < kVisits && touch(piece)) return true;
    return false;
}

bool Novice::drawHero(const SceneObject& page) {
    if (page.name() != ShopPageParam::page) return false;
    // The general token comes first. He draws ten at once only with ten tokens in stock, else
    // once, and if neither button is in reach he opens that kind's tab.
    for (const auto& [token, kind] :
         {std::pair{GameConst::GeneralToken, "RecruitGen"}, {GameConst::RecruitToken, "Recruit"}}) {
        if (!canDraw(token)) continue;
        const auto content = page.find(fmt::format("Obj{}Content", kind));
        if (stockOf(token) >= 10 && touch(content->find("BtnTen"))) return true;
        if (touch(content->find("BtnOnce")) || touch(page.find(fmt::format("Btn{}", kind)))) return true;
    }
    return false;
}

// What he lacks is sold for sycee. Only for one more try at the lots he pays nothing.
bool Novice::goToShop(const SceneObject& page) {
    // With the shop already open among the pages, going there again would only lead him in a
    // circle.
    if (isOpen(ShopPageParam::page)) return false;
    for (int number = 0; const auto cell = showCell(page, "ItemParent", number); ++number)
        if (cell->find("Name")->text().starts_with("Cửa Hàng") &&
            tried_[placeOf(*cell->find("SprGoto"))] < kVisits)
            return touch(cell->find("SprGoto"));
    return false;
}

// What has a dot, then what is golden, then the other ways to do something here.
bool Novice::touchWhatIsSuggested(const SceneObject& page) {
    std::vector<Ref<SceneObject>> dotted, golden, others;
    visit(page, [&](const Ref<SceneObject>& widget) {
        if (isGrey(*widget) || isForOthers(*widget)) return;
        if (widget->has("checked") && widget->isOn("checked")) return;  // he is there
        const auto style = widget->has("style") ? widget->text("style") : "";
        const bool isGolden = style == "gold";
        // While he follows a dot, golden and dotted widgets are free of the limit, so that earlier
        // visits don't stop him halfway.
        const bool isLedTo = !dot_.empty() && (isGolden || hasDot(*widget));
        if (!isLedTo && tried_[placeOf(*widget)] >= (isGolden ? kPatience : kVisits)) return;
        if (hasDot(*widget))
            dotted.push_back(widget);
        else if (isGolden)
            golden.push_back(widget);
        else if (style == "jade" && !leadsAway(*widget))
            others.push_back(widget);
    });
    for (auto* some : {&dotted, &golden, &others})
        for (const auto& widget : *some) {
            if (!touch(widget)) continue;
            // Remembered only if the dot is still lit and the touch is its first that brought
            // nothing: press() would otherwise have erased the count, and it would read 0. The
            // widget is checked again, as the touch may have taken it away.
            dot_ = some == &dotted && widget && hasDot(*widget) && tried_[placeOf(*widget)] == 1
                       ? placeOf(*widget)
                       : "";
            return true;
        }
    return false;
}

// A dot that has gone out kept its promise, though it may only have announced something.
void Novice::leave(const SceneObject& page) {
    // Taken out of the member, so that a dot is judged once.
    const auto dot = std::exchange(dot_, "");
    const auto isStillThere = [&] {
        const auto there = dot.empty() ? nullptr : widget(dot);
        return there && there->shown() && hasDot(*there);
    };
    // A dot on this page has to be looked at before leaving, as it disappears with the page. One
    // on another page is looked at afterwards, when that page may be in sight again.
    const bool isOnThisPage = dot.starts_with(page.name() + '/');
    const bool isLeft = isOnThisPage && isStillThere();
    goOut(page);
    if (isLeft || isStillThere()) ++inVain_["a dot at " + dot];
}

void Novice::goOut(const SceneObject& page) {
    static const std::regex others("BtnHelp|(Btn)?Down|Arrow.*");
    static const std::regex out(".*(Back|Close|Exit|Return|Know|Cancel|Leave|Confirm|Btn1|Mask).*");
    std::vector<Ref<SceneObject>> ways;
    visit(page, [&](const Ref<SceneObject>& widget) {
        // These names are ruled out first, even if the widget's style is quiet.
        if (std::regex_match(widget->name(), others)) return;
        const bool isQuiet = widget->has("style") && widget->text("style") == "quiet";
        if (isQuiet || std::regex_match(widget->name(), out)) ways.push_back(widget);
    });
    // Tries count in groups of three: 0 to 2 come first, then 3 to 5. An exit that didn't help
    // thus falls behind the others, and within a group the order of the scene remains.
    std::ranges::stable_sort(ways, {},
                             [this](const auto& widget) { return tried_[placeOf(*widget)] / kPatience; });
    if (std::ranges::any_of(ways, [this](const auto& widget) { return touch(widget); })) return;
    constexpr Point kAnywhere{20, 540};  // beside a dialog, too
    // This touch bypasses press(), so it is written into the trail by hand and no try is counted.
    path_.push_back("anywhere on " + page.name());
    f_Touch(kAnywhere);
    wait_(.5);
}

void Novice::atHome(const SceneObject& menu) {
    // Comes before the way is cleared, so an award still forgives the steps that earned it.
    if (touch("MainTask/BtnTaskGet")) return;
    dot_.clear();
    way_.clear();
    tab_.clear();
    if (touchWhatIsSuggested(menu) || followTask()) return;
    if ((canDraw(GameConst::RecruitToken) || canDraw(GameConst::GeneralToken)) &&
        ++tried_["heroes"] <= kVisits && touch("MainMenu/BtnRecruitCard"))
        return;
    if (++tried_["recycling"] == 1 && touch("MainMenu/Btn_Recycling")) return;
    // By now the hints, the task, new heroes and recycling have had their turn, so he may fight
    // again.
    mustGrow_ = false;
    constexpr int kTired = 60;  // who comes home so often without having grown
    if (++tried_["home"] > kTired) return sleep();
    // With less than 10 energy he asks for more twice. After that, or if the button is out of
    // reach, he sleeps.
    if (property(eUserAttr_Energy) < kFight &&
        (++tried_["more energy"] > kVisits || !touch("MainMenu/BtnAddEnergy")))
        return sleep();
    if (!touch("MainMenu/Btn_Dungeon")) leave(menu);  // the drawer over it
}

// Where he is to fight he goes by himself.
bool Novice::followTask() {
    const auto& tasks = *DataPool::m_TaskDailyPool;
    const auto* task = openTask();
    using enum EM_DailyTaskCondition;
    // Fights are left to fightOn(), which reads the same task in chooseTab().
    if (!task ||
        std::ranges::count(std::array{MainTollgate, EliteTollgate, LegendTollgate}, task->iCondition))
        return false;
    auto& tries = tried_["the main task"];
    if (tries >= kVisits) return false;
    // From the second try on, a task that is the same and has not moved is noted as one that led
    // nowhere.
    if (tries && task_ == task->iId && taskValue_ == tasks.mMainTaskValue)
        ++inVain_[fmt::format("main task {} {}", task->iId, task->szDesc)];
    task_ = task->iId;
    taskValue_ = tasks.mMainTaskValue;
    ++tries;
    return touch("MainTask/BtnTaskGoto");
}

// Who has lost comes back when he is as strong as one should be there.
bool Novice::isTooWeakFor(const std::string& tab) const {
    // No entry means that he hasn't lost there, or has won since. Exactly the needed power is
    // enough.
    const auto needed = needed_.find(tab);
    return needed != needed_.end() && DataPool::m_TeamPool->f_GetTotalBattlePower() < needed->second;
}

// Where the main task wants him to fight. Who is too weak for the main line finds easier foes among the
// elite.
std::string Novice::chooseTab() const {
    // A tab is in tried_ once enter() has found no more fights there. The main line is the
    // fallback, even if he is too weak for it, and enter() then lets him sweep.
    const auto* task = openTask();
    if (task && task->iCondition == EM_DailyTaskCondition::LegendTollgate && !tried_.contains("TabLegend"))
        return "TabLegend";
    const bool isElite = task && task->iCondition == EM_DailyTaskCondition::EliteTollgate;
    const bool canElite = f_GetIsOpensystem(EM_SysOpenLevel::DungeonEliteLevel) &&
                          !isTooWeakFor("TabElite") && !tried_.contains("TabElite");
    return canElite && (isElite || isTooWeakFor("TabMain")) ? "TabElite" : "TabMain";
}

// From the map of all chapters down to the fight at the place where he stands. Who is too weak for it sweeps
// those before it.
void Novice::fightOn(const SceneObject& page, std::string_view map) {
    if (touchWhatIsSuggested(page)) return;
    const auto best = chooseTab();
    // The tab is read where the page has one. On a page without it tab_ still tells which map he
    // came from, and if that isn't the one he wants he goes back.
    if (const auto tab = page.find(best)) {
        tab_ = best;
        if (!tab->isOn("checked") && touch(tab)) return;
    }
    if (tab_ != best) return leave(page);
    // While he must grow, or lacks energy, nothing is entered. In the first case he doesn't go on
    // to the next chapter either.
    if (!mustGrow_ && property(eUserAttr_Energy) >= kFight && enter(page, map)) return;
    if (mustGrow_ || !touch("DungeonTollgatePageNew/BtnNext")) leave(page);
}

bool Novice::enter(const SceneObject& page, std::string_view map) {
    const bool isChapters = page.name() == DungeonChapterParam::page;
    auto cells = page.find(map)->children();  // those in sight
    std::erase_if(cells, [](const auto& cell) { return !cell->shown() || !cell->find("Place"); });
    // Answers true, so that the caller takes the wait for a step and doesn't leave the page.
    if (cells.empty()) {  // they are about to come
        wait_(.2);
        return true;
    }
    const auto numberOf = [](const auto& cell) { return BaseTools::atoi(cell->name()); };
    // The steps backwards from here below count on ascending numbers, which the order in the scene
    // need not give.
    std::ranges::sort(cells, {}, numberOf);
    const auto here = std::ranges::find_if(cells, [](const auto& cell) {
        return cell->isOn("current") || cell->find("Place")->isOn("current");
    });
    const bool isAtEnd = DataPool::m_DungeonPool->f_GetFightChapter(eFight_DungeonMain)->f_IsPassed();
    // He sweeps when the main line is finished, or when he is too weak and has made fewer than 60
    // sweeps since his last defeat there. After those he fights regardless.
    const bool mustSweep = isAtEnd || (isTooWeakFor(tab_) && sweeps_ < kMostSweeps);
    if (mustSweep && isChapters && here != cells.begin() && here != cells.end())
        return touch(here[-1]->find("Place"));
    if (mustSweep && !isChapters) {
        const auto won = here - cells.begin();
        if (!won) return false;  // but the chapters before this one
        // Stays between 1 and won, so the step back can't leave the list. With three places won,
        // sweeps 0 and 1 take the nearest, 2 and 3 the second, 4 and 5 the third, and 6 starts
        // over.
        const auto before = 1 + sweeps_ / 2 % won;  // each has ten fights a day, and five are one sweep
        // Every fourth sweep sends him off to use what he has gathered. It counts even if the
        // sweep button was out of reach.
        if (++sweeps_ % kSweeps == 0) mustGrow_ = true;
        if (touch(here[-before]->find("Place")) && !touch("DungeonChallengePage/BtnSweep", 2))
            touch("DungeonChallengePage/BtnClose");
        return true;
    }
    if (here != cells.end()) {
        const auto place = (*here)->find("Place");
        if (tried_[placeOf(*place)] < kLessons && touch(place)) return true;
        // The entry under the bare tab name is what chooseTab() looks for.
        ++tried_[tab_];  // nobody fights there any more today
    }
    // All places in sight are won, so the caller tries the button for the next chapter.
    if (here == cells.end() && !isChapters) return false;
    // The current place may be out of sight. He scrolls three times at most, or a list that
    // doesn't move would hold him here.
    if (++tried_[fmt::format("{} further on", map)] > kPatience) return false;
    page.find(map)->scrollTo(here == cells.end() ? DataPool::m_DungeonPool->f_GetPassNum(eFight_DungeonMain)
                                                 : numberOf(*here));
    wait_(.5);
    return true;
}

void Novice::noteFight() {
    const auto& result = DataPool::m_DungeonPool->m_ChallengeFinishRet;
    // The flag is set only if there is a result, so one that comes late is still noted.
    if (!result || std::exchange(isNoted_, true)) return;
    const auto* tollgate = tables().m_DungeonTollgateSC.f_GetSC(result->tollgateId);
    if (!tollgate) return;
    // By the number of the chapter: 2001 is legend, 1001 elite, and 1000 still belongs to the main
    // line.
    const std::string tab = tollgate->iDungeonChapter > 2000   ? "TabLegend"
                            : tollgate->iDungeonChapter > 1000 ? "TabElite"
                                                               : "TabMain";
    // Places before the furthest one fought on this tab say nothing about his progress. The
    // furthest itself counts each time.
    if (tollgate->iId < foes_[tab]) return;
    foes_[tab] = tollgate->iId;
    if (result->starNum) {
        needed_.erase(tab);
        // With this foe beaten, the tries at the fight buttons no longer speak against the next.
        std::erase_if(tried_, [](const auto& place) { return place.first.ends_with("/BtnFight"); });
    } else {
        constexpr double kStronger = 1.05;
        // At least 5 percent more than he has now, or the power stated for the place if that is
        // higher: with 10,000 he needs 10,500, but 12,000 where the place says so.
        needed_[tab] = std::max<double>(kStronger * DataPool::m_TeamPool->f_GetTotalBattlePower(),
                                        tollgate->iFightValue);
    }
    // The figures of the story, and the need to grow, come from the main line alone.
    if (tab != "TabMain") return;
    ++story_.fights;
    if (result->starNum) {
        story_.lostInRow = 0;
        return;
    }
    ++story_.lost;
    mustGrow_ = true;
    sweeps_ = 0;
    // After a defeat the ways to grow are worth trying again, even those he had given up.
    tried_.clear();
    // Keeps the longest row of defeats and the foe at which it was reached. An equal row later
    // doesn't replace it.
    if (++story_.lostInRow <= story_.worst) return;
    story_.worst = story_.lostInRow;
    story_.worstFoe = fmt::format("{} {}", tollgate->iId, tollgate->szTollgateName);
}

void Novice::sleep() {
    // Moves the servers on by 28,800 seconds instead of waiting that long. What was used up may be
    // there again afterwards, so the counts are dropped.
    servers_.set(fmt::format("later={}", kNight));
    ++story_.nights;
    tried_.clear();
    wait_(5);
}
