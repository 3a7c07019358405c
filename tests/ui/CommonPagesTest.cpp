/*
 * Covers pages and strips that many parts of the game share: the choice of a count, the bar of
 * currencies, help, dresses and running news. Tests fill tables with use(), speak as the server
 * through game and relation, and touch widgets by their path. The number that stands before
 * records in a message is how many follow. NewsTest adds the second server, from which notices and
 * other players' news come.
 */
#include "core/PageFixture.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "framework/ui/zqUIHoldPool.h"
#include "heroes/CardFragmentPool.h"
#include "heroes/CardPool.h"
#include "heroes/CardPoolDT.h"
#include "heroes/FashionableDressPool.h"
#include "social/BroadcastPool.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "ui/BroadcastNoticePool.h"
#include "ui/MarqueeLane.h"
#include "ui/MutiOperateParam.h"

namespace {
struct CommonPagesTest : PageFixture {
    CommonPagesTest() {}

    // Goes through a server message, so pages hear of the change just as they do in play.
    void set(int attribute, int value) {
        game.say(SC_UserAttr, 1, UserAttrMsg{static_cast<std::uint8_t>(attribute), value});
    }
};

TEST_F(CommonPagesTest, ACountStaysBetweenOneAndWhatHelps) {
    // One portion gives 10 energy. Both goods get the same record and differ only by their id.
    const std::string potion = "@,Thuốc@,1@,4@,@,99@,2@,@,0@,1@,10";
    use(tables::m_BaseGoodsSC, "200" + potion + "|300" + potion);
    const struct {
        const char* what;
        int goods, most, energy, starts;
    } cases[] = {
        {"as many as he has", 300, 7, 0, 7},
        {"energy for 20 more", 200, 7, 480, 2},
        {"no room at all", 200, 7, 500, 1},
        {"nobody says how many", 300, 0, 0, 1},
    };
    for (const auto& [what, goods, most, energy, starts] : cases) {
        set(eUserAttr_Energy, energy);
        int chosen = 0;
        open(MutiOperateParam{.mResourceData = {EM_ResourceType::Good, goods, 1},
                              .most = [most] { return most; },
                              .onConfirmOperateCallback = {this, [&](int n) { chosen = n; }}});
        const auto count = widget("MutiOperatePage/InputUseCount");
        EXPECT_EQ(count->number("value"), starts) << what;
        // The count starts at its upper bound, so one more changes nothing and brings the tip that
        // names the bound.
        touch("MutiOperatePage/+1");
        EXPECT_EQ(count->number("value"), starts) << what;
        EXPECT_EQ(tips().back(), fmt::format("Số lượng mở tối đa là {}", starts)) << what;
        // Ten less would fall below 1 from each of these starts, so it stops there, and that 1 is
        // what the callback receives.
        touch("MutiOperatePage/−10");
        EXPECT_EQ(count->number("value"), 1) << what;
        touch("MutiOperatePage/BtnConfirm");
        EXPECT_EQ(chosen, 1) << what;
        EXPECT_FALSE(isOpen("MutiOperatePage"));
        app.advance(2);
    }
}

struct RichPage : UIFramwork {
    void f_CustomAwake() override { f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money}); }
};

TEST_F(CommonPagesTest, TheCurrenciesFollowThePageInView) {
    for (const auto* name : {"Rich", "Richer"}) {
        pages.f_RegPage<RichPage>(name);
        pages.f_RegProfab(name, write("Page {}"), "GameMain");
    }
    set(eUserAttr_Money, 5);
    open("Rich");
    // Places in the grid count from 0 in the order given to f_ShowMoney(), so 1 is the money
    // behind the sycee.
    EXPECT_EQ(widget("TopMoneyPage/MoneyGrid/1")->text(), "5");
    set(eUserAttr_Money, 8);
    EXPECT_EQ(widget("TopMoneyPage/MoneyGrid/1")->text(), "8");

    auto* page = widget("Rich")->get<RichPage>();
    // Both pages ask for the bar, so it has to stay while one covers the other and after the upper
    // one has closed.
    page->f_OpenOver("Richer");
    EXPECT_TRUE(isOpen("TopMoneyPage"));
    widget("Richer")->get<RichPage>()->f_Close();
    EXPECT_TRUE(isOpen("TopMoneyPage"));
    // A page on hold is out of view and takes the bar with it, though it hasn't been closed.
    zqUIHoldPool::GetInstance().f_Hold(*page);
    EXPECT_FALSE(isOpen("TopMoneyPage"));
    zqUIHoldPool::GetInstance().f_UnHold();
    page->f_Close();
    EXPECT_FALSE(isOpen("TopMoneyPage"));
}

TEST_F(CommonPagesTest, HelpHasSectionsOfTextsAndThings) {
    use(tables::m_CardFragmentSC, "1100@,Mảnh A|1101@,Mảnh B");
    use(tables::m_HelpDataSC,
        "1@,Một#2#Câu đầu. Câu sau.@Hai#1#1;7;5B1;8;6B@Ba#1#5;1;0@,0;0;1|2@,Chỉ một#2#Lời@,");
    open(CommonHelpParam{1});
    const auto sections = widget("CommonHelpPage/ItemParent")->children();
    ASSERT_EQ(sections.size(), 3U);
    EXPECT_EQ(sections[0]->find("Label")->text(), "Câu đầu.\nCâu sau.\n");
    EXPECT_FALSE(sections[0]->find("Goods")->active());
    EXPECT_EQ(sections[1]->find("Goods/1/Icon")->text("count"), "6");
    EXPECT_FALSE(sections[1]->find("Goods/2"));
    EXPECT_EQ(sections[2]->find("Goods/1/Icon")->text("name"), "Mảnh B") << "those of all heroes";
    open(CommonHelpParam{2});
    // The widgets of the first help are used again: the first section gets the new title, and
    // those left over are hidden, not removed.
    EXPECT_EQ(sections[0]->find("Title")->text(), "Chỉ một");
    EXPECT_FALSE(sections[1]->active());
}

TEST_F(CommonPagesTest, ADressComesOffBeforeTheNext) {
    // The last number is the id of the hero who wears the dress, 0 for nobody. Lan has the id 5,
    // so dress 12 is on her and 11 is free.
    const auto dress = [](int id, int wearer) { return FashionDressPoolDT{{id}, {id}, {0}, {wearer}}; };
    const std::string unread = "@,1@,1@,1@,@,@,@,";
    use(tables::m_FashionableDressSC,
        "11@,Áo Tơi" + unread + "@,1@,50@,7@,0|12@,Dạ Hành Y" + unread + "@,2@,9");
    use(tables::m_CardSC, "1000@,Lan@,1@,2");
    CardPoolDT lan{};
    lan.iId = 5;
    lan.m_iTempleteId = 1000;
    game.say(SC_CardInit, kLoaded, 1, lan);
    game.say(SC_FashionInfo, kLoaded, 2, dress(11, 0), dress(12, 5));
    open("UserInfoPage");
    const std::string list = "UserInfoPage/FashionItemParent/";
    EXPECT_TRUE(widget(list + "1/LabelHasEquip")->active());
    touch(list + "0/Icon");

    touch(list + "0/BtnEquip");
    // Putting on 11 starts with a request to take off 12. The second request waits for the answer
    // to the first, and an error ends the whole exchange along with the waiting sign.
    game.expect(CS_FashionUnequip, std::int64_t{12});
    game.answer(CS_FashionUnequip, OR_Error_NoAccount);
    EXPECT_FALSE(isOpen("WaitTipPage"));
    EXPECT_EQ(game.timesHeard(CS_FashionEquip), 0) << "he keeps the old one on";

    touch(list + "0/BtnEquip");
    game.hear(CS_FashionUnequip);
    game.answer(CS_FashionUnequip);
    game.expect(CS_FashionEquip, std::int64_t{11}, std::int64_t{5});
    // One waiting sign spans both requests: the first answer doesn't remove it, the second does.
    EXPECT_TRUE(isOpen("WaitTipPage"));
    // The new wearers arrive before the answer, so the list already knows them when the exchange
    // ends.
    game.say(SC_FashionInfo, kChanged, 2, dress(11, 5), dress(12, 0));
    game.answer(CS_FashionEquip);
    EXPECT_FALSE(isOpen("WaitTipPage"));
    EXPECT_TRUE(widget(list + "0/BtnUnload")->active());
    EXPECT_EQ(widget("AddProTripPage/ItemParent")->children().size(), 1U);

    EXPECT_EQ(f_GetGoodNum(EM_ResourceType::Fashion, 12), 1);
    game.say(SC_FashionRemove, std::int64_t{12});  // its time is over
    EXPECT_EQ(f_GetGoodNum(EM_ResourceType::Fashion, 12), 0);
}

struct NewsTest : CommonPagesTest {
    RelationServer relation;
    BroadcastNoticePool& notices = *DataPool::m_BroadcastNoticePool;
    // Taken once, so that the times given to tell() are seconds from the start of the test.
    int now = GameSocket::GetInstance().f_GetServerTime();

    NewsTest() {
        game.tellOf(relation);
        // The login has to be heard before this server can tell news, and for that the game must
        // first learn of the server.
        relation.hear(CR_Login);
    }
    void tell(int id, int from, int to, int interval, const char* text) {
        relation.say(BS_HourseLight, BroadcastNoticePoolDT{{id}, {now + from}, {now + to}, {interval}, text});
    }
};

TEST_F(NewsTest, NoticesTakeTurnsInTheirTime) {
    tell(1, -9, 1000, 0, "Một");
    tell(2, -9, 1000, 0, "Hai");
    tell(3, 60, 1000, 0, "Sau");
    tell(4, -9, -1, 0, "Cũ");
    EXPECT_EQ(notices.f_TakeDue(), "Một");
    EXPECT_EQ(notices.f_TakeDue(), "Hai");
    // Sent again under their old ids, both keep the moment they were last shown. With a pause of
    // 300 seconds neither is due yet, whatever its text.
    tell(1, -9, 1000, 300, "Một mới");
    tell(2, -9, 1000, 300, "Hai");
    EXPECT_EQ(notices.f_TakeDue(), "") << "a new text doesn't begin anew";
    game.serverTime += 400;
    // The game learns the time from this message. 400 seconds on, the third notice has begun and
    // the pause of 300 is over; the one not yet shown goes first, then the new text of the first.
    game.say(PING_Reps, game.serverTime);
    EXPECT_EQ(notices.f_TakeDue(), "Sau");
    EXPECT_EQ(notices.f_TakeDue(), "Một mới");
}

struct StreetPage : UIFramwork {
    void f_CustomAwake() override {
        const auto news = [] { return DataPool::m_BroadcastPool->f_TakeNext(); };
        lane_ = &SceneObject::create("UI/UIPrefab/GameMain/MarqueeLane", m_Panel())
                     ->add<MarqueeLane>(*this, news);
    }
    void UI_OPEN(const Value& data) override {
        UIFramwork::UI_OPEN(data);
        // The width is set before the lane starts, as it decides when a text has room.
        lane_->object().setSize({900, 50});
        lane_->f_Open();
    }
    Ref<MarqueeLane> lane_;
};

TEST_F(NewsTest, OnePieceOfNewsRunsBehindTheOther) {
    use(tables::m_TranslateLanguageSC, "9@,@,[ffffff]{0}[-]");
    pages.f_RegPage<StreetPage>("Street");
    pages.f_RegProfab("Street", write("Page {}"), "GameMain");
    open("Street");
    // Asks for the children afresh each time, since texts come and go while the lane runs.
    const auto texts = [&] { return widget("Street/BroadcastTextRoot")->children(); };
    for (const auto* name : {"[ff0000]Lan", "Hoa"})
        relation.say(RC_OrangeCard, BroadcastCardPoolDT{name, {1000}, {CS_CardSynthesis}});
    app.advance(1.5);
    ASSERT_EQ(texts().size(), 1U) << "there is no room for the other yet";
    // The name carries a colour mark of its own, which must not reach the styled text; colours
    // come from the sentence in the table.
    EXPECT_EQ(texts()[0]->text("styled").find("#ff0000"), std::string::npos) << "a name brings no colours";
    app.advance(3);
    ASSERT_EQ(texts().size(), 2U);
    // The second text starts to the right of where the first one ends, so they can't overlap.
    EXPECT_GT(texts()[1]->position().x, texts()[0]->position().x + texts()[0]->size().x);
    app.advance(12);
    EXPECT_TRUE(texts().empty());
}
}  // namespace
