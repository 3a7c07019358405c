/*
 * Keeps what the server last said about the divine equipment event and sends the player's requests
 * for it. The listeners set up in the constructor fill the fields, and the queries only send, so a
 * caller reads results from the fields and not from a return value. Which event is on comes from
 * the table and the clock each time it is asked.
 */
#include "events/GodDressPool.h"

#include "core/data/PoolOf.h"
#include "core/util/GameTools.h"
#include "tables/EquipTables.h"

GodDressPool::GodDressPool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_GodDressInfo, this, [this](i16 uTotalScore, i16 uTodayScore) {
        m_CurAccumIntegral = uTotalScore;
        m_TodayCurCount = uTodayScore;
    });
    server.f_AddListener(SC_GodDressBox, this, [this](const std::array<u8, 4>& boxes) { boxes_ = boxes; });
    server.f_AddListener(SC_GodDressRankInfo, this,
                         [this](const GodDressRankInfoMsg& ranking) { m_GodDressRankInfo = ranking; });
    // Replaces the list of the previous draw instead of adding to it, so it holds the gains of one
    // message.
    server.f_AddListener(SC_GodDressBuy, this, [this](std::span<const ResourceAwardMsg> awards) {
        m_GodAwardList.assign(awards.begin(), awards.end());
    });
}

void GodDressPool::f_QueryGodDressInfo(SocketCallbackDT callbacks) {
    f_Request(CS_GodDressInfo, {}, std::move(callbacks));
}

void GodDressPool::f_QueryGodDressBuy(bool tenTimes, SocketCallbackDT callbacks) {
    const auto current = f_GetCur();
    // The last byte is a code and not a count: 1 asks for one draw, 2 for ten. The id is 0 when no
    // event is on.
    f_Request(CS_GodDressBuy,
              CreateSocketBuf(static_cast<std::int16_t>(current ? current->iId : 0),
                              static_cast<std::uint8_t>(tenTimes ? 2 : 1)),
              std::move(callbacks));
}

void GodDressPool::f_QueryGodDressBox(int idx, SocketCallbackDT callbacks) {
    f_Request(CS_GodDressBox, CreateSocketBuf(static_cast<std::uint8_t>(idx)), std::move(callbacks));
}

RowRef<GodDressDT> GodDressPool::f_GetCur() const {
    const auto all = tables::m_GodDressSC.f_GetAll();
    // When periods overlap, the first matching row in table order wins.
    const auto current = std::ranges::find_if(
        all, [](const GodDressDT& each) { return GameTools::f_CheckTime(each.iBeginTime, each.iEndTime); });
    return current == all.end() ? nullptr : &*current;
}

BoxInfo GodDressPool::f_GetBoxInfo(int idx) const {
    const auto current = f_GetCur();
    const auto row = current ? tables::m_GodDressBoxSC.f_GetSC(current->iBoxAwardID) : nullptr;
    // No event, or an event without a box row, gives an empty BoxInfo. Past this point idx must be
    // 0 to 3, since at() throws on anything else.
    if (!row) return {};
    const auto place = static_cast<std::size_t>(idx);
    return {f_GetBoxState(boxes_.at(place)), row->aBox.at(place).iParam, row->aBox.at(place).iAwardBox};
}

const PoolOf godDressPool(DataPool::m_GodDressPool);
