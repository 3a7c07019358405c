#pragma once
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "core/data/ResourceCommonDT.h"
#include "tables/ChallengeTables.h"
#include "tables/RowRef.h"

struct PatrolLandMsg {
    i32 landId;
    i32 lv;          // of its skill
    i32 totalHours;  // patrolled there
    i32 cardId;      // who is on patrol there, or was last
    i32 patrolId;    // PatrolTypeDT
    i32 beginTime;   // 0: nobody is
    u8 isRiot;
    u8 isAward;
};
static_assert(sizeof(PatrolLandMsg) == 26);

// Something that has happened on a patrol.
struct PatrolEventMsg {
    u8 idx;
    u32 uTime;
    u8 eventId;  // PatrolEventDT
    i32 awardNum;
    std::array<i32, 3> uParam;  // the award's type and id, or the player who has helped; how often it counts

    std::int64_t friendId() const;  // 0: nobody has helped
    std::optional<ResourceCommonDT> awardDt() const;
    int awardMultiple() const { return uParam[2] / 10 + uParam[2] % 10 + 1; }
    bool isSkillDouble() const { return uParam[2] >= 10; }  // the skill of the land has added to it
};
static_assert(sizeof(PatrolEventMsg) == 22);

enum class PatrolLandState { Lock, CanAttack, CanPatrol, Patroling, GetAward };

// A land to conquer, where heroes go on patrol afterwards.
struct PatrolLandNode : PatrolLandMsg {
    explicit PatrolLandNode(const PatrolLandDT& land);

    RowRef<PatrolLandDT> m_Template;
    PatrolLandState m_State;
    std::vector<PatrolEventMsg> m_EventList;  // of this patrol

    RowRef<PatrolTypeDT> m_PatrolTypeTemplate() const;
    int m_iEndTime() const;    // 0: nobody is on patrol
    bool m_bHasHero() const {  // who is on patrol, or just back
        return m_State == PatrolLandState::Patroling || m_State == PatrolLandState::GetAward;
    }
    bool m_bIsRiot() const { return isRiot && m_State == PatrolLandState::Patroling; }
    std::string_view m_szUnlockLandName() const;  // the land to conquer before
    std::string m_szEventDesc(const PatrolEventMsg& event) const;

    void f_UpdateInfo(const PatrolLandMsg& info);
    void f_AddEvent(const PatrolEventMsg& event);
};

// The kinds of patrols, each for several times.
std::vector<RowRef<PatrolTypeDT>> f_GetPatrolTypeByType(int type);
RowRef<PatrolTypeDT> f_GetPatrolTypeByTypeAndTime(int type, int hours);

// The skill of a land at a level, or at its highest one.
RowRef<PatrolLandSkillDT> f_GetLandSkillTemplate(int landId, int lv);
