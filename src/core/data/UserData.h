#pragma once
#include <array>
#include <cstdint>
#include <span>
#include <string>

#include "core/data/LevelUpParam.h"
#include "core/data/OfToday.h"
#include "core/data/PoolRef.h"
#include "core/net/BaseSocket.h"

enum : int {
    CS_ChangeName = 10012,
    CS_UserReport = 10015,
    SC_ReturnRandRoleName = 30010,
    SC_UserAttrInit = 30021,
    SC_UserAttr = 30022,
    SC_EnergyTime = 30030,
    SC_VigorTime = 30031,
    SC_CrusadeTokenTime = 30032,
};

// What the server keeps about the player, by number. The ids of currencies are among them.
enum EM_UserAttrType {
    eUserAttr_MainCard = 1,  // the hero that the player chose to be
    eUserAttr_IconFrame,
    eUserAttr_CardPower,
    eUserAttr_Level,
    eUserAttr_Exp,
    eUserAttr_Vip,  // points, not the level
    eUserAttr_Sycee,
    eUserAttr_Money,
    eUserAttr_Gold,
    eUserAttr_GodSoul,
    eUserAttr_Fame,
    eUserAttr_BattleFeat,
    eUserAttr_GeneralSoul,
    eUserAttr_Prestige,
    eUserAttr_Vigor,
    eUserAttr_Energy,
    eUserAttr_CrusadeToken,
    eUserAttr_LegionContribution,
    eUserAttr_Coin = 21,
    eUserAttr_End = 32,         // a feature has those in between beside itself, as pvp/CrossScores.h
    eUserAttr_TaskScore = 999,  // of the daily tasks
};

struct UserAttrInitMsg {
    i32 createTime;
    i32 loginDays;
    std::array<i32, 22> attr;
    Text<28> szRoleName;
};
static_assert(sizeof(UserAttrInitMsg) == 124);

struct UserAttrMsg {
    u8 attrEnum;
    i32 iValue;
};
static_assert(sizeof(UserAttrMsg) == 5);

// The player: name, level, money and all that has a number of its own.
class UserData : public Pool {
public:
    UserData();

    std::int64_t m_iUserId = -99;
    std::string m_szRoleName;
    i32 m_CreateTime;  // of the role, in Unix seconds
    i32 m_LoginDays;
    bool m_isHaveRole = true;  // before this login
    int m_iServerId = 0;
    std::string m_strServerName;

    // What isn't told as an attribute. The features that hear it say it here, and f_GetProperty knows it.
    i32 m_Level;
    i32 m_Exp;
    OfToday<i32> m_TaskScore;
    i64 m_ExpRate;  // what the guild adds to experience, in ten-thousandths

    // What has come back since the player's last deed, whatever that has taken. A new level tells him of it,
    // and then it begins anew.
    StaminaGain m_Gain{};

    // When the server last gave some back, in Unix seconds.
    i32 m_lastEnergyRestoreTime;
    i32 m_lastVigorRestoreTime;
    i32 m_lastCrusadeRestoreTime;
    // Counts from now when the server hasn't said.
    void InitDataDefault();

    i32 f_GetProperty(int iIndex) const;
    int f_GetVipLv() const;
    float mExpPercent() const;  // of the way to the next level, from 0 to 1
    const char* m_szSexDesc() const { return _aData[eUserAttr_MainCard] % 2 ? "Nữ" : "Nam"; }

    void f_SendReport(std::string_view message);
    void f_ChangeName(std::string_view name, SocketCallbackDT socketCallbackDT);
    // Asks for a name for a man, 0, or a woman, 1. The last who asked is told.
    void f_RequestNewName(int iSex, Callback<const std::string&> callback);

private:
    void f_ServerData2GameData(const UserAttrInitMsg& data);
    void f_ChangePlayerData(std::span<const UserAttrMsg> attributes);
    void f_UpdateProperty(int iIndex, int iData);
    int f_LetTokensGrow(int now);
    void f_TellVip() const;

    i32 tokensGrowFrom_;      // 0 while there are enough
    OfToday<bool> knowsDay_;  // m_LoginDays counts it already
    std::array<i32, eUserAttr_End> _aData;
    Callback<const std::string&> randNameCallback;
};

namespace DataPool {
inline PoolRef<UserData> m_UserData;
}
