#include <gtest/gtest.h>

#include "core/util/WordFilter.h"

namespace {
TEST(WordFilter, BlocksWordsHoweverTheyAreWritten) {
    const WordFilter filter;
    for (std::string clean : {"", "Đèn lồng treo trước cửa", "N", "********", "Triệu Vân tử long"}) {
        const std::string before = clean;
        EXPECT_TRUE(filter.f_CheckValidity(clean)) << before;
        EXPECT_EQ(clean, before);
    }
    for (std::string foul : {"xxFuCKxx", "ĐỊT", "đi\u0323t"}) {
        EXPECT_FALSE(filter.f_CheckValidity(foul)) << foul;
        EXPECT_EQ(foul, "********");
    }
}
}  // namespace
