#include "core/ui/UIFramwork.h"

#include "core/data/ReddotMessagePool.h"
#include "core/res/AudioManager.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "engine/MainLoop.h"

void UIFramwork::f_Create() {
    root_ = &object();
    f_RegExits([](UIPart& page, SceneObject&) { dynamic_cast<UIFramwork&>(page).f_Close(); });
    zqUIBase::f_Create();
    making_.reset();
}

void UIFramwork::f_FollowPools() {
    static double frame = 0, step = 0;
    const auto& loop = MainLoop::instance();
    const bool isSameFrame = std::exchange(frame, loop.realTime()) == loop.realTime();
    const bool isSameStep = std::exchange(step, loop.time()) == loop.time();
    if (isSameFrame && !isSameStep) return;  // a slow one, of several steps
    const auto news = PoolPlace::f_TakeNews();
    const bool wasLate = std::exchange(isLate_, false);
    if (news.none() && !wasLate) return;
    if (DataPool::m_ReddotMessagePool) DataPool::m_ReddotMessagePool->f_Count(news);
    const auto pages = zqUIManage::GetInstance().f_GetAll();
    for (const auto& made : pages) {
        auto* page = dynamic_cast<UIFramwork*>(made.get());
        if (!page || !page->f_IsOpen()) continue;                // it is shown when it comes back
        page->news_ |= news.all() ? news : news & page->reads_;  // a new day is news to every page
        if (page->news_.none()) continue;
        if (!page->f_IsInView() || page->object().touched() || f_IsLeaving() || f_IsDeedAwaited()) {
            isLate_ = true;
            continue;
        }
        page->news_.reset();
        guarded(page->m_strMonoName(), [=] { page->f_ShowAll(); });
    }
}

void UIFramwork::UI_OPEN(const Value& oData) {
    f_Take(oData);
    f_End();
    auto* opener = Work::f_GetView();
    opener_ = opener ? opener->opening() : nullptr;
    openedBy_ = Work::f_GetNumber();
    object().raise();
    zqUIBase::UI_OPEN(oData);
    showMoneyBar();
    guarded(m_strMonoName(), [this] { f_Begin(); });
}

void UIFramwork::UI_CLOSE(const Value& oData) {
    const bool sounds = f_HasBegun() && _NeedCloseSound;
    f_End();
    zqUIBase::UI_CLOSE(oData);
    showMoneyBar();
    if (sounds) AudioManager::GetInstance().f_PlayAudioEffect("UI_Close");
}

// What has opened it closes. If that leads on to this page, it belongs to the next one below. What tells the
// player of something that has happened stays until he has read it.
void UIFramwork::follow(const Ref<Target>& next) {
    if (openedBy_ == Work::f_GetNumber())
        opener_ = next;
    else if (f_HasBegun() && object().isOn("modal") && !object().isOn("lasting"))
        f_Close();
}

bool UIFramwork::f_MayEnd() const {
    const auto inView = zqUIManage::GetInstance().f_GetInView();
    return f_IsInView() && std::none_of(std::ranges::find(inView, this), inView.end(),
                                        [](const zqUIBase* page) { return page->object().isOn("lasting"); });
}

void UIFramwork::UI_HOLD(const Value& oData) {
    zqUIBase::UI_HOLD(oData);
    showMoneyBar();
}

void UIFramwork::UI_UNHOLD(const Value& oData) {
    zqUIBase::UI_UNHOLD(oData);
    showMoneyBar();
    guarded(m_strMonoName(), [this] {
        f_HasBegun() ? f_ShowAll() : f_Begin();  // it was opened and closed again meanwhile
    });
}

void UIFramwork::f_ShowMoney(std::vector<int> types) {
    money_ = std::move(types);
    showMoneyBar();
}

// It belongs to the topmost page that has one.
void UIFramwork::showMoneyBar() const {
    if (!object().isOn("modal")) return;  // a tip, or the bar itself
    auto& pages = zqUIManage::GetInstance();
    static std::vector<int> shown;
    const bool isShown = pages.f_CheckUIIsOpen(TopMoneyParam::page);
    const auto before = std::exchange(shown, {});
    for (const auto* inView : pages.f_GetInView())
        if (const auto* page = dynamic_cast<const UIFramwork*>(inView); page && page->money_)
            shown = *page->money_;
    if (!shown.empty() && (shown != before || !isShown)) f_OpenPage(TopMoneyParam{shown});
    if (shown.empty() && isShown) f_ClosePage(TopMoneyParam::page);
}

void UIFramwork::f_Close() { f_ClosePage(m_strMonoName()); }
