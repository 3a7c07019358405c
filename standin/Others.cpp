/*
 * Lets players' clients know about other players. As time passes, see compares when the player and
 * each named other were last here, and introduces whoever has come back or gone. introduce sends
 * what viewOf and extraOf gather, in two messages, and for all but rivals the time in kSeen
 * decides whether awaySince reports somebody as present. The two requests, for a person or for his
 * lineup, are refused when the realm does not know the id.
 */
#include "standin/Others.h"

#include "social/ViewPlayerLineUpPool.h"
#include "standin/Feature.h"
#include "standin/Guild.h"
#include "standin/Progress.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/HeroTables.h"

namespace {
// When each was here last.
const KeptRecord<i32> kSeen{"seen"};
constexpr int kPings = 90;  // in seconds: some of them may be late

// All others hear when he comes back, and he hears who has gone.
void see(Player& player) {
    // The old time has to be taken out as the new one goes in, for the tests below compare his
    // last visit with this one.
    const int now = player.realm.now(), before = std::exchange(player[kSeen], i32{now});
    // The player is among them too, but introduce skips him.
    for (auto& [_, other] : player.realm.players) {
        if (other.name().empty()) continue;
        const int goes = other[kSeen] + kPings;
        if (before + kPings <= now) introduce(other, player);
        // Somebody last seen at 920 is gone at 1010. A player who was here at 1000 and is again at
        // 1030 hears it now, but not next time, when before is 1030 already.
        if (before < goes && goes <= now) introduce(player, other);
    }
}

int dressOf(Player& player) {
    for (const auto& dress : player[kDresses])
        if (dress.m_iCaridId == player.hero().iId) return dress.m_iTempId;
    return 0;
}

template <class Worn, class Record>
Worn pieceOf(const Record* piece) {
    if (!piece) return {};
    Worn worn{.tempId = piece->m_iTempleteId};
    worn.lvIntensify = static_cast<std::int16_t>(int{piece->m_lvIntensify});
    worn.lvRefine = static_cast<std::int16_t>(int{piece->m_lvRefine});
    return worn;
}

void tellWhoHeIs(Player& player, i64 id, u8 /*step*/) {
    auto* other = player.realm.findById(id);
    if (!other) refuse(eOR_UserNotFound);
    introduce(player, *other);
}

void tellLineup(Player& player, i64 id) {
    auto* other = player.realm.findById(id);
    if (!other) refuse(eOR_UserNotFound);
    std::vector<ViewPlayerTeamPoolDT> heroes;
    for (const auto& place : (*other)[kLineup]) {
        // Places can leave gaps, so the list grows up to the highest iId, and a place without a
        // hero stays empty in it.
        heroes.resize(std::max<std::size_t>(heroes.size(), place.iId + 1));
        const auto* hero = (*other)[kHeroes].find(place.m_iCardId);
        if (!hero) continue;
        auto& shown = heroes[place.iId];
        shown.tempId = static_cast<std::int16_t>(int{hero->m_iTempleteId});
        shown.lv = static_cast<std::int16_t>(int{hero->m_iLv});
        shown.evolveId = hero->m_iEvolveId;
        shown.lvAwaken = static_cast<std::int16_t>(int{hero->m_iLvAwaken});
        for (std::size_t part = 0; part < shown.otherEquipInfo.size(); ++part)
            shown.otherEquipInfo[part] =
                pieceOf<FormationEquipInfo>((*other)[kEquips].find(place.m_aEqupId[part]));
        // m_aEqupId has the equipment first and the treasures right behind it, hence the offset.
        for (std::size_t part = 0; part < shown.otherTreasureInfo.size(); ++part)
            shown.otherTreasureInfo[part] = pieceOf<FormationTreasureInfo>(
                (*other)[kTreasures].find(place.m_aEqupId[shown.otherEquipInfo.size() + part]));
    }
    player.tell(SC_QueryOtherFormation, 0, 0, dressOf(*other), listOf(heroes));
}

const Feature others{{TimePasses, see}, {CR_UserExtra, tellWhoHeIs}, {CS_QueryOtherFormation, tellLineup}};
}  // namespace

int awaySince(Player& player) {
    const int now = player.realm.now();
    const int seen = isRival(player.id()) ? rivalSeen(player.realm, player.id()) : int{player[kSeen]};
    return now - seen < kPings ? 0 : seen;
}

UserViewMsg viewOf(Player& player) {
    const int dress = dressOf(player);
    const auto hero = tables::m_CardSC.f_GetSC(player.hero().m_iTempleteId);
    // Without a dress, the parity of the main card counts: 1001 and 1005 both give 1.
    return {.uSex = {dress ? dress : player.money(eUserAttr_MainCard) % 2},
            .uFrameId = {static_cast<std::uint8_t>(hero ? hero->iImportant : 1)},
            .uVipLv = {static_cast<std::uint8_t>(player.vipLevel())},
            .uTitleId = {},
            .m_szName = player.name()};
}

UserExtraMsg extraOf(Player& player) {
    const auto* guild = guildOf(player.realm, player.id());
    return {.iLv = {static_cast<std::int16_t>(player.level())},
            .iBattlePower = {Progress::of(player, eAchv_Power)},
            .offlineTime = {awaySince(player)},
            .iDungeonStars = {Progress::of(player, eAchv_MainTollgateStars)},
            .szLegionName = guild ? guild->name : Text<20>()};
}

void introduce(Player& to, Player& whom) {
    if (&to == &whom) return;
    to.tell(RC_UserView, PlayerViewMsg{{whom.id()}, viewOf(whom)});
    to.tell(RC_UserExtra, PlayerExtraMsg{{whom.id()}, extraOf(whom)});
}
