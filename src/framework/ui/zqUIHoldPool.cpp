#include "framework/ui/zqUIHoldPool.h"

#include <algorithm>

#include "engine/Log.h"

zqUIHoldPool& zqUIHoldPool::GetInstance() {
    static zqUIHoldPool pool;
    return pool;
}

void zqUIHoldPool::f_Hold(zqUIBase& tccUIBase) {
    tccUIBase.UI_HOLD({});
    held_.push_back(&tccUIBase);
}

bool zqUIHoldPool::f_UnHold(const Value& oData) {
    while (!held_.empty()) {
        const auto page = held_.back();
        held_.pop_back();
        if (!page) continue;  // it went while it was covered: the one below it is next
        page->UI_UNHOLD(oData);
        return true;
    }
    logWarning("缓存队列为空UnHole操作失败");
    return false;
}

bool zqUIHoldPool::f_IsHeld(std::string_view strName) const {
    return std::ranges::any_of(held_,
                               [&](const auto& page) { return page && page->m_strMonoName() == strName; });
}

void zqUIHoldPool::f_DelLastHold() {
    if (!held_.empty()) held_.pop_back();
}

void zqUIHoldPool::f_DelHold(std::string_view strName) {
    const auto held = std::ranges::find_if(
        held_, [&](const auto& page) { return page && page->m_strMonoName() == strName; });
    if (held != held_.end()) held_.erase(held);
}
