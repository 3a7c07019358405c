/*
 * Names the messages that pages receive beyond those of the base, such as opening and closing,
 * which can be reached through this struct as well. Each message is a text, so sender and receiver
 * meet only if both use the same one; the constants let the compiler catch a misspelt name. The
 * enum at the end is what the message about a new day carries as its number.
 */
#pragma once
#include "framework/ui/BaseUIMessageDef.h"

// What the pages are told about the rest of the game, and about each other.
struct UIMessageDef : BaseUIMessageDef {
    // Start, login and downloads
    static constexpr std::string_view UI_RESOURCELOADPROGRESS = "UI_RESOURCELOADPROGRESS";
    static constexpr std::string_view UI_RESOURCECOMPLETE = "UI_RESOURCECOMPLETE";
    static constexpr std::string_view UI_LOGINSERVERNAME = "UI_LOGINSERVERNAME";
    static constexpr std::string_view UI_DOWNLOADRESERO = "UI_DOWNLOADRESERO";

    // Dungeon
    static constexpr std::string_view UI_DUNGEON_CHAPTER_UPDATE = "UI_DUNGEON_CHAPTER_UPDATE";

    // Start of the game, the player
    static constexpr std::string_view UI_STARTGAME = "UI_STARTGAME";
    // The text is one letter shorter than the constant's name. Code that writes the text out by
    // hand instead of using the constant has to follow the text.
    static constexpr std::string_view UI_UPDATE_USERINFOR = "UI_UPDATE_USERINFO";
    static constexpr std::string_view UI_UPDATE_MODELINFOR = "UI_UPDATE_MODELINFOR";

    // Tasks, fate, lineup
    static constexpr std::string_view UI_TASKMAINUPDATE = "UI_TASKMAINUPDATE";
    static constexpr std::string_view UI_FATE_TRIP = "UI_FATE_TRIP";
    // Upper and lower case count when texts are compared, and the names here mix both styles.
    static constexpr std::string_view UI_ClothArrayChanged = "UI_ClothArrayChanged";

    // Chat
    static constexpr std::string_view RECEIVEMESSAGE = "RECEIVEMESSAGE";
    static constexpr std::string_view UI_ChatRoomUpdate = "UI_ChatRoomUpdate";

    // Main menu
    static constexpr std::string_view UI_OpenGameNotice = "UI_OpenGameNotice";

    // Battle
    static constexpr std::string_view UI_DIALOG_BATTLESTART = "UI_DIALOG_BATTLESTART";
    static constexpr std::string_view UI_SHOWLASTTURN = "UI_SHOWLASTTURN";
    static constexpr std::string_view UI_DIALOG_BATTLEFINISH = "UI_DIALOG_BATTLEFINISH";
    static constexpr std::string_view UI_DIALOG_ROLEBEFOREDEATH = "UI_DIALOG_ROLEBEFOREDEATH";
    static constexpr std::string_view UI_PLOT_CHECK = "UI_PLOT_CHECK";
    static constexpr std::string_view FIGHTPAUSE = "FIGHTPAUSE";
    static constexpr std::string_view FIGHTRESUME = "FIGHTRESUME";
    static constexpr std::string_view UI_BATTLE_TURNINFOR = "UI_BATTLE_TURNINFOR";
    static constexpr std::string_view UI_BATTLE_SPEED = "UI_BATTLE_SPEED";
    // Not the same message as UI_DIALOG_BATTLESTART, however alike they look: whoever listens for
    // one doesn't hear the other.
    static constexpr std::string_view DIALOGSTARBATTLE = "DIALOGSTARBATTLE";

    // New day
    static constexpr std::string_view UI_THENEXTDAY_UIPROCESS =
        "UI_THENEXTDAY_UIPROCESS";  // int: EM_LazyInitPool

    // Friends and patrol
    static constexpr std::string_view UI_FRIENDDATA_UPDATE = "UI_FRIENDDATA_UPDATE";
    static constexpr std::string_view UI_PATROLEVENT_UPDATE = "UI_PATROLEVENT_UPDATE";

    // Guild
    static constexpr std::string_view UI_LEGION_SELf_LEGION_APPLY_LIST_UPDATE =
        "UI_LEGION_SELf_LEGION_APPLY_LIST_UPDATE";
    static constexpr std::string_view UI_LEGION_APPLICANT_DATA_UPDATE = "UI_LEGION_APPLICANT_DATA_UPDATE";
    static constexpr std::string_view UI_LEGION_MEMBER_DATA_UPDATE = "UI_LEGION_MEMBER_DATA_UPDATE";
    // Here SELF is all capitals, while the message for the apply list above writes SELf, in its
    // constant and its text alike.
    static constexpr std::string_view UI_SELF_LEGION_INFO_UPDATE = "UI_SELF_LEGION_INFO_UPDATE";
    static constexpr std::string_view UI_LEGION_WARN_SHOW = "UI_LEGION_WARN_SHOW";
    static constexpr std::string_view UI_LEGION_BATTLE_DEFENCE_LIST_UPDATE =
        "UI_LEGION_BATTLE_DEFENCE_LIST_UPDATE";

    // Bag, paying
    static constexpr std::string_view UI_UpdateGoodsBag = "UI_UpdateGoodsBag";
    static constexpr std::string_view UI_PAY_UPDATE_VIEW = "UI_PAY_UPDATE_VIEW";
    static constexpr std::string_view UI_UnsettledPay_Tip = "UI_UnsettledPay_Tip";

    // Fights against players
    static constexpr std::string_view UI_CrossServerBattle_TimesUpdate = "UI_CrossServerBattle_TimesUpdate";
    static constexpr std::string_view UI_ChaosBattle_TimesUpdate = "UI_ChaosBattle_TimesUpdate";

    // Turntable
    static constexpr std::string_view UI_TurntablePage_UpdateRecord = "UI_TurntablePage_UpdateRecord";

    // Timed events
    static constexpr std::string_view UI_ONLINE_VIP_AWARD = "UI_ONLINE_VIP_AWARD";
    static constexpr std::string_view UI_VOTE_APP_AWARD = "UI_VOTE_APP_AWARD";
};

// Whose daily records have begun anew.
enum class EM_LazyInitPool {
    // The values count from 0 in this order. As a scoped enum doesn't turn into an int by itself,
    // the sender of UI_THENEXTDAY_UIPROCESS has to cast it, and the receiver has to compare with
    // the same cast.
    DungeonPool,
    ArenaPool,
    FriendPool,
    TaskDailyPool,
    LegionDungeonPool,
    RunningManPool
};
