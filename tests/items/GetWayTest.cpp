/*
 * These tests check that the game's hints about where to get a thing are true. Things collects
 * pairs of type and id from tables, awards and texts, and kPlaces ties a page and its parameter to
 * a function that builds such a collection. The first test compares the ways in m_GetWaySC with
 * these collections, or with f_FindAt for places without a row in kPlaces. The GetWayTest suite
 * then plays at four levels, presses the button of each open way and looks at what opens. Two
 * smaller tests cover the days on which a way is open and the partners whom fates ask for.
 */
#include <fmt/format.h>
#include <gtest/gtest.h>

#include <map>
#include <set>

#include "activities/ActivityCommonData.h"
#include "core/data/AwardTexts.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "equipment/TreasureFragmentPool.h"
#include "shop/BuyGoodOnekeyParam.h"
#include "shop/ShopMutiParam.h"
#include "shop/ShopResourcePool.h"
#include "standin/PlayedFixture.h"
#include "tables/ActivityTables.h"
#include "tables/ChallengeTables.h"
#include "tables/EquipTables.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "toolkit/GetPlace.h"
#include "tools/Touch.h"

namespace {
using enum EM_ResourceType;

// What is got somewhere.
class Things {
public:
    // The other overloads end here. The set swallows duplicates, so an award that names a thing
    // twice counts once.
    void add(EM_ResourceType type, int id) { all_.emplace(type, id); }
    void add(EM_UserAttrType money) { add(Money, money); }
    // The amount is dropped; for these tests it matters only that a thing is given at all.
    void add(const ResourceTriple& thing) { add(static_cast<EM_ResourceType>(thing.iType), thing.iId); }
    // A bare int is taken for the id of an award and unfolded into what its pool holds, never for
    // the id of a thing. An EM_UserAttrType still picks its own overload, as an exact match beats
    // a conversion to int.
    void add(int award) { add(f_GetAwardPoolDTByAwardId(award)); }
    void add(std::string_view text) { add(f_GetAwardByString(text)); }
    void add(const AwardList& awards) {
        for (const auto& award : awards) add(award.mResourceType, award.mResourceId);
    }
    template <class Each, std::size_t count>
    void add(const std::array<Each, count>& many) {
        // An array goes through the overloads element by element, so a column may hold several
        // triples, award ids or texts.
        for (const Each& each : many) add(each);
    }

    // The wanted thing itself judges each pair by f_IsIn, which is why the set is walked and not
    // searched by key.
    bool has(const Wanted& thing) const {
        return std::ranges::any_of(all_,
                                   [&](const auto& each) { return thing.f_IsIn(each.first, each.second); });
    }

private:
    std::set<std::pair<EM_ResourceType, int>> all_;
};

// All that stands in some columns of a table.
template <class Row, class... Columns>
Things in(const Table<Row>& table, Columns... columns) {
    Things things;
    // std::invoke takes pointers to members as well as lambdas, so a column can be a field or
    // something built from the row. The fold adds each column of one row before it goes on to the
    // next.
    for (const Row& row : table.f_GetAll()) (things.add(std::invoke(columns, row)), ...);
    return things;
}
template <class... Each>
Things only(Each... each) {
    Things things;
    (things.add(each), ...);
    return things;
}

// The 1 is a filler, as Things::add ignores the amount.
ResourceTriple one(EM_ResourceType type, int id) { return {static_cast<int>(type), id, 1}; }

// Both bounds belong to the range: recruits(1, 4) and recruits(3, 6) share the heroes of
// importance 3 and 4. Heroes whose iCardCamp is 0 or less are left out.
Things recruits(int worst, int best) {
    Things heroes;
    for (const auto& hero : tables::m_CardSC.f_GetAll())
        if (hero.iCardCamp > 0 && worst <= hero.iImportant && hero.iImportant <= best)
            heroes.add(Card, hero.iId);
    return heroes;
}

// Who has no piece of a treasure can't raid others for it, unless it is among the first. So another way has
// to lead to one.
Things raids() {
    // This is the id of an award, since only() hands an int to the overload that unfolds awards.
    constexpr int kAfterVictory = 600;
    auto things = only(kAfterVictory);
    for (const auto& piece : tables::m_TreasureFragmentsSC.f_GetAll()) {
        // Tells whether a piece belongs to the same treasure and has a way that leads to a page
        // other than the raids. A piece without a row in m_GetWaySC doesn't count.
        const auto isCollected = [&](const TreasureFragmentsDT& each) {
            const auto ways = tables::m_GetWaySC.f_GetSC(each.iId);
            return ways && each.iTreasureId == piece.iTreasureId &&
                   std::ranges::any_of(ways->aWay, [](const GetWayDT::Way& way) {
                       return !way.szGetWayGoPage.empty() && way.szGetWayGoPage != "GrabTreasurePage";
                   });
        };
        // One such piece opens the raids for the whole treasure. If one of three pieces is also
        // sold in a shop, all three are added here; if the three have ways to GrabTreasurePage
        // alone, none is, unless the treasure is among the first.
        if (std::ranges::count(TreasureFragmentPool::kFirstTreasures, piece.iTreasureId) ||
            std::ranges::any_of(tables::m_TreasureFragmentsSC.f_GetAll(), isCollected))
            things.add(TreasureFragment, piece.iId);
    }
    return things;
}

// Where ways lead, and what the tables and the rules of the small servers give there.
struct Place {
    std::string_view page;
    int param;
    // A function and not a finished collection, because kPlaces is set up before main runs, while
    // the tables are read when a test asks.
    Things (*gives)();
};
// A place with kAny fits whatever parameter a way has. The two scores are ids of the type Money
// that are given here as plain numbers.
constexpr int kAny = -1, kCrossScore = 19, kChaosScore = 20;
// Page and parameter together choose the row. A way to "ShopPage" with 1 or 2 is checked against
// the recruits; with another parameter it finds no row and is checked through f_FindAt.
const Place kPlaces[]{
    {"ShowVip", 2, [] { return only(eUserAttr_Sycee); }},
    {"ShopPage", 1, [] { return recruits(1, 4); }},
    {"ShopPage", 2, [] { return recruits(3, 6); }},
    {"ActivityPage", 3, [] { return only(eUserAttr_Energy); }},
    {"ActivityPage", 4, [] { return only(eUserAttr_Money); }},
    {"ActivityPage", 6,
     [] { return in(tables::m_WealthManSC, &WealthManDT::oneReward, &WealthManDT::totalReward); }},
    {"FriendPage", 0, [] { return only(eUserAttr_Vigor); }},
    {"ArenaPageNew", 0, [] { return only(eUserAttr_Fame, eUserAttr_Sycee); }},
    {"RebelArmy", 0,
     [] {
         auto things = in(tables::m_ExploitAwardSC, &ExploitAwardDT::award);
         things.add(eUserAttr_BattleFeat);
         return things;
     }},
    {"AwakenEquipBagPage", 0, [] { return only(eUserAttr_GodSoul); }},
    {"TariningPage", 0, [] { return only(one(Good, GameConst::TacticsBook)); }},
    {"Recycle", 0, [] { return only(eUserAttr_GeneralSoul, eUserAttr_Prestige); }},
    {"RunningManPage", 1, [] { return only(eUserAttr_Prestige); }},
    {"LegionMenuPage", 0, [] { return only(eUserAttr_LegionContribution); }},
    {"CrossServerBattlePage", 0, [] { return only(one(Money, kCrossScore)); }},
    {"ChaosBattlePage", 0, [] { return only(one(Money, kChaosScore)); }},
    {"TrialTowerPage", 0, [] { return in(tables::m_TrialTowerSC, &TrialTowerDT::iPond); }},
    {"PatrolPage", 0,
     [] {
         return in(tables::m_CardFragmentSC,
                   [](const CardFragmentDT& piece) { return one(CardFragment, piece.iId); });
     }},
    {"GrabTreasurePage", kAny, raids},
    {"TransmigrationTreasurePage", 0,
     [] {
         return in(tables::m_TransmigrationTreasureSC,
                   [](const TransmigrationTreasureDT& offer) { return one(TreasureFragment, offer.iId); });
     }},
    {"TurntablePage", 0,
     [] {
         auto things = in(tables::m_TurntableLotterySC, &TurntableLotteryDT::award);
         for (const auto& box : tables::m_TurntableBoxSC.f_GetAll()) things.add(box.iBoxId);
         return things;
     }},
    {"LimitGodEquipActPage", 0, [] { return in(tables::m_GodDressSC, &GodDressDT::iBuyAward); }},
};

struct GetWayTest : PlayedFixture, testing::WithParamInterface<int> {
    // GetParam is static and set before the test is built, so the base can already have the value.
    GetWayTest() : PlayedFixture(GetParam()) {}

    // Called between two ways, so that a page left open by one can't pass for the goal of the
    // next.
    void leaveAll() {
        for (const auto* place : {"CommonUI", "GameMain"}) pages.f_CloseAll(place);
        zqUIHoldPool::GetInstance().f_ClearHold();
    }
    // Whether a shop that he sees would sell him that.
    bool isOnSale(const std::string& name) const {
        // The name has to be part of the text beside the icon, not equal to it, so a longer label
        // that contains it counts too. A BtnBuy without an Icon next to it is passed over.
        return std::ranges::any_of(f_GetButtons(*SceneObject::root()), [&](const auto& button) {
            const auto icon = button->name() == "BtnBuy" ? button->parent()->find("Icon") : nullptr;
            return icon && icon->text("name").find(name) != std::string::npos;
        });
    }
};
INSTANTIATE_TEST_SUITE_P(AtLevel, GetWayTest, testing::Values(8, 20, 45, 70));

// Whoever adds a way to a place that doesn't look for the thing itself says above what is got there.
TEST_F(PlayedFixture, EachWayLeadsToWhatThePlayerLooksFor) {
    // Many ways lead to the same place, so what it gives is gathered once. The address of its row
    // in kPlaces serves as the key.
    std::map<const Place*, Things> given;
    for (const auto& row : tables::m_GetWaySC.f_GetAll())
        for (const auto& [page, param, name, _] : row.aWay) {
            if (page.empty()) continue;
            // The counterpart to the thing: a place that offers something even for the id -1
            // doesn't really look for what is wanted, and so needs a row in kPlaces.
            const Wanted thing{{static_cast<EM_ResourceType>(row.iResType), row.iId}}, nothing{{Good, -1}};
            const auto* place = std::ranges::find_if(kPlaces, [&](const Place& each) {
                return page == each.page && (param == each.param || each.param == kAny);
            });
            const WayToGet way{std::string(page), param, {}, {}};
            if (place != std::end(kPlaces) && !given.contains(place)) given.emplace(place, place->gives());
            // Without a row, f_FindAt must find the thing and must find nothing for the id -1.
            // With a row, the line above has already filled given[place].
            EXPECT_TRUE(place == std::end(kPlaces)
                            ? f_FindAt(way, nothing).empty() && !f_FindAt(way, thing).empty()
                            : given[place].has(thing))
                << fmt::format("GetWay {}: \"{}\" isn't got in \"{}\" ({} {})", row.iId, row.szResName, name,
                               page, param);
        }
}

TEST_P(GetWayTest, EachOpenWayEndsWhereTheThingCanBeHadNow) {
    constexpr GetWayPageParam kThings[]{
        {Money, eUserAttr_Sycee},
        {Money, eUserAttr_Money},
        {Money, eUserAttr_Energy},
        {Money, eUserAttr_Vigor},
        {Money, eUserAttr_CrusadeToken},
        {Money, eUserAttr_Fame},
        {Good, GameConst::EnergyGoodId},
        {Good, GameConst::VigorGoodId},
        {Good, GameConst::CrusadeToken},
        {Good, eFreshToken},
        {Good, eCardRefineStone},
        {Good, eCardAwakenStone},
        {Good, eCardSkyPill},
        {Good, GameConst::TacticsBook},
        {Good, eGenAd},
        {AwakenEquip, 2041},
        {CardFragment, 1203},
        {Equip, 3020},
        {Treasure, 5021},
        {Treasure, 5004},
    };
    // Enough to pay for what is bought at the end of a way.
    player->give(Money, eUserAttr_Sycee, 100'000);
    tellGifts();
    for (const auto& thing : kThings) {
        const auto name = ResourceCommonDT(thing.resourceType, thing.resourceId, 1).mName;
        open(thing);
        answerAll();
        const auto ways = f_GetWays(thing);
        std::set<std::string> seen;  // of the many places in a dungeon one will do
        // The number counts closed and repeated ways too, because the widgets are named by their
        // place in the whole list. If the first way is closed, the second is still pressed as
        // ItemParent/1.
        for (int number = 0; const auto& way : ways) {
            const int shown = number++;
            // The order matters: a closed way doesn't enter its name, so a later open way of the
            // same name is still tried.
            if (!way.whyNot.empty() || !seen.insert(way.name).second) continue;
            leaveAll();
            // The way tried before has closed this page, so it is opened afresh for each one.
            open(thing);
            // The button has to be scrolled into view and laid out before a click can hit it.
            widget("GetWayPage/ItemParent")->scrollTo(shown);
            layOut();
            const auto button = widget(fmt::format("GetWayPage/ItemParent/{}/SprGoto", shown));
            SCOPED_TRACE(fmt::format("{}: {}, {}", name, way.name, way.desc));
            app.advance(5);  // the last tip has gone
            click(button);
            answerAll();
            app.advance(1);
            EXPECT_EQ(tips(), std::vector<std::string>());
            EXPECT_FALSE(isOpen(GetWayPageParam::page));
            // Asked only if the way ended in this shop; other pages are covered by the first test.
            EXPECT_TRUE(!isOpen(ShopMutiParam::page) || isOnSale(name));
            // Where a way ends in a purchase, it is carried through, as the server may still
            // refuse what the page offers.
            if (isOpen(BuyGoodOnekeyParam::page)) {
                touch("BuyGoodOnekeyPage/BtnConfirmBuy");
                EXPECT_EQ(answer(CS_ShopResourceBuy), OR_Succeed);
            }
        }
        leaveAll();
    }
}

TEST_F(PlayedFixture, AWayThatIsOpenOnOtherDaysNamesThem) {
    at({2026, 3, 3, 12});  // a Tuesday
    const auto ways = f_GetWays({Good, GameConst::EnergyGoodId});
    const auto online = std::ranges::find(ways, "ActivityPage", &WayToGet::page);
    ASSERT_NE(online, ways.end());
    // Monday, Wednesday and Saturday. The clock must stand on another day, or whyNot would have no
    // reason to name them.
    EXPECT_EQ(online->whyNot, "Thứ Hai, Thứ Tư, Thứ Bảy");
}

// A touch on a fate asks for them.
TEST_F(PlayedFixture, WhomAFateAsksForCanBeGot) {
    for (const auto& hero : tables::m_CardSC.f_GetAll()) {
        const auto fates = tables::m_CardFateSC.f_GetSC(hero.iId);
        // Heroes without fates, and those whose camp has no name, are left out.
        if (!fates || f_GetCardCamp(hero.iCardCamp).empty()) continue;
        // Two lists are unfolded: the hero's row names his fates, and each fate names the ids of
        // the partners it needs. Each partner must have a row of ways.
        for (const int id : BaseTools::f_String2ArrayInt(fates->szFateId))
            for (const int partner :
                 BaseTools::f_String2ArrayInt(tables::m_CardFateDataSC.f_GetSC(id)->szGoodsId))
                EXPECT_TRUE(tables::m_GetWaySC.f_GetSC(partner)) << hero.szName << " needs " << partner;
    }
}
}  // namespace
