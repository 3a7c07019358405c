#pragma once

// The activities of the new-year festival.
enum class EM_NewYearActType {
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

// Whether one is on, and whether any is for which the festival has a button.
bool _CheckOpenTime(EM_NewYearActType type);
bool f_IsOpenNewYearAct();
// Whether the player's level lets him take part.
bool f_IsFestivalLevel();
