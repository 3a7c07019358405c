/*
 * Keeps a number for each type and tells it to the buttons registered for that type. f_Count runs
 * the counting functions whose pools have news; what they find goes through f_MsgSet, which stores
 * it and reaches the buttons through f_ForceUpdateUI.
 */
#include "core/data/ReddotMessagePool.h"

#include <algorithm>

#include "core/data/PoolOf.h"
#include "engine/Log.h"
#include "engine/MainLoop.h"

namespace {
constexpr int kSome = 99;
}  // namespace

ReddotMessagePool::ReddotMessagePool() {
    MainLoop::instance().repeat("what time brings", 1, 1, {this, [this] { f_Count(); }});
}

void ReddotMessagePool::f_MsgSet(Reddot type, int iNum) {
    // During a count an unchanged number stops here, so the type keeps its place in _aLatest; at
    // other times, setting 2 to 2 again moves it to the front.
    if (isCounting_ && std::max(iNum, 0) == f_GetNum(type)) return;
    _aNum[type] = std::max(iNum, 0);
    if (iNum > 0) {
        std::erase(_aLatest, type);
        _aLatest.insert(_aLatest.begin(), type);
    }
    f_ForceUpdateUI(type);
}

int ReddotMessagePool::f_GetNum(Reddot type) const {
    const auto known = _aNum.find(type);
    return known == _aNum.end() ? 0 : known->second;
}

void ReddotMessagePool::f_Count(const PoolSet& news) {
    isCounting_ = true;
    for (auto& [pool, count, reads] : counters_) {
        if (!pool || (reads & news).none()) continue;
        // Emptied first, so that it holds only what this run reads. The counter's own pool is
        // noted by hand, as count reaches it by pointer and not through a PoolRef.
        reads.reset();
        const PoolPlace::Reader reader(reads);
        pool->f_NoteReading();
        guarded("what waits for the player", count);
    }
    isCounting_ = false;
}

void ReddotMessagePool::f_Reg(std::vector<Reddot> types, Ref<SceneObject> obj, Callback<int> show) {
    const ReddotObjDT dot{std::move(types), obj, std::move(show)};
    _aData.push_back(dot);
    f_UpdateUI(dot);
}

void ReddotMessagePool::f_ForceUpdateUI(Reddot type) {
    std::erase_if(_aData, [](const ReddotObjDT& dot) { return !dot.obj || !dot.show; });
    const auto dots = _aData;  // a button that is told may register others
    for (const auto& dot : dots)
        if (std::ranges::count(dot.types, type)) f_UpdateUI(dot);
}

void ReddotMessagePool::f_UpdateUI(const ReddotObjDT& dot) const {
    const auto num = [this](Reddot type) { return f_GetNum(type); };
    // Two types with 0 and 3 waiting give 99, while a single type gives its exact number.
    const int shown = dot.types.size() == 1                 ? num(dot.types[0])
                      : std::ranges::any_of(dot.types, num) ? kSome
                                                            : 0;
    guarded("a red dot", [&] { dot.show(shown); });
}

const PoolOf reddotMessagePool(DataPool::m_ReddotMessagePool);
