/*
 * Gives tests a realm with its own folder and lets them ask it as a player, without a client.
 * makeRole() creates the player, ask() packs a request and returns the realm's result code, and
 * told() reads what was pushed to him. The realm lives in a pointer so that a test can drop it and
 * open the folder again.
 */
#pragma once
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <optional>

#include "engine/Storage.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "tables/SCPool.h"
#include "tools/TableSource.h"

// A player of the small servers, who asks without a client.
struct RealmFixture : testing::Test {
    // Must stay above realm, whose initializer calls open() and needs the path. The process id
    // keeps runs side by side apart.
    std::filesystem::path folder =
        std::filesystem::temp_directory_path() / fmt::format("herocards-realm-{}", getpid());
    std::unique_ptr<Realm> realm = open();

    RealmFixture() { SCPool::GetInstance().f_LoadSC(sampleTables()); }
    ~RealmFixture() override { std::filesystem::remove_all(folder); }

    // To open the folder again, reset realm first: assigning open() directly would run it while
    // the old realm still holds the folder, and keepIn() throws then. Player references from
    // before end with the old realm.
    std::unique_ptr<Realm> open() {
        auto opened = std::make_unique<Realm>(sampleTables());
        opened->keepIn(folder);
        return opened;
    }
    Player& makeRole(std::string_view name) {
        auto& player = realm->join(name);
        player.makeRole(0, name);
        player.enter();
        // Drops the messages of entering, so that a test starts with no news.
        player.takeNews();
        return player;
    }
    template <class... Fields>
    int ask(Player& player, int command, const Fields&... fields) {
        const CreateSocketBuf request(fields...);
        return realm->answer(player, command, ReadBuf(request.f_GetBuf()));
    }
    // The last message of that kind since somebody took the news. Others come with time.
    template <class Message>
    static Message told(Player& player, int command) {
        // Taking the news empties it, so a second call doesn't find the same message. If none of
        // that kind came, value() throws and the test fails.
        std::optional<Message> last;
        for (const auto& [push, body] : player.takeNews())
            if (push == command) last = ReadBuf(body.f_GetBuf()).f_ReadObj<Message>();
        return last.value();
    }
    static int count(Player& player, int goods) {
        int number = 0;
        for (const auto& stack : player[kGoods])
            number += stack.m_iTempleteId == goods ? int{stack.m_iNum} : 0;
        return number;
    }
    // Gives the first stack's id, or 0 if he has none, whereas count() adds up the stacks.
    static std::int64_t stackOf(Player& player, int goods) {
        for (const auto& stack : player[kGoods])
            if (stack.m_iTempleteId == goods) return stack.iId;
        return 0;
    }
};
