/*
 * Keeps the player's lineup and the heroes who stand by as the server sends them, and works out
 * from both which fates hold, how strong everyone is and how far achievements have come. Changes
 * go out as requests; the stored state follows when the two listeners set up in the constructor
 * receive new data and broadcast the change. Places hold only ids, so a hero, piece or treasure is
 * looked up anew on each call and may come back null. Questions of the kind "what if" are answered
 * either with a changed test of who is there, or by altering the pool for a moment and putting it
 * back.
 */
#include "heroes/TeamPool.h"

#include <optional>
#include <ranges>

#include "core/Messages.h"
#include "core/data/GameConst.h"
#include "core/data/MessageDef.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "core/ui/UIMessageDef.h"
#include "equipment/EquipTools.h"
#include "framework/util/BaseTools.h"
#include "framework/util/MessageBox.h"
#include "heroes/CardPool.h"
#include "heroes/RolePropertyTools.h"
#include "heroes/UseThings.h"
#include "tables/EquipTables.h"
#include "tables/HeroTables.h"

namespace {
// While this is set, f_GetEquipPoolDT and f_GetTreasurePoolDT on this thread ask it instead of the
// player's own pools, so the same calculations work for a lineup whose things are kept elsewhere.
thread_local const UseThings* borrowed = nullptr;

// The order matters: f_GetSetIsOk pairs the entry at index i with iEquipId[i] of a set.
constexpr std::array kEquipParts{eEquipPart_Weapon, eEquipPart_Armour, eEquipPart_Helmet, eEquipPart_Belt};
constexpr std::array kTreasureParts{eEquipPare_MagicLeft, eEquipPare_MagicRight};

void tellChange() {
    uiMessages().f_Broadcast(UIMessageDef::UI_UPDATE_MODELINFOR);
    gameMessages().f_Broadcast(MessageDef::PlayerFightPowerChange);
}

// Relies on the order of EM_MasterType: equipment has 1 and 2, treasures 3 and 4. A new equipment
// kind put after those would be taken for a treasure.
bool isTreasure(EM_MasterType type) { return type >= EM_MasterType::TreasureIntensify; }
bool isRefine(EM_MasterType type) {
    return type == EM_MasterType::EquipRefine || type == EM_MasterType::TreasureRefine;
}

template <class Range, class F>
int countIf(const Range& range, F predicate) {
    return static_cast<int>(std::ranges::count_if(range, predicate));
}

bool contains(const std::vector<int>& ids, int id) { return std::ranges::find(ids, id) != ids.end(); }

std::vector<int> partnersOf(const CardFateDataDT& fate) {
    auto ids = BaseTools::f_String2ArrayInt(fate.szGoodsId);
    // Ids of 0 and below are dropped here for all callers. Left in, such an id would count as one
    // more partner, and a card fate would wait for a hero of that template.
    std::erase_if(ids, [](int id) { return id <= 0; });
    return ids;
}

std::vector<RowRef<CardFateDataDT>> fatesOf(const CardPoolDT& hero) {
    const auto row = tables::m_CardFateSC.f_GetSC(hero.m_iTempleteId);
    return tables::m_CardFateDataSC.f_GetListed(row ? row->szFateId : "");
}

// Whether a hero's bond holds at a place, with those who are there.
bool holds(const CardFateDataDT& fate, const TeamPoolDT& place, const auto& isThere) {
    const auto partners = partnersOf(fate);
    // Takes a piece of equipment as well as a treasure, since both have m_iTempleteId. An empty
    // part gives null and matches nothing.
    const auto isPartner = [&](const auto* worn) { return worn && contains(partners, worn->m_iTempleteId); };
    switch (static_cast<EM_ResourceType>(fate.iGoodsType)) {
        // Heroes are needed all together, while a single matching piece or treasure is enough.
        // With partners 11 and 12, a card fate needs both, but an equipment fate holds with 12
        // alone. Only the card case asks isThere, so a caller can test another lineup by passing
        // another predicate.
        case EM_ResourceType::Card:
            return std::ranges::all_of(partners, isThere);
        case EM_ResourceType::Equip:
            return std::ranges::any_of(kEquipParts,
                                       [&](int part) { return isPartner(place.f_GetEquipPoolDT(part)); });
        case EM_ResourceType::Treasure:
            return std::ranges::any_of(kTreasureParts,
                                       [&](int part) { return isPartner(place.f_GetTreasurePoolDT(part)); });
        default:
            MessageBox::ASSERT("Loại duyên không hợp lệ, loại {}", fate.iGoodsType);
            return false;
    }
}
}  // namespace

const CardPoolDT* TeamPoolDT::m_CardPoolDT() const { return DataPool::m_CardPool->f_GetForId(m_iCardId); }

const EquipPoolDT* TeamPoolDT::f_GetEquipPoolDT(int part) const {
    // Parts count from 1 and the array from 0: the left treasure, part 5, is at index 4. For a
    // part outside 1 to 7, at() throws.
    const auto id = m_aEqupId.at(part - 1);
    return borrowed ? borrowed->equip(id) : DataPool::m_EquipPool->f_GetForId(id);
}

const TreasurePoolDT* TeamPoolDT::f_GetTreasurePoolDT(int part) const {
    const auto id = m_aEqupId.at(part - 1);
    return borrowed ? borrowed->treasure(id) : DataPool::m_TreasurePool->f_GetForId(id);
}

// Takes over the lookups for as long as the object lives, and remembers the one before it so that
// they can be nested. Since the address is stored, the object has to stay where it is, and nested
// ones must end in reverse order.
UseThings::UseThings(std::function<const EquipPoolDT*(std::int64_t)> findEquip,
                     std::function<const TreasurePoolDT*(std::int64_t)> findTreasure)
    : equip(std::move(findEquip)),
      treasure(std::move(findTreasure)),
      before_(std::exchange(borrowed, this)) {}
UseThings::~UseThings() { borrowed = before_; }

std::array<bool, 4> TeamPoolDT::f_GetSetIsOk(const SetEquipDT& set) const {
    std::array<bool, 4> isOk{};
    for (std::size_t i = 0; i < isOk.size(); ++i) {
        const auto* piece = f_GetEquipPoolDT(kEquipParts[i]);
        // Templates are compared, not the ids of single pieces, so any copy of the right piece
        // counts.
        isOk[i] = piece && piece->m_iTempleteId == set.iEquipId[i];
    }
    return isOk;
}

std::vector<int> TeamPoolDT::f_GetLevels(EM_MasterType type) const {
    std::vector<int> levels;
    // Empty parts add nothing, so the size of the result tells how many pieces are worn.
    // f_GetMasterLevel and the achievement counts rely on that.
    const auto add = [&](const auto* piece) {
        if (piece) levels.push_back(isRefine(type) ? piece->m_lvRefine : piece->m_lvIntensify);
    };
    if (isTreasure(type))
        for (const int part : kTreasureParts) add(f_GetTreasurePoolDT(part));
    else
        for (const int part : kEquipParts) add(f_GetEquipPoolDT(part));
    return levels;
}

TeamPool::TeamPool() {
    auto& server = GameSocket::GetInstance();
    // All places are saved before anyone is told, so listeners never see half of a message
    // applied. Places that the message doesn't name stay as they were.
    server.f_AddListener(SC_FormationInfo, this, [this](int /*change*/, std::span<const TeamPoolDT> places) {
        for (const auto& place : places) f_Save(place);
        tellChange();
    });
    server.f_AddListener(SC_ReinforceInfo, this, [this](const Reinforcements& heroes) {
        // Unlike the lineup, those who stand by are replaced as a whole.
        reinforcements_ = heroes;
        tellChange();
    });
    DataPool::m_ReddotMessagePool->f_Follow(this, &TeamPool::f_AchievementTaskUpdateProgressEvent);
}

const CardPoolDT* TeamPool::f_GetFormationPosCardPoolDT(int position) const {
    const auto place = std::ranges::find(f_GetAll(), position, &TeamPoolDT::iId);
    return place == f_GetAll().end() ? nullptr : (*place)->m_CardPoolDT();
}

const TeamPoolDT* TeamPool::f_GetTeamPoolDTForCard(std::int64_t heroId) const {
    const auto place = std::ranges::find(f_GetAll(), heroId, &TeamPoolDT::m_iCardId);
    // An empty place has hero id 0, so a search for 0 could find one. The check of heroId turns
    // that into null.
    return heroId && place != f_GetAll().end() ? *place : nullptr;
}

const TeamPoolDT* TeamPool::f_GetTeamPoolDTForEquip(std::int64_t equipId) const {
    const auto place = std::ranges::find_if(f_GetAll(), [&](const TeamPoolDT* place) {
        // Equipment and treasures share this array, so one search serves both kinds of id. As with
        // heroes, 0 stands for an empty part and must not count as a find.
        return std::ranges::find(place->m_aEqupId, equipId) != place->m_aEqupId.end();
    });
    return equipId && place != f_GetAll().end() ? *place : nullptr;
}

std::string TeamPool::f_GetHowEquip(std::int64_t equipId) const {
    const auto* place = f_GetTeamPoolDTForEquip(equipId);
    const auto* hero = place ? place->m_CardPoolDT() : nullptr;
    // Gives an empty name when nobody wears the thing or the hero has no table row. The player's
    // own hero goes by the role name, the others by the name in their row.
    if (!hero || !hero->m_CardDT()) return {};
    return hero->f_IsRole() ? DataPool::m_UserData->m_szRoleName : std::string(hero->m_CardDT()->szName);
}

bool TeamPool::f_CheckReinforceCard(std::int64_t heroId) const {
    return heroId && std::ranges::find(reinforcements_, heroId) != reinforcements_.end();
}

bool TeamPool::f_CheckInTeamByKeyId(int templateId) const {
    return std::ranges::any_of(f_GetHeroes(),
                               [=](const CardPoolDT* hero) { return hero->m_iTempleteId == templateId; });
}

bool TeamPool::f_CheckReinforceCardForTempId(int templateId) const {
    return std::ranges::any_of(reinforcements_, [=](std::int64_t id) {
        // Only ids are stored for those who stand by, so the template has to come from the card
        // pool. Empty places and ids without a hero there are passed over.
        const auto* hero = DataPool::m_CardPool->f_GetForId(id);
        return hero && hero->m_iTempleteId == templateId;
    });
}

void TeamPool::f_ChangeTeamCard(int position, std::int64_t heroId, SocketCallbackDT callbacks) {
    // Nothing in the pool is altered here. The new lineup is in place once SC_FormationInfo has
    // been handled, so code that needs it must not read the pool straight after this call.
    f_Request(CS_FormationChangeCard, CreateSocketBuf(static_cast<std::uint8_t>(position), heroId),
              std::move(callbacks));
}

void TeamPool::f_ChangeReinforce(int place, std::int64_t heroId, SocketCallbackDT callbacks) {
    f_Request(CS_ReinforceFight, CreateSocketBuf(static_cast<std::uint8_t>(place), heroId),
              std::move(callbacks));
}

void TeamPool::f_ChangeTeamEquip(int position, std::int64_t equipId, EM_EquipPart part,
                                 SocketCallbackDT callbacks) {
    // The order of EM_EquipPart decides which message is sent: weapon to belt, 1 to 4, go as
    // equipment, and parts from 5 on as treasure.
    const bool isTreasure = part >= eEquipPare_MagicLeft;
    f_Request(isTreasure ? CS_FormationChangeTreasure : CS_FormationChangeEquip,
              CreateSocketBuf(static_cast<std::uint8_t>(position), equipId, part), std::move(callbacks));
}

void TeamPool::f_ChangeEquipOneKey(int position, const Parts& equipIds, SocketCallbackDT callbacks) {
    f_Request(CS_FormationChangeEquipOneKey, CreateSocketBuf(static_cast<std::uint8_t>(position), equipIds),
              std::move(callbacks));
}

// Compares what is worn with what is left over, part by part, and fills in only the parts where
// something better was found. The result has the form that f_ChangeEquipOneKey sends. Without a
// hero at the place there is nothing to choose for.
TeamPool::Parts TeamPool::f_GetEquipOneKey(const TeamPoolDT& place) const {
    Parts better;
    const auto* hero = place.m_CardPoolDT();
    if (!hero) return better;

    const auto fates = f_GetCardFate(*hero);
    // Counts the hero's fates that name this template, whether or not they hold at the moment.
    const auto fatesWith = [&](EM_ResourceType type, int templateId) {
        return std::ranges::count_if(fates, [&](const CardFate& fate) {
            return fate.m_CardFateDataDT->iGoodsType == static_cast<int>(type) &&
                   contains(partnersOf(*fate.m_CardFateDataDT), templateId);
        });
    };
    const auto choose = [&](int part, const auto* worn, const auto& left, const auto& worth) {
        const auto* best = worn;
        // Starts from the worn piece and needs a strictly greater worth, so a tie changes nothing.
        // When the part is empty, the first piece left is taken and the others must beat it.
        for (const auto* piece : left)
            if (!best || worth(*best) < worth(*piece)) best = piece;
        if (best != worn) better[part - 1] = best->iId;
    };
    for (const int part : kEquipParts)
        choose(part, place.f_GetEquipPoolDT(part), DataPool::m_EquipPool->f_GetLeft(part),
               [&](const EquipPoolDT& piece) {
                   // Tuples compare from the left, so a later value only decides when all earlier
                   // ones are equal. A piece of colour 5 beats one of colour 4 with any
                   // refinement; between two of colour 5, the one named by more fates wins before
                   // stars and levels are looked at.
                   return std::tuple(piece.m_iColour(),
                                     fatesWith(EM_ResourceType::Equip, piece.m_iTempleteId),
                                     int{piece.m_sstars}, int{piece.m_lvRefine}, int{piece.m_lvIntensify});
               });
    // Until this system opens, the treasure parts are not considered and only equipment is
    // suggested.
    if (!f_GetIsOpensystem(EM_SysOpenLevel::GrabTreasureLevel)) return better;
    for (const int part : kTreasureParts)
        choose(part, place.f_GetTreasurePoolDT(part), DataPool::m_TreasurePool->f_GetLeft(part),
               [&](const TreasurePoolDT& treasure) {
                   return std::tuple(treasure.m_iImportant(),
                                     fatesWith(EM_ResourceType::Treasure, treasure.m_iTempleteId),
                                     int{treasure.m_lvRefine}, int{treasure.m_lvIntensify});
               });
    return better;
}

std::vector<CardFate> TeamPool::f_GetCardFate(const CardPoolDT& hero) const {
    std::vector<CardFate> fates;
    // A hero outside the lineup has no place here, so all his fates are listed but none holds.
    // Heroes who stand by count as partners, because f_CheckHaveCardForTemp looks at both groups.
    const auto* place = f_GetTeamPoolDTForCard(hero.iId);
    for (const auto fate : fatesOf(hero))
        fates.push_back(
            {fate, place && holds(*fate, *place, [this](int card) { return f_CheckHaveCardForTemp(card); })});
    return fates;
}

int TeamPool::f_GetFatesWith(const CardPoolDT& hero, const CardPoolDT* replaced, int position) const {
    const auto isThere = [this](int card) { return f_CheckHaveCardForTemp(card); };
    // The lineup as it would be: the new hero is there, the replaced one is gone, and all others
    // are as now. The new hero is tested first, so swapping two heroes of one template still finds
    // it present.
    const auto willBeThere = [&](int card) {
        return card == hero.m_iTempleteId ||
               ((!replaced || card != replaced->m_iTempleteId) && isThere(card));
    };
    int begin = 0;
    // Counts the fates at one place that would hold afterwards and don't count already. For a
    // newcomer every holding fate is new; for a hero who stays, only one that fails today. If
    // template 101 comes in and a hero who stays has a fate with 101 and 103, that adds one when
    // 103 is already there. Fates that would end are not subtracted.
    const auto count = [&](const TeamPoolDT& place) {
        const auto* now = place.m_CardPoolDT();
        // The newcomer is judged with the things worn at the place, since they belong to it and
        // not to the hero. With position -1 no place matches, and he only matters as a partner of
        // the others.
        const auto* then = place.iId == position ? &hero : now;
        if (!then) return;
        const bool isNew = !now || now->m_iTempleteId != then->m_iTempleteId;
        for (const auto fate : fatesOf(*then))
            begin += holds(*fate, place, willBeThere) && (isNew || !holds(*fate, place, isThere));
    };
    for (const auto* place : f_GetAll()) count(*place);
    // A place that the pool doesn't have yet is missed by the loop, so it is counted as one with
    // nothing worn.
    if (position >= 0 && !f_GetForId(position)) count({{static_cast<std::uint8_t>(position)}, {}, {}});
    return begin;
}

int TeamPool::f_GetPowerWith(const CardPoolDT& hero, int position, int standBy) {
    if (standBy >= 0) {
        // Puts the hero in for a moment, measures and restores, so no return may come between
        // these steps. The position is ignored in this case. An index beyond the six places throws
        // in at() before anything is altered.
        const auto before = reinforcements_;
        reinforcements_.at(static_cast<std::size_t>(standBy)) = hero.iId;
        const int power = f_GetTotalBattlePower();
        reinforcements_ = before;
        return power;
    }
    const auto* known = f_GetForId(position);
    // This must be a copy taken before f_Save, because the pointer leads to the pool's own entry.
    // It is also what the place is restored from.
    const auto before = known ? std::optional(*known) : std::nullopt;
    auto place = before.value_or(TeamPoolDT{{static_cast<std::uint8_t>(position)}, {}, {}});
    place.m_iCardId = hero.iId;
    f_Save(place);
    const int power = f_GetTotalBattlePower();
    // A place that didn't exist before is deleted again; otherwise an entry for it would stay
    // behind in the pool.
    before ? f_Save(*before) : f_Delete(position);
    return power;
}

RoleProperty TeamPool::f_GetCardAllProperty(const CardPoolDT& hero) const {
    const auto* place = f_GetTeamPoolDTForCard(hero.iId);
    // What is worn only counts through a place, so a hero outside the lineup is measured without
    // any things.
    return f_Disp(hero, place ? f_DispWorn(*place) : RoleProperty{});
}

int TeamPool::f_GetTotalBattlePower() const {
    i32 power;
    // Only heroes in the lineup are added up. Those who stand by have no share of their own.
    for (const auto* hero : f_GetHeroes()) power += f_GetCardAllProperty(*hero).f_GetBattlePower();
    return power;
}

// The heroes come before all that makes them strong, so this follows whatever it reads.
void TeamPool::f_AchievementTaskUpdateProgressEvent() {
    const auto tell = [this](EM_AchvType type, int value) {
        // Stores the new value and compares it with the old one in a single step. A type not told
        // before starts at 0 in the map, so a first value of 0 is not broadcast, while going from
        // 3 to 4 is.
        if (std::exchange(toldProgress_[type], value) != value)
            gameMessages().f_Broadcast(MessageDef::TaskAchvUpdateProgress, TaskProgress{type, value});
    };
    tell(eAchv_Power, f_GetTotalBattlePower());
    const auto count = f_GetCount();
    for (const auto achievement : TeamCount::kAchievements)
        tell(achievement, count.f_GetProgress(achievement));
}

std::vector<const CardPoolDT*> TeamPool::f_GetHeroes() const {
    std::vector<const CardPoolDT*> heroes;
    // Places without a hero are left out, so this list can be shorter than f_GetAll() and its
    // indexes are not positions.
    for (const auto* place : f_GetAll())
        if (const auto* hero = place->m_CardPoolDT()) heroes.push_back(hero);
    return heroes;
}

int TeamCount::f_GetTeamImporent(int quality) const {
    return countIf(heroes, [=](const CardPoolDT* hero) {
        // The table row is checked first because the quality is read from it.
        return hero->m_CardDT() && !hero->f_IsRole() && hero->m_CardDT()->iImportant >= quality;
    });
}

int TeamCount::f_GetTeamCardTypeLv(int skyLevel) const {
    return countIf(heroes, [=](const CardPoolDT* hero) { return hero->uSkyDestinyLv >= skyLevel; });
}

int TeamCount::f_GetTeamCardMax() const {
    int max = 0;
    for (const auto* hero : heroes) max = std::max<int>(max, hero->uSkyDestinyLv);
    return max;
}

int TeamCount::f_GetTeamEquipImporentNum(int quality) const {
    int count = 0;
    for (const auto* place : places)
        count += countIf(kEquipParts, [=](int part) {
            const auto* piece = place->f_GetEquipPoolDT(part);
            return piece && piece->m_iColour() >= quality;
        });
    return count;
}

int TeamCount::f_GetTeamIntenNum(EM_MasterType type, int level) const {
    return countIf(levels(type), [=](int own) { return own >= level; });
}

int TeamCount::f_GetTeamMaxLevel(EM_MasterType type) const {
    const auto all = levels(type);
    // std::ranges::max must not be given an empty range, which is what a lineup without such
    // pieces would yield.
    return all.empty() ? 0 : std::ranges::max(all);
}

std::vector<int> TeamCount::levels(EM_MasterType type) const {
    std::vector<int> all;
    for (const auto* place : places)
        for (const int level : place->f_GetLevels(type)) all.push_back(level);
    return all;
}

int TeamCount::f_GetProgress(EM_AchvType achievement) const {
    // Of a whole lineup, the weakest hero counts.
    const auto weakest = [this](const auto& level) {
        // A lineup that is too small makes no progress, however strong its heroes are. With enough
        // of them at levels 40, 35 and up, the result is 35.
        if (heroes.size() < GameConst::TaskTeamCheckNum) return 0;
        return std::ranges::min(heroes | std::views::transform([&](const auto* hero) -> int {
                                    return std::invoke(level, hero);
                                }));
    };
    const auto dressed = [this](EM_MasterType type, std::size_t pieces) {
        // Only the number of levels is used here, not their height, so the intensify kinds serve
        // just to tell equipment from treasures.
        return countIf(places, [=](const auto* place) { return place->f_GetLevels(type).size() >= pieces; });
    };
    switch (achievement) {
        case eAchv_Formation6CardLv:
            return weakest(&CardPoolDT::m_iLv);
        case eAchv_Formation6CardEvolve:
            return weakest(&CardPoolDT::m_iEvolveLv);
        case eAchv_Formation6CardAwaken:
            return weakest(&CardPoolDT::m_iLvAwaken);
        case eAchv_4EquipFormationCards:
            return dressed(EM_MasterType::EquipIntensify, GameConst::TaskEquipCheckNum);
        case eAchv_2TreasureFormationCards:
            return dressed(EM_MasterType::TreasureIntensify, GameConst::TaskTreasureCheckNum);
        // Anything not counted from the lineup ends here, such as eAchv_Power, which TeamPool
        // works out itself.
        default:
            return 0;
    }
}

int f_GetMasterLevel(EM_MasterType type, const TeamPoolDT& place) {
    const auto levels = place.f_GetLevels(type);
    // One empty part rules out any master, which -1 keeps apart from 0, a full set that has
    // reached none. The check also makes sure that min gets at least one level. Pieces at 12, 9,
    // 15 and 10 count as 9.
    if (levels.size() < (isTreasure(type) ? kTreasureParts.size() : kEquipParts.size())) return -1;
    return f_GetMasterLevel(type, std::ranges::min(levels));
}

int f_GetMasterLevel(EM_MasterType type, int lowest) {
    int reached = 0;
    // Climbs one master at a time and stops at the first that is out of reach or missing. If
    // masters ask for 10, 20 and 30, a lowest level of 25 gives 2. This needs rows of a kind to be
    // in rising order of iLv.
    while (const auto next = f_GetMasterDT(type, reached + 1)) {
        if (lowest < next->iLv) break;
        ++reached;
    }
    return reached;
}

RowRef<MasterDT> f_GetMasterDT(EM_MasterType type, int level) {
    // The level is the row's rank among those of its type, in table order. It is only counted down
    // on rows of that type, so for level 2 the second match is returned. A level of 0 or less
    // never reaches 0 and gives null.
    for (const auto& master : tables::m_MasterSC.f_GetAll())
        if (master.iType == static_cast<int>(type) && --level == 0) return &master;
    return nullptr;
}

const PoolOf teamPool(DataPool::m_TeamPool);
