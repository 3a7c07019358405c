#pragma once
#include "TestApp.h"
#include "core/Messages.h"
#include "core/ScriptedServer.h"
#include "core/data/DataPool.h"
#include "core/data/MessageDef.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/RuntimeValues.h"
#include "core/net/SocketCommand.h"
#include "engine/Storage.h"
#include "framework/util/BaseTools.h"
#include "tables/HeroTables.h"
#include "tables/SCPool.h"

// A player who has just logged in, with all pools made and empty:
//
//     game.say(SC_ItemInfo, kLoaded, 1, BaseGoodsPoolDT{kStack, kPotion, 3});
//     EXPECT_EQ(DataPool::m_BaseGoodsPool->f_GetHaveNumByTemplate(kPotion), 3);
struct PoolFixture : SceneFixture {
    // What a list of records says about them.
    static constexpr int kLoaded = 0, kGained = 1, kChanged = 2;

    GameServer game;

    // The pools are made of the tables, so a test that needs those of a whole world gives them here.
    explicit PoolFixture(std::string_view tableFile = {}) {
        forget();
        setDataFolder(folder);
        if (!tableFile.empty()) SCPool::GetInstance().f_LoadSC(tableFile);
        DataPool::f_InitPool();
        RuntimeValues::m_curScene = EM_Scene::GameMain;
        game.logIn();
    }
    ~PoolFixture() override { forget(); }

    // Fills a table for this test: use(tables::m_CarLvUpSC, "2@,100|3@,150"). Columns that aren't given are
    // 0.
    static void use(const TableKind& kind, std::string_view rows) {
        auto& table = kind.rows();
        std::string text = "1#QW";
        for (const auto& row : BaseTools::f_String2ArrayString(rows, "|")) {
            text += (text.size() > 4 ? "|" : "") + row;
            const auto given = BaseTools::f_String2ArrayString(row, "@,").size();
            for (auto column = given; column < table.columns().size(); ++column) text += "@,0";
        }
        table.f_LoadText(std::move(text));
    }

    // Sets the server's clock, which is Vietnamese: at({2026, 3, 1, 12, 30}).
    void at(const DateTime& time) {
        constexpr int kOnTheWay = 5;
        game.serverTime = static_cast<int>(BaseTools::DateTime2time_t(time)) + kOnTheWay;
        game.say(PING_Reps, game.serverTime);
    }

    // What waits for the player by now.
    static int reddot(Reddot type) {
        DataPool::m_ReddotMessagePool->f_Count();
        return DataPool::m_ReddotMessagePool->f_GetNum(type);
    }

    // Another day has begun, also here.
    void startNextDay() {
        game.serverTime += BaseTools::kDay;
        game.say(PING_Reps, game.serverTime);
        gameMessages().f_ForceBroadcast(MessageDef::TheNextDay);
    }

    // Counts how often a message is told from here on.
    std::shared_ptr<int> count(zqMessagePoolV2& messages, std::string_view name) {
        messages.f_Update();  // what was told before
        auto times = std::make_shared<int>();
        messages.f_AddListener(name, {this, [=](const Value&) { ++*times; }});
        return times;
    }

private:
    // Tests of other kinds leave something behind, too.
    static void forget() {
        uiMessages().f_Clear();
        RuntimeValues::f_ReInit();
        RuntimeValues::m_curScene = EM_Scene::Login;
        for (const auto& [key, table] : SCPool::GetInstance().registry()) table->clear();
    }
};

// He has found the way to the relation server, too, which knows of other players and of the guilds.
struct RelationFixture : PoolFixture {
    RelationServer relation;

    RelationFixture() {
        game.tellOf(relation);
        relation.hear(CR_Login);
    }
};
