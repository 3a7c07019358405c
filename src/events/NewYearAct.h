#pragma once
#include <cstdint>
#include <string>

#include "engine/Value.h"

// The activities of the new-year festival.
enum class EM_NewYearActType {
    None = -1,
    RedPacketExchange,
    RedPacketTask,
    NewYearSelling,
    MammonSendGifts,
    ValentinesDay,
    DogStep,
    RecruitGift,
    SingleRecharge,
    MutiRecharge,
    TotalConst,
    MammonSendGiftsNew,
    NewYearSign,
    FestivalExchange,
};

struct NewYearActParam {
    static constexpr std::string_view page = "NewYearActPage";
    EM_NewYearActType type;  // or what the player should see first

    static NewYearActParam f_From(const Value& given) { return {given.valueOr(EM_NewYearActType::None)}; }
};

// Whether one is on, and whether any is for which the festival has a button.
bool _CheckOpenTime(EM_NewYearActType type);
bool f_IsOpenNewYearAct();
// Whether the player's level lets him take part.
bool f_IsFestivalLevel();
// The day on which something ends, as he reads it.
std::string f_GetFestivalEnd(std::int64_t end);
