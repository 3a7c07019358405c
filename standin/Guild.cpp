/*
 * Runs the guilds from founding to dissolution. Guilds, members and applications are lists in the
 * realm's commons, while each played member also carries his guild and post in his own
 * kGuildPlace; assign and release change both together, and other code should go through them.
 * Requests check rights by guildOf and memberBelow, change the lists, and then tell the played
 * members. As time passes, decide answers for guilds without a played officer, and passTime sends
 * rivals to apply to guilds of players. A guild needs a chief throughout, for chiefOf counts on
 * finding one.
 */
#include "standin/Guild.h"

#include "framework/util/BaseTools.h"
#include "guild/LegionConst.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/GuildTables.h"

// The guilds: who founds them, who comes in, and what members may do to each other.
namespace {
enum Change { Listed, Gained, Changed, Removed };

// One player may have several of these, one for each guild he asks, so iId alone doesn't single
// out an application.
struct Application {
    i64 iId;  // who wants to come in
    i64 guild;
    i32 since;
};
const KeptList<Application> kApplications{"guildApplications"};

// Only who is played keeps anything.
Player* playedBy(Realm& realm, std::int64_t id) { return isRival(id) ? nullptr : realm.findById(id); }
// The id must belong to somebody, as it is followed without a check.
void introduce(Player& to, std::int64_t id) { introduce(to, *to.realm.findById(id)); }

// A level that the table doesn't know counts as full, so nobody gets into such a guild.
bool isFull(Realm& realm, const Guild& guild) {
    const auto level = tables::m_LegionLevelSC.f_GetSC(guild.level);
    return !level || std::ssize(membersOf(realm, guild.iId)) >= level->iCountMax;
}
// Where nobody who is played decides, people do: they take whoever is strong enough for their guild.
int leastLevel(int guildLevel) { return (guildLevel - 1) * 12; }
// A guild of level 1 takes everybody while it has room, and one of level 3 asks for level 24.
bool wouldTake(Player& player, const Guild& guild) {
    return player.level() >= leastLevel(guild.level) && !isFull(player.realm, guild);
}

// Lists of guilds and of players are told alike.
void tellIds(Player& player, int command, Change change, const std::vector<i64>& ids) {
    player.tell(command, 0, 0, int{change}, listOf(ids));
}
// The member is taken by value, because today's contribution is worked out for the message and
// must not end up in the stored entry.
void tellMember(Player& player, LegionMemberPoolDT member) {
    member.m_iTodayContri = givenToday(player.realm, member.iId);
    player.tell(RC_UserLegion, member);
}
void tellAllOfGuild(Realm& realm, const Guild& guild) {
    for (auto* player : playersOf(realm, guild.iId)) tellOfGuild(*player, guild);
}

// Posts count downwards in rank: the smaller number is the higher post. So this leaves the chief
// and the deputies, and of them those who are played. An empty result means that decide has to
// answer applications.
std::vector<Player*> officersOf(Realm& realm, std::int64_t guild) {
    auto players = playersOf(realm, guild);
    std::erase_if(players, [](Player* player) { return (*player)[kGuildPlace].pos > eLegionPos_Deputy; });
    return players;
}

// Both who asks and who decides hear of it.
void apply(Realm& realm, std::int64_t id, std::int64_t guild) {
    // Nothing is checked here, neither room nor duplicates. That is up to the callers, askIn and
    // passTime.
    realm.commons()[kApplications].add({{id}, {guild}, {realm.now()}});
    if (auto* player = playedBy(realm, id)) tellIds(*player, SC_LegionApplyList, Gained, {{guild}});
    for (auto* officer : officersOf(realm, guild)) {
        introduce(*officer, id);
        tellIds(*officer, RC_LegionApplicantList, Gained, {{id}});
    }
}
// Removes the applications for which isOne holds, and tells the applicant and the officers of
// each. The count lets callers notice that there was nothing to remove, which takeBack and respond
// answer with a refusal.
template <class F>
int removeApplications(Realm& realm, F isOne) {
    int removed = 0;
    const auto applications = realm.commons()[kApplications];
    // From the back, so that a removal doesn't shift the entries still to be looked at.
    for (auto at = applications.size(); at-- > 0;) {
        // A copy, because the entry is gone by the time the others are told of it.
        const auto gone = applications.begin()[at];
        if (!isOne(gone)) continue;
        ++removed;
        applications.remove(applications.begin()[at]);
        if (auto* player = playedBy(realm, gone.iId))
            tellIds(*player, SC_LegionApplyList, Removed, {gone.guild});
        for (auto* officer : officersOf(realm, gone.guild))
            tellIds(*officer, RC_LegionApplicantList, Removed, {gone.iId});
    }
    return removed;
}

// Somebody comes into a guild, or has another post there from now on.
void assign(Realm& realm, std::int64_t id, const Guild& guild, EM_LegionPos post) {
    // The id must be in no guild yet or in this very one, for an existing entry gets a new post
    // but keeps its legionId. Room isn't checked either.
    const auto members = realm.commons()[kGuildMembers];
    const bool isNew = !members.find(id);
    auto& member = isNew ? members.add({{id}, guild.iId, {}, {}, {}}) : *members.find(id);
    member.m_iLegionPostion = static_cast<std::uint8_t>(post);
    if (auto* player = playedBy(realm, id)) {
        auto& place = (*player)[kGuildPlace];
        place.legionId = guild.iId;
        place.pos = member.m_iLegionPostion;
        // Only on coming in. A new post leaves the time alone.
        if (isNew) place.ioTime = realm.now();
        (*player)[kGuildSkills][GuildSkills::kHelp] = 1;
    }
    // Whoever has found a guild no longer waits for others, so all his applications go, wherever
    // they were sent.
    if (isNew) removeApplications(realm, [=](const Application& each) { return each.iId == id; });
    // By now the newcomer's own kGuildPlace is set, so he is among those told. He gets the guild
    // and his entry, but not the message that he himself was gained.
    for (auto* player : playersOf(realm, guild.iId)) {
        introduce(*player, id);
        tellMember(*player, member);
        if (isNew && player->id() != id) tellIds(*player, RC_LegionMemInit, Gained, {{id}});
    }
    tellAllOfGuild(realm, guild);
}

// Takes somebody out of the lists without telling anybody. He must be a member, as the entry is
// used unchecked. The new ioTime starts the wait that checkMayEnter asks for before the next
// guild.
void release(Realm& realm, std::int64_t id) {
    const auto members = realm.commons()[kGuildMembers];
    members.remove(*members.find(id));
    auto* player = playedBy(realm, id);
    if (!player) return;
    auto& place = (*player)[kGuildPlace];
    place.legionId = 0;
    place.pos = eLegionPos_None;
    place.ioTime = realm.now();
    (*player)[kGuildSkills][GuildSkills::kHelp] = 0;
}
void letGo(Realm& realm, std::int64_t id) {
    // Has to be looked up before release, after which the id no longer leads to a guild.
    const auto& guild = *guildOf(realm, id);
    release(realm, id);
    // Goes to those who remain. The one who left isn't reached, since his legionId is 0 already.
    for (auto* player : playersOf(realm, guild.iId)) tellIds(*player, RC_LegionMemInit, Removed, {{id}});
    tellAllOfGuild(realm, guild);
}

// One over whom his post allows the player to decide.
std::int64_t memberBelow(Player& player, std::int64_t id, EM_LegionPos post) {
    // The guild is checked along with the player's right, so an id from another guild is refused
    // like an unknown one. An equal post isn't below: a deputy can't decide over another deputy,
    // and nobody over himself.
    const auto& guild = guildOf(player, post);
    const auto* member = player.realm.commons()[kGuildMembers].find(id);
    if (!member || member->legionId != guild.iId) refuse(eOR_UserNotFound);
    if (member->m_iLegionPostion <= player[kGuildPlace].pos) refuse(eOR_LegionRankLimit);
    return id;
}

// All texts of a guild are told as one, joined by that sign.
void check(std::string_view text, int least, int most) {
    // Lengths are in bytes and not in letters. In UTF-8 the word "Đào" has 3 letters but counts as
    // 5.
    if (std::ssize(text) < least || std::ssize(text) > most || text.find('#') != text.npos)
        refuse(eOR_ParamErr);
}

// The wait counts from the last time he came in or left, and has to be exceeded: exactly
// LEGION_JOIN_AGAIN_TIME_DIS is still too early.
void checkMayEnter(Player& player) {
    const auto& place = player[kGuildPlace];
    if (place.legionId) refuse(eOR_LegionAlreadyIn);
    if (!player.isOpen(EM_SysOpenLevel::LegionLevel)) refuse(eOR_LevelLimit);
    if (player.realm.now() - place.ioTime <= LegionConst::LEGION_JOIN_AGAIN_TIME_DIS)
        refuse(eOR_LegionApplyOvertime);
}

void tellOwn(Player& player) { player.tell(SC_UserLegionInit, player[kGuildPlace]); }

void tellApplications(Player& player) {
    std::vector<i64> guilds;
    for (const auto& each : player.realm.commons()[kApplications])
        if (each.iId == player.id()) guilds.push_back(each.guild);
    tellIds(player, SC_LegionApplyList, Listed, guilds);
}
// The same list as in tellApplications, seen from the guild's side. guildOf turns away those below
// a deputy.
void tellApplicants(Player& player) {
    const auto& guild = guildOf(player, eLegionPos_Deputy);
    std::vector<i64> ids;
    for (const auto& each : player.realm.commons()[kApplications]) {
        if (each.guild != guild.iId) continue;
        ids.push_back(each.iId);
        introduce(player, each.iId);
    }
    tellIds(player, RC_LegionApplicantList, Listed, ids);
}
void tellMembers(Player& player) {
    std::vector<i64> ids;
    for (const auto& member : membersOf(player.realm, guildOf(player).iId)) {
        ids.push_back(member.iId);
        introduce(player, member.iId);
        tellMember(player, member);
    }
    tellIds(player, RC_LegionMemInit, Listed, ids);
}

// Page 0 is the player's own guild, and the others begin with 1. With 14 guilds, page 1 tells of
// ten, page 2 of the remaining four, and page 3 of none.
void tellGuilds(Player& player, int page) {
    constexpr int kOwn = 0, kPerPage = 10;
    if (page == kOwn) return tellOfGuild(player, guildOf(player));
    const auto all = player.realm.commons()[kGuilds];
    // A copy, for the partition below must not change the order of the stored guilds. Those that
    // would take him move to the front, and within both groups the order stays.
    std::vector<Guild> guilds(all.begin(), all.end());
    std::ranges::stable_partition(guilds, [&](const Guild& guild) { return wouldTake(player, guild); });
    for (int at = 0; const auto& guild : guilds)
        if (at++ / kPerPage == page - 1) tellOfGuild(player, guild);
}
// The name has to match byte for byte. The pointer leads into the stored list, so it shouldn't be
// kept across a change of the guilds.
const Guild* findByName(Realm& realm, std::string_view name) {
    const auto guilds = realm.commons()[kGuilds];
    const auto found = std::ranges::find_if(guilds, [=](const Guild& guild) { return guild.name == name; });
    return found == guilds.end() ? nullptr : found;
}
void search(Player& player, const Text<20>& name) {
    const auto* found = findByName(player.realm, name);
    if (!found) refuse(eOR_LegionNotFound);
    tellOfGuild(player, *found, RC_LegionSearchByName);
}

void found(Player& player, u8 icon, u8 /*frame*/, const Text<20>& name) {
    const auto guilds = player.realm.commons()[kGuilds];
    checkMayEnter(player);
    check(name, LegionConst::LEGION_NAME_BYTE_MIN_NUM, LegionConst::LEGION_NAME_BYTE_MAX_NUM);
    if (!std::ranges::count(LegionConst::LEGION_ICON_LIST, int{icon})) refuse(eOR_ParamErr);
    if (findByName(player.realm, name)) refuse(eOR_LegionDuplicateName);
    if (player.vipLevel() < LegionConst::LEGION_CREATE_VIPLV) refuse(eOR_VipLimit);
    // Paid after the checks above, so that a bad name or icon costs nothing.
    player.pay(eUserAttr_Sycee, LegionConst::LEGION_CREATE_COST);
    const i64 id = player.realm.commons().nextId(kGuilds);
    const auto& guild =
        guilds.add({.iId = id, .founded = {player.realm.now()}, .icon = icon, .level = {1}, .name = name});
    // The guild must be stored before this. assign enters the chief first and tells of the guild
    // afterwards, which already needs him.
    assign(player.realm, player.id(), guild, eLegionPos_Chief);
}

void askIn(Player& player, i64 id) {
    auto& realm = player.realm;
    checkMayEnter(player);
    const auto* guild = realm.commons()[kGuilds].find(id);
    if (!guild) refuse(eOR_LegionNotFound);
    if (isFull(realm, *guild)) refuse(eOR_LegionNoMore);
    // The level counts only where no officer is played. Otherwise anybody may ask, and the
    // officers decide.
    if (player.level() < leastLevel(guild->level) && officersOf(realm, id).empty()) refuse(eOR_LevelLimit);
    int sent = 0;
    // One pass does both: it refuses a second application to the same guild and counts those sent
    // to others for the limit below.
    for (const auto& each : realm.commons()[kApplications]) {
        if (each.iId != player.id()) continue;
        if (each.guild == id) refuse(eOR_ParamErr);
        ++sent;
    }
    if (sent >= LegionConst::LEGION_SELF_APPLY_MAX_NUM) refuse(eOR_LegionNoMoreApply);
    apply(realm, player.id(), id);
}
void takeBack(Player& player, i64 guild) {
    const auto isIt = [&](const Application& each) { return each.iId == player.id() && each.guild == guild; };
    if (!removeApplications(player.realm, isIt)) refuse(eOR_LegionNotFound);
}

// Order matters: a guild that is full refuses before the application is removed, so it can still
// be accepted when there is room. The removal in turn comes before assign and proves that he
// really applied, so an officer can't bring in somebody who didn't ask.
void respond(Player& player, i64 id, u8 isAccepted) {
    auto& realm = player.realm;
    const auto& guild = guildOf(player, eLegionPos_Deputy);
    if (guildOf(realm, id)) refuse(eOR_LegionAlreadyIn);
    if (isAccepted && isFull(realm, guild)) refuse(eOR_LegionNoMore);
    const auto isIt = [&](const Application& each) { return each.iId == id && each.guild == guild.iId; };
    if (!removeApplications(realm, isIt)) refuse(eOR_LegionApplyOvertime);
    if (isAccepted) assign(realm, id, guild, eLegionPos_Member);
}

void kickOut(Player& player, i64 id) { letGo(player.realm, memberBelow(player, id, eLegionPos_Deputy)); }

void quit(Player& player) {
    // Called for its refusal alone, when the player has no guild.
    guildOf(player);
    // A chief has to hand over first, or dissolve the guild, because the others would be left
    // without one.
    if (player[kGuildPlace].pos == eLegionPos_Chief) refuse(eOR_LegionRankLimit);
    letGo(player.realm, player.id());
}

// The id and the members are copied at the start, since both lists shrink on the way. Applications
// go while the officers still belong to the guild and can be told, and the guild itself goes last.
void dissolve(Player& player) {
    auto& realm = player.realm;
    const std::int64_t id = guildOf(player, eLegionPos_Chief).iId;
    const auto members = membersOf(realm, id);
    if (std::ssize(members) > LegionConst::LEGION_DISSOLVE_MEMBER_LIMIT) refuse(eOR_ParamErr);
    if (isInBattle(realm, id)) refuse(eOR_LegionInBattle);
    removeApplications(realm, [=](const Application& each) { return each.guild == id; });
    for (const auto& member : members) release(realm, member.iId);
    realm.commons()[kGuilds].remove(*realm.commons()[kGuilds].find(id));
}

void appoint(Player& player, i64 id) {
    // Called for its refusals: the player must be chief, and the other a member below him.
    memberBelow(player, id, eLegionPos_Chief);
    const auto& guild = guildOf(player);
    if (std::ranges::count(membersOf(player.realm, guild.iId), eLegionPos_Deputy,
                           &LegionMemberPoolDT::m_iLegionPostion) >= LegionConst::LEGION_DEPUTY_MAX_NUM)
        refuse(eOR_TimesLimit);
    assign(player.realm, id, guild, eLegionPos_Deputy);
}
// A member who isn't a deputy keeps his post by this, and the guild is told all the same.
void depose(Player& player, i64 id) {
    assign(player.realm, memberBelow(player, id, eLegionPos_Chief), guildOf(player), eLegionPos_Member);
}
void handOver(Player& player, i64 id) {
    const auto& guild = guildOf(player);
    // Must be asked while the player is still chief, for the first assign changes nothing about
    // his own post, but the second does.
    memberBelow(player, id, eLegionPos_Chief);
    assign(player.realm, id, guild, eLegionPos_Chief);  // first, for a guild is never without one
    assign(player.realm, player.id(), guild, eLegionPos_Member);
}
// Two chiefs stand side by side between the two assigns, so the old one's id is read beforehand;
// chiefOf would then give whichever comes first in the list.
void impeach(Player& player) {
    const auto& guild = guildOf(player);
    const std::int64_t chief = chiefOf(player.realm, guild.iId);
    // 0 means that the chief is here now. Otherwise it is the time from which his absence counts.
    const int left = extraOf(*player.realm.findById(chief)).offlineTime;
    if (!left || player.realm.now() - left <= LegionConst::LEGION_IMPEACH_TIME_DIS)
        refuse(eOR_LegionImpeachErr);
    player.pay(eUserAttr_Sycee, LegionConst::LEGION_IMPEACH_COST);
    assign(player.realm, player.id(), guild, eLegionPos_Chief);
    assign(player.realm, chief, guild, eLegionPos_Member);
}

// The pointer to a member picks which text of the guild is replaced, so notice and manifesto share
// rights, checks and telling. An empty text is refused.
template <std::size_t N>
void write(Player& player, Text<N> Guild::*words, const Text<N>& text, int most) {
    auto& guild = guildOf(player, eLegionPos_Deputy);
    check(text, 1, most);
    guild.*words = text;
    tellAllOfGuild(player.realm, guild);
}
void writeNotice(Player& player, const Text<80>& text) {
    write(player, &Guild::notice, text, LegionConst::LEGION_NOTICE_BYTE_LIMIT);
}
void writeManifesto(Player& player, const Text<40>& text) {
    write(player, &Guild::manifesto, text, LegionConst::LEGION_MANIFESTO_BYTE_LIMIT);
}

// The guilds of the sample world. The chief of the first one has been away for long, and the second one is
// full. Their members are rivals, so many from a place on.
constexpr int kAwayChief = 240, kWithoutGuild = 300;
// Rivals are dealt out by number: the first guild gets 240 to 261, and the others share 1 to 213
// in turn, so the second has 1 to 30 and the third 31 to 55. Nobody may be in two guilds, so the
// others' members must stay below 240 together, and all of them at or below kWithoutGuild, after
// which passTime looks for applicants.
void foundSampleGuilds(Player& commons) {
    struct Sample {
        std::string_view name, manifesto;  // before which stands who may come
        int level, exp, members;
    };
    static constexpr Sample kSamples[]{{"Đào Viên", "Cùng kết nghĩa!", 3, 16800, 22},
                                       {"Hổ Bôn", "Chỉ nhận cao thủ", 4, 21000, 30},
                                       {"Bạch Mã", "Trọng chữ tín", 5, 38000, 25},
                                       {"Xích Thố", "Một ngày ngàn dặm", 4, 9000, 24},
                                       {"Ngoạ Long", "Trí hơn dũng", 4, 4000, 18},
                                       {"Phụng Sồ", "Kỳ mưu diệu kế", 3, 9500, 23},
                                       {"Kinh Châu", "Đón hiền tài", 3, 5200, 22},
                                       {"Giang Đông", "Sông nước là nhà", 3, 1200, 24},
                                       {"Tây Lương", "Thiết kỵ xung phong", 2, 5100, 12},
                                       {"Hà Bắc", "", 2, 3300, 11},
                                       {"Thường Sơn", "Tân thủ cứ vào", 2, 900, 9},
                                       {"Nam Man", "Vui là chính", 1, 1500, 7},
                                       {"Ích Châu", "", 1, 600, 5},
                                       {"Tân Dã", "Mới lập, cần người!", 1, 0, 3}};
    const int now = commons.realm.now();
    int others = 0;
    for (int id = 0; const auto& [name, manifesto, level, exp, members] : kSamples) {
        ++id;
        const int least = leastLevel(level);
        // The level is put before the manifesto only when it keeps somebody out who could
        // otherwise join. A guild of level 4 asks for 36.
        const bool isForAll = least <= commons.opensAt(EM_SysOpenLevel::LegionLevel);
        commons[kGuilds].add(
            {.iId = {id},
             .founded = {now - (20 - id) * BaseTools::kDay},
             .icon = {static_cast<std::uint8_t>(LegionConst::LEGION_ICON_LIST.at(id % 8U))},
             .level = {static_cast<std::uint8_t>(level)},
             .exp = {exp},
             .tollgate = tollgateFor(id, level),
             .skills = {{{4}, {4}, {2}, {2}}},
             .name = name,
             .manifesto = isForAll ? std::string(manifesto) : fmt::format("Từ cấp {}. {}", least, manifesto),
             .notice = "Mỗi ngày nhớ hiến tế và đánh phó bản!"});
        for (int number = 0; number < members; ++number) {
            // The first of each guild becomes chief, the second deputy and the rest members, by
            // the post min(1 + number, 3). What they have contributed follows from their id and is
            // a multiple of 50 up to 4450.
            const std::int64_t member = rivalId(id == 1 ? kAwayChief + number : ++others);
            commons[kGuildMembers].add({{member},
                                        {id},
                                        {static_cast<std::uint8_t>(std::min(1 + number, 3))},
                                        {},
                                        {static_cast<int>(member * 7919 % 90) * 50}});
        }
    }
}

void decide(Realm& realm) {
    constexpr int kThinking = 20;
    const auto applications = realm.commons()[kApplications];
    // A copy, because both assign and removeApplications change the list during the loop.
    const std::vector<Application> waiting(applications.begin(), applications.end());
    for (const auto& [id, guildId, since] : waiting) {
        auto* player = playedBy(realm, id);
        const auto* guild = realm.commons()[kGuilds].find(guildId);
        // Rivals who ask a guild of players are left for its officers. The question for a guild is
        // needed although assign removes all of a newcomer's applications, for the copy may still
        // hold his second one.
        if (!player || guildOf(realm, id) || realm.now() - since < kThinking ||
            !officersOf(realm, guildId).empty())
            continue;
        // The guild is there as long as its applications are, since dissolve removes them before
        // it.
        if (wouldTake(*player, *guild))
            assign(realm, id, *guild, eLegionPos_Member);
        else
            removeApplications(
                realm, [&](const Application& each) { return each.iId == id && each.guild == guildId; });
    }
}

// Each day some others ask a guild of players to let them in, as long as there is room. Who has no answer by
// then looks elsewhere.
const KeptList<Taken> kAskedToday{"guildAskedToday", 0, 0, Kept::ForTheDay};
// Runs for every player, but asks once a day for each guild, whichever member comes first. decide
// goes ahead, as it may have just brought this player into a guild.
void passTime(Player& player) {
    constexpr int kApplicants = 4;
    auto& realm = player.realm;
    decide(realm);
    auto& place = player[kGuildPlace];
    const auto* guild = guildOf(realm, player.id());
    if (!guild && place.legionId) place = {};  // the world has begun anew
    if (!guild) return;
    const std::int64_t id = guild->iId;
    const bool isNewDay = !realm.commons()[kAskedToday].find(id), isClosed = isFull(realm, *guild);
    // This takes away rivals' applications alone. Those of players wait until somebody answers or
    // takes them back.
    if (isNewDay || isClosed)
        removeApplications(realm,
                           [=](const Application& each) { return each.guild == id && isRival(each.iId); });
    if (!isNewDay) return;
    // Marked even when the guild is full, so room that appears later in the day brings no rivals
    // before tomorrow.
    realm.commons()[kAskedToday].add({{static_cast<int>(id)}});
    // Each day begins four further on and wraps around. If people were 200 and today 51, first
    // would be 204, and the first one asked 300 + 1 + 204 % 200 = 305.
    const int people = kRivals - kWithoutGuild, first = realm.today() * kApplicants;
    for (int at = 0, count = 0; !isClosed && at < people && count < kApplicants; ++at) {
        const std::int64_t rival = rivalId(kWithoutGuild + 1 + (first + at) % people);
        // Those passed over don't count towards the four. The loop ends at the latest when
        // everybody has been looked at once.
        if (guildOf(realm, rival) || realm.commons()[kApplications].find(rival)) continue;
        apply(realm, rival, id);
        ++count;
    }
}

void joinSampleGuild(Player& player) {
    constexpr int kDaysAgo = 9;
    auto& realm = player.realm;
    const auto& guild = *realm.commons()[kGuilds].find(1);
    // Asked before assign, after which the player himself would be found. The first one becomes
    // deputy and can thus answer applications, while the chief remains a rival.
    const bool isFirst = playersOf(realm, guild.iId).empty();
    assign(realm, player.id(), guild, isFirst ? eLegionPos_Deputy : eLegionPos_Member);
    // Has to follow assign, which sets the time to now.
    player[kGuildPlace].ioTime = realm.now() - kDaysAgo * BaseTools::kDay;
}

const Feature guilds{{WorldBegins, foundSampleGuilds},
                     {SampleMade, joinSampleGuild},
                     {TimePasses, passTime},
                     {CS_UserLegionInit, tellOwn},
                     {CS_LegionApplyList, tellApplications},
                     {CS_LegionApplicantList, tellApplicants},
                     {CR_LegionMemInit, tellMembers},
                     {CR_LegionInfo, tellGuilds},
                     {CR_LegionSearchByName, search},
                     {CS_LegionFound, found},
                     {CS_LegionApply, askIn},
                     {CS_LegionDisapply, takeBack},
                     {CS_LegionRespond, respond},
                     {CS_LegionKickout, kickOut},
                     {CS_LegionQuit, quit},
                     {CS_LegionDissolve, dissolve},
                     {CS_LegionAppoint, appoint},
                     {CS_LegionDismiss, depose},
                     {CS_LegionHandover, handOver},
                     {CS_LegionImpeach, impeach},
                     {CS_Notice, writeNotice},
                     {CS_Manifesto, writeManifesto}};
}  // namespace

// Goes by the list of members, so it works for rivals as well. Without a guild the result is null.
const Guild* guildOf(Realm& realm, std::int64_t member) {
    const auto* known = realm.commons()[kGuildMembers].find(member);
    return known ? realm.commons()[kGuilds].find(known->legionId) : nullptr;
}

// Goes by the player's own place, and post is the lowest that is let through: with
// eLegionPos_Deputy, a chief and a deputy pass. The result is the stored guild, which callers may
// change.
Guild& guildOf(Player& player, EM_LegionPos post) {
    const auto& place = player[kGuildPlace];
    auto* guild = player.realm.commons()[kGuilds].find(place.legionId);
    if (!guild) refuse(eOR_LegionNone);
    if (place.pos > post) refuse(eOR_LegionRankLimit);
    return *guild;
}

// These are copies. Callers may change the list while they go through them, but writing to them
// changes nothing in the guild.
std::vector<LegionMemberPoolDT> membersOf(Realm& realm, std::int64_t guild) {
    std::vector<LegionMemberPoolDT> members;
    for (const auto& member : realm.commons()[kGuildMembers])
        if (member.legionId == guild) members.push_back(member);
    return members;
}

// The order comes from luckOf by id and day, so it can change from one day to the next. The sort
// relies on getting the same number for a member each time it asks.
std::vector<LegionMemberPoolDT> rivalsIn(Realm& realm, std::int64_t guild) {
    auto members = membersOf(realm, guild);
    std::erase_if(members, [](const LegionMemberPoolDT& member) { return !isRival(member.iId); });
    std::ranges::sort(members, {}, [&](const LegionMemberPoolDT& member) {
        return luckOf(member.iId, realm.today(), std::numeric_limits<int>::max());
    });
    return members;
}

// Must be called for a guild that has a chief, as the result of the search isn't checked.
std::int64_t chiefOf(Realm& realm, std::int64_t guild) {
    const auto members = membersOf(realm, guild);
    return std::ranges::find(members, eLegionPos_Chief, &LegionMemberPoolDT::m_iLegionPostion)->iId;
}

// One of the first four of the level's chapter, spread by the guild's id: chapter 3 and guild 6
// give 300 + 1 + 2 = 303. The level must be in the table.
i16 tollgateFor(std::int64_t guild, int level) {
    const int chapter = tables::m_LegionLevelSC.f_GetSC(level)->iDungeonChapter;
    return {static_cast<std::int16_t>(chapter * 100 + 1 + guild % 4)};
}

bool decidesByItself(Realm& realm, std::int64_t guild) {
    const std::int64_t chief = chiefOf(realm, guild);
    return isRival(chief) && !hasLeft(chief);
}

// Members who are played, found by their own kGuildPlace and not by the list of members. So assign
// and release have to change it before they or their callers tell anybody.
std::vector<Player*> playersOf(Realm& realm, std::int64_t guild) {
    std::vector<Player*> players;
    for (auto& [_, player] : realm.players)
        if (!player.name().empty() && player[kGuildPlace].legionId == guild) players.push_back(&player);
    return players;
}

void tellOfGuild(Player& player, const Guild& guild, int command) {
    const std::int64_t chief = chiefOf(player.realm, guild.iId);
    introduce(player, chief);
    // The client gets the three texts as one, which is why check allows no '#' within them. Their
    // length in bytes goes ahead of them in the message.
    const auto texts = fmt::format("{}#{}#{}", guild.name, guild.manifesto, guild.notice);
    const auto members = static_cast<std::uint8_t>(membersOf(player.realm, guild.iId).size());
    player.tell(
        command,
        LegionInfoMsg{guild.iId, {chief}, guild.founded, guild.icon, {}, guild.level, guild.exp, {members}},
        static_cast<int>(texts.size()), std::string_view(texts));
}
