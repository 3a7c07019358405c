#pragma once
#include <vector>

#include "framework/ui/zqUIBase.h"

// The way back through the screens: pages that another page covers, the last one on top.
class zqUIHoldPool {
public:
    static zqUIHoldPool& GetInstance();

    void f_Hold(zqUIBase& tccUIBase);
    // Gives the top page back to the player. False when there is none: then the one who asked has nothing
    // behind it.
    bool f_UnHold(const Value& oData = {});
    // These forget held pages, which stay hidden: all, the top one, or the lowest of that name.
    void f_ClearHold() { held_.clear(); }
    void f_DelLastHold();
    void f_DelHold(std::string_view strName);
    bool f_IsHeld(std::string_view strName) const;
    int f_GetHoldNum() const { return static_cast<int>(held_.size()); }

private:
    std::vector<Ref<zqUIBase>> held_;
};
