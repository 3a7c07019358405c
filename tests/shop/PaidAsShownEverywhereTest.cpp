#include <array>
#include <set>

#include "TestApp.h"
#include "battle/BattleDataPool.h"
#include "core/Messages.h"
#include "core/data/Currency.h"
#include "core/net/ChatSocket.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UITexts.h"
#include "engine/MainLoop.h"
#include "framework/ui/zqUIManage.h"
#include "framework/util/BaseTools.h"
#include "guild/LegionPlayerPool.h"
#include "guild/PageNames.h"
#include "shop/ShowVipParam.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "tables/ShopTables.h"
#include "tools/SampleGame.h"
#include "tools/Touch.h"

// Opens every page, touches whatever it has, uses up his fights, and says yes to each question about money.
// Wherever that takes KNB or Kim Phiếu, the button or its question has said how much: whatever becomes of the
// line, at midnight, and however fast he touches. After a way to the till, a page shows what it would if he
// opened it anew.
namespace {
constexpr std::array<std::pair<EM_UserAttrType, const char*>, 2> kMoney{
    {{eUserAttr_Sycee, "KNB"}, {eUserAttr_Coin, "Kim Phiếu"}}};

// Knows what he has paid since: "50 KNB".
struct Purse {
    std::array<int, kMoney.size()> spent{};

    Purse() {
        for (std::size_t i = 0; i < spent.size(); ++i) spent[i] = samplePlayer().spent(kMoney[i].first);
    }
    std::string paid() const {
        const Purse now;
        for (std::size_t i = 0; i < spent.size(); ++i)
            if (now.spent[i] > spent[i])
                return fmt::format("{} {}", now.spent[i] - spent[i], kMoney[i].second);
        return {};
    }
};

void forEachShown(const SceneObject& object, const std::function<void(const SceneObject&)>& see) {
    if (!object.shown()) return;
    see(object);
    for (const auto& child : object.children()) forEachShown(*child, see);
}

// The prices that stand in an object, written alike.
using Prices = std::set<std::string>;
Prices pricesIn(const SceneObject& above) {
    Prices prices;
    forEachShown(above, [&](const SceneObject& object) {
        const auto sprite = object.has("sprite") ? object.text("sprite") : "";
        std::string digits;
        std::string_view before;  // the number
        bool isMarkup = false;
        const std::string text = (object.has("text") ? object.text() : "") + '\n';
        for (std::string_view rest = text; !rest.empty(); rest.remove_prefix(1)) {
            isMarkup |= rest[0] == '[';
            const bool isDigit = std::isdigit(static_cast<unsigned char>(rest[0]));
            if (digits.empty()) before = {text.data(), rest.data()};
            if (isDigit && !isMarkup) digits += rest[0];
            if (!isDigit && !isMarkup && rest[0] != '.' && !digits.empty()) {
                for (const auto& [money, unit] : kMoney)
                    if (sprite == f_GetMoneySpriteName(money) || rest.starts_with(fmt::format(" {}", unit)) ||
                        before.ends_with(fmt::format("{} X", unit)))
                        prices.insert(fmt::format("{} {}", digits, unit));
                digits.clear();
            }
            isMarkup &= rest[0] != ']';
        }
    });
    return prices;
}
// What a button takes stands on it, or nowhere nearer than this.
Prices priceOf(const Ref<SceneObject>& button) {
    Prices prices;
    for (auto near = button; near && prices.empty(); near = near->get<zqUIBase>() ? nullptr : near->parent())
        prices = pricesIn(*near);
    return prices;
}

// Where a button is, alike for all entries of a list, but not for tabs.
std::string placeOf(const SceneObject& button) {
    const bool isTab = button.has("checked") || button.has("chosen");
    const bool isNumbered = isTab && button.text().empty();
    const auto nameOf = [=](const SceneObject& object) {
        const auto name = object.name();
        return !isNumbered && name.find_first_not_of("0123456789") == name.npos ? "#" : name;
    };
    auto place = nameOf(button);
    for (auto above = button.parent(); above && !above->get<zqUIBase>(); above = above->parent())
        place = nameOf(*above) + '/' + place;
    return isTab ? place + ':' + button.text() : place;
}
// The same for whatever takes its place when the page shows it anew.
std::string rootOf(const SceneObject& object) {
    std::string root;
    auto below = &object;
    for (auto above = object.parent(); above && !below->get<zqUIBase>(); above = above->parent()) {
        const auto beside = above->children();
        const auto number =
            std::ranges::find_if(beside, [=](const auto& each) { return &*each == below; }) - beside.begin();
        root += fmt::format("{}/", number);
        below = &*above;
    }
    return root;
}
bool isTab(const std::string& place) { return place.find(':') != place.npos; }

bool canTouch(const SceneObject& button) {
    return !button.has("contentY") && !(button.has("grey") && button.isOn("grey")) && f_CanBeTouched(button);
}

// Where one touch after the other leads to.
struct Way {
    std::string page;
    int example = 0;
    std::vector<std::string> touches = {};

    Way then(const std::string& place) const {
        Way way = *this;
        way.touches.push_back(place);
        return way;
    }
    std::string text() const { return fmt::format("{}: {}", page, fmt::join(touches, " > ")); }
};

struct PaidAsShownEverywhereTest : SceneFixture, testing::WithParamInterface<int> {
    static constexpr int kShares = 8;

    zqUIManage& pages = zqUIManage::GetInstance();

    // What becomes of his requests: the answer may be lost, or what it brings. Some are only tried, and some
    // made as often as they are free.
    enum Line { Good, Lost, Untold, Late, Tried, MadeOften } line = Good;
    // Whether the server answers between two quick touches, and tells what that brings 30 ms later.
    enum { Far, Near, NearAndSlow } server = Far;
    std::vector<Player::News> behind;
    int purchases = 0;      // since the last touch
    std::string paid;       // by the last of them
    Prices read;            // before that touch
    bool isUsedUp = false;  // he can't fight so often today

    PaidAsShownEverywhereTest() {
        app.resize(1280, 1600);  // so high that most lists show all that they have
        begin({});
    }
    ~PaidAsShownEverywhereTest() override {
        closeSampleGame();
        app.resize(1280, 720);
    }

    void begin(const std::string& page) {
        constexpr int kRich = 1'000'000;
        openSampleGame();
        ruleSampleGame([this](int command, const std::string& body) { return answer(command, body); });
        auto& player = samplePlayer();
        for (const auto money : {eUserAttr_Sycee, eUserAttr_Coin, eUserAttr_Energy, eUserAttr_Vigor})
            player.give(EM_ResourceType::Money, money, kRich);
        player.commit();
        if (page == UIPageName::LegionCreatePage) {  // for those without a guild
            player.realm.answer(player, CS_LegionQuit, ReadBuf(""));
            player.realm.ahead += BaseTools::kDay + 60;
            player.tell(PING_Reps, player.realm.now());
        }
        answerSampleGame();
        app.advance(1.1);  // until the client has the server's day
        settle();
    }
    void beginAnew(const std::string& page = {}) {
        paid.clear();
        closeSampleGame();
        begin(page);
    }

    static constexpr int kOften = 12;
    std::optional<int> answer(int command, const std::string& body) {
        if (line == Tried) return tryOut(command, body);
        if (line == Late) {
            late.emplace_back(command, body);
            return std::nullopt;
        }
        auto& player = samplePlayer();
        const Purse purse;
        int result = player.realm.answer(player, command, ReadBuf(body));
        if (const auto price = purse.paid(); !price.empty()) {
            paid = price;
            ++purchases;
            if (line == Lost || line == Untold) player.takeNews();
            if (line == Lost) return std::nullopt;
        }
        if (server == NearAndSlow) std::ranges::move(player.takeNews(), std::back_inserter(behind));
        if (line != MadeOften) return result;
        auto news = player.takeNews();
        for (int times = 1; times < kOften && result == OR_Succeed && purse.paid().empty(); ++times) {
            result = player.realm.answer(player, command, ReadBuf(body));
            std::ranges::move(player.takeNews(), std::back_inserter(news));
        }
        tell(news);
        return eOR_Default;  // or a fight would begin
    }
    std::vector<std::pair<int, std::string>> late;
    void answerLate() {
        line = Good;
        for (const auto& [command, body] : std::exchange(late, {}))
            samplePlayer().tell(CONTROL_CTG_OperateResult, command, *answer(command, body));
        settle();
    }
    // Sees what it would take, now and the next times, and leaves all as it is.
    int tryOut(int command, const std::string& body) {
        auto& player = samplePlayer();
        std::vector<Player::News> news;
        int result = OR_Succeed;
        try {
            for (int times = 0; times < kOften && paid.empty(); ++times) {
                const Purse purse;
                if (!Feature::follow(command, player, ReadBuf(body))) return eOR_Default;
                if (!times) news = player.takeNews();
                if (!player.hasChanged()) break;
                result = eOR_Default;
                paid = purse.paid();
            }
        } catch (const Refusal& refusal) {
            if (!player.hasChanged()) result = refusal.code;
            isUsedUp |= std::ranges::count(news, SC_FightRet, &Player::News::command) > 0;
        } catch (const std::exception&) {
            result = eOR_ParamErr;
        }
        player.undo();
        tell(news);
        return result;
    }
    static void tell(const std::vector<Player::News>& news) {
        for (const auto& [command, body] : news) samplePlayer().tell(command, body.f_GetBuf());
    }

    // The pages in view, the topmost one last, without what floats above them.
    std::vector<zqUIBase*> inView() const {
        auto view = pages.f_GetInView();
        std::erase_if(view, [](const zqUIBase* open) { return !open->object().isOn("modal"); });
        return view;
    }
    SceneObject& top() const {
        const auto view = inView();
        return view.empty() ? *SceneObject::root() : view.back()->object();
    }
    void settle() {
        answerSampleGame();
        if (pages.f_CheckUIIsOpen("LoadingPage"))  // nobody sees a fight here
            for (auto* open : pages.f_GetInView()) f_ClosePage(open->m_strMonoName());
        app.advance(.04);
        answerSampleGame();
    }
    // Back to the page, without what has opened above it or in its place.
    void comeBack(const Way& way) {
        for (auto* open : inView())
            if (open->m_strMonoName() != way.page) f_ClosePage(open->m_strMonoName());
        if (!pages.f_CheckUIIsOpen(way.page)) {
            tabs.clear();
            openSamplePage(way.page, way.example);
        }
        settle();
    }
    Ref<SceneObject> find(const Way& way) const {
        const auto* open = pages.f_GetUIHandler(way.page);
        for (const auto& button : open ? f_GetButtons(open->object()) : std::vector<Ref<SceneObject>>())
            if (placeOf(*button) == way.touches.back() && canTouch(*button)) return button;
        return nullptr;
    }
    // Goes there, and gives the last thing to touch. What he has used up on the way is used up again.
    static constexpr std::string_view kAll = " (all)";
    static bool isAll(const std::string& touch) { return touch.ends_with(kAll); }
    std::vector<std::string> tabs;  // that he has touched on the page
    Ref<SceneObject> go(const Way& way) {
        auto wanted = way.touches;
        std::erase_if(wanted, [](const auto& touch) { return !isTab(touch); });
        if (!wanted.empty() && isTab(way.touches.back())) wanted.pop_back();
        comeBack(way);
        const bool isThere = wanted.empty() ? tabs.empty()
                                            : tabs.size() >= wanted.size() &&
                                                  std::equal(wanted.rbegin(), wanted.rend(), tabs.rbegin());
        if (isThere && std::ranges::count(way.touches, way.touches.back()) == 1)
            if (const auto there = find(way)) return there;
        f_ClosePage(way.page);
        walk(way);
        return find(way);
    }
    void walk(const Way& way) {
        comeBack(way);
        for (auto place = way.touches.begin(); place + 1 < way.touches.end(); ++place) {
            const auto before = std::exchange(line, isAll(*place) ? MadeOften : line);
            const auto length = place->size() - (isAll(*place) ? kAll.size() : 0);
            if (const auto button = find({way.page, 0, {place->substr(0, length)}})) touch(button);
            line = before;
            if (isAll(*place)) f_ClosePage(way.page);
            comeBack(way);
        }
    }

    // Wherever a text is asked for, it is a name that nobody has.
    char initial = 'A';
    Point finger;           // where he has touched last,
    Ref<SceneObject> last;  // and what
    void touch(const Ref<SceneObject>& button, int times = 1) {
        forEachShown(top(), [&](const SceneObject& field) {
            if (field.has("placeholder") && !field.isOn("digits"))
                const_cast<SceneObject&>(field).setText(fmt::format("Long{}", initial++));
        });
        if (const auto touched = placeOf(*button); isTab(touched)) tabs.push_back(touched);
        paid.clear();
        purchases = 0;
        read = priceOf(button);
        last = button;
        layOut();
        const auto place = finger = button ? f_GetCentre(*button) : Point();
        app.touch(button);
        for (; times > 1; --times) {  // without looking
            if (server != Far) answerSampleGame();
            app.advance(.03);
            tell(std::exchange(behind, {}));
            if (server != Far) answerSampleGame();
            app.advance(.1);
            app.press(place, true);
            app.release(place);
        }
        settle();
        tell(std::exchange(behind, {}));
    }
    // The one thing to do in a dialog that asks for money.
    Ref<SceneObject> question(const Way& way) const {
        const auto& dialog = top();
        if (dialog.name() == way.page || dialog.number("dim") == 0 || pricesIn(dialog).empty())
            return nullptr;
        auto answers = f_GetButtons(dialog);
        std::erase_if(answers, [](const auto& button) {
            return !button->has("style") || button->text("style") != "gold" || !f_CanBeTouched(*button);
        });
        return answers.size() == 1 ? answers[0] : nullptr;
    }
    void agree(const Way& way, int times = 1) {
        for (int questions = 0; paid.empty() && questions < 2; ++questions)
            if (const auto yes = question(way)) {
                layOut();
                EXPECT_TRUE(yes == last || !app.reaches(*yes, finger))
                    << way.text() << " asks right under his finger";
                touch(yes, times);
            }
    }
    void ask(const Way& way, int times = 1) {
        paid.clear();
        if (const auto button = go(way)) touch(button, times);
    }
    void buy(const Way& way, int times = 1) {
        ask(way, times);
        agree(way, times);
    }
    // In the first seconds of a day he may still read yesterday's price, as long as that isn't less.
    void check(const Way& way, std::string_view when, bool mayBeLess = false) {
        if (paid.empty()) return;
        EXPECT_TRUE(std::ranges::any_of(read,
                                        [&](const std::string& price) {
                                            return price == paid ||
                                                   (mayBeLess && std::stoi(price) > std::stoi(paid));
                                        }))
            << way.text() << " takes " << paid << ' ' << when << ", where he has read "
            << fmt::format("{}", fmt::join(read, ", "));
        EXPECT_EQ(purchases, 1) << way.text() << ' ' << when;
    }

    void checkLine(const Way& way) {
        for (int often = 0; often < kOften && paid.empty(); ++often) buy(way);  // the first may be free
        EXPECT_FALSE(paid.empty()) << way.text() << " can't be bought";
        check(way, "at first");
        for (const auto& [distance, when] :
             {std::pair(Near, "at once"), std::pair(NearAndSlow, "after 30 ms")}) {
            server = distance;
            buy(way, 2);
            check(way, fmt::format("with two quick touches, where he gets it {}", when));
        }
        server = Far;
        for (const auto& [lost, when] :
             {std::pair(Lost, "once more"), std::pair(Untold, "after a lost answer")}) {
            line = lost;
            buy(way);
            check(way, when);
            line = Good;
            GameSocket::GetInstance().f_SetSocketStatic(EM_SocketStatic::OffLine);
            GameSocket::GetInstance().f_Update();
            GameSocket::f_GiveUp();
            app.advance(.3);
            paid.clear();
            if (const auto button = find(way)) touch(button);
            agree(way);
            returnToSampleGame();
            EXPECT_EQ(paid, "") << way.text() << ", as he has read before he is back";
            app.advance(.3);  // what has come is told
        }
        buy(way, 2);
        check(way, "after a lost answer and with two quick touches");
        line = Late;
        buy(way);
        MainLoop::instance().frame(31);  // he is told that nobody knows what has become of it
        GameSocket::GetInstance().f_Update();
        ChatSocket::GetInstance().f_Update();
        settle();
        if (const auto button = find(way)) touch(button);
        agree(way);
        answerLate();
        check(way, "while an answer is late");
        buy(way);
        check(way, "after a late answer");
    }

    // On the server's clock, which the client follows.
    static constexpr int kEvening = BaseTools::kDay - 20, kMidnight = BaseTools::kDay,
                         kNextDay = BaseTools::kDay + 20;
    void passUntil(int second) {
        auto& player = samplePlayer();
        player.realm.ahead += second - BaseTools::f_GetSecondOfDayByTime(player.realm.now());
        player.tell(PING_Reps, player.realm.now());
        answerSampleGame();
        app.advance(1.1);
        settle();
    }
    void checkMidnight(const Way& way) {
        passUntil(kEvening);
        buy(way);
        ask(way);
        const bool isAsked = !!question(way);
        passUntil(kMidnight + 1);
        isAsked ? agree(way) : buy(way);
        check(way, "in the first seconds of a day", true);
        passUntil(kNextDay - BaseTools::kDay);
        buy(way);
        check(way, "some seconds later");
        if (isAsked) checkOldQuestion(way);
    }
    // One that stays open until the next day takes what a new one would.
    void checkOldQuestion(const Way& way) {
        const auto askOvernight = [&] {
            passUntil(kEvening);
            ask(way);
            passUntil(kNextDay);
        };
        askOvernight();
        comeBack(way);
        const bool isBack = std::ranges::any_of(way.touches, isAll);  // what he had used up
        if (const auto button = isBack ? find(way) : go(way)) touch(button);
        const auto yes = question(way);
        const auto now = yes ? priceOf(yes) : Prices();
        comeBack(way);
        askOvernight();
        agree(way);
        check(way, "for yesterday's question", true);
        EXPECT_TRUE(paid.empty() || now.contains(paid))
            << way.text() << " takes " << paid << " for yesterday's question, and now "
            << fmt::format("{}", fmt::join(now, ", "));
    }

    // All that a page says, but for what time changes. Tabs may change their places.
    std::multiset<std::string> textsOf(const Way& way) const {
        std::multiset<std::string> texts;
        forEachShown(pages.f_GetUIHandler(way.page)->object(), [&](const SceneObject& object) {
            const auto text = object.has("text") ? object.text() : "";
            if (text.find("giây") == text.npos) texts.insert(text);
        });
        return texts;
    }
    void checkTill(const Way& way) {
        ask(way);
        if (top().name() != ShowVipParam::page) return;
        auto& player = samplePlayer();
        for (const auto& pack : tables::m_PaySC.f_GetAll())
            player.realm.answer(player, CS_RechargeCoin, ReadBuf(CreateSocketBuf(pack.iId).f_GetBuf()));
        settle();
        f_ClosePage(ShowVipParam::page);
        settle();
        if (!pages.f_CheckUIIsOpen(way.page)) return;  // it had only led there
        const auto now = textsOf(way);
        returnToSampleGame();  // and he is told all anew
        f_ClosePage(way.page);
        walk(way);
        EXPECT_EQ(now, textsOf(way)) << way.text();
    }

    // What he has seen on a page and not touched yet, each kind once. Each tab shows it anew.
    using Kind = std::pair<std::string, std::string>;
    std::set<Kind> seen, touched;
    std::vector<std::pair<Kind, Way>> waiting;
    void see(const Way& from) {
        if (!pages.f_CheckUIIsOpen(from.page)) return;
        const auto tab = std::find_if(from.touches.rbegin(), from.touches.rend(), isTab);
        const bool isNew = tab == from.touches.rbegin() && tab != from.touches.rend();
        const auto first = std::ssize(waiting);
        for (const auto& button : f_GetButtons(pages.f_GetUIHandler(from.page)->object())) {
            Ref<SceneObject> list;  // whose entries are alike, as long as no other tab fills it
            for (auto above = button; above && !above->get<zqUIBase>(); above = above->parent())
                if (BaseTools::f_ToNumber<int>(above->name())) list = above->parent();
            const auto place = placeOf(*button);
            auto words = place;
            if (!isTab(place)) {
                if (list && tab != from.touches.rend()) words += *tab;
                if (!list && button->has("text")) words += button->text();
                std::erase_if(words, [](unsigned char c) { return std::isdigit(c); });
            }
            const Kind kind(rootOf(list ? *list : *button), words);
            if (touched.contains(kind) || !canTouch(*button)) continue;
            if (seen.insert(kind).second || (isNew && !isTab(place)))
                waiting.push_back({kind, from.then(place)});
        }
        // Tabs first: what stands behind the one that is open may stand behind another one the next time.
        std::stable_partition(waiting.begin() + first, waiting.end(),
                              [](const auto& each) { return !isTab(each.second.touches.back()); });
    }
    std::vector<Way> places, fights, tills;
    void explore() {
        while (!waiting.empty()) {
            const auto [kind, way] = waiting.back();
            waiting.pop_back();
            if (touched.contains(kind)) continue;
            const auto button = go(way);
            if (!button) continue;
            touched.insert(kind);
            const auto priced = pricesIn(*button);
            line = Tried;
            isUsedUp = false;
            touch(button);
            if (top().name() == ShowVipParam::page && way.page != ShowVipParam::page) tills.push_back(way);
            agree(way);
            line = Good;
            if (isUsedUp) fights.push_back(way);
            if (!paid.empty()) places.push_back(way);
            EXPECT_TRUE(priced.empty() || !paid.empty() || isTab(way.touches.back()))
                << way.text() << " names " << *priced.begin() << ", and he can't pay it";
            comeBack(way);
            see(way);
        }
    }
    static int spentOnAnything() {
        int sum = 0;
        for (const auto& spent : samplePlayer()[kMoneySpent]) sum += spent.amount;
        return sum;
    }
    void explore(const std::string& page) {
        int before = spentOnAnything();
        for (int example = 0; openSamplePage(page, example); ++example) {
            settle();
            EXPECT_EQ(spentOnAnything(), before) << page << " takes something though nobody has touched it";
            seen.clear();
            touched.clear();
            tabs.clear();
            see({page, example});
            explore();
            for (auto* open : inView()) f_ClosePage(open->m_strMonoName());
            before = spentOnAnything();
        }
    }
    void exploreAfter(Way fight) {
        beginAnew();
        if (!go(fight)) return;
        seen.clear();
        touched.clear();
        see(fight);
        waiting.clear();
        fight.touches.back() += kAll;
        walk(fight.then({}));
        see(fight);
        explore();
    }
};

TEST_P(PaidAsShownEverywhereTest, NobodyPaysMoreThanHeHasRead) {
    static const std::set<std::string> elsewhere{
        "LoginPage",   "LoginQueuePage", "RegisterPage", "SelectServerPage", "ShowLogoPage",    "WaitTipPage",
        "LoadingPage", "ResLoadPage",    "MainMenu",     "CreateRolePage",   "SwichAccountPage"};
    int number = 0;
    for (const auto& page : pages.f_BuiltPages()) {
        if (elsewhere.contains(page) || ++number % kShares != GetParam()) continue;
        if (page == UIPageName::LegionCreatePage) beginAnew(page);
        explore(page);
        if (page == UIPageName::LegionCreatePage) beginAnew();
    }
    for (const auto& way : std::exchange(fights, {})) exploreAfter(way);
    for (const auto& way : places) {
        beginAnew(way.page);
        checkLine(way);
        beginAnew(way.page);  // for he may have had all of a day
        checkMidnight(way);
    }
    for (const auto& way : tills) {
        beginAnew();
        checkTill(way);
    }
    EXPECT_FALSE(places.empty()) << "he finds nothing to pay for";
}
INSTANTIATE_TEST_SUITE_P(Share, PaidAsShownEverywhereTest,
                         testing::Range(0, PaidAsShownEverywhereTest::kShares));
}  // namespace
