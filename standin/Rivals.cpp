/*
 * Invents the rivals whom nobody plays. Their level, name, rank and hours follow from their
 * number, the realm's age and the clock, so the same question gets the same answer without
 * anything being stored. progressOf feeds levelOf and ladder, on which rivalAt and both firstRival
 * searches rest. makeRival turns a number into a full Player, who is equipped through the same
 * requests a client would send.
 */
#include "standin/Rivals.h"

#include <numeric>
#include <random>

#include "core/data/Quality.h"
#include "core/ui/SystemOpen.h"
#include "framework/util/BaseTools.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "tables/EquipTables.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"

namespace {
// Rival 5 is 1,000,005 here and 2,000,005 abroad. Ids of players must stay at or below one
// million.
constexpr std::int64_t kServerIds = 1'000'000;  // those here come after the players, and then those abroad
constexpr int kTrained = 10, kAwakened = 20, kPlaces = 6;

// How far one has come, in hundredths of a level. The best grow by one in two days, the last have always just
// begun, and each plays more for two weeks and then less for two.
int progressOf(const Realm& realm, int number) {
    constexpr int kLowest = 600, kHighest = 9000, kHalfADay = 25, kTwoWeeks = 14;
    // In a round of 28 days the first 14 count three half days each and the other 14 count one:
    // day 14 gives 42, day 28 gives 56. That is two a day on average, or 50 hundredths of a level
    // for the best.
    const auto halfDays = [=](int day) {
        return day + 2 * (day / (2 * kTwoWeeks) * kTwoWeeks + std::min(day % (2 * kTwoWeeks), kTwoWeeks));
    };
    // Shifts each rival's round, so that they are not all busy in the same weeks. Subtracting
    // halfDays(since) below makes everyone start from 0 when the realm is new.
    const int since = number * 5 % (2 * kTwoWeeks);
    // Those who have left gain nothing and keep the level they began with.
    const int played = hasLeft(rivalId(number)) ? 0 : halfDays(since + realm.age()) - halfDays(since);
    return kHighest - (kHighest - kLowest) * number / kRivals +
           played * kHalfADay * (kRivals - number) / kRivals;
}
int levelOf(const Realm& realm, int number) {
    return std::min(progressOf(realm, number) / 100, tables::m_CarLvUpSC.f_GetAll().back().iId);
}

// Their numbers, the strongest first. They overtake each other overnight.
const std::vector<int>& ladder(const Realm& realm) {
    // Kept for each thread and sorted again only when the age changes. Progress depends on nothing
    // else of the realm, so realms of the same age can share it. The reference returned shows new
    // contents once another age is asked for.
    thread_local std::vector<int> numbers(kRivals);
    thread_local int age = -1;
    if (const int today = realm.age(); std::exchange(age, today) != today) {
        std::iota(numbers.begin(), numbers.end(), 1);
        // Stable, so of two with equal progress the lower number stands first.
        std::ranges::stable_sort(numbers, std::greater{},
                                 [&](int number) { return progressOf(realm, number); });
    }
    return numbers;
}

bool isAbroad(std::int64_t id) { return id / kServerIds == 2; }

struct Name {
    std::string text;
    bool isWoman;
};
Name nameOf(std::int64_t id) {
    // Those abroad go on counting after those here, so rival 1 abroad takes a later turn in the
    // table than rival 1 here.
    const auto number = static_cast<std::size_t>(rivalNumber(id) + isAbroad(id) * kRivals);
    const auto& row = tables::m_RandNameSC.f_GetAll().inTurn(number);
    const bool isWoman = number % 3 == 0;
    return {fmt::format("{}{}{}", row.szName1, row.szName2, isWoman ? row.szNameW : row.szNameM), isWoman};
}

// Of those on one level, who stands further up has refined his clothes by one step more.
void refine(Player& rival, int number) {
    const auto& numbers = ladder(rival.realm);
    const auto own = std::ranges::find(numbers, number);
    // The distance from own to below is how many share his level from him downward. If nobody is
    // weaker it runs to the end of the ladder.
    const auto below = std::ranges::find_if(own, numbers.end(), [&](int other) {
        return levelOf(rival.realm, other) < levelOf(rival.realm, number);
    });
    std::vector<i16*> worn;
    for (auto& piece : rival[kEquips])
        if (rival.isPlaced(piece.iId)) worn.push_back(&piece.m_lvRefine);
    // With three on a level, the first gets steps 1 and 2, the second gets step 1 and the third
    // none. The remainder spreads the steps over the pieces he wears; the check for none keeps it
    // from dividing by zero.
    for (std::size_t step = 1; !worn.empty() && std::cmp_less(step, below - own); ++step) {
        auto& refined = *worn[step % worn.size()];
        refined = static_cast<std::int16_t>(refined + 1);
    }
}

// The further back a hero stands, the less he has been trained.
void train(Player& player) {
    const int level = player.level();
    int place = 0;
    for (auto& hero : player[kHeroes]) {
        auto& steps = tables::m_CardEvolveSC;
        // At level 50 the first hero has 50, the third 46. It must be set before the steps below,
        // which compare their needs with it.
        hero.m_iLv = std::max(1, level - place * 2);
        hero.m_iExp = 10 * hero.m_iLv;
        // Only the first three are awakened. The number of steps within reach is the level of
        // awakening, up to step 20.
        if (place < 3)
            hero.m_iLvAwaken = static_cast<int>(
                std::ranges::count_if(tables::m_AwakenCardSC.f_GetAll(), [&](const AwakenCardDT& step) {
                    return step.iCardNeedLv <= hero.m_iLv && step.iId <= kAwakened;
                }));
        hero.uSkyDestinyLv = static_cast<std::int16_t>(std::max(0, level / 8 - place));
        // Follows the chain of steps from the hero's first one and keeps the last whose level he
        // has. It ends at a step that is missing or too high, and only the first six heroes
        // evolve.
        for (auto step = steps.f_GetSC(tables::m_CardSC.f_GetSC(hero.m_iTempleteId)->iEvolveId);
             place < kPlaces && step && step->iNeedLv <= hero.m_iLv; step = steps.f_GetSC(step->iNextLvId))
            hero.m_iEvolveId = step->iId;
        if (++place == kTrained) return;
    }
}

// luck is where the search begins, and it goes round the numbers until someone is here. It
// therefore needs at least one rival who is, and a luck that is not negative.
std::int64_t someoneHere(const Realm& realm, int luck) {
    while (!isHere(realm, rivalId(1 + luck % kRivals))) ++luck;
    return rivalId(1 + luck % kRivals);
}

// The best that nobody wears yet.
template <class Record, class Row>
std::int64_t findFree(Player& player, const KeptList<Record>& list, const Table<Row>& rows, int part) {
    // Takes the first free piece for this part in the order of the list, and does not compare
    // pieces. With none it gives 0, which dress passes on as an empty part.
    for (auto& piece : player[list])
        if (rows.f_GetSC(piece.m_iTempleteId)->iSite == part && !player.isPlaced(piece.iId)) return piece.iId;
    return 0;
}

// He lines up and dresses as everybody does.
template <class... Fields>
void ask(Player& player, int command, const Fields&... fields) {
    // Packs the fields as a client's message and reads them back in the handler, so a rival passes
    // the same checks as a player. The types and order of the fields must match what that handler
    // reads.
    const CreateSocketBuf request(fields...);
    Feature::follow(command, player, ReadBuf(request.f_GetBuf()));
}

// Parts count from 1 and the array from 0. Up to the belt they are equipment, after it treasures.
void dress(Player& player, std::uint8_t place) {
    TeamPool::Parts pieces;
    for (int part = eEquipPart_Weapon; part <= eEquipPare_MagicRight; ++part)
        pieces[static_cast<std::size_t>(part - 1)] =
            part <= eEquipPart_Belt ? findFree(player, kEquips, tables::m_EquipSC, part)
                                    : findFree(player, kTreasures, tables::m_TreasureSC, part);
    for (const auto id : pieces) {
        // Each place is five levels behind the one before. At level 60, place 2 has 50:
        // strengthened to 50, refined to 5, with 100 * 50 * 50 = 250,000 noted as spent.
        const int level = std::max(1, player.level() - place * 5);
        if (auto* equip = player[kEquips].find(id)) {
            equip->m_lvIntensify = static_cast<std::int16_t>(level);
            equip->m_lvRefine = static_cast<std::int16_t>(level / 10);
            if (place == 0) equip->m_sstars = 2;
            player.spentOn(id).money = 100 * level * level;
        }
        if (auto* treasure = player[kTreasures].find(id))
            treasure->m_lvIntensify = static_cast<std::int16_t>(std::max(1, level / 3));
    }
    // Only this puts the pieces on. Until then findFree still counts them as free, so it has to
    // happen before the next place is dressed.
    ask(player, CS_FormationChangeEquipOneKey, place, pieces);
}

// Others of one quality, one after the other from somewhere on.
void recruit(Player& rival, int quality, int from) {
    std::vector<int> heroes;
    for (const auto& hero : tables::m_CardSC.f_GetAll())
        if (hero.iImportant == quality && hero.iCardType != 1 && hero.iCardCamp < eCardNo)
            heroes.push_back(hero.iId);
    if (heroes.empty()) return;
    // Five heroes, for the places behind the main one. Starting from his number gives neighbours
    // different teams. With fewer than five to choose from, the remainder makes some come twice.
    for (int i = 1; i < kPlaces; ++i)
        rival.give(EM_ResourceType::Card, heroes[static_cast<std::size_t>(from + i) % heroes.size()], 1);
}

void buyClothes(Player& rival, int quality) {
    // Six of each piece, so that every place finds one of its own.
    for (const auto& piece : tables::m_EquipSC.f_GetAll())
        if (piece.iColour == quality) rival.give(EM_ResourceType::Equip, piece.iId, kPlaces);
}
}  // namespace

// A throw that can be repeated: the same who and when give the same result, from 0 to below - 1. A
// bound under 1 counts as 1. The last shift leaves 31 bits, which fit an int without turning
// negative.
int luckOf(std::int64_t who, std::int64_t when, int below) {
    auto thrown = static_cast<std::uint64_t>(who) * 0x9E3779B97F4A7C15U + static_cast<std::uint64_t>(when);
    for (int times = 0; times < 2; ++times) thrown = (thrown ^ thrown >> 31) * 0xBF58476D1CE4E5B9U;
    return static_cast<int>((thrown >> 33) % static_cast<unsigned>(std::max(below, 1)));
}

std::int64_t rivalId(int number, Home home) { return (home == Home::Abroad ? 2 : 1) * kServerIds + number; }
// Gives 0 for whoever is not a rival: players, the bare 1,000,000 and 2,000,000, and numbers above
// kRivals.
int rivalNumber(std::int64_t id) {
    const bool isOne = id > kServerIds && id / kServerIds <= 2;
    return isOne && id % kServerIds <= kRivals ? static_cast<int>(id % kServerIds) : 0;
}
bool hasLeft(std::int64_t id) {
    constexpr int kEvery = 20;
    return isRival(id) && rivalNumber(id) % kEvery == 0;
}

// Each comes every day at an hour of his own. The others left before the world began.
int rivalSeen(const Realm& realm, std::int64_t id) {
    constexpr int kHour = 3600, kStays = 12 * kHour, kBetween = 3000;
    const int number = rivalNumber(id), now = realm.now(), time = BaseTools::f_GetSecondOfDayByTime(now);
    // The time of day and the age are taken off, which leads back to the midnight of the realm's
    // first day. The result thus stays the same as days pass, and each number lies 50 minutes
    // further back.
    if (hasLeft(id)) return now - time - realm.age() * BaseTools::kDay - number * kBetween;
    // Rival 5 comes at 5 * 7 % 24 = 11 o'clock and stays until 23. At 10 he came 23 hours ago, so
    // he was last seen 11 hours ago. Adding a day keeps the remainder from being negative.
    const int sinceHeCame = (time + BaseTools::kDay - number * 7 % 24 * kHour) % BaseTools::kDay;
    return now - std::max(sinceHeCame - kStays, 0);
}
// While he stays, rivalSeen gives now itself, so being equal is enough.
bool isHere(const Realm& realm, std::int64_t id) { return rivalSeen(realm, id) == realm.now(); }
Player& meetRival(Player& player) {
    return *player.realm.findById(someoneHere(player.realm, player.random(kRivals)));
}

std::vector<Again::Time> Again::newTo(Player& player) const {
    auto& realm = player.realm;
    const int last = realm.now() / every;
    std::vector<Time> times;
    // Goes on after the last one heard, but no further back than the latest few. With last 60,
    // latest 3 and 50 heard, it gives 58, 59 and 60.
    for (int number = std::max<int>(player[heard] + 1, last - latest + 1); number <= last; ++number) {
        // Thrown from the number of the time and not from the player's luck, so asking about the
        // same time leads to the same rival. It is looked up as of that moment, for who was here
        // then.
        const auto find = [&] { return someoneHere(realm, luckOf(every, number, kRivals)); };
        times.push_back({number * every, realm.asOf(number * every, find)});
    }
    player[heard] = last;
    return times;
}

// Places count from 1. at() throws for one outside the ladder.
std::int64_t rivalAt(const Realm& realm, int place, Home home) {
    return rivalId(ladder(realm).at(static_cast<std::size_t>(place - 1)), home);
}
int serverOf(const Realm& realm, std::int64_t id) {
    return isAbroad(id) ? Realm::kServers + 1 - realm.server : realm.server;
}
std::string rivalName(std::int64_t id) { return nameOf(id).text; }

// In one word, as the client wants it.
std::string inventName(Realm& realm, bool isWoman) {
    const UseTables own(realm.tables);
    constexpr std::size_t kLongest = 20;
    std::random_device dice;
    const auto rows = tables::m_RandNameSC.f_GetAll();
    std::string name;
    // Tries again until the name fits into 20 bytes and nobody in the realm has it. The two parts
    // come from separate throws, and spaces are taken out before the length is measured.
    do {
        const auto &family = rows.inTurn(dice()), &given = rows.inTurn(dice());
        name = fmt::format("{}{}", family.szName1, isWoman ? given.szNameW : given.szNameM);
        std::erase(name, ' ');
    } while (name.size() > kLongest || realm.findByName(name));
    return name;
}

// The ladder falls in level, so the first who is not above the given level begins all those at or
// below it. If all are above, the last place is given.
int firstRival(const Realm& realm, int level) {
    const auto& numbers = ladder(realm);
    const auto first =
        std::ranges::find_if(numbers, [&](int number) { return levelOf(realm, number) <= level; });
    return std::min(static_cast<int>(first - numbers.begin()) + 1, kRivals);
}
// Halves the range instead of asking everyone, since each question needs a whole rival. This is
// right only if worth does not rise down the ladder. It gives the first place worth at most most,
// or the last place if there is none.
int firstRival(Realm& realm, int (*worth)(Player& player), int most, int from) {
    int to = kRivals;
    while (from < to) {
        const int middle = (from + to) / 2;
        if (worth(*realm.findById(rivalAt(realm, middle))) > most)
            from = middle + 1;
        else
            to = middle;
    }
    return from;
}

Player makeRival(Realm& realm, std::int64_t id) {
    const int number = rivalNumber(id), level = levelOf(realm, number);
    // One quality better for each 20 levels: level 45 gives Green + 3, and Red is the highest.
    const int quality = std::min(EM_Important::Green + 1 + level / 20, EM_Important::Red);
    const auto name = nameOf(id);

    Player rival(realm, {}, id);
    rival.rename(name.text);
    // Two roles for each quality, the woman's being the odd one. Three above Green she is 1000 + 2
    // * 3 + 1 = 1007.
    const int role = 1000 + 2 * (quality - EM_Important::Green) + name.isWoman;
    rival.give(EM_ResourceType::Money, eUserAttr_MainCard, role);
    rival.give(EM_ResourceType::Card, role, 1);
    rival.hero().m_iLv = level;
    // Falls quickly with the number and reaches 0 for the last.
    rival.give(EM_ResourceType::Money, eUserAttr_Vip, 20 * (kRivals - number) / number);
    constexpr int kPlain = 10, kNicest = 15;  // FashionableDressDT
    // Remainders 1 to 5 wear dresses 11 to 15; with 0, 6 or 7 he stays plain.
    if (const int dress = kPlain + number % 8; dress > kPlain && dress <= kNicest) {
        rival.give(EM_ResourceType::Fashion, dress, 1);
        rival[kDresses].begin()->m_iCaridId = rival.hero().iId;
    }
    // The order from here matters. Heroes and clothes must be there before lineUp places them, and
    // refine comes after it because it counts only worn pieces and adds to the levels that dress
    // has set. RivalMade is followed when he is complete.
    Feature::follow(RoleMade, rival);
    recruit(rival, quality, number);
    buyClothes(rival, std::min(quality, EM_Important::Green + level / 15));
    lineUp(rival);
    refine(rival, number);
    Feature::follow(RivalMade, rival);
    return rival;
}

void lineUp(Player& player) {
    train(player);
    for (std::uint8_t place = 0; place < kPlaces; ++place) {
        // Place 0 is always open and already has its hero. The first closed place ends it, so
        // later ones are not looked at.
        if (place > 0 && !player.isOpen(f_GetTeamPosSystem(place))) return;
        // Takes the heroes in the order of the list, the same that train went by. There must be at
        // least as many as open places.
        const std::int64_t hero = player[kHeroes].begin()[place].iId;
        if (place > 0) ask(player, CS_FormationChangeCard, place, hero);
        dress(player, place);
    }
}
