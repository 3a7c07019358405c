#pragma once
#include <optional>
#include <set>

#include "core/data/AwardState.h"
#include "core/data/BaseDataPool.h"
#include "core/data/DailyQuery.h"
#include "core/data/PagedList.h"
#include "social/PlayerIds.h"
#include "tables/RowRef.h"

enum : int {
    CS_UserLegionInit = 13000,
    CS_LegionInit = 13001,
    CS_LegionApplyList = 13003,
    CS_LegionFound = 13010,
    CS_LegionApply = 13012,
    CS_LegionDisapply = 13013,
    CS_Manifesto = 13024,
    CS_Notice = 13025,
    CS_LegionUpLevel = 13040,
    CS_LegionSacrifice = 13041,
    CS_LegionSacrificeAward = 13042,
    SC_UserLegionInit = 33000,
    SC_LegionInit = 33001,
    SC_LegionApplyList = 33003,
    CR_LegionInfo = 43000,
    RC_LegionInfo = 43001,
    CR_LegionSearchByName = 43004,
    RC_LegionSearchByName = 43005,
};

struct LegionLevelDT;

struct LegionInfoMsg {
    i64 iId;
    i64 MasterUserId;  // its chief
    i32 FoundTime;
    u8 Icon;
    u8 Frame;
    u8 Lv;
    i32 Exp;
    u8 MemberNum;
};
static_assert(sizeof(LegionInfoMsg) == 28);

struct LegionInfoPoolDT : LegionInfoMsg {
    std::string LegionName;
    std::string Manifesto;  // for those outside
    std::string Notice;     // for its members

    RowRef<LegionLevelDT> mLevelTemplate() const;
};

// The player's place in his guild.
struct LegionUserMsg {
    i64 legionId;      // 0: none
    u8 pos;            // an EM_LegionPos
    i32 ioTime;        // when he last came into a guild, or left one
    u8 SacrificeType;  // of today
    i16 SacrificeAward;
    u8 uDungeonAwardChaper;  // the last chapter of the guild's dungeon whose award he has taken
};
static_assert(sizeof(LegionUserMsg) == 17);

// The guild's sacrifice of today.
struct LegionSacrificeMsg {
    u8 uSacrifice;  // how far it is
    u8 level;       // of the guild
    i32 exp;
};
static_assert(sizeof(LegionSacrificeMsg) == 6);

// The guilds that the player has heard of, and his own.
class LegionInfor : public BaseDataPool<LegionInfoPoolDT> {
public:
    LegionInfor();

    DailyQuery f_ExecuteAfterLegionInit{CS_UserLegionInit};
    const LegionUserMsg& m_Self() const { return self_; }
    const LegionInfoPoolDT* f_getUserLegion() const {
        return f_GetForId(self_.legionId);
    }  // null without one
    std::string_view m_szLegionName() const;
    void f_LegionInfo(SocketCallbackDT callbacks);  // asks for it anew

    // All guilds that there are: the first page, or one more. Seen again, the best ones come first.
    void f_ExecuteAfterLegionInfo(bool first, SocketCallbackDT callbacks);
    const List& f_GetLegionList() const { return list_.rows; }
    void f_LegionSearch(std::string_view legionName, SocketCallbackDT callbacks);
    const LegionInfoPoolDT* m_SearchLegionInfo = nullptr;  // what was found

    void f_LegionFound(int iconId, int frameId, std::string_view szName, SocketCallbackDT callbacks);
    // Those that he has asked to let him in.
    DailyQuery f_ExecuteAfterApplyList{CS_LegionApplyList};
    const PlayerIds& m_SelfApplyLegions() const { return applies_; }
    void f_LegionApply(std::int64_t legionId, SocketCallbackDT callbacks);
    void f_LegionDisapply(std::int64_t legionId, SocketCallbackDT callbacks);

    void f_LegionNotice(std::string_view legionNotice, SocketCallbackDT callbacks);
    void f_LegionManifesto(std::string_view legionManifesto, SocketCallbackDT callbacks);
    void f_LegionUpLv(SocketCallbackDT callbacks);

    void f_SendSacrificeInfo();  // asks for it anew
    const LegionSacrificeMsg& m_LegionSacrifice() const { return sacrifice_; }
    void f_SendSacrifice(int type, SocketCallbackDT callbacks);
    EM_AwardGetState f_GetSacrificeBox(int box) const;  // from 0
    bool f_HasSacrificeBox() const;                     // that he can take now
    void f_SendGetBox(int box, SocketCallbackDT callbacks);

private:
    void onSelf(const LegionUserMsg& self);
    void onApplies(int, int, int change, std::span<const i64> legions);
    void followApplies();
    const LegionInfoPoolDT* save(const LegionInfoMsg& info, std::string_view texts);
    void f_Changed(const LegionInfoPoolDT* was, const LegionInfoPoolDT* is) override;
    template <class F>
    void changeOwn(F change);
    void askOther(int iCommand, std::int64_t legionId, SocketCallbackDT callbacks);
    void sendText(int iCommand, const CreateSocketBuf& body, std::string LegionInfoPoolDT::*text,
                  std::string_view value, SocketCallbackDT callbacks);

    LegionUserMsg self_{};
    bool isTakenIn_ = false;  // and reads so once his guild is known
    LegionSacrificeMsg sacrifice_{};
    PagedList<const LegionInfoPoolDT*> list_;
    PlayerIds applies_;
    std::set<std::int64_t> takenBack_;  // applications that he doesn't want any more
};

namespace DataPool {
inline PoolRef<LegionInfor> m_LegionInfor;
}
