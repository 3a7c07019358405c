#pragma once
#include "core/ui/PageCall.h"
#include "engine/Callback.h"

struct RunningManChapterPoolDT;
struct RunningManEliteDT;

// What the pages of the climb are opened with.

struct RunningManChallengeParam {
    static constexpr auto page = UIPageName::RunningManChallengePage;
    const RunningManChapterPoolDT* chapter;
    int tollgate;  // of that chapter, from 1
};

struct RunningManBuffAddPageParam {
    static constexpr auto page = UIPageName::RunningManBuffAddPage;
    const RunningManChapterPoolDT* m_PoolDt;
    Callback<> m_FinishHandle;
};

struct RunningManAwardParam {
    static constexpr auto page = UIPageName::RunningManAwardPage;
    const RunningManChapterPoolDT* chapter;
};

struct RunningManEliteChallengeParam {
    static constexpr auto page = UIPageName::RunningManEliteChallengePage;
    const RunningManEliteDT* tollgate;
};
