#pragma once
#include <array>
#include <string_view>

// The rules of guilds that stand in no table. Lengths are in bytes of UTF-8, times in seconds.
struct LegionConst {
    static constexpr int LEGION_CREATE_COST = 500;  // sycee
    static constexpr int LEGION_CREATE_VIPLV = 4;
    static constexpr int LEGION_IMPEACH_COST = 500;
    static constexpr int LEGION_IMPEACH_TIME_DIS = 5 * 86400;  // for which the chief has been away
    static constexpr int LEGION_DISSOLVE_MEMBER_LIMIT = 10;
    static constexpr std::array LEGION_ICON_LIST{201, 202, 203, 204, 205, 206, 207, 208};
    static constexpr int LEGION_SELF_APPLY_MAX_NUM = 5;
    static constexpr int LEGION_DEPUTY_MAX_NUM = 2;
    static constexpr int LEGION_JOIN_AGAIN_TIME_DIS = 86400;
    static constexpr int LEGION_NAME_BYTE_MIN_NUM = 4;
    static constexpr int LEGION_NAME_BYTE_MAX_NUM = 18;
    static constexpr int LEGION_NOTICE_BYTE_LIMIT = 78;
    static constexpr int LEGION_MANIFESTO_BYTE_LIMIT = 38;
    static constexpr std::string_view LEGION_NOTICE_DEFAULT_VALUE = "Đoàn trưởng làm biếng, chưa viết gì hết";
    static constexpr std::string_view LEGION_MANIFESTO_DEFAULT_VALUE = "Chào mừng gia nhập";

    // By the hours of each day. There is one more fight each time that some of them have passed.
    static constexpr int LEGION_DUNGEON_BEGIN_TIME = 10;
    static constexpr int LEGION_DUNGEON_END_TIME = 22;
    static constexpr int LEGION_DUNGEON_TIMES_RECOVER_TIME = 2;
    static constexpr int LEGION_DUNGEON_INIT_TIMES_LIMIT = 5;
    static constexpr int LEGION_DUNGEON_SYCEE_PRE_TIME = 10;  // five times of it is the first further fight

    static constexpr std::array LEGION_BATTLE_BEGIN_DAYOFWEEKS{0, 1, 3, 5};  // 0 is Sunday
    static constexpr int LEGION_BATTLE_BEGIN_HOUR = 12;
    static constexpr int LEGION_BATTLE_END_HOUR = 23;
    static constexpr int LEGION_BATTLE_END_Minute = 55;
    static constexpr int LEGION_BATTLE_SIGNUP_MEMBERNUM_LIMIT = 22;
    static constexpr std::array LEGION_BATTLE_AWARD_STAR{
        14, 11, 12, 13, 15, 16};  // for up to three stars, for the guild's victory and its defeat
};
