#pragma once
#include <algorithm>
#include <cstdint>
#include <functional>
#include <map>
#include <span>
#include <string>
#include <string_view>

#include "framework/net/CreateSocketBuf.h"
#include "framework/net/SocketPackTools.h"

// All that the servers know of a player: packed records, by what they are of.
using Holdings = std::map<std::string, std::string, std::less<>>;

// The end of a message: a count, then so many records.
struct List {
    std::string records;
    std::size_t recordSize;
};
template <class Range>
List listOf(const Range& records) {
    CreateSocketBuf packed;
    for (const auto& record : records) packed.f_Add(record);
    return {packed.f_GetBuf(), sizeof(std::ranges::range_value_t<Range>)};
}

// Sends the client a message. It hears none that is longer than it allows, so a long list goes on in further
// ones.
class Tell {
public:
    using Send = std::function<void(int command, const CreateSocketBuf& body)>;
    explicit Tell(Send send) : send_(std::move(send)) {}

    template <class... Fields>
    void operator()(int command, const Fields&... fields) const {
        CreateSocketBuf lead;
        const List* list = nullptr;
        const auto add = [&]<class Field>(const Field& field) {
            if constexpr (std::same_as<Field, List>)
                list = &field;
            else
                lead.f_Add(field);
        };
        (add(fields), ...);
        list ? tell(command, lead, *list) : send_(command, lead);
    }

private:
    void tell(int command, const CreateSocketBuf& lead, const List& list) const {
        const auto before =
                       SocketPackTools::HEADLEN + static_cast<std::size_t>(lead.f_GetLen()) + sizeof(int),
                   most = (SocketPackTools::kLongestReceived - before) / list.recordSize * list.recordSize;
        std::string_view rest = list.records;
        do {
            const auto part = rest.substr(0, most);
            send_(command, CreateSocketBuf(lead, static_cast<int>(part.size() / list.recordSize), part));
            rest.remove_prefix(part.size());
        } while (!rest.empty());
    }

    Send send_;
};

// What a feature keeps of each player, under a name of its own. With a command the client is told, too: all
// of it when the game starts, and later whatever has changed.
class Kept {
public:
    // In the order of the commands, as the client is told.
    using All = std::multimap<int, const Kept*>;
    static All& all() {
        static All kept;
        return kept;
    }
    static const Kept* find(std::string_view name) {
        const auto found = std::ranges::find(all(), name, [](const auto& kept) { return kept.second->name; });
        return found == all().end() ? nullptr : found->second;
    }

    // What is gone at midnight begins anew, or on Monday, or at the end of a round of events: Realm::round.
    enum Lasts { ForGood, ForTheDay, ForTheWeek, ForTheRound };

    const std::string_view name;
    const std::size_t recordSize;
    const Lasts lasts;

    virtual void tellAll(const std::string& records, const Tell& tell) const = 0;  // also that there are none
    virtual void tellChanges(const std::string& was, const std::string& is, const Tell& tell) const = 0;

protected:
    Kept(std::string_view itsName, std::size_t size, int command, Lasts itLasts)
        : name(itsName), recordSize(size), lasts(itLasts) {
        all().emplace(command, this);
    }
    Kept(const Kept&) = delete;
    ~Kept() = default;
};

// One record, all zeros at first.
template <SockBaseDT Record>
class KeptRecord : public Kept {
public:
    explicit KeptRecord(std::string_view itsName, int command = 0, Lasts itLasts = ForGood)
        : Kept(itsName, sizeof(Record), command, itLasts), command_(command) {}

    Record& in(Holdings& holdings) const {
        auto& bytes = holdings[std::string(name)];
        if (bytes.empty()) bytes.resize(sizeof(Record));
        return *reinterpret_cast<Record*>(bytes.data());
    }

    void tellAll(const std::string& record, const Tell& tell) const override {
        if (!command_ || record.empty()) return;
        tell(command_, std::string_view(record));
    }
    void tellChanges(const std::string&, const std::string& is, const Tell& tell) const override {
        tellAll(is, tell);
    }

private:
    int command_;
};

// Records with an iId, any number of them.
template <SockBaseDT Record>
class Records {
public:
    explicit Records(std::string& bytes) : bytes_(&bytes) {}

    Record* begin() const { return reinterpret_cast<Record*>(bytes_->data()); }
    Record* end() const { return begin() + size(); }
    std::size_t size() const { return bytes_->size() / sizeof(Record); }

    Record* find(std::int64_t id) const {  // null for none
        const auto found =
            std::find_if(begin(), end(), [=](const Record& record) { return record.iId == id; });
        return found == end() ? nullptr : found;
    }
    // These move the other records.
    Record& add(const Record& record) const {
        bytes_->append(reinterpret_cast<const char*>(&record), sizeof record);
        return end()[-1];
    }
    Record& findOrAdd(std::int64_t id) const {  // a new one has nothing but its id
        if (auto* known = find(id)) return *known;
        Record record{};
        record.iId = static_cast<typename KeptAs<decltype(record.iId)>::type>(id);
        return add(record);
    }
    void remove(const Record& record) const {
        bytes_->erase(static_cast<std::size_t>(&record - begin()) * sizeof record, sizeof record);
    }
    template <class F>
    void removeIf(F isGone) const {
        for (auto at = size(); at-- > 0;)
            if (isGone(begin()[at])) remove(begin()[at]);
    }

private:
    std::string* bytes_;
};

template <SockBaseDT Record>
class KeptList final : public Kept {
public:
    // The one tells what happened, a count and the records, the other the id of one that is gone.
    explicit KeptList(std::string_view itsName, int listCommand = 0, int removeCommand = 0,
                      Lasts itLasts = ForGood)
        : Kept(itsName, sizeof(Record), listCommand, itLasts), list_(listCommand), remove_(removeCommand) {}

    Records<Record> in(Holdings& holdings) const { return Records<Record>(holdings[std::string(name)]); }

    void tellAll(const std::string& records, const Tell& tell) const override {
        tellOf(Listed, records, tell);
    }
    void tellChanges(const std::string& was, const std::string& is, const Tell& tell) const override {
        std::string before = was, after = is, gained, changed;
        const Records<Record> old(before), now(after);
        for (const Record& record : now) {
            const Record* known = old.find(record.iId);
            if (!known)
                gained += bytesOf(record);
            else if (bytesOf(*known) != bytesOf(record))
                changed += bytesOf(record);
        }
        tellOf(Gained, gained, tell);
        tellOf(Changed, changed, tell);
        for (const Record& record : old)
            if (remove_ && !now.find(record.iId)) tell(remove_, std::int64_t{record.iId});
    }

private:
    enum Change { Listed, Gained, Changed };

    static std::string_view bytesOf(const Record& record) {
        return {reinterpret_cast<const char*>(&record), sizeof record};
    }
    void tellOf(Change change, const std::string& records, const Tell& tell) const {
        if (list_ && (!records.empty() || change == Listed))
            tell(list_, int{change}, List{records, sizeof(Record)});
    }

    int list_, remove_;
};
