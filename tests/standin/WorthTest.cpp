/*
 * Carries out the deals that the tables offer and reckons whether any chain of them ends in a
 * gain, and whether a rebirth returns what was put into heroes, equipment and treasures. The
 * fixture makes a player of level 100 with plenty of everything. tryOut() performs a deed by the
 * rules, notes the difference in his possessions as a Deal and undoes it, so each trial starts
 * from the same stock. checkSums() then works on the collected deals alone and has to come after
 * them. The rebirth test lets its changes stand and compares possessions through melted() instead.
 */
#include <limits>
#include <map>
#include <set>

#include "core/data/GameConst.h"
#include "events/FestivalExchangePool.h"
#include "events/NewYearSellingPool.h"
#include "events/RedPacketExchangePool.h"
#include "guild/LegionInfor.h"
#include "guild/LegionShopPools.h"
#include "pvp/GrabTreasurePool.h"
#include "shop/CurrencyShopPools.h"
#include "shop/ShopGiftPool.h"
#include "shop/ShopResourcePool.h"
#include "standin/RealmFixture.h"
#include "tables/ChallengeTables.h"
#include "tables/EquipTables.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"
#include "tables/GuildTables.h"
#include "tables/HeroTables.h"
#include "tables/PvpTables.h"
#include "tables/ShopTables.h"

// The sums of the sample world, as a player reckons who counts. What can be done there is tried out by the
// rules, so whoever adds a row or changes a rule is told what becomes of it.
namespace {
using enum EM_ResourceType;
using Thing = std::pair<EM_ResourceType, int>;
using Amounts = std::map<Thing, double>;

// The net change of one trial, with positive amounts on both sides. A thing stands on one side at
// most: whoever pays 2 of it and gets 5 back has been given 3.
struct Deal {
    Amounts takes, gives;
};

std::uint8_t asByte(EM_ResourceType type) { return static_cast<std::uint8_t>(type); }

// Joins the amounts as "type;id;number" with '#' between them. The map is sorted, so equal amounts
// give equal texts, and the rebirth test compares them in this form.
std::string textOf(const Amounts& things) {
    std::string text;
    for (const auto& [thing, number] : things)
        text += fmt::format("{}{};{};{}", text.empty() ? "" : "#", asByte(thing.first), thing.second, number);
    return text;
}

struct WorthTest : RealmFixture {
    static constexpr int kPlenty = 1'000, kRich = 1'000'000'000;

    // The comma sets the start level before makeRole() runs. The constructor's body would be too
    // late, as members are initialised ahead of it.
    Player& player = (realm->startLevel = 100, makeRole("minh"));
    std::vector<Deal> deals;
    int refusals = 0;

    WorthTest() {
        for (int money = eUserAttr_Vip; money <= eUserAttr_Coin; ++money) player.give(Money, money, kRich);
        have(Good, tables::m_BaseGoodsSC, kPlenty);
        have(AwakenEquip, tables::m_AwakenEquipSC, kPlenty);
        have(Card, tables::m_CardSC, 1);
        have(CardFragment, tables::m_CardFragmentSC, kPlenty);
        have(Equip, tables::m_EquipSC, 1);
        have(EquipFragment, tables::m_EquipFragmentsSC, kPlenty);
        have(Treasure, tables::m_TreasureSC, 1);
        have(TreasureFragment, tables::m_TreasureFragmentsSC, kPlenty);
        // Makes the stock the state to which undo() returns after each trial.
        player.commit();
    }
    template <class Row>
    void have(EM_ResourceType type, const Table<Row>& table, int number) {
        for (const auto& row : table.f_GetAll()) player.give(type, row.iId, number);
    }

    // Adds up possessions by type and template. A record with m_iNum counts as that many, any
    // other as one: a stack of 1000 stones adds 1000, a sword adds 1. Several records of the same
    // template are summed.
    Amounts owned() {
        Amounts all;
        for (int money = eUserAttr_Sycee; money <= eUserAttr_Coin; ++money)
            all[{Money, money}] = player.money(static_cast<EM_UserAttrType>(money));
        const auto add = [&](EM_ResourceType type, const auto& list) {
            for (const auto& record : player[list])
                if constexpr (requires { record.m_iNum; })
                    all[{type, record.m_iTempleteId}] += record.m_iNum;
                else
                    all[{type, record.m_iTempleteId}] += 1;
        };
        add(Good, kGoods);
        add(AwakenEquip, kAwakenEquips);
        add(Card, kHeroes);
        add(CardFragment, kHeroFragments);
        add(Equip, kEquips);
        add(EquipFragment, kEquipFragments);
        add(Treasure, kTreasures);
        add(TreasureFragment, kTreasureFragments);
        return all;
    }

    // Notes what it takes and gives, if it can be done. Afterwards all is as before.
    void tryOut(const std::function<void()>& something) {
        const auto before = owned();
        try {
            something();
            auto change = owned();
            // A thing that was used up is missing from the new amounts. The map then starts it at
            // 0, so a single sword that was melted comes out as 0 - 1 = -1.
            for (const auto& [thing, number] : before) change[thing] -= number;
            // Only reached if the deed went through, so a refused one leaves no empty deal behind.
            auto& [takes, gives] = deals.emplace_back();
            for (const auto& [thing, number] : change)
                if (number) (number < 0 ? takes : gives)[thing] = std::abs(number);
        } catch (const Refusal&) {
            ++refusals;
        }
        // Runs after a refusal as well, since a deed may have changed something before it was
        // refused, and for each player, since it may have touched others.
        for (auto& [_, each] : realm->players) each.undo();
    }
    template <class... Fields>
    void tryOut(int command, const Fields&... fields) {
        const CreateSocketBuf request(fields...);
        // Goes to Feature::follow() and not through ask(), so that a refusal arrives as the
        // exception which the other tryOut() counts.
        tryOut([&] { Feature::follow(command, player, ReadBuf(request.f_GetBuf())); });
    }
    template <class Id, class Row, class... Fields>
    void tryAll(const Table<Row>& table, int command, const Fields&... fields) {
        // Commands carry ids of different widths. The cast brings the row's id to the width that
        // Id keeps before the braces, which allow no narrowing.
        for (const auto& row : table.f_GetAll())
            tryOut(command, Id{static_cast<typename KeptAs<Id>::type>(row.iId)}, fields...);
    }
    template <class Record>
    void tryEach(const KeptList<Record>& list, auto tryIt) {
        const auto records = player[list];
        // Goes over a copy, because each trial changes the player's lists and puts them back while
        // the loop is still running.
        for (const auto& record : std::vector(records.begin(), records.end())) tryIt(record);
    }
    void tryShops() {
        tryAll<i32>(tables::m_ShopResourceSC, CS_ShopResourceBuy, 1);
        tryAll<i32>(tables::m_ShopGiftSC, CS_ShopGiftBuy);
        tryAll<i16>(tables::m_ReputationShopSC, CS_Reputation);
        tryAll<i16>(tables::m_LegionShopSC, CS_LegionShop);
        tryAll<u8>(tables::m_LegionSacrificeSC, CS_LegionSacrifice);
        tryAll<u16>(tables::m_RunningManShopSC, CS_RunningManShopBuy, u16{1});
        tryAll<i32>(tables::m_BattleFeatShopSC, CS_BattleFeatBuy, 1);
        tryAll<i32>(tables::m_CrossServerBattleShopSC, CS_ShopCrossServBuy, 1);
        tryAll<i32>(tables::m_ChaosBattleShopSC, CS_ShopChaosBuy, 1);
        tryAll<i32>(tables::m_NewYearSelling, CS_NewYearSellingBuy, i16{1});
        tryAll<i32>(tables::m_RedPacketExChangeSC, CS_RedPacketExchange);
        tryAll<i32>(tables::m_FestivalExchangeSC, CS_FestivalExchange);
        for (const auto& drawn : tables::m_ShopRandGoodsSC.f_GetAll())  // sooner or later he finds each
            tryOut([&] {
                // Pays and gives straight from the row, without a command, so it doesn't depend on
                // which goods the shop happens to have drawn.
                player.pay({&drawn.cost, 1});
                player.give(drawn.goods);
            });
    }
    // Refusals don't matter here, unlike in tryShops(): goods that can't be used, or not with this
    // choice, simply add no deal.
    void tryWorkshops() {
        tryAll<i32>(tables::m_CardFragmentSC, CS_CardSynthesis, 1);
        tryAll<i32>(tables::m_EquipFragmentsSC, CS_EquipSynthesis, 1);
        tryAll<i32>(tables::m_TreasureSC, CS_TreasureSynthesisOnKey, 1);
        tryAll<i32>(tables::m_AwakenEquipSC, CS_AwakenEquipSynthesis, 1);
        tryEach(kAwakenEquips, [&](const auto& each) { tryOut(CS_AwakenEquipSell, each.iId, 1); });
        tryEach(kHeroes, [&](const auto& each) {
            // Melts one hero at a time; the other four places of the request stay 0.
            tryOut(CS_Recycle, u8{asByte(Card)}, std::array<i64, 5>{each.iId});
        });
        tryEach(kEquips, [&](const auto& each) {
            tryOut(CS_Recycle, u8{asByte(Equip)}, std::array<i64, 5>{each.iId});
        });
        for (const int choice : {1, 2, 3, 4, 5})  // many at once, for some chests are a matter of luck
            tryEach(kGoods, [&](const auto& each) { tryOut(CS_UseItem, each.iId, kPlenty, choice); });
    }

    // Whatever is bought, opened, forged and melted in turn, each deal that costs this money costs no less
    // than what comes of it in the end.
    void checkSums(Thing money) {
        // For each thing, costs holds the least of this money it can be had for, and brings the
        // most that can be made of it. Each round carries these values at least one deal further,
        // so five rounds cover chains of five deals.
        constexpr int kHands = 5;  // through which a thing goes at most
        constexpr double kPriceless = std::numeric_limits<double>::infinity(), kExact = 1 + 1e-9;
        // Adds up what the things are worth. Where a worth isn't known, the given value is added
        // instead: infinity when reckoning costs, so that a deal with an unobtainable part has no
        // price, and 0 when reckoning gains.
        const auto sum = [](const Amounts& things, const Amounts& worth, double unknown) {
            double sum = 0;
            for (const auto& [thing, number] : things)
                sum += worth.contains(thing) ? worth.at(thing) * number : unknown;
            return sum;
        };
        Amounts costs{{money, 1}}, brings{{money, 1}};
        for (int hand = 0; hand < kHands; ++hand)
            for (const auto& [takes, gives] : deals)
                for (const auto& [thing, number] : gives) {
                    // Lays the whole price on each thing given, whatever else comes with it: if
                    // 100 buys 5 stones and 2 pills, a stone costs 20 and a pill 50.
                    const double price = sum(takes, costs, kPriceless) / number;
                    if (price < kPriceless)
                        costs[thing] = std::min(costs.try_emplace(thing, price).first->second, price);
                }
        for (int hand = 0; hand < kHands; ++hand)
            for (const auto& [takes, gives] : deals)
                for (const auto& [thing, number] : takes) {
                    auto others = takes;
                    others.erase(thing);
                    auto& most = brings[thing];
                    // What a thing brings is the gain of the deal less the cost of the other
                    // things it takes. If 10 fragments and 50 of the money make something that
                    // brings 200, a fragment brings (200 - 50) / 10 = 15. If one of the others
                    // can't be bought, this is minus infinity and changes nothing.
                    most = std::max(most, (sum(gives, brings, 0) - sum(others, costs, kPriceless)) / number);
                }
        for (const auto& [takes, gives] : deals)
            if (takes.contains(money)) {
                // With a priceless part among what is taken, the right side is infinite and the
                // deal passes. kExact leaves room for the rounding of doubles.
                EXPECT_LE(sum(gives, brings, 0), sum(takes, costs, kPriceless) * kExact)
                    << textOf(takes) << " for " << textOf(gives) << " is a gain";
            }
    }
};

TEST_F(WorthTest, NothingThatIsBoughtBringsMoreOfItsPrice) {
    tryShops();
    EXPECT_EQ(refusals, 0) << "he couldn't buy all";
    // Gathered before the workshops add their deals, so these are the moneys that shops take. Each
    // in turn becomes the measure for all deals.
    std::set<Thing> money;
    for (const auto& deal : deals)
        for (const auto& [thing, _] : deal.takes)
            if (thing.first == Money) money.insert(thing);
    tryWorkshops();
    for (const auto& each : money) checkSums(each);
}

// Small potions, stones and food come back as large ones, and heroes as their fragments.
Amounts melted(const Amounts& things) {
    constexpr int kHeroExp = 6, kEquipExp = 7, kFoodSite = 8;
    Amounts all;
    for (const auto& [thing, number] : things) {
        const auto& [type, id] = thing;
        // Looked up by id alone, so a row found here may belong to a thing of another type. That
        // is why the type is tested below before goods or food is read.
        const auto goods = tables::m_BaseGoodsSC.f_GetSC(id);
        const auto food = tables::m_TreasureSC.f_GetSC(id);
        const auto pieces = tables::m_CardFragmentSC.f_GetSC(id);
        if (type == Good && (goods->iEffect == kHeroExp || goods->iEffect == kEquipExp))
            all[{Good, -goods->iEffect}] += number * goods->iEffectData;
        else if (type == Treasure && food->iSite == kFoodSite)
            all[{Treasure, 0}] += number * food->iExp;
        else if (type == Card && pieces)
            all[{CardFragment, id}] += number * pieces->iNeedNum;
        else
            all[thing] += number;
    }
    return all;
}

TEST_F(WorthTest, ARebirthGivesBackWhatWentIn) {
    have(Card, tables::m_CardSC, 9);
    // raiseTreasure() relies on this: it looks for a stack of more than nine and reads what it
    // finds without a further test.
    have(Treasure, tables::m_TreasureSC, 99);
    player.commit();
    const auto stack = [&](int goods) { return i64{stackOf(player, goods)}; };
    double silver = 0;  // for evolving, which is lost
    // The answers aren't checked, here and in the other two, as not every step need be open to
    // every quality. check() makes sure that something was spent.
    const auto raiseHero = [&](i64 id) {
        struct Food {
            i64 stack;
            i32 number;
        };
        ask(player, CS_CardLvUp, id, std::array<Food, 4>{{{stack(127), {7}}, {stack(129), {30}}}});
        // Measured around CS_CardEvolve alone. Silver spent on the other steps isn't noted as
        // lost, so the rebirth has to return it.
        const int before = player.money(eUserAttr_Money);
        ask(player, CS_CardEvolve, id);
        silver += before - player.money(eUserAttr_Money);
        for (const std::uint8_t slot : {0, 1, 2, 3}) ask(player, CS_CardAwakenEquip, id, slot);
        ask(player, CS_CardAwaken, id);
        ask(player, CS_CardSkyDestiny, id, 5);
        ask(player, CS_CardArtifactUpgrade, id);
    };
    const auto raiseEquip = [&](i64 id) {
        ask(player, CS_EquipIntensifyOneKey, id, std::int16_t{20});
        ask(player, CS_EquipRefine, id, EquipPool::Stones{{101}, {33}});
        for (const auto price : {EquipPool::Money, EquipPool::Sycee, EquipPool::Fragments})
            ask(player, CS_EquipStarsup, id, price);
    };
    const auto raiseTreasure = [&](i64 id) {
        const auto treasures = player[kTreasures];
        const auto& food = *std::ranges::find_if(treasures, [](const auto& each) { return each.m_iNum > 9; });
        ask(player, CS_TreasureIntensify, id, std::array<i64, 5>{food.iId, food.iId});
        ask(player, CS_TreasureRefine, id);
    };

    std::set<Thing> done;  // one of each quality
    const auto check = [&](EM_ResourceType type, int quality, i64 id, auto raise) {
        // The order matters: one that is placed is passed over before insert() is reached, and so
        // doesn't use up the turn of its quality.
        if (player.isPlaced(id) || !done.insert({type, quality}).second) return;
        const auto before = melted(owned());
        for (int time = 0; time < 3; ++time) raise(id);
        // Without this, a hero into whom nothing went would pass the comparison below for no
        // reason.
        EXPECT_NE(melted(owned()), before) << "nothing was put into " << textOf({{{type, quality}, 1}});
        EXPECT_EQ(ask(player, CS_Rebirth, asByte(type), id), OR_Succeed);
        // Before less after leaves what the rebirth didn't return. Whatever came back in full is 0
        // and is dropped; a surplus would stay as a negative amount and fail as well.
        auto lost = before;
        for (const auto& [thing, number] : melted(owned())) lost[thing] -= number;
        std::erase_if(lost, [](const auto& each) { return !each.second; });
        Amounts price{{{Money, eUserAttr_Sycee}, GameConst::RebirthPrice}};
        // Takes the silver and sets it to 0, so that the next hero doesn't answer for this one's
        // evolving.
        if (silver > 0) price[{Money, eUserAttr_Money}] = std::exchange(silver, 0);
        EXPECT_EQ(textOf(lost), textOf(price)) << "type " << int{asByte(type)} << ", quality " << quality;
    };
    tryEach(kHeroes, [&](const CardPoolDT& hero) {
        // Starts from heroes into whom nothing has gone yet, as a rebirth would return earlier
        // efforts too and upset the sum.
        if (!hero.f_IsRole() && hero.f_IsUntouched())
            check(Card, hero.m_CardDT()->iImportant, hero.iId, raiseHero);
    });
    tryEach(kEquips,
            [&](const EquipPoolDT& piece) { check(Equip, piece.m_iColour(), piece.iId, raiseEquip); });
    tryEach(kTreasures, [&](const TreasurePoolDT& treasure) {
        if (treasure.f_CanWear()) check(Treasure, treasure.m_iImportant(), treasure.iId, raiseTreasure);
    });
}
}  // namespace
