#pragma once
#include <deque>

#include "core/data/PoolRef.h"
#include "core/ui/PageCall.h"
#include "engine/Callback.h"

// What the player is told with pomp, whatever he is doing: a first victory, a record, and at last a new
// level. One comes after the other, and none while a dialog lies over the page where he is, such as the
// results of a sweep.
class CelebrationPool : public Pool {
public:
    CelebrationPool();
    void f_Add(PageCall page) { waiting_.push_back({std::move(page)}); }
    // The same for what is remembered until he sees it, and then `told`. It waits only once.
    void f_Add(PageCall page, Callback<> told);
    bool f_IsWaiting() const;
    // Whether one lies over where he is. A fight waits for it, too.
    static bool f_IsDialogOpen();

private:
    void look();

    struct Celebration {
        PageCall page;
        Callback<> told = {};
    };
    std::deque<Celebration> waiting_;
};

namespace DataPool {
inline PoolRef<CelebrationPool> m_CelebrationPool;
}
