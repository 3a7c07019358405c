#include "events/EventTimePool.h"

#include "core/Messages.h"
#include "core/data/PoolOf.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "events/LevelGiftFlags.h"
#include "events/PageNames.h"
#include "framework/util/BaseTools.h"
#include "shop/PageNames.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"
#include "tables/ShopTables.h"

namespace {
i32 now() { return GameSocket::GetInstance().f_GetServerTime(); }

enum { Always = 1, DaysOfServer, Dates, DaysOfAccount, AsLongAsGifts };  // when an event runs: its iType

// By its days and dates alone.
bool isRunning(const EventTimeDT& event) {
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

bool isOffered(const LevelGiftDT& gift, const EventTimeInfoMsg& info) {
    return info.idata[1] >= now() && info.idata[2] < gift.iMaxNum;
}
}  // namespace

EventTimePool::EventTimePool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_EventTimeInfo, this, &EventTimePool::f_EventTimeInfo);
    server.f_AddListener(
        SC_RankingBattlePassList, this,
        [this](int eventTime, std::span<const EventRankingMsg> rows) { rankings_[eventTime].f_Add(rows); });
    server.f_AddListener(SC_RankingBattlePassMyRank, this,
                         [this](int rank, int eventTime) { myRanks_[eventTime] = rank; });
}

void EventTimePool::f_EventTimeInfo(const EventTimeInfoMsg& info) {
    infos_[{info.ieventtime, info.ievent}] = info;
    const auto event = tables::m_EventTimeSC.f_GetSC(info.ieventtime);
    const auto gift = tables::m_LevelGiftSC.f_GetSC(info.ievent);
    if (event && gift && event->szNameConst == UIPageName::LevelGiftPage)
        CreatLocalDataLevelGift(gift->iId, isOffered(*gift, info));
    uiMessages().f_Broadcast(UIMessageDef::UI_VOTE_APP_AWARD);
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
        return std::ranges::any_of(table.f_GetSCByEventTimeId(event.iId), [&](const auto row) {
            return isLeft(*row, f_GetInfo(event.iId, row->iId));
        });
    };
    if (event.szNameConst == UIPageName::OnlineVoteAppPage)
        return anyLeft(tables::m_VoteAppSC,
                       [](const VoteAppDT&, const auto& info) { return info.idata[0] <= 0; });
    if (event.szNameConst == UIPageName::TripleMoneyPage)
        return std::ranges::any_of(f_GetTriplePacks(event.iId), [&](const auto pack) {
            return f_GetInfo(event.iId, pack->iId).idata[0] < pack->iMaxNum;
        });
    if (event.szNameConst == UIPageName::LevelGiftPage) return anyLeft(tables::m_LevelGiftSC, isOffered);
    if (event.szNameConst == UIPageName::RankingPowerPage)
        return anyLeft(tables::m_RankingPowerAwardSC, [](auto&&...) { return true; });
    return event.szNameConst == UIPageName::BattlePassPage && !tables::m_BattlePassTaskSC.f_GetAll().empty();
}

std::int64_t EventTimePool::f_GetEnd(const EventTimeDT& event) {
    if (event.iType == DaysOfServer)
        return GameTools::OpenSeverTime + std::int64_t{event.iEndTime} * BaseTools::kDay;
    return event.iType == Dates ? BaseTools::f_Data2Int(event.iEndTime) : 0;
}

void EventTimePool::f_QueryInfo(const EventTimeDT& event, SocketCallbackDT callbacks) {
    static const std::map<std::string_view, int> kCommands{
        {UIPageName::TripleMoneyPage, CS_GetTripleMoney},
        {UIPageName::LevelGiftPage, CS_GetLevelGift},
        {UIPageName::BattlePassPage, CS_GetBattlePassInfo}};
    const auto command = kCommands.find(event.szNameConst);
    if (command == kCommands.end()) return void(callbacks.m_zqCallbackSuc());
    const auto [query, isNew] = queries_.try_emplace(event.iId, command->second, CreateSocketBuf(event.iId));
    query->second(std::move(callbacks));
}

void EventTimePool::f_GetAward(int eventTime, int vote, SocketCallbackDT callbacks) {
    f_Request(CS_GetVoteAppAward, CreateSocketBuf(eventTime, vote), std::move(callbacks));
}

const LevelGiftDT& EventTimePool::f_GetOffer(const LevelGiftDT& gift) const {
    const int chosen =
        gift.iType == LevelGiftDT::OfAnotherRow ? f_GetInfo(gift.iEventTime, gift.iId).idata[3] : 0;
    const auto other = tables::m_LevelGiftSC.f_GetSC(chosen);
    return other ? *other : gift;
}

EventTimePool::BattlePass EventTimePool::f_GetBattlePass(int eventTime) const {
    const auto& data = f_GetInfo(eventTime, kBattlePass).idata;
    return {data[0], data[1], data[2] > 0, data[3]};
}

EM_AwardGetState EventTimePool::f_GetState(int eventTime, const BattlePassAwardDT& award,
                                           bool forBuyers) const {
    using enum EM_AwardGetState;
    const auto pass = f_GetBattlePass(eventTime);
    if (award.iLevel <= (forBuyers ? pass.boughtLevelTaken : pass.levelTaken)) return AlreadyGet;
    return pass.score >= award.iScore && (pass.isBought || !forBuyers) ? CanGet : Lock;
}

void EventTimePool::f_GetBattlePassAward(int eventTime, SocketCallbackDT callbacks) {
    f_Request(CS_GetBattlePassAward, CreateSocketBuf(eventTime), std::move(callbacks));
}

EventTimePool::BattlePassTask EventTimePool::f_GetTask(int eventTime, const BattlePassTaskDT& task) const {
    using enum EM_AwardGetState;
    const auto& data = f_GetInfo(eventTime, task.iId).idata;
    const int progress = data[0], stage = std::max(int{data[1]}, 0),
              last = static_cast<int>(task.aStage.size()) - 1;
    const auto& [target, score] = task.aStage[static_cast<std::size_t>(std::min(stage, last))];
    return {stage > last ? AlreadyGet : progress >= target ? CanGet : Lock, progress, target, score};
}

void EventTimePool::f_GetBattlePassTaskAward(int eventTime, const BattlePassTaskDT& task,
                                             SocketCallbackDT callbacks) {
    f_Request(CS_GetBattlePassTaskAward, CreateSocketBuf(eventTime, task.iCondition), std::move(callbacks));
}

bool EventTimePool::f_HasTaskAward(int eventTime) const {
    return std::ranges::any_of(tables::m_BattlePassTaskSC.f_GetAll(), [&](const BattlePassTaskDT& task) {
        return f_GetTask(eventTime, task).state == EM_AwardGetState::CanGet;
    });
}

bool EventTimePool::f_HasLevelAward(int eventTime) const {
    using enum EM_AwardGetState;
    return std::ranges::any_of(tables::m_BattlePassAwardSC.f_GetAll(), [&](const BattlePassAwardDT& award) {
        return f_GetState(eventTime, award, false) == CanGet || f_GetState(eventTime, award, true) == CanGet;
    });
}

bool EventTimePool::f_HasReddot(const EventTimeDT& event) const {
    // Until the server tells which levels he has taken, nobody knows.
    return event.szNameConst == UIPageName::BattlePassPage &&
           (f_HasTaskAward(event.iId) ||
            (infos_.contains({event.iId, kBattlePass}) && f_HasLevelAward(event.iId)));
}

std::vector<RowRef<TripleMoneyDT>> EventTimePool::f_GetTriplePacks(int eventTime) {
    constexpr std::size_t kShown = 2;
    auto packs = tables::m_TripleMoneySC.f_GetSCByEventTimeId(eventTime);
    packs.resize(packs.size() < kShown ? 0 : kShown);
    return packs;
}

void EventTimePool::f_GetBattlePassRankList(int eventTime, SocketCallbackDT callbacks) {
    const auto after = rankings_[eventTime].f_Next();
    if (!after) return void(callbacks.m_zqCallbackSuc());
    f_Request(CS_RankingBattlePassList, CreateSocketBuf(*after, eventTime), std::move(callbacks));
}

int EventTimePool::f_GetMyRank(int eventTime) const {
    const auto rank = myRanks_.find(eventTime);
    return rank == myRanks_.end() ? -1 : rank->second;
}

const PoolOf eventTimePool(DataPool::m_EventTimePool);
