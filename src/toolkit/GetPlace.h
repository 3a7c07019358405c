#pragma once
#include <functional>
#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

#include "core/data/OfferPool.h"
#include "engine/Value.h"
#include "tables/ResourceTriple.h"
#include "toolkit/GetWayPageParam.h"

// One way to a thing, as "Nơi Nhận" lists it.
struct WayToGet {
    std::string page;
    Value shown;  // what that page shows first
    std::string name, desc;
    std::string icon = page;
    std::string whyNot = {};  // in a few words, why the player doesn't get it there now; empty: he does
};
using WaysToGet = std::vector<WayToGet>;

// What he looks for. A potion is as good as the money that it brings, and a piece as the whole.
struct Wanted : GetWayPageParam {
    bool f_IsIn(EM_ResourceType type, int id) const;
    bool f_IsIn(const ResourceTriple& thing) const;
    bool f_IsIn(const AwardList& awards) const;
    bool f_IsIn(std::string_view awards) const;
    bool f_IsIn(int award) const;  // an AwardDT
    template <class Each, std::size_t count>
    bool f_IsIn(const std::array<Each, count>& any) const {
        return std::ranges::any_of(any, [this](const Each& each) { return f_IsIn(each); });
    }
};

// A place where things are got says for itself what it would give this player now. Its feature lists it in a
// file beside its pages; one that isn't listed gives what it has to everybody who can open its page.
struct GetPlace {
    static constexpr int kAny = -1;

    std::string_view page;
    int param;  // that the table of ways hands to the page, or kAny
    // The way of the table with an answer, or several ways; none when the thing is never there.
    std::function<WaysToGet(WayToGet way, const Wanted& thing)> find;
    std::function<void()> refresh = {};  // asks the servers for what the answer takes
};
struct GetPlaces {
    GetPlaces(std::initializer_list<GetPlace> places);
};

// All ways to a thing that the table and the places know, those first that are open.
WaysToGet f_GetWays(const GetWayPageParam& thing);
void f_RefreshWays(const GetWayPageParam& thing);
// What a place has of it, where the table names that page.
WaysToGet f_FindAt(WayToGet way, const GetWayPageParam& thing);

// For a place where a pool offers things, in a column of its table: the way to the first that the player can
// have now. `show` says how the page shows that.
template <class Row, class Column>
WaysToGet f_FindOffer(WayToGet way, const Wanted& thing, const OfferPool<Row>& pool, Column column,
                      const std::type_identity_t<std::function<Value(const Offer<Row>&)>>& show = {}) {
    auto offers = pool.f_GetAll();
    std::erase_if(offers, [&](const auto* offer) { return !thing.f_IsIn(std::invoke(column, *offer->row)); });
    if (offers.empty()) return {};
    const auto open =
        std::ranges::find_if(offers, [&](const auto* offer) { return pool.f_GetWhyNot(*offer).empty(); });
    const auto& found = open == offers.end() ? *offers.front() : **open;
    way.whyNot = pool.f_GetWhyNot(found);
    if (show) way.shown = show(found);
    return {way};
}
