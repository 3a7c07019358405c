/*
 * Keeps what the server has told about the wheel: the jackpot, the winners, the prizes of the last
 * draw and the states of the boxes. The constructor subscribes to four messages whose handlers
 * fill these fields, while the f_Query methods just send a request and pass the callbacks on. News
 * of the jackpot or the winners is broadcast as UI_TurntablePage_UpdateRecord. The opening time is
 * worked out from a table alone; f_GetBoxInfo joins a table row to the state last received.
 */
#include "events/TurntablePool.h"

#include <cstring>

#include "core/Messages.h"
#include "core/data/PoolOf.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "tables/EventTables.h"

struct TurntableLotteryMsg {
    i32 tempId;
    i32 sycee;  // paid from the jackpot
};
static_assert(sizeof(TurntableLotteryMsg) == 8);

TurntablePool::TurntablePool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_TurntableInfo, this, &TurntablePool::f_OnInfo);
    server.f_AddListener(SC_TurntableLottery, this, [this](std::span<const TurntableLotteryMsg> prizes) {
        // Both lists start afresh with each answer, so they hold the last draw and not a sum of
        // draws.
        m_TempIdList.clear();
        m_TurntableAwardList.clear();
        for (const auto& [tempId, sycee] : prizes) {
            const auto prize = tables::m_TurntableLotterySC.f_GetSC(tempId);
            // A prize that the table lacks is left out of both lists, so that their places keep
            // matching.
            if (!prize) continue;
            const auto& [type, id, num] = prize->award;
            const bool isJackpot = type == static_cast<int>(EM_ResourceType::Money);
            m_TempIdList.push_back(tempId);
            // For Money the amount is what the server paid out; for other prizes it is the number
            // in the table.
            m_TurntableAwardList.emplace_back(type, id, isJackpot ? int{sycee} : num);
        }
        // f_QueryLotteryDraw marks its callbacks as answered later. The request is finished here,
        // after both lists are filled, so that whoever waits for it can read them.
        GameSocket::GetInstance().f_Finish(CS_TurntableLottery);
    });
    server.f_AddListener(SC_TurntableBoxInfo, this, [this](const TurntableBoxInfoMsg& info) {
        m_BoxCount = info.uLotteryTime;
        boxes_ = info.uState;
    });
    server.f_AddListener(SC_TurntableRemainSycee, this, [this](int uRemainSycee) {
        m_CurSyceeRemain = uRemainSycee;
        uiMessages().f_Broadcast(UIMessageDef::UI_TurntablePage_UpdateRecord);
    });
}

// In mode 0 several winners are all that there are; otherwise they are new. There are as many as there is
// room for, after their number or after 8 bytes that say nothing. Some servers leave all before them empty.
void TurntablePool::f_OnInfo(int mode, int uRemainSycee, ReadBuf winners) {
    // Zero leaves the known jackpot as it was.
    if (uRemainSycee) m_CurSyceeRemain = uRemainSycee;
    const auto bytes = winners.f_ReadBufToEnd();
    // What doesn't make a whole record stands in front and is cut off: of 110 bytes, 110 % 53 = 4
    // are skipped and 2 records remain.
    ReadBuf rest(bytes.substr(bytes.size() % sizeof(LotteryRecordMsg)));
    const auto count = bytes.size() / sizeof(LotteryRecordMsg);
    if (mode == 0 && count > 1) records_.clear();
    for (auto left = count; left; --left) {
        const auto winner = rest.f_ReadObj<LotteryRecordMsg>();
        const auto isSame = [&](const LotteryRecordMsg& known) {
            // The record has no padding, as its asserted size of 53 shows, so comparing the bytes
            // compares the fields.
            return !std::memcmp(&known, &winner, sizeof winner);
        };
        if (count == 1) std::erase_if(records_, isSame);  // he may be told again
        // Each one goes to the front, so the last one sent ends up first.
        records_.insert(records_.begin(), winner);
    }
    uiMessages().f_Broadcast(UIMessageDef::UI_TurntablePage_UpdateRecord);
}

void TurntablePool::f_QueryTurntableInfo(SocketCallbackDT callbacks) {
    f_Request(CS_TurntableInfo, {}, std::move(callbacks));
}

void TurntablePool::f_QueryLotteryDraw(bool tenTimes, SocketCallbackDT callbacks) {
    callbacks.m_bAnsweredLater = true;
    f_Request(CS_TurntableLottery, CreateSocketBuf(std::uint8_t{tenTimes}), std::move(callbacks));
}

void TurntablePool::f_QueryTurntableBoxInfo(SocketCallbackDT callbacks) {
    f_Request(CS_TurntableBoxInfo, {}, std::move(callbacks));
}

void TurntablePool::f_QueryTurntableBox(int idx, SocketCallbackDT callbacks) {
    // On the wire boxes count from 1: idx 0 goes out as 1 and idx 5 as 6.
    f_Request(CS_TurntableBox, CreateSocketBuf(idx + 1), std::move(callbacks));
}

void TurntablePool::f_OneKeyGetBox(SocketCallbackDT callbacks) {
    f_Request(CS_TurntableBoxAll, CreateSocketBuf(0), std::move(callbacks));
}

RowRef<TurntableTimeDT> TurntablePool::f_GetOpenTime() const {
    const auto times = tables::m_TurntableTimeSC.f_GetAll();
    // If several periods are open at once, the first in table order is taken.
    const auto open = std::ranges::find_if(times, [](const TurntableTimeDT& time) {
        return GameTools::f_CheckActIsOpenForOpenSeverTime(time.iBeginTime, time.iEndTime);
    });
    return open == times.end() ? nullptr : &*open;
}

BoxInfo TurntablePool::f_GetBoxInfo(int idx) const {
    const auto rows = tables::m_TurntableBoxSC.f_GetAll();
    // A negative idx turns into a huge number here, so the one comparison below refuses both ends.
    // A table with fewer rows than there are boxes narrows the range too.
    const auto place = static_cast<std::size_t>(idx);
    if (place >= std::min(rows.size(), boxes_.size())) return {};
    return {f_GetBoxState(boxes_[place]), rows[place].iCount, rows[place].iBoxId};
}

const PoolOf turntablePool(DataPool::m_TurntablePool);
