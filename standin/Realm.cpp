/*
 * Runs the world behind the requests: its clock, the accounts with their files, the tables of the
 * present round and the rivals. A request goes through answer(), which lets the features act and
 * then commits or undoes the changes of all players together. beginTime() closes day, week and
 * round for everybody, and pays before it forgets. keepIn() locks a folder, reads the players and
 * packs the tables of the latest round they know, so that beginTime() can still settle that round
 * by its own rules.
 */
#include "standin/Realm.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
#include <iostream>

#include "engine/Storage.h"
#include "engine/WallClock.h"
#include "framework/util/BaseTools.h"
#include "standin/Feature.h"
#include "standin/Md5.h"
#include "standin/Rivals.h"

namespace {
// Ties a kind of record to the occasion that ends its time and to the count that shows when a new
// one is there. A player is late when his begun differs from that count.
struct Span {
    Kept::Lasts lasts;
    Occasion ends;
    int (Realm::*now)() const;
    KeptRecord<i32> begun;  // the one of which he knows
};
// The round must stay last, for keepIn() reads it with kSpans.back().
const std::array kSpans{Span{Kept::ForTheDay, DayEnds, &Realm::today, KeptRecord<i32>{"day"}},
                        Span{Kept::ForTheWeek, WeekEnds, &Realm::week, KeptRecord<i32>{"week"}},
                        Span{Kept::ForTheRound, RoundEnds, &Realm::round, KeptRecord<i32>{"round"}}};

// What another version keeps in a form of its own stays under "name/size" until that one comes back.
std::string keyOf(std::string_view name, int recordSize) {
    const auto* kept = Kept::find(name);
    const bool isOurs = kept && std::cmp_equal(kept->recordSize, recordSize);
    return isOurs ? std::string(name) : fmt::format("{}/{}", name, recordSize);
}

std::string packed(const Holdings& holdings) {
    CreateSocketBuf file(static_cast<int>(holdings.size()));
    for (const auto& [key, records] : holdings) {
        // Splits a key like "day/8" into name and size. A key without a slash leaves no size, and
        // then the one in use now is written, so Kept::find must know such a name.
        std::string_view size = key;
        const auto name = BaseTools::f_NextPart(size, "/");
        file.f_AddEndString(name);
        file.f_Add(size.data() ? BaseTools::atoi(size) : static_cast<int>(Kept::find(name)->recordSize));
        file.f_AddEndString(records);
    }
    return md5(file.f_GetBuf()) + file.f_GetBuf();
}

// Throws for a file that is damaged.
Holdings unpacked(std::string_view file) {
    // A file too short for a digest, also an empty one, fails the comparison below, as substr
    // takes just what is there.
    const auto digest = file.substr(0, md5("").size());
    file.remove_prefix(digest.size());
    if (md5(file) != digest) throw std::runtime_error("damaged");
    ReadBuf rest(file);
    Holdings holdings;
    for (int left = rest.f_ReadInt(); left > 0; --left) {
        const auto name = rest.f_ReadEndString();
        const int recordSize = rest.f_ReadInt();
        holdings.emplace(keyOf(name, recordSize), rest.f_ReadEndString());
    }
    return holdings;
}
}  // namespace

Realm::Realm(TableFile pack) : pack_(std::move(pack)) { packTables(round()); }
// Closing the folder also gives up the lock that flock holds on it.
Realm::~Realm() { close(lock_); }

void Realm::packTables(int round) {
    // Rounds follow each other without a gap: round 2 begins 28 days after the world. If its
    // tables are packed already nothing happens, so this can be called on every occasion.
    const int firstDay = began_ + round * kRound;
    if (std::exchange(packedFor_, firstDay) == firstDay) return;
    tableFile_ = pack_(firstDay);
    tables.f_LoadSC(tableFile_);
}

const std::string& Realm::tableFile() {
    // Comes first, as a new round may bring other tables.
    beginTime();
    return tableFile_;
}

int Realm::now() const { return stands_ ? stands_ : static_cast<int>(WallClock::time()) + ahead; }
int Realm::today() const { return BaseTools::f_GetTotalDaysByTime(now()); }
int Realm::week() const {
    constexpr int kMonday = 3;  // the first of all days was a Thursday
    // Moves the change of weeks to Monday: day 3, a Sunday, gives 6 / 7 = 0, and day 4 gives 7 / 7
    // = 1.
    return (today() + kMonday) / 7;
}
int Realm::midnight(int day) const {
    // The time is read once, so that its day and its second belong together even if midnight
    // passes meanwhile. For a later day the difference is negative, which gives a midnight to
    // come.
    const int time = now(), today = BaseTools::f_GetTotalDaysByTime(time);
    return time - BaseTools::f_GetSecondOfDayByTime(time) - (today - day) * BaseTools::kDay;
}
bool Realm::isBetween(int start, int end) const {
    return BaseTools::f_Data2Int(start) < now() && now() < BaseTools::f_Data2Int(end);
}

int Realm::beganIn(const std::filesystem::path& folder) {
    const auto file = folder / "began";
    int date = BaseTools::atoi(readFile(file).value_or(""));
    // Without a positive date in the file the world begins today, by the machine's clock and
    // without the seconds in ahead.
    if (date <= 0) date = BaseTools::f_GetDate(WallClock::time());
    if (!writeFileAtomically(file, std::to_string(date)))  // each time, to see that there is room
        throw std::runtime_error(
            fmt::format("Nothing can be written into {}. The disk may be full.", folder.string()));
    return BaseTools::f_GetTotalDaysByTime(BaseTools::f_Data2Int(date));
}
void Realm::beginTime() {
    bool hasBegun = false;
    for (const auto& [lasts, ends, now, begun] : kSpans) {
        const int current = (this->*now)();
        std::vector<std::pair<Player*, int>> late;  // and in which each still is
        for (auto& [_, each] : players)
            if (const int before = std::exchange(each[begun], i32{current}); before != current)
                late.emplace_back(&each, before);
        // A day ends only for those who were last here on that very day: if before is 100, the
        // clock stands at the last second of day 100 for them. Week and round end at the present
        // time.
        for (const auto& [each, before] : late)
            if (!each->name().empty() && (ends != DayEnds || each->lastDay() == before))
                asOf(ends == DayEnds ? midnight(before + 1) - 1 : this->now(),
                     [&] { Feature::follow(ends, *each); });
        // In a loop of its own, because ranks compare all players: nobody's records may go before
        // the last one has been rewarded.
        for (const auto& [each, _] : late) each->forget(lasts);
        hasBegun = hasBegun || !late.empty();
    }
    packTables(round());  // what was earned has been paid by those of then
    if (!hasBegun) return;
    for (auto& [_, each] : players) each.commit();  // whatever becomes of the request
}

void Realm::keepIn(const std::filesystem::path& folder, std::string_view world) {
    folder_ = world.empty() ? folder : folder / world;
    began_ = beganIn(folder);
    std::filesystem::create_directories(folder_);
    // The old folder is closed before flock is called, so keeping the players in the same one
    // again doesn't run into its own lock.
    close(std::exchange(lock_, open(folder_.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC)));
    if (flock(lock_, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK)  // some disks can't lock a folder
        throw std::runtime_error(
            fmt::format("The game is open already, with its players in {}.", folder.string()));

    std::map<std::int64_t, std::filesystem::path> files;  // who came first is the one with that account
    for (const auto& file : std::filesystem::directory_iterator(folder_)) {
        // "1000.player", "1000.player.old" and "1000.player.moved" all give 1000, so an id is
        // tried even when only its copy aside is left. Names that are no number are passed over.
        const auto id = BaseTools::f_ToNumber<std::int64_t>(file.path().stem().stem().string());
        if (id) files.emplace(*id, folder_ / fmt::format("{}.player", *id));
    }
    const auto isRead = [this](const std::filesystem::path& file) {
        if (!exists(file)) return false;
        try {
            Player player(*this, unpacked(readFile(file).value_or("")));
            if (!player.id()) throw std::runtime_error("nobody's");
            // If the account is there already, that player stays and this file still counts as
            // read.
            players.emplace(player.account(), std::move(player));
            return true;
        } catch (const std::exception& fault) {
            std::clog << file << " is " << fault.what() << std::endl;
            return false;
        }
    };
    for (const auto& [id, file] : files) {
        // Done before reading, or a new player could get the id of an unreadable file and write
        // over it.
        lastId_ = std::max(lastId_, id);
        if (isRead(file)) continue;
        // Versions that can't read each other's take turns: what one leaves waits for it beside the other's.
        const auto aside = file.string() + ".old", between = file.string() + ".moved";
        std::error_code none;  // either may be missing
        // Swaps the two: the unreadable file becomes .moved, a readable .old takes its place, and
        // .moved becomes the new .old. The third name keeps one from overwriting the other.
        std::filesystem::rename(file, between, none);
        if (isRead(aside)) std::filesystem::rename(aside, file, none);
        std::filesystem::rename(between, aside, none);
    }
    int last = players.empty() ? round() : 0;  // a new one begins when somebody comes
    for (auto& [_, each] : players) last = std::max<int>(last, each[kSpans.back().begun]);
    packTables(last);
}

bool Realm::keep(std::int64_t id, const Holdings& holdings) const {
    // Without a folder there is nothing to write, and that counts as kept.
    return folder_.empty() || writeFileAtomically(folder_ / fmt::format("{}.player", id), packed(holdings));
}
bool Realm::isKept() const {
    return std::ranges::all_of(players, [](const auto& each) { return each.second.isKept(); });
}

Player& Realm::join(std::string_view account) {
    const auto known = players.find(account);
    if (known != players.end()) return known->second;
    return players.emplace(account, Player(*this, account, ++lastId_)).first->second;
}

Player* Realm::findById(std::int64_t id) {
    const UseTables own(tables);
    if (isRival(id)) {
        const auto known = rivals_.find(id);
        // Made once per request, so that later calls give the same object and its address can be
        // compared.
        return known != rivals_.end() ? &known->second
                                      : &rivals_.emplace(id, makeRival(*this, id)).first->second;
    }
    const auto found = std::ranges::find_if(players, [=](auto& each) { return each.second.id() == id; });
    return found == players.end() ? nullptr : &found->second;
}

Player* Realm::findByName(std::string_view role) {
    const UseTables own(tables);
    // Names are compared before anybody is made, so just the rival asked for gets built.
    for (int place = 1; place <= kRivals; ++place)
        if (rivalName(rivalId(place)) == role) return findById(rivalId(place));
    const auto found = std::ranges::find_if(players, [=](auto& each) { return each.second.name() == role; });
    return found == players.end() ? nullptr : &found->second;
}

Player& Realm::commons() {
    constexpr std::int64_t kCommons = 1;
    const auto known = players.find("");
    if (known != players.end()) return known->second;
    auto& commons = players.emplace("", Player(*this, "", kCommons)).first->second;
    // Marks the present day, week and round as known, or beginTime() would take this one for late.
    // The commit below keeps a refused request from undoing what WorldBegins did.
    for (const auto& span : kSpans) commons[span.begun] = (this->*span.now)();
    Feature::follow(WorldBegins, commons);
    commons.commit();
    return commons;
}

int Realm::answer(Player& player, int command, ReadBuf request) {
    int result = OR_Succeed;
    try {
        if (player.name().empty()) refuse(eOR_CreateAndLogin);
        // Read before come() is called, so that it still tells of his last visit.
        const bool isNewDay = player.lastDay() != today();
        player.come();
        if (isNewDay) Feature::follow(TimePasses, player);  // what begins today counts what he does now
        if (!Feature::follow(command, player, request)) {
            std::clog << "nobody answers " << command << std::endl;
            refuse(eOR_Default);
        }
        Feature::follow(TimePasses, player);
    } catch (const Refusal& refusal) {
        result = refusal.code;
    } catch (const std::exception& fault) {
        std::clog << "request " << command << " failed: " << fault.what() << std::endl;
        result = eOR_ParamErr;
    }
    // Pointers to rivals from findById() end here.
    rivals_.clear();
    // A request can change others too, for instance whom it praises, so everybody is committed or
    // undone and not just the asker.
    for (auto& [_, each] : players) result == OR_Succeed ? each.commit() : each.undo();
    return result;
}
