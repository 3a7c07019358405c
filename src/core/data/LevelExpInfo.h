#pragma once

// The player's level and experience before a series of fights, and after each of them.
struct LevelExpInfo {
    int m_iLv = 0;
    int m_iExp = 0;
    int m_iAddLv = 0;
    int m_iAddExp = 0;
    int m_iTotalAddExp = 0;

    void f_UpdateInfo(int lv, int exp) { *this = {lv, exp, lv, exp, 0}; }
    void f_UpdateInfo();  // as he is now
    void f_AddExp(int exp);
};
