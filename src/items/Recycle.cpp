#include <map>

#include "core/data/AwardPool.h"
#include "core/data/GameConst.h"
#include "core/data/Quality.h"
#include "core/data/UserData.h"
#include "core/res/AudioManager.h"
#include "core/ui/CommonParams.h"
#include "core/ui/ShopMutiType.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "engine/MainLoop.h"
#include "engine/Movement.h"
#include "equipment/EquipPool.h"
#include "equipment/EquipTools.h"
#include "equipment/TreasurePool.h"
#include "heroes/CardPool.h"
#include "items/PageNames.h"
#include "items/Returns.h"
#include "look/Effect.h"
#include "shop/ShopCommonParam.h"
#include "shop/ShopMutiParam.h"
#include "toolkit/EnoughMoney.h"
#include "toolkit/GotoPage.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr std::size_t kMost = 5;
constexpr int kHelp = 19;
enum Text { kNothingToAdd = 353, kTooPoor = 357, kRecycled = 362, kMadeNew, kNotHim = 370 };

struct Kind {
    const char* tab;
    EM_ResourceType type;
    Giving giving;
    int nothingText;  // there is none
    int chooseText;   // none is chosen
};
constexpr Kind kKinds[]{{"CardRecycleBtn", EM_ResourceType::Card, Giving::Recycle, 365, 354},
                        {"EquipRecycleBtn", EM_ResourceType::Equip, Giving::Recycle, 364, 354},
                        {"CardRebirthBtn", EM_ResourceType::Card, Giving::Rebirth, 365, 360},
                        {"EquipRebirthBtn", EM_ResourceType::Equip, Giving::Rebirth, 364, 358},
                        {"TreasureRebirthBtn", EM_ResourceType::Treasure, Giving::Rebirth, 366, 361}};

// Something that can be thrown into the furnace.
struct Candidate {
    std::int64_t id;
    ResourceCommonDT resource;
    std::string state;  // what was put into it
    bool isPlain;       // so that nobody misses it
    int stars = 0, mostStars = 0;
};

std::string stateOf(int level, int steps) {
    return steps ? fmt::format("{} +{}", level, steps) : fmt::format("Cấp {}", level);
}

// He himself can begin anew even where he stands, but keeps his level.
bool canGo(const CardPoolDT& hero, Giving giving) {
    const auto& team = *DataPool::m_TeamPool;
    if (hero.f_IsRole())
        return giving == Giving::Rebirth && (hero.m_iEvolveId || hero.m_iFlagAwaken || hero.m_iLvAwaken ||
                                             hero.uSkyDestinyExp || hero.uSkyDestinyLv);
    if (team.f_GetTeamPoolDTForCard(hero.iId) || team.f_CheckReinforceCard(hero.iId)) return false;
    return giving == Giving::Recycle || !hero.f_IsUntouched();
}
bool canGo(const EquipPoolDT& equip, Giving giving) {
    if (DataPool::m_TeamPool->f_GetTeamPoolDTForEquip(equip.iId)) return false;
    return giving == Giving::Recycle || (equip.m_iColour() >= EM_Important::Purple &&
                                         (equip.m_lvRefine || equip.m_sstars || equip.m_sexpStars ||
                                          equip.m_lvIntensify != 1 || equip.m_iexpRefine));
}
bool canGo(const TreasurePoolDT& treasure, Giving) {
    return !DataPool::m_TeamPool->f_GetTeamPoolDTForEquip(treasure.iId) &&
           !treasure.f_CheckTreasureCanConsume();
}

Candidate describe(const CardPoolDT& hero) {
    const ResourceCommonDT card(EM_ResourceType::Card, hero.m_iTempleteId, 0);
    return {hero.iId,
            card,
            stateOf(hero.m_iLv, hero.m_iEvolveLv()),
            card.mImportant <= EM_Important::Purple,
            hero.m_iLvAwaken / 10,
            hero.m_iLvAwaken > 0 ? 6 : 0};
}
Candidate describe(const EquipPoolDT& equip) {
    return {equip.iId,
            {EM_ResourceType::Equip, equip.m_iTempleteId, 0},
            stateOf(equip.m_lvIntensify, equip.m_lvRefine),
            equip.m_iColour() <= EM_Important::Blue,
            equip.m_sstars,
            equip.m_sstars > 0 ? f_GetEquipStarMax(equip.m_iColour()) : 0};
}
Candidate describe(const TreasurePoolDT& treasure) {
    return {treasure.iId,
            {EM_ResourceType::Treasure, treasure.m_iTempleteId, 0},
            stateOf(treasure.m_lvIntensify, treasure.m_lvRefine),
            false};
}

// Those into whom the least was put come first.
template <class Pool>
std::vector<Candidate> candidatesIn(Pool& pool, Giving giving) {
    pool.f_SortList();
    std::vector<Candidate> candidates;
    for (const auto* record : pool.f_GetAll())
        if (canGo(*record, giving)) candidates.insert(candidates.begin(), describe(*record));
    return candidates;
}

// The furnace. Heroes and equipment that the player can spare become what they are worth, and others become
// as new and give back what was put into them. What comes back is there to see before he decides.
class Recycle : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent({{"RecycleSucBtn", &Recycle::send},
                         {"AutoAddBtn", &Recycle::addPlainOnes},
                         {"Btn_RMShop", &Recycle::goToShop, eShopMuti_RunningMan},
                         {"Btn_CardShop", &Recycle::goToCardShop},
                         {"Btn_Help", CommonHelpParam{kHelp}}});
        for (const auto& kind : kKinds) f_RegClickEvent(kind.tab, &Recycle::choose, &kind);
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_GeneralSoul, eUserAttr_Prestige});
        f_ShowOn(UIMessageDef::UI_STARTGAME);  // after a lost connection
        Effect::create("20016", f_GetObject("Furnace"));
    }
    void f_RegEvent() override {
        isBurning_ = false;
        spent_.clear();
        f_GetObject(kKinds[0].tab)->setChecked(true);
        kind_ = kKinds;
        chosen_.clear();
        f_GetObject("List")->scrollTo(0);
    }
    void choose(const Kind* kind) {
        kind_ = kind;
        chosen_.clear();
        f_GetObject("List")->scrollTo(0);
        f_Show();
    }

    void f_Show() override {
        if (isBurning_) return;  // they are seen until they are ashes
        candidates_ =
            kind_->type == EM_ResourceType::Card    ? candidatesIn(*DataPool::m_CardPool, kind_->giving)
            : kind_->type == EM_ResourceType::Equip ? candidatesIn(*DataPool::m_EquipPool, kind_->giving)
                                                    : candidatesIn(*DataPool::m_TreasurePool, kind_->giving);
        std::erase_if(chosen_, [&](std::int64_t id) { return !find(id); });
        askNext();
        const bool isRecycled = kind_->giving == Giving::Recycle;
        f_Fill("List", candidates_, &Recycle::showCandidate);
        f_SetActive("NoHave", candidates_.empty());
        f_SetText("NoHave", tr(kind_->nothingText));
        std::vector<Candidate> slots;
        for (const auto id : chosen_) slots.push_back(*find(id));
        f_Fill("Slots", slots, &Recycle::showSlot);
        f_SetActive("Hint", slots.empty() && !candidates_.empty());
        f_SetResources("ReturnParent", getReturns());
        f_SetActive("Preview", !slots.empty());
        f_SetActive("AutoAddBtn", isRecycled);
        f_SetWhyNot("AutoAddBtn",
                    std::ranges::any_of(candidates_, &Candidate::isPlain) ? "" : tr(kNothingToAdd));
        f_SetActive("Price", !isRecycled);
        f_SetPrice(*this, "Price", eUserAttr_Sycee, GameConst::RebirthPrice);
        f_SetText("RecycleSucBtn", isRecycled ? "Phân Giải" : "Trùng Sinh");
        f_SetWhyNot("RecycleSucBtn",
                    !slots.empty() ? ""
                    : isRecycled   ? "Hãy chọn thứ cần phân giải"
                                   : tr(kind_->chooseText),
                    isRecycled || f_IsEnoughMoney(eUserAttr_Sycee, GameConst::RebirthPrice, false));
    }
    const Candidate* find(std::int64_t id) const {
        const auto found = std::ranges::find(candidates_, id, &Candidate::id);
        return found == candidates_.end() ? nullptr : &*found;
    }
    void showCandidate(UIPart& cell, const Candidate& candidate) {
        cell.f_SetResource("Icon", candidate.resource);
        cell.f_Set("Icon", "count", candidate.state);
        cell.f_Set("Stars", "maximum", candidate.mostStars);
        cell.f_Set("Stars", "value", candidate.stars);
        cell.f_SetActive("Toggle", std::ranges::count(chosen_, candidate.id) > 0);
        cell.f_RegClickEvent("Icon", &Recycle::toggle, candidate.id);
    }
    void showSlot(UIPart& cell, const Candidate& candidate) {
        cell.f_SetResource("Icon", candidate.resource);
        cell.f_RegClickEvent("Icon", &Recycle::toggle, candidate.id);
    }

    void toggle(std::int64_t id) {
        if (std::erase(chosen_, id) == 0 && !add(id)) return;
        f_Show();
    }
    bool add(std::int64_t id) {
        const std::size_t most = kind_->giving == Giving::Recycle ? kMost : 1;
        if (kind_->type == EM_ResourceType::Card && kind_->giving == Giving::Recycle) {
            const auto row = DataPool::m_CardPool->f_Get(id).m_CardDT();
            if (!row || row->iCardCamp == eCardMain) return Ui_Trip(tr(kNotHim)), false;
        }
        if (most == 1) chosen_.clear();
        if (chosen_.size() == most) return Ui_Trip(fmt::format("Mỗi lần tối đa {}", most)), false;
        chosen_.push_back(id);
        return true;
    }
    void addPlainOnes() {
        chosen_.clear();
        for (const auto& candidate : candidates_)
            if (candidate.isPlain && chosen_.size() < kMost) chosen_.push_back(candidate.id);
        f_Show();
    }

    // What the tables know, and what the server remembers.
    AwardList getReturns() const {
        const auto sum = [&](const auto& pool) {
            std::vector<decltype(pool.f_GetForId(0))> records;
            for (const auto id : chosen_) records.push_back(pool.f_GetForId(id));
            return Returns(std::span(std::as_const(records)), kind_->giving);
        };
        auto returns = chosen_.empty()                        ? Returns()
                       : kind_->type == EM_ResourceType::Card ? sum(*DataPool::m_CardPool)
                       : kind_->type == EM_ResourceType::Equip
                           ? sum(*DataPool::m_EquipPool)
                           : Returns(DataPool::m_TreasurePool->f_Get(chosen_[0]));
        for (const auto id : chosen_)
            if (const auto spent = spent_.find(id); spent != spent_.end())
                for (const auto& [type, thing, num] : spent->second.f_GetAll())
                    returns.f_Add(static_cast<EM_ResourceType>(int{type}), thing, num);
        return {returns.f_GetAll().begin(), returns.f_GetAll().end()};
    }

    // Its answers don't say about whom, so it is asked for one after the other.
    void askNext() {
        const int login = GameSocket::GetInstance().f_GetLogins();
        if (kind_->type == EM_ResourceType::Treasure || (asked_ && login_ == login)) return;
        const auto unknown =
            std::ranges::find_if(chosen_, [&](std::int64_t id) { return !spent_.contains(id); });
        asked_ = unknown == chosen_.end() ? 0 : *unknown;
        login_ = login;
        if (!asked_) return;
        if (kind_->type == EM_ResourceType::Card)
            DataPool::m_CardPool->f_GetCardSkyNum(asked_, {this, &Recycle::hearStones});
        else
            DataPool::m_EquipPool->f_GetEquipCostHistory(asked_, {this, &Recycle::hearSpent}, {});
    }
    void hearStones(int stones) {
        Returns spent;
        spent.f_Add(EM_ResourceType::Good, eCardSkyPill, stones);
        hear(spent);
    }
    void hearSpent(const EquipCostHistoryMsg& history) {
        constexpr int kFragments = 1000;  // from a piece to its fragments
        Returns spent;
        spent.f_Add(EM_ResourceType::Money, eUserAttr_Money, history.totalMoney);
        spent.f_Add(EM_ResourceType::Money, eUserAttr_Sycee, history.totalSycee);
        if (const auto* equip = DataPool::m_EquipPool->f_GetForId(asked_))
            spent.f_Add(EM_ResourceType::EquipFragment, equip->m_iTempleteId + kFragments,
                        history.totalFragment);
        hear(spent);
    }
    void hear(const Returns& spent) {
        spent_[std::exchange(asked_, 0)] = spent;
        if (f_IsOpen()) f_Show();
    }

    void send() {
        const bool isRecycled = kind_->giving == Giving::Recycle;
        if (!isRecycled && !f_CanPay(eUserAttr_Sycee, GameConst::RebirthPrice, tr(kTooPoor))) return;
        const auto lost = isRecycled ? getLostThings() : getLostMoney();
        if (lost.empty()) return burn();
        const std::string deed = isRecycled ? "Phân Giải" : "Trùng Sinh";
        f_OpenPage(PopupMenuParams{.mTitle = deed,
                                   .mContent = fmt::format("{} sẽ mất hẳn, không lấy lại được. Vẫn {} chứ?",
                                                           lost, isRecycled ? "phân giải" : "trùng sinh"),
                                   .mBtn1Label = deed,
                                   .mBtn1ClickHandle = f_Later<>(&Recycle::burn),
                                   .mBtn2Label = "Để Lại"});
    }
    // What was put into them comes back, but not they themselves,
    std::string getLostThings() const {
        std::vector<std::string> precious;
        for (const auto id : chosen_)
            if (const auto& thing = find(id)->resource; thing.mImportant >= EM_Important::Purple)
                precious.push_back(f_GetImporentForName(thing.mImportant, thing.mName));
        return fmt::format("{}", fmt::join(precious, ", "));
    }
    // nor the silver for a hero's evolution.
    std::string getLostMoney() const {
        if (kind_->type != EM_ResourceType::Card || chosen_.empty()) return {};
        const int money = f_GetEvolutionMoney(DataPool::m_CardPool->f_Get(chosen_[0]));
        return money ? fmt::format("{} Bạc đã dùng để tiến giai", dotted(money)) : "";
    }
    void burn() {
        const bool isRecycled = kind_->giving == Giving::Recycle;
        if (chosen_.empty()) return;  // somebody is gone since he was asked
        const auto ask = [&](auto& pool) {
            if (!isRecycled) return pool.f_Rebirth(chosen_[0], f_Answer(&Recycle::madeNew));
            std::array<i64, kMost> ids{};
            std::ranges::copy(chosen_, ids.begin());
            pool.f_Recycle(ids, f_Answer(&Recycle::recycled));
        };
        if (kind_->type == EM_ResourceType::Card) return ask(*DataPool::m_CardPool);
        if (kind_->type == EM_ResourceType::Equip) return ask(*DataPool::m_EquipPool);
        ask(*DataPool::m_TreasurePool);
    }
    // They fly into the fire, and he waits for what is left of them.
    void recycled() {
        isBurning_ = true;
        Ui_Trip(tr(kRecycled));
        AudioManager::GetInstance().f_PlayAudioEffect("Recycle_02");
        Effect::create("20016/huishou", f_GetObject("Furnace"), {}, 1, 2);
        const auto thrown = f_GetObject("Thrown");
        const auto from = thrown->position();
        Movement::position(*thrown, from, {from.x, from.y - 140}, {.seconds = 0.75, .curve = Curve::EaseIn});
        Movement::scale(*thrown, 1, 0, {.seconds = 0.75, .curve = Curve::EaseIn});
        f_OpenOrCloseWaitTip(true);
        MainLoop::instance().once("what the fire has left", 1, Callback<>(this, &Recycle::showGains));
    }
    void madeNew() {
        Ui_Trip(tr(kMadeNew));
        AudioManager::GetInstance().f_PlayAudioEffect("Rebirth");
        Effect::create("20016/huishou", f_GetObject("Furnace"), {}, 1, 2);
        showGains();
    }
    void showGains() {
        f_OpenOrCloseWaitTip(false);
        isBurning_ = false;
        for (const auto id : chosen_) spent_.erase(id);
        chosen_.clear();
        for (auto* flight : f_GetObject("Thrown")->all<Movement>()) flight->reset();
        f_Show();
        DataPool::m_AwardPool->f_ShowGains();
    }

    void goToShop(int shop) { f_GotoPage(*this, ShopMutiParam::page, shop); }
    void goToCardShop() { f_GotoPage(*this, ShopCommonParam::page, 1); }

    const Kind* kind_ = kKinds;
    std::vector<Candidate> candidates_;
    std::vector<std::int64_t> chosen_;  // in the order of their slots
    std::map<std::int64_t, Returns> spent_;
    std::int64_t asked_ = 0;
    int login_ = 0;
    bool isBurning_ = false;
};

const PageOf<Recycle> page(UIPageName::Recycle);
}  // namespace
