#include <algorithm>
#include <cstdio>
#include <fstream>
#include <iterator>
#include <map>
#include <sstream>

#include "standin/Battle.h"
#include "standin/Dungeon.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/DungeonTables.h"
#include "tools/TableSource.h"

// fightValues fights at each tollgate with lineups as players have them, and writes into DungeonTollgate.tsv
// how strong one has to be there. Run it after each change of heroes, monsters or rules of the fight.
namespace {
constexpr int kTries = 9, kFull = 100, kStep = 3;  // the latter in percent

int powerOf(const Lineup& lineup) {
    int power = 0;
    for (const auto& fighter : lineup) power += fighter.property.f_GetBattlePower();
    return power;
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
Lineup weaken(Lineup lineup, int percent) {
    for (auto& fighter : lineup)
        for (int strength = RoleProperty::Atk; strength <= RoleProperty::MDef; ++strength)
            fighter.property.f_AddProperty(
                strength, fighter.property.f_GetProperty(strength) * (percent - kFull) / kFull);
    return lineup;
}

class Tollgate {
public:
    Tollgate(Realm& realm, Player& newcomer, const DungeonTollgateDT& row)
        : realm_(realm), newcomer_(newcomer), row_(row) {}

    // The least power that wins more often than not. The first foes are for somebody who has just begun.
    int f_GetValue() {
        if (const auto newcomer = lineupOf(newcomer_); isWon(newcomer)) return leastOf(newcomer);
        const auto wins = [this](int place) { return isWon(even(lineupOf(rival(place)))); };
        int strong = 1, weak = kRivals + 1;
        while (weak - strong > 1) {
            const int middle = (strong + weak) / 2;
            (wins(middle) ? strong : weak) = middle;
        }
        return leastOf(even(lineupOf(rival(strong))));
    }

private:
    int leastOf(const Lineup& winners) {
        int least = kFull;
        while (least > kStep && isWon(weaken(winners, least - kStep))) least -= kStep;
        return powerOf(weaken(winners, least));
    }
    Player& rival(int place) { return *realm_.findById(rivalId(place)); }
    bool isWon(Lineup own) {
        auto& player = rival(kRivals);
        const auto friends = friendsAt(player, row_), foes = foesAt(player, row_);
        own.insert(own.end(), friends.begin(), friends.end());
        int won = 0;
        for (unsigned seed = 1; seed <= kTries; ++seed) won += fight(own, foes, seed, realm_.tables).isWin;
        return won > kTries / 2;
    }

    Realm& realm_;
    Player& newcomer_;
    const DungeonTollgateDT& row_;
};

int inTwoDigits(int value) {
    int unit = 1;
    while (value / unit >= 1000) unit *= 10;
    return value / unit * unit;
}
}  // namespace

int main() {
    Realm realm(sampleTables());
    auto& newcomer = realm.join("newcomer");
    newcomer.makeRole(0, "newcomer");
    std::map<std::string, int> values;
    for (const auto& row : realm.tables.m_DungeonTollgateSC.f_GetAll())
        if (row.iEnergyCost)
            values[std::to_string(row.iId)] = inTwoDigits(Tollgate(realm, newcomer, row).f_GetValue());

    const auto path = contentFolder() / "tables/DungeonTollgate.tsv";
    std::ifstream in(path);
    std::ostringstream out;
    int column = -1;
    for (std::string line; std::getline(in, line); out << '\n') {
        std::vector<std::string> cells;
        std::istringstream row(line);
        for (std::string cell; std::getline(row, cell, '\t');) cells.push_back(cell);
        if (column < 0) column = static_cast<int>(std::ranges::find(cells, "iFightValue") - cells.begin());
        const auto value = values.find(cells.empty() ? "" : cells.front());
        if (value == values.end()) {
            out << line;
            continue;
        }
        auto& cell = cells.at(static_cast<std::size_t>(column));
        std::printf("%s %s -> %d\n", value->first.c_str(), cell.c_str(), value->second);
        cell = std::to_string(value->second);
        for (std::size_t i = 0; i < cells.size(); ++i) out << (i ? "\t" : "") << cells[i];
        if (line.ends_with('\t')) out << '\t';
    }
    in.close();
    std::ofstream(path) << out.str();
}
