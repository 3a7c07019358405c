#pragma once
#include <functional>
#include <string>
#include <vector>

#include "core/data/UserData.h"
#include "framework/net/CreateSocketBuf.h"
#include "framework/net/ReadBuf.h"
#include "heroes/CardPoolDT.h"
#include "heroes/TeamPool.h"
#include "items/BaseGoodsPool.h"

// A player of the sample world, with some heroes, goods and money to try things with. It does what is asked
// of it as far as the pages show it, and forgets it when the servers stop.
class Player {
public:
    using Tell = std::function<void(int command, const CreateSocketBuf& body)>;

    std::int64_t id = 0;
    std::string role;  // empty until it is made

    void makeRole(int type, std::string_view name);
    // All that a client is told when the game starts.
    void enter(const Tell& tell) const;
    // Gives the result, which the client hears after what changed.
    int answer(int command, ReadBuf body, const Tell& tell);

private:
    int useItem(std::int64_t stack, int count, const Tell& tell);
    void gain(int attribute, int number, const Tell& tell);
    int takeAward(std::int64_t id, const Tell& tell);
    int placeHero(int place, std::int64_t hero, const Tell& tell);

    UserAttrInitMsg person_{};
    std::vector<CardPoolDT> heroes_;
    std::vector<BaseGoodsPoolDT> goods_;
    std::vector<TeamPoolDT> team_;
    std::vector<AwardPoolDT> awards_;
    int task_ = 0;
};
