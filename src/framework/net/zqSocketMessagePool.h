#pragma once
#include <algorithm>
#include <concepts>
#include <memory>
#include <string>
#include <string_view>
#include <tuple>
#include <type_traits>
#include <unordered_map>
#include <vector>

#include "engine/Callback.h"
#include "engine/Log.h"
#include "framework/net/ReadBuf.h"
#include "framework/net/SocketPackTools.h"

// Those who listen for one command.
class ListenerInfo {
public:
    virtual ~ListenerInfo() = default;
    virtual void Route(ReadBuf body) = 0;
};

// They have the same parameters, so a body is read once for all of them.
template <class... Parts>
class ListenerInfoOf final : public ListenerInfo {
public:
    using Handler = Callback<const Parts&...>;

    explicit ListenerInfoOf(int eventType) : name_(fmt::format("a listener of {}", eventType)) {}

    void AddHandler(Handler handler, bool bAlive) {
        change([&](auto& entries) { entries.push_back({std::move(handler), bAlive}); });
    }
    bool RemoveHandler(const Handler& handler) {
        const auto found = std::ranges::find(*entries_, handler, &ListenerEntry::handler) - entries_->begin();
        if (found == std::ssize(*entries_)) return false;
        change([&](auto& entries) { entries.erase(entries.begin() + found); });
        return true;
    }

    void Route([[maybe_unused]] ReadBuf body) override {
        const std::tuple<Parts...> parts{read<Parts>(body)...};
        const auto goes = [](const ListenerEntry& entry) { return !entry.bAlive || !entry.handler; };
        const auto told = entries_;
        if (std::ranges::any_of(*told, goes)) change([&](auto& entries) { std::erase_if(entries, goes); });
        for (const auto& entry : *told) guarded(name_, [&] { std::apply(entry.handler, parts); });
    }

private:
    struct ListenerEntry {
        Handler handler;
        bool bAlive;
    };

    // On a copy: a body that is being told goes on to those who were there when it came.
    template <class F>
    void change(F how) {
        auto entries = std::make_shared<std::vector<ListenerEntry>>(*entries_);
        how(*entries);
        entries_ = std::move(entries);
    }

    template <class Part>
    static Part read(ReadBuf& body) {
        if constexpr (std::same_as<Part, int>)
            return body.f_ReadInt();
        else if constexpr (std::same_as<Part, std::string_view>)
            return body.f_ReadEndString();
        else if constexpr (std::same_as<Part, ReadBuf>)
            return body;
        else if constexpr (SockBaseDT<Part>)
            return body.f_ReadObj<Part>();
        else
            return body.f_ReadList<typename Part::value_type>();
    }

    const std::string name_;
    std::shared_ptr<const std::vector<ListenerEntry>> entries_ =
        std::make_shared<std::vector<ListenerEntry>>();
};

// The parameters of a method or closure, as a type.
template <class F>
struct ListenerInfoFor : ListenerInfoFor<decltype(&F::operator())> {};
template <class C, class... Parts>
struct ListenerInfoFor<void (C::*)(Parts...)> {
    using type = ListenerInfoOf<std::remove_cvref_t<Parts>...>;
};
template <class C, class... Parts>
struct ListenerInfoFor<void (C::*)(Parts...) const> : ListenerInfoFor<void (C::*)(Parts...)> {};

// Tells the messages of a server to those who listen for their command. The parameters of a listener say what
// is in the body, from left to right:
//
//     int                      a number
//     const Record&            a record
//     std::span<const Record>  a count, then so many records
//     std::string_view         a length, then so many bytes
//     ReadBuf                  the rest, to be read by the listener
//
// So `void onCards(int iChange, std::span<const CardMsg> cards)` listens by
//
//     pool.f_AddListener(SC_CardInit, this, &CardPool::onCards);
//
// What a listener doesn't copy is gone after the call.
class zqSocketMessagePool {
public:
    // All listeners of a command must have the same parameters. Without bAlive it is for the next message
    // only.
    template <class T, class F>
    void f_AddListener(int eventType, T* target, F handler, bool bAlive = true) {
        auto& info = listenerDict_[eventType];
        if (!info) info = std::make_shared<typename ListenerInfoFor<F>::type>(eventType);
        if (auto* listeners = as<F>(info.get()))
            listeners->AddHandler({target, std::move(handler)}, bAlive);
        else
            logError("a listener of {} has other parameters than the first", eventType);
    }
    template <class T, class F>
    bool f_RemoveListener(int eventType, T* target, F handler) {
        const auto found = listenerDict_.find(eventType);
        auto* listeners = found == listenerDict_.end() ? nullptr : as<F>(found->second.get());
        return listeners && listeners->RemoveHandler({target, std::move(handler)});
    }
    bool f_RemoveListener(int eventType) { return listenerDict_.erase(eventType) > 0; }
    void f_Clear() { listenerDict_.clear(); }

    // Gives false when the command is unknown. A body that is too short throws, and nobody hears it.
    bool f_Router(const SockHead& stHead, std::string_view bytes);

private:
    template <class F>
    static auto* as(ListenerInfo* info) {
        return dynamic_cast<typename ListenerInfoFor<F>::type*>(info);
    }

    std::unordered_map<int, std::shared_ptr<ListenerInfo>> listenerDict_;
};
