#pragma once
#include <map>
#include <vector>

#include "core/data/PoolRef.h"
#include "core/data/Reddot.h"
#include "engine/SceneObject.h"

// Counts what waits for the player, and tells the buttons that lead there, so that they can show a red dot.
class ReddotMessagePool : public Pool {
public:
    ReddotMessagePool();

    // Has a pool count what waits, by a function that sets the types which it is about. It is called again
    // whenever a pool that it reads has heard something, and each second, for time brings things as well.
    template <class Kind, class F>
    void f_Follow(Kind* pool, F count) {
        counters_.push_back({pool, {pool, count}, PoolSet().set()});
    }
    void f_Count(const PoolSet& news = PoolSet().set());

    void f_MsgAdd(Reddot type) { f_MsgSet(type, f_GetNum(type) + 1); }
    void f_MsgSubtract(Reddot type) { f_MsgSet(type, f_GetNum(type) - 1); }
    void f_MsgReset(Reddot type) { f_MsgSet(type, 0); }
    void f_MsgSet(Reddot type, int iNum);
    int f_GetNum(Reddot type) const;
    // What has waited since the login, the latest first: the order for the buttons of a page.
    const std::vector<Reddot>& f_GetLatest() const { return _aLatest; }

    // The button is told the count, now and after each change, for as long as it exists. One that stands for
    // several types is told 99 when there is any, or 0.
    void f_Reg(std::vector<Reddot> types, Ref<SceneObject> obj, Callback<int> show);
    // Tells it again, where showing it depends on more than the count.
    void f_ForceUpdateUI(Reddot type);

private:
    struct Counter {
        Ref<const Pool> pool;
        Callback<> count;
        PoolSet reads;
    };
    struct ReddotObjDT {
        std::vector<Reddot> types;
        Ref<SceneObject> obj;
        Callback<int> show;
    };
    void f_UpdateUI(const ReddotObjDT& dot) const;

    std::map<Reddot, int> _aNum;
    std::vector<Reddot> _aLatest;
    std::vector<ReddotObjDT> _aData;
    std::vector<Counter> counters_;
    bool isCounting_ = false;  // what is as before isn't the latest again
};

namespace DataPool {
inline PoolRef<ReddotMessagePool> m_ReddotMessagePool;
}
