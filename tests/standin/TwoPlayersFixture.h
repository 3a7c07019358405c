#pragma once
#include "standin/PlayedFixture.h"

// The sample player in front of the pages, and Lan, who plays with him by the rules alone.
struct TwoPlayersFixture : PlayedFixture {
    Player* lan;

    explicit TwoPlayersFixture(int level = 70) : PlayedFixture(level) {
        lan = &realm->join("lan");
        lan->makeRole(1, "Lan");
        lan->enter();
        lan->takeNews();
    }
    // Lan does something.
    template <class... Fields>
    int asLan(int command, const Fields&... fields) {
        const CreateSocketBuf request(fields...);
        const int result = realm->answer(*lan, command, ReadBuf(request.f_GetBuf()));
        tellNews();
        app.advance(0.1);
        return result;
    }
};
