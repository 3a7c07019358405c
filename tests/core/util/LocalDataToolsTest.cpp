/*
 * Checks how settings are kept on the device: first values, separate values for each player and
 * server, and a password that can't be read in the files. Each test works in a folder of its own,
 * because the data folder is one setting for the whole process; the fixture puts the former one
 * back at the end.
 */
#include <gtest/gtest.h>
#include <unistd.h>

#include "core/data/DataPool.h"
#include "core/data/UserData.h"
#include "core/util/LocalDataTools.h"
#include "engine/MainLoop.h"

namespace {
namespace fs = std::filesystem;

// Makes the client forget all that it remembers.
struct LocalDataTest : testing::Test {
    // Read before the constructor's body changes the data folder, so the destructor can restore
    // it.
    fs::path before = dataFolder();
    // The process number keeps test programs that run side by side out of each other's files.
    fs::path folder = fs::temp_directory_path() / fmt::format("herocards-settings-{}", getpid());

    LocalDataTest() {
        setDataFolder(folder);
        DataPool::f_InitPool();
    }
    ~LocalDataTest() override {
        setDataFolder(before);
        fs::remove_all(folder);
    }
};

TEST_F(LocalDataTest, WhatIsMissingTakesItsFirstValue) {
    EXPECT_EQ(LocalDataTools::f_GetLocalData(EM_LocalDataType::EventTimeReddotReset), 0);
    // The first value is also stored, so the later attempt with 3 is refused and 1 stays.
    EXPECT_EQ(LocalDataTools::f_GetLocalDataIfNotExitSetData(EM_LocalDataType::Int_BattleSpeed, 1), 1);
    EXPECT_FALSE(LocalDataTools::f_SetLocalDataIfDataNotExist(EM_LocalDataType::Int_BattleSpeed, 3));
    EXPECT_EQ(LocalDataTools::f_GetLocalData(EM_LocalDataType::Int_BattleSpeed), 1);
}

TEST_F(LocalDataTest, EachPlayerHasHisOwnOnEachServer) {
    auto& user = *DataPool::m_UserData;
    const auto& chapter = EM_LocalDataType::LastChapter;
    const std::pair<int, int> players[]{{1, 7}, {1, 8}, {2, 7}};
    for (const auto& [server, player] : players) {
        user.m_iServerId = server;
        user.m_iUserId = player;
        EXPECT_FALSE(LocalDataTools::f_HasLocalData(chapter)) << server << ' ' << player;
        LocalDataTools::f_SetLocalData(chapter, 10 * server + player);
    }
    user.m_iServerId = 1;
    // The user is still player 7 from the last pair, so this reads what was written for server 1
    // and player 7: 10 * 1 + 7.
    EXPECT_EQ(LocalDataTools::f_GetLocalData(chapter), 17);
}

TEST_F(LocalDataTest, ThePasswordIsNowhereInTheClear) {
    // Too large for 32 bits, so a value cut on its way to the file would show.
    LocalDataTools::f_SetLocalData(EM_LocalDataType::Long_LastLoginUserID, 1LL << 40);
    LocalDataTools::f_SetLocalData(EM_LocalDataType::String_Password, "vung-oi-mo-ra");
    setDataFolder(folder);  // as the next start does
    EXPECT_EQ(LocalDataTools::f_GetLocalData(EM_LocalDataType::String_Password), "vung-oi-mo-ra");
    EXPECT_EQ(LocalDataTools::f_GetLocalData(EM_LocalDataType::Long_LastLoginUserID), 1LL << 40);
    // Looks for just the beginning of the password, so that a part of it in the clear is found
    // too.
    for (const auto& file : fs::recursive_directory_iterator(folder))
        EXPECT_EQ(readFile(file)->find("vung-oi"), std::string::npos) << file;
}
}  // namespace
