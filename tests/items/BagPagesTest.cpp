/*
 * Plays a client against a fake server to check the bag and the pages for using, choosing, selling
 * and collecting things. Tables and stacks are set up first, a touch on a page then sends a
 * request, and the test checks that request before it plays the server's reply. Item messages are
 * sent ahead of the answer to the request, because the pages show the gain when that answer
 * arrives. BagPagesTest builds its small world by hand, while the last two tests use the
 * PlayedFixture with a whole player.
 */
#include "core/data/UserData.h"
#include "core/ui/UIFramwork.h"
#include "core/util/GameTools.h"
#include "equipment/EquipPool.h"
#include "equipment/TreasurePool.h"
#include "heroes/CardPool.h"
#include "items/BaseGoodsPool.h"
#include "items/PageNames.h"
#include "items/SellParam.h"
#include "items/UseGoodOnekeyParam.h"
#include "standin/PlayedFixture.h"
#include "tables/ChallengeTables.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "toolkit/BoxCommonItem.h"

namespace {
constexpr int kPotion = 200, kVigor = 201, kFeast = 205, kBox = 311, kKey = 321, kStone = 102;

// Holds the goods and the award that most tests share. The last field of each goods record matches
// the order in which the bag lists them, so a cell index in a test follows from that field and not
// from the order of the stacks.
struct BagPagesTest : PageFixture {
    BagPagesTest() {
        use(tables::m_BaseGoodsSC,
            "200@,Thuốc@,1@,4@,Hồi@,99@,2@,@,0@,1@,10@,3|201@,Tinh@,1@,4@,Hồi@,99@,2@,@,0@,2@,10@,4|"
            "311@,Rương@,1@,5@,Chọn@,99@,2@,@,0@,5@,77@,1|321@,Chìa@,1@,2@,Mở@,99@,0@,@,0@,0@,0@,2|"
            "102@,Đá@,1@,2@,Mở@,99@,4@,Rút@,0@,0@,0@,5|205@,Tiệc@,1@,2@,Hồi@,99@,2@,@,0@,1@,50@,6");
        use(tables::m_AwardSC, "77@,3@,@,4;1102;1#4;1102;1#4;1103;1#2;321;5");
    }
    // Sends each stack in a kLoaded message of its own. Messages of this kind add to each other
    // within one login, so a second call keeps the stacks of the first.
    void hold(std::initializer_list<BaseGoodsPoolDT> stacks) {
        for (const auto& stack : stacks) game.say(SC_ItemInfo, kLoaded, 1, stack);
    }
    void set(int attribute, int value) {
        game.say(SC_UserAttr, 1, UserAttrMsg{{static_cast<std::uint8_t>(attribute)}, {value}});
    }
    // The arguments are packed in the order of the request. Choice 0 stands for goods that offer
    // nothing to choose.
    void expectUse(std::int64_t stack, int count, int choice = 0) {
        game.expect(CS_UseItem, stack, count, choice);
    }
    std::string cell(int index, std::string_view name) const {
        return fmt::format("GoodsBagPage/CardItemParent/{}/{}", index, name);
    }
};

// The stacks are told as potion, box, key, stone but are listed as box, key, potion, stone, after
// their last fields 1, 3, 2 and 5 in the table. Of the four, only the stone's record has a text in
// its eighth field, and it alone shows GoUrl.
TEST_F(BagPagesTest, TheBagSaysWhatEachThingIsGoodFor) {
    open("GoodsBagPage");
    EXPECT_TRUE(widget("GoodsBagPage/NoHave")->active());
    // The empty bag is checked first; the page is then opened again so that it is filled from the
    // new stacks.
    hold({{1, kPotion, 3}, {2, kBox, 1}, {3, kKey, 2}, {4, kStone, 9}});
    open("GoodsBagPage");
    EXPECT_FALSE(widget("GoodsBagPage/NoHave")->active());
    struct Shown {
        const char* name;
        bool isUsed, leadsOn;
    };
    int index = 0;
    for (const auto& [name, isUsed, leadsOn] :
         {Shown{"Rương", true, false}, {"Chìa", false, false}, {"Thuốc", true, false}, {"Đá", false, true}}) {
        EXPECT_NE(widget(cell(index, "Name"))->text().find(name), std::string::npos) << index;
        EXPECT_EQ(widget(cell(index, "Use"))->active(), isUsed) << name;
        EXPECT_EQ(widget(cell(index, "GoUrl"))->active(), leadsOn) << name;
        ++index;
    }
    touch(cell(3, "GoUrl"));
    EXPECT_EQ(tips(), std::vector<std::string>{"Chưa mở"});
}

// Energy may not pass 500, and a potion brings 10. At 495 not even one fits, as 505 would be too
// much. At 470 three fit, so the page offers 3 of the 5 by itself. A feast would lead to 520.
TEST_F(BagPagesTest, WhatIsUsedIsAskedOfTheServerAndItsGainIsShown) {
    hold({{1, kPotion, 5}, {2, kVigor, 1}, {3, kFeast, 1}});
    set(eUserAttr_Energy, 495);
    open("GoodsBagPage");
    touch(cell(0, "Use"));
    EXPECT_FALSE(isOpen("MutiOperatePage")) << "he can't hold that much energy";
    set(eUserAttr_Energy, 470);
    touch(cell(2, "Use"));  // nor what a feast brings
    touch(cell(0, "Use"));
    touch("MutiOperatePage/BtnConfirm");
    expectUse(1, 3);
    game.answer(CS_UseItem);
    EXPECT_FALSE(isOpen("GainAwardShowPage")) << "that brought nothing to be shown";

    // A single piece needs no question about the number, so the request goes out at the touch. The
    // stack is removed and the keys arrive before the answer, and the gain page must still find
    // them.
    touch(cell(1, "Use"));
    expectUse(2, 1);
    game.say(SC_ItemRemove, std::int64_t{2});
    game.say(SC_ItemInfo, kGained, 1, BaseGoodsPoolDT{{3}, {kKey}, {2}});
    game.answer(CS_UseItem);
    EXPECT_TRUE(isOpen("GainAwardShowPage"));
    EXPECT_NE(widget(cell(0, "Name"))->text().find("Chìa"), std::string::npos);
}

// The lock table ties chest 302 to key 321. Without a key the touch ends in a tip that names it;
// with seven chests and three keys the page offers the smaller number, 3.
TEST_F(BagPagesTest, OnlyAsManyChestsAreOfferedAsThereAreKeys) {
    constexpr int kChest = 302;
    use(tables::m_BaseGoodsSC,
        "302@,Rương@,1@,5@,@,99@,2@,@,0@,4@,77@,1|321@,Chìa@,1@,2@,Mở@,99@,0@,@,0@,0@,0@,2");
    use(tables::m_GoodsLockSC, "302@,321");
    hold({{1, kChest, 7}});
    open("GoodsBagPage");
    touch(cell(0, "Use"));
    EXPECT_EQ(tips(), std::vector<std::string>{"Cần Chìa để mở"});
    hold({{2, kKey, 3}});
    open("GoodsBagPage");
    touch(cell(0, "Use"));
    touch("MutiOperatePage/BtnConfirm");
    expectUse(1, 3);
}

TEST_F(BagPagesTest, OneThingIsTakenOutOfABox) {
    hold({{1, kBox, 7}});
    open("GoodsBagPage");
    touch(cell(0, "Use"));
    // Remembered so that the touch without a tick can be shown to send no request, apart from
    // giving its tip.
    const auto sent = game.timesHeard(CS_UseItem);
    touch("SelectAward/SucBtn");
    EXPECT_EQ(tips().size(), 1U) << "nothing is ticked";
    EXPECT_EQ(game.timesHeard(CS_UseItem), sent);

    // Ticking the second thing must clear the first. A look at the hero's page hides the choice
    // for a while, and the tick has to survive that. The request then carries 2, as places count
    // from one there.
    touch("SelectAward/GoodsItemParent/0/Case");
    touch("SelectAward/GoodsItemParent/1/Case");
    touch("SelectAward/GoodsItemParent/0/Icon");
    EXPECT_TRUE(isOpen("CardProperty"));
    EXPECT_FALSE(isOpen("SelectAward"));
    widget("CardProperty")->get<UIFramwork>()->f_Close();
    EXPECT_EQ(widget("SelectAward/GoodsItemParent/0/Case")->number("checked"), 0);
    // The number starts at 1, and +10 would make 11, so it stops at the seven boxes held.
    touch("SelectAward/Num/+10");
    touch("SelectAward/SucBtn");
    expectUse(1, 7, 2);
    // A refusal must keep the page, the number and the tick, so that a second touch sends the very
    // same request.
    game.answer(CS_UseItem, OR_Error_Default);
    EXPECT_TRUE(isOpen("SelectAward"));
    touch("SelectAward/SucBtn");
    expectUse(1, 7, 2);
    game.say(SC_ItemRemove, std::int64_t{1});
    app.advance(0.1);  // the page sees that no box is left before it hears what was in them
    // Seven boxes with five keys each make 35. They arrive when the box stack is already gone, so
    // the page must not close early and lose the gain.
    game.say(SC_ItemInfo, kGained, 1, BaseGoodsPoolDT{{2}, {kKey}, {35}});
    game.answer(CS_UseItem);
    EXPECT_FALSE(isOpen("SelectAward"));
    EXPECT_TRUE(isOpen("GainAwardShowPage"));
}

// One number is spread over two stacks. From 1, +10 stops at 3 + 5 = 8, and two steps down leave
// 6. The first request takes all 3 of stack 1; once it is answered, the second takes the remaining
// 3 from stack 2.
TEST_F(BagPagesTest, SeveralStacksAreUsedOneAfterTheOther) {
    hold({{1, kStone, 3}, {2, kStone, 5}});
    open(UseGoodOnekeyParam{kStone});
    touch("UseGoodOnekeyPage/UseNum/+10");
    touch("UseGoodOnekeyPage/UseNum/−1");
    touch("UseGoodOnekeyPage/UseNum/−1");
    touch("UseGoodOnekeyPage/BtnUse");
    expectUse(1, 3);
    game.say(SC_ItemRemove, std::int64_t{1});
    game.answer(CS_UseItem);
    expectUse(2, 3);
    game.answer(CS_UseItem);
    EXPECT_FALSE(isOpen("UseGoodOnekeyPage"));

    // The number starts at 1 again. An error code ends the use, and the page closes in favour of a
    // popup that tells of it.
    open(UseGoodOnekeyParam{kStone});
    touch("UseGoodOnekeyPage/BtnUse");
    expectUse(2, 1);
    game.answer(CS_UseItem, 42);
    EXPECT_FALSE(isOpen("UseGoodOnekeyPage"));
    EXPECT_TRUE(isOpen("PopupMenuPage")) << "he reads that it failed";
}

// The most that can be used is the room below 500 divided by 10, rounded down, and no more than
// the nine held. Energy 470 gives 3, 491 gives 0 because one potion would make 501, and 10 would
// allow 49 but stops at 9. A tip is due in the first two cases only.
TEST_F(BagPagesTest, NoPotionIsWasted) {
    hold({{1, kPotion, 9}});
    struct Case {
        int energy, most;
    };
    for (const auto& [energy, most] : {Case{470, 3}, {491, 0}, {10, 9}}) {
        set(eUserAttr_Energy, energy);
        const auto told = tips().size();
        open(UseGoodOnekeyParam{kPotion});
        touch("UseGoodOnekeyPage/UseNum/+10");
        EXPECT_EQ(widget("UseGoodOnekeyPage/UseNum")->number("value"), most);
        EXPECT_EQ(tips().size() > told, most < 9) << "he reads why there can't be more";
        app.advance(5);
    }
}

// The text of an award comes from a template chosen by its type, with the two parameters put in.
// Type 5 with 3 and 7 gives "Hạng 3, 7 vạn". For type 2 the parameter 9 is the id of a rebel
// record, which leads to card 1102 and so to the hero's name.
TEST_F(BagPagesTest, AwardsAreTakenFromTheCentre) {
    use(tables::m_AwardCentreSC,
        "1@,Đấu Trường@,Hạng 【x】@,|5@,Sát Thương@,Hạng 【x】, 【x1】 vạn@,|2@,Phản Quân@,【x】 đã bại@,");
    use(tables::m_RebelArmyDeploySC, "9@,1@,1;1;1;1;1102;1");
    use(tables::m_CardSC, "1102@,Hạ Hầu Đôn@,2@,3");
    use(tables::m_TranslateLanguageSC, "965@,rebel@,Vô song @,");
    const auto tell = [&](int id, int type, int first, int second, int keys) {
        AwardPoolDT award{.iId = {id},
                          .m_CenterAwardType = {static_cast<std::uint8_t>(type)},
                          .m_Param{{{first}, {second}}},
                          .m_Goods{}};
        // The goods lie in the second slot, yet the page must show them at index 0, so an empty
        // slot may not take up a cell. With no keys the type is 0 too, and the award is a mere
        // notice.
        award.m_Goods[1] = {{keys ? u8{2} : u8{0}}, {kKey}, {keys}};
        game.say(SC_AwardCenter, award);
    };
    tell(1, 5, 3, 7, 4);
    tell(2, 2, 9, 4, 0);
    open("Award");
    EXPECT_EQ(widget("Award/Info/Desc")->text(), "Hạng 3, 7 vạn");
    EXPECT_EQ(widget("Award/Info/AwardGoods/0/Icon")->text("count"), "4");
    touch("Award/AwardParent/1/Name");
    EXPECT_NE(widget("Award/Info/Desc")->text().find("Vô song Hạ Hầu Đôn"), std::string::npos);

    // The award is removed before the answer comes, and no item message is sent at all. What the
    // gain page shows must therefore be known from the award itself.
    const auto take = [&](std::int64_t id) {
        touch("Award/Get");
        game.expect(CS_AwardCenterRecv, id);
        game.say(SC_AwardCenterRemove, id);
        app.advance(0.1);
        game.answer(CS_AwardCenterRecv);
    };
    // Award 2 is still the selected one from the touch above. After it is gone, the page has to
    // select award 1 by itself, since Get is touched again without another choice.
    take(2);
    EXPECT_FALSE(isOpen("GainAwardShowPage")) << "it was only a notice";
    take(1);
    EXPECT_TRUE(isOpen("GainAwardShowPage"));
    EXPECT_FALSE(isOpen("Award")) << "nothing is left";
}

// Exactly one of the three widgets may be active in each state. The page asks for the state
// through a function, which holds its own copy, so it stays valid after the loop moves on. Just
// the chest that can be opened is touched, hence one callback.
TEST_F(BagPagesTest, AChestTellsWhatIsInItAndWhetherItOpens) {
    int opened = 0;
    for (const auto state :
         {EM_AwardGetState::Lock, EM_AwardGetState::CanGet, EM_AwardGetState::AlreadyGet}) {
        open(BoxGetSubPageParam{
            EM_BoxType::Chapter, [=] { return state; }, "15", 77, {this, [&] { ++opened; }}});
        EXPECT_EQ(widget("BoxGetSubPage/LockBtn")->active(), state == EM_AwardGetState::Lock);
        EXPECT_EQ(widget("BoxGetSubPage/GetTip")->active(), state == EM_AwardGetState::AlreadyGet);
        EXPECT_EQ(widget("BoxGetSubPage/GetBtn")->active(), state == EM_AwardGetState::CanGet);
        if (state == EM_AwardGetState::CanGet) touch("BoxGetSubPage/GetBtn");
    }
    EXPECT_EQ(opened, 1);
    EXPECT_TRUE(widget("BoxGetSubPage/CommonItemGrid/2"));
}

TEST_F(BagPagesTest, WhatIsSoldHasItsPrice) {
    // Starts at -1 so that a sale of 0 pieces could be told from no sale at all.
    int sold = -1;
    open(SellParam{
        {EM_ResourceType::Good, kKey, 0}, [] { return 7; }, eUserAttr_GodSoul, 20, {this, [&](int count) {
                                                                                        sold = count;
                                                                                    }}});
    const auto price = [&] { return widget("SellPage/LabelPrice")->text(); };
    EXPECT_EQ(price(), "20");
    // From 1, +10 stops at the seven held: 7 times 20 makes 140, and a tip explains the stop.
    // Going down to 6 gives no further tip. Then -10 stops at 0, where confirming must not call
    // the callback, and +1 allows a sale again.
    touch("SellPage/InputBuyCount/+10");
    EXPECT_EQ(price(), "140");
    EXPECT_EQ(tips().size(), 1U);
    touch("SellPage/InputBuyCount/−1");
    EXPECT_EQ(tips().size(), 1U);
    touch("SellPage/InputBuyCount/−10");
    touch("SellPage/BtnConfirmBuy");
    EXPECT_EQ(sold, -1) << "that is none";
    touch("SellPage/InputBuyCount/+1");
    touch("SellPage/BtnConfirmBuy");
    EXPECT_EQ(sold, 1);
}

TEST_F(PlayedFixture, TheBagLeadsToWhatIsWorn) {
    // He has taken off what he has had longest.
    for (const auto id : {std::int64_t{DataPool::m_EquipPool->f_GetAll().front()->iId},
                          std::int64_t{DataPool::m_TreasurePool->f_GetAll().front()->iId}})
        for (auto& place : (*player)[kLineup])
            for (auto& worn : place.m_aEqupId)
                if (worn == id) worn = 0;
    tellGifts();
    constexpr std::pair<int, std::string_view> kWays[]{{258, "EquipManage"}, {259, "TreasureManage"}};
    for (const auto& [caption, page] : kWays) {
        open(UIPageName::GoodsBagPage);
        // The row depends on what the player owns, so it is found by comparing the caption with
        // each record's szURL. It may lie outside the visible part of the list, hence the
        // scrolling before the touch.
        const auto& goods = DataPool::m_BaseGoodsPool->f_GetAll();
        const auto leads = std::ranges::find(goods, GameTools::f_GetTransLanguage(caption),
                                             [](const auto* stack) { return stack->m_BaseGoodsDT()->szURL; });
        ASSERT_NE(leads, goods.end()) << page;
        const auto index = static_cast<int>(leads - goods.begin());
        widget("GoodsBagPage/CardItemParent")->scrollTo(index);
        touch(fmt::format("GoodsBagPage/CardItemParent/{}/GoUrl", index));
        EXPECT_NE(widget(fmt::format("{}/FitOut", page))->text(), "");
        f_ClosePage(page);
    }
}

// A thousand cards are compared by number, once after they are given and once after a lost
// connection. The second check would catch both cards lost on the way and old ones counted twice.
// The comparison works on a signed and an unsigned number without converting either.
TEST_F(PlayedFixture, HoweverMuchHeOwnsHeComesBackToAllOfIt) {
    constexpr int kSoldier = 1119, kMany = 1000;
    player->give(EM_ResourceType::Card, kSoldier, kMany);
    const auto hasAll = [this] {
        return std::cmp_equal(DataPool::m_CardPool->f_Count(), (*player)[kHeroes].size());
    };
    tellGifts();
    EXPECT_TRUE(hasAll());
    game.hangUp();
    comeBack();
    EXPECT_TRUE(hasAll());
}
}  // namespace
