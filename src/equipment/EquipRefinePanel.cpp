/*
 * Lets the player refine a piece by holding a stone, and works on a local copy meanwhile. Ticks of
 * a timer move stones from left_ to used_ and raise the copy's experience and level. A gained
 * level, a pause after letting go, or opening the one-key page sends what used_ holds. Each answer
 * redraws the panel, but the pool's piece replaces the copy only when nothing is unsent or
 * unanswered.
 */
#include "core/data/UserData.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIHoldings.h"
#include "core/util/GameTools.h"
#include "engine/Movement.h"
#include "equipment/EquipManage.h"
#include "equipment/EquipTools.h"
#include "equipment/GearPage.h"
#include "equipment/OneKeyRefineParam.h"
#include "look/Effect.h"
#include "shop/RechargePool.h"
#include "toolkit/GetWayPageParam.h"
#include "toolkit/Growth.h"

namespace {
constexpr int kMost = 1743;
constexpr int kRefined = 1746;
constexpr std::array kStones{"Refine_Prop1", "Refine_Prop2", "Refine_Prop3", "Refine_Prop4"};
}  // namespace

void EquipRefinePanel::f_Init() {
    for (std::size_t kind = 0; kind < kStones.size(); ++kind)
        f_RegInputEvent(kStones[kind], InputEvent::Press, &EquipRefinePanel::press, kind);
    f_RegClickEvent("OneKeyRefine", &EquipRefinePanel::openOneKey);
}

void EquipRefinePanel::f_RegEvent() {
    // With used_ and asked_ at zero, the next f_Show takes the piece and the stone counts afresh.
    // timer_ has no value before this runs, and f_UnRegEvent reads it.
    used_ = {};
    asked_ = 0;
    timer_ = zqTimeEvent::kNone;
}

void EquipRefinePanel::f_Show() {
    const auto stones = f_GetRefineStones();
    // As long as stones are unsent or unanswered, the pool's piece may lag behind shown_, and
    // copying it would make the bar jump back.
    if (!asked_ && used_ == Numbers{}) {
        const auto before = std::exchange(shown_, f_GetEquip());
        // Levels gained by holding are already in shown_, so they aren't celebrated twice. Another
        // id means that another piece is shown, not that this one has grown.
        if (before.iId == shown_.iId && shown_.m_lvRefine > before.m_lvRefine)  // by one key
            f_ShowGrowth(f_GetPage().f_GetObject("Icon"), Growth::Refined,
                         shown_.m_lvRefine - before.m_lvRefine);
        std::ranges::transform(stones, left_.begin(),
                               [](int stone) { return f_GetGoodNum(EM_ResourceType::Good, stone); });
    }
    const auto row = shown_.m_EquipDT();
    if (!row) return;
    const int level = shown_.m_lvRefine, need = f_GetEquipRefineExp(row->iColour, level);
    const bool isMost = level >= kRefineMost;
    std::vector<StatStep> steps{
        {"Cấp tinh luyện", std::to_string(level), isMost ? "" : std::to_string(level + 1)}};
    const auto now = f_GetEquipRefinePro(shown_);
    for (std::size_t i = 0; i < now.size(); ++i)
        if (row->aRefinPro[i].iProId)
            steps.push_back(
                f_GetStep({row->aRefinPro[i].iProId, now[i].iPro}, isMost ? 0 : int{row->aRefinPro[i].iPro}));
    f_SetSteps(*this, "Steps", std::move(steps));
    // A need of 0 means that the table has no further step; the bar is then full, which also
    // avoids dividing by zero.
    f_Set("Refine_ShowExp", "value", isMost || !need ? 1.0 : double(shown_.m_iexpRefine) / need);
    f_SetText("Refine_ShowExp",
              isMost ? "MAX" : fmt::format("{}/{}", dotted(shown_.m_iexpRefine), dotted(need)));
    // Adds the worth of all stones left to what the piece has, in 64 bits because a count times
    // its worth can outgrow an int. With 300 in the piece and 10 stones of 50, 800 is held against
    // the need.
    std::int64_t exp = shown_.m_iexpRefine;
    for (std::size_t kind = 0; kind < kStones.size(); ++kind) {
        // There may be fewer kinds of stone than widgets; the widgets left over are hidden.
        f_SetActive(kStones[kind], kind < stones.size());
        if (kind >= stones.size()) continue;
        const ResourceCommonDT stone(EM_ResourceType::Good, stones[kind], 0);
        f_SetSprite(kStones[kind], stone.mIcon);
        f_Set(kStones[kind], "quality", stone.mImportant);
        f_Set(kStones[kind], "count", dotted(left_[kind]));
        f_Set(kStones[kind], "name", f_GetExpText(f_GetRefineStoneExp(stones[kind])));
        f_Set(kStones[kind], "grey", isMost || left_[kind] == 0);
        exp += std::int64_t{left_[kind]} * f_GetRefineStoneExp(stones[kind]);
    }
    f_SetWhyNot("OneKeyRefine", whyNoOneKey(), exp >= need);
}

void EquipRefinePanel::press(std::size_t kind, const InputEvent& event) {
    constexpr int kNoStones = 1744;
    if (!event.on) return rest();
    if (shown_.m_lvRefine >= kRefineMost) return Ui_Trip(tr(kMost));
    held_ = kind;
    times_ = 1;
    if (!left_[kind]) {
        Ui_Trip(tr(kNoStones));
        return f_OpenPage(GetWayPageParam{EM_ResourceType::Good, f_GetRefineStones().at(kind)});
    }
    // Also cancels a send that rest() has planned, so a new press within that pause adds to the
    // same batch. The ticks begin after a second, while use() below spends one stone at once: a
    // short tap costs just one.
    zqTimeEvent::GetInstance().f_UnRegEvent(timer_);
    timer_ = f_After(1, &EquipRefinePanel::repeat);
    constexpr auto kLight = "EquipRefine_Case";
    if (const auto stone = f_GetObject(kStones[kind]); !stone->find(kLight))
        Effect::create(kLight, stone, {}, 1, 2);
    use();
}

// With each tick.
void EquipRefinePanel::repeat() { timer_ = f_Every(0.01F, &EquipRefinePanel::use); }

// The longer he holds, the more go in at once. No level is passed by more than one stone.
void EquipRefinePanel::use() {
    constexpr int kFaster = 50;
    // Ends the ticks when fewer stones are left than would go in at once. What has been used is
    // still sent after the finger is lifted, through rest().
    if (left_[held_] < times_) return zqTimeEvent::GetInstance().f_UnRegEvent(timer_);
    const int stone = f_GetRefineStones().at(held_), exp = f_GetRefineStoneExp(stone),
              colour = shown_.m_iColour();
    used_[held_] += times_;
    left_[held_] -= times_;
    shown_.m_iexpRefine = shown_.m_iexpRefine + exp * times_;

    throwStone(stone);
    const int level = shown_.m_lvRefine;
    // One strong stone can bring several levels: 350 experience against needs of 100 and 200 gives
    // two and leaves 50. The check for a need above 0 keeps a missing row from counting as a free
    // level.
    for (int need; (need = f_GetEquipRefineExp(colour, shown_.m_lvRefine)) > 0 &&
                   shown_.m_iexpRefine >= need && shown_.m_lvRefine < kRefineMost;) {
        shown_.m_iexpRefine = shown_.m_iexpRefine - need;
        shown_.m_lvRefine = shown_.m_lvRefine + 1;
    }
    // A level ends the hold, since f_Send cancels the timer too; the player has to press again to
    // go on.
    if (shown_.m_lvRefine > level) {
        f_ShowGrowth(f_GetPage().f_GetObject("Icon"), Growth::Refined, shown_.m_lvRefine - level);
        Ui_Trip(tr(kRefined));
        f_Send();
        return f_Show();
    }
    // Counts the unsent stones of this kind. After 50 single ones two go in at once, and at 100 it
    // becomes three.
    if (used_[held_] % kFaster == 0) ++times_;
    // Back to single stones when the next throw would reach the level. With 900 of 1000 and stones
    // of 50, three at once would make 1050, so one goes in.
    if (shown_.m_iexpRefine + exp * times_ >= f_GetEquipRefineExp(colour, shown_.m_lvRefine)) times_ = 1;
    f_Show();
}

// From its place into the piece.
void EquipRefinePanel::throwStone(int stone) {
    const auto from = f_GetObject(kStones[held_]), to = f_GetPage().f_GetObject("Particle");
    Movement::scale(*from, 1.15, 1, {.seconds = 0.2});
    const auto flying = f_GetPage().f_GetObject("FlyingStone")->clone(to);
    flying->setSprite(std::to_string(ResourceCommonDT(EM_ResourceType::Good, stone, 0).mIcon));
    const auto half = flying->size().x / 2;
    // The clone hangs below "Particle", so its starting position is the difference between the two
    // points on screen.
    const auto start = from->onScreen({from->size().x / 2, from->size().y / 2}), end = to->onScreen();
    Movement::position(*flying, {start.x - end.x - half, start.y - end.y - half}, {-half, -half},
                       {.seconds = 0.6, .curve = Curve::EaseIn});
    Movement::scale(*flying, 1, 0.5, {.seconds = 0.6});
    // The fade ends after 0.7 seconds, later than the flight of 0.6, and only then is the clone
    // destroyed. Without that, clones would pile up with each throw.
    Movement::alpha(*flying, 1, 0, {.seconds = 0.2, .delay = 0.5})
        .onFinish(Callback<>(flying.get(), &SceneObject::destroy));
}

void EquipRefinePanel::rest() {
    // Stops the ticks and puts the delayed send in their place; timer_ holds one or the other.
    zqTimeEvent::GetInstance().f_UnRegEvent(timer_);
    timer_ = f_After(1.5F, &EquipRefinePanel::f_Send);
}

void EquipRefinePanel::f_Send() {
    zqTimeEvent::GetInstance().f_UnRegEvent(timer_);
    const auto stones = f_GetRefineStones();
    // Each kind that was used gets its own request and its own count in asked_. Setting used_ to 0
    // on the way keeps a second call from sending the same stones again.
    for (std::size_t kind = 0; kind < stones.size(); ++kind)
        if (const int number = std::exchange(used_[kind], 0)) {
            ++asked_;
            DataPool::m_EquipPool->f_Refine(
                shown_.iId, {{stones[kind]}, {number}},
                f_Answer(&EquipRefinePanel::answered, &EquipRefinePanel::refused));
        }
}

void EquipRefinePanel::answered() {
    --asked_;
    f_Show();
}
void EquipRefinePanel::refused(int result) {
    // A refusal counts as an answer too. Once nothing else is pending, f_Show drops the levels
    // that were only shown here and returns to the pool's figures.
    Ui_Trip(f_GetError(result));
    answered();
}

std::string EquipRefinePanel::whyNoOneKey() const {
    constexpr int kClosed = 1731, kDone = 1730;
    const auto& recharge = *DataPool::m_RechargePool;
    const int from = EquipPool::m_OneKeyRefineLv;
    // Either the VIP privilege or the player's level opens this: without the privilege, level 79
    // gets the message and level 80 doesn't.
    if (!recharge.f_GetCurLvVipPriValue(eVip_RefineOnekey) &&
        DataPool::m_UserData->f_GetProperty(eUserAttr_Level) < from)
        return tr(kClosed, from, recharge.f_GetVipLvLimit(eVip_RefineOnekey));
    return shown_.m_lvRefine >= kRefineMost ? tr(kDone) : "";
}
void EquipRefinePanel::openOneKey() {
    // Stones already used must go out before the page opens, because it works with the pool's
    // piece and not with shown_.
    f_Send();
    f_OpenPage(OneKeyRefineParam{&f_GetEquip()});
}
