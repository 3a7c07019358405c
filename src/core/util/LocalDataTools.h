#pragma once
#include <string>
#include <string_view>
#include <type_traits>

#include "engine/Log.h"
#include "engine/Storage.h"

// One thing that the client remembers on this device. T says what it is.
template <class T>
struct LocalSetting {
    std::string_view name;
    Settings& (*store)() = settings;
    std::string (*whose)() = nullptr;  // or one for all players on this device
};
std::string f_ForPlayer();  // who he is, and on which server

struct EM_LocalDataType {
    static constexpr LocalSetting<float> Float_MusicVolumn{"Float_MusicVolumn"};  // 1 or 0: on or off
    static constexpr LocalSetting<float> Float_EffectVolumn{"Float_EffectVolumn"};
    static constexpr LocalSetting<std::string> String_UserName{"String_UserName", secrets};
    static constexpr LocalSetting<std::string> String_Password{"String_Password", secrets};
    static constexpr LocalSetting<int> Int_BattleSpeed{"Int_BattleSpeed"};            // 1 to 3
    static constexpr LocalSetting<std::string> String_ServerID{"String_ServerID"};    // of the last login
    static constexpr LocalSetting<std::string> String_ServerID2{"String_ServerID2"};  // and of the one before
    static constexpr LocalSetting<std::string> String_DeviceId{
        "String_DeviceId"};  // made up at the first login
    static constexpr LocalSetting<bool> Bool_ShowLog{"Bool_ShowLog"};
    static constexpr LocalSetting<std::int64_t> Long_LastLoginUserID{"Long_LastLoginUserID"};
    static constexpr LocalSetting<int> FirstGuidance{"FirstGuidance"};
    static constexpr LocalSetting<int> LastChapter{"LastChallengeDungeonIdKey", settings, f_ForPlayer};
    // The tollgate of which he has last heard how its story begins, for each kind of fight, and how it ends.
    static constexpr LocalSetting<int> DialogTollgateIdx{"Dialog", settings, f_ForPlayer};
    static constexpr LocalSetting<int> DialogEnd{"DialogEnd", settings, f_ForPlayer};
    // Where he last fought for a first victory, until he is told of it.
    static constexpr LocalSetting<int> FirstWin{"FirstWin", settings, f_ForPlayer};
    static constexpr LocalSetting<std::int64_t> Long_LastRebelArmyId{"Long_LastRebelArmyId", settings,
                                                                     f_ForPlayer};
    // His guild, as far as he has heard, and those that he has asked to let him in: "12#Mây#15#Hổ Bôn".
    static constexpr LocalSetting<std::int64_t> Legion{"Legion", settings, f_ForPlayer};
    static constexpr LocalSetting<std::string> LegionAsked{"LegionAsked", settings, f_ForPlayer};
    static constexpr LocalSetting<bool> AutoSky{"AutoSky"};  // don't ask again in this run
    static constexpr LocalSetting<bool> SevenStarBlessUp{"SevenStarBlessUp"};
    static constexpr LocalSetting<std::string> LevelGift{"LevelGift", settings, f_ForPlayer};
    static constexpr LocalSetting<int> EventTimeReddotReset{"EventTimeReddotReset", settings,
                                                            f_ForPlayer};  // Unix seconds
};

// Reads and writes them:
//
//     const int speed = LocalDataTools::f_GetLocalData(EM_LocalDataType::Int_BattleSpeed);
//
// What is kept for each kind of fight, or the like, has that as its `extraParam`.
class LocalDataTools {
public:
    template <class T>
    static bool f_HasLocalData(const LocalSetting<T>& dataType, std::string_view extraParam = {}) {
        return dataType.store().has(keyOf(dataType, extraParam));
    }

    // What was never written is 0, false or empty, and a line in the log.
    template <class T>
    static T f_GetLocalData(const LocalSetting<T>& dataType, std::string_view extraParam = {}) {
        const std::string key = keyOf(dataType, extraParam);
        if (!dataType.store().has(key)) logError("Lấy dữ liệu thất bại: {}", key);
        return dataType.store().template get<T>(key);
    }

    template <class T>
    static void f_SetLocalData(const LocalSetting<T>& dataType, const std::type_identity_t<T>& value,
                               std::string_view extraParam = {}) {
        dataType.store().set(keyOf(dataType, extraParam), value);
    }

    // Gives false when there was a value already, which stays.
    template <class T>
    static bool f_SetLocalDataIfDataNotExist(const LocalSetting<T>& dataType,
                                             const std::type_identity_t<T>& value) {
        if (f_HasLocalData(dataType)) return false;
        f_SetLocalData(dataType, value);
        return true;
    }

    template <class T>
    static T f_GetLocalDataIfNotExitSetData(const LocalSetting<T>& dataType,
                                            const std::type_identity_t<T>& defaultValue) {
        f_SetLocalDataIfDataNotExist(dataType, defaultValue);
        return f_GetLocalData(dataType);
    }

private:
    template <class T>
    static std::string keyOf(const LocalSetting<T>& dataType, std::string_view extraParam = {}) {
        return fmt::format("localdata{}{}{}", dataType.name, dataType.whose ? dataType.whose() : "",
                           extraParam);
    }
};
