/*
 * Sends a player the day's notices and the recruits of rivals when the chat starts, and keeps both
 * up to date while it goes on. Each notice carries its own test, and `tellNotices` sends those
 * that pass. `kTold` remembers this until midnight, so `goOn` sends notices again only on a new
 * day, but asks for new recruits every time.
 */
#include "core/data/Quality.h"
#include "framework/util/BaseTools.h"
#include "guild/LegionConst.h"
#include "heroes/ShopLotteryPool.h"
#include "pvp/CardBattlePool.h"
#include "social/BroadcastPool.h"
#include "standin/Events.h"
#include "standin/Feature.h"
#include "standin/Guild.h"
#include "standin/Rivals.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "ui/BroadcastNoticePool.h"

// What runs through the main menu: what is on today, and whom others have recruited.
namespace {
struct Notice {
    std::string_view text;
    bool (*isOn)(Player& player);
};
bool isFirstWeek(Player& player) { return dayOf(player) <= 7; }
// True on the Monday itself, not for the rest of the week, and only once the player has that
// system open.
bool hasSeasonBegun(Player& player) {
    constexpr int kMonday = 1;
    return BaseTools::f_GetDayOfWeekByTime(player.realm.now()) == kMonday &&
           player.isOpen(EM_SysOpenLevel::CrossServerBattle);
}
bool areCardsDealt(Player& player) {
    const auto& days = *tables::m_GameParamSC.f_GetSC(eParam_CardBattleWeekdays);
    // The weekdays come from four fields of one table row; a match with one of them is enough.
    const auto on = {days.iParam1, days.iParam2, days.iParam3, days.iParam4};
    return std::ranges::count(on, BaseTools::f_GetDayOfWeekByTime(player.realm.now())) &&
           player.isOpen(EM_SysOpenLevel::CardBattle);
}
bool isGuildAtWar(Player& player) {
    // Without a guild the weekday isn't even looked at.
    return guildOf(player.realm, player.id()) &&
           std::ranges::count(LegionConst::LEGION_BATTLE_BEGIN_DAYOFWEEKS,
                              BaseTools::f_GetDayOfWeekByTime(player.realm.now()));
}
// The order matters: a notice's id follows from its place here, so one put in the middle shifts
// the ids after it.
constexpr std::array kNotices{
    Notice{"Bảy ngày đầu của máy chủ, mỗi ngày một món quà, ngày thứ bảy có [f16f29]Hoàng Trung[-]!",
           isFirstWeek},
    Notice{"Mùa mới của [f16f29]Đỉnh Phong[-] và [f16f29]Thí Luyện Liên Server[-] đã bắt đầu, ai cũng từ 0 "
           "điểm!",
           hasSeasonBegun},
    Notice{"Hôm nay có [f16f29]Hội Võ[-]! Hãy ghi danh trước giờ khai chiến.", areCardsDealt},
    Notice{"Hôm nay có [f16f29]Quân Đoàn Chiến[-]! Hãy cùng Quân Đoàn ra trận.", isGuildAtWar}};

// Until midnight, and then others.
const KeptRecord<u8> kTold{"noticesTold", 0, Kept::ForTheDay};
void tellNotices(Player& player) {
    constexpr int kFirst = 10, kInterval = 3 * 60;
    auto& realm = player.realm;
    // A notice runs to the last second of the day: if the next midnight is 86400 seconds after
    // this one, it ends at 86399.
    const int today = realm.midnight(realm.today()), end = realm.midnight(realm.today() + 1) - 1;
    for (int id = kFirst; const auto& notice : kNotices) {
        if (notice.isOn(player))
            player.tell(BS_HourseLight,
                        BroadcastNoticePoolDT{{id}, {today}, {end}, {kInterval}, notice.text});
        // Counts notices that are off, too, so each keeps its id whatever else is on: the fourth
        // is always 13.
        ++id;
    }
    player[kTold] = 1;
}

const Again kRecruited{50 * 60, 2, KeptRecord<i32>{"recruitsHeard"}};
void tellRecruited(Player& player) {
    // The heroes a recruit may turn out to be, filtered from the card table by rank, type and
    // camp.
    std::vector<int> heroes;
    for (const auto& hero : tables::m_CardSC.f_GetAll())
        if (hero.iImportant == EM_Important::Oragen && hero.iCardType != 1 && hero.iCardCamp < eCardNo)
            heroes.push_back(hero.iId);
    // The hero isn't stored with the recruit: `luckOf` picks his index in the list from who
    // recruited and when.
    for (const auto& [time, who] : kRecruited.newTo(player))
        player.tell(RC_OrangeCard, BroadcastCardPoolDT{.szName = rivalName(who),
                                                       .cardTempId = {heroes.at(static_cast<std::size_t>(
                                                           luckOf(who, time, std::ssize(heroes))))},
                                                       .opType = {CS_ShopLotteryBuy}});
}

void goOn(Player& player) {
    // Zero here means a new day has begun since the notices were last sent, as the start of the
    // chat sends them and sets it.
    if (!player[kTold]) tellNotices(player);
    tellRecruited(player);
}

const Feature news{{ChatStarts, tellNotices}, {ChatStarts, tellRecruited}, {ChatGoesOn, goOn}};
}  // namespace
