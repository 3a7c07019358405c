#include "tools/Wanderer.h"

#include <algorithm>
#include <regex>

#include "core/data/RuntimeValues.h"
#include "core/net/ChatSocket.h"
#include "core/net/GameSocket.h"
#include "core/ui/UIFramwork.h"
#include "engine/Log.h"
#include "framework/ui/zqUIEventListener.h"
#include "tools/Touch.h"
#include "ui/MarqueeLane.h"

namespace {
constexpr double kAnswers = 1, kSettles = 3;  // seconds
constexpr double kPatience = 150;             // the longest pause between two connections, and an answer
constexpr int kMostInVain = 60;
constexpr int kTroubleEvery = 30;  // touches; lost more often, a connection is long in coming back

// What the player sees of an object and all in it, without the clocks and the news that float by.
void describe(const SceneObject& object, const std::string& place, std::vector<std::string>& lines) {
    static const std::regex clock(R"(\d+:\d\d(:\d\d)?|\d+ (giây|phút|giờ|ngày))");
    for (const auto& child : object.children()) {
        if (!child->shown() || child->get<MarqueeLane>()) continue;
        const auto here = place + '/' + child->name();
        std::string line = here;
        for (const auto* property : {"text", "sprite", "model", "count", "value", "maximum", "quality",
                                     "checked", "grey", "dot", "enabled"})
            if (child->has(property)) line += fmt::format(" {}={}", property, child->text(property));
        lines.push_back(std::regex_replace(line, clock, "#"));
        describe(*child, here, lines);
    }
}
std::vector<std::string> describe(const SceneObject& object) {
    std::vector<std::string> lines;
    describe(object, object.name(), lines);
    return lines;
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

void collect(const SceneObject& above, std::vector<Ref<SceneObject>>& widgets) {
    for (const auto& child : above.children()) {
        if (!child->shown()) continue;
        if (child->get<zqUIEventListener>() && f_CanBeTouched(*child)) widgets.push_back(child);
        collect(*child, widgets);
    }
}
std::vector<Ref<SceneObject>> touchable() {
    std::vector<Ref<SceneObject>> widgets;
    collect(*SceneObject::root(), widgets);
    return widgets;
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
    : servers_(servers), wait_(std::move(wait)), random_(seed) {}

void Wanderer::report(const std::string& fault) {
    std::string way;
    for (const auto& place : path_) way += " > " + place;
    faults_.push_back(fault + "\n    after" + way);
    logError("{}", faults_.back());
}

// Rather what he knows least.
Ref<SceneObject> Wanderer::choose() {
    for (double waited = 0; waited < kPatience; waited += kAnswers) {
        auto widgets = touchable();
        std::ranges::shuffle(widgets, random_);
        const auto best = std::ranges::min_element(
            widgets, {}, [this](const auto& widget) { return touched_[placeOf(*widget)].times; });
        if (best != widgets.end()) return random_() % 3 ? *best : widgets.front();
        // What has unfolded over the page folds up again, or takes it for a choice.
        const auto screen = SceneObject::root()->size();
        f_Touch({random_() % 100 * screen.x / 100, random_() % 100 * screen.y / 100});
        wait_(kAnswers);
    }
    return nullptr;
}

void Wanderer::trouble() {
    constexpr std::array kTroubles{"lose=next", "lose=next", "refuse=next:50001",
                                   "mute=next", "drop=game", "drop=relation"};
    if (random_() % kTroubleEvery == 0) servers_.set(kTroubles[random_() % kTroubles.size()]);
}

void Wanderer::touch() {
    signIn();
    const auto widget = choose();
    if (!widget) {
        std::string seen;
        for (const auto& line : describe(*SceneObject::root())) seen += "\n      " + line;
        return report("nothing can be touched" + seen);
    }
    const auto place = placeOf(*widget);
    path_.push_back(place);
    if (path_.size() > 12) path_.erase(path_.begin());
    trouble();
    const int before = starts();
    const auto seen = describe(*SceneObject::root());
    f_Touch(f_GetCentre(*widget));
    wait_(kAnswers);
    auto& touched = touched_[place];
    const bool isAnswered = describe(*SceneObject::root()) != seen;
    ++touched.times;
    touched.answered += isAnswered;
    inVain_ = isAnswered ? 0 : inVain_ + 1;
    if (inVain_ == kMostInVain) report("nothing does anything any more");
    if (isOnline() && starts() == before) return;
    waitForConnection();
    compareAnew();
}

void Wanderer::waitForConnection() {
    for (double waited = 0; waited < kPatience && !isOnline(); waited += kAnswers) wait_(kAnswers);
    wait_(kSettles);
}

// It keeps its parameter when it is closed and comes back. What he may have chosen on it goes with its
// closing, so then it is only covered for a moment.
void Wanderer::compareAnew() {
    const auto pages = zqUIManage::GetInstance().f_GetInView();
    if (pages.empty() || RuntimeValues::m_curScene != EM_Scene::GameMain) return;
    auto& page = *pages.back();
    const auto before = describe(page.object());
    const auto isOnIt = [&](const std::string& place) {
        return place.starts_with(page.m_strMonoName() + '/');
    };
    page.UI_HOLD({});  // which keeps its parameter
    if (!std::ranges::any_of(path_, isOnIt)) page.UI_CLOSE({});
    page.UI_UNHOLD({});
    wait_(kSettles);
    if (!page.f_IsOpen()) return;
    const auto now = describe(page.object());
    if (now == before) return;
    std::string fault = page.m_strMonoName() + " shows something else when it is opened anew";
    const auto [was, is] = std::ranges::mismatch(before, now);
    if (was != before.end()) fault += "\n    was " + *was;
    if (is != now.end()) fault += "\n    is  " + *is;
    report(fault);
}
