#include "tools/Wanderer.h"

#include <algorithm>
#include <regex>
#include <set>

#include "core/data/RuntimeValues.h"
#include "core/net/ChatSocket.h"
#include "core/net/GameSocket.h"
#include "core/ui/UIFramwork.h"
#include "engine/Log.h"
#include "tools/Touch.h"
#include "ui/MarqueeLane.h"

namespace {
using Sight = Wanderer::Sight;

constexpr double kGlance = .3, kAnswers = 1, kSettles = 3;  // seconds
constexpr double kHearsTime = 35;                           // from the server, with a ping
constexpr double kPatience = 150;  // the longest pause between two connections, and an answer
constexpr double kRests = 30;      // then what still moves goes on for ever
constexpr double kMoment = 2;      // in which he notices that nothing can be touched
constexpr int kMostInVain = 60, kDead = 5;
constexpr int kSleepEvery = 200, kPauseEvery = 70, kHurryEvery = 10;  // touches
constexpr int kTroubleEvery = 30;  // the same; lost more often, a connection is long in coming back

// What the player sees in an object, without the clocks and the news that float by.
void look(const SceneObject& above, const std::string& place, Sight& seen) {
    static const std::regex clock(R"(\d+:\d\d(:\d\d)?|(\d+(\[-\])? (giây|phút|giờ|ngày) *)+)");
    for (const auto& child : above.children()) {
        if (!child->shown() || child->get<MarqueeLane>()) continue;
        const auto here = place + '/' + child->name();
        std::string shown = ".";
        for (const auto* property : {"text", "sprite", "model", "count", "value", "maximum", "quality",
                                     "checked", "grey", "dot", "enabled", "surface"})
            if (child->has(property)) shown += fmt::format(" {}={}", property, child->text(property));
        seen[here] += std::regex_replace(shown, clock, "#");
        look(*child, here, seen);
    }
}
Sight look(const SceneObject& object) {
    Sight seen;
    look(object, object.name(), seen);
    return seen;
}
std::string at(const Sight& seen, const std::string& place) {
    const auto found = seen.find(place);
    return found == seen.end() ? "nothing" : found->second;
}

// What has a name and a picture is known by them at another place, too.
std::string thingIn(const std::string& shown) {
    static const std::regex thing(R"( text=.* sprite=\S+)");
    std::smatch found;
    return std::regex_search(shown, found, thing) ? found.str() : "";
}
std::string withoutNumbers(const std::string& text) {
    static const std::regex number(R"(\d+)");
    return std::regex_replace(text, number, "#");
}
std::string placeOf(const SceneObject& widget) {
    static const std::regex number(R"(/\d+(?=/|$))");
    std::string place = widget.name();
    for (auto above = widget.parent(); above && !above->get<zqUIBase>(); above = above->parent())
        place = above->name() + '/' + place;
    for (auto above = widget.parent(); above; above = above->parent())
        if (above->get<zqUIBase>()) place = above->name() + '/' + place;
    return std::regex_replace(place, number, "/#");
}

bool endsGame(const SceneObject& widget) { return widget.name() == "BtnExitLogin"; }
bool keepsWaiting(const SceneObject& widget) { return placeOf(widget) == "WaitTipPage/Panel/Mask"; }
bool scrolls(const SceneObject& widget) { return widget.has("contentY"); }
// One of several, and the one that is on.
bool isChosen(const SceneObject& widget) { return widget.has("checked") && widget.isOn("checked"); }

std::vector<Ref<SceneObject>> touchable() {
    auto widgets = f_GetButtons(*SceneObject::root());
    std::erase_if(widgets, [](const auto& widget) {
        return !f_CanBeTouched(*widget) || endsGame(*widget) || keepsWaiting(*widget) || scrolls(*widget);
    });
    return widgets;
}
// Whether a touch would count.
bool isHeard(const Ref<SceneObject>& widget) { return Application::instance().isHeard(f_GetCentre(*widget)); }

bool isWaiting() {
    const auto& pages = zqUIManage::GetInstance();
    return pages.f_CheckUIIsOpen("LoadingPage") || pages.f_CheckUIIsOpen("WaitTipPage");
}
std::string pagesInView() {
    std::string names;
    for (const auto* page : zqUIManage::GetInstance().f_GetInView()) names += ' ' + page->m_strMonoName();
    return names;
}

bool isOnline() {
    const auto online = [](const BaseSocket& socket) {
        return socket.f_GetSocketStatic() == EM_SocketStatic::OnLine;
    };
    return online(GameSocket::GetInstance()) && online(ChatSocket::GetInstance());
}
// Who has come to the login knows his name.
void signIn() {
    const auto page = SceneObject::root()->find("SwichAccountPage");
    if (!page || !page->shown()) return;
    page->find("InUserName")->setText("minh");
    page->find("InPsw")->setText("mật khẩu");
}

int starts() { return GameSocket::GetInstance().f_GetStarts() + ChatSocket::GetInstance().f_GetStarts(); }
}  // namespace

Wanderer::Wanderer(StandIn& servers, std::function<void(double)> wait, unsigned seed)
    : servers_(servers), wait_(std::move(wait)), random_(seed) {
    onLogLine({this, [this](LogLevel level, const std::string& line) {
                   const std::scoped_lock guard(lock_);
                   if (level != LogLevel::Info) log_.push_back(line);
               }});
}

void Wanderer::report(const std::string& fault, const std::string& details) {
    auto& found = faults_[fault];
    if (++found.times > 1) return;
    found.first = details + "\n    after";
    for (const auto& place : path_) found.first += " > " + place;
    logInfo("fault: {}{}", fault, found.first);
}

void Wanderer::readLog(const char* expected) {
    std::vector<std::string> lines;
    {
        const std::scoped_lock guard(lock_);
        lines.swap(log_);
    }
    const std::regex own(expected);
    std::erase_if(lines, [&](const auto& line) { return std::regex_match(line, own); });
    for (const auto& line : lines) report("logged: " + withoutNumbers(line), "\n    " + line);
}

// Rather what he knows least.
Ref<SceneObject> Wanderer::choose() {
    for (double waited = 0; waited < kPatience; waited += kGlance) {
        Application::instance().layOut();
        auto widgets = touchable();
        std::ranges::shuffle(widgets, random_);
        const bool isReached = !widgets.empty();
        std::erase_if(widgets, [](const auto& widget) { return !isHeard(widget); });
        const auto best = std::ranges::min_element(
            widgets, {}, [this](const auto& widget) { return touched_[placeOf(*widget)].times; });
        if (best != widgets.end()) return random_() % 3 ? *best : widgets.front();
        if (waited <= kMoment && waited + kGlance > kMoment && !isWaiting())
            report("for a moment nothing can be touched on" + pagesInView());
        // What has unfolded over the page folds up again, or takes it for a choice.
        const auto screen = SceneObject::root()->size();
        if (!isReached) f_Touch({random_() % 100 * screen.x / 100, random_() % 100 * screen.y / 100});
        wait_(kGlance);
    }
    return nullptr;
}

void Wanderer::trouble() {
    constexpr std::array kTroubles{"lose=next", "lose=next", "refuse=next:50001",
                                   "mute=next", "drop=game", "drop=relation"};
    if (random_() % kTroubleEvery == 0) servers_.set(kTroubles[random_() % kTroubles.size()]);
}
void Wanderer::hurries(Point place) {
    constexpr double kAgain = .12;  // seconds
    if (random_() % kHurryEvery) return;
    for (auto left = random_() % 12; left > 0; --left) {
        wait_(kAgain);
        Application::instance().press(place, true);
        Application::instance().release(place);
    }
}
void Wanderer::pauses() {
    constexpr int kLeast = 120, kMost = 600;  // seconds
    if (random_() % kPauseEvery == 0) wait_(kLeast + static_cast<int>(random_() % (kMost - kLeast)));
}
bool Wanderer::sleeps() {
    if (random_() % kSleepEvery) return false;
    servers_.set("later=21600");
    wait_(kHearsTime);
    return true;
}

void Wanderer::touch() {
    signIn();
    const auto widget = choose();
    const auto seen = look(*SceneObject::root());
    if (!widget) {
        std::string all;
        for (const auto& [place, shown] : seen) all += "\n      " + place + shown;
        return report("nothing can be touched", all);
    }
    const auto place = placeOf(*widget);
    path_.push_back(place);
    if (path_.size() > 12) path_.erase(path_.begin());
    trouble();
    const int before = starts();
    const bool wasChosen = isChosen(*widget);
    noteUse(*widget);
    const auto finger = f_GetCentre(*widget);
    Application::instance().touch(widget);
    hurries(finger);
    const bool isAnswered = seesChange(seen) || (widget && follows(*widget));
    inVain_ = isAnswered ? 0 : inVain_ + 1;
    if (inVain_ == kMostInVain) report("nothing does anything any more");
    auto& touched = touched_[place];
    touched.isAnswered |= isAnswered || wasChosen;
    if (++touched.times >= kDead && !touched.isAnswered) report("nothing comes of touching " + place);
    pauses();
    const bool isLater = sleeps();
    readLog(R"(refused with (992|999|50001)|.*Lỗi dữ liệu -99)");  // his own trouble
    if (RuntimeValues::m_curScene == EM_Scene::GameMain && (isLater || !isOnline() || starts() != before)) {
        waitForConnection();
        compareAnew();
        readLog(R"(refused with \d+|.*Lỗi dữ liệu -99)");  // some pages begin with a deed, such as a sweep
    }
}

// Whether it can be moved, as heroes can on a battlefield.
bool Wanderer::follows(const SceneObject& widget) {
    const auto others = touchable();
    if (others.empty()) return false;
    const auto place = [&] { return std::pair(widget.position(), widget.parent()->position()); };
    const auto from = f_GetCentre(widget), to = f_GetCentre(*others[random_() % others.size()]);
    const auto before = place();
    auto& application = Application::instance();
    application.press(from);
    application.moveTo({(from.x + to.x) / 2, (from.y + to.y) / 2});
    application.moveTo(to);
    const bool isMoved = place() != before;
    application.release(to);
    wait_(kAnswers);
    return isMoved;
}

void Wanderer::noteUse(const SceneObject& widget) {
    for (auto above = widget.parent(); above; above = above->parent())
        if (const auto* page = above->get<zqUIBase>()) used_[page->m_strMonoName()] = page->f_GetOpening();
}

// Some of what he is told is gone again a moment later.
bool Wanderer::seesChange(const Sight& before) {
    wait_(kGlance);
    const bool isAnswered = look(*SceneObject::root()) != before;
    wait_(kAnswers - kGlance);
    return isAnswered || look(*SceneObject::root()) != before;
}

void Wanderer::waitForConnection() {
    for (double waited = 0; waited < kPatience && !isOnline(); waited += kAnswers) wait_(kAnswers);
    wait_(kSettles);
}

// What the page shows at two moments, once it has come to rest. What still differs moves by itself.
std::pair<Sight, Sight> Wanderer::watch(const SceneObject& page) {
    std::pair<Sight, Sight> seen{{}, look(page)};
    for (double waited = 0; waited < kRests && seen.first != seen.second; waited += kSettles) {
        wait_(kSettles);
        seen.first = std::exchange(seen.second, look(page));
    }
    return seen;
}

// It keeps its parameter when it is closed and comes back. What he may have chosen on it would go with its
// closing, so then it only asks and shows all once more. What is another at each opening, such as a player
// whom it suggests, is no fault.
void Wanderer::compareAnew() {
    const auto pages = zqUIManage::GetInstance().f_GetInView();
    if (pages.empty() || RuntimeValues::m_curScene != EM_Scene::GameMain) return;  // back at the login
    const Ref page = pages.back();
    const auto name = page->m_strMonoName();
    const bool isUsed = used_[name] == page->f_GetOpening();
    const auto openAnew = [&] {
        if (isUsed) {
            GameSocket::GetInstance().f_AskAnew();
        } else {
            page->UI_HOLD({});  // which keeps its parameter
            page->UI_CLOSE({});
            page->UI_UNHOLD({});
        }
        return watch(page->object()).second;
    };
    const auto before = watch(page->object());
    if (!page || !page->f_IsOpen()) return;
    std::pair<Sight, Sight> now{openAnew(), {}};
    if (now.first == before.second || !page->f_IsOpen()) return;
    now.second = openAnew();
    if (!page->f_IsOpen()) return;
    auto places = before.second;
    places.insert(now.first.begin(), now.first.end());
    // Some lists begin with what waits for him, but don't move while he looks. Their page may begin with
    // something else, too.
    const auto hasMoved = [&](const auto& seen) {
        const auto thing = thingIn(seen.second);
        return !thing.empty() && thingIn(at(now.second, seen.first)) != thing &&
               std::ranges::any_of(now.second, [&](const auto& other) {
                   return thingIn(other.second) == thing &&
                          withoutNumbers(other.first) == withoutNumbers(seen.first);
               });
    };
    if (std::ranges::any_of(before.second, hasMoved)) return;
    std::set<std::string> restless;
    for (const auto& [place, _] : places)
        if (at(before.first, place) != at(before.second, place) ||
            at(now.first, place) != at(now.second, place))
            restless.insert(withoutNumbers(place));
    std::string first, all;
    for (const auto& [place, _] : places) {
        const auto was = at(before.second, place), is = at(now.second, place);
        const auto kind = withoutNumbers(place);
        if (was == is || restless.contains(kind)) continue;
        if (first.empty()) first = kind;
        all += "\n    " + place + "\n        was " + was + "\n        is  " + is;
    }
    if (!first.empty()) report(name + " shows something else when it is opened anew: " + first, all);
}
