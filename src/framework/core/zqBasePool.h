#pragma once
#include <algorithm>
#include <array>
#include <concepts>
#include <cstdint>
#include <functional>
#include <memory>
#include <stdexcept>
#include <string>
#include <unordered_map>
#include <utility>
#include <vector>

// What the records of a pool have in common: a key, and five numbers to find them by.
template <class T>
class BasePoolDT {
public:
    using Key = T;

    template <std::convertible_to<T> From = T>  // such as the id in a message
    BasePoolDT(From id = {}) : iId_(std::move(id)) {}

    const T& iId() const { return iId_; }
    // The one way to give a saved record another key: its pool finds it by that from then on.
    void setId(T id) {
        iId_ = std::move(id);
        if (saved_) ++rekeyed_;
    }

    std::int32_t iData1 = 0;
    std::int32_t iData2 = 0;
    std::int32_t iData3 = 0;
    std::int32_t iData4 = 0;
    std::int32_t iData5 = 0;

private:
    template <class>
    friend class zqBasePool;

    inline static unsigned rekeyed_ = 0;  // tells all pools of such keys that their index may be out of date
    T iId_;
    bool saved_ = false;
};

// An ordered list of records, found by key or by one of their numbers. Readers share the records, so a page
// can go on showing one that the server has just taken away.
template <class Record>
class zqBasePool {
public:
    using Key = typename Record::Key;
    using Ptr = std::shared_ptr<Record>;
    using List = std::vector<Ptr>;

    explicit zqBasePool(std::string strRegDTName = {}) : m_strRegDTName(std::move(strRegDTName)) {}

    const std::string m_strRegDTName;

    int f_Count() const { return static_cast<int>(list_.size()); }
    const List& f_GetAll() const { return list_; }

    // A key that is already there is an error, or with AutoUpdate leaves the record that was there first.
    void f_Save(Ptr record, bool AutoUpdate = false) {
        if (f_CheckHaveForId(record->iId())) {
            if (AutoUpdate) return;
            throw std::logic_error("目标键值已经存在 " + m_strRegDTName);
        }
        record->saved_ = true;
        index_.emplace(record->iId(), record);
        list_.push_back(std::move(record));
    }

    bool f_Delete(const Key& id) {
        const auto record = f_GetForId(id);
        if (!record) return false;
        index_.erase(id);
        std::erase(list_, record);
        return true;
    }

    void f_Clear() {
        list_.clear();
        index_.clear();
    }

    // Where several records match, these give the first in the order of the list.
    Ptr f_GetForId(const Key& id) const {
        const auto& index = freshIndex();
        const auto found = index.find(id);
        return found == index.end() ? nullptr : found->second;
    }
    template <int Slot>
    Ptr f_GetForData(std::int32_t value) const {
        const auto found = std::ranges::find(list_, value, kSlot<Slot>);
        return found == list_.end() ? nullptr : *found;
    }
    int f_FindIndex(const Key& id) const {
        const auto found = std::ranges::find(list_, id, &Record::iId);
        return found == list_.end() ? -1 : static_cast<int>(found - list_.begin());
    }

    List f_GetAllForId(const Key& id) const { return allWith(&Record::iId, id); }
    template <int Slot>
    List f_GetAllForData(std::int32_t value) const {
        return allWith(kSlot<Slot>, value);
    }

    bool f_CheckHaveForId(const Key& id) const { return f_GetForId(id) != nullptr; }
    template <int Slot>
    bool f_CheckHaveForData(std::int32_t value) const {
        return f_GetForData<Slot>(value) != nullptr;
    }

    void f_SortId() { f_Sort(&Record::iId); }
    template <int Slot>
    void f_SortData() {
        f_Sort(kSlot<Slot>);
    }
    // Orders the list, for all its readers, by a member of the records or by a function of them, ascending.
    template <class By>
    void f_Sort(By by) {
        std::ranges::stable_sort(
            list_, {}, [&](const Ptr& record) -> decltype(auto) { return std::invoke(by, *record); });
    }

private:
    template <int Slot>
    static constexpr auto kSlot = std::array{&Record::iData1, &Record::iData2, &Record::iData3,
                                             &Record::iData4, &Record::iData5}[Slot - 1];

    template <class Member, class T>
    List allWith(Member member, const T& value) const {
        List all;
        std::ranges::copy_if(
            list_, std::back_inserter(all), [&](const T& held) { return held == value; }, member);
        return all;
    }

    // The first record of each key. Fewer keys than records means that changed keys made two of them alike.
    const std::unordered_map<Key, Ptr>& freshIndex() const {
        if (indexed_ != Record::rekeyed_ || index_.size() != list_.size()) {
            index_.clear();
            for (const auto& record : list_) index_.emplace(record->iId(), record);
            indexed_ = Record::rekeyed_;
        }
        return index_;
    }

    List list_;
    mutable std::unordered_map<Key, Ptr> index_;
    mutable unsigned indexed_ = 0;
};
