#pragma once
#include "core/PageFixture.h"
#include "core/data/UserData.h"
#include "standin/Realm.h"
#include "tools/TableSource.h"

// The sample player in front of the pages, with the tables of the sample world and the rules of the small
// servers. They answer when the test says so.
struct PlayedFixture : PageFixture {
    RelationServer relation;
    std::unique_ptr<Realm> realm;
    Player* player;
    double behind = 0;  // seconds between an answer and what it brings, on a slow line

    explicit PlayedFixture(int level = 70) : PageFixture(sampleTables()) {
        game.tellOf(relation);
        relation.hear(CR_Login);
        realm = std::make_unique<Realm>(sampleTables());
        realm->startLevel = level;
        player = &realm->join("minh");
        player->makeRole(0, "Minh");
        player->enter();
        DataPool::m_UserData->m_iUserId = player->id();
        tellNews();
    }
    // What has happened to the player in the meantime.
    void tellNews() {
        for (const auto& news : player->takeNews())
            news.isOfRelation() ? relation.begin(news.command, news.body)
                                : game.begin(news.command, news.body);
        game.finish();
        relation.finish();
    }
    // What the player has been given in the meantime.
    void tellGifts() {
        player->commit();
        tellNews();
    }
    // Waits for that request, and gives its result.
    int answer(int command) {
        constexpr int kOfRelation = 40000;
        return answer(command, command < kOfRelation ? game.hear(command) : relation.hear(command));
    }
    // The same for all that he asks, until he asks no more.
    void answerAll() {
        for (auto* server : std::initializer_list<ScriptedServer*>{&game, &relation})
            while (const auto asked = server->hearNext()) answer(asked->command, asked->body);
    }
    int answer(int command, const std::string& body) {
        const int result = realm->answer(*player, command, ReadBuf(body));
        game.begin(CONTROL_CTG_OperateResult, command, result);      // what it brings comes right behind it
        relation.begin(CONTROL_CTG_OperateResult, command, result);  // where some answers are awaited
        if (behind > 0) {
            game.finish();
            relation.finish();
            app.advance(behind);
        }
        tellNews();
        app.advance(0.1);
        return result;
    }
    // Waits for that request and fulfils it, but the line is cut before the player hears of it.
    void lose(int command) {
        const auto body = game.hear(command);
        EXPECT_EQ(realm->answer(*player, command, ReadBuf(body)), OR_Succeed);
        player->takeNews();
        game.hangUp();
        app.advance(0.5);
    }
    // Waits until he is back.
    void comeBack() {
        app.advance(5);
        game.hear(CS_UserLogin);
        player->enter();
        tellNews();
    }
};
