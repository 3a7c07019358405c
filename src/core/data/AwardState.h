#pragma once

// How far the player is with an award, a task or a chest. In lists, what he can take stands first, and what
// he has had last.
enum class EM_AwardGetState { CanGet, Lock, AlreadyGet, Invalid };

// One of a row of chests, which open one after the other as a score grows.
struct BoxInfo {
    EM_AwardGetState mBoxState = EM_AwardGetState::Invalid;
    int mBoxScore = 0;  // that opens it
    int mBoxId = 0;     // what is in it: an AwardDT, or 0 when there is no chest
};

// The servers number them so, where they tell of chests.
constexpr EM_AwardGetState f_GetBoxState(int told) {
    using enum EM_AwardGetState;
    return told == 0 ? Lock : told == 1 ? AlreadyGet : CanGet;
}
