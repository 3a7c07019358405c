#include <gtest/gtest.h>
#include <unistd.h>

#include "core/util/LocalDataTools.h"
#include "engine/MainLoop.h"

namespace {
namespace fs = std::filesystem;

// Makes the client forget all that it remembers.
struct LocalDataTest : testing::Test {
    fs::path before = dataFolder();
    fs::path folder = fs::temp_directory_path() / fmt::format("herocards-settings-{}", getpid());

    LocalDataTest() { setDataFolder(folder); }
    ~LocalDataTest() override {
        setDataFolder(before);
        fs::remove_all(folder);
    }
};

TEST_F(LocalDataTest, WhatIsMissingTakesItsFirstValue) {
    EXPECT_EQ(LocalDataTools::f_GetLocalData(EM_LocalDataType::EventTimeReddotReset), 0);
    EXPECT_EQ(LocalDataTools::f_GetLocalDataIfNotExitSetData(EM_LocalDataType::Int_BattleSpeed, 1), 1);
    EXPECT_FALSE(LocalDataTools::f_SetLocalDataIfDataNotExist(EM_LocalDataType::Int_BattleSpeed, 3));
    EXPECT_EQ(LocalDataTools::f_GetLocalData(EM_LocalDataType::Int_BattleSpeed), 1);
}

TEST_F(LocalDataTest, EachAccountHasItsOwn) {
    LocalDataTools::f_SetLocalData(EM_LocalDataType::LevelGift, "10,1", "an");
    LocalDataTools::f_SetLocalData(EM_LocalDataType::LevelGift, "20,0", "binh");
    EXPECT_EQ(LocalDataTools::f_GetLocalData(EM_LocalDataType::LevelGift, "an"), "10,1");
    EXPECT_FALSE(LocalDataTools::f_HasLocalData(EM_LocalDataType::LevelGift));
}

TEST_F(LocalDataTest, ThePasswordIsNowhereInTheClear) {
    LocalDataTools::f_SetLocalData(EM_LocalDataType::Long_LastLoginUserID, 1LL << 40);
    LocalDataTools::f_SetLocalData(EM_LocalDataType::String_Password, "vung-oi-mo-ra");
    setDataFolder(folder);  // as the next start does
    EXPECT_EQ(LocalDataTools::f_GetLocalData(EM_LocalDataType::String_Password), "vung-oi-mo-ra");
    EXPECT_EQ(LocalDataTools::f_GetLocalData(EM_LocalDataType::Long_LastLoginUserID), 1LL << 40);
    for (const auto& file : fs::recursive_directory_iterator(folder))
        EXPECT_EQ(readFile(file)->find("vung-oi"), std::string::npos) << file;
}
}  // namespace
