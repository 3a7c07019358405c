#pragma once
#include <string_view>

// What the services of the game tell each other, with the data that goes with it.
struct MessageDef {
    static constexpr std::string_view OnLoginQueueEvent =
        "OnLoginQueueEvent";  // int: EM_LoginQueueType, or the place in the queue
    static constexpr std::string_view RETRYCONNECT =
        "RETRYCONNECT";  // the player doesn't want to wait for the next time

    static constexpr std::string_view Kickout = "Kickout";  // int: why, an EM_OperateResult

    static constexpr std::string_view PlayerLvUpdate = "PlayerLvUpdate";  // int: the new level
    static constexpr std::string_view PlayerFightPowerChange = "PlayerFightPowerChange";
    static constexpr std::string_view PlayerVipUpdate = "PlayerVipUpdate";                // int: VIP level
    static constexpr std::string_view TaskAchvUpdateProgress = "TaskAchvUpdateProgress";  // TaskProgress
    static constexpr std::string_view TheNextDay = "TheNextDay";
    static constexpr std::string_view LEGION_DISSOLVE_OR_QUIT = "LEGION_DISSOLVE_OR_QUIT";

    static constexpr std::string_view SDK_LOGIN_RESULT = "SDK_LOGIN_RESULT";
    static constexpr std::string_view SDK_EXIT_BY_GAMEUI = "SDK_EXIT_BY_GAMEUI";
    static constexpr std::string_view SDK_PAY_RESULT = "SDK_PAY_RESULT";
    static constexpr std::string_view SDK_CHANGE_ACCOUNT = "SDK_CHANGE_ACCOUNT";
    static constexpr std::string_view LOADING_LOGIN_SCENE_SUC = "LOADING_LOGIN_SCENE_SUC";
    static constexpr std::string_view START_LOG = "START_LOG";
};

enum EM_LoginQueueType {
    LoginQueueType_Close = -1,
    LoginQueueType_FakeQueue,  // nobody knows the place in the queue yet
    LoginQueueType_Queue,
};

// What an achievement counts.
enum EM_AchvType {
    eAchv_Level = 1,
    eAchv_MainTollgateStars,
    eAchv_Power,
    eAchv_Formation6CardLv,
    eAchv_Formation6CardEvolve,
    eAchv_RunningManStars,
    eAchv_VipLv,
    eAchv_HelpAgainstRiot,
    eAchv_Patrol,
    eAchv_CrusadeRebel,
    eAchv_EliteTollgateStars,
    eAchv_Formation6CardAwaken,
    eAchv_EliteChapters,
    eAchv_4EquipFormationCards,
    eAchv_2TreasureFormationCards,
};
struct TaskProgress {
    EM_AchvType eType;
    int iValue;
};
