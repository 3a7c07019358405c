/*
 * Keeps the lands of each player, sends heroes on patrol there and works out what they meet.
 * Nothing runs while a patrol is under way: patrol derives the events that are due from the clock,
 * so listing lands or events and taking an award call it first. begin logs the first event, patrol
 * adds more and closes the patrol in the end, and take pays out the log and empties it before the
 * land can be used again. The lands of rivals are not stored but computed from the clock and their
 * ids; only the riots ended there are recorded.
 */
#include <bit>

#include "challenge/PatrolPool.h"
#include "core/data/GameConst.h"
#include "standin/Battle.h"
#include "standin/Feature.h"
#include "standin/Friends.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/ChallengeTables.h"
#include "tables/TaskTables.h"

// The lands that players conquer one after the other, and their heroes on patrol there.
namespace {
// meet draws only events with ids below Begins, so these two are never met by chance.
enum Event { Begins = 99, Ends = 100 };  // a PatrolEventDT

// A land goes from idle to begun, then to isAward, and back to idle. The hero stays set after the
// end, so that begin can see whose award still waits. The hours add up over all patrols, and raise
// does not use them up.
struct Land {
    i32 iId;
    i32 skill, hours;
    i32 hero, type, begun;  // of the last patrol; begun is 0 when it is over
    u8 isRiot, isAward;
};
const KeptList<Land> kLands{"lands"};
struct Happened {
    // Both are in one key: the third event of land 2 has 2 * 256 + 2 = 514, and a shift by 8 gives
    // the land back.
    i64 iId;  // the land, and the number there
    PatrolEventMsg event;
};
const KeptList<Happened> kEvents{"patrolEvents"};
const KeptRecord<i32> kHelps{"riotsEnded", SC_PatrolPacify, Kept::ForTheDay};
const KeptList<Taken> kHelpedRivals{"rivalsHelped", 0, 0, Kept::ForTheDay};

const PatrolTypeDT& typeOf(const Land& land) {
    const auto type = tables::m_PatrolTypeSC.f_GetSC(land.type);
    if (!type) refuse(eOR_NotDT);
    return *type;
}
std::vector<PatrolEventMsg> eventsOf(Player& player, int land, std::size_t from = 0) {
    std::vector<PatrolEventMsg> events;
    for (const auto& happened : player[kEvents])
        if (happened.iId >> 8 == land && happened.event.idx >= from) events.push_back(happened.event);
    return events;
}
void add(Player& player, const Land& land, int time, int event, int number = 0,
         std::array<i32, 3> params = {}) {
    // The count of the land's events so far is the next number. There are no gaps, because take
    // removes all events of a land together. The number has to fit into one byte.
    const auto index = static_cast<std::uint8_t>(eventsOf(player, land.iId).size());
    player[kEvents].add({{land.iId << 8 | index},
                         {{index},
                          {static_cast<std::uint32_t>(time)},
                          {static_cast<std::uint8_t>(event)},
                          {number},
                          params}});
}

void calm(Player& player, Land& land, int time, std::int64_t helper) {
    land.isRiot = 0;
    // The parameters have 32 bits each, so the helper's id is split in two. On a little-endian
    // machine the low half comes first.
    const auto halves = std::bit_cast<std::array<int, 2>>(helper);
    add(player, land, time, GameConst::PatrolEventPacify, 0, {i32{halves[0]}, i32{halves[1]}});
}

// Something happens, and sometimes it counts twice: by itself, or by the skill of the land. Before that, a
// friend whom nobody plays has ended an uproar.
void meet(Player& player, Land& land, int time) {
    constexpr int kRare = 20;
    // Each rival among the friends has one chance in 20. Once calm has cleared isRiot, the
    // remaining friends throw no dice.
    for (const auto& [id] : player[kFriends])
        if (land.isRiot && isRival(id) && !player.random(kRare)) calm(player, land, time, id);
    constexpr int kMost = 10'000, kRiot = 6;
    std::vector<RowRef<PatrolEventDT>> all;
    for (const auto& event : tables::m_PatrolEventSC.f_GetAll())
        if (event.iId < Begins && event.iLand.at(static_cast<std::size_t>(land.iId - 1)))
            all.push_back(&event);
    const auto& event = *player.drawOut(all);
    if (!player.random(kRiot)) land.isRiot = 1;
    if (!event.iAwardId) return add(player, land, time, event.iId);
    RowRef<PatrolLandSkillDT> skill = nullptr;
    for (const auto& each : tables::m_PatrolLandSkillSC.f_GetAll())
        if (each.iLandId == land.iId && each.iLv == land.skill) skill = &each;
    // The last digit says whether the event itself doubled, the tens say what the skill adds. If
    // both happen and iMulti is 3, code is 1 + 20 = 21, and the award counts 1 + 2 + 1 = 4 times.
    // The odds are in ten-thousandths.
    int code = player.random(kMost) < event.iDoubleOdds;
    if (skill && player.random(kMost) < skill->iOdds) code += 10 * (skill->iMulti - 1);
    const auto award = player.roll(event.iAwardId).front();
    add(player, land, time, event.iId, award.resourceNum * (1 + code / 10 + code % 10),
        {i32{award.resourceType}, award.resourceId, i32{code}});
}

PatrolLandMsg told(const Land& land) {
    return {land.iId, land.skill, land.hours, land.hero, land.type, land.begun, land.isRiot, land.isAward};
}
void tell(Player& player, const Land& land) { player.tell(SC_PatrolInit, player.id(), 1, told(land)); }

// Lets happen what has happened since he was last here.
void patrol(Player& player) {
    for (auto& land : player[kLands]) {
        if (!land.begun) continue;
        const auto& type = typeOf(land);
        const int every = type.iEventCD * 60, end = land.begun + type.iTime * 3600;
        // However long he was away, nothing is due after the end.
        const int due = (std::min(player.realm.now(), end) - land.begun) / every;
        const auto known = eventsOf(player, land.iId);
        const auto helps = std::ranges::count(known, GameConst::PatrolEventPacify, &PatrolEventMsg::eventId);
        const bool wasCalm = !land.isRiot;
        // Begins is event 0, and the calming events follow no schedule, so the others give the
        // number to go on with. With an event every 1800 seconds and 5400 gone, due is 3; if
        // Begins and one more are known, 2 and 3 are met now. A second call at the same time adds
        // nothing.
        for (int met = static_cast<int>(std::ssize(known) - helps); met <= due; ++met)
            meet(player, land, land.begun + met * every);
        if (player.realm.now() < end) {
            if (wasCalm && land.isRiot) tell(player, land);
            continue;
        }
        // Both limits can come up: for 2 to 5 this is 2 + random(4).
        const int fragments = type.iMinFragment + player.random(type.iMaxFragment - type.iMinFragment + 1);
        add(player, land, end, Ends, fragments,
            {i32{static_cast<int>(EM_ResourceType::CardFragment)}, land.hero});
        // Once begun is 0 the patrol is not closed again, and isAward keeps land and hero busy
        // until take.
        land.begun = 0;
        land.isRiot = 0;
        land.isAward = 1;
        land.hours = land.hours + type.iTime;
        tell(player, land);
    }
}

// Rivals are always on their way, with the heroes whom they have. The third land of each day is in uproar.
std::vector<PatrolLandMsg> landsOfRival(Player& player, std::int64_t id) {
    constexpr int kType = 13, kRound = 12 * 3600;
    auto& rival = *player.realm.findById(id);
    // There must be at least one hero, as the index below is taken modulo their number.
    const auto heroes = rival[kHeroes];
    std::vector<PatrolLandMsg> lands;
    // Level 30 gives four lands, and from level 60 on there are six.
    for (int number = 0; number < std::min(2 + rival.level() / 15, 6); ++number) {
        // Each land is somewhere in a round of 12 hours, shifted by the id and by 40 minutes for
        // each land. When a round is over, the next one begins at once.
        const int since = (player.realm.now() + static_cast<int>(id % 97) * 600 + number * 2400) % kRound;
        // Day, id and land decide this, so each call on the same day agrees. The key for riots
        // already ended is the last five digits of the id and one digit for the land: 1234567 and
        // land 3 give 345673. help must build the same key.
        const bool isRiot = (player.realm.today() + static_cast<int>(id) + number) % 3 == 0 &&
                            !player[kHelpedRivals].find(static_cast<int>(id % 100'000) * 10 + number + 1);
        lands.push_back({{number + 1},
                         {number % 3},
                         {40 - 5 * number},
                         heroes.begin()[static_cast<std::size_t>(number + 1) % heroes.size()].m_iTempleteId,
                         {kType},
                         {player.realm.now() - since},
                         {isRiot},
                         {}});
    }
    return lands;
}

// Somebody's lands as they are by now, also when he is away.
std::vector<PatrolLandMsg> landsOf(Player& player, Player& owner) {
    if (isRival(owner.id())) return landsOfRival(player, owner.id());
    patrol(owner);
    std::vector<PatrolLandMsg> lands;
    for (const auto& land : owner[kLands]) lands.push_back(told(land));
    return lands;
}

void list(Player& player, i64 of) {
    // An id of 0 asks for his own.
    const std::int64_t id = of ? std::int64_t{of} : player.id();
    auto* owner = player.realm.findById(id);
    if (!owner) refuse(eOR_ParamErr);
    introduce(player, *owner);
    player.tell(SC_PatrolInit, id, listOf(landsOf(player, *owner)));
}

void tellEvents(Player& player, i64 of, int land, u8 known) {
    const std::int64_t id = of ? std::int64_t{of} : player.id();
    auto* owner = player.realm.findById(id);
    if (!owner) refuse(eOR_ParamErr);
    std::vector<PatrolEventMsg> events;
    if (isRival(id)) {
        // A rival's land has just one event, its beginning, for a client that knows none yet.
        for (const auto& each : landsOfRival(player, id))
            if (each.landId == land && !known)
                events.push_back({{}, {static_cast<std::uint32_t>(each.beginTime)}, {Begins}, {}, {}});
    } else {
        patrol(*owner);
        events = eventsOf(*owner, land, known);
    }
    player.tell(SC_PatrolEvent, id, land, listOf(events));
}
void tellAllEvents(Player& player, i64 /*always0*/, const std::array<u8, 6>& known) {
    patrol(player);
    // The ids of the lands have to be from 1 to 6, as each has its place in known.
    for (const auto& land : player[kLands])
        player.tell(SC_PatrolEvent, player.id(), int{land.iId},
                    listOf(eventsOf(player, land.iId, known.at(static_cast<std::size_t>(land.iId - 1)))));
}

void conquer(Player& player, int id) {
    const auto row = tables::m_PatrolLandSC.f_GetSC(id);
    if (!row || player[kLands].find(id)) refuse(eOR_ParamErr);
    if (!player.isOpen(EM_SysOpenLevel::PatrolLevel) ||
        (row->iUnlock > 0 && !player[kLands].find(row->iUnlock)))
        refuse(eOR_LevelLimit);
    // A defeat is told as well, but only a win brings the award and the land.
    const bool isWin = fight(player, monsters(row->iMonster)).isWin;
    player.tell(SC_PatrolChallengeRet, static_cast<std::int8_t>(isWin));
    if (!isWin) return;
    player.give(thingsIn(row->szPassAward));
    tell(player, player[kLands].add({.iId = {id},
                                     .skill = {},
                                     .hours = {},
                                     .hero = {},
                                     .type = {},
                                     .begun = {},
                                     .isRiot = {},
                                     .isAward = {}}));
}

void begin(Player& player, int id, int hero, int typeId) {
    auto& land = player.get(kLands, id, eOR_LevelLimit);
    const auto type = tables::m_PatrolTypeSC.f_GetSC(typeId);
    // The hero is given by his kind, not by the id of his record.
    const auto isHim = [=](const CardPoolDT& each) { return each.m_iTempleteId == hero; };
    if (!type || hero == player.hero().m_iTempleteId || !std::ranges::count_if(player[kHeroes], isHim))
        refuse(eOR_ParamErr);
    if (player.vipLevel() < type->iNeedVip) refuse(eOR_LevelLimit);
    // Neither the land nor the hero may be on patrol or have an award waiting. Otherwise the new
    // events would join a log that is not paid out yet.
    for (const auto& each : player[kLands])
        if ((each.begun || each.isAward) && (each.iId == id || each.hero == hero)) refuse(eOR_TimesLimit);
    player.pay(EM_ResourceType::Money, type->iCoinId, type->iCoinNum);
    land.hero = hero;
    land.type = typeId;
    land.begun = player.realm.now();
    // patrol counts this as event 0. Without it, the first event would be met at the very start.
    add(player, land, land.begun, Begins);
    player.did<EM_DailyTaskCondition::Patrol>();
    tell(player, land);
}

void take(Player& player, int id) {
    constexpr int kVigor = 2;  // for each friend who has helped
    // A patrol whose time has run out by now is closed first, so its award can be taken at once.
    patrol(player);
    auto& land = player.get(kLands, id, eOR_ParamErr);
    if (!land.isAward) refuse(eOR_NotAllowBuyCond);
    for (const auto& event : eventsOf(player, id))
        if (event.eventId == GameConst::PatrolEventPacify)
            player.give(EM_ResourceType::Money, eUserAttr_Vigor, kVigor);
        else if (event.awardNum)
            player.give(static_cast<EM_ResourceType>(int{event.uParam[0]}), event.uParam[1], event.awardNum);
    land.isAward = 0;
    // It goes backwards because a removal moves other records. With the log empty, the next patrol
    // counts from 0 again.
    const auto events = player[kEvents];
    for (auto i = events.size(); i-- > 0;)
        if (events.begin()[i].iId >> 8 == id) events.remove(events.begin()[i]);
    tell(player, land);
}

void raise(Player& player, int id) {
    auto& land = player.get(kLands, id, eOR_LevelLimit);
    // Only the row right above the present level fits. At the highest level there is none, and the
    // refusal below is reached.
    for (const auto& next : tables::m_PatrolLandSkillSC.f_GetAll()) {
        if (next.iLandId != id || next.iLv != land.skill + 1) continue;
        if (land.hours < next.iNeedTime) refuse(eOR_NotAllowBuyCond);
        player.pay(eUserAttr_Sycee, next.iCostSycee);
        land.skill = next.iLv;
        return tell(player, land);
    }
    refuse(eOR_TimesLimit);
}

// ---- Friends

void help(Player& player, i64 friendId, int id) {
    constexpr int kThanks = 5;
    auto& helps = player[kHelps];
    if (!player[kFriends].find(friendId)) refuse(eOR_ParamErr);
    if (helps >= PatrolPool::m_iPacifyTimesLimit) refuse(eOR_TimesLimit);
    if (isRival(friendId)) {
        const auto lands = landsOfRival(player, friendId);
        const auto land = std::ranges::find(lands, id, &PatrolLandMsg::landId);
        if (land == lands.end() || !land->isRiot) refuse(eOR_NotAllowBuyCond);
        // A rival's riot is computed, so this key is the only trace of the help. The lands
        // computed next already show calm.
        player.takeOnce(kHelpedRivals, static_cast<int>(friendId % 100'000) * 10 + id);
        player.tell(SC_PatrolInit, friendId, listOf(landsOfRival(player, friendId)));
    } else {
        auto* other = player.realm.findById(friendId);
        auto* land = other && friendId != player.id() ? (*other)[kLands].find(id) : nullptr;
        if (!land || !land->isRiot) refuse(eOR_NotAllowBuyCond);
        // The event goes into the friend's log, and take gives him vigor for it.
        calm(*other, *land, player.realm.now(), player.id());
        tell(*other, *land);
        player.tell(SC_PatrolInit, friendId, 1, told(*land));
    }
    helps = helps + 1;
    player.give(EM_ResourceType::Money, eUserAttr_Sycee, kThanks);
    player.did<EM_DailyTaskCondition::HelpAgainstRiot>();
}

void tellFriends(Player& player) {
    std::vector<FriendPatrolMsg> friends;
    for (const auto& [id] : player[kFriends]) {
        auto* other = player.realm.findById(id);
        if (!other) continue;
        introduce(player, *other);
        // This also brings the friend's lands up to date, so the counts hold for now and not for
        // his last visit.
        const auto lands = landsOf(player, *other);
        const auto count = [&](auto test) {
            return static_cast<std::uint8_t>(std::ranges::count_if(lands, test));
        };
        friends.push_back({id,
                           {static_cast<std::uint8_t>(lands.size())},
                           {count([](const PatrolLandMsg& land) { return land.beginTime > 0; })},
                           {count([](const PatrolLandMsg& land) { return land.isRiot > 0; })}});
    }
    player.tell(RC_FriendsPatrol, 0, 0, listOf(friends));
}

// Two lands are his: from one a hero has just come back, and in the other one the last patrol took sycee.
void beginFarAhead(Player& player) {
    constexpr int kHero = 1205, kType = 11, kLongAgo = 5 * 3600, kLast = 1312, kForSycee = 21;
    player[kLands].add({{1}, {}, {30}, {kHero}, {kType}, {player.realm.now() - kLongAgo}, {}, {}});
    player[kLands].add({{2}, {}, {6}, {kLast}, {kForSycee}, {}, {}, {}});
    // begin is not called here, so the event that patrol counts from is added by hand.
    add(player, *player[kLands].begin(), player.realm.now() - kLongAgo, Begins);
}

const Feature patrols{{CS_PatrolInit, list},           {CS_PatrolChallenge, conquer},
                      {CS_PatrolEvent, tellEvents},    {CS_PatrolEventEx, tellAllEvents},
                      {CS_PatrolBegin, begin},         {CS_PatrolAward, take},
                      {CS_PatrolUpgrade, raise},       {CS_PatrolPacify, help},
                      {CR_FriendsPatrol, tellFriends}, {TimePasses, patrol},
                      {SampleMade, beginFarAhead}};
}  // namespace
