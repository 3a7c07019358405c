/*
 * Walks a sample player through the offers that cost pay coins and compares what the pages promise
 * with what is booked. A list of offers is built from the tables; for each one the game is opened
 * afresh with too few coins. The test reads the shown texts, buys the coins he lacks, comes back
 * and pays. The numbers are taken from the text on the screen by regular expressions, so a change
 * of wording or layout there also needs a change here.
 */
#include <regex>

#include "TestApp.h"
#include "activities/ActivityCommonData.h"
#include "boot/PayCheck.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "framework/ui/zqUIManage.h"
#include "framework/util/BaseTools.h"
#include "shop/PageNames.h"
#include "shop/ShowVipParam.h"
#include "standin/Realm.h"
#include "tables/ShopTables.h"
#include "tools/SampleGame.h"
#include "tools/Touch.h"

namespace {
// Something that costs pay coins: where the player reads what he gets, and what he touches there.
struct Offer {
    // The card is a path below the page and ends with a slash, or is empty if the page itself is
    // the offer.
    std::string page, card, button;
    std::string sycee;  // where that is named, as a regular expression; nothing for what brings none
    // Says which gift the page is to open with; 0 for the other kinds of offer.
    int levelGift = 0;
};
std::vector<Offer> offers() {
    std::vector<Offer> all{{"BattlePassPage", "", "BtnBuy", ""}};
    for (int place = 0; const auto& pack : tables::m_PaySC.f_GetAll()) {
        const auto card = fmt::format("Packs/{}/", place++);
        // The place was counted above already, so leaving this pack out doesn't shift the paths of
        // those after it.
        if (pack.iId != Card25)  // he has that one
            all.push_back({std::string(ShowVipParam::page), card, "BtnBuy",
                           pack.iFirstPccaccyNum ? R"(([\d.]+)(\[-\])? KNB)" : ""});
    }
    for (int place = 0; place < 2; ++place)
        all.push_back({std::string(UIPageName::TripleMoneyPage), fmt::format("Packs/{}/", place),
                       "BtnPayType", R"(Tổng nhận;([\d.]+))"});
    for (const auto& gift : tables::m_LevelGiftSC.f_GetAll())
        if (gift.iType == LevelGiftDT::ForLevel)
            all.push_back(
                {std::string(UIPageName::LevelGiftPage), "", "BtnPayType", R"(;KNB;([\d.]+))", gift.iId});
    return all;
}

struct TillTest : SceneFixture {
    PayCheck payments;

    ~TillTest() override { closeSampleGame(); }

    // One answer can lead to the next request, so answers and time alternate for a few rounds
    // instead of once.
    void settle() {
        for (int i = 0; i < 4; ++i) {
            answerSampleGame();
            app.advance(.2);
        }
    }
    // The sample player at an offer, with that many pay coins.
    void visit(const Offer& offer, int coins) {
        closeSampleGame();
        openSampleGame();
        auto& player = samplePlayer();
        // Pays away the surplus, so that exactly the wanted number is left: of 100 coins, 95 go to
        // leave 5.
        player.pay(eUserAttr_Coin, player.money(eUserAttr_Coin) - coins);
        player.commit();
        settle();
        // Has to be set before the page opens. Offers without a level gift put 0 here and so clear
        // what the last visit left.
        RuntimeValues::OpenPopupLevelGiftId = offer.levelGift;
        openSamplePage(offer.page);
        settle();
        if (offer.page == ShowVipParam::page) touch("ShowVip/PayBtn2");
    }
    static Ref<SceneObject> widget(const std::string& path) { return SceneObject::root()->find(path); }
    void touch(const std::string& path) {
        layOut();
        app.touch(widget(path));
        settle();
    }
    // Collects the texts depth first and skips a hidden object with its children, so that the test
    // reads what a player could read. The semicolon after each text is part of what the patterns
    // of the offers match.
    static std::string textsOf(const SceneObject& object) {
        std::string texts;
        if (!object.shown()) return texts;
        for (const auto* property : {"name", "text", "count"})
            if (object.has(property)) texts += object.text(property) + ';';
        for (const auto& child : object.children()) texts += textsOf(*child);
        return texts;
    }
    // Adds up the first group of each match. Dots separate thousands, so "1.200" counts as 1200;
    // an empty pattern means nothing is promised and gives 0.
    static int sumOf(const std::string& texts, const std::string& number) {
        if (number.empty()) return 0;
        const std::regex pattern(number);
        int sum = 0;
        for (std::sregex_iterator found(texts.begin(), texts.end(), pattern), end; found != end; ++found) {
            auto digits = (*found)[1].str();
            std::erase(digits, '.');
            sum += BaseTools::atoi(digits);
        }
        return sum;
    }
};

// The till begins with a pack that is enough, and leads back to what he wants to buy.
TEST_F(TillTest, WhoLacksPayCoinsReadsHowManyAndGetsWhatHeHasRead) {
    constexpr int kHas = 5;
    openSampleGame();
    for (const auto& offer : offers()) {
        visit(offer, kHas);
        const auto card = offer.page + '/' + offer.card, button = card + offer.button;
        ASSERT_TRUE(widget(button) && widget(button)->shown()) << button;
        // The last slash is cut off to name the card itself. For an offer without a card that
        // leaves the page.
        const int promised = sumOf(textsOf(*widget(card.substr(0, card.size() - 1))), offer.sycee);

        touch(button);
        ASSERT_TRUE(widget("ShowVip/PayCoin")->shown()) << button;
        const int lacking = sumOf(textsOf(*widget("ShowVip/Lacking")), R"(([\d.]+) Kim Phiếu)");
        touch("ShowVip/Coins/0/BtnBuy");
        auto& player = samplePlayer();
        // Taken after the coins are bought and before they are spent, so the differences below
        // belong to the offer alone.
        const int coins = player.money(eUserAttr_Coin), sycee = player.money(eUserAttr_Sycee);
        EXPECT_GE(coins, kHas + lacking) << button;

        ASSERT_TRUE(widget(button) && widget(button)->shown()) << button << ": he isn't led back";
        touch(button);
        touch("PopupMenuPage/Btn1");
        // The price is what he had plus what he was told he lacks: 5 held and 20 lacking must cost
        // 25.
        EXPECT_EQ(coins - player.money(eUserAttr_Coin), kHas + lacking) << button;
        EXPECT_EQ(player.money(eUserAttr_Sycee) - sycee, promised) << button;
    }
}
}  // namespace
