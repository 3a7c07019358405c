/*
 * Carries a page or panel through its life: it opens, asks the servers, shows what there is, and
 * closes. `open_` is the heart of it: listeners, timers and callbacks made while it exists are
 * bound to it and end when `f_End` drops it. Since asking or registering may close the view again,
 * `open_` is checked after such calls. Requests get their callbacks from `decide` or `learn`,
 * which keep a `Waiting` alive until the answer comes.
 */
#include "core/ui/UIView.h"

#include <memory>

#include "core/data/AwardPool.h"
#include "core/data/MessageDef.h"
#include "core/data/RuntimeValues.h"
#include "core/net/AfterGame.h"
#include "core/net/ChatSocket.h"
#include "core/net/GameSocket.h"
#include "core/net/SocketCommand.h"
#include "core/res/AudioManager.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/util/GameTools.h"
#include "framework/ui/zqUIHoldPool.h"
#include "framework/ui/zqUIManage.h"

namespace {
// Stands in `asked_` from each opening until the first questions, by which `f_AskAgain` tells a
// first time from a repeat.
constexpr std::array kNever{-1, -1, -1};

std::string describe(const Failed& failed, int result) {
    const auto reason = failed.reasons.find(result);
    return reason == failed.reasons.end() ? f_GetFailure(result, failed.what) : tr(reason->second);
}

// The player waits for an answer. The indicator belongs to nobody: it goes with the last answer, also when
// the page is gone.
class Waiting {
public:
    enum For { Answer, Deed };  // a deed changes what he has
    // The counts are shared by all requests under way. With two of them, the first answer leaves
    // `open_` at 1 and the indicator stays.
    explicit Waiting(For what) : isForDeed_(what == Deed) {
        ++open_;
        deeds_ += isForDeed_;
        f_OpenOrCloseWaitTip(true);
        gameMessages().f_Broadcast(MessageDef::RETRYCONNECT);
    }
    ~Waiting() { close(); }
    Waiting(const Waiting&) = delete;
    Waiting& operator=(const Waiting&) = delete;

    void end() {
        if (close() && !open_) f_OpenOrCloseWaitTip(false);
    }
    static bool isForDeed() { return deeds_ > 0; }

private:
    bool close() {
        // Counts down once only, though both `end` and the destructor come here.
        if (std::exchange(hasEnded_, true)) return false;
        --open_;
        deeds_ -= isForDeed_;
        return true;
    }

    inline static int open_ = 0, deeds_ = 0;
    const bool isForDeed_;
    bool hasEnded_ = false;
};

// Until all is told that an earlier request has done. What it costs to do that again he has yet to read.
void awaitServer() {
    const auto waiting = std::make_shared<Waiting>(Waiting::Deed);
    const auto end = [=] {
        waiting->end();
        SceneObject::noteEffect(true);
    };
    // A failure ends the wait just as a success does, or the player would be kept waiting.
    f_AfterGame({Callback<>(end), Callback<int>([=](int) { end(); })});
}
}  // namespace

// As long as this lives, the view opens or is shown, which happens whenever the player comes back to it. So
// what he decides is sent where he touches.
class UIView::Showing {
public:
    // The former value is put back, so an inner one, as when `f_Begin` asks, doesn't clear the
    // flag for the outer one.
    explicit Showing(UIView& view) : view_(view), before_(std::exchange(view.isShowing_, true)) {}
    ~Showing() { view_.isShowing_ = before_; }
    Showing(const Showing&) = delete;
    Showing& operator=(const Showing&) = delete;

private:
    UIView& view_;
    const bool before_;
};

void UIView::f_Begin() {
    const auto work = f_Work();
    const Showing showing(*this);
    // Has to come before `f_RegEvent`: without it `lasting` would give the part itself, and what
    // is registered would outlive the closing.
    open_.emplace();
    f_RegEvent();
    asked_ = kNever;
    if (open_) ask();
    if (!open_) return;  // there was nothing to see, so it has closed again
    for (const auto& panel : always_)
        if (panel) panel->f_Open();
    // `f_RegEvent` may have opened a tab already, and then the first one isn't forced on the
    // player. A tab never chosen has no panel yet.
    const auto isOpen = [](const Tab& tab) { return tab.panel && tab.panel->f_HasBegun(); };
    if (!tabs_.empty() && std::ranges::none_of(tabs_, isOpen)) f_OpenTab(0);
    if (f_IsInView()) f_Show();
}

void UIView::f_End() {
    for (const auto& panel : panels_)
        if (panel) panel->f_Close();
    if (!open_) return;
    std::vector<Ref<UIFramwork>> opened;
    // Collected before `open_` goes, because its address is what tells which pages were opened
    // from here.
    for (const auto& made : zqUIManage::GetInstance().f_GetAll())
        if (auto* page = dynamic_cast<UIFramwork*>(made.get()); page && page->opener_ == &*open_)
            opened.push_back(page);
    open_.reset();
    // `opening` now gives what lies further out, so these pages are handed on to that. One may
    // vanish while another follows, hence the check.
    for (const auto& page : opened)
        if (page) page->follow(opening());
}

std::array<int, 3> UIView::f_GetMoment() {
    return {GameSocket::GetInstance().f_GetStarts(), ChatSocket::GetInstance().f_GetStarts(),
            NewDayTimer::f_GetDay()};
}

void UIView::ask() {
    // One changed number is enough: after {1, 1, 20}, a new start of the first server gives {2, 1,
    // 20}, and all is asked again.
    if (asked_ != f_GetMoment()) f_AskAgain();
}

void UIView::f_AskAgain() {
    // Set before `f_Ask` runs, which may want to know it through `f_AsksAgain`.
    asksAgain_ = std::exchange(asked_, f_GetMoment()) != kNever;
    const Showing showing(*this);
    f_Ask();
}

void UIView::f_ShowAll() {
    const auto work = f_Work();
    ask();
    if (!open_) return;
    const Showing showing(*this);
    f_Show();
    for (const auto& panel : panels_)
        if (panel && panel->f_HasBegun()) panel->f_ShowAll();
}

// A panel notes its pools in the set of its page, so news for the panel shows the whole page anew.
UIPart::Work UIView::f_Work() { return {this, f_GetPage().reads_}; }

Ref<Target> UIView::opening() {
    auto& page = f_GetPage();
    if (open_) return &*open_;
    // A closed panel passes the question to its page; a closed page gives what it was opened from
    // itself.
    return this == &page ? page.opener_ : page.opening();
}

bool UIView::f_IsLeaving() {
    return RuntimeValues::m_isFightAsked || zqUIManage::GetInstance().f_CheckUIIsOpen(LoadingParam::page);
}

bool UIView::f_IsDeedAwaited() { return Waiting::isForDeed(); }

void UIView::f_ShowOn(std::string_view message, zqMessagePoolV2& pool) {
    // Called before the view opens, this lasts as long as the view; called while it is open, until
    // it closes.
    pool.f_AddListener(std::string(message), {lasting(), [this](const Value&) { f_GetPage().f_TellNews(); }});
}

void UIView::onNextDay(EM_LazyInitPool whose, Callback<> begun) {
    uiMessages().f_AddListener(std::string(UIMessageDef::UI_THENEXTDAY_UIPROCESS),
                               {lasting(), [=](const Value& told) {
                                    // The message is the same for all features, so the value it
                                    // carries decides whether this one is meant.
                                    if (told.valueOr(EM_LazyInitPool{}) == whose) begun();
                                }});
}

void UIView::f_OpenTab(int number) {
    // `at` throws for a number without a tab. The panel is made at its first opening and kept for
    // later ones.
    auto& chosen = tabs_.at(static_cast<std::size_t>(number));
    for (const auto& other : tabs_)
        if (other.panel && &other != &chosen) other.panel->f_Close();
    if (!chosen.panel) chosen.panel = &chosen.make();
    if (chosen.tab) chosen.tab->setChecked(true);
    chosen.panel->f_Open();
}

bool UIView::f_OpenOver(const PageCall& page) {
    if (!zqUIManage::GetInstance().f_IsBuilt(page.name)) {
        constexpr int kNotOpen = 912;
        Ui_Trip(tr(kNotOpen));
        return false;
    }
    const auto work = f_WorkOfNobody();  // it stays when this one goes
    return zqUIHoldPool::GetInstance().f_OpenOver(f_GetPage(), page.name, page.param);
}

bool UIView::f_GoOn(const PageCall& page) {
    const bool opened = f_OpenOver(page);
    // Closes only after the other page has opened, so a failure leaves the player where he was.
    if (opened) f_GetPage().f_Close();
    return opened;
}

void UIView::f_PlayMusic(EM_MusicType music) {
    AudioManager::GetInstance().f_PlayAudioMusic(music, *lasting());
}

// Without an answer nobody knows what the player has done, paid or got. So all that he sees is asked for anew
// before he can touch it again, and he is told what it has brought.
SocketCallbackDT UIView::decide(const Hearing& hearing) const {
    // Thrown before anything is counted or begun, so no wait is left behind.
    if (isShowing_) throw std::logic_error("a page that opens does what nobody has touched");
    const auto waiting = std::make_shared<Waiting>(Waiting::Deed);
    if (DataPool::m_AwardPool) DataPool::m_AwardPool->f_BeginDeed();
    return {.m_zqCallbackSuc = Callback<>([=] {
                // Ended before `done` is called, so that `f_IsDeedAwaited` no longer counts this
                // request, and a new one from there starts a wait of its own.
                waiting->end();
                SceneObject::noteEffect();
                hearing.done();
            }),
            .m_zqCallbackFail = Callback<int>([=](int result) {
                waiting->end();
                if (result == OR_Error_Disconnect) {
                    GameSocket::GetInstance().f_AskAnew();
                    if (DataPool::m_AwardPool) DataPool::m_AwardPool->f_AnswerLost();
                    // Starts a second wait right after the first, which holds until everything has
                    // been asked for again.
                    if (RuntimeValues::m_curScene != EM_Scene::Login) awaitServer();
                }
                const bool isToldBefore = !hearing.done && result == eOR_ParamErr;  // that others were faster
                // A refusal is told even when the view is gone, unlike in `learn`, for the player
                // has decided it.
                if (!hearing.refused(result) && !isToldBefore) Ui_Trip(describe(hearing.failed, result));
            }),
            .m_bIsDeed = true,
            .m_bIsUnseen = !SceneObject::isPriceRead()};
}

SocketCallbackDT UIView::learn(const Hearing& hearing) {
    const auto waiting = std::make_shared<Waiting>(Waiting::Answer);
    return {.m_zqCallbackSuc = Callback<>([=] {
                waiting->end();
                hearing.done();
            }),
            .m_zqCallbackFail = Callback<int>([=](int result) {
                waiting->end();
                // Read before `refused` is called, since that may close the view and change the
                // result.
                const bool isThere{hearing.done};  // or nobody wants to know any more
                if (!hearing.refused(result) && isThere) Ui_Trip(describe(hearing.failed, result));
            })};
}

SocketCallbackDT UIView::f_AnswerGains(Failed failed) {
    return f_Answer(&UIView::showGains, std::move(failed));
}

void UIView::showGains() {
    // The view is brought up to date first, and the gains are shown after it. Out of view, only
    // the gains are shown.
    if (f_IsInView()) f_ShowAll();
    DataPool::m_AwardPool->f_ShowGains();
}
