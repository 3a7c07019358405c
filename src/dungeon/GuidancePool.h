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
    enum class State {
        Free,       // nobody leads him
        LeftAlone,  // nor then, but he may still do the step by himself
        Begun,      // what he is led to hasn't come into view yet
        Led,
        Asked,  // he has done the step, and the server has yet to allow it
    };
    // How far he is with a team.
    struct Lesson {
        State state = State::Free;
        RowRef<GuidanceDT> step = nullptr;
        bool wasOpen = false;               // its page
        RowRef<GuidanceDT> seen = nullptr;  // which he can do,
        double seenAt = 0;                  // and since when
        double touchedAt = 0;               // when he last got on
        int returns = 0;
        std::set<int> spoken = {};
    };

    void seek(EM_GuidanceTrigger trigger, std::size_t from);
    void begin(const GuidanceTeamDT& team);
    void look();
    void enter(const GuidanceDT& step);
    void point(SceneObject& widget);
    void touched();
    void letGo();
    void goOn();
    void end(RowRef<GuidanceDT> missed = nullptr);
    void f_SaveData(int step);

    Lesson lesson_;
    int saved_ = 0;
    int unsaved_ = 0;  // the same, while the server may not know it yet
    Ref<SceneObject> hand_;
};

namespace DataPool {
inline PoolRef<GuidancePool> m_GuidancePool;
}
