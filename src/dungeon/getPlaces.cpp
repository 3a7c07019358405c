/*
 * Finds the ways to get a wanted thing in the dungeons. The table at the end ties each kind of
 * fight on the chapter page to a function, which gets a prepared way and returns it filled in,
 * once or several times, or not at all. inChapters looks through first awards and drops of each
 * chapter, onSomeDays through the gates of the daily dungeons, and elsewhere gives a plain entry
 * without a search. A whyNot that isn't empty says what bars the way.
 */
#include "core/data/AwardTexts.h"
#include "core/data/UserData.h"
#include "core/util/GameTools.h"
#include "dungeon/DailyPveInfoPool.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "tables/DungeonTables.h"
#include "toolkit/GetPlace.h"

namespace {
constexpr int kTimes = 1654, kDailyDungeon = 1655, kChallenge = 1656, kDailyDungeonDesc = 1657,
              kChallengeDesc = 1658, kDrops = 1659;

// One way for each place where it lies. All fights bring silver, so that is where the player has come to.
WaysToGet inChapters(WayToGet way, const Wanted& thing) {
    // The way arrives with the number of its kind of fight in shown. It is read here, before add()
    // puts a chapter's parameter in its place.
    const int type = way.shown.valueOr(0);
    way.icon += std::to_string(type);
    if (thing.f_IsIn(EM_ResourceType::Money, eUserAttr_Money)) return {way};
    const auto isIt = [&](const AwardList& awards) {
        return std::ranges::count(awards, thing.resourceId, &ResourceCommonDT::mResourceId) > 0;
    };
    WaysToGet all;
    auto& dungeon = *DataPool::m_DungeonPool;
    for (const auto* chapter : dungeon.f_GetChapters(static_cast<FightType>(type))) {
        const auto& row = *chapter->mChapterTemplate();
        const bool isOpen = !dungeon.f_CheckChapterLockState(*chapter);
        const auto tollgates = chapter->mTollgateList();
        const auto before = all.size();
        const auto add = [&](std::size_t place, std::string_view how, bool isHad) {
            const auto& there = *tables::m_DungeonTollgateSC.f_GetSC(tollgates[place]);
            const int left = dungeon.f_GetTimesLeft(there);
            // Places count from 0, so after 3 victories the places 0 to 3 are reached: the fourth
            // tollgate is the next to fight, the fifth is still shut.
            const bool isReached = isOpen && chapter->mTollgatePassNum >= place;
            auto& found = all.emplace_back(way);
            found.shown = DungeonChapterParam{static_cast<FightType>(type), chapter->iId, there.iId};
            found.name += fmt::format("  ({}/{})", left, tr(kTimes, there.iCountLimit));
            found.desc = fmt::format("[{}-{}]{}", row.szChapterName, there.szTollgateName, how);
            // The first reason that holds is given. Having no tries left bars the way only if
            // there is no price for a reset; with one, the way stays open at 0 tries.
            found.whyNot = !isReached                                    ? "Chưa mở"
                           : isHad                                       ? "Đã nhận"
                           : left < 1 && !dungeon.f_GetResetPrice(there) ? "Hết lượt"
                                                                         : "";
        };
        // The chapter's own award is shown at its last tollgate and is had once the chapter is
        // passed. If that tollgate also drops the thing, it gets a second entry below.
        if (!tollgates.empty() && isIt(f_GetAwardByString(row.szFirstAward)))
            add(tollgates.size() - 1, way.desc, chapter->f_IsPassed());
        for (std::size_t place = 0; place < tollgates.size(); ++place)
            if (const auto there = tables::m_DungeonTollgateSC.f_GetSC(tollgates[place]);
                isIt(f_GetAwardPoolDTByAwardId(there->iPond)))
                add(place, tr(kDrops), false);
        // Done only for chapters that have added a way. The callback is empty, as nothing here
        // waits for the end of it.
        if (all.size() > before) dungeon.f_ExecuteAfterInitDungeon(*chapter, {});
    }
    return all;
}

// Those of the day open on some days of the week, and each has its awards for some levels.
WaysToGet onSomeDays(WayToGet way, const Wanted& thing) {
    way.name = tr(kDailyDungeon);
    way.desc = tr(kDailyDungeonDesc);
    way.icon += std::to_string(eFight_DailyPve);
    const auto& dungeons = *DataPool::m_DailyPveInfoPool;
    WaysToGet found;
    for (const auto& gate : tables::m_DailyPveGateSC.f_GetAll()) {
        const auto* dungeon = dungeons.f_GetForId(gate.iType);
        if (!dungeon || !thing.f_IsIn(gate.szAward)) continue;
        const bool isYoung = DataPool::m_UserData->f_GetProperty(eUserAttr_Level) < gate.iLevelLimit1;
        // The level comes first; the dungeon is asked for its reason only when the player is old
        // enough for the gate.
        way.whyNot = isYoung ? fmt::format("Cấp {}", gate.iLevelLimit1) : dungeons.f_GetWhyNot(*dungeon);
        // The first gate without a reason is the whole answer. If all are barred, the first barred
        // one is kept: with "Cấp 30" followed by an open gate, only the open one is returned.
        if (way.whyNot.empty()) return {way};
        if (found.empty()) found = {way};
    }
    return found;
}

WaysToGet elsewhere(WayToGet way, const Wanted&) {
    way.name = tr(kChallenge);
    way.desc = tr(kChallengeDesc);
    // Without a number, or with 0, the icon keeps the name it came with.
    if (const int type = way.shown.valueOr(0)) way.icon += std::to_string(type);
    return {way};
}

constexpr auto kPage = DungeonChapterParam::page;
const GetPlaces places{
    {kPage, eFight_DungeonMain, inChapters},
    {kPage, eFight_DungeonElite, inChapters},
    {kPage, eFight_Legend, inChapters},
    {kPage, eFight_DailyPve, onSomeDays, [] { DataPool::m_DailyPveInfoPool->f_DailyPveInfo(); }},
    {kPage, GetPlace::kAny, elsewhere}};
}  // namespace
