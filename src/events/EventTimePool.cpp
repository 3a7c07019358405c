#include "events/EventTimePool.h"

#include "core/net/GameSocket.h"
#include "core/ui/UIPageName.h"
#include "core/util/GameTools.h"
#include "framework/util/BaseTools.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"
#include "tables/SCPool.h"
#include "tables/ShopTables.h"

namespace {
int now() { return GameSocket::GetInstance().f_GetServerTime(); }

// By its days and dates alone.
bool isRunning(const EventTimeDT& event) {
    enum { Always = 1, DaysOfServer, Dates, DaysOfAccount, AsLongAsGifts };
    const auto within = [&](int day, int last) { return event.iOpenTime <= day && day <= last; };
    switch (event.iType) {
        case DaysOfServer:
            return within((now() - GameTools::OpenSeverTime) / BaseTools::kDay + 1, event.iCloseTime);
        case Dates:
            return GameTools::f_CheckActIsOpenForOpenSeverTime(event.iOpenTime, event.iCloseTime);
        case DaysOfAccount:
            return within(GameTools::f_GetDayCreatAcc(), event.iEndTime);
        default:
            return event.iType == Always || event.iType == AsLongAsGifts;
    }
}
}  // namespace

EventTimePool::EventTimePool() {
    GameSocket::GetInstance().f_AddListener(SC_EventTimeInfo, this, [this](const EventTimeInfoMsg& info) {
        infos_[{info.ieventtime, info.ievent}] = info;
    });
}

const EventTimeInfoMsg& EventTimePool::f_GetInfo(int eventTime, int event) const {
    static constexpr EventTimeInfoMsg kNone{};
    const auto found = infos_.find({eventTime, event});
    return found == infos_.end() ? kNone : found->second;
}

bool EventTimePool::f_IsOpen(const EventTimeDT& event) const {
    if (!isRunning(event)) return false;
    // Whether the player can still have one of the things that a table has for this event.
    const auto anyLeft = [&](auto& table, auto isLeft) {
        return std::ranges::any_of(table.f_GetSCByEventTimeId(event.iId), [&](const auto* row) {
            return isLeft(*row, f_GetInfo(event.iId, row->iId).idata);
        });
    };
    if (event.szNameConst == UIPageName::OnlineVoteAppPage)
        return anyLeft(tables().m_VoteAppSC, [](const VoteAppDT&, const auto& data) { return data[0] <= 0; });
    if (event.szNameConst == UIPageName::TripleMoneyPage)
        return anyLeft(tables().m_TripleMoneySC,
                       [](const TripleMoneyDT& pack, const auto& data) { return data[0] < pack.iMaxNum; });
    if (event.szNameConst == UIPageName::LevelGiftPage)
        return anyLeft(tables().m_LevelGiftSC, [](const LevelGiftDT& gift, const auto& data) {
            return data[1] >= now() && data[2] < gift.iMaxNum;
        });
    return true;
}
