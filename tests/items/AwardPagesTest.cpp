/*
 * Opens the pages that present awards, gained goods and heroes on fake tables, then checks them by
 * touching widgets and moving the clock. Each test fills the tables it needs with use(), opens a
 * page through its parameter object and reads widgets by path. In the table texts "|" parts the
 * records and "@," the fields, so a record's id stands first. Time moves when app.advance() is
 * called, and the counts checked after it depend on the steps before, so neither the durations nor
 * their order can be changed alone.
 */
#include "core/PageFixture.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"
#include "framework/ui/zqUIHoldPool.h"
#include "items/AwardTipPageParam.h"
#include "items/BaseGoodsPool.h"
#include "items/GainEquipShowParam.h"
#include "shop/MallCardDisplayParam.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "toolkit/GetWayPageParam.h"

namespace {
constexpr int kBox = 300, kKey = 301;

struct AwardPagesTest : PageFixture {
    // Pressing and releasing at one point makes a touch that aims at no named widget; the tests
    // use it for a player who hurries a page along.
    void touchAnywhere() {
        app.press({20, 20});
        app.release({20, 20});
    }
    AwardPagesTest() {
        use(tables::m_BaseGoodsSC, "300@,Rương@,1@,5@,Chọn một@,99@,2@,@,0@,5@,77|301@,Chìa Khoá@,1@,2");
        use(tables::m_AwardSC, "77@,1@,@,2;301;4#1;8;50");
    }
};

// Money 999 is handed over as the second award and must leave no cell behind. The first cell leads
// to the box, whose record points to award 77. That award begins with 2;301;4, so the first thing
// inside is good 301 with the count 4. Its details open on a second page, so closing that one must
// leave the box's page open.
TEST_F(AwardPagesTest, WhatIsTouchedTellsAboutItself) {
    open(GainAwardParam{{{EM_ResourceType::Good, kBox, 2}, {EM_ResourceType::Money, 999, 10}}});
    EXPECT_FALSE(widget("GainAwardShowPage/CommonItemGrid/1")) << "the score of the tasks is no award";
    touch("GainAwardShowPage/CommonItemGrid/0/Icon");
    EXPECT_EQ(widget("ResourceCommonItemDetailPage/Desc")->text(), "Chọn một");
    touch("ResourceCommonItemDetailPage/MutiItemParent/0/Icon");
    EXPECT_EQ(widget("ResourceCommonItemDetail2Page/Icon")->text("count"), "4");
    EXPECT_FALSE(widget("ResourceCommonItemDetail2Page/MutiItemContent")->active());
    touch("ResourceCommonItemDetail2Page/BtnClose");
    EXPECT_TRUE(isOpen("ResourceCommonItemDetailPage"));
}

TEST_F(AwardPagesTest, AwardTipsWaitForEachOther) {
    const auto shown = [&] {
        const auto tips = widget("AwardTipPage/ItemParent")->children();
        return std::ranges::count_if(tips, [](const auto& tip) { return tip->active(); });
    };
    for (int i = 0; i < 3; ++i) open(AwardTipPageParam{"Rương", 77});
    open(AwardTipPageParam{"Không có gì", 1});
    app.advance(0.2);
    EXPECT_EQ(shown(), 1);
    app.advance(0.5);
    EXPECT_EQ(shown(), 2);
    app.advance(2);
    EXPECT_EQ(shown(), 1) << "the third has come last";
    app.advance(3);
    EXPECT_EQ(shown(), 0);
}

TEST_F(AwardPagesTest, ThePlayerGoesWhereAThingIsAndComesBack) {
    pages.f_RegPage<UIFramwork>("Seeker");
    pages.f_RegProfab("Seeker", write("Page {}"), "GameMain");
    // UserInfoPage is the last of the three ways in the record but must be listed at index 0,
    // since it is the one that can be entered. The 20 in the lock text comes from game parameter
    // 12.
    use(tables::m_GetWaySC,
        "301@,2@,Khoá@,LostPage@,0@,Lối cũ@,@,PatrolPage@,0@,Tuần@,@,UserInfoPage@,0@,Thẻ");
    use(tables::m_GameParamSC, "12@,20");
    open("Seeker");
    open(GetWayPageParam{EM_ResourceType::Good, kKey});
    const std::string list = "GetWayPage/ItemParent/";
    EXPECT_FALSE(widget(list + "1/SprGoto")->active()) << "closed ways come last";
    EXPECT_EQ(widget(list + "2/LabelLock")->text(), "🔒 Cấp 20");
    touch(list + "0/SprGoto");
    EXPECT_TRUE(isOpen("UserInfoPage"));
    EXPECT_FALSE(isOpen("GetWayPage") || isOpen("Seeker"));
    // Leaving by a way hides both the list and the page beneath it. Closing the target must bring
    // both back and leave nothing in the hold pool, or pages would pile up there with each trip.
    widget("UserInfoPage")->get<UIFramwork>()->f_Close();
    EXPECT_TRUE(isOpen("GetWayPage") && isOpen("Seeker"));
    EXPECT_EQ(zqUIHoldPool::GetInstance().f_GetHoldNum(), 0);

    touch("GetWayPage/BtnClose");
    open(GetWayPageParam{EM_ResourceType::Good, kBox});
    EXPECT_FALSE(isOpen("GetWayPage")) << "nobody knows a way";
}

// A touch during the show hurries it, and a touch after the last hero closes the page. With three
// heroes the touch at 1.3 seconds must therefore not close it, as one of three is seen. Hero 1100
// is second in the ids yet has to end at index 2.
TEST_F(AwardPagesTest, GainedHeroesAppearOneByOne) {
    use(tables::m_CardSC, "1100@,Tào Tháo@,2@,4|1102@,Hạ Hầu Đôn@,2@,3");
    const auto seen = [&] {
        int count = 0;
        for (const auto& place : widget("GainEquipShowPage/TenNode")->children())
            count += place->find("Card")->active();
        return count;
    };
    open(GainEquipShowParam{.ids = {1102}});
    EXPECT_EQ(seen(), 0);
    touchAnywhere();
    EXPECT_EQ(seen(), 1) << "he couldn't wait";
    touchAnywhere();
    EXPECT_FALSE(isOpen("GainEquipShowPage"));

    open(GainEquipShowParam{.ids = {1102, 1100, 1102}});
    app.advance(1.3);
    EXPECT_EQ(seen(), 1);
    touchAnywhere();
    EXPECT_TRUE(isOpen("GainEquipShowPage")) << "there is more to see";
    app.advance(1.6);
    EXPECT_EQ(seen(), 3);
    EXPECT_NE(widget("GainEquipShowPage/TenNode/2/Name")->text().find("Tào Tháo"), std::string::npos)
        << "the best one comes last";
    touchAnywhere();
    EXPECT_FALSE(isOpen("GainEquipShowPage"));
}

// The first touch must finish the entrance without calling the callback, and the second one
// leaves. The same holds when heroes precede the award page: one touch gets past both of them, and
// half a second later the page is fully opaque.
TEST_F(AwardPagesTest, WhoCantWaitSeesItAllBeforeHeLeaves) {
    use(tables::m_CardSC, "1203@,Quan Vũ@,2@,6");
    bool hasLeft = false;
    open(MallCardDisplayParam{1203, {this, [&] { hasLeft = true; }}});
    const auto isThere = [&] { return widget("MallCardDisplayPage/Model")->position().y > 0; };
    touchAnywhere();
    app.advance(0.1);
    EXPECT_TRUE(isThere()) << "it was still dark";
    EXPECT_FALSE(hasLeft);
    touchAnywhere();
    EXPECT_TRUE(hasLeft);

    const ResourceCommonDT hero(EM_ResourceType::Card, 1203, 1), box(EM_ResourceType::Good, kBox, 2);
    open(GainAwardParam{{hero, hero, box}});
    touchAnywhere();
    app.advance(0.5);
    ASSERT_TRUE(isOpen("GainAwardShowPage"));
    EXPECT_EQ(widget("GainAwardShowPage/Common")->alpha(), 1);
    touchAnywhere();
    EXPECT_FALSE(isOpen("GainAwardShowPage"));
}
}  // namespace
