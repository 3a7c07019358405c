#include <gtest/gtest.h>

#include <filesystem>
#include <iostream>

#include "engine/WallClock.h"

// What Qt's expressions listen to is still there when a program ends in the middle of its work.
extern "C" const char* __lsan_default_suppressions() { return "leak:QQmlPropertyCapture\n"; }
// Memory that was freed is watched for so long. The usual 256 MB of it would be most of what a test takes.
extern "C" const char* __asan_default_options() { return "quarantine_size_mb=16"; }

// Runs all tests, or those of one file: test_game ArenaTest.
int main(int count, char** words) {
    constexpr std::time_t kNoon = 1'772'514'000;  // of a Tuesday in Vietnam
    WallClock::begin(kNoon);
    testing::InitGoogleTest(&count, words);
    if (count > 1) {
        std::string chosen;
        const auto& all = *testing::UnitTest::GetInstance();
        for (int i = 0; i < all.total_test_suite_count(); ++i) {
            const auto& suite = *all.GetTestSuite(i);
            for (int k = 0; k < suite.total_test_count(); ++k)
                if (const auto& test = *suite.GetTestInfo(k);
                    std::filesystem::path(test.file()).stem() == words[1])
                    (((chosen += suite.name()) += '.') += test.name()) += ':';
        }
        if (chosen.empty()) {
            std::cerr << "There are no tests in " << words[1] << '\n';
            return 2;
        }
        GTEST_FLAG_SET(filter, chosen);
    }
    return RUN_ALL_TESTS();
}
