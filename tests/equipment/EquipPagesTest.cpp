/*
 * Touches the pages for equipment and treasures as a player would and compares three things: what
 * a page promises, what the small server answers and what the pools hold afterwards. A test gives
 * or takes goods on the server's side, calls tellGifts() so that the game learns of it, opens a
 * page and touches it. answer() then lets the waiting message be dealt with, while hear(), lose()
 * and hangUp() leave the page without a proper answer. Since widgets change with each answer,
 * promises, costs and counts are read before the touch they belong to.
 */
#include "core/Messages.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/ui/UITexts.h"
#include "engine/Text.h"
#include "equipment/AwakenEquipPool.h"
#include "equipment/EquipManageParam.h"
#include "equipment/EquipTools.h"
#include "equipment/TransmigrationTreasure.h"
#include "equipment/TreasureManageParam.h"
#include "heroes/CardBox.h"
#include "heroes/CardPool.h"
#include "heroes/LineUpParams.h"
#include "items/BaseGoodsPool.h"
#include "items/SelectAwardParam.h"
#include "standin/PlayedFixture.h"
#include "tables/EquipTables.h"
#include "tables/HeroTables.h"
#include "toolkit/GetWayPageParam.h"
#include "tools/Touch.h"
#include "ui/PageNames.h"

namespace {
using enum EM_ResourceType;
constexpr int kStone = 101;

// Pieces are made better by touches, and the small servers follow.
struct EquipPagesTest : PlayedFixture {
    // Bound once, when the fixture is built, so the pools must be filled by then. The other
    // members start from this first place in the team.
    const TeamPoolDT& place = *DataPool::m_TeamPool->f_GetAll().front();

    // Looks the piece up anew on each call, so the caller sees what is worn now. Something must be
    // worn, for the result is dereferenced unchecked; a test that takes the sword off keeps its id
    // and asks the pool itself.
    const EquipPoolDT& sword() const { return *place.f_GetEquipPoolDT(eEquipPart_Weapon); }
    const TreasurePoolDT& seal() const { return *place.f_GetTreasurePoolDT(eEquipPare_MagicLeft); }
    void openSword(EquipManageTab tab) { open(EquipManageParam{sword(), tab, &place}); }
    void openSeal(TreasureManageTab tab) { open(TreasureManageParam{seal(), tab, &place}); }
    int money() const { return DataPool::m_UserData->f_GetProperty(eUserAttr_Money); }
    int stones() const { return DataPool::m_BaseGoodsPool->f_GetHaveNumByTemplate(kStone); }
    // Presses the middle of the widget and keeps the finger there while time runs. The layout
    // comes first because the size and the place on the screen are taken from it, and the release
    // is at the same point, so this is never a drag.
    void hold(std::string_view stone, double seconds) {
        layOut();
        const auto size = widget(stone)->size();
        const auto at = widget(stone)->onScreen({size.x / 2, size.y / 2});
        app.press(at);
        app.advance(seconds);
        app.release(at);
    }
};

TEST_F(EquipPagesTest, StrengtheningCostsAndBringsWhatThePageSays) {
    openSword(EquipManageTab::Inten);
    // The cost counts from the level the sword has now, so it is asked for before the touch;
    // afterwards the same call would give the price of the next level.
    const int level = sword().m_lvIntensify, before = money(), cost = f_GetEquipIntenCon(sword(), 1);
    const auto promised = widget("EquipManage/Intensify/Steps/1")->text("next");
    touch("EquipManage/Intensify_Butten");
    ASSERT_EQ(answer(CS_EquipIntensifyOneKey), OR_Succeed);
    EXPECT_EQ(sword().m_lvIntensify, level + 1);
    EXPECT_EQ(money(), before - cost);
    EXPECT_EQ(promised, dotted(f_GetEquipPro(sword())));
    EXPECT_EQ(widget("EquipManage/Intensify/Steps/1")->text("value"), promised);

    touch("EquipManage/Intensify_Butten5");
    ASSERT_EQ(answer(CS_EquipIntensifyOneKey), OR_Succeed);
    // One level from the first button and five from this one.
    EXPECT_EQ(sword().m_lvIntensify, level + 6);

    // Without money the button must lead to where money is found, and no message may leave: the
    // count of those heard stays as it was.
    player->pay(eUserAttr_Money, player->money(eUserAttr_Money));
    tellGifts();
    const auto sent = game.timesHeard(CS_EquipIntensifyOneKey);
    touch("EquipManage/Intensify_Butten");
    EXPECT_TRUE(isOpen("GetWayPage"));
    EXPECT_EQ(game.timesHeard(CS_EquipIntensifyOneKey), sent);
}

TEST_F(EquipPagesTest, EachQuickTouchMakesItStronger) {
    constexpr int kTouches = 5;
    openSword(EquipManageTab::Inten);
    app.advance(1);
    layOut();
    // Found once for all the touches, so the button has to stay where it is while the page shows
    // each new level. A touch that got lost would leave no message, and its answer would not be a
    // success.
    const auto finger = f_GetCentre(*widget("EquipManage/Intensify_Butten"));
    for (int touch = 0; touch < kTouches; ++touch) {
        app.press(finger, true);
        app.release(finger);
        EXPECT_EQ(answer(CS_EquipIntensifyOneKey), OR_Succeed) << touch;
    }
}

TEST_F(EquipPagesTest, CloseToTheLimitFewerLevelsAreOfferedAndPaidFor) {
    // Three levels below the limit the button for five can offer only three. Both the price on the
    // page and the payment are checked against three, and with nothing left to gain the button
    // goes away.
    const int limit = f_GetEquipIntenMax();
    (*player)[kEquips].find(sword().iId)->m_lvIntensify = limit - 3;
    tellGifts();
    openSword(EquipManageTab::Inten);
    const int before = money(), cost = f_GetEquipIntenCon(sword(), 3);
    EXPECT_EQ(widget("EquipManage/Intensify_Consume5")->text(), f_CountToChineseStr(cost));
    touch("EquipManage/Intensify_Butten5");
    ASSERT_EQ(answer(CS_EquipIntensifyOneKey), OR_Succeed);
    // Both bounds are open to one side: more levels or a lower price than announced are fine,
    // fewer levels or a higher price are not.
    EXPECT_GE(sword().m_lvIntensify, limit);
    EXPECT_GE(money(), before - cost);
    EXPECT_FALSE(widget("EquipManage/Intensify_Butten5")->shown());
}

TEST_F(EquipPagesTest, StonesGoInWhileTheyAreHeldAndAreSentOnce) {
    player->give(Good, kStone, 500);
    tellGifts();
    openSword(EquipManageTab::Refine);
    const int before = stones(), exp = sword().m_iexpRefine;
    // Half a second is one stone. The page counts it off at once, while the message waits until
    // the finger has been away for a while, so that stones given in a row go out together.
    hold("EquipManage/Refine/Refine_Prop1", 0.5);
    EXPECT_EQ(widget("EquipManage/Refine/Refine_Prop1")->text("count"), std::to_string(before - 1));
    EXPECT_EQ(game.timesHeard(CS_EquipRefine), 0U) << "he may go on";
    app.advance(1.6);
    ASSERT_EQ(answer(CS_EquipRefine), OR_Succeed);
    EXPECT_EQ(stones(), before - 1);
    EXPECT_EQ(sword().m_iexpRefine, exp + 10);

    // The second hold is long enough for the stones to run. Closing the page must send them
    // without the usual wait, for nobody would be left to do it later.
    hold("EquipManage/Refine/Refine_Prop1", 2.5);
    touch("EquipManage/Btn_Back");
    ASSERT_EQ(answer(CS_EquipRefine), OR_Succeed) << "closing loses nothing";
    // One stone went in before, so fewer than before - 12 means that this hold took at least
    // twelve.
    EXPECT_LT(stones(), before - 12) << "ten in a second, once they run";
}

TEST_F(EquipPagesTest, SeveralLevelsOfRefiningAreReachedAtOnce) {
    player->give(Good, kStone, 500);
    tellGifts();
    openSword(EquipManageTab::Refine);
    const int level = sword().m_lvRefine;
    touch("EquipManage/OneKeyRefine");
    touch("OneKeyEquipRefine/SucBtn");
    EXPECT_EQ(game.timesHeard(CS_EquipRefineOnekey), 0U) << "he hasn't chosen a level";
    // Each touch raises the wanted level by one, so the piece must gain at least two from a single
    // message.
    touch("OneKeyEquipRefine/RefineNum/+1");
    touch("OneKeyEquipRefine/RefineNum/+1");
    touch("OneKeyEquipRefine/SucBtn");
    ASSERT_EQ(answer(CS_EquipRefineOnekey), OR_Succeed);
    EXPECT_GE(sword().m_lvRefine, level + 2);
    EXPECT_EQ(widget("EquipManage/Refine/Steps/0")->text("value"), std::to_string(sword().m_lvRefine));
}

TEST_F(EquipPagesTest, ARefusedRefiningShowsWhatIsTrueAgain) {
    openSword(EquipManageTab::Refine);
    const int before = stones();
    hold("EquipManage/Refine/Refine_Prop1", 0.1);
    app.advance(1.6);
    // hear() takes the message without carrying it out, and the test picks the refusal itself. The
    // page has already counted the stone off and must go back to the number in the pool.
    game.hear(CS_EquipRefine);
    game.answer(CS_EquipRefine, eOR_ItemError);
    EXPECT_EQ(widget("EquipManage/Refine/Refine_Prop1")->text("count"), std::to_string(before));
}

TEST_F(EquipPagesTest, StarsAreTriedForOneAtATimeUntilThereIsOneOrAnAnswerIsLost) {
    // A star may take very many tries, and each one is paid for, so money must not be what ends
    // them.
    player->give(Money, eUserAttr_Money, 1'000'000'000);
    tellGifts();
    openSword(EquipManageTab::UpStar);
    const int stars = sword().m_sstars;
    touch("EquipManage/UpStar_BtnAuto");
    app.advance(3);
    EXPECT_EQ(game.timesHeard(CS_EquipStarsup), 1U) << "without an answer none follows";
    int tries = 0;
    // Each round answers one try and leaves the page 0.3 seconds to send the next. The bound of
    // 2000 ends the test should no star ever come.
    for (; sword().m_sstars == stars && tries < 2000; ++tries, app.advance(0.3))
        ASSERT_EQ(answer(CS_EquipStarsup), OR_Succeed);
    EXPECT_EQ(sword().m_sstars, stars + 1);
    // With the star reached no further try may follow by itself.
    auto sent = game.timesHeard(CS_EquipStarsup);
    app.advance(1);
    EXPECT_EQ(game.timesHeard(CS_EquipStarsup), sent);

    // The first touch starts the tries and the second stops them. The one already sent is still
    // answered, hence exactly one more than before.
    touch("EquipManage/UpStar_BtnAuto");
    touch("EquipManage/UpStar_BtnAuto");
    ASSERT_EQ(answer(CS_EquipStarsup), OR_Succeed);
    app.advance(1);
    EXPECT_EQ(game.timesHeard(CS_EquipStarsup), ++sent) << "he stops it while a try is on its way";

    touch("EquipManage/UpStar_BtnAuto");
    game.hear(CS_EquipStarsup);
    game.answer(CS_EquipStarsup, eOR_Money);
    app.advance(1);
    // sent already includes the stopped try. The refused one and the one that follows it make two
    // more.
    EXPECT_EQ(game.timesHeard(CS_EquipStarsup), sent + 2) << "a refusal doesn't end it";
    // The last try is without an answer when the line breaks. Sending it again could cost the
    // player twice, so the count must stay the same after he is back.
    game.hangUp();
    comeBack();
    app.advance(1);
    EXPECT_EQ(game.timesHeard(CS_EquipStarsup), sent + 2) << "it may have been paid";
}

TEST_F(EquipPagesTest, APaymentIsChosenByItsPicture) {
    openSword(EquipManageTab::UpStar);
    // An icon elsewhere may open the details of a thing; here it has to tick the payment it
    // belongs to.
    touch("EquipManage/FragmentUp/Icon");
    EXPECT_TRUE(widget("EquipManage/FragmentUp")->isOn("checked"));
    EXPECT_FALSE(isOpen("ResourceCommonItemDetailPage"));
}

TEST_F(EquipPagesTest, APieceIsTakenOffAndAnotherPutOn) {
    // Kept as a number, since sword() can't be called while the place is empty.
    const auto worn = sword().iId;
    open(UIPageName::MainMenu);
    openSword(EquipManageTab::Intro);
    touch("EquipManage/Down");
    ASSERT_EQ(answer(CS_FormationChangeEquip), OR_Succeed);
    app.advance(0.5);
    EXPECT_TRUE(isOpen("FightPowerChallengePage")) << "he reads what that costs him";
    EXPECT_FALSE(place.f_GetEquipPoolDT(eEquipPart_Weapon));
    EXPECT_FALSE(isOpen("EquipManage"));

    open(SelectEquipParam{place.iId, eEquipPart_Weapon});
    touch("SelectEquipPage/EquipItemParent/0/BtnEquip");
    ASSERT_EQ(answer(CS_FormationChangeEquip), OR_Succeed);
    EXPECT_EQ(sword().iId, worn) << "the best comes first";
    EXPECT_FALSE(isOpen("SelectEquipPage"));
}

TEST_F(EquipPagesTest, ADotInTheBagLeadsToWhereThePieceIsStrengthened) {
    open("EquipBagPage");
    const std::string first = "EquipBagPage/CardItemParent/0";
    // Without a dot on the first piece the rest would prove nothing, so the test ends here in that
    // case.
    ASSERT_TRUE(widget(first)->isOn("dot"));
    touch(first);
    EXPECT_TRUE(widget("EquipManage/Btn_Intensify")->isOn("dot"));
}

TEST_F(EquipPagesTest, WhoSoughtFragmentsComesBackToThem) {
    for (const auto& [bag, sought] :
         {std::pair{"CardBagPage", CardFragment}, {"EquipBagPage", EquipFragment}}) {
        // The bag reads from this shared value what the player was looking for, and must open with
        // the list of fragments in front.
        RuntimeValues::mGetWayToBattleParam.m_GetWayResourceType = static_cast<int>(sought);
        open(bag);
        EXPECT_TRUE(widget(fmt::format("{}/FragmentDragObj", bag))->active()) << bag;
    }
    // The value outlives the test, and a bag opened by a later one would start with the fragments
    // too.
    RuntimeValues::mGetWayToBattleParam = {};
}

TEST_F(EquipPagesTest, AShopOpensWhereItHasWhatThePlayerLooksFor) {
    constexpr int kBow = 3034;  // is sold in fragments
    // The same bow is sought twice, first as a fragment, whose id is 1000 higher (4034), then as
    // the whole piece (3034). Both must lead to the same tab of the shop.
    for (const auto& sought : {GetWayPageParam{EquipFragment, kBow + 1000}, {Equip, kBow}}) {
        open(sought);
        for (int way = 0; !isOpen("ShopMutiCommonPage"); ++way) {
            const auto cell = fmt::format("GetWayPage/ItemParent/{}", way);
            // The shop is known by the name in its cell, so its place among the ways doesn't
            // matter. The loop ends when the touch has opened it.
            if (widget(cell + "/Name")->text() == "Tiệm Uy Danh") touch(cell + "/SprGoto");
        }
        EXPECT_TRUE(widget("ShopMutiCommonPage/BtnPurpleEquip")->isOn("checked"));
        // Both pages are closed again, so that the second round starts like the first and doesn't
        // find the shop already open.
        touch("ShopMutiCommonPage/BtnReturn");
        touch("GetWayPage/BtnClose");
    }
}

TEST_F(EquipPagesTest, TreasuresAreFedWithWhatThePageShows) {
    constexpr int kGoldenBead = 5002;
    player->give(Treasure, kGoldenBead, 4);
    tellGifts();
    openSeal(TreasureManageTab::Inten);
    // One treasure is chosen by hand, which closes the selection, and the automatic choice fills
    // up the rest. Together four are eaten, as the count below shows.
    touch("TreasureManage/Food1");
    touch("TreasureManage/DogFoodParent/0/Exp");
    EXPECT_FALSE(widget("TreasureManage/UpSelection")->active());
    touch("TreasureManage/Intensify_AutoAdd");
    const auto promised = widget("TreasureManage/Intensify/Steps/0")->text("next");
    // Adds up the numbers and not the entries, since one entry may stand for several copies.
    const auto count = [] {
        int sum = 0;
        for (const auto* own : DataPool::m_TreasurePool->f_GetAll()) sum += own->m_iNum;
        return sum;
    };
    const int before = money(), had = count();
    // The text is kept until the payment is known; what was really paid is then written in the
    // same way and compared.
    const auto cost = widget("TreasureManage/Intensify_Consume")->text();
    touch("TreasureManage/Intensify_Butten");
    ASSERT_EQ(answer(CS_TreasureIntensify), OR_Succeed);
    EXPECT_EQ(std::to_string(seal().m_lvIntensify), promised);
    EXPECT_EQ(cost, f_CountToChineseStr(before - money()));
    EXPECT_EQ(count(), had - 4);

    const int level = seal().m_lvRefine;
    openSeal(TreasureManageTab::Refine);
    touch("TreasureManage/Refine_BtnRefine");
    ASSERT_EQ(answer(CS_TreasureRefine), OR_Succeed);
    EXPECT_EQ(seal().m_lvRefine, level + 1);
}

TEST_F(EquipPagesTest, WhatHasGoneIntoTheFurnaceUnheardIsGone) {
    constexpr int kSeal = 5020;
    player->give(Treasure, kSeal, 1);
    tellGifts();
    open("TransmigrationTreasurePage");
    touch("TransmigrationTreasurePage/BtnChange");
    const auto inside = widget("TransmigrationTreasurePage/BtnTreasSprite");
    EXPECT_NE(inside->text("sprite"), "");
    touch("TransmigrationTreasurePage/BtnChangeTreas");
    // The message is sent, but its answer never arrives. After the return the furnace must be
    // empty and its button grey, for what was inside can't be offered a second time.
    lose(CS_TreasureTransmigration);
    comeBack();
    app.advance(0.1);
    EXPECT_EQ(inside->text("sprite"), "");
    EXPECT_TRUE(widget("TransmigrationTreasurePage/BtnChangeTreas")->isOn("grey"));
}

// As the server will give it to him.
TEST_F(EquipPagesTest, WhatABoxOffersIsShownAsThePlayerWouldGetIt) {
    constexpr int kEquipBox = 314, kTreasureBox = 316;
    // Gives the player a box, opens the choice it offers and touches the first picture. Returns
    // the first two lines of the introduction as one text, such as "1, " and the starting value,
    // so that level and property are compared together.
    const auto firstOf = [this](int box, const std::string& page) {
        player->give(Good, box, 1);
        tellGifts();
        // The page wants the id of the player's own entry, not that of the kind of box, so the
        // pool is asked for it after tellGifts().
        open(SelectAwardParam{
            DataPool::m_BaseGoodsPool->f_GetAllFor(&BaseGoodsPoolDT::m_iTempleteId, box).front()->iId});
        touch("SelectAward/GoodsItemParent/0/Icon");
        EXPECT_TRUE(widget(page + "/Introduce")->active());
        return widget(page + "/Introduce/Pros/0")->text("value") + ", " +
               widget(page + "/Introduce/Pros/1")->text("value");
    };
    // A row of the table, which hides the member sword() here: the piece in the box isn't owned
    // yet, so its values can only come from the table.
    const auto sword = tables::m_EquipSC.f_GetSC(3030);
    EXPECT_EQ(firstOf(kEquipBox, "EquipManage"), "1, " + dotted(sword->iStartPro));
    const auto book = tables::m_TreasureSC.f_GetSC(5020);
    EXPECT_EQ(firstOf(kTreasureBox, "TreasureManage"), "1, " + dotted(book->aInten[0].iStartPro));
}

TEST_F(EquipPagesTest, TheNextMasterIsThatOfBothTreasures) {
    auto treasures = (*player)[kTreasures];
    // One treasure is far ahead at 31 and the other stays at 1. Were only the shown one counted,
    // its page would name a later master than the page of masters, which looks at both.
    treasures.find(seal().iId)->m_lvIntensify = 31;
    // The ids of what is worn start at 0 and the parts at 1, hence the - 1.
    treasures.find(place.m_aEqupId[eEquipPare_MagicRight - 1])->m_lvIntensify = 1;
    tellGifts();
    openSeal(TreasureManageTab::Intro);
    const auto next = widget("TreasureManage/ProTab_Master2")->text();
    open(StrengthenMasterParam{place.iId});
    touch("StrengthenMasterPage/BtnTreasureIntensify");
    const auto name = widget("StrengthenMasterPage/MasterNext/LabelLevel")->text();
    EXPECT_NE(next.find(name), std::string::npos) << next << " is " << name;
}

TEST_F(EquipPagesTest, TheFurnaceTakesCopiesAndGivesAFragment) {
    player->give(Treasure, 5020, 2);
    tellGifts();
    open("TransmigrationTreasurePage");
    const int offer = tables::m_TransmigrationTreasureSC.f_GetAll().begin()->iId;
    const auto has = [&] { return f_GetGoodNum(TreasureFragment, offer); };
    const int before = has();
    // The furnace is still empty, so this touch must send nothing.
    touch("TransmigrationTreasurePage/BtnChangeTreas");
    EXPECT_EQ(game.timesHeard(CS_TreasureTransmigration), 0U);
    touch("TransmigrationTreasurePage/BtnTreasSprite");
    touch("TransmigrationTreasurePage/TreasSelectItemParent/0/Num");
    touch("TransmigrationTreasurePage/BtnChangeTreas");
    ASSERT_EQ(answer(CS_TreasureTransmigration), OR_Succeed);
    EXPECT_EQ(has(), before + 1);

    // The page with the award lies on top after the exchange and would take the next touches.
    f_ClosePage("GainAwardShowPage");
    player->give(Treasure, 5020, 2);
    tellGifts();
    const int cost = tables::m_TransmigrationTreasureSC.f_GetAll().begin()->iCost;
    // Leaves exactly as many spare copies as one exchange costs: of 5 with a cost of 2, for
    // example, 3 are taken away. Once those have gone in nothing can fill the furnace again, and
    // the sprite must be empty. The pool is asked after tellGifts(), or the two new copies would
    // be missing from the sum.
    player->pay(Treasure, 5020, static_cast<int>(DataPool::m_TreasurePool->f_GetSpare(5020).size()) - cost);
    tellGifts();
    touch("TransmigrationTreasurePage/BtnTreasSprite");
    touch("TransmigrationTreasurePage/TreasSelectItemParent/0/Num");
    const auto shown = [this] { return widget("TransmigrationTreasurePage/BtnTreasSprite")->text("sprite"); };
    EXPECT_NE(shown(), "");
    touch("TransmigrationTreasurePage/BtnChangeTreas");
    // The server has done its part and only the answer is lost, so the page has to learn from the
    // state after the return what became of the copies.
    lose(CS_TreasureTransmigration);
    comeBack();
    app.advance(1);
    EXPECT_EQ(shown(), "") << "it has gone in, whoever has heard that";
}

TEST_F(EquipPagesTest, ALostAnswerIsToldAndThePageGoesOn) {
    player->give(Good, kStone, 500);
    tellGifts();
    openSword(EquipManageTab::Refine);
    const int before = stones();
    hold("EquipManage/Refine/Refine_Prop1", 0.5);
    app.advance(1.6);
    // The server takes the message but doesn't act on it before the line breaks. So no stone is
    // gone, and the page must show the old number again.
    game.hear(CS_EquipRefine);
    game.hangUp();
    app.advance(0.5);
    EXPECT_FALSE(tips().empty());
    comeBack();
    EXPECT_EQ(widget("EquipManage/Refine/Refine_Prop1")->text("count"), std::to_string(before));

    touch("EquipManage/Btn_Intensify");
    touch("EquipManage/Intensify_Butten");
    EXPECT_EQ(answer(CS_EquipIntensifyOneKey), OR_Succeed);
    // The refining isn't sent again by the return, nor by the next touch, which only has to show
    // that the page still works.
    EXPECT_EQ(game.timesHeard(CS_EquipRefine), 1U) << "only the player decides to pay again";
}

TEST_F(EquipPagesTest, MastersLeadToThePieceThatKeepsThemBack) {
    open("LineUpPage");
    touch("LineUpPage/BtnMaster");
    const auto progress = widget("StrengthenMasterPage/Items/0/SliderProgress")->text();
    // The text has the form level/goal, and the first item is the sword, so it must begin with the
    // sword's level.
    EXPECT_TRUE(progress.starts_with(std::to_string(sword().m_lvIntensify) + '/')) << progress;
    touch("StrengthenMasterPage/Items/0/Icon");
    touch("EquipManage/Intensify_Butten");
    ASSERT_EQ(answer(CS_EquipIntensifyOneKey), OR_Succeed);
    touch("EquipManage/Btn_Back");
    // The page of masters was left open underneath and has to show the new level without being
    // opened anew. Closing it brings back the line-up with its money bar.
    ASSERT_TRUE(isOpen("StrengthenMasterPage"));
    EXPECT_NE(widget("StrengthenMasterPage/Items/0/SliderProgress")->text(), progress);
    touch("StrengthenMasterPage/BtnBlack");
    EXPECT_TRUE(isOpen("LineUpPage"));
    EXPECT_TRUE(isOpen("TopMoneyPage"));
}

TEST_F(EquipPagesTest, AnAwakeningItemIsMadeAndPutOn) {
    const auto& hero = *place.m_CardPoolDT();
    // The first item needed for the hero's next awakening, one level above the present one.
    const int item = tables::m_AwakenCardSC.f_GetSC(hero.m_iLvAwaken + 1)->iEquipID[0];
    const auto& parts = tables::m_AwakenEquipSC.f_GetSC(item)->aSynthesis;
    const auto has = [&](int id) { return DataPool::m_AwakenEquipPool->f_GetHaveNumByTemplate(id); };
    player->pay(AwakenEquip, item, has(item));
    // An id of 0 marks an empty slot of the recipe, for which nothing is taken. The player is left
    // without the item and its parts, so that making it must fail first.
    for (const auto& [part, number] : parts) player->pay(AwakenEquip, part, part ? has(part) : 0);
    tellGifts();
    open(CardBox{hero, CardBoxOpenType::battleArray, CardBoxTab::Awaken});
    touch("CardProperty/AwakenEquip/0/Icon");
    touch("AwakenEquipPage/SytheUIBtnSythe");
    EXPECT_TRUE(isOpen("GetWayPage")) << "parts are lacking";
    touch("GetWayPage/BtnClose");

    // Exactly what the recipe asks for, so that nothing of the first part may be left once the
    // item is made.
    for (const auto& [part, number] : parts)
        if (part) player->give(AwakenEquip, part, number);
    tellGifts();
    touch("AwakenEquipPage/SytheUIBtnSythe");
    ASSERT_EQ(answer(CS_AwakenEquipSynthesis), OR_Succeed);
    EXPECT_EQ(has(item), 1);
    EXPECT_EQ(has(parts[0].iSynthesisId), 0);
    touch("AwakenEquipPage/EquipBtn");
    ASSERT_EQ(answer(CS_CardAwakenEquip), OR_Succeed);
    // The item moves from the bag to the hero: the number falls back to 0 and the first slot is
    // filled.
    EXPECT_EQ(has(item), 0);
    EXPECT_TRUE(hero.f_WearsAwakenEquip(0));
    EXPECT_FALSE(isOpen("AwakenEquipPage"));
}

TEST_F(EquipPagesTest, TheFurnaceGivesBackWhatWasPaid) {
    // A weapon nobody wears, so the page is opened without a place in the team. It must not have
    // been strengthened before: the furnace would give that money back too, and the sum would be
    // higher than at the start.
    const auto& spare = *DataPool::m_EquipPool->f_GetLeft(eEquipPart_Weapon).front();
    const int before = money();
    open(EquipManageParam{spare, EquipManageTab::Inten});
    touch("EquipManage/Intensify_Butten5");
    ASSERT_EQ(answer(CS_EquipIntensifyOneKey), OR_Succeed);
    EXPECT_LT(money(), before);
    DataPool::m_EquipPool->f_Rebirth(spare.iId, {});
    ASSERT_EQ(answer(CS_Rebirth), OR_Succeed);
    EXPECT_EQ(money(), before);
}

TEST_F(EquipPagesTest, TheIntroductionFollowsThePiece) {
    openSeal(TreasureManageTab::Intro);
    const auto story = [this] { return widget("TreasureManage/ParticularsTab_Label")->text(); };
    const auto before = story();
    // Steps to the next piece within the open page, so the text has to be filled in again and not
    // only when the page opens.
    touch("TreasureManage/Btn_Right");
    EXPECT_NE(story(), before);
}
}  // namespace
