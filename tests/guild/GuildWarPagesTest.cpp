#include <ctime>

#include "core/data/UserData.h"
#include "core/ui/UIFramwork.h"
#include "framework/ui/zqUIHoldPool.h"
#include "guild/BuyTimesParam.h"
#include "guild/LegionBattleParams.h"
#include "guild/LegionDungeonParams.h"
#include "guild/LegionDungeonPool.h"
#include "standin/Guild.h"
#include "standin/PlayedFixture.h"

namespace {
struct GuildWarPagesTest : PlayedFixture {
    GuildWarPagesTest() {
        const DateTime time{2026, 3, 3, 11};
        realm->ahead = static_cast<int>(BaseTools::DateTime2time_t(time) - std::time(nullptr));
        at(time);
        (*player)[kGuildPlace].ioTime = 0;  // long ago
        DataPool::f_InitPool();             // now that there are chapters
        DataPool::m_UserData->m_iUserId = player->id();
        player->enter();
        tellNews();
        answer(CR_LegionInfo);
    }
    std::string lastTip() const {
        const auto texts = tips();
        return texts.empty() ? "" : texts.back();
    }
    void become(const LegionUserMsg& member) {
        (*player)[kGuildPlace] = member;
        tellGifts();
        gameMessages().f_Update();
        uiMessages().f_Update();
        uiMessages().f_Update();
    }
    void load() {
        answer(CS_LegionDungeonInitFiniChapter);
        answer(CS_LegionDungeonInitChapter);
        uiMessages().f_Update();
        layOut();  // which scrolls to the current chapter
    }
};

TEST_F(GuildWarPagesTest, TheWayThroughTheDungeonLeadsIntoAFightAndToItsBoxes) {
    open(UIPageName::LegionChapterPage);
    load();
    touch("LegionChapterPage/Chapters/3/Place");
    EXPECT_EQ(lastTip(), "Nâng cấp Quân Đoàn để mở chương này");
    touch("LegionChapterPage/Chapters/2/Place");
    answer(CS_LegionDungeonInitChapter);
    load();
    touch("LegionTollgatePage/Tollgates/0/Place");
    EXPECT_EQ(lastTip(), "Bờ Sông đã bị tiêu diệt");

    touch("LegionTollgatePage/TollgateAwardBtn");
    answer(CS_LegionDungeonInitTollgate);
    touch("LegionTollgateAwardPage/AwardItemParent/0/Closed");
    EXPECT_EQ(answer(CS_LegionDungeonTollgateAward), OR_Succeed);
    uiMessages().f_Update();
    EXPECT_TRUE(isOpen(UIPageName::GainAwardShowPage));
    f_ClosePage(UIPageName::GainAwardShowPage);
    touch("LegionTollgateAwardPage/AwardItemParent/1/Closed");
    EXPECT_EQ(lastTip(), "Bạn đã mở một rương của ải này");
    touch("LegionTollgateAwardPage/BackBtn");

    touch("LegionTollgatePage/Tollgates/2/Place");
    touch("LegionTollgateChallengePage/ChallengeBtn");
    game.hear(CS_LegionDungeonChallenge);
    game.answer(CS_LegionDungeonChallenge, eOR_ParamErr);
    EXPECT_FALSE(isOpen(UIPageName::LegionTollgateChallengePage)) << "somebody else was faster";
    EXPECT_EQ(RuntimeValues::m_Battle2MenuProcessParam.m_emType, EM_Battle2MenuType::None);
    load();
    touch("LegionTollgatePage/Tollgates/2/Place");
    touch("LegionTollgateChallengePage/ChallengeBtn");
    EXPECT_EQ(answer(CS_LegionDungeonChallenge), OR_Succeed);
    EXPECT_TRUE(isOpen(UIPageName::LoadingPage));
    EXPECT_GT(DataPool::m_LegionDungeonPool->m_ChallengeRet->uDmg, 0);
}

TEST_F(GuildWarPagesTest, WhoIsThrownOutComesHomeFromEveryRoom) {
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
        {UIPageName::LegionBattlePage, LegionBattleGatePageParam{true, eGate_MainGate},
         LegionBattleChallengeParam{eGate_MainGate, 0}},
        {UIPageName::LegionRedPacketPage, UIPageName::LegionRedRankPage}};
    const auto place = (*player)[kGuildPlace];
    for (const auto& way : ways) {
        open(UIPageName::LegionMenuPage);
        dynamic_cast<UIFramwork&>(*pages.f_GetUIHandler(UIPageName::LegionMenuPage)).f_OpenOver(way.front());
        for (const auto& page : way) f_OpenPage(page);
        const std::string last(way.back().name);
        EXPECT_TRUE(isOpen(last)) << last;
        become({});
        app.advance(2);
        for (const auto& page : way) EXPECT_FALSE(isOpen(page.name)) << last;
        EXPECT_TRUE(isOpen(UIPageName::MainMenu)) << last;
        EXPECT_TRUE(isOpen(UIPageName::PopupMenuPage)) << last;
        EXPECT_FALSE(zqUIHoldPool::GetInstance().f_IsHeld(UIPageName::LegionMenuPage)) << last;
        f_ClosePage(UIPageName::PopupMenuPage);
        become(place);
    }
}

TEST_F(GuildWarPagesTest, WhoIsThrownOutDuringAFightReadsItAfterwards) {
    become({});
    EXPECT_FALSE(isOpen(UIPageName::PopupMenuPage));
    RuntimeValues::m_Battle2MenuProcessParam = {EM_Battle2MenuType::LegionDungeon, {3}};
    open(UIPageName::MainMenu);
    app.advance(1);
    EXPECT_TRUE(isOpen(UIPageName::MainMenu));
    EXPECT_TRUE(isOpen(UIPageName::PopupMenuPage));
    EXPECT_FALSE(isOpen(UIPageName::LegionMenuPage));
    EXPECT_FALSE(isOpen(UIPageName::LegionTollgatePage));
}
}  // namespace
