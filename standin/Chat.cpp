/*
 * Carries chat lines between players and lets rivals answer, so that the channels are not silent.
 * say checks a line and passes it to the world, the guild or one partner, and hear is what finally
 * sends a line to a client. Lines to a partner are also kept in kWhispers on both sides, from
 * which rooms, histories and missed lines are told. When chat starts, greet tells these, and while
 * it goes on, listen notes what has been heard and overhear adds remarks of rivals. Where
 * introduce and hear are both called, introduce comes first.
 */
#include "core/data/GameConst.h"
#include "core/data/Quality.h"
#include "framework/util/BaseTools.h"
#include "social/ChatPool.h"
#include "standin/Feature.h"
#include "standin/Friends.h"
#include "standin/Guild.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/HeroTables.h"

// What players say to each other. Rivals listen, and have an answer.
namespace {
constexpr std::int64_t kServer = 99;  // who says what no player has said

// What he and somebody else have said to each other alone.
struct Whisper {
    // Rises with each line in the list of one player, and kLastHeard depends on that.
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

// What others say to all at some hours of the day, with the names of two heroes.
struct Remark {
    // Hours of the day, with the first included and the last left out: 6 and 11 mean from 6:00 to
    // 10:59. Remarks from 0 to 24 must remain, or some hour could have nothing to say.
    int from, to;
    const char* text;
};
constexpr std::array kRemarks{Remark{0, 5, "Khuya rồi mà còn đông vui ghê #17@"},
                              Remark{0, 5, "Đánh nốt trận này rồi đi ngủ thôi #17@"},
                              Remark{5, 10, "Chào buổi sáng cả nhà! Điểm danh chưa nào? #1@"},
                              Remark{6, 11, "Uống ngụm trà rồi vào đánh Đấu Trường thôi #2@"},
                              Remark{12, 14, "Yến tiệc trưa khai rồi, vào ăn lấy Thể lực đi mọi người"},
                              Remark{14, 18, "Chiều nay Quân Đoàn mình đông đủ ghê #25@"},
                              Remark{18, 20, "Yến tiệc tối đang mở kìa, đừng quên nhé #40@"},
                              Remark{19, 24, "Chúc cả nhà buổi tối vui vẻ #2@"},
                              Remark{20, 24, "Tối nay ai rảnh đánh Phản Quân cùng mình không? #36@"},
                              Remark{0, 24, "Đội hình có {0} thì nên xếp ai đứng trước vậy mọi người? #9@"},
                              Remark{0, 24, "Vừa chiêu mộ được {0}, hôm nay hên quá! #11@"},
                              Remark{0, 24, "Còn thiếu vài mảnh nữa là ghép được {0} rồi #25@"},
                              Remark{0, 24, "{0} với {1} ai mạnh hơn nhỉ? #9@"},
                              Remark{0, 24, "Nhờ {0} mà mình vừa qua được ải kẹt cả tuần #10@"},
                              Remark{0, 24, "Cho {0} đứng cạnh {1} có ổn không mọi người?"},
                              Remark{0, 24, "Đánh Đấu Trường mãi mà chưa lên hạng #13@"},
                              Remark{0, 24, "Quân Đoàn mình còn chỗ, ai muốn vào chơi không?"},
                              Remark{0, 24, "Bạn hữu nhớ tặng Tinh lực cho nhau nha #12@"},
                              Remark{0, 24, "Ai gặp Phản Quân thì chia sẻ với mình nhé #5@"},
                              Remark{0, 24, "KNB nên để dành hay chiêu mộ vậy mọi người? #9@"}};
const Again kTalk{6 * 60, 3, KeptRecord<i32>{"talkHeard"}};
const KeptRecord<u8> kGreeted{"greeted", 0, Kept::ForTheDay};

// Both sides get the same number, whoever asks: 7 and 12 make 7000000012, and so do 12 and 7. Ids
// have to stay below kIds, or two pairs could share a room.
std::int64_t roomOf(std::int64_t one, std::int64_t other) {
    constexpr std::int64_t kIds = 1'000'000'000;
    return std::min(one, other) * kIds + std::max(one, other);
}

void hear(Player& player, EM_ChatChan channel, std::int64_t sender, std::int64_t room,
          std::string_view text) {
    // The text follows the fixed head of the message. A room of 0 is used for lines that are not
    // private.
    CreateSocketBuf line(ChatNoticeMsg{{channel}, {sender}, {room}});
    line.f_AddEndString(text);
    player.tell(CR_Chat, line);
}

void tellRooms(Player& player) {
    ChatRoomListMsg list{};
    const auto whispers = player[kWhispers];
    // Goes from the newest line to the oldest, so the first one met in a room gives its latest
    // time. When the message is full, the rooms left out are those that have been quiet longest.
    for (auto* last = whispers.end(); last != whispers.begin();) {
        const auto& [id, partner, sender, time, text] = *--last;
        const auto room = roomOf(player.id(), partner);
        // Only the first num entries are filled. The rest are zero and must not be searched.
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
    // The next id follows the newest line of all partners, not only of this one: after 57 comes
    // 58, and an empty list begins with 1.
    const std::int64_t last = whispers.size() ? std::int64_t{whispers.end()[-1].iId} : 0;
    // Lines are added at the end, so the first one found is the oldest with this partner. Other
    // partners lose nothing.
    if (std::ranges::count_if(whispers, isTheirs) >= kMost)
        whispers.remove(*std::ranges::find_if(whispers, isTheirs));
    whispers.add({{last + 1}, {partner}, {sender}, {player.realm.now()}, text});
    tellRooms(player);
}

void whisper(Player& from, Player& to, std::string_view text) {
    // The sender's own copy is kept before the blacklist is asked. He therefore sees his line in
    // the room as usual, while the other neither keeps nor hears it.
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
        // Compares addresses, so from must be the very object that stands among the listeners, not
        // a copy. The speaker gets no echo of his line.
        if (listener == &from) continue;
        introduce(*listener, from);
        hear(*listener, channel, from.id(), 0, text);
    }
}

void sayToAll(Player& player, std::string_view text) {
    std::vector<Player*> everybody;
    for (auto& [_, other] : player.realm.players) everybody.push_back(&other);
    sayTo(everybody, eChan_World, player, text);
    // The rival's answer goes to everybody, and this time the player is among the listeners, as he
    // is not the speaker.
    sayTo(everybody, eChan_World, meetRival(player), answerOf(player));
}

void sayToGuild(Player& player, std::string_view text) {
    auto& realm = player.realm;
    const std::int64_t guild = guildOf(player).iId;
    const auto players = playersOf(realm, guild);
    sayTo(players, eChan_Legion, player, text);
    auto rivals = membersOf(realm, guild);
    // Only a rival who is in the guild and here now may answer. If none is left, the line stays
    // without an answer.
    std::erase_if(rivals, [&](const LegionMemberPoolDT& member) {
        return !isRival(member.iId) || !isHere(realm, member.iId);
    });
    if (rivals.empty()) return;
    sayTo(players, eChan_Legion, *realm.findById(player.drawOut(rivals).iId), answerOf(player));
}

void say(Player& player, const ChatNoticeMsg& line, std::string_view text) {
    if (player.level() < GameConst::ChatLevel) refuse(eOR_LevelLimit);
    // The size is in bytes and not in letters, so a text with accents reaches the limit sooner.
    if (text.empty() || text.size() > GameConst::ChatByteMaxNum) refuse(eOR_ParamErr);
    switch (line.uChan) {
        case eChan_World:
            return sayToAll(player, text);
        case eChan_Legion:
            return sayToGuild(player, text);
        case eChan_Private: {
            auto& other = findOther(player, line.userId);
            whisper(player, other, text);
            // The answer takes the same way with the roles turned, so it is kept on both sides and
            // the player's blacklist holds for it too.
            if (isRival(other.id())) whisper(other, player, answerOf(player));
            return;
        }
        default:
            refuse(eOR_ParamErr);
    }
}

void tellRoom(Player& player, i64 room) {
    // Reads only the player's own list, so asking for a room of two others brings nothing.
    for (const auto& [id, partner, sender, time, text] : player[kWhispers])
        if (roomOf(player.id(), partner) == room) hear(player, eChan_Private, sender, room, text);
}

// As ids only rise, the newest one is enough to mark all lines before it as heard. With no lines
// the mark stays as it was.
void listen(Player& player) {
    if (const auto whispers = player[kWhispers]; whispers.size()) player[kLastHeard] = whispers.end()[-1].iId;
}
void tellMissed(Player& player) {
    for (const auto& [id, partner, sender, time, text] : player[kWhispers])
        if (id > player[kLastHeard] && sender == partner) {
            if (auto* other = player.realm.findById(sender)) introduce(player, *other);
            hear(player, eChan_Private, sender, roomOf(player.id(), partner), text);
        }
    // Must come after the loop, which compares with the old mark.
    listen(player);
}

// Takes no player, so who listens cannot change the remark.
std::string remarkAt(int time, std::int64_t who) {
    // At 20:30 this is 73800 / 3600 = 20. Then 13 remarks are left: those from 19 and from 20, and
    // the eleven for the whole day.
    const int hour = BaseTools::f_GetSecondOfDayByTime(time) / 3600;
    const auto isSaidThen = [=](const Remark& remark) { return remark.from <= hour && hour < remark.to; };
    std::vector<Remark> remarks;
    std::ranges::copy_if(kRemarks, std::back_inserter(remarks), isSaidThen);
    const auto draw = [=](std::int64_t which, const auto& from) {
        return from[static_cast<std::size_t>(luckOf(who + which, time, static_cast<int>(std::size(from))))];
    };
    std::vector<std::string_view> heroes;
    for (const auto& hero : tables::m_CardSC.f_GetAll())
        if (hero.iImportant >= EM_Important::Purple && hero.iCardType != 1) heroes.push_back(hero.szName);
    const auto one = draw(1, heroes);
    // The first name is taken out, so the second is always another one. This needs at least two
    // different names in the list.
    std::erase(heroes, one);
    // None comes again before all the others, and each day begins elsewhere.
    const int count = static_cast<int>(remarks.size()), day = BaseTools::f_GetTotalDaysByTime(time);
    // Each step of kTalk.every moves on by one remark. With 13 of them, a step of 100 and luck of
    // 5, it is 105 % 13 = 1, and the next step gives 2.
    const auto& remark =
        remarks[static_cast<std::size_t>((time / kTalk.every + luckOf(0, day, count)) % count)];
    // Both names are always passed. A remark that has no place for them simply leaves them out.
    return fmt::format(fmt::runtime(remark.text), one, draw(2, heroes));
}
void overhear(Player& player) {
    // Text is made only now, from the time and the speaker, so no remark has to be stored.
    for (const auto& [time, who] : kTalk.newTo(player)) {
        introduce(player, *player.realm.findById(who));
        hear(player, eChan_World, who, 0, remarkAt(time, who));
    }
}

void greet(Player& player) {
    tellRooms(player);
    tellMissed(player);
    // The exchange marks the day as greeted in the same step, so chat that starts again later that
    // day brings no second welcome.
    if (!std::exchange(player[kGreeted], u8{1}))
        hear(player, eChan_System, kServer, 0,
             "Chào mừng chư vị tướng quân! Hãy giữ lời nói hoà nhã khi trò chuyện.");
    overhear(player);
}

const Feature chat{{ChatStarts, greet},
                   {ChatGoesOn, listen},
                   {ChatGoesOn, overhear},
                   {CR_Chat, say},
                   {CR_GetChatRooms, tellRoom}};
}  // namespace
