/*
 * Keeps red packets for all guilds in the realm's commons, and for each player what he did today
 * and which packets he had a share of. send and letOthersGive both put packets in through add, and
 * both receive and letOthersGive draw shares through take. A packet is open for a day; expired
 * ones stay in the list until the next add sweeps them out, so every reader checks the time as
 * well.
 */
#include "framework/util/BaseTools.h"
#include "guild/LegionRedPacketPool.h"
#include "standin/Feature.h"
#include "standin/Guild.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"

// Sycee that members of a guild give to each other, a share to each who is quick.
namespace {
struct Packet {
    i64 iId;
    i64 guild;
    i64 giver;
    i32 sent;  // in Unix seconds
    u8 type;   // a RedPacketType
    // Counts the shares already taken. What is left follows from f_GetContent for the type, so
    // only what is gone is stored.
    u8 shares;
    i16 sycee;  // that is taken
};
const KeptList<Packet> kPackets{"redPackets"};
struct Given {
    i64 iId;  // a member
    i32 sycee;
};
// A sum for each giver that outlives the packets, since add sweeps those after a day and rank
// still needs the total.
const KeptList<Given> kGiven{"redPacketsGiven"};

struct Today {
    u8 sent, received;
};
const KeptRecord<Today> kToday{"redPacketsToday", 0, Kept::ForTheDay};
struct Share {
    i64 iId;  // the packet
};
const KeptList<Share> kShares{"redPacketShares"};

constexpr int kLasts = BaseTools::kDay, kReceivedADay = 10;

void tellPackets(Player& player) {
    auto& realm = player.realm;
    const auto& guild = guildOf(player);
    std::vector<RedPacketPoolDT> packets;
    for (const auto& packet : realm.commons()[kPackets]) {
        // A packet still counts in the very second in which its day ends. receive and the sweep in
        // add draw the line at the same place.
        if (packet.guild != guild.iId || realm.now() > packet.sent + kLasts) continue;
        introduce(player, *realm.findById(packet.giver));
        packets.push_back({packet.iId,
                           packet.type,
                           packet.giver,
                           packet.shares,
                           packet.sycee,
                           {player[kShares].find(packet.iId) != nullptr}});
    }
    const auto& [sent, received] = player[kToday];
    // The client gets how many he has sent but how many he may still receive: after 3 received it
    // hears 7.
    player.tell(SC_LegionRedPacketInfo, int{sent}, kReceivedADay - received, listOf(packets));
}

// Credits the giver, sweeps the expired packets of all guilds and adds the new one with nothing
// taken. It takes no payment, which is up to the caller.
Packet& add(Realm& realm, std::int64_t guild, std::int64_t giver, u8 type) {
    auto& sum = realm.commons()[kGiven].findOrAdd(giver).sycee;
    sum = sum + f_GetContent(type).sycee;
    const auto packets = realm.commons()[kPackets];
    packets.removeIf([&](const Packet& packet) { return realm.now() > packet.sent + kLasts; });
    return packets.add({realm.commons().nextId(kPackets), {guild}, {giver}, {realm.now()}, type, {}, {}});
}

void send(Player& player, u8 type) {
    const auto& guild = guildOf(player);
    const int sycee = f_GetContent(type).sycee;
    auto& sent = player[kToday].sent;
    // A type without content has 0 sycee, so this also refuses types that the client made up.
    if (!sycee) refuse(eOR_ParamErr);
    if (sent >= LegionRedPacketPool::m_DaySendPacketTimes) refuse(eOR_TimesLimit);
    player.pay(eUserAttr_Sycee, sycee);
    sent = static_cast<std::uint8_t>(sent + 1);
    add(player.realm, guild.iId, player.id(), type);
    tellGuild(player.realm, guild.iId, SC_LegionAwardRedPacket, type);
}

int take(Realm& realm, Packet& packet) {
    const auto [sycee, shares] = f_GetContent(packet.type);
    // What remains in sycee and in shares. Both must be at least 1, and this is checked before
    // anything changes.
    const int left = sycee - packet.sycee, people = shares - packet.shares;
    if (people < 1 || left < 1) refuse(eOR_TimesLimit);
    // The last to come takes all that is left, so the packet is used up exactly. For others the
    // bound is about twice an equal share: with 100 sycee for 4 people it is 2 * 100 / 4 - 1 = 49.
    // The 1 in front keeps a share from being nothing.
    const int share = people == 1 ? left : 1 + realm.commons().random(2 * left / people - 1);
    packet.shares = static_cast<std::uint8_t>(packet.shares + 1);
    packet.sycee = static_cast<std::int16_t>(packet.sycee + share);
    return share;
}

void receive(Player& player, i64 id) {
    auto& realm = player.realm;
    auto* packet = realm.commons()[kPackets].find(id);
    auto& received = player[kToday].received;
    // A packet of another guild is refused in the same way as one that is gone.
    if (!packet || packet->guild != guildOf(player).iId || realm.now() > packet->sent + kLasts)
        refuse(eOR_OutOfTimeRange);
    if (player[kShares].find(id) || received >= kReceivedADay) refuse(eOR_TimesLimit);
    // Comes before the count and the share are noted, as it refuses when the packet is empty.
    const int share = take(realm, *packet);
    received = static_cast<std::uint8_t>(received + 1);
    player[kShares].add({id});
    player.give(EM_ResourceType::Money, eUserAttr_Sycee, share);
    // The packet has changed for the whole guild, so each member playing gets the list anew, the
    // receiver included. His own share is told after that.
    for (auto* member : playersOf(realm, packet->guild)) tellPackets(*member);
    player.tell(SC_LegionReceiveRedPacket, id, static_cast<std::int16_t>(share));
}

void rank(Player& player) {
    const auto& guild = guildOf(player);
    std::vector<RedPacketRankPoolDT> givers;
    for (const auto& [id, sycee] : player.realm.commons()[kGiven]) {
        // The sums cover the whole realm and do not name a guild. Membership is looked up now, so
        // a giver who changes guild takes his sum along.
        if (guildOf(player.realm, id) != &guild) continue;
        introduce(player, *player.realm.findById(id));
        givers.push_back({id, sycee});
    }
    player.tell(RC_LegionRankList, listOf(givers));
}

// Each day some of those whom nobody plays give something, and take of it.
void letOthersGive(Player& player) {
    auto& realm = player.realm;
    const std::int64_t guild = player[kGuildPlace].legionId;
    const auto packets = realm.commons()[kPackets];
    // Shares matter only as long as their packet exists. This has to stand before the return
    // below, or they would pile up for players without a guild.
    player[kShares].removeIf([&](const Share& share) { return !packets.find(share.iId); });
    // One open packet from a rival of this guild is enough to wait. That holds the gifts to one
    // round a day, however often time passes.
    if (!guild || std::ranges::any_of(packets, [&](const Packet& packet) {
            return packet.guild == guild && isRival(packet.giver) && realm.now() <= packet.sent + kLasts;
        }))
        return;
    u8 type{Packet200};
    for (const auto& member : rivalsIn(realm, guild)) {
        // The chief gives nothing. The others give one packet each, the type rising by one from
        // Packet200, until Packet1000 is given or the members run out.
        if (member.m_iLegionPostion == eLegionPos_Chief) continue;
        auto& packet = add(realm, guild, member.iId, type);
        // Shares taken by nobody in particular: type 2 loses six before a player sees it. The type
        // must have at least that many shares, or take refuses.
        for (int shares = type * 3; shares > 0; --shares) take(realm, packet);
        if (type == Packet1000) return;
        type = static_cast<std::uint8_t>(type + 1);
    }
}

const Feature redPackets{{TimePasses, letOthersGive},
                         {CS_LegionRedPacketInfo, tellPackets},
                         {CS_LegionAwardRedPacket, send},
                         {CS_LegionReceiveRedPacket, receive},
                         {CS_LegionRankList, rank}};
}  // namespace
