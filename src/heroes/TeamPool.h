#pragma once
#include <map>

#include "core/data/BaseDataPool.h"
#include "core/data/MessageDef.h"
#include "core/ui/SystemOpen.h"
#include "heroes/RoleProperty.h"
#include "tables/RowRef.h"

enum : int {
    CS_FormationChangeCard = 10401,
    CS_FormationChangeEquip = 10402,
    CS_FormationChangeTreasure = 10404,
    CS_FormationChangeEquipOneKey = 10406,
    CS_ReinforceFight = 13401,
    SC_FormationInfo = 30400,
    SC_ReinforceInfo = 33400,
};

struct CardFateDataDT;
struct CardPoolDT;
struct EquipPoolDT;
struct MasterDT;
struct SetEquipDT;
struct TreasurePoolDT;

// The places of the lineup. The player's own hero stands at the main one.
enum EM_FormationPos : std::uint8_t {
    eFormationPos_Main,
    eFormationPos_Assist1,
    eFormationPos_Assist2,
    eFormationPos_Assist3,
    eFormationPos_Assist4,
    eFormationPos_Assist5,
    eFormationPos_Pet,
    eFormationPos_Reinforce,
    eFormationPos_INVALID,
};

// What a hero wears: four pieces of equipment, two treasures and the god weapon.
enum EM_EquipPart : std::uint8_t {
    eEquipPart_NONE,
    eEquipPart_Weapon,
    eEquipPart_Armour,
    eEquipPart_Helmet,
    eEquipPart_Belt,
    eEquipPare_MagicLeft,
    eEquipPare_MagicRight,
    eEquipPart_GodWeapon,
    eEquipPart_INVALID,
};

// The levels that pieces gain. A hero gets the bonus of a master when all his pieces have reached one.
enum class EM_MasterType { EquipIntensify = 1, EquipRefine, TreasureIntensify, TreasureRefine };

// A place of the lineup: the hero who stands there, and what he wears. There is null for nothing.
struct TeamPoolDT {
    u8 iId;  // an EM_FormationPos
    i64 m_iCardId;
    std::array<i64, 7> m_aEqupId;  // from the weapon on

    const CardPoolDT* m_CardPoolDT() const;
    const EquipPoolDT* f_GetEquipPoolDT(int part) const;
    const TreasurePoolDT* f_GetTreasurePoolDT(int part) const;

    // Which pieces of a set he wears.
    std::array<bool, 4> f_GetSetIsOk(const SetEquipDT& set) const;
    // The levels of his pieces: four for equipment, two for treasures, and fewer when he lacks some.
    std::vector<int> f_GetLevels(EM_MasterType type) const;
};
static_assert(sizeof(TeamPoolDT) == 65);

// A bond of a hero with others or with a thing, which makes him stronger while it holds.
struct CardFate {
    RowRef<CardFateDataDT> m_CardFateDataDT;
    bool isOk;
};

// What tasks and achievements count in a lineup.
struct TeamCount {
    static constexpr std::array kAchievements{eAchv_Formation6CardLv, eAchv_Formation6CardEvolve,
                                              eAchv_Formation6CardAwaken, eAchv_4EquipFormationCards,
                                              eAchv_2TreasureFormationCards};
    std::vector<const CardPoolDT*> heroes;
    std::vector<const TeamPoolDT*> places;

    int f_GetTeamImporent(int quality) const;  // heroes of that quality or better, but for the player's own
    int f_GetTeamCardTypeLv(int skyLevel) const;  // heroes with that sky destiny or a higher one
    int f_GetTeamCardMax() const;                 // the highest sky destiny
    int f_GetTeamEquipImporentNum(int quality) const;
    int f_GetTeamIntenNum(EM_MasterType type, int level) const;  // pieces with that level or a higher one
    int f_GetTeamMaxLevel(EM_MasterType type) const;
    int f_GetProgress(EM_AchvType achievement) const;  // of one of those

private:
    std::vector<int> levels(EM_MasterType type) const;
};

// The heroes whom the player sends into battle, and those who stand by. The latter only count for the fates
// of the others.
class TeamPool : public BaseDataPool<TeamPoolDT> {
public:
    TeamPool();

    std::vector<const CardPoolDT*> f_GetHeroes() const;
    // Null for nobody.
    const CardPoolDT* f_GetFormationPosCardPoolDT(int position) const;
    const TeamPoolDT* f_GetTeamPoolDTForCard(std::int64_t heroId) const;
    // Who wears that piece of equipment or treasure, and by which name.
    const TeamPoolDT* f_GetTeamPoolDTForEquip(std::int64_t equipId) const;
    std::string f_GetHowEquip(std::int64_t equipId) const;

    // From the first place on; 0 is an empty one.
    using Reinforcements = std::array<i64, 6>;
    const Reinforcements& m_ReinforceCardId() const { return reinforcements_; }
    bool f_CheckReinforceCard(std::int64_t heroId) const;

    // No two heroes of a template can be placed.
    bool f_CheckInTeamByKeyId(int templateId) const;
    bool f_CheckReinforceCardForTempId(int templateId) const;
    bool f_CheckHaveCardForTemp(int templateId) const {
        return f_CheckReinforceCardForTempId(templateId) || f_CheckInTeamByKeyId(templateId);
    }

    // Changes. 0 leaves a place empty.
    void f_ChangeTeamCard(int position, std::int64_t heroId, SocketCallbackDT callbacks);
    void f_ChangeReinforce(int place, std::int64_t heroId, SocketCallbackDT callbacks);
    void f_ChangeTeamEquip(int position, std::int64_t equipId, EM_EquipPart part, SocketCallbackDT callbacks);
    // All parts at once; 0 leaves one as it is.
    using Parts = std::array<i64, 6>;
    void f_ChangeEquipOneKey(int position, const Parts& equipIds, SocketCallbackDT callbacks);
    // What the hero would rather wear, of all that nobody does.
    Parts f_GetEquipOneKey(const TeamPoolDT& place) const;

    // The hero's fates. They only hold in the lineup.
    std::vector<CardFate> f_GetCardFate(const CardPoolDT& hero) const;
    // How many, of all heroes, would begin to hold if this one took the place of another: in the lineup, or
    // with -1 among those who stand by. That one may be null.
    int f_GetFatesWith(const CardPoolDT& hero, const CardPoolDT* replaced, int position) const;
    // How strong all would be with him at that place, or with one of 0 and more among those who stand by.
    int f_GetPowerWith(const CardPoolDT& hero, int position, int standBy);
    // How strong a hero is with all that he wears.
    RoleProperty f_GetCardAllProperty(const CardPoolDT& hero) const;
    int f_GetTotalBattlePower() const;

    TeamCount f_GetCount() const { return {f_GetHeroes(), f_GetAll()}; }

private:
    void f_AchievementTaskUpdateProgressEvent();

    Reinforcements reinforcements_;
    std::map<EM_AchvType, int> toldProgress_;  // only a change is news
};

// The masters of a kind that a hero has won, or -1 when he lacks a piece, and those that a lowest level wins.
int f_GetMasterLevel(EM_MasterType type, const TeamPoolDT& place);
int f_GetMasterLevel(EM_MasterType type, int lowest);
// The master of that level, from 1; null beyond the last one.
RowRef<MasterDT> f_GetMasterDT(EM_MasterType type, int level);

// When a place opens.
constexpr EM_SysOpenLevel f_GetTeamPosSystem(int position) {
    return static_cast<EM_SysOpenLevel>(static_cast<int>(EM_SysOpenLevel::OpenTwoCardLevel) + position - 1);
}

namespace DataPool {
inline PoolRef<TeamPool> m_TeamPool;
}
