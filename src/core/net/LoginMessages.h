#pragma once
#include "framework/net/SockBaseDT.h"

// What the client and the game server say to each other until the player has a role.

// CS_UserCreate
struct UserCreateMsg {
    i32 iVersion;
    Text<28> szName;
    Text<28> szPassword;
};
static_assert(sizeof(UserCreateMsg) == 60);

struct UserCreateRet {
    i32 m_result;
    Text<28> m_strAccount;
};
static_assert(sizeof(UserCreateRet) == 32);

// CS_UserLogin
struct UserLoginMsg {
    i32 iReLogin;  // 0 for the first login of a connection
    i32 iServerId;
    i32 iVersion;
    std::array<i32, 2> reserved;
    Text<28> szName;
    Text<28> szPassword;
};
static_assert(sizeof(UserLoginMsg) == 76);

// CS_UserLoginChannel: for those who signed in with the publisher.
struct UserLoginChannelMsg {
    i32 iReLogin;
    i32 iServerId;
    i32 iVersion;
    Text<64> m_ChannelUserId;
    Text<32> m_ChannelFlag;
    Text<64> szDeviceId;
    Text<512> m_Token;
};
static_assert(sizeof(UserLoginChannelMsg) == 684);

struct UserLoginRet {
    i64 m_PlayerId;
    i32 m_result;
    i64 userPtr;
    i32 m_iServerTime;
    i32 m_iServerId;  // while the player waits in the queue: the place in it
    Text<6> m_strServerName;
    Text<96> uniqueLoginId;
};
static_assert(sizeof(UserLoginRet) == 130);

// CS_RoleDIY
struct RoleDIYMsg {
    i32 iRoleType;  // 0 boy, 1 girl
    Text<28> szRoleName;
};
static_assert(sizeof(RoleDIYMsg) == 32);
