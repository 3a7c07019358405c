#pragma once
#include "core/data/BaseDataPool.h"
#include "core/data/Written.h"

enum : int {
    RC_UserView = 40011,
    CR_UserExtra = 40012,
    RC_UserExtra = 40013,
    RC_UserName = 40016,
};

struct UserViewMsg {
    i32 uSex;  // 0 a man, 1 a woman; otherwise the FashionableDressDT that he or she wears
    u8 uFrameId;
    u8 uVipLv;
    u8 uTitleId;
    Written<28> m_szName;
};
static_assert(sizeof(UserViewMsg) == 35);

struct UserExtraMsg {
    i16 iLv;
    i32 iBattlePower;
    i32 offlineTime;  // 0: online
    i32 iDungeonStars;
    Written<20> szLegionName;
};
static_assert(sizeof(UserExtraMsg) == 34);

struct PlayerViewMsg {
    i64 id;
    UserViewMsg m_UserView;
};
static_assert(sizeof(PlayerViewMsg) == 43);

struct PlayerExtraMsg {
    i64 id;
    UserExtraMsg m_UserExtra;
};
static_assert(sizeof(PlayerExtraMsg) == 42);

// How much is known of another player: nothing yet, his name and looks, or also how he is.
enum EM_ReadPlayerStep : std::int8_t { eReadPlayer_None = -1, eReadPlayer_Base, eReadPlayer_Extend1 };

// Another player.
struct BasePlayerPoolDT {
    i64 iId;
    UserViewMsg m_UserView;
    UserExtraMsg m_UserExtra{};
    EM_ReadPlayerStep m_eReadPlayerStep = eReadPlayer_None;

    int m_CardId() const;  // the hero or dress that stands for him; 0 while he isn't known
};

// All other players whom the client has heard of. Every feature that shows players finds them here, and lists
// only their ids.
class GeneralPlayerPool : public BaseDataPool<BasePlayerPoolDT> {
public:
    GeneralPlayerPool();

    // Asks for a player, unless he is known that well.
    void f_ReadInfor(std::int64_t iId, EM_ReadPlayerStep step, Callback<const BasePlayerPoolDT&> callback);

    // His name, or nothing until the server has told it.
    std::string f_GetName(std::int64_t iId);

    // One of a list in which the player may find himself, as he is now. Who isn't known that well is asked
    // for, and nameless until the server has told of him.
    BasePlayerPoolDT f_GetPlayer(std::int64_t iId, EM_ReadPlayerStep step = eReadPlayer_Extend1);
    bool f_Knows(std::int64_t iId) const;

    // For the features that are told of players in their own messages.
    void f_AddPlayer(std::int64_t iId, const UserViewMsg& view);
    void f_AddPlayer(std::int64_t iId, const UserExtraMsg& extra);

private:
    void f_SelfPlayerInfoDispose();
    BasePlayerPoolDT get(std::int64_t iId) const;
    void save(const BasePlayerPoolDT& player);

    struct Reader {
        std::int64_t iId;
        EM_ReadPlayerStep step;
        Callback<const BasePlayerPoolDT&> callback;
        int start;  // of the connection on which the server was asked; -1: another has asked
    };
    std::vector<Reader> readers_;
};

namespace DataPool {
inline PoolRef<GeneralPlayerPool> m_GeneralPlayerPool;
}
