#pragma once
#include <map>
#include <optional>

#include "core/data/DailyQuery.h"
#include "core/data/PoolRef.h"
#include "core/data/Reddot.h"
#include "social/PlayerIds.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot LegionApplicantList = "LegionApplicantList";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_LegionApplicantList = 13004,
    CS_LegionDissolve = 13011,
    CS_LegionRespond = 13014,
    CS_LegionKickout = 13015,
    CS_LegionQuit = 13016,
    CS_LegionAppoint = 13020,
    CS_LegionDismiss = 13021,
    CS_LegionHandover = 13022,
    CS_LegionImpeach = 13023,
    RC_LegionApplicantList = 33004,
    RC_UserLegion = 40014,
    CR_LegionMemInit = 43002,
    RC_LegionMemInit = 43003,
};

enum EM_LegionPos { eLegionPos_None, eLegionPos_Chief, eLegionPos_Deputy, eLegionPos_Member };
std::string_view f_GetPosDesc(int pos);

// What not every member may do.
enum class EM_LegionOperateType {
    ApplicantList,
    AcceptApplicant,
    DisacceptApplicant,
    DissolveLegion,
    SetNotice,
    SetManifesto,
    OpenOrUpSkill,
    SetResetDungeonChapter,
    LevelUpLegion,
    LegionBattleSignUp,
};

// A member of the player's guild. GeneralPlayerPool knows more of him.
struct LegionMemberPoolDT {
    i64 iId;
    i64 legionId;
    u8 m_iLegionPostion;  // an EM_LegionPos
    i32 m_iTodayContri;
    i32 m_iTotalContri;
};
static_assert(sizeof(LegionMemberPoolDT) == 25);

// How the player came to be without a guild: what UI_LEGION_WARN_SHOW tells.
enum class EM_LegionWarnType { Dissolve, Quit, OwnDissolution };

// The members of the player's guild, and who wants to become one.
class LegionPlayerPool : public Pool {
public:
    LegionPlayerPool();

    DailyQuery f_ExecuteAfterLegionMemInit{CR_LegionMemInit};
    // The player himself first, then by their post and power.
    std::vector<LegionMemberPoolDT> f_GetMembers() const;
    int m_iMemberNum() const;
    int m_iDeputyNum() const;

    DailyQuery f_ExecuteAfterApplicantList{CS_LegionApplicantList};
    const PlayerIds& f_GetApplicantList() const { return applicants_; }
    void f_LegionRespond(std::int64_t userId, bool isAccept, SocketCallbackDT callbacks);

    // Whether his post allows that, and if not, which one would.
    bool f_IsEnoughPermission(EM_LegionOperateType type) const { return f_WhyNotPermitted(type).empty(); }
    std::string f_WhyNotPermitted(EM_LegionOperateType type) const;
    // It may be another one by now.
    void f_UpdateSelfPost();

    void f_LegionKickout(std::int64_t userId, SocketCallbackDT callbacks);
    void f_LegionAppoint(std::int64_t userId, SocketCallbackDT callbacks);  // as a deputy
    void f_LegionDimiss(std::int64_t userId, SocketCallbackDT callbacks);
    void f_LegionHandover(std::int64_t userId, SocketCallbackDT callbacks);  // the post of the chief
    void f_LegionImpeach(SocketCallbackDT callbacks);  // takes it away from an absent one
    void f_LegionQuit(SocketCallbackDT callbacks);
    void f_LegionDissolve(SocketCallbackDT callbacks);

private:
    void f_CheckRedPoint() const;
    void f_Leave();
    void f_LeaveBy(EM_LegionWarnType deed, int iCommand, SocketCallbackDT callbacks);

    PlayerIds members_, applicants_;
    std::map<std::int64_t, LegionMemberPoolDT> told_;  // of members, and of others
    bool seesApplicants_ = false;
    struct Deed {
        EM_LegionWarnType what;
        bool isAnswerLost = false;
    };
    std::optional<Deed> leaves_;  // by himself, unless the server says that he is still there
};

namespace DataPool {
inline PoolRef<LegionPlayerPool> m_LegionPlayerPool;
}
