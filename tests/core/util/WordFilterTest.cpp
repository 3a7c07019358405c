/*
 * Checks that harmless texts pass, the empty one included, and that foul ones are caught in any of
 * these spellings.
 */
#include <gtest/gtest.h>

#include "core/util/WordFilter.h"

namespace {
TEST(WordFilter, BlocksWordsHoweverTheyAreWritten) {
    const WordFilter filter;
    for (const auto* clean :
         {"", "Cái lồng đèn treo trước cửa", "làm đĩa hát", "N", "5*", "Triệu Vân tử long"})
        EXPECT_TRUE(filter.f_CheckValidity(clean)) << clean;
    // Capitals, a separate combining dot and repeated letters must not hide a word.
    for (const auto* foul : {"xxFuCKxx", "********", "ĐỊT", "đi\u0323t", "cái lồng, cái LỒNNN!", "phim sex"})
        EXPECT_FALSE(filter.f_CheckValidity(foul)) << foul;
}
}  // namespace
