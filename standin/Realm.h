#pragma once
#include <algorithm>
#include <filesystem>
#include <functional>
#include <map>
#include <string>
#include <string_view>

#include "framework/net/ReadBuf.h"
#include "standin/Player.h"
#include "tables/SCPool.h"

// The world that the players share: their accounts, and the rules of all features.
class Realm {
public:
    // Packs the tables, with the dates of the round of events that begins on that day.
    using TableFile = std::function<std::string(int firstDay)>;
    explicit Realm(TableFile pack);
    explicit Realm(std::string_view tableFile)
        : Realm([file = std::string(tableFile)](int) { return file; }) {}
    ~Realm();

    SCPool tables;  // of the rules: a client in this process may have others
    static constexpr int kServers = 2;
    int server = 1;          // the number of this one
    int startLevel = 1;      // of new roles
    bool startsRich = true;  // beyond the first one
    bool tillHangs = false;  // it takes money, and delivers only when the client asks about the order
    int ahead = 0;           // seconds by which the clock here is ahead of the machine's
    int now() const;         // in Unix seconds
    int today() const;       // in days
    // Whether it is now between those midnights, of dates such as 20200101.
    bool isBetween(int start, int end) const;
    int week() const;             // the number of this one, from Monday on
    int midnight(int day) const;  // with which that day begins

    // The day on which the world began whose players are kept in that folder; a new one begins today.
    static int beganIn(const std::filesystem::path& folder);
    int age() const { return std::max(today() - began_, 0); }  // in days
    // Calls the function in the world as it was at that time, when its rivals weren't as far as now.
    // Meanwhile the clock stands still.
    template <class F>
    auto asOf(int time, F function) {
        struct Present {  // comes back, also when a rule refuses meanwhile
            Realm& realm;
            int stands;
            std::map<std::int64_t, Player> rivals;
            ~Present() {
                realm.stands_ = stands;
                realm.rivals_ = std::move(rivals);
            }
        } const present{*this, std::exchange(stands_, time), std::exchange(rivals_, {})};
        return function();
    }
    // Events with dates come again in rounds, the first of which begins with the world. None lasts longer.
    static constexpr int kRound = 14;  // days
    int round() const { return age() / kRound; }
    // Whoever comes first begins the day and the round for everybody, for ranks compare what all have done.
    void beginTime();
    const std::string& tableFile();  // as clients get it today

    // From now on the players are kept in that folder, and those who are there already come back. Worlds that
    // begin together are a folder in there. Throws when nothing can be written there, or another game keeps
    // its players in it.
    void keepIn(const std::filesystem::path& folder, std::string_view world = "");
    bool keep(std::int64_t id, const Holdings& holdings) const;
    bool isKept() const;  // everything, or else the disk is full

    std::map<std::string, Player, std::less<>> players;  // by account
    Player& join(std::string_view account);              // who is new gets one
    // Null for nobody. A rival of Rivals.h is there until the request ends, and what happened to him is then
    // forgotten.
    Player* findById(std::int64_t id);
    Player* findByName(std::string_view itsRole);
    // What belongs to everybody is kept like the things of a player, whom nobody plays.
    Player& commons();

    // Gives the result of a request, an EM_OperateResult.
    int answer(Player& player, int command, ReadBuf request);

private:
    void packTables(int round);

    TableFile pack_;
    std::string tableFile_;
    std::filesystem::path folder_;
    int lock_ = -1;   // the folder, open for as long as it is ours
    int stands_ = 0;  // the time of its clock while that stands still
    int began_ = today();
    int packedFor_ = 0;
    std::int64_t lastId_ = 999;  // of the players, also of those who couldn't be read
    std::map<std::int64_t, Player> rivals_;
};
