#include "boot/PlayFixture.h"
#include "core/Messages.h"
#include "core/net/SocketCommand.h"
#include "core/ui/UIMessageDef.h"
#include "framework/util/BaseTools.h"

namespace {
// Each event by real touches, from its door on the main menu.
struct PlayedEventsTest : PlayFixture {
    void play() {
        servers->set("level=70");
        logIn("minh");
        ASSERT_TRUE(choosesRole());
        touch("CreateRolePage/BtnBeginGame");
        ASSERT_TRUE(until([] { return isOpen("MainMenu") && !isOpen("LoadingPage"); }));
    }
    void enter(std::string_view door, std::string_view page) {
        f_ClosePage("LevelGiftPage");  // which opens by itself
        touch(fmt::format("MainMenu/{}", door));
        ASSERT_TRUE(until([=] { return isOpen(page) && !isOpen("WaitTipPage"); }));
    }
};

TEST_F(PlayedEventsTest, ALostConnectionEndsADrawAndTheNextOneWorks) {
    play();
    const struct {
        const char *door, *page, *button, *next, *back;
        int command;
    } events[] = {
        {"TurntableBtn", "TurntablePage", "BtnBuyOne", "BtnBuyTen", "BtnClose", CS_TurntableLottery},
        {"SevenStar", "SevenStarPage", "Lottery", "Lottery", "MaskBg", CS_SevenStarLightLottery},
        {"LimitGodBtn", "LimitGodEquipActPage", "BtnBuyOne", "BtnBuyTen", "BackBtn", CS_GodDressBuy},
        {"ValentinesDay", "ValentinesDayPage", "PresentOne", "PresentTen", "CloseBtn", CS_ValentineSendRose},
        {"BtnRankGift", "RankGiftPage", "GridContentParent/0/BtnBuy", "GridContentParent/0/BtnBuy",
         "BtnBlack", CS_RankGift},
        {"BtnTimeDiscount", "TimeDiscountPage", "Items/0/BtnBuy", "Items/1/BtnBuy", "BtnReturn",
         CS_DiscountProp},
    };
    for (const auto& [door, page, button, next, back, command] : events) {
        SCOPED_TRACE(page);
        enter(door, page);
        servers->set(fmt::format("lose={}", command));
        touch(fmt::format("{}/{}", page, button));
        EXPECT_TRUE(until([=, this] { return servers->asked(command) == 1; }));
        servers->set("lose=0");
        bool isBack = false;  // and the page has asked what is so now
        Target listener;
        uiMessages().f_AddListener(std::string(UIMessageDef::UI_STARTGAME),
                                   {&listener, [&](const Value&) { isBack = true; }});
        EXPECT_TRUE(until([&] { return isBack && !isOpen("WaitTipPage"); }));
        EXPECT_FALSE(isOpen("GainAwardShowPage"));
        touch(fmt::format("{}/{}", page, next));
        ASSERT_TRUE(until([] { return isOpen("GainAwardShowPage"); }));
        EXPECT_EQ(servers->asked(command), 2);
        f_ClosePage("GainAwardShowPage");
        touch(fmt::format("{}/{}", page, back));
        ASSERT_TRUE(isOpen("MainMenu"));
    }
}

TEST_F(PlayedEventsTest, AnEventEndsWhileItsPageIsOpen) {
    play();
    enter("ValentinesDay", "ValentinesDayPage");
    servers->set(fmt::format("later={}", 3 * BaseTools::kDay));
    EXPECT_TRUE(until([] { return !isOpen("ValentinesDayPage"); }));
    EXPECT_TRUE(reads("Hoạt động đã kết thúc"));
    EXPECT_TRUE(until([] { return !widget("MainMenu/ValentinesDay")->active(); }));
    EXPECT_TRUE(isOpen("MainMenu"));
}
}  // namespace
