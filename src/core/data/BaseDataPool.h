#pragma once
#include <algorithm>
#include <cstdint>
#include <optional>
#include <span>
#include <stdexcept>
#include <unordered_map>
#include <utility>
#include <vector>

#include "core/data/PoolOf.h"
#include "core/net/GameSocket.h"
#include "framework/util/MessageBox.h"

// Records of the server's, such as the player's heroes: what the last pushes made of them. Only pushes change
// them; a page that wants a change asks the server for it.
//
// A record is what the message holds, `iId` first, or derives from that. None ever moves, and none is freed
// before the next login, so a page may go on showing one that the server has just taken away.
template <class Record, class Message = Record>
class BaseDataPool : public Pool {
public:
    using List = std::vector<const Record*>;

    int f_Count() const { return static_cast<int>(f_GetAll().size()); }
    const List& f_GetAll() const {
        f_NoteReading();
        return list_;
    }

    const Record* f_GetForId(std::int64_t iId) const {
        f_NoteReading();
        return const_cast<BaseDataPool*>(this)->find(iId);  // may complete the index
    }
    // The same where it has to be there: without it, whoever asks goes no further.
    const Record& f_Get(std::int64_t iId) const {
        if (const auto* known = f_GetForId(iId)) return *known;
        throw std::logic_error("reached for a record that isn't there");
    }
    // Those with this value in a member: f_GetAllFor(&CardPoolDT::m_iTempleteId, 1204).
    template <class By, class T>
    List f_GetAllFor(By by, const T& value) const {
        List found;
        std::ranges::copy_if(
            f_GetAll(), std::back_inserter(found), [&](const auto& held) { return held == value; }, by);
        return found;
    }

    // Orders the list, for all its readers, by a member or a function of the records, ascending.
    template <class By>
    void f_Sort(By by) {
        std::ranges::stable_sort(list_, {}, by);
    }

protected:
    // Listens to the message that lists records and says what became of them, and to the one that takes a
    // record away.
    void f_HearList(int iListCommand, int iRemoveCommand = 0) {
        auto& server = GameSocket::GetInstance();
        server.f_AddListener(iListCommand, this, &BaseDataPool::Callback_SocketData_Update);
        if (iRemoveCommand) server.f_AddListener(iRemoveCommand, this, [this](i64 iId) { f_Delete(iId); });
    }

    // What follows from the list at login. A long one comes in several messages.
    virtual void f_Loaded() {}
    // What follows later from a record that came, with null for `was`, changed, or went, with null for `is`.
    virtual void f_Changed(const Record* /*was*/, const Record* /*is*/) {}
    // What has come or changed while the connection was lost, as the list says at the next login.
    virtual void f_Missed(const Record* /*was*/, const Record* /*is*/) {}

    void Callback_SocketData_Update(int iChange, std::span<const Message> messages) {
        enum { Loaded, Gained, Changed };
        if (iChange == Loaded) {
            load(messages);
            return f_Loaded();
        }
        if (iChange < Loaded || iChange > Changed) return;
        for (const auto& message : messages) {
            if (iChange == Gained || find(message.iId))
                f_Save(message);
            else
                MessageBox::ASSERT("Không tồn tại thông tin BaseGoods，cập nhật thất bại");
        }
    }

    void f_Save(const Message& message) {
        Record* known = find(message.iId);
        if (!known) return tell(nullptr, add({&message, 1}));
        const Record was = *known;
        static_cast<Message&>(*known) = message;
        tell(&was, known);
    }
    void f_Delete(std::int64_t iId) {
        const Record* known = find(iId);
        if (!known) return;
        index_.erase(iId);
        std::erase(list_, known);
        tell(known, nullptr);
    }
    void f_Clear() {
        list_.clear();
        index_.clear();
        indexed_ = blocks_.size();
    }

private:
    // After a new login the server tells all that there is. What it knew before and leaves out now has gone
    // while the connection was lost; the others stay where they are.
    void load(std::span<const Message> messages) {
        if (const int login = GameSocket::GetInstance().f_GetLogins(); login_ != login) {
            isAgain_ = std::exchange(login_, login) != 0;
            index();
            before_ = std::exchange(index_, {});
            list_.clear();
        }
        if (!isAgain_ && list_.empty()) return void(add(messages));
        for (const auto& message : messages) {
            Record* known = find(message.iId);
            if (!known)
                if (const auto back = before_.extract(message.iId)) {
                    list_.push_back(known = back.mapped());
                    index_.emplace(message.iId, known);
                }
            const auto was = known ? std::optional(*known) : std::nullopt;
            if (known) static_cast<Message&>(*known) = message;
            const Record* is = known ? known : add({&message, 1});
            if (isAgain_) f_Missed(was ? &*was : nullptr, is);
        }
    }

    const Record* add(std::span<const Message> messages) {
        const auto& block = blocks_.emplace_back(messages.begin(), messages.end());
        list_.resize(list_.size() + block.size());
        std::ranges::transform(block, list_.end() - block.size(),
                               [](const Record& record) { return &record; });
        return block.data();
    }

    void tell(const Record* was, const Record* is) {
        guarded("what follows from a record", [&] { f_Changed(was, is); });
    }

    // Most pushes come at login, when nobody looks for a record yet. So they enter the index with the next
    // search.
    void index() {
        for (; indexed_ < blocks_.size(); ++indexed_)
            for (Record& record : blocks_[indexed_]) index_.emplace(record.iId, &record);
    }
    Record* find(std::int64_t iId) {
        index();
        const auto found = index_.find(iId);
        return found == index_.end() ? nullptr : found->second;
    }

    std::vector<std::vector<Record>> blocks_;  // one for each push
    std::size_t indexed_ = 0;
    std::unordered_map<std::int64_t, Record*> index_;
    std::unordered_map<std::int64_t, Record*> before_;  // the last login, and not yet told again
    int login_ = 0;
    bool isAgain_ = false;  // it isn't the first
    List list_;
};
