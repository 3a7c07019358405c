#include <random>

#include "activities/ActivityCommonData.h"
#include "core/Messages.h"
#include "engine/Text.h"
#include "guild/LegionPlayerPool.h"
#include "heroes/BattleFormPool.h"
#include "heroes/TariningAndTacticalPool.h"
#include "heroes/TeamPool.h"
#include "standin/Battle.h"
#include "standin/PlayedFixture.h"
#include "ui/PageNames.h"

namespace {
// Whoever stands where and wears what: the client shows the power with which the server lets them fight.
TEST_F(PlayedFixture, ThePageAndTheServerAgreeOnThePower) {
    // Goes past the pages straight to the realm. The news must be told before the total is read,
    // or the client would still count the old lineup.
    const auto ask = [&](int command, const auto&... fields) {
        const CreateSocketBuf request(fields...);
        const bool done = realm->answer(*player, command, ReadBuf(request.f_GetBuf())) == OR_Succeed;
        tellNews();
        return done;
    };
    ask(CS_QueryMonthCard);  // they make him stronger, too
    // A fixed seed repeats the same moves in each run, so a failing round can be played again.
    std::mt19937 random(7);
    const auto below = [&](std::size_t limit) { return random() % limit; };
    const auto anyOf = [&](const auto& records) {
        return std::int64_t{records.begin()[below(records.size())].iId};
    };
    int changed = 0;
    for (int round = 0; round < 1000; ++round) {
        for (int change = 0; change < 3; ++change) {
            const auto place = static_cast<std::uint8_t>(below(6));
            // Parts run from 1 to 6; those up to eEquipPart_Belt take equipment, the rest
            // treasures.
            const auto part = static_cast<std::uint8_t>(1 + below(6));
            changed += ask(CS_FormationChangeCard, place, anyOf((*player)[kHeroes]));
            if (part <= eEquipPart_Belt)
                changed += ask(CS_FormationChangeEquip, place, anyOf((*player)[kEquips]), part);
            else
                changed += ask(CS_FormationChangeTreasure, place, anyOf((*player)[kTreasures]), part);
        }
        int power = 0;
        for (const auto& fighter : lineupOf(*player)) power += fighter.property.f_GetBattlePower();
        ASSERT_EQ(DataPool::m_TeamPool->f_GetTotalBattlePower(), power) << "round " << round;
    }
    // Refused moves do no harm, but of the 6000 asked (1000 rounds, 3 changes, 2 commands) more
    // than 1000 must succeed, or the comparison would show little.
    EXPECT_GT(changed, 1000);
}

// The client hears of them after the rest, which makes nobody stronger than he was.
TEST_F(PlayedFixture, TheMonthCardsAreNoNewsWhenTheMenuOpens) {
    open(UIPageName::MainMenu);
    const int before = DataPool::m_TeamPool->f_GetTotalBattlePower();
    ASSERT_EQ(answer(CS_QueryMonthCard), OR_Succeed);
    EXPECT_GT(DataPool::m_TeamPool->f_GetTotalBattlePower(), before);
    app.advance(0.5);
    EXPECT_FALSE(isOpen("FightPowerChallengePage"));
    EXPECT_EQ(widget("MainMenu/LabelBattleFeat")->text(),
              "⚔ " + dotted(DataPool::m_TeamPool->f_GetTotalBattlePower()));
}

struct NewcomersPowerTest : PlayedFixture {
    NewcomersPowerTest() : PlayedFixture(1) {}
};

// The menu asks how far he has come with the stars and the tactics, and each answer comes when it comes.
TEST_F(NewcomersPowerTest, OnlyWhatIsNewSinceThenIsTold) {
    open(UIPageName::MainMenu);
    answer(CS_QueryMonthCard);
    const auto power = [] { return DataPool::m_TeamPool->f_GetTotalBattlePower(); };
    const auto hear = [&](int command, int progress) {
        game.say(command, progress);
        app.advance(0.5);
    };
    const int atFirst = power();
    // The first answer of each kind only sets the base, although it raises the power. The second
    // SC_BattleForm, from 12 to 13, is a gain and opens the page.
    hear(SC_BattleForm, 12);
    hear(SC_TacticalFormat, 3);
    EXPECT_GT(power(), atFirst);
    EXPECT_FALSE(isOpen("FightPowerChallengePage"));
    const int before = power();
    hear(SC_BattleForm, 13);
    ASSERT_TRUE(isOpen("FightPowerChallengePage"));
    EXPECT_EQ(widget("FightPowerChallengePage/Difference")->text(),
              fmt::format("[good]▲ {}[-]", dotted(power() - before)));
}

TEST_F(PlayedFixture, WhoLeavesHisGuildReadsWhatThatCostsHim) {
    open(UIPageName::MainMenu);
    answer(CS_QueryMonthCard);
    realm->answer(*player, CS_LegionQuit, ReadBuf(""));
    tellNews();
    app.advance(0.5);
    EXPECT_TRUE(isOpen("FightPowerChallengePage"));
}
}  // namespace
