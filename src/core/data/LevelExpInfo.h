#pragma once
#include "framework/net/SockBaseDT.h"

// The player's level and experience before a series of fights, and after each of them.
struct LevelExpInfo {
    i32 m_iLv;
    i32 m_iExp;
    i32 m_iAddLv;
    i32 m_iAddExp;
    i32 m_iTotalAddExp;

    void f_UpdateInfo(int lv, int exp) { *this = {{lv}, {exp}, {lv}, {exp}, {}}; }
    void f_UpdateInfo();  // as he is now
    void f_AddExp(int exp);
};
