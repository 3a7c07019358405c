#pragma once
#include <optional>

#include "core/ui/SubPanelBase.h"
#include "toolkit/GetWayPageParam.h"

struct WayToGet;

// The list of places where the player gets a resource, each with a button that leads there. Pages that tell
// about a thing have it behind a tab.
class GetWayContent : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

    // Gives false, and tells the player, when nobody knows a place.
    bool ShowContent(const GetWayPageParam& param);

private:
    void f_Init() override;
    void f_Ask() override;
    void f_Show() override;
    void showWay(UIPart& cell, const WayToGet& way);
    void goTo(const WayToGet& way);

    std::optional<GetWayPageParam> getWayPageParam;
};
