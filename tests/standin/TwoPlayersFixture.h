#pragma once
#include "standin/PlayedFixture.h"

// The sample player in front of the pages, with the relation server too, and Lan, who plays with him by the
// rules alone.
struct TwoPlayersFixture : PlayedFixture {
    RelationServer relation;
    Player* lan;

    explicit TwoPlayersFixture(int level = 70) : PlayedFixture(level) {
        game.tellOf(relation);
        relation.hear(CR_Login);
        DataPool::m_UserData->m_iUserId = player->id();
        lan = &realm->join("lan");
        lan->makeRole(1, "Lan");
        lan->enter();
        lan->takeNews();
        uiMessages().f_Update();
    }
    // What has happened to the player in the meantime.
    void tellNews() {
        for (const auto& news : player->takeNews())
            news.isOfRelation() ? relation.say(news.command, news.body) : game.say(news.command, news.body);
        uiMessages().f_Update();
    }
    void tellGifts() {
        player->commit();
        tellNews();
    }
    int answer(int command, ScriptedServer& server) {
        const int result = realm->answer(*player, command, ReadBuf(server.hear(command)));
        tellNews();
        server.answer(command, result);
        app.advance(0.1);
        return result;
    }
    // Lan does something.
    template <class... Fields>
    int asLan(int command, const Fields&... fields) {
        const CreateSocketBuf request(fields...);
        const int result = realm->answer(*lan, command, ReadBuf(request.f_GetBuf()));
        tellNews();
        return result;
    }
};
