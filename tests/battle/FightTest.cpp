/*
 * Computes many fights and holds the outcome against the record that tells them. Watcher repeats a
 * record step by step with its own small bookkeeping, so that its final count can be compared with
 * the FightResult, while the test of latecomers uses FightState for the same purpose. The last
 * tests turn to the reader and the pool, which have to cope with damaged bytes.
 */
#include <map>

#include "battle/BattleDataPool.h"
#include "battle/FightFixture.h"
#include "battle/FightState.h"
#include "tables/DungeonTables.h"
#include "tables/HeroTables.h"
#include "tables/SkillTables.h"

namespace {
constexpr int kJoint = 3, kStun = 2, kSilence = 5;  // of MagicDT and BufDT

using FightTest = FightFixture;

// Follows a fight step by step, and holds it to the rules that can be seen.
struct Watcher {
    // What changes during the fight. The fixed values, such as place and maxHp, stay in
    // fight.roles under the same index.
    struct Role {
        std::int64_t hp;
        int anger;
        std::set<int> bufs;
    };
    // Only a reference is kept, so the record must live as long as its watcher.
    const FightRecord& fight;
    std::vector<Role> roles;
    int round = 0;
    // What the side with places below 6 has done by hits, critical ones included but burns left
    // out.
    std::int64_t damage = 0;

    explicit Watcher(const FightRecord& itsFight) : fight(itsFight) {
        for (const auto& role : fight.roles) roles.push_back({role.hp, role.anger, {}});
        // Points to the latest cast, because a hit names only the one who is hurt. A record
        // therefore needs a cast before its first hit.
        const FightStepMsg* cast = nullptr;
        for (const auto& step : fight.steps) {
            auto& role = roles[step.role];
            // The check runs before the step is applied, against the anger and the buffs with
            // which the cast was decided.
            if (step.kind == eStep_Cast) expectCast(*(cast = &step));
            switch (step.kind) {
                case eStep_Round:
                    // Rounds count from 1 without a gap.
                    EXPECT_EQ(step.value, ++round);
                    break;
                case eStep_Hurt:
                case eStep_Crit:
                    // The caster's place decides, not that of the one who is hurt. Burns join
                    // below this line, so they cost health without being counted.
                    if (fight.roles[cast->role].place < 6) damage += step.value;
                    [[fallthrough]];
                case eStep_Burn:
                    EXPECT_GT(role.hp, 0);
                    role.hp -= step.value;
                    break;
                case eStep_Heal:
                    role.hp += step.value;
                    break;
                case eStep_Anger:
                    role.anger = step.value;
                    break;
                case eStep_Buff:
                    role.bufs.insert(step.value);
                    break;
                case eStep_BuffEnd:
                    // erase tells how many it removed, so 1 means that the buff had really begun
                    // and had not ended before.
                    EXPECT_EQ(role.bufs.erase(step.value), 1);
                    break;
            }
            EXPECT_GE(role.hp, 0);
            EXPECT_LE(role.hp, fight.roles[step.role].maxHp);
        }
    }

    // The set holds buff ids, and several ids can share a type, so each one is looked up in the
    // table.
    bool has(const Role& role, int bufType) const {
        return std::ranges::any_of(role.bufs,
                                   [=](int id) { return tables::m_BufSC.f_GetSC(id)->iType == bufType; });
    }
    // Everybody who casts must live and not be stunned. Class 1 asks for nothing more; the other
    // classes also need full anger and no silence, and a joint skill needs its partners alive on
    // the same side. A partner of 0 is an empty slot.
    void expectCast(const FightStepMsg& cast) const {
        const auto& role = roles[cast.role];
        const auto& skill = *tables::m_MagicSC.f_GetSC(cast.value);
        EXPECT_GT(role.hp, 0);
        EXPECT_FALSE(has(role, kStun));
        if (skill.iClass == 1) return;
        EXPECT_FALSE(has(role, kSilence));
        EXPECT_GE(role.anger, kFullAnger);
        if (skill.iClass != kJoint) return;
        for (const int partner : skill.iGroupHero)
            EXPECT_TRUE(partner == 0 || stands(partner, fight.roles[cast.role].place / 6));
    }
    // Dividing the place by 6 gives the side: place 4 is on side 0 and place 8 on side 1.
    bool stands(int hero, int side) const {
        for (std::size_t i = 0; i < roles.size(); ++i)
            if (fight.roles[i].templateId == hero && fight.roles[i].place / 6 == side && roles[i].hp > 0)
                return true;
        return false;
    }
    int standing(int side) const {
        int count = 0;
        for (std::size_t i = 0; i < roles.size(); ++i)
            count += fight.roles[i].place / 6 == side && roles[i].hp > 0;
        return count;
    }
};

TEST_F(FightTest, EndsAsItsRecordSays) {
    constexpr std::size_t kLongestPacket = 20480;
    const auto tollgates = tables::m_DungeonTollgateSC.f_GetAll();
    std::map<int, int> stars;
    int timeOuts = 0;
    // Odd seeds set two teams of heroes of about the same level against each other, even ones a
    // team against the monsters of a random tollgate.
    for (unsigned seed = 0; seed < 1000; ++seed) {
        const int level = 1 + below(100);
        const auto attacker = heroes(level);
        const auto& tollgate = tollgates[below(tollgates.size())];
        const auto defender =
            seed % 2 ? heroes(level) : monsters(BaseTools::f_String2ArrayInt(tollgate.szMonsterId));
        const auto result = fight(attacker, defender, seed);
        ASSERT_LT(result.record.f_GetBuf().size(), kLongestPacket);
        const auto record = read(result);
        const Watcher end(record);
        // A win needs the whole of side 1 dead. When time runs out both sides still stand, so that
        // is never a win.
        EXPECT_EQ(result.isWin, end.standing(1) == 0);
        EXPECT_EQ(record.head.isWin, result.isWin);
        EXPECT_EQ(record.head.isTimeOut, end.standing(0) > 0 && end.standing(1) > 0);
        EXPECT_EQ(result.dead, std::ssize(attacker) - end.standing(0));
        EXPECT_EQ(result.rounds, end.round);
        EXPECT_EQ(result.damage, end.damage);
        ++stars[result.stars()];
        timeOuts += record.head.isTimeOut;
    }
    // Four different star counts and at least one time-out must have occurred, or the checks in
    // the loop would have missed a kind of ending.
    EXPECT_EQ(stars.size(), 4);
    EXPECT_GT(timeOuts, 0);
}

TEST_F(FightTest, SkillsGrowWithTheirLevel) {
    auto attacker = heroes(50);
    auto rival = hero(0, *tables::m_CardSC.f_GetSC(1000), 50);
    // The extra health keeps the rival from dying, as his death would limit the damage that can be
    // compared. Both fights use seed 1, so only the skill level differs.
    rival.property.f_AddProperty(RoleProperty::Hp, 1'000'000'000);
    const auto damage = [&](int level) {
        for (auto& fighter : attacker) fighter.skillLevel = level;
        return fight(attacker, {rival}, 1).damage;
    };
    EXPECT_GT(damage(13), damage(0));
}

TEST_F(FightTest, NewcomersWinTheirFirstFights) {
    for (const auto& [tollgate, level] : {std::pair{101, 1}, {102, 1}, {103, 2}, {104, 2}}) {
        const auto defender = monsters(
            BaseTools::f_String2ArrayInt(tables::m_DungeonTollgateSC.f_GetSC(tollgate)->szMonsterId));
        for (unsigned seed = 0; seed < 50; ++seed)
            EXPECT_EQ(fight({hero(0, *tables::m_CardSC.f_GetSC(1000), level)}, defender, seed).stars(), 3);
    }
}

TEST_F(FightTest, WhoComesLaterFindsAFreePlaceOrThatOfSomebodyDead) {
    int overDead = 0;
    for (unsigned seed = 0; seed < 200; ++seed) {
        auto attacker = heroes(20);
        const auto began = attacker.size();
        // All six latecomers want place 0, one for each round from 0 to 5. Even the one with since
        // 0 counts as hidden at the beginning, unlike the heroes of the line-up, as the end of the
        // loop checks.
        for (int round = 0; round < 6; ++round) {
            attacker.push_back(hero(0, *tables::m_CardSC.f_GetSC(1204), 20));
            attacker.back().since = round;
        }
        const auto record = read(fight(attacker, heroes(25), seed));
        FightState state(record);
        int round = 0;
        for (const auto& step : record.steps) {
            if (step.kind == eStep_Round) round = step.value;
            if (step.kind == eStep_Enter) {
                // The step is not applied yet, so the state still shows who was there before the
                // newcomer. Whoever already lies at that place must be dead.
                EXPECT_EQ(attacker[step.role].since, round);
                for (std::size_t i = 0; i < record.roles.size(); ++i) {
                    if (record.roles[i].place != record.roles[step.role].place || !state[i].isThere) continue;
                    EXPECT_FALSE(state[i].f_Stands());
                    ++overDead;
                }
            }
            EXPECT_TRUE(step.kind != eStep_Cast || state[step.role].f_Stands());
            state.f_Apply(step);
        }
        EXPECT_EQ(record.f_IsHidden(0), false);
        EXPECT_EQ(record.f_IsHidden(began), true);
    }
    // Without such a case the check above would never have run.
    EXPECT_GT(overDead, 0);
}

TEST_F(FightTest, ADamagedRecordIsRefusedOrHarmless) {
    const auto result = fight({heroes(40)}, heroes(40), 1);
    ReadBuf message(result.record.f_GetBuf());
    const int length = message.f_ReadInt();
    const auto whole = ZipTools::UnCompressRaw(message.f_ReadEndString(), length);
    // Each shorter piece must be refused, and so must a record with one byte too many.
    for (std::size_t cut = 0; cut < whole.size(); ++cut) EXPECT_ANY_THROW(f_ReadFight(whole.substr(0, cut)));
    EXPECT_ANY_THROW(f_ReadFight(whole + '\0'));
    // Each byte is changed in its lowest bit, its highest bit and all bits: 0x05 becomes 0x04,
    // 0x85 and 0xfa. The reader may throw or accept the result, but what it accepts must keep to
    // the ranges below, as roles and places serve as indices.
    for (std::size_t at = 0; at < whole.size(); ++at)
        for (const char change : {'\x01', '\x80', '\xff'}) {
            auto damaged = whole;
            damaged[at] = static_cast<char>(damaged[at] ^ change);
            try {
                const auto record = f_ReadFight(damaged);
                for (const auto& role : record.roles)
                    EXPECT_TRUE(role.place < 12 && role.hp > 0 && role.hp <= role.maxHp);
                for (const auto& step : record.steps)
                    EXPECT_TRUE(step.kind < eStep_Count && step.role < record.roles.size() &&
                                step.value >= 0);
            } catch (const std::exception&) {
            }
        }
}

TEST_F(FightTest, TheLastGoodRecordIsKept) {
    const auto& pool = *DataPool::m_BattleDataPool;
    // The packet promises 100 bytes and brings three that cannot be unpacked. With no earlier
    // fight the pool stays empty.
    game.say(SC_FightRet, 100, 3, u8{1}, u8{2}, u8{3});
    EXPECT_TRUE(pool.m_IsBroken());
    EXPECT_FALSE(pool.m_Fight());
    game.say(SC_FightRet, fight(heroes(10), heroes(10), 1).record);
    EXPECT_FALSE(pool.m_IsBroken());
    // The same broken packet after a good one must leave the good fight in place.
    game.say(SC_FightRet, 100, 3, u8{1}, u8{2}, u8{3});
    EXPECT_TRUE(pool.m_Fight());
}
}  // namespace
