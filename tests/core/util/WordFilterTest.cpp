#include <gtest/gtest.h>

#include "core/util/WordFilter.h"

namespace {
TEST(WordFilter, BlocksWordsHoweverTheyAreWritten) {
    const WordFilter filter;
    for (const auto* clean : {"", "Đèn lồng treo trước cửa", "N", "5*", "Triệu Vân tử long"})
        EXPECT_TRUE(filter.f_CheckValidity(clean)) << clean;
    for (const auto* foul : {"xxFuCKxx", "********", "ĐỊT", "đi\u0323t"})
        EXPECT_FALSE(filter.f_CheckValidity(foul)) << foul;
}
}  // namespace
