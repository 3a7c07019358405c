#include <fmt/format.h>
#include <gtest/gtest.h>

#include <map>
#include <set>

#include "activities/ActivityCommonData.h"
#include "core/data/AwardTexts.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/ui/UITexts.h"
#include "equipment/TreasureFragmentPool.h"
#include "tables/ActivityTables.h"
#include "tables/ChallengeTables.h"
#include "tables/DungeonTables.h"
#include "tables/EquipTables.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"
#include "tables/GuildTables.h"
#include "tables/HeroTables.h"
#include "tables/PvpTables.h"
#include "tables/SCPool.h"
#include "tables/ShopTables.h"
#include "tables/TaskTables.h"
#include "tools/TableSource.h"

namespace {
using enum EM_ResourceType;

// What is got somewhere.
class Things {
public:
    void add(EM_ResourceType type, int id) { all_.emplace(type, id); }
    void add(EM_UserAttrType money) { add(Money, money); }
    void add(const ResourceTriple& thing) { add(static_cast<EM_ResourceType>(thing.iType), thing.iId); }
    void add(int award) { add(f_GetAwardPoolDTByAwardId(award)); }
    void add(std::string_view text) { add(f_GetAwardByString(text)); }
    void add(const AwardList& awards) {
        for (const auto& award : awards) add(award.mResourceType, award.mResourceId);
    }
    template <class Each, std::size_t count>
    void add(const std::array<Each, count>& many) {
        for (const Each& each : many) add(each);
    }

    // Money that comes back by itself is also in a potion, and whoever has the pieces has the whole.
    bool has(EM_ResourceType type, int id) const {
        const auto isThere = [this](EM_ResourceType kind, int each) { return all_.contains({kind, each}); };
        const auto isPiece = [=](EM_ResourceType kind, const auto& table, auto whole) {
            return std::ranges::any_of(table.f_GetAll(), [=](const auto& piece) {
                return std::invoke(whole, piece) == id && isThere(kind, piece.iId);
            });
        };
        if (isThere(type, id)) return true;
        if (type == Money)
            return (id == eUserAttr_Energy && isThere(Good, GameConst::EnergyGoodId)) ||
                   (id == eUserAttr_Vigor && isThere(Good, GameConst::VigorGoodId)) ||
                   (id == eUserAttr_CrusadeToken && isThere(Good, GameConst::CrusadeToken));
        if (type == Equip)
            return isPiece(EquipFragment, tables::m_EquipFragmentsSC, &EquipFragmentsDT::iDstEquipId);
        if (type == Treasure)
            return isPiece(TreasureFragment, tables::m_TreasureFragmentsSC,
                           &TreasureFragmentsDT::iTreasureId);
        return type == CardFragment && isThere(Card, id);
    }

private:
    std::set<std::pair<EM_ResourceType, int>> all_;
};

// All that stands in some columns of a table.
template <class Row, class... Columns>
Things in(const Table<Row>& table, Columns... columns) {
    Things things;
    for (const Row& row : table.f_GetAll()) (things.add(std::invoke(columns, row)), ...);
    return things;
}
template <class... Each>
Things only(Each... each) {
    Things things;
    (things.add(each), ...);
    return things;
}

ResourceTriple one(EM_ResourceType type, int id) { return {static_cast<int>(type), id, 1}; }

Things recruits(int worst, int best) {
    Things heroes;
    for (const auto& hero : tables::m_CardSC.f_GetAll())
        if (hero.iCardCamp > 0 && worst <= hero.iImportant && hero.iImportant <= best)
            heroes.add(Card, hero.iId);
    return heroes;
}

// The first chest of a chapter stands in the list as well as what its guards drop.
template <int type>
Things dungeon() {
    Things things;
    for (const auto& chapter : tables::m_DungeonChapterSC.f_GetAll()) {
        if (chapter.iChapterType != type) continue;
        things.add(chapter.szFirstAward);
        for (const int id : BaseTools::f_String2ArrayInt(chapter.szTollgateId))
            if (const auto tollgate = tables::m_DungeonTollgateSC.f_GetSC(id)) things.add(tollgate->iPond);
    }
    return things;
}

template <int type>
Things drawnGoods() {
    Things things;
    for (const auto& shop : tables::m_ShopRandSC.f_GetAll())
        for (const auto& goods : tables::m_ShopRandGoodsSC.f_GetAll())
            if (shop.iType == type && shop.iSetId == goods.iSetId) things.add(goods.goods);
    return things;
}

// Who has no piece of a treasure can't raid others for it, unless it is among the first. So another way has
// to lead to one.
Things raids() {
    constexpr int kAfterVictory = 600;
    auto things = only(kAfterVictory);
    for (const auto& piece : tables::m_TreasureFragmentsSC.f_GetAll()) {
        const auto isCollected = [&](const TreasureFragmentsDT& each) {
            const auto ways = tables::m_GetWaySC.f_GetSC(each.iId);
            return ways && each.iTreasureId == piece.iTreasureId &&
                   std::ranges::any_of(ways->aWay, [](const GetWayDT::Way& way) {
                       return !way.szGetWayGoPage.empty() && way.szGetWayGoPage != "GrabTreasurePage";
                   });
        };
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
    Things (*gives)();
};
constexpr int kAny = -1, kCrossScore = 19, kChaosScore = 20;
const Place kPlaces[]{
    {"ShowVip", 2, [] { return only(eUserAttr_Sycee); }},
    {"ShopPage", 1, [] { return recruits(1, 4); }},
    {"ShopPage", 2, [] { return recruits(3, 6); }},
    {"ShopPage", 3,
     [] {
         return in(tables::m_ShopResourceSC, [](const ShopResourceDT& goods) {
             return ResourceTriple{goods.iType, goods.iTempId, goods.iNum};
         });
     }},
    {"ShopPage", 4, [] { return in(tables::m_ShopGiftSC, &ShopGiftDT::goods); }},
    {"ShopCommonPage", 1, drawnGoods<1>},
    {"ShopCommonPage", 2, drawnGoods<2>},
    {"ShopMutiCommonPage", 3, [] { return in(tables::m_ReputationShopSC, &ReputationShopDT::goods); }},
    {"ShopMutiCommonPage", 4, [] { return in(tables::m_LegionShopSC, &ReputationShopDT::goods); }},
    {"ShopMutiCommonPage", 5, [] { return in(tables::m_RunningManShopSC, &RunningManShopDT::goods); }},
    {"ShopMutiCommonPage", 6, [] { return in(tables::m_BattleFeatShopSC, &BattleFeatShopDT::goods); }},
    {"ShopMutiCommonPage", 7,
     [] { return in(tables::m_CrossServerBattleShopSC, &CrossServerBattleShopDT::goods); }},
    {"ShopMutiCommonPage", 8,
     [] { return in(tables::m_ChaosBattleShopSC, &CrossServerBattleShopDT::goods); }},
    {"DungeonChapterPageNew", 1, dungeon<1>},
    {"DungeonChapterPageNew", 2, dungeon<2>},
    {"DungeonChapterPageNew", 3, dungeon<3>},
    {"DungeonChapterPageNew", 4, [] { return in(tables::m_DailyPveGateSC, &DailyPveGateDT::szAward); }},
    {"ActivityPage", 1, [] { return in(tables::m_SignedSC, &SignedDT::award); }},
    {"ActivityPage", 3, [] { return only(eUserAttr_Energy); }},
    {"ActivityPage", 4, [] { return only(eUserAttr_Money); }},
    {"ActivityPage", 6,
     [] { return in(tables::m_WealthManSC, &WealthManDT::oneReward, &WealthManDT::totalReward); }},
    {"ActivityPage", 10,
     [] {
         Things things;
         for (const int card : {Card25, Card50})
             if (const auto gift = tables::m_GameNameParamSC.f_GetSC(card)) things.add(gift->szParam1);
         return things;
     }},
    {"ActivityPage", 11, [] { return in(tables::m_OnlineAwardSC, &OnlineAwardDT::szAward); }},
    {"NewYearActPage", 1, [] { return in(tables::m_RedPacketTaskSC, &RedPacketTaskDT::szAward); }},
    {"NewYearActPage", 2,
     [] {
         return in(tables::m_NewYearSelling, [](const NewYearSellingDT& goods) {
             return ResourceTriple{goods.iRescId, goods.iSellId, goods.iCount};
         });
     }},
    {"TaskPage", 0,
     [] {
         return in(tables::m_TaskBoxSC, [](const TaskBoxDT& row) {
             std::array<int, 5> awards;
             std::ranges::transform(row.aBox, awards.begin(), &TaskBoxDT::Box::iAwardId);
             return awards;
         });
     }},
    {"SevenDayActivityPage", 0, [] { return in(tables::m_EveryDayHotSaleSC, &EveryDayHotSaleDT::goods); }},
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

struct GetWayTest : testing::Test {
    GetWayTest() {
        std::vector<std::string> faults;
        pool_.f_LoadSC(packTables(contentFolder() / "tables", faults));
    }
    SCPool pool_;
    const UseTables reads{pool_};
};

// Whoever adds a way to a place that isn't in the list above says there what is got in it.
TEST_F(GetWayTest, EachWayLeadsToWhatThePlayerLooksFor) {
    std::map<const Place*, Things> given;
    for (const auto& row : tables::m_GetWaySC.f_GetAll())
        for (const auto& way : row.aWay) {
            if (way.szGetWayGoPage.empty()) continue;
            const auto* place = std::ranges::find_if(kPlaces, [&](const Place& each) {
                return way.szGetWayGoPage == each.page && (way.iParam == each.param || each.param == kAny);
            });
            const auto untrue = fmt::format("GetWay {}: \"{}\" isn't got in \"{}\" ({} {})", row.iId,
                                            row.szResName, way.szGetWayName, way.szGetWayGoPage, way.iParam);
            if (place == std::end(kPlaces)) {
                ADD_FAILURE() << untrue;
                continue;
            }
            if (!given.contains(place)) given.emplace(place, place->gives());
            EXPECT_TRUE(given[place].has(static_cast<EM_ResourceType>(row.iResType), row.iId)) << untrue;
        }
}

// A touch on a fate asks for them.
TEST_F(GetWayTest, WhomAFateAsksForCanBeGot) {
    for (const auto& hero : tables::m_CardSC.f_GetAll()) {
        const auto fates = tables::m_CardFateSC.f_GetSC(hero.iId);
        if (!fates || f_GetCardCamp(hero.iCardCamp).empty()) continue;
        for (const int id : BaseTools::f_String2ArrayInt(fates->szFateId))
            for (const int partner :
                 BaseTools::f_String2ArrayInt(tables::m_CardFateDataSC.f_GetSC(id)->szGoodsId))
                EXPECT_TRUE(tables::m_GetWaySC.f_GetSC(partner)) << hero.szName << " needs " << partner;
    }
}
}  // namespace
