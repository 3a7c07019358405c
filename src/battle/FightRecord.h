#pragma once
#include <string_view>
#include <vector>

#include "core/data/Written.h"
#include "framework/net/SockBaseDT.h"

// A whole fight, as the server has computed it: who stands where, and then step by step what happens.

constexpr int kFullAnger = 4;  // enough for any skill

struct FightHeadMsg {
    u8 isWin;                 // of the attacker
    u8 isTimeOut;             // the last round ended it
    i32 hiddenRoles;          // a bit for each role that only enters later
    Written<28> szRivalName;  // or none
};
static_assert(sizeof(FightHeadMsg) == 34);

struct FightRoleMsg {
    u8 place;  // 0 to 5: the attacker's, 0 to 2 of them in the front row; 6 to 11: the defender's
    u8 isMonster;
    i32 templateId;  // MonsterDT or CardDT
    i32 dressId;     // FashionableDressDT, 0: none
    i64 maxHp;
    i64 hp;
    u8 anger;
};
static_assert(sizeof(FightRoleMsg) == 27);

enum EM_FightStep {
    eStep_Round,  // its number
    eStep_Cast,   // MagicDT. The steps up to the next Cast, Burn or Round are what it does
    eStep_Hurt,   // HP, as for the next ones
    eStep_Crit,
    eStep_Miss,
    eStep_Heal,
    eStep_Anger,    // the new value
    eStep_Buff,     // BufDT
    eStep_BuffEnd,  // BufDT
    eStep_Enter,    // of a hidden role. Whoever has its place leaves
    eStep_Burn,     // HP lost to a buff
    eStep_Count,
};

struct FightStepMsg {
    u8 kind;  // EM_FightStep
    u8 role;  // its index
    i32 value;
};
static_assert(sizeof(FightStepMsg) == 6);

struct FightRecord {
    FightHeadMsg head;
    std::vector<FightRoleMsg> roles;
    std::vector<FightStepMsg> steps;

    bool f_IsHidden(std::size_t role) const { return head.hiddenRoles >> role & 1; }  // at the beginning
};

// Throws when it is damaged: what it gives can be replayed without further checks. Only heroes, skills and
// all else that the tables tell of may be unknown.
FightRecord f_ReadFight(std::string_view unpacked);
