/*
 * Shows queued pages one at a time. A repeating timer looks every tenth of a second and opens the
 * next page only when the main scene is free; the level-up page comes once the queue is empty.
 */
#include "core/data/CelebrationPool.h"

#include <algorithm>

#include "core/data/PoolOf.h"
#include "core/data/RuntimeValues.h"
#include "core/ui/CommonParams.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "engine/MainLoop.h"
#include "framework/ui/zqUIManage.h"

namespace {
constexpr double kLook = .1;  // seconds

// An answer that is still on its way may bring results, too.
bool isFree() {
    const auto& pages = zqUIManage::GetInstance();
    return RuntimeValues::m_curScene == EM_Scene::GameMain && !pages.f_CheckUIIsOpen(LoadingParam::page) &&
           !pages.f_CheckUIIsOpen(WaitTipParam::page) && !CelebrationPool::f_IsDialogOpen();
}
}  // namespace

CelebrationPool::CelebrationPool() {
    MainLoop::instance().repeat("celebrations", kLook, kLook, {this, &CelebrationPool::look});
}

bool CelebrationPool::f_IsWaiting() const { return !waiting_.empty() || RuntimeValues::mLevelUpPageParam; }

bool CelebrationPool::f_IsDialogOpen() {
    // A page counts as a dialog when its "dim" number is above 0.
    return std::ranges::any_of(zqUIManage::GetInstance().f_GetInView(),
                               [](const auto* page) { return page->object().number("dim") > 0; });
}

void CelebrationPool::look() {
    if (!f_IsWaiting() || !isFree()) return;
    // The exchange clears the parameter, so one level-up opens one page.
    if (waiting_.empty()) return f_OpenPage(*std::exchange(RuntimeValues::mLevelUpPageParam, {}));
    // Taken out before the page opens, so `told` may queue the same page again.
    const auto next = std::move(waiting_.front());
    waiting_.pop_front();
    f_OpenPage(next.page);
    next.told();
}

void CelebrationPool::f_Add(PageCall page, Callback<> told) {
    // Only entries with `told` are compared, by page name alone; plain ones may repeat.
    const auto isIt = [&](const Celebration& each) { return each.told && each.page.name == page.name; };
    if (std::ranges::none_of(waiting_, isIt)) waiting_.push_back({std::move(page), std::move(told)});
}

const PoolOf celebrationPool(DataPool::m_CelebrationPool);
