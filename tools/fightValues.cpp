#include <algorithm>
#include <cstdio>
#include <fstream>
#include <iterator>
#include <map>
#include <sstream>

#include "engine/Text.h"
#include "framework/util/BaseTools.h"
#include "standin/Battle.h"
#include "standin/Dungeon.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/ChallengeTables.h"
#include "tables/DungeonTables.h"
#include "tables/SCPool.h"
#include "tools/TableSource.h"

// fightValues fights against all whose page says how strong one has to be, with lineups as players have them,
// and writes that into their tables. Run it after each change of heroes, monsters or rules of the fight.
namespace {
constexpr int kTries = 9, kEnough = 8;
constexpr int kFull = 100, kMost = 2 * kFull, kStep = 3;  // percent
constexpr int kNeighbours = 4;                            // on each side

int powerOf(const Lineup& lineup) {
    int power = 0;
    for (const auto& fighter : lineup) power += fighter.property.f_GetBattlePower();
    return power;
}

int inThreeDigits(int value) {
    int unit = 1;
    while (value / unit >= 1000) unit *= 10;
    return value / unit * unit;
}

// The first hero of a rival is by far the best. Players train all theirs alike.
Lineup even(Lineup lineup) {
    for (int id = 1; id < RoleProperty::End; ++id) {
        std::int64_t sum = 0;
        for (const auto& fighter : lineup) sum += fighter.property.f_GetProperty(id);
        for (auto& fighter : lineup)
            fighter.property.f_AddProperty(id, sum / std::ssize(lineup) - fighter.property.f_GetProperty(id));
    }
    return lineup;
}

// Between one rival and the next lies much.
Lineup scale(Lineup lineup, int percent) {
    for (auto& fighter : lineup)
        for (int strength = RoleProperty::Atk; strength <= RoleProperty::MDef; ++strength)
            fighter.property.f_AddProperty(
                strength, fighter.property.f_GetProperty(strength) * (percent - kFull) / kFull);
    return lineup;
}

class Judge {
public:
    Judge() {
        constexpr int kFirst = 2, kLast = 20;  // levels
        newcomer_.makeRole(0, "newcomer");
        for (int level = kFirst; level <= kLast; ++level) beginners_.push_back(begin(level));
    }

    // The least power that nearly always wins. The first foes are for somebody who has just begun.
    int f_GetValue(const Lineup& foes, const Lineup& friends = {}) {
        const auto wins = [&](const Lineup& own) { return isWon(own, foes, friends); };
        if (const auto newcomer = lineupOf(newcomer_); wins(newcomer)) return leastOf(newcomer, wins);
        const auto beginner = std::ranges::find_if(beginners_, wins);
        if (beginner != beginners_.end()) return inThreeDigits(powerOf(*beginner));
        const auto rival = [this](int place) { return even(lineupOf(*realm_.findById(rivalId(place)))); };
        int strong = 1, weak = kRivals + 1;
        while (weak - strong > 1) {
            const int middle = (strong + weak) / 2;
            (wins(rival(middle)) ? strong : weak) = middle;
        }
        // Who they are counts as well, so some neighbours fight, and the middle one of them is as players
        // are.
        std::vector<int> values;
        for (int place = std::max(1, strong - kNeighbours);
             place <= std::min<int>(kRivals, strong + kNeighbours); ++place)
            values.push_back(leastOf(rival(place), wins));
        std::ranges::sort(values);
        return values[values.size() / 2];
    }
    Player& f_GetNewcomer() { return newcomer_; }

private:
    // In his first hour a player finds one plain hero after the other, and has put little into them.
    Lineup begin(int level) {
        auto& player = realm_.join(fmt::format("level {}", level));
        player.makeRole(0, player.account());
        player.hero().m_iLv = level;
        for (const int hero : {1410, 1211, 1212, 1111, 1412}) player.give(EM_ResourceType::Card, hero, 1);
        lineUp(player);
        auto lineup = lineupOf(player);
        lineup.resize(std::min(lineup.size(), static_cast<std::size_t>(level)));
        return lineup;
    }
    static int leastOf(const Lineup& fighters, const auto& wins) {
        int weak = 0, strong = kMost;
        while (strong - weak > kStep) {
            const int middle = (weak + strong) / 2;
            (wins(scale(fighters, middle)) ? strong : weak) = middle;
        }
        return inThreeDigits(powerOf(scale(fighters, strong)));
    }
    bool isWon(Lineup own, const Lineup& foes, const Lineup& friends) {
        own.insert(own.end(), friends.begin(), friends.end());
        int won = 0;
        for (unsigned seed = 1; seed <= kTries; ++seed) won += fight(own, foes, seed).isWin;
        return won >= kEnough;
    }

    Realm realm_{sampleTables()};
    Player& newcomer_ = realm_.join("newcomer");
    std::vector<Lineup> beginners_;  // the weakest first
};

// A column of a table, where a row gets a value.
template <class Row>
void write(const std::string& table, std::string_view name, const Table<Row>& rows, auto valueOf) {
    std::map<int, int> values;
    for (const Row& row : rows.f_GetAll())
        if (const int value = valueOf(row)) values[row.iId] = value;
    const auto path = contentFolder() / "tables" / (table + ".tsv");
    std::ifstream in(path);
    std::ostringstream out;
    std::ptrdiff_t column = -1;
    for (std::string line; std::getline(in, line); out << '\n') {
        std::vector<std::string> cells;
        std::istringstream row(line);
        for (std::string cell; std::getline(row, cell, '\t');) cells.push_back(cell);
        if (column < 0) column = std::ranges::find(cells, name) - cells.begin();
        const auto value =
            values.find(cells.empty() ? 0 : BaseTools::f_ToNumber<int>(cells.front()).value_or(0));
        if (value == values.end()) {
            out << line;
            continue;
        }
        auto& cell = cells.at(static_cast<std::size_t>(column));
        std::printf("%s %d %s -> %d\n", table.c_str(), value->first, cell.c_str(), value->second);
        const bool isText = name.starts_with("sz");  // which players read as it stands
        cell = isText ? dotted(value->second) : std::to_string(value->second);
        for (std::size_t i = 0; i < cells.size(); ++i) out << (i ? "\t" : "") << cells[i];
        if (line.ends_with('\t')) out << '\t';
    }
    in.close();
    std::ofstream(path) << out.str();
}
}  // namespace

int main() {
    SCPool::GetInstance().f_LoadSC(sampleTables());
    Judge judge;
    auto& newcomer = judge.f_GetNewcomer();
    write("DungeonTollgate", "iFightValue", tables::m_DungeonTollgateSC, [&](const auto& tollgate) {
        return tollgate.iEnergyCost
                   ? judge.f_GetValue(foesAt(newcomer, tollgate), friendsAt(newcomer, tollgate))
                   : 0;
    });
    write("TrialTower", "iFightValue", tables::m_TrialTowerSC, [&](const auto& floor) {
        return judge.f_GetValue(monsters(BaseTools::f_String2ArrayInt(floor.szMonsterId)));
    });
    write("PatrolLand", "iPower", tables::m_PatrolLandSC,
          [&](const auto& land) { return judge.f_GetValue(monsters(land.iMonster)); });
    write("DailyPveGate", "szZhanLi1", tables::m_DailyPveGateSC,
          [&](const auto& gate) { return judge.f_GetValue(monsters(gate.iMoster)); });
}
