/*
 * Answers where the player can get a thing, by joining the table of ways with a registry of places
 * that GetPlaces objects fill. For each way of the table, f_GetWays lets f_FindAt ask the matching
 * place, and the place uses Wanted to judge its goods. A page that is closed to the player
 * overrides what the place says.
 */
#include "toolkit/GetPlace.h"

#include <algorithm>

#include "core/data/AwardTexts.h"
#include "framework/ui/zqUIManage.h"
#include "tables/EquipTables.h"
#include "tables/GeneralTables.h"
#include "toolkit/EnoughMoney.h"
#include "toolkit/GotoPage.h"

namespace {
using enum EM_ResourceType;

// Built on first use, so a GetPlaces object that is a global in another file can register whatever
// the order in which globals are set up.
std::vector<GetPlace>& places() {
    static std::vector<GetPlace> all;
    return all;
}
// The first match in order of registration wins, so an entry with kAny hides a later exact one for
// the same page. The pointer leads into the vector and holds only until the next registration.
const GetPlace* placeOf(std::string_view page, int param) {
    const auto place = std::ranges::find_if(places(), [=](const GetPlace& each) {
        return each.page == page && (each.param == param || each.param == GetPlace::kAny);
    });
    return place == places().end() ? nullptr : &*place;
}

// What a page that is closed to the player has, he doesn't get.
std::string whyClosed(const std::string& page, int param) {
    if (!zqUIManage::GetInstance().f_IsBuilt(page)) return "Chưa mở";
    const int level = f_GetPageLevel(page, param);
    // With a gate at level 20, a player of level 19 reads the 20, and at level 20 the text is
    // empty, which means open.
    return DataPool::m_UserData->f_GetProperty(eUserAttr_Level) < level ? fmt::format("Cấp {}", level) : "";
}
}  // namespace

// The whole counts for a wanted card fragment too, as both share an id. For equipment and
// treasures it works one way: a fragment serves who wants the whole, found through its table row,
// but the whole doesn't serve who wants the fragment.
bool Wanted::f_IsIn(EM_ResourceType type, int id) const {
    if (type == resourceType && id == resourceId) return true;
    if (type == Good) return resourceType == Money && id == f_GetPotion(resourceId);
    if (type == Card) return resourceType == CardFragment && id == resourceId;
    if (type == CardFragment) return resourceType == Card && id == resourceId;
    if (type == EquipFragment && resourceType == Equip) {
        const auto piece = tables::m_EquipFragmentsSC.f_GetSC(id);
        return piece && piece->iDstEquipId == resourceId;
    }
    if (type == TreasureFragment && resourceType == Treasure) {
        const auto piece = tables::m_TreasureFragmentsSC.f_GetSC(id);
        return piece && piece->iTreasureId == resourceId;
    }
    return false;
}
bool Wanted::f_IsIn(const ResourceTriple& thing) const {
    return f_IsIn(static_cast<EM_ResourceType>(thing.iType), thing.iId);
}
bool Wanted::f_IsIn(const AwardList& awards) const {
    return std::ranges::any_of(awards, [this](const ResourceCommonDT& award) {
        return f_IsIn(award.mResourceType, award.mResourceId);
    });
}
bool Wanted::f_IsIn(std::string_view awards) const { return f_IsIn(f_GetAwardByString(awards)); }
bool Wanted::f_IsIn(int award) const { return f_IsIn(f_GetAwardPoolDTByAwardId(award)); }

GetPlaces::GetPlaces(std::initializer_list<GetPlace> all) {
    places().insert(places().end(), all.begin(), all.end());
}

WaysToGet f_FindAt(WayToGet way, const GetWayPageParam& thing) {
    // The lookup reads way.page, so it has to come before way is moved. Without a place the way is
    // passed on unchanged, and with one it may vanish or become several.
    const auto* place = placeOf(way.page, way.shown.valueOr(0));
    return place ? place->find(std::move(way), Wanted{thing}) : WaysToGet{std::move(way)};
}

WaysToGet f_GetWays(const GetWayPageParam& thing) {
    WaysToGet all;
    // The row depends on the id alone. The type matters to the places, through Wanted.
    const auto row = tables::m_GetWaySC.f_GetSC(thing.resourceId);
    if (!row) return all;
    for (const auto& [page, param, name, desc] : row->aWay) {
        if (page.empty()) continue;
        const auto closed = whyClosed(std::string(page), param);
        for (auto& way : f_FindAt({std::string(page), param, std::string(name), std::string(desc)}, thing)) {
            // Replaces a reason that the place has given, since a page he can't open comes first.
            if (!closed.empty()) way.whyNot = closed;
            all.push_back(std::move(way));
        }
    }
    std::ranges::stable_partition(all, [](const WayToGet& way) { return way.whyNot.empty(); });
    return all;
}

void f_RefreshWays(const GetWayPageParam& thing) {
    const auto row = tables::m_GetWaySC.f_GetSC(thing.resourceId);
    if (!row) return;
    // Places without a refresh are passed over, and one that several ways of the row match is
    // asked once for each.
    for (const auto& way : row->aWay)
        if (const auto* place = placeOf(way.szGetWayGoPage, way.iParam); place && place->refresh)
            place->refresh();
}
