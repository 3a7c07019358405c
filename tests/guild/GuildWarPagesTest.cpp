/*
 * Plays through the guild's pages by touch, and checks which pages open, which tips appear and
 * what the pools hold afterwards. The fixture fixes the hour first, then renews the player's guild
 * record and has the guild's information answered, and the tests start from there. After a touch,
 * answer() yields the server's result for a command, while game.hear(), game.answer() and
 * game.say() let a test choose the reply and its moment. The last two tests take the guild away,
 * once with its pages open and once as if during a fight.
 */
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"
#include "engine/WallClock.h"
#include "framework/ui/zqUIHoldPool.h"
#include "guild/BuyTimesParam.h"
#include "guild/LegionBattleParams.h"
#include "guild/LegionDungeonParams.h"
#include "guild/LegionDungeonPool.h"
#include "guild/LegionRedPacketPool.h"
#include "guild/PageNames.h"
#include "standin/Guild.h"
#include "standin/PlayedFixture.h"
#include "ui/PageNames.h"

namespace {
struct GuildWarPagesTest : PlayedFixture {
    // Read once when the fixture is built, so that travel(0, ...) and travel(1, ...) in one test
    // count from the same day.
    const DateTime today = BaseTools::time_t2DateTime(WallClock::time());
    const int weekday = BaseTools::f_GetDayOfWeekByTime(BaseTools::DateTime2time_t(today));

    GuildWarPagesTest() {
        travel(0, 11);
        (*player)[kGuildPlace].ioTime = 0;  // long ago
        tellGifts();
        answer(CR_LegionInfo);
        app.advance(1);  // the client knows which day it is
    }
    // To a time so many days after a Tuesday. The battle in which the world may have begun is long over.
    void travel(int days, int hour, int minute = 0) {
        // With today a Wednesday the 10th, weekday is 3 and the day becomes 10 + 16 - 3 = 23, a
        // Tuesday 13 days ahead. The sum may pass the end of the month, so DateTime2time_t has to
        // carry it over.
        const DateTime time{today.year, today.month, today.day + 16 - weekday + days, hour, minute};
        realm->ahead = static_cast<int>(BaseTools::DateTime2time_t(time) - WallClock::time());
        at(time);
    }
    // An empty text stands for no tip, so a failed expectation prints instead of back() being
    // called on an empty list.
    std::string lastTip() const {
        const auto texts = tips();
        return texts.empty() ? "" : texts.back();
    }
    void become(const LegionUserMsg& member) {
        (*player)[kGuildPlace] = member;
        tellGifts();
    }
    // Both requests have to be on their way already: opening the chapter page, choosing a chapter
    // and a refused challenge each lead to them.
    void load() {
        answer(CS_LegionDungeonInitFiniChapter);
        answer(CS_LegionDungeonInitChapter);
        layOut();  // which scrolls to the current chapter
    }
};

TEST_F(GuildWarPagesTest, TheWayThroughTheDungeonLeadsIntoAFightAndToItsBoxes) {
    open(UIPageName::LegionChapterPage);
    load();
    // Rows count from 0: row 2 is the chapter that the pool knows by id 3, and row 3 after it
    // still needs a higher guild level.
    touch("LegionChapterPage/Chapters/3/Place");
    EXPECT_EQ(lastTip(), "Nâng cấp Quân Đoàn để mở chương này");
    touch("LegionChapterPage/Chapters/2/Place");
    load();
    touch("LegionTollgatePage/Tollgates/0/Place");
    EXPECT_EQ(lastTip(), "Bờ Sông đã bị tiêu diệt");

    touch("LegionTollgatePage/TollgateAwardBtn");
    answer(CS_LegionDungeonInitTollgate);
    // Box 2 already bears a player's name. Box 1 is refused for another reason, that one box of
    // this tollgate has been taken, so the answer for box 0 must come before it is touched.
    touch("LegionTollgateAwardPage/AwardItemParent/2/Player");
    EXPECT_EQ(lastTip(), "Rương này đã có người mở");
    touch("LegionTollgateAwardPage/AwardItemParent/0/Place");
    EXPECT_EQ(answer(CS_LegionDungeonTollgateAward), OR_Succeed);
    EXPECT_TRUE(isOpen(GainAwardParam::page));
    f_ClosePage(GainAwardParam::page);
    touch("LegionTollgateAwardPage/AwardItemParent/1/Place");
    EXPECT_EQ(lastTip(), "Bạn đã mở một rương của ải này");
    touch("LegionTollgateAwardPage/BackBtn");

    touch("LegionTollgatePage/Tollgates/3/Place");
    // This is a copy, so the pool hears of the fallen tollgate through the message alone, and that
    // message has to close the challenge page.
    auto chapter = *DataPool::m_LegionDungeonPool->f_GetForId(3);
    chapter.mTollgates[3].mHp = 0;  // others fight, too
    game.say(SC_LegionDungeonInitChapter, chapter);
    EXPECT_FALSE(isOpen(LegionTollgateChallengeParam::page)) << "his attempt would go elsewhere";

    touch("LegionTollgatePage/Tollgates/2/Place");
    touch("LegionTollgateChallengePage/ChallengeBtn");
    game.hear(CS_LegionDungeonChallenge);
    game.answer(CS_LegionDungeonChallenge, eOR_ParamErr);
    EXPECT_FALSE(isOpen(LegionTollgateChallengeParam::page)) << "somebody else was faster";
    // A type left standing here would send the main menu back into the dungeon later, though no
    // fight took place.
    EXPECT_EQ(RuntimeValues::m_Battle2MenuProcessParam.m_emType, EM_Battle2MenuType::None);
    load();
    // The news of the fall is complete before the refusal in the first round and only begun in the
    // second. In both the player must read that the tollgate is destroyed, not a bare error.
    for (const bool isHeardFirst : {true, false}) {
        touch("LegionTollgatePage/Tollgates/2/Place");
        touch("LegionTollgateChallengePage/ChallengeBtn");
        game.hear(CS_LegionDungeonChallenge);
        const auto before = *DataPool::m_LegionDungeonPool->f_GetForId(3);
        chapter = before;
        chapter.mTollgates[2].mHp = 0;
        game.begin(SC_LegionDungeonInitChapter, chapter);
        if (isHeardFirst) {
            game.finish();
            app.advance(0.1);
        }
        game.answer(CS_LegionDungeonChallenge, eOR_ParamErr);
        EXPECT_TRUE(lastTip().ends_with("đã bị tiêu diệt")) << lastTip() << " is no reason";
        // Brings the tollgate back to life for the next round and for the challenge that succeeds
        // below.
        game.say(SC_LegionDungeonInitChapter, before);
    }
    touch("LegionTollgatePage/Tollgates/2/Place");
    touch("LegionTollgateChallengePage/ChallengeBtn");
    EXPECT_EQ(answer(CS_LegionDungeonChallenge), OR_Succeed);
    EXPECT_TRUE(isOpen(LoadingParam::page));
    EXPECT_GT(DataPool::m_LegionDungeonPool->m_ChallengeRet->uDmg, 0);
}

TEST_F(GuildWarPagesTest, TheChiefChoosesWhereTheDungeonBeginsAnew) {
    // The rank is changed on a copy and handed over by become() before the page opens.
    auto chief = (*player)[kGuildPlace];
    chief.pos = eLegionPos_Chief;
    become(chief);
    open(UIPageName::LegionChapterPage);
    load();
    touch("LegionChapterPage/Foot/Btn_Reset");
    touch("LegionChapterResetPage/ResetBackBtn");
    touch("LegionChapterResetPage/CloseBtn");
    EXPECT_EQ(answer(CS_LegionDungeonReset), OR_Succeed);
    EXPECT_EQ(lastTip(), "Đặt thành công");
    EXPECT_EQ(DataPool::m_LegionDungeonPool->m_ResetFlag(), LegionDungeonPool::Back);
}

TEST_F(GuildWarPagesTest, ABattleIsSignedUpForAndFought) {
    open(LegionBattleParam::page);
    answer(CR_LegionMemInit);
    answer(CS_LegionBattleInit);
    touch("LegionBattlePage/SigupSubPanel/BtnSignup");
    EXPECT_EQ(answer(CS_LegionBattleApply), OR_Succeed);
    EXPECT_TRUE(widget("LegionBattlePage/SigupSubPanel/SignedUp")->active());

    // From Tuesday 11:00, the fixture's hour for signing up, to Wednesday 12:01.
    travel(1, 12, 1);
    app.advance(1);
    // Two requests are expected after the jump, one for the change of day and one for the battle's
    // start, and both need an answer before a gate is touched.
    for (const char* why : {"another day", "the battle"})
        EXPECT_EQ(answer(CS_LegionBattleInit), OR_Succeed) << why;
    touch("LegionBattlePage/BattleItem4");
    answer(CS_LegionBattleDefenceList);
    touch("LegionBattleGatePage/Defenders/0/Place");
    touch("LegionBattleChallengePage/ChallengeBtn1");
    // Taken before the challenge is answered, since the contribution arrives with the answer.
    const int coins = player->money(eUserAttr_LegionContribution);
    EXPECT_EQ(answer(CS_LegionBattleChallenge), OR_Succeed);
    EXPECT_TRUE(isOpen(LoadingParam::page));
    EXPECT_EQ(DataPool::m_LegionBattlePool->m_iChallengeRet, 1);
    EXPECT_GT(player->money(eUserAttr_LegionContribution), coins);
}

TEST_F(GuildWarPagesTest, TheLastFightOfABattleLeadsToNoGate) {
    // The parameter names a gate to go on to. At the fixture's hour players can still sign up, as
    // the test above shows, so the page has to stay without opening that gate.
    open(LegionBattleParam{eGate_MainGate});
    app.advance(0.1);
    EXPECT_FALSE(isOpen(LegionBattleGatePageParam::page));
}

TEST_F(GuildWarPagesTest, ARedPacketGoesFromThePurseToTheGuild) {
    open(UIPageName::LegionRedPacketPage);
    EXPECT_FALSE(widget("LegionRedPacketPage/ReceiveMoneyTap/Nothing")->active()) << "nobody knows yet";
    answer(CS_LegionRedPacketInfo);
    touch("LegionRedPacketPage/BtnSendTap");
    touch("LegionRedPacketPage/SendMoneyTap/BtnRed500");
    const int sycee = player->money(eUserAttr_Sycee);
    touch("LegionRedPacketPage/SendMoneyTap/BtnSendMoney");
    EXPECT_EQ(answer(CS_LegionAwardRedPacket), OR_Succeed);
    EXPECT_EQ(player->money(eUserAttr_Sycee), sycee - 500);
    // The number of packets sent is read after a second answer to the info request, so it is the
    // server's count.
    answer(CS_LegionRedPacketInfo);
    EXPECT_EQ(DataPool::m_LegionRedPacketPool->m_curSendPacketTimes, 1);
}

TEST_F(GuildWarPagesTest, WhoIsThrownOutComesHomeFromEveryRoom) {
    // Each way is a pile of pages, opened from first to last above the guild menu. The last one
    // names the way when an expectation fails.
    const std::vector<std::vector<PageCall>> ways{
        {UIPageName::LegionHallPage},
        {UIPageName::LegionApplicantPage},
        {UIPageName::LegionUpSuc},
        {UIPageName::LegionSacrifice},
        {UIPageName::LegionSkillPage},
        {UIPageName::LegionRankPage},
        {UIPageName::LegionChapterPage, UIPageName::LegionChapterAwardPage},
        {LegionTollgateParam{3}, LegionTollgateChallengeParam{3, 2}, BuyTimesParam{}},
        {LegionTollgateParam{3}, LegionTollgateAwardParam{3}},
        {LegionBattleParam::page, LegionBattleGatePageParam{true, eGate_MainGate},
         LegionBattleChallengeParam{eGate_MainGate, 0}},
        {UIPageName::LegionRedPacketPage, UIPageName::LegionRedRankPage}};
    const auto place = (*player)[kGuildPlace];
    for (const auto& way : ways) {
        open(UIPageName::LegionMenuPage);
        // The cast is to a reference, so a handler of another type throws instead of giving null.
        // The menu must no longer be held at the end, or it could come back for somebody without a
        // guild.
        dynamic_cast<UIFramwork&>(*pages.f_GetUIHandler(UIPageName::LegionMenuPage)).f_OpenOver(way.front());
        for (const auto& page : way) f_OpenPage(page);
        const std::string last(way.back().name);
        EXPECT_TRUE(isOpen(last)) << last;
        // An empty member record means that the player belongs to no guild.
        become({});
        app.advance(2);
        for (const auto& page : way) EXPECT_FALSE(isOpen(page.name)) << last;
        EXPECT_TRUE(isOpen(UIPageName::MainMenu)) << last;
        EXPECT_TRUE(isOpen(PopupMenuParams::page)) << last;
        EXPECT_FALSE(zqUIHoldPool::GetInstance().f_IsHeld(UIPageName::LegionMenuPage)) << last;
        // The popup is closed and the membership restored, so that the next way starts as a member
        // and cannot pass on the popup left from this one.
        f_ClosePage(PopupMenuParams::page);
        become(place);
    }
}

TEST_F(GuildWarPagesTest, WhoIsThrownOutDuringAFightReadsItAfterwards) {
    become({});
    EXPECT_FALSE(isOpen(PopupMenuParams::page));
    // Pretends that a fight in chapter 3 has just ended. The main menu would lead back to that
    // chapter, but now has to stay open and show the popup instead.
    RuntimeValues::m_Battle2MenuProcessParam = {EM_Battle2MenuType::LegionDungeon, {3}};
    open(UIPageName::MainMenu);
    app.advance(1);
    EXPECT_TRUE(isOpen(UIPageName::MainMenu));
    EXPECT_TRUE(isOpen(PopupMenuParams::page));
    EXPECT_FALSE(isOpen(UIPageName::LegionMenuPage));
    EXPECT_FALSE(isOpen(LegionTollgateParam::page));
}
}  // namespace
