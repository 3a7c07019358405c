/*
 * Buys each thing in two fresh realms, once with a player who collects at once and again a month
 * later, and once with one who collects only after the month. Both must end with the same wealth.
 * purchases lists what is for sale, buyThen plays one such course, takeAll asks for whatever may
 * be waiting and wealthOf makes the belongings comparable. The two courses differ in nothing but
 * the first collecting, so a difference means that something is lost or gained by waiting.
 */
#include "activities/ActivityCommonData.h"
#include "activities/SevenActivityTaskPool.h"
#include "activities/SignPool.h"
#include "activities/WeekFundPool.h"
#include "events/EventTimePool.h"
#include "events/NewYearSignPool.h"
#include "framework/util/BaseTools.h"
#include "shop/FirstRechargePool.h"
#include "shop/RechargeAwardPools.h"
#include "shop/VipGiftPool.h"
#include "standin/RealmFixture.h"
#include "tables/EventTables.h"
#include "tables/ShopTables.h"
#include "tables/TaskTables.h"

namespace {
// The number of moneys is the length of the attr array, so the count follows when the message
// grows. The other three go first in requests to tell which event is meant.
constexpr int kMoneys = std::tuple_size_v<decltype(UserAttrInitMsg::attr)>, kGifts = 2, kTriple = 4,
              kPass = 1;  // EventTimeDT

// The numbers are sent in the order they have here.
struct Purchase {
    std::string name;
    int command;
    std::vector<int> request;
};
// Except for the pass, the list comes from the tables, so a new row is tested without a change
// here.
std::vector<Purchase> purchases() {
    std::vector<Purchase> all{{"pass", CS_RechargeBattlePass, {kPass, EventTimePool::kBattlePass}}};
    for (const auto& pack : tables::m_PaySC.f_GetAll())
        all.push_back({fmt::format("pack {}", pack.iId), CS_RechargeCoin, {pack.iId}});
    for (const auto& gift : tables::m_LevelGiftSC.f_GetAll())
        all.push_back({fmt::format("gift {}", gift.iId), CS_RechargeLevelGift, {kGifts, gift.iId}});
    for (const auto& pack : tables::m_TripleMoneySC.f_GetAll())
        all.push_back({fmt::format("triple {}", pack.iId), CS_RechargeTripleMoney, {kTriple, pack.iId}});
    return all;
}

struct PaidForTest : RealmFixture {
    // Builds the request by hand, since how many numbers it has is known only at run time.
    int buy(Player& player, const Purchase& purchase) {
        CreateSocketBuf request;
        for (const int number : purchase.request) request.f_Add(number);
        return realm->answer(player, purchase.command, ReadBuf(request.f_GetBuf()));
    }
    // Whatever there is for who has paid, on each page that has something.
    void takeAll(Player& player) {
        // The results of these requests are ignored, as many ask for what this player hasn't
        // earned or bought. A refusal is no failure here.
        ask(player, CS_WeekFundInfo);
        ask(player, CS_UserSigned, int{GrandSign});
        ask(player, CS_NewYearSign);
        for (const u8 card : {u8{Card25}, u8{Card50}}) ask(player, CS_GetMonthCardSycee, card);
        for (std::uint8_t day = 1; day <= 7; ++day) ask(player, CS_WeekFundSign, u8{day});
        for (std::uint8_t level = 0; level <= 15; ++level) ask(player, CS_VipGift, u8{level});
        // Each id goes to both commands, whichever of them suits the task.
        for (const auto& task : tables::m_SevenActivityTaskSC.f_GetAll()) {
            ask(player, CS_SevenDayAchieve, task.iId);
            ask(player, CS_SevenDayTaskAward, task.iId);
        }
        for (const auto& stage : tables::m_FirstRechargeSC.f_GetAll())
            for (const int day : {0, 1, 2}) ask(player, CS_FirstRecharge, stage.iId, day);
        for (const auto& award : tables::m_NewYearSingleRechargeAwardSC.f_GetAll())
            ask(player, CS_NewYearSingleRechargeAward, award.iId);
        for (const auto& award : tables::m_NewYearMultiRechargeAwardSC.f_GetAll())
            ask(player, CS_NewYearMultiRechargeAward, award.iId);
        ask(player, CS_GetBattlePassAward, kPass);
        // Comes last, so that whatever the requests above may have put there is taken as well.
        ask(player, CS_AwardCenterRecvAll);
    }
    static std::map<std::string, int> wealthOf(Player& player) {
        std::map<std::string, int> wealth;
        // Moneys are entered even at zero, so the map of a player is never empty. buyThen relies
        // on this, as an empty map stands for a refused purchase.
        for (int money = 0; money < kMoneys; ++money)
            wealth[fmt::format("money {}", money)] = player.money(static_cast<EM_UserAttrType>(money));
        // Rows without m_iNum count as one piece, and those without m_iTempId are known by
        // m_iTempleteId. Rows of one kind are added up, so stacks of 3 and 1 give 4 however they
        // are split. The list's name in the key keeps equal ids of different lists apart.
        const auto add = [&](const auto& list) {
            for (const auto& each : player[list]) {
                int number = 1;
                if constexpr (requires { each.m_iNum; }) number = each.m_iNum;
                int kind;
                if constexpr (requires { each.m_iTempId; })
                    kind = each.m_iTempId;
                else
                    kind = each.m_iTempleteId;
                wealth[fmt::format("{} {}", list.name, kind)] += number;
            }
        };
        add(kHeroes), add(kHeroFragments), add(kGoods), add(kEquips), add(kEquipFragments), add(kTreasures),
            add(kTreasureFragments), add(kAwakenEquips), add(kDresses);
        return wealth;
    }
    // What somebody has some weeks after he has paid, who then takes all at once, or only then.
    std::map<std::string, int> buyThen(const Purchase& purchase, int day, int second, bool takesAtOnce) {
        // A new realm for each course, so that nothing of the last purchase is left. The settings
        // must come before makeRole.
        realm = std::make_unique<Realm>(sampleTables());
        realm->startLevel = 70;
        realm->startsRich = false;
        auto& player = makeRole("minh");
        // Days count from the opening of the server, which is day 1.
        const int today = (realm->now() - player.serverOpened()) / BaseTools::kDay + 1;
        // Moves by whole days and then to the wanted second. On day 1 at 10:00, day 3 at noon is 2
        // * 86400 + 43200 - 36000 = 180000 seconds ahead.
        realm->ahead +=
            (day - today) * BaseTools::kDay + second - BaseTools::f_GetSecondOfDayByTime(realm->now());
        // Coins to pay with, the same for both courses.
        player.give(EM_ResourceType::Money, eUserAttr_Coin, 10'000);
        player.commit();
        if (buy(player, purchase) != OR_Succeed) return {};
        if (takesAtOnce) takeAll(player);
        // Both courses enter again and collect at this same moment, so what comes with time alone
        // is equal in both.
        realm->ahead += 30 * BaseTools::kDay;
        player.enter();
        takeAll(player);
        return wealthOf(player);
    }
};

// On an ordinary day, and in the last minute of the carnival.
TEST_F(PaidForTest, WhoClosesTheGameAsSoonAsHeHasPaidLosesNothing) {
    // The last minute begins at second 86340 of the day, 23:59.
    constexpr int kNoon = 12 * 3600, kLastMinute = BaseTools::kDay - 60;
    for (const auto& [day, second] : {std::pair(3, kNoon), std::pair(7, kLastMinute)}) {
        std::size_t sold = 0;
        for (const auto& purchase : purchases()) {
            const auto wealth = buyThen(purchase, day, second, true);
            // Adds one for each purchase that went through. Two refused ones give equal empty maps
            // and would pass the comparison unnoticed.
            sold += !wealth.empty();
            EXPECT_EQ(wealth, buyThen(purchase, day, second, false)) << purchase.name << " on day " << day;
        }
        // More sales than there are packs means that something besides packs was sold too, so the
        // comparison can't pass on refusals alone.
        EXPECT_GT(sold, tables::m_PaySC.size()) << "on day " << day;
    }
}
}  // namespace
