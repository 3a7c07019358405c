/*
 * Each struct carries the name of its page along with what that page needs, so opening a page
 * takes one value, and the chapters and table rows are pointed to rather than copied.
 */
#pragma once
#include "core/ui/PageCall.h"
#include "engine/Callback.h"
#include "tables/RowRef.h"

// Pointers and references to rows need no more than these declarations, which spares the pages'
// callers the larger headers.
struct RunningManChapterPoolDT;
struct RunningManEliteDT;

// What the pages of the climb are opened with.

struct RunningManChallengeParam {
    static constexpr std::string_view page = "RunningManChallengePage";
    const RunningManChapterPoolDT* chapter;
    int tollgate;  // of that chapter, from 1
};

struct RunningManBuffAddPageParam {
    static constexpr std::string_view page = "RunningManBuffAddPage";
    const RunningManChapterPoolDT* m_PoolDt;
    // Runs after the bonus is bought and the page has closed.
    Callback<> m_FinishHandle;
};

struct RunningManAwardParam {
    static constexpr std::string_view page = "RunningManAwardPage";
    const RunningManChapterPoolDT* chapter;
};

struct RunningManEliteChallengeParam {
    static constexpr std::string_view page = "RunningManEliteChallengePage";
    RowRef<RunningManEliteDT> tollgate;
};
