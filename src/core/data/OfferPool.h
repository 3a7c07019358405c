#pragma once
#include <optional>

#include "core/Messages.h"
#include "core/data/AwardState.h"
#include "core/data/BaseDataPool.h"
#include "core/data/MessageDef.h"
#include "core/data/NewDayTimer.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "tables/RowRef.h"

// Something that the game offers, a row of a table, and how often the player has had it: bought the goods,
// taken the award.
template <class Row>
struct Offer {
    int iId;
    RowRef<Row> row;
    i32 times{};
    int day = 0;  // of the server's, on which it has told that
};

// All that a table offers: the goods of a shop, the awards of an event, tasks. A feature only says what is
// its own, by f_IsOpen, f_IsEarned and f_GetLimit.
template <class Row>
class OfferPool : public BaseDataPool<Offer<Row>> {
public:
    using List = typename BaseDataPool<Offer<Row>>::List;

    // Whether the player gets to see it: at his level, at this time.
    virtual bool f_IsOpen(const Row& row) const { return f_IsOfLevel(row); }
    // From which level on, for what waits for one.
    virtual int f_GetLevel(const Row&) const { return 0; }
    // How often he can have it. From kNoLimit on, that is as often as he likes.
    virtual int f_GetLimit(const Row&) const { return 1; }
    static constexpr int kNoLimit = 999'999;
    EM_AwardGetState f_GetState(const Offer<Row>& offer) const {
        using enum EM_AwardGetState;
        return offer.times >= f_GetLimit(*offer.row) ? AlreadyGet : f_IsEarned(*offer.row) ? CanGet : Lock;
    }
    // When it is open, in a few words, for what isn't now.
    virtual std::string f_GetTime(const Row&) const { return "Chưa mở"; }
    // Why he can't have it now, whatever he pays or does for it, in a few words; empty: he can.
    virtual std::string f_GetWhyNot(const Offer<Row>& offer) const {
        if (!f_IsOfLevel(*offer.row)) return fmt::format("Cấp {}", f_GetLevel(*offer.row));
        if (!f_IsOpen(*offer.row)) return f_GetTime(*offer.row);
        return offer.times >= f_GetLimit(*offer.row) ? "Hết lượt" : "";
    }

    // Those that are open, as the table has them, or sorted by their state.
    List f_GetOpen() const {
        List open;
        std::ranges::copy_if(this->f_GetAll(), std::back_inserter(open),
                             [this](const Offer<Row>* offer) { return f_IsOpen(*offer->row); });
        return open;
    }
    List f_GetOpenByState() const {
        List open = f_GetOpen();
        std::ranges::stable_sort(open, {}, [this](const Offer<Row>* offer) { return f_GetState(*offer); });
        return open;
    }

protected:
    template <class Rows>
    explicit OfferPool(Rows&& rows, std::optional<Reddot> reddot = {}) : reddot_(reddot) {
        for (const Row& row : rows) this->f_Save({row.iId, &row});
        DataPool::m_ReddotMessagePool->f_Follow(this, &OfferPool::f_CheckRedPoint);
    }

    bool f_IsOfLevel(const Row& row) const {
        return DataPool::m_UserData->f_GetProperty(eUserAttr_Level) >= f_GetLevel(row);
    }
    // Whether the player has done all that it takes, or can pay for it.
    virtual bool f_IsEarned(const Row&) const { return true; }
    // Counts what he can take now.
    virtual void f_CheckRedPoint() const {
        if (reddot_) f_SetReddot(*reddot_, f_CountCanGet());
    }

    // Listens to the message that tells how often the player has had some of them: a list of such ids and
    // numbers. Lead are the numbers before it, which say nothing here.
    template <class Id, class Times, class... Lead>
    void f_HearTimes(int iCommand) {
        struct Message {
            Id id;
            Times times;
        };
        hear(iCommand, [this](Lead..., std::span<const Message> told) {
            for (const auto& [id, times] : told) f_SetTimes(id, times);
        });
    }
    // The same for one that only lists what he has had.
    template <class... Lead>
    void f_HearTaken(int iCommand) {
        hear(iCommand, [this](Lead..., std::span<const i32> taken) {
            for (const int id : taken) f_SetTimes(id, 1);
        });
    }
    void f_SetTimes(int iId, int times) {
        if (const auto* known = this->f_GetForId(iId))
            this->f_Save({iId, known->row, {std::max(times, 0)}, NewDayTimer::f_GetServerDay()});
        else
            logWarning("the server tells of {}, which no table offers", iId);
    }

    // Another day, another try.
    void f_ResetTimes() {
        for (const auto* offer : this->f_GetAll())
            if (offer->day < NewDayTimer::f_GetDay()) f_SetTimes(offer->iId, 0);
    }
    void f_ResetDaily() {
        gameMessages().f_AddListener(MessageDef::TheNextDay,
                                     {this, [this](const Value&) { f_ResetTimes(); }});
    }

    template <class F>
    int f_CountCanGet(F counts) const {
        return static_cast<int>(std::ranges::count_if(f_GetOpen(), [&](const Offer<Row>* offer) {
            return counts(*offer->row) && f_GetState(*offer) == EM_AwardGetState::CanGet;
        }));
    }
    int f_CountCanGet() const {
        return f_CountCanGet([](const Row&) { return true; });
    }
    static void f_SetReddot(Reddot type, int waiting) {
        DataPool::m_ReddotMessagePool->f_MsgSet(type, waiting);
    }

private:
    template <class F>
    void hear(int iCommand, F listener) {
        GameSocket::GetInstance().f_AddListener(iCommand, this, std::move(listener));
    }

    std::optional<Reddot> reddot_;
};
