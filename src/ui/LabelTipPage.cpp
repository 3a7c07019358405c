#include <map>

#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"
#include "engine/MainLoop.h"
#include "ui/News.h"

namespace {
constexpr double kIgnoreTime = 1;  // seconds in which the same text isn't shown again

// Texts that float by over whatever the player does.
class LabelTipPage : public PageWith<LabelTipParam> {
    void f_RegEvent() override {
        const double now = MainLoop::instance().realTime();
        std::erase_if(shown_, [=](const auto& text) { return now - text.second > kIgnoreTime; });
        if (shown_.try_emplace(f_Param().content, now).second) f_FloatText(*this, f_Param().content);
    }

    std::map<std::string, double> shown_;  // and when
};

const PageOf<LabelTipPage> page(LabelTipParam::page, UIPlace::AboveAll);
}  // namespace
