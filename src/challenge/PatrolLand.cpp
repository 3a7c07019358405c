/*
 * Turns patrol messages and table rows into the state of a land and into texts about it. A node
 * starts from its table row, f_UpdateInfo overlays a message and derives the state, and f_AddEvent
 * collects what happens on the way. The events outlive updates of the same patrol. The free
 * functions search the type and skill tables and yield null or an empty list when nothing fits.
 */
#include "challenge/PatrolLand.h"

#include "core/data/GameConst.h"
#include "core/ui/UITexts.h"
#include "engine/Text.h"
#include "framework/util/BaseTools.h"
#include "social/GeneralPlayerPool.h"
#include "tables/ChallengeTables.h"
#include "tables/HeroTables.h"

std::int64_t PatrolEventMsg::friendId() const {
    if (eventId != GameConst::PatrolEventPacify) return 0;
    // The id comes in two 32-bit halves, the low one first. Going through uint32_t stops a
    // negative low half from filling the upper bits with ones: {-1, 1} gives 0x1FFFFFFFF.
    const auto half = [this](std::size_t i) {
        return std::uint64_t{static_cast<std::uint32_t>(int{uParam[i]})};
    };
    return static_cast<std::int64_t>(half(1) << 32 | half(0));
}

std::optional<ResourceCommonDT> PatrolEventMsg::awardDt() const {
    if (eventId == GameConst::PatrolEventPacify || !awardNum) return {};
    return ResourceCommonDT(uParam[0], uParam[1], awardNum);
}

PatrolLandNode::PatrolLandNode(const PatrolLandDT& land)
    : PatrolLandMsg{{land.iId}, {}, {}, {}, {}, {}, {}, {}},
      m_Template(&land),
      m_State(land.iUnlock < 1 ? PatrolLandState::CanAttack : PatrolLandState::Lock) {}

RowRef<PatrolTypeDT> PatrolLandNode::m_PatrolTypeTemplate() const {
    return tables::m_PatrolTypeSC.f_GetSC(patrolId);
}

// A patrol begun at 1000 with iTime 4 ends at 1000 + 4 * 3600 = 15400.
int PatrolLandNode::m_iEndTime() const {
    const auto type = m_PatrolTypeTemplate();
    return beginTime && type ? beginTime + type->iTime * 3600 : 0;
}

std::string_view PatrolLandNode::m_szUnlockLandName() const {
    const auto before = tables::m_PatrolLandSC.f_GetSC(m_Template->iUnlock);
    return before ? before->szName : "";
}

std::string PatrolLandNode::m_szEventDesc(const PatrolEventMsg& event) const {
    const auto row = tables::m_PatrolEventSC.f_GetSC(event.eventId);
    if (!row) return {};
    const auto hero = tables::m_CardSC.f_GetSC(cardId);
    const auto type = m_PatrolTypeTemplate();
    std::string award, friendName;
    if (const auto things = event.awardDt()) {
        award = fmt::format("{}x{}", things->mName, dotted(things->mResourceNum));
        // With uParam[2] at 0 the multiple is 1 and goes unsaid; 12 gives 1 + 2 + 1 = 4.
        if (event.uParam[2] >= 1) award += fmt::format("({} lần)", event.awardMultiple());
    } else if (event.friendId()) {
        award = "Tinh lực x2";
        friendName = DataPool::m_GeneralPlayerPool->f_GetName(event.friendId());
    }
    auto text = f_ReplaceName(row->szDes, GameConst::PatrolReplaceCardName, hero ? hero->szName : "");
    text = f_ReplaceName(text, GameConst::PatrolReplaceAward, award);
    text = f_ReplaceName(text, GameConst::PatrolReplaceFriendName, friendName);
    text = f_ReplaceName(text, GameConst::PatrolReplacePatrolTime,
                         fmt::format("{} giờ", type ? type->iTime : 0));
    const auto at = BaseTools::time_t2DateTime(event.uTime);
    return fmt::format("[goldText][{:02}:{:02}:{:02}][-] {}", at.hour, at.minute, at.second, text);
}

// Whoever is listed has conquered the land.
void PatrolLandNode::f_UpdateInfo(const PatrolLandMsg& info) {
    using enum PatrolLandState;
    // Nobody tells how a friend's patrol ends, nor when his next one begins.
    const bool isNext = m_bHasHero() && info.beginTime && info.beginTime != beginTime;
    // Overwrites just the message part, so template and events stay. isNext has to be worked out
    // before, since it compares with the old beginTime and state.
    static_cast<PatrolLandMsg&>(*this) = info;
    m_State = beginTime ? Patroling : isAward ? GetAward : CanPatrol;
    // GetAward keeps the events, because the awards still to be taken are summed from them.
    if (isNext || m_State == CanPatrol) m_EventList.clear();
}

// A repeated idx replaces its entry, so an event that comes twice isn't counted twice.
void PatrolLandNode::f_AddEvent(const PatrolEventMsg& event) {
    if (event.idx < m_EventList.size())
        m_EventList[event.idx] = event;
    else
        m_EventList.push_back(event);
}

// Rows keep their table order, and callers rely on it: they pick by index and take the last one as
// the longest.
std::vector<RowRef<PatrolTypeDT>> f_GetPatrolTypeByType(int type) {
    std::vector<RowRef<PatrolTypeDT>> found;
    for (const auto& row : tables::m_PatrolTypeSC.f_GetAll())
        if (row.iType == type) found.push_back(&row);
    return found;
}

RowRef<PatrolTypeDT> f_GetPatrolTypeByTypeAndTime(int type, int hours) {
    const auto types = f_GetPatrolTypeByType(type);
    const auto found = std::ranges::find(types, hours, &PatrolTypeDT::iTime);
    return found == types.end() ? nullptr : *found;
}

// With rows for levels 1, 5 and 10, level 7 yields the row for 5. Below the lowest level the
// result is null.
RowRef<PatrolLandSkillDT> f_GetLandSkillTemplate(int landId, int lv) {
    RowRef<PatrolLandSkillDT> best = nullptr;
    for (const auto& skill : tables::m_PatrolLandSkillSC.f_GetAll())
        if (skill.iLandId == landId && skill.iLv <= lv && (!best || skill.iLv > best->iLv)) best = &skill;
    return best;
}
