/*
 * Makes line-ups of heroes out of the sample tables and unpacks the record of a fight. All chance
 * comes from one generator with a fixed start, so a test meets the same fights in every run, and
 * an added or removed draw changes all that follow it.
 */
#pragma once
#include <random>
#include <set>

#include "battle/FightRecord.h"
#include "core/PoolFixture.h"
#include "framework/net/ReadBuf.h"
#include "framework/net/ZipTools.h"
#include "standin/Fight.h"
#include "tables/HeroTables.h"
#include "tables/SCPool.h"
#include "tools/TableSource.h"

// Fights by the server's rules, in the sample world.
struct FightFixture : PoolFixture {
    std::mt19937 random{1};

    FightFixture() { SCPool::GetInstance().f_LoadSC(sampleTables()); }

    // The result runs from 0 to limit - 1, so the limit must not be zero.
    int below(std::size_t limit) { return static_cast<int>(random() % limit); }

    static Fighter hero(int place, const CardDT& card, int level) {
        // Level 1 has the initial value: with 100 and 5 more a level, level 3 has 110.
        const auto at = [=](int first, int more) { return first + more * (level - 1); };
        const std::array<PropertyBonus, 4> own{{{RoleProperty::Atk, at(card.iInitAtk, card.iAddAtk)},
                                                {RoleProperty::Hp, at(card.iInitHP, card.iAddHP)},
                                                {RoleProperty::Def, at(card.iInitPhyDef, card.iAddDef)},
                                                {RoleProperty::MDef, at(card.iInitMagDef, card.iAddMagDef)}}};
        return heroFighter(place, card.iId, RoleProperty() += own);
    }
    // One to six different heroes of about that level.
    Lineup heroes(int level) {
        const auto cards = tables::m_CardSC.f_GetAll();
        std::set<int> chosen;
        Lineup lineup;
        // Place 3 is filled unless its card was already chosen for an earlier place, so the
        // line-up is never empty. Each other place is tried three times out of four.
        for (int place = 0; place < 6; ++place)
            if (const auto& card = cards[below(cards.size())];
                (place == 3 || below(4)) && chosen.insert(card.iId).second)
                lineup.push_back(hero(place, card, level + below(5)));
        return lineup;
    }

    static FightRecord read(const FightResult& result) {
        ReadBuf message(result.record.f_GetBuf());
        const int length = message.f_ReadInt();
        return f_ReadFight(ZipTools::UnCompressRaw(message.f_ReadEndString(), length));
    }
};
