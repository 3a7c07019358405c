#pragma once
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/SceneObject.h"
#include "standin/StandIn.h"
#include "tools/novice/Campaign.h"

// Plays from the first minute on by what the game suggests: he touches where a hand points, what has a red
// dot and the golden button of a page, follows his main task, and fights on. When he has no energy left and
// nothing else waits, he sleeps. What else he does on a page is a `Habit`.
class Novice {
public:
    // `wait` lets so many seconds of the game pass, with its servers.
    Novice(StandIn& servers, std::function<void(double seconds)> wait);

    void comeIn(std::string_view account);  // from the start of the game on; who is new begins it
    void goOn();                            // by one touch
    void sleep(int hours = 8);

    // Each says whether there was something to touch.
    bool touch(const Ref<SceneObject>& widget, double seconds = .5);
    bool touch(std::string_view path, double seconds = .5);
    bool touchUnlessInVain(const Ref<SceneObject>& widget, int times = kVisits);
    void hold(std::string_view path, double seconds);
    void wait(double seconds);
    // Of a list, only a part is there at a time.
    Ref<SceneObject> showCell(const SceneObject& page, std::string_view list, int number);

    // So often he touches the same thing in vain, until something greater has changed.
    static constexpr int kVisits = 2, kPatience = 3;
    static constexpr int kLessons = 20;  // that make somebody or something better
    // How often he has done that in vain since he last grew, slept or lost. Widgets go by their place.
    int& tried(const std::string& deed) { return tried_[deed]; }
    void tryAgain(std::string_view widget = "");  // wherever it is, or all

    const Story& f_GetStory() const { return story_; }
    // Main tasks that led him nowhere, and red dots with nothing behind them, by how often.
    const std::map<std::string, int>& f_GetInVain() const { return inVain_; }
    const std::vector<std::string>& f_GetPath() const { return path_; }

private:
    void press(const SceneObject& widget, double seconds);
    bool takeAdvice(const SceneObject& page);
    bool touchWhatIsSuggested(const SceneObject& page);
    void leave(const SceneObject& page);
    void goOut(const SceneObject& page);
    void atHome(const SceneObject& menu);
    bool followTask();

    StandIn& servers_;
    std::function<void(double)> wait_;
    Story story_;
    Campaign campaign_{*this, story_};
    std::map<std::string, int> tried_;
    std::vector<std::string> way_;  // that he went since he was at home
    std::map<std::string, int> inVain_;
    std::string dot_;  // that he has followed, until he finds something there
    std::vector<std::string> path_;
    int level_ = 0, strongest_ = 0;
    std::pair<int, int> task_;  // and how far it was when he last went there
    int taskNight_ = 0;         // since when it has stayed so
    int waited_ = 0;            // for a hand that is about to come
    bool isLaidOut_ = false;    // since he last touched something
};
