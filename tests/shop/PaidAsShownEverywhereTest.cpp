#include <algorithm>
#include <regex>
#include <set>

#include "TestApp.h"
#include "core/ui/UIFeedback.h"
#include "framework/ui/zqUIManage.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "tools/SampleGame.h"
#include "tools/Touch.h"

// Opens every page, touches whatever it has, and says yes to each question about money. Wherever that takes
// KNB or Kim Phiếu, the player has read how much, whatever becomes of the line and however fast he touches.
namespace {
// What he pays with.
int purse(Player& player) { return player.money(eUserAttr_Sycee) + player.money(eUserAttr_Coin); }

void lookFor(const SceneObject& above, const std::function<void(const SceneObject&)>& see) {
    for (const auto& child : above.children()) {
        if (!child || !child->shown()) continue;
        see(*child);
        lookFor(*child, see);
    }
}

struct PaidAsShownEverywhereTest : SceneFixture {
    static constexpr int kRich = 1'000'000;

    zqUIManage& pages = zqUIManage::GetInstance();
    std::string page;     // where he is
    int paid = 0;         // since the last touch,
    int purchases = 0;    // in so many requests
    bool isLost = false;  // the answer to what he pays for
    std::set<int> read;   // the numbers before his eyes at the last touch
    int places = 0;
    bool isTouching = false;

    PaidAsShownEverywhereTest() {
        openSampleGame();
        ruleSampleGame([this](Player& player, int command, const std::string& body) {
            if (isTouching) return buyOnly(player, command, body);
            for (const auto money : {eUserAttr_Sycee, eUserAttr_Coin})  // he never runs out of it
                player.give(EM_ResourceType::Money, money, std::max(0, kRich - player.money(money)));
            return std::optional<int>(player.realm.answer(player, command, ReadBuf(body)));
        });
        returnToSampleGame();
    }
    // What he pays for is done, and what he asks is answered. All else stays as it is for the next touch.
    std::optional<int> buyOnly(Player& player, int command, const std::string& body) {
        const int before = purse(player);
        try {
            if (!Feature::follow(command, player, ReadBuf(body))) return eOR_Default;
        } catch (const Refusal& refusal) {
            player.undo();
            return refusal.code;
        } catch (const std::exception&) {
            player.undo();
            return eOR_ParamErr;
        }
        const int spent = before - purse(player);
        if (player.hasChanged() && spent <= 0) {
            player.undo();
            return eOR_Default;
        }
        player.commit();
        if (spent <= 0) return OR_Succeed;
        paid += spent;
        ++purchases;
        return isLost ? std::nullopt : std::optional<int>(OR_Succeed);
    }
    ~PaidAsShownEverywhereTest() override { closeSampleGame(); }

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
    // Where it is, alike for all entries of a list.
    static std::string placeOf(const SceneObject& widget) {
        std::string place = widget.name();
        for (auto above = widget.parent(); above && !above->get<zqUIBase>(); above = above->parent())
            place = above->name() + '/' + place;
        return std::regex_replace(place, std::regex(R"((^|/)\d+(?=/|$))"), "$1#");
    }
    static std::set<int> numbersIn(const SceneObject& above) {
        static const std::regex number(R"(\d[\d.]*)");
        std::set<int> numbers;
        lookFor(above, [&](const SceneObject& object) {
            for (const auto* property : {"text", "count", "value", "sycee"}) {
                const auto text = object.has(property) ? object.text(property) : "";
                for (std::sregex_iterator found(text.begin(), text.end(), number), end; found != end;
                     ++found) {
                    auto digits = found->str();
                    std::erase(digits, '.');
                    if (digits.size() < 9) numbers.insert(std::stoi(digits));
                }
            }
        });
        return numbers;
    }
    static bool isAboutMoney(const SceneObject& dialog) {
        bool isIt = false;
        lookFor(dialog, [&](const SceneObject& object) {
            const auto text = object.has("text") ? object.text() : "";
            const auto sprite = object.has("sprite") ? object.text("sprite") : "";
            isIt |= text.find("KNB") != text.npos || text.find("Kim Phiếu") != text.npos ||
                    sprite == "Icon_Sycee" || sprite == "Icon_Coin";
        });
        return isIt;
    }

    void settle() {
        answerSampleGame();
        if (pages.f_CheckUIIsOpen("LoadingPage")) f_ClosePage("LoadingPage");  // nobody fights here
        app.advance(.04);
        answerSampleGame();
    }
    // Back to the page, without what has opened above it or in its place.
    void comeBack() {
        for (auto* open : inView())
            if (open->m_strMonoName() != page) f_ClosePage(open->m_strMonoName());
        if (!pages.f_CheckUIIsOpen(page)) openSamplePage(page);
        settle();
    }
    void touch(const SceneObject& button, int times = 1) {
        paid = purchases = 0;
        read = numbersIn(top());
        isTouching = true;
        const auto place = f_GetCentre(button);
        for (; times > 0; --times) {
            f_Touch(place);
            app.advance(.1);
        }
        settle();
        isTouching = false;
    }
    // What he can touch there, each kind once.
    static std::vector<Ref<SceneObject>> buttons(const SceneObject& above, std::set<std::string>& known) {
        std::vector<Ref<SceneObject>> found;
        for (const auto& button : f_GetButtons(above))
            if (f_CanBeTouched(*button) && !(button->has("grey") && button->isOn("grey")) &&
                !button->has("contentY") && known.insert(placeOf(*button)).second)
                found.push_back(button);
        return found;
    }
    // The one thing to do in a dialog.
    static Ref<SceneObject> answerOf(const SceneObject& dialog) {
        for (const auto& button : f_GetButtons(dialog))
            if (button->has("style") && button->text("style") == "gold" && f_CanBeTouched(*button))
                return button;
        return nullptr;
    }

    // Touches a button, and what then asks him. Gives whether he has paid.
    bool buy(const Ref<SceneObject>& button, int times = 1) {
        if (!button || !f_CanBeTouched(*button)) return false;
        touch(*button, times);
        for (int questions = 0; !paid && questions < 2; ++questions) {
            auto& dialog = top();
            if (dialog.name() == page || dialog.number("dim") == 0 || !isAboutMoney(dialog)) return false;
            const auto yes = answerOf(dialog);
            if (!yes) return false;
            touch(*yes, times);
        }
        return paid > 0;
    }
    void checkPrice(const std::string& where) {
        EXPECT_TRUE(read.contains(paid)) << where << " takes " << paid << ", which he hasn't read";
        EXPECT_EQ(purchases, 1) << where;
    }
    void check(const Ref<SceneObject>& button) {
        if (!button) return;
        const auto where = page + '/' + placeOf(*button);
        if (!buy(button)) return;
        ++places;
        checkPrice(where);
        comeBack();
        isLost = true;
        const bool isSold = buy(button);
        isLost = false;
        if (!isSold) return comeBack();
        checkPrice(where + ", once more,");
        returnToSampleGame();
        app.advance(.3);  // what has come is told
        comeBack();
        if (buy(button, 2)) checkPrice(where + ", after a lost answer and with two quick touches,");
    }
};

TEST_F(PaidAsShownEverywhereTest, NobodyPaysMoreThanHeHasRead) {
    static const std::set<std::string> elsewhere{
        "LoginPage",   "LoginQueuePage", "RegisterPage", "SelectServerPage", "ShowLogoPage",    "WaitTipPage",
        "LoadingPage", "ResLoadPage",    "MainMenu",     "CreateRolePage",   "SwichAccountPage"};
    for (const auto& name : pages.f_BuiltPages()) {
        if (elsewhere.contains(name)) continue;
        page = name;
        openSamplePage(name);
        settle();
        std::set<std::string> known;
        const auto stands = [&] { return pages.f_CheckUIIsOpen(name); };
        if (!stands()) continue;
        std::vector<Ref<SceneObject>> waiting;
        const auto see = [&] {
            if (stands())
                for (const auto& button : buttons(*SceneObject::root()->find(name), known))
                    waiting.push_back(button);
        };
        see();
        while (!waiting.empty()) {
            const auto button = waiting.back();
            waiting.pop_back();
            comeBack();
            check(button);
            see();  // a tab may show others
        }
        for (auto* open : inView()) f_ClosePage(open->m_strMonoName());
    }
    EXPECT_GT(places, 15) << "he finds hardly anything to pay for";
}
}  // namespace
