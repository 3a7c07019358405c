/*
 * Decides which rows of the server table are shown, which can be preselected, and which one is
 * current. f_Select copies the chosen server into the connection settings and the user data;
 * f_Remember relies on that when it stores the id, and the two recent servers are found again by
 * the stored ids. The filters and the display share f_GetServerState, which works out the state in
 * force from the written one. f_GetFaults stands apart and checks the raw text of a list.
 */
#include "boot/ServerList.h"

#include <algorithm>
#include <array>
#include <chrono>
#include <set>

#include "core/data/GloConfig.h"
#include "core/data/UserData.h"
#include "core/sdk/SDKComponent.h"
#include "core/ui/UIPart.h"
#include "core/util/GameTools.h"
#include "core/util/LocalDataTools.h"
#include "engine/MainLoop.h"
#include "framework/util/BaseTools.h"
#include "tables/GeneralTables.h"

namespace {
std::string stored(const LocalSetting<std::string>& setting) {
    return LocalDataTools::f_GetLocalDataIfNotExitSetData(setting, "");
}

template <class F>
RowRef<ServerInforDT> findStored(const LocalSetting<std::string>& setting, F isWanted) {
    // Ids are compared as text, so an empty setting matches no server and the result is null.
    const auto id = stored(setting);
    for (const auto& server : tables::m_ServerInforSC.f_GetAll())
        if (std::to_string(server.iServerId) == id && isWanted(server)) return &server;
    return nullptr;
}

// Judges the form alone, without trying to connect.
bool canBeAt(std::string_view address, int port) {
    constexpr int kLastPort = 65535;
    return !address.empty() && address.find(' ') == address.npos && port > 0 && port <= kLastPort;
}

bool isTime(std::string_view yyyyMMddHHmm) {
    constexpr std::size_t kLength = 12;
    if (yyyyMMddHHmm.size() != kLength || !BaseTools::f_ToNumber<std::int64_t>(yyyyMMddHHmm)) return false;
    const auto time = GameTools::f_GetDateTimeByTimeStr2(yyyyMMddHHmm);
    // The time is converted to time_t and back. A date that this shifts, as when 30 February turns
    // into a day in March, no longer matches and is rejected.
    return BaseTools::time_t2DateTime(BaseTools::DateTime2time_t(time)) == time;
}

// The channel must not be locked, the opening time must be empty or pass its check, and the state
// must not be UnOpen. Preheat passes, so such a server still appears in the list.
bool isOpen(const ServerInforDT& server) {
    const auto locked = BaseTools::f_String2ArrayString(server.szLockChanel);
    const auto& opens = server.szAutoOpenTime;
    return !std::ranges::count(locked, SDKComponent::GetInstance().f_GetSdkChannelType()) &&
           (opens.empty() || GameTools::f_CheckServerTimeOpen(opens)) &&
           ServerList::f_GetServerState(server) != EM_ServerState::UnOpen;
}

// Stricter than isOpen: a server in Preheat may be seen, but isn't chosen for the player.
bool isOffered(const ServerInforDT& server) {
    return isOpen(server) && ServerList::f_GetServerState(server) != EM_ServerState::Preheat;
}
}  // namespace

std::vector<RowRef<ServerInforDT>> ServerList::f_GetAll() {
    std::vector<RowRef<ServerInforDT>> servers;
    for (const auto& server : tables::m_ServerInforSC.f_GetAll())
        if (isOpen(server)) servers.push_back(&server);
    return servers;
}

// Null if the remembered server is no longer offered; f_SelectFirst then looks for another.
RowRef<ServerInforDT> ServerList::mNearSelectServer1() {
    return findStored(EM_LocalDataType::String_ServerID, isOffered);
}

// Who has played there may go on, whether others are let in or not.
RowRef<ServerInforDT> ServerList::mNearSelectServer2() {
    return findStored(EM_LocalDataType::String_ServerID2, [](const ServerInforDT&) { return true; });
}

void ServerList::f_Select(const ServerInforDT& server) {
    // The address of the argument is kept, so it must be a row of the table and not a local copy.
    selectServerDT = &server;
    GloConfig::glo_strSvrIP = server.szIP;
    GloConfig::glo_iSvrPort = server.iPort;
    DataPool::m_UserData->m_iServerId = server.iServerId;
    DataPool::m_UserData->m_strServerName = server.szName;
}

void ServerList::f_SelectFirst() {
    selectServerDT = mNearSelectServer1();
    // The loop runs to its end, so the last offered row wins: of servers 1, 2 and 3 with 3 in
    // Preheat, it takes 2. If none is offered, the selection becomes null and the connection
    // settings stay as they were.
    if (!selectServerDT)
        for (const auto& server : tables::m_ServerInforSC.f_GetAll())
            if (isOffered(server)) selectServerDT = &server;
    if (selectServerDT) f_Select(*selectServerDT);
}

// With 5 stored and 7 current, the settings end as 7 and 5. Calling it again for 7 changes
// nothing, or else 7 would fill both places and 5 would be lost.
void ServerList::f_Remember() {
    const auto id = std::to_string(DataPool::m_UserData->m_iServerId);
    const auto before = stored(EM_LocalDataType::String_ServerID);
    if (before == id) return;
    if (!before.empty()) LocalDataTools::f_SetLocalData(EM_LocalDataType::String_ServerID2, before);
    LocalDataTools::f_SetLocalData(EM_LocalDataType::String_ServerID, id);
}

EM_ServerState ServerList::f_GetServerState(const ServerInforDT& server) {
    const auto state = static_cast<EM_ServerState>(server.iServState);
    // These two stand as written, even if the server has no usable address yet.
    if (state == EM_ServerState::UnOpen || state == EM_ServerState::Preheat) return state;
    // A server that can't be reached counts as under maintenance, whatever else the list says of
    // it.
    if (!canBeAt(server.szIP, server.iPort)) return EM_ServerState::Maintain;
    // From here on age decides between New and Hot, and the written one of the two no longer
    // matters.
    if (state != EM_ServerState::New && state != EM_ServerState::Hot) return state;
    // Without an opening time the age is unknown, so even a server written as New counts as Hot.
    if (server.szAutoOpenTime.empty()) return EM_ServerState::Hot;
    constexpr int kNewFor = 2 * BaseTools::kDay;
    const auto opened = BaseTools::DateTime2time_t(GameTools::f_GetDateTimeByTimeStr2(server.szAutoOpenTime));
    const auto now = std::chrono::system_clock::to_time_t(MainLoop::instance().now());
    // One opened on the 1st at 09:00 is New up to and including the 3rd at 09:00, then Hot.
    return now <= opened + kNewFor ? EM_ServerState::New : EM_ServerState::Hot;
}

// Only reports: the result is empty if nothing was found, and one entry can add several faults.
std::vector<std::string> ServerList::f_GetFaults(std::string_view list) {
    constexpr std::size_t kFields = 9;
    std::vector<std::string> faults;
    std::set<int> ids, records;
    for (const auto& entry : BaseTools::f_String2ArrayString(list, "1#QW")) {
        const auto fields = BaseTools::f_String2ArrayString(entry, ",");
        // Text that is no number becomes 0, which the checks on id, port, record number and state
        // all refuse.
        const auto number = [&](std::size_t field) {
            return BaseTools::f_ToNumber<int>(fields[field]).value_or(0);
        };
        const auto need = [&](bool isRight, std::string_view why) {
            if (!isRight) faults.push_back(fmt::format("the server \"{}\" {}", entry, why));
        };
        need(fields.size() == kFields, fmt::format("has {} fields in place of {}", fields.size(), kFields));
        // The checks below read fields by position, up to index 8, so a wrong count ends the work
        // on this entry.
        if (fields.size() != kFields) continue;
        // The insertion fails for a repeated number, so of two servers numbered 3 the later one is
        // reported.
        need(number(0) > 0 && ids.insert(number(0)).second, "has no number of its own");
        need(canBeAt(fields[3], number(4)),
             "can't be reached there: an address or a name, and a port up to 65535");
        // Record numbers have a set of their own: one may equal a server's id, but not another
        // record number.
        need(number(5) > 0 && records.insert(number(5)).second,
             "has no number of its own for players' records, the sixth field");
        need(number(6) >= static_cast<int>(EM_ServerState::New) &&
                 number(6) <= static_cast<int>(EM_ServerState::Preheat),
             "has no state from 1 to 6");
        need(fields[8].empty() || isTime(fields[8]), "opens at no time such as 202701310900");
    }
    return faults;
}

void ServerList::f_ShowServer(RowRef<ServerInforDT> server, UIPart& part, std::string_view label,
                              std::string_view picture) {
    struct State {
        EM_ServerState state;
        int text;
        std::string_view icon;
    };
    static constexpr std::array kStates{State{EM_ServerState::New, 2209, "Border_jrdk1"},
                                        State{EM_ServerState::Hot, 2211, "Border_jrdk2"},
                                        State{EM_ServerState::Maintain, 2212, "Border_jrdk3"},
                                        State{EM_ServerState::Unhindered, 2210, "Border_jrdk1"}};
    // No server, or a state without an entry such as Preheat, leads to the end of the array. Label
    // and picture are then set to empty, so nothing stays from what the part showed before.
    const auto* known =
        server ? std::ranges::find(kStates, f_GetServerState(*server), &State::state) : kStates.end();
    part.f_SetText("LabelServerName", server ? server->szName : "");
    part.f_SetText(label, known == kStates.end() ? "" : tr(known->text));
    part.f_SetSprite(picture, known == kStates.end() ? "" : known->icon);
}
