#pragma once
#include <set>

#include "core/data/PoolRef.h"
#include "engine/SceneObject.h"
#include "tables/RowRef.h"

enum : int {
    CS_SetNewbieStep = 10013,
    SC_NewbieStep = 30013,
};

struct GuidanceDT;
struct GuidanceTeamDT;

// What can start a team of guidance steps.
enum EM_GuidanceTrigger {
    eGuidance_UpLevel = 2,
    eGuidance_GetAward = 4,
    eGuidance_OutDungeon = 6,
    eGuidance_RebelArmy = 8
};

// Leads newcomers by the hand: a team of steps, each of which lets only one widget react. It never holds
// anybody up: it rests while something lies over that widget, follows who has gone back or ahead, and leaves
// him alone when he doesn't get on.
class GuidancePool : public Pool {
public:
    GuidancePool();
    ~GuidancePool() override;

    bool IsEnter = false;  // the player is led, and nothing else should come up
    int iGuidanceID = 0;   // the step, a GuidanceDT
    // Whoever sees something succeed that players may be led to says so here. It does for the step that shows
    // where it succeeded, whichever way he went about it there.
    bool m_OtherSave = false;

    void f_Enter() { f_ChangeGuidanceType(eGuidance_UpLevel); }  // he comes to the main menu
    void f_ChangeGuidanceType(EM_GuidanceTrigger trigger);

private:
    void seek(EM_GuidanceTrigger trigger, std::size_t from);
    void begin(const GuidanceTeamDT& team);
    void look();
    void enter(const GuidanceDT& step);
    void point(SceneObject& widget);
    void touched();
    void letGo();
    void goOn();
    void end();
    void f_SaveData(int step);

    RowRef<GuidanceDT> step_ = nullptr;    // none while nobody is led
    RowRef<GuidanceDT> missed_ = nullptr;  // which he may still do by himself after he was left alone
    RowRef<GuidanceDT> seen_ = nullptr;    // which he can do, and since when
    double seenAt_ = 0;
    double touchedAt_ = 0;  // when he last got on
    int returns_ = 0;
    bool hasShown_ = false;
    bool wasOpen_ = false;  // the page of the step
    bool isAsked_ = false;  // the server, for what the step saves
    std::set<int> spoken_;
    int saved_ = 0;
    int unsaved_ = 0;  // the same, while the server may not know it yet
    Ref<SceneObject> hand_;
};

namespace DataPool {
inline PoolRef<GuidancePool> m_GuidancePool;
}
