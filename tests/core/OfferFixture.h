#pragma once
#include "core/PoolFixture.h"
#include "core/data/OfferPool.h"
#include "heroes/CardPool.h"
#include "tables/ActivityTables.h"
#include "tables/HeroTables.h"

// For what the game offers. Its pools are made of tables, so a test fills these first, and then makes the
// pools:
//
//     use(tables::m_SyceeAwardSC, "1@,1|2@,5");
//     DataPool::f_InitPool();
//     EXPECT_EQ(states(*DataPool::m_TenSyceePool), "+-");
struct OfferFixture : PoolFixture {
    OfferFixture() { use(tables::m_CardSC, "1000@,Lan@,1"); }

    void setLevel(int level) {
        CardPoolDT role;
        role.iId = 1;
        role.m_iTempleteId = 1000;
        role.m_iLv = level;
        game.say(SC_CardInit, kLoaded, 1, role);
    }

    // + can be taken, - not yet, . was taken, x is too late or isn't there.
    static char letter(EM_AwardGetState state) { return "+-.x"[static_cast<int>(state)]; }
    // Of all that is open.
    template <class Row>
    static std::string states(const OfferPool<Row>& pool) {
        std::string text;
        for (const auto* offer : pool.f_GetOpen()) text += letter(pool.f_GetState(*offer));
        return text;
    }
};
