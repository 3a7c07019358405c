#include "framework/ui/zqUIHoldPool.h"

#include <algorithm>
#include <ranges>

#include "engine/Log.h"
#include "framework/ui/BaseUIMessageDef.h"
#include "framework/ui/zqUIManage.h"

zqUIHoldPool& zqUIHoldPool::GetInstance() {
    static zqUIHoldPool pool;
    return pool;
}

// The others are hidden only when the next page stands: until then it may turn out that there is nothing to
// see on it, or it may lead on to another one.
bool zqUIHoldPool::f_OpenOver(const zqUIBase& below, std::string_view strName, const Value& oData) {
    auto& pages = zqUIManage::GetInstance();
    if (!below.f_IsOpen() && f_IsHeld(below.m_strMonoName())) return false;  // the player is elsewhere by now
    const int cover = ++covers_;
    auto inView = pages.f_GetInView();
    if (const auto last = std::ranges::find(inView, &below); last != inView.end()) {
        const auto staysAbove = [&](const zqUIBase* page) { return !pages.f_Covers(strName, *page); };
        inView.erase(std::remove_if(std::next(last), inView.end(), staysAbove), inView.end());
    }
    for (auto* page : inView) {
        const auto isOnItsWay = [=](const Held& held) { return !held.isHidden && held.page == page; };
        auto held = std::ranges::find_if(held_, isOnItsWay);
        if (held == held_.end()) held = held_.insert(held, {page, cover, std::string(strName), false});
        if (page->m_strMonoName() != strName) continue;
        held->isHidden = true;  // it will show something else
        page->UI_HOLD({});
    }
    pages.f_SendMsg(strName, BaseUIMessageDef::UI_OPEN, oData);
    const auto isOfIt = [&](const Held& held) { return held.cover == cover; };
    const auto covered = std::ranges::find_if(held_, isOfIt);
    if (covered == held_.end()) return pages.f_CheckUIIsOpen(strName);
    const auto next = std::ranges::find_if_not(covered, held_.end(), isOfIt);
    const auto& by = covered->by;
    if (!pages.f_CheckUIIsOpen(by) &&
        std::none_of(next, held_.end(), [&](const Held& held) { return held.is(by); })) {
        giveBack(cover);
        return false;
    }
    for (std::size_t i = 0; i < held_.size(); ++i) {
        if (held_[i].cover != cover || std::exchange(held_[i].isHidden, true)) continue;
        if (const auto page = held_[i].page) page->UI_HOLD({});
    }
    return true;
}

void zqUIHoldPool::f_Closed(const std::string& name, bool wasInView) {
    const auto isOfIt = [&](const Held& held) { return held.by == name || held.is(name); };
    const auto found = std::ranges::find_if(held_ | std::views::reverse, isOfIt);
    if (found == held_.rend()) return;
    if (found->by == name) return giveBack(found->cover);
    if (wasInView && found->isHidden) return;  // it stands further down, too, and comes back there
    // It went while it was covered: what it gives back is now behind the page that covers it.
    const Held gone = *found;
    const auto above = held_.erase(std::next(found).base());
    const auto below = std::find_if(std::reverse_iterator(above), held_.rend(), isOfIt);
    if (below == held_.rend() || below->by != name) return;
    for (const int cover = below->cover; auto& held : held_)
        if (held.cover == cover || held.cover == gone.cover) held.cover = cover, held.by = gone.by;
}

void zqUIHoldPool::giveBack(int cover) {
    const auto rest =
        std::ranges::stable_partition(held_, [=](const Held& held) { return held.cover != cover; });
    const std::vector<Held> covered(rest.begin(), rest.end());
    held_.erase(rest.begin(), rest.end());
    int below = 0;
    for (const auto& held : covered) {
        if (!held.page) continue;
        if (held.page->f_GetOpening() < below) {  // that one was opened anew in the meantime
            held.page->object().raise();
            held.page->zqUIBase::UI_OPEN({});
        }
        below = held.page->f_GetOpening();
        if (held.isHidden) guarded(held.page->m_strMonoName(), [&] { held.page->UI_UNHOLD({}); });
    }
}

void zqUIHoldPool::f_Hold(zqUIBase& tccUIBase) {
    tccUIBase.UI_HOLD({});
    held_.push_back({&tccUIBase, ++covers_, {}});
}

bool zqUIHoldPool::f_UnHold(const Value& oData) {
    while (!held_.empty()) {
        const auto page = held_.back().page;
        held_.pop_back();
        if (!page) continue;  // it went while it was covered: the one below it is next
        page->UI_UNHOLD(oData);
        return true;
    }
    logWarning("缓存队列为空UnHole操作失败");
    return false;
}

bool zqUIHoldPool::f_IsHeld(std::string_view strName) const {
    return std::ranges::any_of(held_, [&](const Held& held) { return held.is(strName); });
}

void zqUIHoldPool::f_DelLastHold() {
    if (!held_.empty()) held_.pop_back();
}

void zqUIHoldPool::f_DelHold(std::string_view strName) {
    const auto held = std::ranges::find_if(held_, [&](const Held& each) { return each.is(strName); });
    if (held != held_.end()) held_.erase(held);
}
