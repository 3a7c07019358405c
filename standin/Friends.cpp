/*
 * Keeps who a player's friends are, who has applied to him, whom he has blocked and which gifts of
 * vigor wait for him. An application goes through applyTo into the other's list, and reply turns
 * it into a friendship that stands on both players' lists. Checks come first and end a request by
 * refuse, from which no call returns. Rivals answer at once through the same functions with the
 * roles swapped, and once a day meetOthers lets them act by themselves.
 */
#include "standin/Friends.h"

#include "core/data/GameConst.h"
#include "framework/util/BaseTools.h"
#include "social/FriendPool.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/TaskTables.h"

// Friends, those who want to be, and those whom a player doesn't want to hear. Rivals are glad about
// everybody.
namespace {
enum Change { Listed, Gained, Changed, Removed };
// What the history shows of a gift. Given is told to the giver alone, while a stored gift begins
// as Waiting and ends as Accepted.
enum Vigor : std::uint8_t { Given, Waiting, Accepted = 3 };

const KeptList<Acquaintance> kApplicants{"friendApplicants"};
const KeptList<Taken> kGiven{"vigorGiven", 0, 0, Kept::ForTheDay};
const KeptRecord<i32> kAccepted{"vigorAccepted", 0, Kept::ForTheDay};
// Of today, but its receiver may not have been here since yesterday.
struct Gift {
    i64 iId;  // who gave it
    i32 time;
    u8 state;
};
const KeptList<Gift> kGifts{"vigorGifts"};

// Old gifts are thrown out whenever the list is asked for, so that callers see today's alone. What
// comes back leads to the stored entries, and acceptVigor marks them through it.
Records<Gift> giftsOf(Player& player) {
    const auto gifts = player[kGifts];
    const auto isOld = [&](const Gift& gift) {
        return BaseTools::f_GetTotalDaysByTime(gift.time) != player.realm.today();
    };
    // The search begins anew after every removal, since removing may move the entries that the
    // last search went over.
    for (Gift* old; (old = std::ranges::find_if(gifts, isOld)) != gifts.end();) gifts.remove(*old);
    return gifts;
}

void forget(Player& player, const KeptList<Acquaintance>& list, std::int64_t id, int command) {
    const auto* known = player[list].find(id);
    if (!known) return;
    player[list].remove(*known);
    player.tell(command, int{Removed}, 1, id);
}

// Of some nobody may be left.
std::vector<Player*> peopleOn(Player& player, const KeptList<Acquaintance>& list) {
    std::vector<Player*> people;
    for (const auto& [id] : player[list])
        if (auto* other = player.realm.findById(id)) people.push_back(other);
    return people;
}

void tellAll(Player& player, const KeptList<Acquaintance>& list, int command) {
    std::vector<i64> ids;
    for (auto* other : peopleOn(player, list)) {
        introduce(player, *other);
        ids.push_back({other->id()});
    }
    player.tell(command, int{Listed}, listOf(ids));
}
void tellApplicants(Player& player) { tellAll(player, kApplicants, RC_InitFriendApply); }
void tellBlacklist(Player& player) { tellAll(player, kBlacklist, RC_InitBlack); }

void tellFriends(Player& player) {
    const auto friends = peopleOn(player, kFriends);
    // The count comes from those found and not from kFriends, or else it would promise more
    // entries than follow when somebody is gone.
    CreateSocketBuf body(int{Listed}, static_cast<int>(friends.size()));
    for (auto* other : friends) {
        body.f_Add(other->id());
        body.f_Add(viewOf(*other));
        body.f_Add(extraOf(*other));
    }
    player.tell(RC_InitFriend, body);
}

bool isFull(Player& player) { return player[kFriends].size() >= GameConst::FriendMaxNum; }

void mayBeFriends(Player& player, Player& other) {
    if (player[kBlacklist].find(other.id())) refuse(eOR_PeerInBlack);
    if (other[kBlacklist].find(player.id())) refuse(eOR_InPeerBlack);
    if (isFull(player) || isFull(other)) refuse(eOR_FriendListIsFull);
}

// Writes one side only, so callers run it once for each of the two. An entry that is there already
// stays single and isn't told again.
void befriend(Player& player, Player& other) {
    if (player[kFriends].find(other.id())) return;
    player[kFriends].add({other.id()});
    player.tell(RC_InitFriend, int{Gained}, 1, other.id(), viewOf(other), extraOf(other));
}

// The player decides here, and id is who applied. Everything that may refuse stands before forget,
// so an application that can't be accepted because a list is full stays and can be answered later.
void reply(Player& player, i64 id, u8 accepts) {
    auto& other = findOther(player, id);
    if (!player[kApplicants].find(id)) refuse(eOR_UserNotFound);
    if (accepts) mayBeFriends(player, other);
    forget(player, kApplicants, id, RC_InitFriendApply);
    other.tell(CR_ReplyFriend, player.id(), accepts);
    if (!accepts) return;
    befriend(player, other);
    befriend(other, player);
}

void applyTo(Player& player, Player& other) {
    if (player[kFriends].find(other.id()) || other[kApplicants].find(player.id())) return;
    mayBeFriends(player, other);
    // Whoever applies to somebody who has applied to him accepts by that, and no second
    // application is made.
    if (player[kApplicants].find(other.id())) return reply(player, {other.id()}, {true});
    other[kApplicants].add({player.id()});
    introduce(other, player);
    other.tell(RC_InitFriendApply, int{Gained}, 1, player.id());
    // Needs the application added above, for reply refuses without one. The player thus gets an
    // answer and a new friend within the same request.
    if (isRival(other.id())) reply(other, {player.id()}, {true});
}
void apply(Player& player, i64 id) { applyTo(player, findOther(player, id)); }
void applyByName(Player& player, const Text<28>& name) {
    auto* other = player.realm.findByName(name);
    apply(player, {other ? other->id() : 0});
}

// Either side is looked at by itself, so this also works where only one of them lists the other,
// or neither.
void part(Player& player, i64 id) {
    auto& other = findOther(player, id);
    for (const auto& [one, from] : {std::pair(&player, &other), std::pair(&other, &player)})
        if (const auto* known = (*one)[kFriends].find(from->id())) {
            (*one)[kFriends].remove(*known);
            one->tell(RC_RemoveFriend, from->id());
        }
}

// Friendship and application go before the entry is made. What the player himself has sent to the
// other may stay there, but mayBeFriends looks into both blacklists and refuses to accept it.
void block(Player& player, i64 id) {
    auto& other = findOther(player, id);
    if (player[kBlacklist].find(id)) return;
    part(player, id);
    forget(player, kApplicants, id, RC_InitFriendApply);
    player[kBlacklist].add({id});
    introduce(player, other);
    player.tell(RC_InitBlack, int{Gained}, 1, id);
}
void unblock(Player& player, i64 id) { forget(player, kBlacklist, id, RC_InitBlack); }

// Those who are here, and then rivals.
void recommend(Player& player) {
    std::array<i64, 10> found{};
    std::size_t count = 0;
    const auto add = [&](Player& other) {
        const auto id = other.id();
        const bool isKnown = id == player.id() || player[kFriends].find(id) || player[kBlacklist].find(id) ||
                             std::ranges::find(found, id) != found.end();
        if (isKnown || other.name().empty() || count == found.size()) return;
        found[count++] = id;
        introduce(player, other);
    };
    for (auto& [_, other] : player.realm.players) add(other);
    while (count < found.size()) add(meetRival(player));
    player.tell(RC_RecomFriend, found);
}

void tellGift(Player& player, Change change, Vigor state, std::int64_t id) {
    player.tell(RC_VigorHistory, int{change}, 1, FriendVigorMsg{{state}, {id}, {player.realm.now()}});
}

void give(Player& player, Player& other) {
    other[kGifts].add({{player.id()}, {player.realm.now()}, {Waiting}});
    tellGift(other, Gained, Waiting, player.id());
}

void sendVigor(Player& player, i64 id) {
    auto& other = findOther(player, id);
    if (!player[kFriends].find(id)) refuse(eOR_UserNotFound);
    player.takeOnce(kGiven, static_cast<int>(id));
    player.did<EM_DailyTaskCondition::SendVigor2Friend>();
    tellGift(player, Gained, Given, id);
    give(player, other);
    // A rival returns the gift at once, unless one of his is on today's list, where accepted ones
    // count too.
    if (isRival(id) && !giftsOf(player).find(id)) give(other, player);
}

// With 0 for from, all waiting gifts are taken until the day's limit is reached. Each is worth one
// vigor: when 3 were accepted before and 2 are taken now, the count becomes 5 and the player gets
// 2.
void acceptVigor(Player& player, i64 from) {
    if (player.money(eUserAttr_Vigor) >= GameConst::VigorEcoverLimit) refuse(eOR_ResLimit);
    auto& accepted = player[kAccepted];
    const int before = accepted;
    for (auto& gift : giftsOf(player)) {
        if (gift.state != Waiting || (from && gift.iId != from)) continue;
        if (accepted == GameConst::RecvVigorMaxNum) break;
        accepted = accepted + 1;
        gift.state = Accepted;
        tellGift(player, Changed, Accepted, gift.iId);
    }
    if (accepted == before) refuse(eOR_TimesLimit);
    player.give(EM_ResourceType::Money, eUserAttr_Vigor, accepted - before);
    player.tell(RC_RelationUser, accepted);
}

void tellVigor(Player& player) {
    std::vector<FriendVigorMsg> all;
    for (const auto& [id, time, state] : giftsOf(player)) all.push_back({state, id, time});
    for (const auto& [id] : player[kGiven]) all.push_back({{Given}, {id}, {player.realm.now()}});
    player.tell(RC_VigorHistory, int{Listed}, listOf(all));
    player.tell(RC_RelationUser, player[kAccepted]);
}

// Each day some friends think of him by themselves, and somebody as strong as he would like to be one.
const KeptRecord<u8> kMet{"friendsDay", 0, Kept::ForTheDay};
void meetOthers(Player& player) {
    constexpr int kAround = 20;
    constexpr std::size_t kMostWaiting = 5;
    auto& realm = player.realm;
    // The level is asked first, so that the day isn't used up by a player who is too low and rises
    // later on the same day. The exchange marks the day and lets the rest run once.
    if (player.level() < GameConst::ChatLevel || std::exchange(player[kMet], u8{1})) return;
    for (const auto& [id] : player[kFriends])
        if (isRival(id) && !hasLeft(id) && player.random(2) && !giftsOf(player).find(id))
            give(*realm.findById(id), player);
    const int place = std::min(firstRival(realm, player.level()) + player.random(kAround), kRivals);
    const auto id = rivalAt(realm, place);
    const bool isKnown =
        player[kFriends].find(id) || player[kApplicants].find(id) || player[kBlacklist].find(id);
    if (!isKnown && !hasLeft(id) && !isFull(player) && player[kApplicants].size() < kMostWaiting)
        applyTo(*realm.findById(id), player);
}

// Fills the lists of a sample player: friends from 101 in steps of 5 up to 136, of whom the first,
// fourth and seventh have sent gifts, and applicants 150, 157 and 164. The rivals' own lists
// aren't touched.
void meetSome(Player& player) {
    constexpr int kFriendsFrom = 101, kApplicantsFrom = 150, kTroublemaker = 200;
    for (int i = 0; i < 8; ++i) {
        const auto id = rivalId(kFriendsFrom + i * 5);
        player[kFriends].add({id});
        if (i % 3 == 0) player[kGifts].add({{id}, {player.realm.now() - 600 * (i + 1)}, {Waiting}});
        if (i < 3) player[kApplicants].add({rivalId(kApplicantsFrom + i * 7)});
    }
    player[kBlacklist].add({rivalId(kTroublemaker)});
}

const Feature friends{{SampleMade, meetSome},
                      {TimePasses, meetOthers},
                      {CR_InitFriend, tellFriends},
                      {CR_InitFriendApply, tellApplicants},
                      {CR_InitBlack, tellBlacklist},
                      {CR_RecomFriend, recommend},
                      {CR_ApplyFriend, apply},
                      {CR_ApplyFriendByName, applyByName},
                      {CR_ReplyFriend, reply},
                      {CR_RemoveFriend, part},
                      {CR_Black, block},
                      {CR_Disblack, unblock},
                      {CR_SendVigor, sendVigor},
                      {CR_RecvVigor, acceptVigor},
                      {CR_VigorHistory, tellVigor}};
}  // namespace

// A player without a name counts as nobody. Since refuse doesn't return, callers may use the
// result without a check.
Player& findOther(Player& player, std::int64_t id) {
    auto* other = player.realm.findById(id);
    if (!other || other == &player || other->name().empty()) refuse(eOR_UserNotFound);
    return *other;
}
