#pragma once
#include <string>
#include <vector>

#include "framework/ui/zqUIBase.h"

// The way back through the screens: pages that others cover, the last one on top. A page that was opened in
// place of others gives them back when it closes, however that comes about.
class zqUIHoldPool {
public:
    static zqUIHoldPool& GetInstance();

    // Opens a page in place of one in view, and of all that it covers with that. Gives false, and has changed
    // nothing, when it doesn't open.
    bool f_OpenOver(const zqUIBase& below, std::string_view strName, const Value& oData = {});

    // Covers a page without saying by what. It comes back when somebody asks for the top one: false when
    // there is none, for then he has nothing behind him.
    void f_Hold(zqUIBase& tccUIBase);
    bool f_UnHold(const Value& oData = {});
    // These forget held pages, which stay hidden: all, the top one, or the lowest of that name.
    void f_ClearHold() { held_.clear(); }
    void f_DelLastHold();
    void f_DelHold(std::string_view strName);
    bool f_IsHeld(std::string_view strName) const;
    int f_GetHoldNum() const { return static_cast<int>(held_.size()); }

    // The manager tells that a page has closed, and whether it was in view before.
    void f_Closed(const std::string& name, bool wasInView);

private:
    struct Held {
        Ref<zqUIBase> page;
        int cover;       // those of the same come back together,
        std::string by;  // when this page closes
        bool isHidden = true;

        bool is(std::string_view name) const { return page && page->m_strMonoName() == name; }
    };
    void giveBack(int cover);

    std::vector<Held> held_;
    int covers_ = 0;
};
