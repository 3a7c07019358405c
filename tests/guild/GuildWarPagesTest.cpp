#include <ctime>

#include "core/data/UserData.h"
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
}  // namespace
