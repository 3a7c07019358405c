/*
 * Checks a page on which the player touches one of three cards although the award is settled
 * beforehand. The award list and the index of the chosen one go in with the parameter, and a
 * counter in the fixture tells how often the page has called back.
 */
#include "core/PageFixture.h"
#include "items/ChooseAwardParam.h"
#include "tables/GeneralTables.h"

namespace {
struct ChooseAwardTest : PageFixture {
    int returned = 0;

    ChooseAwardTest() {
        SceneObject::create("scenes/BattleMain", SceneObject::root());
        use(tables::m_BaseGoodsSC, "1@,Kiếm|2@,Đao|3@,Thương|4@,Cung");
    }
    void openWith(int chosen, int count = 4) {
        AwardList awards;
        for (int id = 1; id <= count; ++id) awards.push_back({EM_ResourceType::Good, id, 1});
        open(ChooseAwardParam{awards, chosen, {this, [this] { ++returned; }}});
    }
    std::string onCard(int card) const {
        return widget(fmt::format("ChooseAwardPage/Choose{}/AwardItem", card))->text("name");
    }
};

// Index 2 counts from zero and means id 3, "Thương", whichever card is touched. The other two must
// show different awards. The callback waits until the page closes, between 1.5 and 4.5 seconds.
TEST_F(ChooseAwardTest, TheTouchedCardHasTheAwardAndTheOthersShowWhatElseThereWas) {
    openWith(2);
    touch("ChooseAwardPage/Choose3");
    touch("ChooseAwardPage/Choose1");  // too late
    app.advance(1.5);
    EXPECT_EQ(onCard(3), "Thương");
    const std::set<std::string> shown{onCard(1), onCard(2), onCard(3)};
    EXPECT_EQ(shown.size(), 3U);
    EXPECT_TRUE(widget("ChooseAwardPage/Choose3")->isOn("chosen"));
    EXPECT_EQ(returned, 0);
    app.advance(3);
    EXPECT_EQ(returned, 1);
    EXPECT_FALSE(isOpen("ChooseAwardPage"));
}

// With -1 there is no award to show. The callback must still come, once and without a touch, or
// the caller would wait forever.
TEST_F(ChooseAwardTest, AnAwardThatIsNotThereIsToldAndNobodyWaits) {
    openWith(-1);
    app.advance(0.5);
    EXPECT_EQ(returned, 1);
    EXPECT_FALSE(isOpen("ChooseAwardPage"));
    EXPECT_EQ(tips().size(), 1U);
}
}  // namespace
