/*
 * Holds the score, the box flags and the roses of each hero as the server last sent them, and
 * gathers the awards that a gift of roses brings. Requests go out through the f_Valentines
 * methods, and the two listeners store the answers. Dates, box scores and box awards come from the
 * game parameters, so f_IsOpen and f_GetEndTime work without the server's state.
 */
#include "events/ValentinesDayPool.h"

#include "core/data/PoolOf.h"
#include "core/util/BitTools.h"
#include "core/util/GameTools.h"
#include "framework/util/BaseTools.h"
#include "tables/GeneralTables.h"

ValentinesDayPool::ValentinesDayPool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_ValentineSendRoseInit, this,
                         [this](const ValentineSendRoseInitMsg& info) { info_ = info; });
    server.f_AddListener(SC_ValentineSendRoseRet, this, [this](std::span<const ResourceAwardMsg> awards) {
        // Awards are added, not replaced, so several messages after one gift add up.
        m_ValentinesDayAwardList.insert(m_ValentinesDayAwardList.end(), awards.begin(), awards.end());
    });
}

void ValentinesDayPool::f_ValentinesInfo(SocketCallbackDT callbacks) {
    f_Request(CS_ValentineSendRoseInit, {}, std::move(callbacks));
}

void ValentinesDayPool::f_ValentinesSendRose(int hero, int num, SocketCallbackDT callbacks) {
    // This has to come before the request; otherwise awards of an earlier gift would be shown
    // again with the new ones.
    m_ValentinesDayAwardList.clear();
    f_Request(CS_ValentineSendRose, CreateSocketBuf(static_cast<std::uint8_t>(hero), num),
              std::move(callbacks));
}

void ValentinesDayPool::f_ValentinesGetBox(int idx, SocketCallbackDT callbacks) {
    f_Request(CS_ValentineSendRoseBoxAward, CreateSocketBuf(static_cast<std::uint8_t>(idx)),
              std::move(callbacks));
}

bool ValentinesDayPool::f_IsOpen() {
    const auto& days = GameTools::f_GetGameParam(eParam_ValentineDays);
    return GameTools::f_CheckTime(days.iParam1, days.iParam2);
}

std::int64_t ValentinesDayPool::f_GetEndTime() {
    // The same iParam2 closes the event in f_IsOpen, so the countdown and the door agree.
    return BaseTools::f_Data2Int(GameTools::f_GetGameParam(eParam_ValentineDays).iParam2);
}

BoxInfo ValentinesDayPool::f_GetBoxInfo(int idx) const {
    using enum EM_AwardGetState;
    const auto param = [place = static_cast<std::size_t>(idx)](int id) {
        const auto& row = GameTools::f_GetGameParam(id);
        // The four columns of a row belong to the four boxes. An idx outside 0 to 3, also a
        // negative one, makes at throw.
        return std::array{row.iParam1, row.iParam2, row.iParam3, row.iParam4}.at(place);
    };
    const int score = param(eParam_RoseScores), award = param(eParam_RoseAwards);
    // An award of 0 means that there is no such box.
    if (!award) return {};
    // Digits count from 1, boxes from 0: box 0 reads digit 1 and box 3 digit 4.
    const bool taken = BitTools::Digit(info_.uBoxFlag, idx + 1) == 1;
    // Taken comes first, as the score still suffices afterwards. For a box that asks 100, a score
    // of 100 gives CanGet and 99 gives Lock.
    return {taken ? AlreadyGet : info_.uScore >= score ? CanGet : Lock, score, award};
}

const PoolOf valentinesDayPool(DataPool::m_ValentinesDayPool);
