#include "battle/BattleMain.h"

#include <fmt/format.h>

#include <cmath>
#include <span>

#include "battle/BattleDataPool.h"
#include "battle/BattleView.h"
#include "battle/CardCashSkill.h"
#include "battle/FitSkillParam.h"
#include "battle/PageNames.h"
#include "battle/SkillLook.h"
#include "battle/SkillMoment.h"
#include "core/Messages.h"
#include "core/data/CelebrationPool.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/net/GameSocket.h"
#include "core/res/AudioManager.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "dungeon/DialogPool.h"
#include "engine/Application.h"
#include "engine/Log.h"
#include "engine/MainLoop.h"
#include "framework/ui/zqUIManage.h"
#include "look/Effect.h"
#include "tables/SkillTables.h"
#include "toolkit/BattleFinish.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr double kPatience = 10;  // seconds for a fight that is still on its way
constexpr int kOwnSkill = 2, kJointSkill = 3;
constexpr double kReach = 225 * RoleControl::kSize;  // from who strikes to whom he strikes
constexpr double kPanel = 66;                        // the height of what stands above a fighter's head
constexpr double kFlickers = 3;                      // the speed at which flashes would only do so
constexpr double kHeld = .25, kSlow = .45;           // the pace when a blow lands, and after the last one

using Steps = std::span<const FightStepMsg>;

bool beginsTurn(const FightStepMsg& step) {
    return step.kind == eStep_Round || step.kind == eStep_Cast || step.kind == eStep_Burn;
}

bool reaches(const FightStepMsg& step) {
    return step.kind == eStep_Hurt || step.kind == eStep_Crit || step.kind == eStep_Miss ||
           step.kind == eStep_Heal;
}

bool hits(const FightStepMsg& step) { return reaches(step) && step.kind != eStep_Miss; }

bool isBoon(int id) {
    const auto buf = tables::m_BufSC.f_GetSC(id);
    return buf && buf->iPlusState;
}

// Replays a fight. Its steps change the fight's state once each and in their order, whatever is seen of them.
class BattleMain final : public Component {
public:
    explicit BattleMain(int logins) : logins_(logins) {}

private:
    void onCreate() override {
        hear(UIMessageDef::FIGHTPAUSE, [this](const Value&) { isPaused_ = true; });
        hear(UIMessageDef::FIGHTRESUME, [this](const Value&) { goOn(); });
        hear(UIMessageDef::DIALOGSTARBATTLE, [this](const Value&) { goOn(); });
        hear(UIMessageDef::UI_BATTLE_SPEED, [this](const Value& speed) {
            speed_ = speed.valueOr(1);
            keepTime();
        });
        hear(UIMessageDef::UI_SHOWLASTTURN, [this](const Value&) { isSkipping_ = hasSkipped_ = true; });
        Application::instance().onPause(Callback<bool>(this, [this](bool isAway) { isAway_ = isAway; }));
        object().find("Ground")->setSprite(
            fmt::format("Battle{}", RuntimeValues::m_CurBattleConfig.m_iSceneId));
        AudioManager::GetInstance().f_PlayAudioMusic(
            RuntimeValues::m_CurBattleConfig.m_eBattleType < eFight_Arena ? EM_MusicType::BattleMusic
                                                                          : EM_MusicType::challenge);
        f_OpenPage(UIPageName::BattleMain);
        view_ = &object().add<BattleView>();
        moment_ = &object().add<SkillMoment>();
        replay_ = play();
    }

    void hear(std::string_view message, std::function<void(const Value&)> handler) {
        uiMessages().f_AddListener(message, zqCallback(this, std::move(handler)));
    }

    // A fault in it ends the replay like its last step.
    void onStep() override {
        if (isOver_ || isPaused_ || isAway_) return;
        if (!isAsking_ && CelebrationPool::f_IsDialogOpen()) return;
        bool goesOn = false;
        guarded("the replay of a fight", [&] { goesOn = replay_.step(); });
        partPanels();
        if (goesOn) return;
        isOver_ = true;
        keepTime();
        f_BattleFinish();
    }

    // What stands above those who have left their places makes way for the others.
    void partPanels() const {
        std::vector<const HpMpPanel*> others;
        for (const bool isHome : {true, false})
            for (std::size_t i = 0; i < roles_.size(); ++i) {
                if (!(*state_)[i].f_Stands() || roles_[i]->f_IsHome() != isHome || roles_[i]->f_GivesWay())
                    continue;
                roles_[i]->m_Panel().f_Avoid(isHome ? std::vector<const HpMpPanel*>() : others);
                others.push_back(&roles_[i]->m_Panel());
            }
    }

    void onDestroy() override { MainLoop::instance().setTimeScale(1); }

    // Game time in which the fight goes on, and none at all while the player skips.
    Routine::Wait pass(double seconds) {
        return [this, left = seconds]() mutable {
            left -= MainLoop::kStep;
            return isSkipping_ || left < MainLoop::kStep / 2;
        };
    }

    // Lets a dialog come in, if there is one, and waits until it is over.
    Routine::Wait ask(std::string_view message, const Value& data = {}) {
        if (uiMessages().f_Broadcast(message, data) == 0) return nextFrame();
        isAsking_ = true;
        keepTime();
        return [this] { return !isAsking_; };
    }
    Routine::Wait askUnlessSkipped(std::string_view message, const Value& data = {}) {
        return hasSkipped_ ? nextFrame() : ask(message, data);
    }

    void goOn() {
        isPaused_ = isAsking_ = false;
        keepTime();
    }

    void keepTime() const { MainLoop::instance().setTimeScale(isAsking_ || isOver_ ? 1 : speed_ * pace_); }
    void setPace(double pace) {
        pace_ = isSkipping_ ? 1 : pace;
        keepTime();
    }

    Routine play() {
        const double giveUpAt = MainLoop::instance().realTime() + kPatience;
        const auto& pool = *DataPool::m_BattleDataPool;
        co_yield [&] {
            return pool.m_Fight() || pool.m_IsBroken() || isSkipping_ || isLost() ||
                   MainLoop::instance().realTime() >= giveUpAt;
        };
        if (!pool.m_Fight()) {
            Ui_Trip("Không nhận được diễn biến trận đấu");
            co_return;
        }
        fight_ = *pool.m_Fight();
        RuntimeValues::m_LastFightIsTimeOut = fight_.head.isTimeOut;
        state_.emplace(fight_);
        co_yield lineUp();
        for (std::size_t i = 0; i < roles_.size(); ++i)
            if ((*state_)[i].isThere) roles_[i]->f_Enter(.6);
        co_yield pass(.75);
        co_yield askUnlessSkipped(UIMessageDef::UI_DIALOG_BATTLESTART);

        const Steps steps = fight_.steps;
        for (std::size_t from = 0, to = 0; from < steps.size(); from = to) {
            if (std::exchange(isSkipping_, false)) from = skip(from);
            for (to = from + 1; to < steps.size() && !beginsTurn(steps[to]);) ++to;
            co_yield show(steps.subspan(from, to - from));
        }
        isSkipping_ = false;
        std::vector<Point> winners;
        for (std::size_t i = 0; i < roles_.size(); ++i) {
            if (!(*state_)[i].f_Stands() || roles_[i]->m_IsFoe() == static_cast<bool>(fight_.head.isWin))
                continue;
            roles_[i]->f_Cheer();
            winners.push_back(roles_[i]->m_Home());
        }
        if (!winners.empty())
            view_->f_MoveIn(SkillMoment::Area::f_Around(winners).f_Chest(), BattleView::kNearest, .8);
        co_yield pass(hasSkipped_ ? .5 : 1);
        co_yield ask(UIMessageDef::UI_DIALOG_BATTLEFINISH);
    }

    // With the line went what the server had sent.
    bool isLost() const {
        const auto& server = GameSocket::GetInstance();
        return server.f_GetSocketStatic() != EM_SocketStatic::OnLine || server.f_GetLogins() != logins_;
    }

    // One in a step, for making him takes a moment.
    Routine lineUp() {
        for (const auto* effect : {"gather", "critical", "dust", "fallen"}) Effect::prepare(effect);
        const auto field = object().find("Field"), panels = object().find("HPPanel");
        for (const auto& role : fight_.roles) {
            const std::string player =
                role.place < 6 ? DataPool::m_UserData->m_szRoleName : std::string(fight_.head.szRivalName);
            roles_.push_back(&RoleControl::f_Create(role, FightRole::f_Find(role, player), field, panels));
            Effect::prepare(roles_.back()->f_Weapon());
            co_yield nextFrame();
        }
        for (const auto kind : {Effect::Number::Damage, Effect::Number::Critical, Effect::Number::Heal}) {
            Effect::prepare(kind);
            co_yield nextFrame();
        }
        if (const std::string rival = fight_.head.szRivalName; !rival.empty()) {
            object().find("OwnName")->setText(DataPool::m_UserData->m_szRoleName);
            object().find("RivalName")->setText(rival);
        }
        findJointSkills();
        showJointSkills();
        for (std::size_t i = 0; i < roles_.size(); ++i) roles_[i]->f_Show((*state_)[i]);
        co_yield nextFrame();
        expectSkill(0);
        co_yield nextFrame();
        f_ClosePage(FitSkillParam::page);  // makes it, and nobody waits for it later
        co_yield nextFrame();
    }

    // Those of the player, and who takes part in each.
    void findJointSkills() {
        for (std::size_t leader = 0; leader < roles_.size(); ++leader)
            for (const auto magic : roles_[leader]->m_Who().magics) {
                if (magic->iClass != kJointSkill || roles_[leader]->m_IsFoe() ||
                    magic->iGroupHero[0] != roles_[leader]->m_Who().hero)
                    continue;
                std::vector<int> heads;
                for (const int hero : magic->iGroupHero)
                    if (hero) heads.push_back(f_GetLookByCardId(hero).icon);
                jointSkills_.push_back(
                    {magic, leader,
                     &CardCashSkill::f_Create(object().find("CardCashSkills"), magic->szName, heads)});
            }
    }

    std::vector<std::size_t> membersOf(const MagicDT& magic, bool isFoe) const {
        std::vector<std::size_t> members;
        for (const int hero : magic.iGroupHero)
            for (std::size_t i = 0; i < roles_.size(); ++i)
                if (hero && roles_[i]->m_IsFoe() == isFoe && roles_[i]->m_Who().hero == hero &&
                    (*state_)[i].f_Stands())
                    members.push_back(i);
        return members;
    }

    void showJointSkills() const {
        for (const auto& [magic, leader, widget] : jointSkills_) {
            const auto all = std::ranges::count_if(magic->iGroupHero, [](int hero) { return hero != 0; });
            widget->f_Show(std::ssize(membersOf(*magic, false)) == all,
                           (*state_)[leader].anger >= kFullAnger);
        }
    }

    void showAll() {
        for (std::size_t i = 0; i < roles_.size(); ++i) {
            roles_[i]->f_Show((*state_)[i]);
            roles_[i]->f_Settle();
        }
        showJointSkills();
    }

    // All up to the last blow happens at once. Gives where that is.
    std::size_t skip(std::size_t from) {
        auto last = fight_.steps.size();
        while (last > from && fight_.steps[last - 1].kind != eStep_Cast) --last;
        if (last == from) return from;  // it is over
        for (; from < last - 1; ++from) {
            state_->f_Apply(fight_.steps[from]);
            if (fight_.steps[from].kind == eStep_Round) tellRound(fight_.steps[from].value);
        }
        showAll();
        return from;
    }

    static void tellRound(int round) { uiMessages().f_Broadcast(UIMessageDef::UI_BATTLE_TURNINFOR, round); }

    Routine show(Steps turn) {
        const auto& first = turn.front();
        if (first.kind == eStep_Cast) {
            co_yield cast(turn);
            co_return;
        }
        if (first.kind == eStep_Round) {
            tellRound(first.value);
            co_yield pass(.2);
            co_yield askUnlessSkipped(UIMessageDef::UI_PLOT_CHECK, first.value);
        }
        const Blow none;
        co_yield land(turn, none);
        co_yield pass(first.kind == eStep_Round ? .1 : .35);
    }

    Routine cast(Steps turn) {
        auto& caster = *roles_[turn[0].role];
        const auto magic = tables::m_MagicSC.f_GetSC(turn[0].value);
        const bool isSkill = magic && magic->iClass > 1;
        const auto look = f_GetSkillLook(magic, caster.m_Who().camp, caster.f_Weapon());
        std::vector<Point> targets, friends;
        for (const auto& step : turn)
            if (reaches(step))
                (roles_[step.role]->m_IsFoe() != caster.m_IsFoe() ? targets : friends)
                    .push_back(roles_[step.role]->m_Home());
        if (friends.empty()) friends.push_back(caster.m_Home());
        const auto area = SkillMoment::Area::f_Around(targets.empty() ? friends : targets);
        auto strikers = strikersOf(caster, magic);
        const bool isLast = decides(turn), isGreat = isSkill || isLast;
        if (isGreat) SkillMoment::f_Prepare(look.blow);
        if (isSkill) co_yield announce(turn, *magic, strikers);
        std::vector<RoleControl*> between;
        if (!targets.empty() && look.flight.empty()) {
            const auto places = placesBefore(targets, strikers, isSkill);
            if (!isSkill) between = standingAt(places, turn);  // else they are in the dark
            for (auto* role : between) role->f_GiveWay(true);
            for (std::size_t i = 0; i < strikers.size(); ++i) strikers[i]->f_StepTo(places[i], .2);
            co_yield pass(.18);
        }
        if (isSkill) {
            moment_->f_Gather(look.flight.empty() ? area.middle : caster.m_Home());
            for (const auto* role : strikers) light(fmt::format("camp{}", role->m_Who().camp), *role);
        } else {
            if (isLast) moment_->f_Begin(caster, concernedBy(turn, strikers));
            view_->f_MoveIn(area.f_Chest(), isLast ? BattleView::kNearest : BattleView::kNear, .3);
        }
        double strikes = 0;
        for (auto* role : strikers) strikes = std::max(strikes, role->f_Strike(isSkill));
        co_yield pass(strikes / 2);
        if (isSkill) expectSkill(&turn.back() + 1 - fight_.steps.data());  // now, for little else is drawn
        co_yield pass(strikes / 2);
        if (isSkill) moment_->f_Fill(look.blow, area, strikers.size() > 1);
        if (!targets.empty() && !look.flight.empty()) {
            for (const auto* role : strikers)
                for (const auto target : targets) fly(look.flight, *role, target);
            co_yield pass(.2);
        }
        if (isGreat && !targets.empty()) moment_->f_Hit(look.blow, targets, speed_ < kFlickers);
        const bool isMissed = !targets.empty() && std::ranges::none_of(turn, hits);
        AudioManager::GetInstance().f_PlayAudioMagic(isMissed ? "HitMiss" : look.sound, std::cbrt(speed_));
        const Blow blow{look.blow, isGreat, isLast};
        co_yield land(turn, blow);
        co_yield pass(isLast ? .6 : isSkill ? .4 : .3);
        setPace(1);
        isGreat ? moment_->f_End() : view_->f_MoveOut();
        for (auto* role : strikers) role->f_StepBack(.28);
        for (auto* role : between) role->f_GiveWay(false);
        co_yield pass(.12);
    }

    // Whether the last of a side falls.
    bool decides(Steps turn) const {
        auto after = *state_;
        for (const auto& step : turn) after.f_Apply(step);
        const auto falls = [&](bool isFoe) {
            for (std::size_t i = 0; i < roles_.size(); ++i)
                if (roles_[i]->m_IsFoe() == isFoe && after[i].f_Stands()) return false;
            return true;
        };
        return &turn.back() == &fight_.steps.back() && (falls(true) || falls(false));
    }

    // The caster, and who joins him.
    std::vector<RoleControl*> strikersOf(RoleControl& caster, RowRef<MagicDT> magic) const {
        std::vector<RoleControl*> strikers{&caster};
        if (magic && magic->iClass == kJointSkill)
            for (const auto member : membersOf(*magic, caster.m_IsFoe()))
                if (roles_[member] != &caster) strikers.push_back(roles_[member]);
        return strikers;
    }

    std::vector<RoleControl*> concernedBy(Steps turn, std::vector<RoleControl*> strikers) const {
        for (const auto& step : turn)
            if (reaches(step)) strikers.push_back(roles_[step.role]);
        return strikers;
    }

    // Who casts a skill, and its name, before they take their places.
    Routine announce(Steps turn, const MagicDT& magic, const std::vector<RoleControl*>& strikers) {
        moment_->f_Begin(*strikers.front(), concernedBy(turn, strikers));
        if (hasSkipped_) co_return;
        if (magic.iClass == kJointSkill)
            co_yield join(magic, strikers);
        else
            moment_->f_Cross(magic.szName);
        co_yield pass(.12);
    }

    // Whoever crosses the screen next, from that step on.
    void expectSkill(std::ptrdiff_t from) const {
        for (const auto& step : Steps(fight_.steps).subspan(static_cast<std::size_t>(from)))
            if (const auto magic = tables::m_MagicSC.f_GetSC(step.value);
                step.kind == eStep_Cast && magic && magic->iClass == kOwnSkill)
                return moment_->f_Expect(*roles_[step.role], magic->szName);
    }

    // Of those whom the turn leaves alone, the ones whom strikers there would hide, or who would hide them.
    std::vector<RoleControl*> standingAt(const std::vector<Point>& places, Steps turn) const {
        constexpr double kWide = 120, kHigh = 200;
        std::vector<RoleControl*> there;
        for (std::size_t i = 0; i < roles_.size(); ++i) {
            const auto home = roles_[i]->m_Home();
            const auto covers = [&](Point place) {
                return std::abs(place.x - home.x) < kWide && std::abs(place.y - home.y) < kHigh;
            };
            const auto isConcerned = [&](const FightStepMsg& step) { return step.role == i; };
            if ((*state_)[i].f_Stands() && roles_[i]->f_IsHome() && std::ranges::none_of(turn, isConcerned) &&
                std::ranges::any_of(places, covers))
                there.push_back(&*roles_[i]);
        }
        return there;
    }

    // Where they reach them all, side by side in the order of their lanes, in which they are sorted. With a
    // skill they leap, and land behind whom they strike, so that he is seen, but not so high that they would
    // leave the picture; else they stand a little lower, so that nobody's name covers another's.
    static std::vector<Point> placesBefore(const std::vector<Point>& targets,
                                           std::vector<RoleControl*>& strikers, bool isSkill) {
        constexpr double kLowest = 1000, kAside = 130, kBehind = 180;
        const int others = static_cast<int>(strikers.size()) - 1;
        const double reach = isSkill ? 1.4 * kReach : kReach, lower = isSkill ? -20 : kPanel,
                     highest = isSkill ? 630 : 0;
        std::ranges::sort(strikers, {}, [](const RoleControl* role) { return role->m_Home().y; });
        const auto [left, right] = std::ranges::minmax(targets, {}, &Point::x);
        const bool isFoe = strikers.front()->m_IsFoe();
        const double aside = std::min(kAside, (kLowest - highest) / std::max(others, 1));
        const double x = isFoe ? right.x + reach : left.x - reach;
        const double middle = SkillMoment::Area::f_Around(targets).middle.y + lower;
        const double y = std::max(highest, std::min(middle - aside * others / 2, kLowest - aside * others));
        std::vector<Point> places;
        for (int i = 0; i <= others; ++i) {
            const double behind = kBehind * std::abs(i - others / 2);
            places.push_back({isFoe ? x + behind : x - behind, y + aside * i});
        }
        return places;
    }

    Routine join(const MagicDT& magic, const std::vector<RoleControl*>& heroes) {
        FitSkillParam param{std::string(magic.szName), {}, heroes.front()->m_IsFoe()};
        for (const auto* hero : heroes) param.heroes.push_back(hero->m_Who().look);
        AudioManager::GetInstance().f_PlayAudioEffect("FitMagic");
        f_OpenPage(param);
        co_yield [isOver = pass(1)] {  // or the player has touched it
            return isOver() || !zqUIManage::GetInstance().f_CheckUIIsOpen(FitSkillParam::page);
        };
        f_ClosePage(FitSkillParam::page);
    }

    struct Blow {
        std::string effect{};
        bool isHeavy = false, isLast = false;
    };

    // What has been done to them all becomes true at once, and is felt for a moment.
    Routine land(Steps turn, Blow blow) {
        std::vector<std::size_t> fallen;
        bool isFelt = false, isCritical = false;
        // What fills the field reaches many as they are: six more lights would cost frames.
        const bool isWide = blow.isHeavy && std::ranges::count_if(turn, reaches) > 3;
        const double size = blow.isHeavy && !isWide ? 1.3 : 1;
        for (const auto& step : turn) {
            const bool stood = (*state_)[step.role].f_Stands();
            state_->f_Apply(step);
            auto& role = *roles_[step.role];
            role.f_Show((*state_)[step.role]);
            if (step.kind == eStep_Enter) enter(step.role);
            say(step, role, size);
            if (step.kind == eStep_Miss)
                role.f_Dodge();
            else if (reaches(step) && !blow.effect.empty() && !isWide)
                light(blow.effect, role, size);
            if (step.kind == eStep_Crit) light("critical", role);
            if (step.kind == eStep_Buff) light(isBoon(step.value) ? "boon" : "bane", role);
            if (step.kind == eStep_Hurt || step.kind == eStep_Crit) {
                role.f_Suffer(step.kind == eStep_Crit, blow.isHeavy);
                isFelt = true;
                isCritical |= step.kind == eStep_Crit;
            }
            if (stood && !(*state_)[step.role].f_Stands()) fallen.push_back(step.role);
        }
        showJointSkills();
        if (isCritical || blow.isLast) AudioManager::GetInstance().f_PlayAudioEffect("Critical");
        if (isFelt) {
            view_->f_Shake(blow.isHeavy ? 32 : isCritical ? 22 : 8);
            if (blow.isHeavy) co_yield pass(.06);  // until they are seen to suffer
            setPace(kHeld);
            co_yield pass(isCritical || blow.isHeavy ? .04 : .02);
            setPace(blow.isLast && !hasSkipped_ ? kSlow : 1);
        }
        for (const auto role : fallen) {
            co_yield askUnlessSkipped(UIMessageDef::UI_DIALOG_ROLEBEFOREDEATH,
                                      static_cast<int>(fight_.roles[role].templateId));
            roles_[role]->f_Fall();
        }
    }

    // Who stood there makes room.
    void enter(std::size_t entering) {
        for (std::size_t i = 0; i < roles_.size(); ++i)
            if (i != entering && fight_.roles[i].place == fight_.roles[entering].place) roles_[i]->f_Leave();
        roles_[entering]->f_Enter(.4);
    }

    // The number, or word, that jumps out of a fighter.
    void say(const FightStepMsg& step, const RoleControl& role, double size) const {
        const auto jump = [&](const std::string& text, Effect::Number kind) {
            const auto at = role.object().position();
            const double x = std::clamp(at.x, 200., 1720.);  // or large ones would leave the screen
            Effect::number(text, kind, object().find("Flights"), {x, at.y - 1.4 * RoleControl::kChest}, size);
        };
        switch (step.kind) {
            case eStep_Hurt:
            case eStep_Burn:
                return jump(std::to_string(step.value), Effect::Number::Damage);
            case eStep_Crit:
                return jump(std::to_string(step.value), Effect::Number::Critical);
            case eStep_Heal:
                return jump(fmt::format("+{}", step.value), Effect::Number::Heal);
            case eStep_Miss:
                return jump("Né", Effect::Number::Miss);
            default:
                return;
        }
    }

    // Behind him, for his face tells what he feels.
    void light(const std::string& effect, const RoleControl& role, double size = 1) const {
        Effect::create(effect, &role.object(), {}, size, 1.2)->object().setDepth(-1);
    }

    void fly(const std::string& effect, const RoleControl& from, Point to) const {
        constexpr double kSeconds = .2;
        const auto start = from.object().position();
        const Point hand{start.x + (from.m_IsFoe() ? -60 : 60), start.y - RoleControl::kChest},
            chest{to.x, to.y - RoleControl::kChest};
        const auto flying = Effect::create(effect, object().find("Flights"), hand, 1, kSeconds);
        flying->object().setRotation(std::atan2(chest.y - hand.y, chest.x - hand.x) * 180 / M_PI);
        Movement::position(flying->object(), hand, chest,
                           {.seconds = kSeconds, .curve = Curve::Linear, .gameTime = true});
    }

    const int logins_;  // until the server accepted the fight
    FightRecord fight_;
    std::optional<FightState> state_;
    std::vector<RoleControl*> roles_;
    const BattleView* view_ = nullptr;
    SkillMoment* moment_ = nullptr;
    struct JointSkill {
        RowRef<MagicDT> magic;
        std::size_t leader;
        CardCashSkill* widget;
    };
    std::vector<JointSkill> jointSkills_;
    Routine replay_;
    double speed_ = 1, pace_ = 1;  // as the player wants it, and as the moment does
    bool isPaused_ = false, isAway_ = false, isAsking_ = false, isOver_ = false;
    bool isSkipping_ = false;  // until the last blow
    bool hasSkipped_ = false;
};
}  // namespace

void f_BeginBattle(int logins) {
    DataPool::m_DialogPool->f_UpdateCurDialogData(RuntimeValues::m_CurBattleConfig);
    SceneObject::root()->find("BattleMain")->add<BattleMain>(logins);
}
