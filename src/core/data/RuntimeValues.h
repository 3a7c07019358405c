#pragma once
#include <array>
#include <map>
#include <optional>
#include <string>

#include "core/data/Battle2MenuProcessParam.h"
#include "core/data/BattleConfig.h"
#include "core/data/GetWayToBattleParam.h"
#include "core/data/LevelExpInfo.h"
#include "core/data/LevelUpParam.h"

enum class EM_Scene { Login, GameMain, BattleMain };

// What pages and pools hand to each other while the game runs.
struct RuntimeValues {
    inline static EM_Scene m_preScene = EM_Scene::Login;
    inline static EM_Scene m_curScene = EM_Scene::Login;

    // For the login request, and nowhere else.
    inline static std::string m_LoginName;
    inline static std::string m_LoginPwd;
    inline static bool m_IsCancelQueue = false;  // the player wouldn't wait any longer
    inline static std::string m_WhyOut;          // what keeps him from the server, if anything does

    inline static BattleConfig m_CurBattleConfig;
    inline static Battle2MenuProcessParam m_Battle2MenuProcessParam;
    inline static GetWayToBattleParam mGetWayToBattleParam;
    inline static LevelExpInfo m_sLvInfo;
    inline static bool m_LastFightIsTimeOut = false;
    inline static bool m_isFightAsked = false;  // and not answered yet

    // When each door of the main menu has asked what it needs to know.
    inline static std::map<std::string, std::array<int, 3>> m_DoorsAsked;

    // How strong the lineup was when he last read about it.
    inline static std::optional<int> m_ShownPower;

    // A new level of which the player has yet to be told.
    inline static std::optional<LevelUpParam> mLevelUpPageParam;

    inline static bool m_isPlayMusic = true;
    inline static bool m_isPlaySound = true;

    inline static int countOpenPopupFirstRecharge = 0;
    inline static int OpenPopupLevelGiftId = 0;

    // Another player may log in now.
    static void f_ReInit() {
        m_CurBattleConfig = {};
        m_Battle2MenuProcessParam = {};
        mGetWayToBattleParam = {};
        mLevelUpPageParam.reset();
        m_ShownPower.reset();
        m_DoorsAsked.clear();
        m_LastFightIsTimeOut = m_isFightAsked = false;
        m_WhyOut.clear();
    }
};
