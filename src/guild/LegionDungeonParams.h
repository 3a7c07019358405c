#pragma once
#include "core/data/Battle2MenuProcessParam.h"
#include "core/ui/PageCall.h"

// What the pages of the guild's dungeon are opened with: a LegionChapterDT, and which of its tollgates,
// from 1.

struct LegionTollgateParam {
    static constexpr std::string_view page = "LegionTollgatePage";
    int chapter;
    bool isAfterFight = false;  // then the way back leads to a page that isn't open yet

    static LegionTollgateParam f_From(const Value& given) {
        return {given.valueOr(Battle2MenuProcessParam{}).m_Params.at(0), true};
    }
};

struct LegionTollgateChallengeParam {
    static constexpr std::string_view page = "LegionTollgateChallengePage";
    int chapter;
    int camp;
};

// Also for "LegionTollgateAwardPreviewPage".
struct LegionTollgateAwardParam {
    static constexpr std::string_view page = "LegionTollgateAwardPage";
    int chapter;
    int camp = 1;
};
