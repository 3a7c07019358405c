/*
 * Leads a new player from widget to widget through teams of steps taken from the tables. A trigger
 * makes seek pick the first fitting team after the saved one, and begin and enter put its first
 * step into lesson_. Then look, run ten times a second, finds the step whose widget can be touched
 * and has point lay the hand on it. A touch arrives in touched, which goes on through goOn or
 * waits for the server. Progress is saved by f_SaveData, and a team that is through calls f_Enter.
 */
#include "dungeon/GuidancePool.h"

#include <algorithm>

#include "challenge/PatrolPool.h"
#include "core/data/CelebrationPool.h"
#include "core/data/GameConst.h"
#include "core/data/GloConfig.h"
#include "core/data/PoolOf.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/net/GameSocket.h"
#include "core/net/SocketCommand.h"
#include "core/sdk/SDKComponent.h"
#include "core/ui/CommonParams.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFeedback.h"
#include "core/util/GameTools.h"
#include "core/util/LocalDataTools.h"
#include "dungeon/DialogParam.h"
#include "dungeon/DungeonPool.h"
#include "engine/Application.h"
#include "engine/MainLoop.h"
#include "framework/ui/zqUIManage.h"
#include "framework/util/BaseTools.h"
#include "guild/LegionInfor.h"
#include "heroes/BattleFormPool.h"
#include "heroes/ShopLotteryPool.h"
#include "heroes/TeamPool.h"
#include "pvp/ArenaPool.h"
#include "tables/GeneralTables.h"

namespace {
constexpr double kLook = .1, kPatience = 1;     // seconds
constexpr int kIdle = 80, kReports = 109;       // GameParamDT
constexpr int kLongest = 10, kMostReturns = 3;  // steps of a team

// A step's text holds the page, a semicolon and the widget: "ShopPage;ObjRecruitContent/BtnOnce"
// gives ShopPage and ObjRecruitContent/BtnOnce. The widget has to stay declared first, since it
// takes the whole text and the initializer of page then cuts the front part off it.
struct Place {
    explicit Place(const GuidanceDT& step)
        : widget(step.szBtnName), page(BaseTools::f_NextPart(widget, ";")) {}
    std::string_view widget, page;
};

bool isOpen(const GuidanceDT& step) { return zqUIManage::GetInstance().f_CheckUIIsOpen(Place(step).page); }

// If a touch would reach it, and nothing is about to lie over its page.
Ref<SceneObject> find(const GuidanceDT& step) {
    if (!isOpen(step)) return nullptr;
    const Place place(step);
    const auto& page = zqUIManage::GetInstance().f_GetUIHandler(place.page)->object();
    if (DataPool::m_CelebrationPool->f_IsWaiting() && page.number("dim") == 0) return nullptr;
    const auto widget = page.find(place.widget);
    if (!widget || !widget->shown()) return nullptr;
    // The middle is tested, which for a widget of 120 by 60 is the point 60, 30. One that is
    // covered just at its edge still counts as reachable.
    const auto size = widget->size();
    return Application::instance().reaches(*widget, widget->onScreen({size.x / 2, size.y / 2})) ? widget
                                                                                                : nullptr;
}

// The step itself, or else the nearest of its team that passes.
template <class Test>
RowRef<GuidanceDT> nearest(const GuidanceDT& from, Test passes) {
    // From step 42 the order is 42, 41, 43, 40, 44 and so on up to nine ids away, so at equal
    // distance the earlier step wins. Gaps and steps of other teams are passed over and don't end
    // the search.
    for (int way = 0; way < kLongest; ++way)
        for (const int id : {from.iId - way, from.iId + way})
            if (const auto step = tables::m_GuidanceSC.f_GetSC(id);
                step && step->iTeam == from.iTeam && passes(*step))
                return step;
    return nullptr;
}

// Looks for a step whose page isn't built and is content when there is none. It also makes sure
// that the first step exists, which begin relies on.
bool isBuilt(const GuidanceTeamDT& team) {
    const auto first = tables::m_GuidanceSC.f_GetSC(team.iGuidanceId);
    return first && !nearest(*first, [](const GuidanceDT& step) {
               return !zqUIManage::GetInstance().f_IsBuilt(Place(step).page);
           });
}

// Enough for more than one thing at the shops that take it.
template <EM_UserAttrType currency>
bool isRich() {
    constexpr int kRich = 500;
    return DataPool::m_UserData->f_GetProperty(currency) >= kRich;
}

// What players are led to, by the widget of a team's last step. Nobody is led to what he has had already, or
// can't have now.
struct Aim {
    std::string_view widget;
    bool (*isOpen)();
    void (*ask)(SocketCallbackDT known) = nullptr;  // the server, unless it has told
};
// The text has to equal szBtnName of a team's last step to the letter. Without a match the team
// begins with no condition at all.
const Aim kAims[]{
    {"DungeonChallengePage;BtnFight",
     [] {
         // Both tests are needed, as a later chapter that has just been reached has no passed
         // tollgate either.
         const auto* chapter = DataPool::m_DungeonPool->f_GetFightChapter(eFight_DungeonMain);
         return chapter && !chapter->mTollgatePassNum &&
                !DataPool::m_DungeonPool->f_GetPassNum(eFight_DungeonMain);
     }},
    {"ShopPage;ObjRecruitContent/BtnOnce",
     [] {
         const auto* lottery = DataPool::m_ShopLotteryPool->f_GetForId(1);
         return lottery && !lottery->totalTimes && lottery->f_GetSecondsToFree() < 0;
     },
     [](SocketCallbackDT known) { DataPool::m_ShopLotteryPool->f_GetLotteryShopInfo(std::move(known)); }},
    {"SelectCardPage;List/0/BtnFight",
     [] { return !DataPool::m_TeamPool->f_GetFormationPosCardPoolDT(eFormationPos_Assist1); }},
    {"ArenaPageNew;Btn_Back",
     [] {
         return !DataPool::m_ArenaPool->m_iRank() &&
                DataPool::m_UserData->f_GetProperty(eUserAttr_Vigor) >= GameConst::ArenaVigorCost;
     }},
    {"MainMenu;Btn_Legion", [] { return !DataPool::m_LegionInfor->m_Self().legionId; },
     [](SocketCallbackDT known) { DataPool::m_LegionInfor->f_ExecuteAfterLegionInit(std::move(known)); }},
    {"BattleFormPage;BtnLight",
     [] {
         return !DataPool::m_BattleFormPool->iDestinyProgress &&
                DataPool::m_ReddotMessagePool->f_GetNum(EM_ReddotMsgType::BattleForm_CanAct);
     },
     [](SocketCallbackDT known) { DataPool::m_BattleFormPool->f_QueryBattleForm(std::move(known)); }},
    {"ChallengeMenuPage;Btn_Patrol",
     [] {
         const auto* own = DataPool::m_PatrolPool->m_SelfPatrolDt();
         return own && std::ranges::none_of(own->m_PatrolLands, [](const auto& land) {
                    return land.m_State > PatrolLandState::CanAttack;
                });
     },
     [](SocketCallbackDT known) { DataPool::m_PatrolPool->f_InitReddotData(std::move(known)); }},
    {"ShopStorePage;BtnEquip", isRich<eUserAttr_Prestige>},
    {"ShopStorePage;BtnCardShop", isRich<eUserAttr_GeneralSoul>},
};
const Aim* aimOf(const GuidanceTeamDT& team) {
    const auto last = tables::m_GuidanceSC.f_GetSC(team.iSave);
    const auto* aim = std::ranges::find(kAims, last ? last->szBtnName : "", &Aim::widget);
    return aim == std::end(kAims) ? nullptr : aim;
}

// "120,-40" gives that point. Text with any other count of numbers, such as a lone "0", gives the
// origin.
Point pointIn(std::string_view text) {
    const auto numbers = BaseTools::f_String2ArrayInt(text, ",");
    return numbers.size() == 2 ? Point{double(numbers[0]), double(numbers[1])} : Point{};
}
}  // namespace

GuidancePool::GuidancePool() {
    GameSocket::GetInstance().f_AddListener(SC_NewbieStep, this, [this](int step) {
        // While a save is under way the server may still tell the older step, which would bring
        // finished teams back.
        if (!unsaved_) saved_ = step;
    });
    MainLoop::instance().repeat("the guidance", kLook, kLook, {this, &GuidancePool::look});
}

GuidancePool::~GuidancePool() {
    if (hand_) hand_->destroy();
}

// Teams are gone through in their order, and all up to the saved one are done.
void GuidancePool::f_ChangeGuidanceType(EM_GuidanceTrigger trigger) {
    const auto teams = tables::m_GuidanceTeamSC.f_GetAll();
    // With teams that save 5, 9 and 14 and a saved 9, the search starts at the third. A saved step
    // that belongs to no team starts it at the first.
    const auto last = std::ranges::find(teams, saved_, &GuidanceTeamDT::iSave);
    seek(trigger, last == teams.end() ? 0 : static_cast<std::size_t>(last - teams.begin()) + 1);
}

void GuidancePool::seek(EM_GuidanceTrigger trigger, std::size_t from) {
    const int level = DataPool::m_UserData->f_GetProperty(eUserAttr_Level);
    if (lesson_.state >= State::Begun || !GloConfig::glo_StarGuidance ||
        level >= f_GetSysOpenLevel(EM_SysOpenLevel::GuidanceEndLevel))
        return;
    const auto teams = tables::m_GuidanceTeamSC.f_GetAll();
    for (; from < teams.size(); ++from) {
        const auto& team = teams[from];
        if (team.iTrigger != trigger || team.iCondition > level || !isBuilt(team)) continue;
        const auto* aim = aimOf(team);
        if (!aim) return begin(team);
        // May run long after this call, when the server has answered, so it keeps its place in the
        // list by value. If the aim is closed, the search goes on behind this team; if the server
        // refuses, it stops here until it is started again.
        const auto decide = [=, this, &team] { aim->isOpen() ? begin(team) : seek(trigger, from + 1); };
        return aim->ask ? aim->ask({{this, decide}, {}}) : decide();
    }
}

void GuidancePool::begin(const GuidanceTeamDT& team) {
    // Tested again because another lesson may have begun while the server was being asked.
    if (lesson_.state >= State::Begun) return;
    lesson_ = {State::Begun};
    enter(*tables::m_GuidanceSC.f_GetSC(team.iGuidanceId));
    IsEnter = nearest(*lesson_.step, isOpen) != nullptr;
}

void GuidancePool::enter(const GuidanceDT& step) {
    if (lesson_.state == State::Asked) lesson_.state = State::Led;
    lesson_.step = &step;
    iGuidanceID = step.iId;
    // Cleared together, so that a success meant for the step before can't finish this one.
    m_OtherSave = lesson_.wasOpen = false;
    const auto& reports = GameTools::f_GetGameParam(kReports);
    if (step.iId == reports.iParam1) SDKComponent::GetInstance().f_Tutorial_Completion();
    if (step.iId == reports.iParam2) SDKComponent::GetInstance().f_StartTrial();
}

void GuidancePool::look() {
    auto& [state, step, wasOpen, seen, seenAt, touchedAt, returns, spoken] = lesson_;
    if (state == State::Free) return;
    // Uses wasOpen from the look before, so it has to be worked out before that is refreshed
    // below.
    const bool isDone = m_OtherSave && wasOpen;  // the success may have closed its page by now
    m_OtherSave = false;
    wasOpen = isOpen(*step);
    if (state == State::LeftAlone) {
        // The player was left alone with this step. If he does it by himself after all, it is
        // saved and the lesson is cleared.
        if (isDone) f_SaveData(std::exchange(lesson_, {}).step->iSave);
        return;
    }
    // For a step that waits for the server, a closed page counts as consent just as a reported
    // success does.
    if (step->iSave && (isDone || (state == State::Asked && !wasOpen))) return goOn();
    const double now = MainLoop::instance().realTime();
    const bool isBusy = RuntimeValues::m_curScene == EM_Scene::BattleMain ||
                        zqUIManage::GetInstance().f_CheckUIIsOpen(DialogParam::page);
    // Fights, dialogs and the time before the first widget turns up don't count as idling.
    if (isBusy || state == State::Begun) touchedAt = now;
    const auto team = tables::m_GuidanceTeamSC.f_GetSC(step->iTeam);
    const auto* last = team ? aimOf(*team) : nullptr;
    if (state == State::Begun && last && !last->isOpen()) {  // he has found the way by himself
        end();
        return f_Enter();
    }
    constexpr int kLongIdle = 99;
    const auto idle = tables::m_GameParamSC.f_GetSC(kIdle);
    // After too long without a touch the guidance withdraws, but keeps an eye on the team's last
    // step.
    if (now > touchedAt + (idle ? idle->iParam1 : kLongIdle)) {
        return team ? end(tables::m_GuidanceSC.f_GetSC(team->iSave)) : end();
    }

    const auto there = nearest(*step, [](const GuidanceDT& each) { return !!find(each); });
    // The time starts anew whenever another step comes into reach, so seenAt tells how long the
    // present one has been there without a break.
    if (std::exchange(seen, there) != there) seenAt = now;
    if (state == State::Begun) IsEnter = there != nullptr;
    if (there != step) letGo();
    // A step other than the current one has to stay in reach for a second, or a page that flashes
    // by would move the lesson.
    if (!there || (there != step && now < seenAt + kPatience)) return;
    // When the widget can be touched again while the step still waits for the server, the request
    // has failed. Any other state just becomes Led.
    const bool isRefused = std::exchange(state, State::Led) == State::Asked;
    // A refusal and a fall back to an earlier step, say from 14 to 12, both count. The third one
    // saves the whole team as done and ends the lesson.
    if ((isRefused || there->iId < step->iId) && ++returns == kMostReturns) {  // he knows the way by now
        if (team) f_SaveData(team->iSave);
        return end();
    }
    // The name step is bound to lesson_.step, so from here on it means the step just entered.
    if (there != step) enter(*there);

    if (step->iDialog && !spoken.contains(step->iId)) {
        if (now < seenAt + step->iDelay) return;
        // Noted before the dialog opens, so it is spoken once in a lesson. The hand comes with a
        // later look, and a dialog without lines doesn't hold it up.
        spoken.insert(step->iId);
        DialogParam dialog;
        for (const auto& row : tables::m_GuidanceDialogSC.f_GetAll())
            if (row.iGroup == step->iDialog) dialog.lines.push_back(row.line);
        if (!dialog.lines.empty()) return f_OpenPage(std::move(dialog));
    }
    // The result needs no test, since this step passed find earlier in the same look.
    point(*find(*step));
}

// It follows the widget, which may move.
void GuidancePool::point(SceneObject& widget) {
    if (!hand_)
        hand_ = SceneObject::create("UI/UIPrefab/CommonUI/Guidance", SceneObject::root()->find("CommonUI"));
    const auto from = widget.onScreen(), to = widget.onScreen(widget.size());
    hand_->setPosition(from);
    hand_->setSize({to.x - from.x, to.y - from.y});
    const auto& step = *lesson_.step;
    // Place and size are renewed at each look, the rest just for a new step or after letGo. That
    // hides the hand and drops the click hook together, so a hidden hand has to go through the
    // setup again.
    if (hand_->active() && hand_->number("step") == step.iId) return;
    const auto arrow = pointIn(step.szArrPos), hint = pointIn(step.szTextPos);
    hand_->set("step", step.iId);
    hand_->set("side", step.szArrPos == "0" ? -1 : step.iArrSide);
    hand_->set("arrowX", arrow.x);
    hand_->set("arrowY", arrow.y);
    hand_->set("hintX", hint.x);
    hand_->set("hintY", hint.y);
    hand_->set("glows", step.iParticle != 0);
    hand_->setText(step.szText);
    hand_->raise();
    hand_->setActive(true);
    zqUIManage::GetInstance().f_SetCurClickButton(
        widget.name(), Callback<const std::string&>(this, [this](const std::string&) { touched(); }));
}

// What the server has yet to allow isn't done. When it refuses, he is led there again.
void GuidancePool::touched() {
    const auto& step = *lesson_.step;
    // A step that saves, with its own page still open under the waiting page, has a request on its
    // way. From here look decides: it goes on with a success or a closed page, and counts a
    // refusal when the widget is within reach again.
    const bool isAsked =
        step.iSave && isOpen(step) && zqUIManage::GetInstance().f_CheckUIIsOpen(WaitTipParam::page);
    if (!isAsked) return goOn();
    lesson_.state = State::Asked;
    letGo();
}

void GuidancePool::letGo() {
    if (hand_) hand_->setActive(false);
    zqUIManage::GetInstance().f_UnSetCurClickButton();
}

void GuidancePool::goOn() {
    letGo();
    lesson_.touchedAt = MainLoop::instance().realTime();
    const auto& done = *lesson_.step;
    if (done.iSave) f_SaveData(done.iSave);
    // Steps of a team need ids without gaps, for a missing id or one of another team ends the
    // lesson.
    const auto next = tables::m_GuidanceSC.f_GetSC(done.iId + 1);
    if (next && next->iTeam == done.iTeam) return enter(*next);
    end();
    f_Enter();
}

// With a missed step, look goes on watching for its success; with null the lesson is free and look
// returns at once.
void GuidancePool::end(RowRef<GuidanceDT> missed) {
    letGo();
    lesson_ = {missed ? State::LeftAlone : State::Free, missed};
    IsEnter = false;
    iGuidanceID = 0;
}

// Only the last step counts. The server needn't answer, so it is told again only when the line was lost.
void GuidancePool::f_SaveData(int step) {
    saved_ = unsaved_ = step;
    LocalDataTools::f_SetLocalData(EM_LocalDataType::FirstGuidance, step);
    const auto answered = [=, this](bool isLost) {
        // A newer save has taken over by now, and its own answer will settle the matter.
        if (unsaved_ != step) return;
        unsaved_ = 0;
        if (isLost) f_SaveData(step);
    };
    const auto refused = [=](int) {
        // A refusal on a living connection is final. Sending again is kept for a lost line, as the
        // same refusal could otherwise repeat without end.
        answered(GameSocket::GetInstance().f_GetSocketStatic() != EM_SocketStatic::OnLine);
    };
    GameSocket::GetInstance().f_Request(CS_SetNewbieStep, CreateSocketBuf(step),
                                        {{this, [=] { answered(false); }}, {this, refused}});
}

const PoolOf guidancePool(DataPool::m_GuidancePool);
