#pragma once
#include <optional>

#include "core/ui/SubPanelBase.h"
#include "toolkit/GetWayPageParam.h"

struct GetWayDT;

// The list of places where the player gets a resource, each with a button that leads there. Pages that tell
// about a thing have it behind a tab.
class GetWayContent : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

    // Gives false, and tells the player, when nobody knows a place.
    bool ShowContent(const GetWayPageParam& param);

private:
    struct GetWayPageItem {
        std::string mGetWayID;  // the page
        int mParam;
        std::string mGetWayName, mDecri;
        bool isOpen;
        int tollgate = 0;            // where it lies in the dungeon
        std::string timesHint = {};  // how many fights are left there today
    };
    void f_Init() override;
    void f_Show() override;

    static void addWays(const GetWayDT& ways, std::vector<GetWayPageItem>& list);
    static void addPlacesInDungeon(const GetWayPageItem& way, int resourceId,
                                   std::vector<GetWayPageItem>& list);
    void showWay(UIPart& cell, const GetWayPageItem& way);
    void goTo(const GetWayPageItem& way);

    std::optional<GetWayPageParam> getWayPageParam;
};
