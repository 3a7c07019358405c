#pragma once
#include <functional>
#include <string>

#include "core/ui/SubPanelBase.h"

// Texts that run through the main menu, one after another, with a background for as long as there are any.
class MarqueeLane : public SubPanelBase {
public:
    // Whoever has the texts gives the next one, or an empty one.
    using Next = std::function<std::string()>;
    MarqueeLane(UIView& parent, Next next) : SubPanelBase(parent), next_(std::move(next)) {}

private:
    void f_RegEvent() override;
    void letIn();
    void run(const std::string& text, double from);
    void show(bool isOpen);

    Next next_;
    bool isOpenBroadcastText = false;
};
