#pragma once
#include "guild/LegionInfor.h"
#include "guild/LegionPlayerPool.h"
#include "guild/LegionSkillPool.h"
#include "standin/Player.h"

// The guilds belong to everybody, so they and what they own are kept with Realm::commons(). Most of their
// members are people whom nobody plays.
struct Guild {
    i64 iId;
    i32 founded;
    u8 icon;
    u8 level;
    i32 exp;
    i16 tollgate;              // the LegionTollgateDT that it has reached
    std::array<u8, 9> skills;  // how far its members may learn them
    Text<20> name;
    Text<40> manifesto;
    Text<80> notice;
};
inline const KeptList<Guild> kGuilds{"guilds"};
inline const KeptList<LegionMemberPoolDT> kGuildMembers{"guildMembers"};

// What the player is told of his own place.
inline const KeptRecord<LegionUserMsg> kGuildPlace{"guildPlace", SC_UserLegionInit};

// What he has learned there. It helps his heroes as long as he belongs to a guild.
struct GuildSkills : KeptRecord<std::array<u8, 10>> {
    GuildSkills() : KeptRecord("guildSkills", SC_LegionSkillLv) {}
    static constexpr std::size_t kHelp = 9;
    void tellAll(const std::string& record, const Tell& tell) const override;
};
inline const GuildSkills kGuildSkills;

const Guild* guildOf(Realm& realm, std::int64_t member);  // null for none
// The player's guild, for what a post allows. Whose post is too low is refused.
Guild& guildOf(Player& player, EM_LegionPos post = eLegionPos_Member);
std::vector<LegionMemberPoolDT> membersOf(Realm& realm, std::int64_t guild);
std::vector<LegionMemberPoolDT> rivalsIn(Realm& realm, std::int64_t guild);  // each day others first
std::int64_t chiefOf(Realm& realm, std::int64_t guild);
bool decidesByItself(Realm& realm, std::int64_t guild);  // nobody plays its chief, who is there
i16 tollgateFor(std::int64_t guild, int level);          // how far it comes where nobody is played

// The guild learns, or pays with that: whose is too little is refused.
void addExp(Realm& realm, Guild& guild, int exp);
// What a member has done for his guild. To a player it is money, too.
void contribute(Realm& realm, std::int64_t member, int contribution);
int givenToday(Realm& realm, std::int64_t member);

// From when the enemies are found until the battle is over.
bool isInBattle(Realm& realm, std::int64_t guild);

// Those of its members who are played.
std::vector<Player*> playersOf(Realm& realm, std::int64_t guild);
template <class... Fields>
void tellGuild(Realm& realm, std::int64_t guild, int command, const Fields&... fields) {
    for (auto* player : playersOf(realm, guild)) player->tell(command, fields...);
}
void tellOfGuild(Player& player, const Guild& guild, int command = RC_LegionInfo);
