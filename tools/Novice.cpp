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
#include "framework/util/BaseTools.h"
#include "heroes/CardPool.h"
#include "heroes/LineUpParams.h"
#include "heroes/TeamPool.h"
#include "items/BaseGoodsPool.h"
#include "pvp/GrabTreasureParams.h"
#include "shop/ShopPageParam.h"
#include "tables/DungeonTables.h"
#include "tables/SCPool.h"
#include "tables/TaskTables.h"
#include "toolkit/GetWayPageParam.h"
#include "tools/Touch.h"
#include "ui/PageNames.h"

namespace {
constexpr int kNight = 8 * 3600;
constexpr int kFight = 5;   // energy
constexpr int kDraw = 280;  // sycee
constexpr std::pair<std::string_view, std::string_view> kMaps[]{
    {DungeonChapterParam::page, "Chapters"}, {DungeonTollgatePageParam::page, "Tollgates"}};
// So often he touches the same thing in vain, until something greater has changed.
constexpr int kPatience = 3, kVisits = 2;
constexpr int kSweeps = 4;  // after a defeat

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

bool hasDot(const SceneObject& widget) {
    const auto dot = widget.find("Dot");
    return (widget.has("dot") && widget.isOn("dot")) || (dot && dot->shown());
}

bool isGrey(const SceneObject& widget) {
    return (widget.has("grey") && widget.isOn("grey")) || (widget.has("enabled") && !widget.isOn("enabled"));
}
// What costs money of this world, or can't be undone. What the game sells for its own he buys where he was
// sent for it.
bool isForOthers(const SceneObject& widget) {
    static const std::regex names(".*(Buy|Pay|Recharge).*");
    static const std::regex words("Mua.*|Nạp.*|.*KNB.*|Thoát.*|Đổi (Tên|Tướng).*|Hạ.*|Tặng Quà");
    return widget.name() != "BtnConfirmBuy" &&
           (std::regex_match(widget.name(), names) ||
            (widget.has("text") && std::regex_match(widget.text(), words)));
}

bool leadsAway(const SceneObject& widget) {
    static const std::regex words("Đến.*|Nơi.*|.*Cửa Hàng|Thống Kê");
    return widget.has("text") && std::regex_match(widget.text(), words);
}

// What he has, but for what comes back with time.
std::vector<std::int64_t> holdings() {
    std::vector<std::int64_t> sum;
    for (int kind = eUserAttr_Level; kind < eUserAttr_Vigor; ++kind) sum.push_back(property(kind));
    for (const auto* stack : DataPool::m_BaseGoodsPool->f_GetAll()) sum.push_back(stack->m_iNum);
    return sum;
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
    if (!widget || !widget->shown()) return false;
    if (!f_CanBeTouched(*widget)) {
        if (std::exchange(isLaidOut_, true)) return false;
        f_LayOut();
        if (!f_CanBeTouched(*widget)) return false;
    }
    press(*widget, seconds);
    return true;
}
void Novice::press(const SceneObject& widget, double seconds) {
    const auto place = placeOf(widget);
    const auto before = holdings();
    ++tried_[place];
    way_.push_back(place);
    isLaidOut_ = false;
    path_.push_back(place + (place.ends_with("Guidance")
                                 ? fmt::format(" {}", DataPool::m_GuidancePool->iGuidanceID)
                                 : ""));
    if (path_.size() > 30) path_.erase(path_.begin());
    f_Touch(f_GetCentre(widget));
    wait_(seconds);
    while (isOpen("WaitTipPage")) wait_(.1);
    const int power = DataPool::m_TeamPool->f_GetTotalBattlePower();
    const bool isStronger = power > std::exchange(strongest_, std::max(strongest_, power));
    if (!isStronger && holdings() == before) return;
    for (const auto& step : way_) tried_.erase(step);  // it was worth going there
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
    if (!useHead(page) && !touchWhatIsSuggested(page)) leave(page);
}

// What any player sees, though no dot shows it.
bool Novice::useHead(const SceneObject& page) {
    static constexpr std::array kStronger{"BtnLineupChange", "BtnEquipIntensify", "BtnCardIntensify",
                                          "BtnGetMoreCard"};
    if (page.find("LosePage") &&
        touch(page.find(kStronger[static_cast<std::size_t>(story_.lost) % kStronger.size()])))
        return true;
    if (page.name() == LineUpPageParam::page) return replaceWeakest(page);
    if (page.name() == GetWayPageParam::page) return goToShop(page);
    if (page.name() == GrabTreasureParam::page) return seekPiece(page);
    static constexpr Choice kChoices[]{{SelectCardParam::page, "List", "Model", "BtnFight"},
                                       {SelectEquipParam::page, "EquipItemParent", "Icon", "BtnEquip"}};
    const auto choice = std::ranges::find(kChoices, page.name(), &Choice::page);
    return choice != std::end(kChoices) ? chooseBest(page, *choice) : drawHero(page);
}

// Heroes of a better colour than those in the lineup.
bool Novice::replaceWeakest(const SceneObject& page) {
    const auto qualityOf = [](const CardPoolDT* hero) { return hero ? hero->m_CardDT()->iImportant : 0; };
    for (int position = eFormationPos_Assist1; position <= eFormationPos_Assist5; ++position) {
        const auto* hero = DataPool::m_TeamPool->f_GetFormationPosCardPoolDT(position);
        const auto others = DataPool::m_CardPool->f_GetCardLeft(hero);
        if (!hero || std::ranges::none_of(
                         others, [&](const auto* other) { return qualityOf(other) > qualityOf(hero); }))
            continue;
        const auto place = page.find(fmt::format("Places/{}", position));
        const auto& next = place->isOn("checked") ? page.find("BtnChange") : place;
        if (tried_[placeOf(*next)] < kPatience && touch(next)) return true;
    }
    // Rather all at once than piece by piece.
    for (const auto* button : {"BtnEquipOneKey", "BtnIntenOneKey"})
        if (const auto all = page.find(button); tried_[placeOf(*all)] < kVisits && touch(all)) return true;
    return false;
}
// In a list of heroes or of things to wear.
bool Novice::chooseBest(const SceneObject& page, const Choice& choice) {
    Ref<SceneObject> best;
    double quality = 0;
    for (int number = 0; const auto cell = page.find(fmt::format("{}/{}", choice.list, number)); ++number)
        if (const double own = cell->find(choice.picture)->number("quality"); own > quality) {
            quality = own;
            best = cell->find(choice.button);
        }
    return touch(best);
}

// A grey one of a treasure is with somebody else.
bool Novice::seekPiece(const SceneObject& page) {
    for (int number = 0; const auto piece = page.find(fmt::format("Piece{}", number)); ++number)
        if (isGrey(*piece) && tried_[placeOf(*piece)] < kVisits && touch(piece)) return true;
    return false;
}

// Heroes of the highest kind are drawn for sycee.
bool Novice::drawHero(const SceneObject& page) {
    if (property(eUserAttr_Sycee) < kDraw || page.name() != ShopPageParam::page) return false;
    return touch(page.find("ObjRecruitGenContent/BtnOnce")) || touch(page.find("BtnRecruitGen"));
}

// What he lacks is sold for sycee. Only for one more try at the lots he pays nothing.
bool Novice::goToShop(const SceneObject& page) {
    if (isOpen(ShopPageParam::page)) return false;
    for (int number = 0; const auto cell = page.find(fmt::format("ItemParent/{}", number)); ++number)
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
        if (tried_[placeOf(*widget)] >= (isGolden ? kPatience : kVisits)) return;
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
        if (widget->name() == "BtnHelp") return;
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
    way_.clear();
    if (touchWhatIsSuggested(menu) || followTask()) return;
    if (property(eUserAttr_Sycee) >= kDraw && ++tried_["heroes"] <= kVisits &&
        touch("MainMenu/BtnRecruitCard"))
        return;
    mustGrow_ = false;
    if (property(eUserAttr_Energy) < kFight &&
        (++tried_["more energy"] > kVisits || !touch("MainMenu/BtnAddEnergy")))
        return sleep();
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

// Who has lost comes back when he is stronger.
bool Novice::isTooWeak() const {
    constexpr double kStronger = 1.05;
    return story_.lostInRow && DataPool::m_TeamPool->f_GetTotalBattlePower() < kStronger * lostWith_;
}

// From the map of all chapters down to the fight at the place where he stands. Who is too weak for it sweeps
// those before it.
void Novice::fightOn(const SceneObject& page, std::string_view map) {
    if (touchWhatIsSuggested(page)) return;
    if (const auto tab = page.find("TabMain"); tab && !tab->isOn("checked") && touch(tab)) return;
    if (!mustGrow_ && property(eUserAttr_Energy) >= kFight && enter(page, map)) return;
    if (mustGrow_ || !touch("DungeonTollgatePageNew/BtnNext")) leave(page);
}

bool Novice::enter(const SceneObject& page, std::string_view map) {
    const bool isChapters = page.name() == DungeonChapterParam::page;
    auto cells = page.find(map)->children();  // those in sight
    std::erase_if(cells, [](const auto& cell) { return !cell->shown() || !cell->find("Place"); });
    const auto numberOf = [](const auto& cell) { return BaseTools::atoi(cell->name()); };
    std::ranges::sort(cells, {}, numberOf);
    const auto here = std::ranges::find_if(cells, [](const auto& cell) {
        return cell->isOn("current") || cell->find("Place")->isOn("current");
    });
    const auto won = here == cells.end() || isChapters ? 0 : here - cells.begin();
    if (won && isTooWeak() && sweeps_ < 3 * kSweeps) {
        const auto before = 1 + sweeps_ / 2 % won;       // each has ten fights a day, and five are one sweep
        if (++sweeps_ % kSweeps == 0) mustGrow_ = true;  // by what they bring
        return touch(here[-before]->find("Place")) &&
               (touch("DungeonChallengePage/BtnSweep", 2) || touch("DungeonChallengePage/BtnClose"));
    }
    if (here != cells.end() && touch((*here)->find("Place"))) return true;
    if (here == cells.end() && !isChapters) return false;
    if (++tried_[fmt::format("{} further on", map)] > kPatience) return false;
    page.find(map)->scrollTo(here == cells.end() ? DataPool::m_DungeonPool->f_GetPassNum(eFight_DungeonMain)
                                                 : numberOf(*here));
    wait_(.5);
    return true;
}

void Novice::noteFight() {
    const auto& result = DataPool::m_DungeonPool->m_ChallengeFinishRet;
    if (!result || std::exchange(isNoted_, true)) return;
    const auto* tollgate = tables().m_DungeonTollgateSC.f_GetSC(result->tollgateId);
    if (!tollgate || tollgate->iDungeonChapter > 1000 || tollgate->iId < foe_) return;
    foe_ = tollgate->iId;
    ++story_.fights;
    if (result->starNum) {
        story_.lostInRow = 0;
        std::erase_if(tried_, [](const auto& place) { return place.first.ends_with("/BtnFight"); });
        return;
    }
    ++story_.lost;
    mustGrow_ = true;
    sweeps_ = 0;
    lostWith_ = DataPool::m_TeamPool->f_GetTotalBattlePower();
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
