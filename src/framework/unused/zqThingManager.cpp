/*
 * Gives queued things their turn in each update and keeps the unfinished ones, in order, for the
 * next.
 */
#include "framework/unused/zqThingManager.h"

#include "engine/Log.h"

void zqThingManager::f_Update() {
    if (std::exchange(clearing_, false)) things_.clear();

    std::deque<std::shared_ptr<zqThingBase>> unfinished;
    // A thing registered by another's f_Execute lands in this queue and still gets its turn now.
    while (!things_.empty()) {
        const auto thing = std::move(things_.front());
        things_.pop_front();
        bool complete = true;  // one that fails doesn't get another turn
        guarded("a thing", [&] {
            thing->f_Execute();
            complete = thing->f_CheckIsComplete();
        });
        if (!complete) unfinished.push_back(thing);
    }
    things_ = std::move(unfinished);
}
