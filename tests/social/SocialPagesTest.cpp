#include "social/PlayerParams.h"
#include "standin/TwoPlayersFixture.h"

namespace {
struct SocialPagesTest : TwoPlayersFixture {};

TEST_F(SocialPagesTest, ThePlayerSeesWhomAnotherOneSendsIntoBattle) {
    open(LookPlayerInfoParam{lan->id()});
    EXPECT_EQ(answer(CR_UserExtra, relation), OR_Succeed);
    EXPECT_EQ(widget("LookPlayerInfoPage/LevelLabel")->text(), "Cấp 70");
    touch("LookPlayerInfoPage/LookFormationBtn");
    EXPECT_FALSE(widget("ViewPlayerLineUpPage/Stage")->active()) << "nobody knows yet";
    answer(CS_QueryOtherFormation, game);
    EXPECT_TRUE(widget("ViewPlayerLineUpPage/Stage")->active());
    EXPECT_NE(widget("ViewPlayerLineUpPage/LabelCardName")->text().find("Lan"), std::string::npos);
    touch("ViewPlayerLineUpPage/Places/1");
    EXPECT_EQ(widget("ViewPlayerLineUpPage/LabelCardName")->text().find("Lan"), std::string::npos);
    touch("ViewPlayerLineUpPage/BtnBack");

    touch("LookPlayerInfoPage/LookFormationBtn");
    game.hear(CS_QueryOtherFormation);
    game.answer(CS_QueryOtherFormation, eOR_UserNotFound);
    app.advance(0.1);
    EXPECT_EQ(tips().back(), "Truy vấn thất bại！");
    EXPECT_FALSE(isOpen("ViewPlayerLineUpPage")) << "with the lineup of the one before";
}
}  // namespace
