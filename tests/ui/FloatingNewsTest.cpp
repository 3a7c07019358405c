/*
 * Checks the short news that floats over the pages: how tips are merged, pushed out and removed
 * with time, and whether the different kinds keep clear of each other and of the screen's edges.
 * The tests send news through Ui_Trip() or f_OpenPage(), move the clock, and read back texts or
 * on-screen rectangles.
 */
#include "core/PageFixture.h"
#include "core/ui/CommonParams.h"
#include "heroes/FateTripParam.h"
#include "heroes/FightPowerChangeParam.h"
#include "ui/AddProTripParam.h"

namespace {
using FloatingNewsTest = PageFixture;

TEST_F(FloatingNewsTest, TipsFloatByOneOfEachText) {
    using Texts = std::vector<std::string>;
    Ui_Trip("Không đủ Bạc");
    Ui_Trip("Không đủ Bạc");
    EXPECT_EQ(tips(), Texts({"Không đủ Bạc"}));
    app.advance(1.1);
    Ui_Trip("Không đủ Bạc");
    EXPECT_EQ(tips().size(), 2U);
    for (int i = 0; i < 4; ++i) Ui_Trip(std::to_string(i));
    EXPECT_EQ(tips(), Texts({"2", "3"})) << "the newest have the room";
    app.advance(3);
    EXPECT_EQ(tips(), Texts());
}

// Tips, the fight power, strengths that grow, fates that begin and what a page says in its middle.
TEST_F(FloatingNewsTest, EachKindOfNewsHasAPlaceOfItsOwn) {
    // Passed twice below, so that the list of fates has long texts to lay out.
    const std::string fate =
        "Từ Hoảng: Ngũ Tử Lương Tướng: Cùng Trương Liêu, Trương Cáp, Nhạc Tiến ra trận, Công +15%";
    for (const auto& [width, height] : {std::pair{960, 640}, {1280, 720}, {2340, 1080}}) {
        app.resize(width, height);
        Ui_Trip("Cường hoá thành công: +5 cấp");
        Ui_Trip("Bạo kích! Cường hoá thêm 2 cấp");
        f_OpenPage(FightPowerChangeParam{1'227'779, 1'201'200});
        f_OpenPage(AddProTripParam{{{1, 12'000}, {2, 350'000}, {3, 4'000}, {4, 4'000}, {5, 100}, {6, 100}}});
        f_OpenPage(FateTripParam{{fate, fate}});
        f_OpenPage(LabelCenterTipParam{"Hiện chưa đủ mảnh để ghép"});
        layOut();
        struct Area {
            std::string_view page;
            Point from, to;
        };
        std::vector<Area> areas;
        for (const std::string_view page :
             {LabelTipParam::page, FightPowerChangeParam::page, AddProTripParam::page, FateTripParam::page,
              LabelCenterTipParam::page}) {
            const bool isCentred = page == LabelCenterTipParam::page;
            const auto list = widget(fmt::format("{}/{}", page, isCentred ? "Root" : "ItemParent"));
            areas.push_back({page, list->onScreen(), list->onScreen(list->size())});
            // A list without height would mean that its news never showed, and the comparison
            // below would prove little.
            EXPECT_GT(list->size().y, 0) << page;
            EXPECT_GE(areas.back().from.x, 0) << page;
            EXPECT_GE(areas.back().from.y, 0) << page;
        }
        // Two rectangles are apart if one ends where or before the other begins, on either axis.
        for (const auto& one : areas)
            for (const auto& other : areas)
                EXPECT_TRUE(one.page == other.page || one.to.x <= other.from.x || other.to.x <= one.from.x ||
                            one.to.y <= other.from.y || other.to.y <= one.from.y)
                    << one.page << " and " << other.page << " at " << width;
        // Lets the news fade before the next size, so old tips don't mix with new ones.
        app.advance(5);
    }
}

// Five lines and one more tip on top must not push the list beyond the upper edge, where y would
// be negative.
TEST_F(FloatingNewsTest, ALongTipStaysOnTheScreen) {
    Ui_Trip("Thiếu Pháo Hoa x5\nThiếu Bánh Chưng x12\nThiếu Câu Đối x3\nThiếu Lì Xì x40\nThiếu Mai Vàng x8");
    Ui_Trip("Không đủ Bạc");
    layOut();
    EXPECT_GE(widget("LabelTipPage/ItemParent")->onScreen().y, 0);
}
}  // namespace
