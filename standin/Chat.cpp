#include "core/data/GameConst.h"
#include "social/ChatPool.h"
#include "standin/Feature.h"
#include "standin/Friends.h"
#include "standin/Guild.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"

// What players say to each other. Rivals listen, and have an answer.
namespace {
constexpr std::int64_t kServer = 99;  // who says what no player has said

// What he and somebody else have said to each other alone.
struct Whisper {
    i64 iId;
    i64 partner;
    i64 sender;
    i32 time;
    Text<80> text;
};
const KeptList<Whisper> kWhispers{"whispers"};
const KeptRecord<i64> kLastHeard{"lastWhisperHeard"};

constexpr std::array kAnswers{"Chào bạn! Hôm nay vượt ải đến đâu rồi? #1@",
                              "Mình đang đánh Đấu Trường, lát nữa nói chuyện nhé #5@",
                              "Cảm ơn bạn, mai nhớ tặng Tinh lực cho mình nha #12@",
                              "Quân Đoàn mình đang tuyển người, bạn vào chơi cho vui!",
                              "Tướng cam khó ra quá, bạn có bí quyết gì không? #9@"};
constexpr std::array kHeard{"Ai bán mảnh Triệu Vân không? #3@",
                            "Đội hình Ngô đánh ải 8 thế nào vậy mọi người?",
                            "Chúc cả nhà buổi tối vui vẻ #2@"};

std::int64_t roomOf(std::int64_t one, std::int64_t other) {
    constexpr std::int64_t kIds = 1'000'000'000;
    return std::min(one, other) * kIds + std::max(one, other);
}

void hear(Player& player, EM_ChatChan channel, std::int64_t sender, std::int64_t room,
          std::string_view text) {
    CreateSocketBuf line(ChatNoticeMsg{{channel}, {sender}, {room}});
    line.f_AddEndString(text);
    player.tell(CR_Chat, line);
}

void tellRooms(Player& player) {
    ChatRoomListMsg list{};
    const auto whispers = player[kWhispers];
    for (auto* last = whispers.end(); last != whispers.begin();) {
        const auto& [id, partner, sender, time, text] = *--last;
        const auto room = roomOf(player.id(), partner);
        const auto known = std::span(list.allRooms).first(static_cast<std::size_t>(int{list.num}));
        if (std::ranges::find(known, room, &ChatRoomMsg::roomId) != known.end()) continue;
        if (known.size() == list.allRooms.size()) break;
        list.allRooms.at(known.size()) = {{room}, {time}, {i64{player.id()}, partner}};
        list.num = list.num + 1;
    }
    player.tell(RC_GetChatRoom, list);
}

void keep(Player& player, std::int64_t partner, std::int64_t sender, std::string_view text) {
    constexpr int kMost = 40;  // with each partner
    const auto whispers = player[kWhispers];
    const auto isTheirs = [=](const Whisper& each) { return each.partner == partner; };
    const std::int64_t last = whispers.size() ? std::int64_t{whispers.end()[-1].iId} : 0;
    if (std::ranges::count_if(whispers, isTheirs) >= kMost)
        whispers.remove(*std::ranges::find_if(whispers, isTheirs));
    whispers.add({{last + 1}, {partner}, {sender}, {player.realm.now()}, text});
    tellRooms(player);
}

void whisper(Player& from, Player& to, std::string_view text) {
    keep(from, to.id(), from.id(), text);
    if (to[kBlacklist].find(from.id())) return;
    keep(to, from.id(), from.id(), text);
    introduce(to, from);
    hear(to, eChan_Private, from.id(), roomOf(from.id(), to.id()), text);
}

std::string_view answerOf(Player& player) {
    return kAnswers.at(static_cast<std::size_t>(player.random(kAnswers.size())));
}

void sayTo(const std::vector<Player*>& listeners, EM_ChatChan channel, Player& from, std::string_view text) {
    for (auto* listener : listeners) {
        if (listener == &from) continue;
        introduce(*listener, from);
        hear(*listener, channel, from.id(), 0, text);
    }
}

void sayToAll(Player& player, std::string_view text) {
    std::vector<Player*> everybody;
    for (auto& [_, other] : player.realm.players) everybody.push_back(&other);
    sayTo(everybody, eChan_World, player, text);
    sayTo(everybody, eChan_World, meetRival(player), answerOf(player));
}

void sayToGuild(Player& player, std::string_view text) {
    auto& realm = player.realm;
    const std::int64_t guild = guildOf(player).iId;
    const auto players = playersOf(realm, guild);
    sayTo(players, eChan_Legion, player, text);
    auto rivals = membersOf(realm, guild);
    std::erase_if(rivals, [&](const LegionMemberPoolDT& member) {
        return !isRival(member.iId) || !isHere(realm, member.iId);
    });
    if (rivals.empty()) return;
    sayTo(players, eChan_Legion, *realm.findById(player.drawOut(rivals).iId), answerOf(player));
}

void say(Player& player, const ChatNoticeMsg& line, std::string_view text) {
    if (player.level() < GameConst::ChatLevel) refuse(eOR_LevelLimit);
    if (text.empty() || text.size() > GameConst::ChatByteMaxNum) refuse(eOR_ParamErr);
    switch (line.uChan) {
        case eChan_World:
            return sayToAll(player, text);
        case eChan_Legion:
            return sayToGuild(player, text);
        case eChan_Private: {
            auto& other = findOther(player, line.userId);
            whisper(player, other, text);
            if (isRival(other.id())) whisper(other, player, answerOf(player));
            return;
        }
        default:
            refuse(eOR_ParamErr);
    }
}

void tellRoom(Player& player, i64 room) {
    for (const auto& [id, partner, sender, time, text] : player[kWhispers])
        if (roomOf(player.id(), partner) == room) hear(player, eChan_Private, sender, room, text);
}

void listen(Player& player) {
    if (const auto whispers = player[kWhispers]; whispers.size()) player[kLastHeard] = whispers.end()[-1].iId;
}
void tellMissed(Player& player) {
    for (const auto& [id, partner, sender, time, text] : player[kWhispers])
        if (id > player[kLastHeard] && sender == partner) {
            if (auto* other = player.realm.findById(sender)) introduce(player, *other);
            hear(player, eChan_Private, sender, roomOf(player.id(), partner), text);
        }
    listen(player);
}

void greet(Player& player) {
    tellRooms(player);
    tellMissed(player);
    hear(player, eChan_System, kServer, 0,
         "Chào mừng chư vị tướng quân! Hãy giữ lời nói hoà nhã khi trò chuyện.");
    for (const auto* text : kHeard) {
        auto& rival = meetRival(player);
        introduce(player, rival);
        hear(player, eChan_World, rival.id(), 0, text);
    }
}

const Feature chat{{ChatStarts, greet}, {ChatGoesOn, listen}, {CR_Chat, say}, {CR_GetChatRooms, tellRoom}};
}  // namespace
