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

// Those who listen for one command. It never changes: a new list takes its place, so that a message reaches
// those who were there when it came.
class ListenerInfo {
public:
    virtual ~ListenerInfo() = default;
    virtual void Route(ReadBuf body) const = 0;
};

// They have the same parameters, so a body is read once for all of them.
template <class... Parts>
class ListenerInfoOf final : public ListenerInfo {
public:
    using Handler = Callback<const Parts&...>;

    explicit ListenerInfoOf(int eventType) : name_(fmt::format("a listener of {}", eventType)) {
        Protocol::know<Parts...>(eventType);
    }

    void AddHandler(Handler handler, bool bAlive) {
        std::erase_if(entries_, [](const ListenerEntry& entry) { return !entry.waits(); });
        entries_.push_back({std::move(handler), bAlive ? nullptr : std::make_shared<bool>(false)});
    }
    bool RemoveHandler(const Handler& handler) {
        const auto found = std::ranges::find(entries_, handler, &ListenerEntry::handler);
        if (found == entries_.end()) return false;
        entries_.erase(found);
        return true;
    }

    void Route([[maybe_unused]] ReadBuf body) const override {
        const std::tuple<decltype(read<Parts>(body))...> parts{read<Parts>(body)...};
        for (const auto& entry : entries_) {
            if (!entry.waits()) continue;
            if (entry.told) *entry.told = true;
            guarded(name_,
                    [&] { std::apply([&](const Parts&... each) { entry.handler.tell(each...); }, parts); });
        }
    }

private:
    struct ListenerEntry {
        Handler handler;
        std::shared_ptr<bool> told;  // of one that listens once, in all lists that it is in

        bool waits() const { return handler && !(told && *told); }
    };

    template <class Part>
    static decltype(auto) read(ReadBuf& body) {
        if constexpr (std::same_as<Part, int>)
            return body.f_ReadInt();
        else if constexpr (std::same_as<Part, std::string_view>)
            return body.f_ReadEndString();
        else if constexpr (std::same_as<Part, ReadBuf>)
            return ReadBuf(body);
        else if constexpr (SockBaseDT<Part> || DescribedDT<Part>)
            return body.f_ReadObj<Part>();
        else
            return body.f_ReadList<typename Part::value_type>();
    }

    std::string name_;
    std::vector<ListenerEntry> entries_;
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
        auto listeners = copyOf<F>(eventType);
        if (!listeners) return logError("a listener of {} has other parameters than the first", eventType);
        listeners->AddHandler({target, std::move(handler)}, bAlive);
        listenerDict_[eventType] = std::move(listeners);
    }
    template <class T, class F>
    bool f_RemoveListener(int eventType, T* target, F handler) {
        auto listeners = copyOf<F>(eventType);
        if (!listeners || !listeners->RemoveHandler({target, std::move(handler)})) return false;
        listenerDict_[eventType] = std::move(listeners);
        return true;
    }
    bool f_RemoveListener(int eventType) { return listenerDict_.erase(eventType) > 0; }
    void f_Clear() { listenerDict_.clear(); }

    // Gives false when the command is unknown. A body that is too short throws, and nobody hears it.
    bool f_Router(const SockHead& stHead, std::string_view bytes);

private:
    // Nothing when they have other parameters than F.
    template <class F, class Info = typename ListenerInfoFor<F>::type>
    std::shared_ptr<Info> copyOf(int eventType) const {
        const auto found = listenerDict_.find(eventType);
        if (found == listenerDict_.end()) return std::make_shared<Info>(eventType);
        const auto* listeners = dynamic_cast<const Info*>(found->second.get());
        return listeners ? std::make_shared<Info>(*listeners) : nullptr;
    }

    std::unordered_map<int, std::shared_ptr<const ListenerInfo>> listenerDict_;
};
