/*
 * Writes real files in a folder of its own and checks what is left after damage, a full disk or a
 * new start. Settings gather changes in memory and write them when a frame passes, on save() or
 * when they go out of scope, so a second Settings on the same path shows what has reached the
 * disk. For secrets, another setDataFolder() plays the part of the new start.
 */
#include <gtest/gtest.h>
#include <sys/resource.h>

#include <csignal>
#include <fstream>

#include "engine/MainLoop.h"
#include "engine/Storage.h"

namespace fs = std::filesystem;

namespace {
struct StorageTest : testing::Test {
    // The process id keeps runs at the same time apart. The path of the file is built from this
    // member, so this one has to be declared first.
    fs::path folder = fs::temp_directory_path() / ("storage-test-" + std::to_string(getpid()));
    fs::path file = folder / "some" / "settings.json";
    ~StorageTest() override { fs::remove_all(folder); }

    static void nextFrame() { MainLoop::instance().frame(0); }
    static void damage(const fs::path& path, std::string_view bytes) { std::ofstream(path) << bytes; }
};

// No file can grow while it lives.
struct FullDisk {
    rlimit before{};
    FullDisk() {
        // Writing past the limit raises this signal, which would end the process. Ignored, it lets
        // the write fail with an error instead.
        std::signal(SIGXFSZ, SIG_IGN);
        getrlimit(RLIMIT_FSIZE, &before);
        // Only the soft limit goes to zero. With the hard one untouched the destructor may raise
        // it again.
        const rlimit none{0, before.rlim_max};
        setrlimit(RLIMIT_FSIZE, &none);
    }
    ~FullDisk() { setrlimit(RLIMIT_FSIZE, &before); }
};

TEST_F(StorageTest, AFileIsWrittenWholeOrNotAtAll) {
    // The length is given because the first byte is zero: made from the pointer alone, the string
    // would be empty.
    const std::string bytes("\0gold\xff", 6);
    EXPECT_TRUE(writeFileAtomically(file, "old"));
    damage(file.string() + ".new", "what a killed run has left");
    EXPECT_TRUE(writeFileAtomically(file, bytes));
    EXPECT_EQ(readFile(file), bytes);
    {
        const FullDisk disk;
        EXPECT_FALSE(writeFileAtomically(file, "new"));
    }
    EXPECT_EQ(readFile(file), bytes);
    EXPECT_EQ(std::distance(fs::directory_iterator(file.parent_path()), {}), 1)
        << "something was left behind";
    EXPECT_EQ(readFile(folder), std::nullopt);
}

TEST_F(StorageTest, SettingsComeBackAsTheyWere) {
    {
        Settings settings(file);
        // This is 2^53 + 1, which no double can hold, so a number that went through one would come
        // back changed.
        settings.set("id", std::int64_t{9'007'199'254'740'993});
        settings.set("volume", 1.0);
        settings.set("name", "Triệu Vân \"\n");
        settings.set("gone", 1);
        settings.remove("gone");
    }
    const Settings settings(file);
    EXPECT_EQ(settings.get<std::int64_t>("id"), 9'007'199'254'740'993);
    EXPECT_EQ(settings.get("volume", 0.5F), 1.0F);
    EXPECT_EQ(settings.get<std::string>("name"), "Triệu Vân \"\n");
    EXPECT_FALSE(settings.has("gone"));
    EXPECT_EQ(settings.get("name", 7), 7);
    EXPECT_EQ(settings.get("volume", 7), 7);
}

TEST_F(StorageTest, OneFrameCostsOneWrite) {
    Settings settings(file);
    for (int i = 0; i < 100; ++i) settings.set("speed", i);
    EXPECT_FALSE(fs::exists(file));
    nextFrame();
    EXPECT_EQ(Settings(file).get<int>("speed"), 99);
    EXPECT_FALSE(fs::exists(file.string() + ".previous"));
}

TEST_F(StorageTest, ADamagedFileLeavesTheLastGoodOne) {
    for (const int speed : {1, 2}) {
        Settings settings(file);
        settings.set("speed", speed);
    }
    // The closing brace is lacking, so 2 can't be read and the 1 of the round before has to come
    // back.
    damage(file, R"({"speed": 2)");
    Settings settings(file);
    EXPECT_EQ(settings.get<int>("speed"), 1);
    {
        const FullDisk disk;
        bool isTold = false;
        onUnsaved([&] { isTold = true; });
        settings.set("speed", 3);
        nextFrame();
        // The callback refers to isTold, which ends with this block.
        onUnsaved({});
        EXPECT_TRUE(isTold);
        EXPECT_EQ(Settings(file).get<int>("speed"), 1);
    }
    settings.save();
    EXPECT_EQ(Settings(file).get<int>("speed"), 3);
}

TEST_F(StorageTest, SecretsAreEncrypted) {
    setDataFolder(folder);
    secrets().set("password", "vừng ơi mở ra");
    setDataFolder(folder);  // as the next start does
    EXPECT_EQ(secrets().get<std::string>("password"), "vừng ơi mở ra");

    for (const auto& entry : fs::recursive_directory_iterator(folder)) {
        EXPECT_EQ(fs::status(entry).permissions() & fs::perms(077), fs::perms::none) << entry;
        EXPECT_EQ(readFile(entry)->find("password"), std::string::npos) << entry;
    }

    const auto stored = *std::find_if(
        fs::directory_iterator(folder), fs::directory_iterator(),
        [](const auto& entry) { return entry.path().filename().string().starts_with("secrets-"); });
    auto bytes = *readFile(stored);
    bytes.back() ^= 1;
    damage(stored, bytes);
    setDataFolder(folder);
    EXPECT_FALSE(secrets().has("password"));
    secrets().set("password", "mới");
    setDataFolder(folder);
    EXPECT_EQ(secrets().get<std::string>("password"), "mới");
}

TEST_F(StorageTest, WhatAnotherKeyHasLockedStays) {
    const auto start = [&](const char* from, const char* to) {
        setDataFolder(folder);
        // The key has to move before secrets() is first asked after the new start.
        fs::rename(folder / from, folder / to);
        return secrets().get<std::string>("password");
    };
    setDataFolder(folder);
    secrets().set("password", "vừng");
    EXPECT_EQ(start("secrets.key", "lost.key"), "");
    secrets().set("password", "mè");
    // The old key takes the place of the one made meanwhile. What it had locked is still there, so
    // setting the second password has not written over it.
    EXPECT_EQ(start("lost.key", "secrets.key"), "vừng");
}
}  // namespace
