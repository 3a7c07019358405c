#pragma once
#include <functional>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "engine/SceneObject.h"
#include "standin/StandIn.h"

// Plays from the first minute on by what the game suggests: he touches where a hand points, what has a red
// dot and the golden button of a page, follows his main task, and fights on. When he has no energy left and
// nothing else waits, he sleeps.
class Novice {
public:
    // `wait` lets so many seconds of the game pass, with its servers.
    Novice(StandIn& servers, std::function<void(double seconds)> wait);

    void goOn();  // by one touch
    bool touch(std::string_view path, double seconds = .5);

    struct Story {
        double played = 0;  // seconds, without those that he slept
        int nights = 0;
        int fights = 0, lost = 0;      // of the main line
        int lostInRow = 0, worst = 0;  // against the same foe; the longest such row
        std::string worstFoe;
    };
    const Story& f_GetStory() const { return story_; }
    // Main tasks that led him nowhere, and red dots with nothing behind them, by how often.
    const std::map<std::string, int>& f_GetInVain() const { return inVain_; }
    const std::vector<std::string>& f_GetPath() const { return path_; }

private:
    void press(const SceneObject& widget, double seconds);
    bool touch(const Ref<SceneObject>& widget, double seconds = .5);
    bool touchWhatIsSuggested(const SceneObject& page);
    bool useHead(const SceneObject& page);
    bool standBy(const SceneObject& page);
    bool replaceWeakest(const SceneObject& page);
    bool dressAll(const SceneObject& page);
    bool trainAll(const SceneObject& page);
    bool trainHero(const SceneObject& page);
    bool refine(const SceneObject& page);
    Ref<SceneObject> showCell(const SceneObject& page, std::string_view list, int number);
    bool chooseHero(const SceneObject& page);
    bool recycle(const SceneObject& page);
    bool touchFoe(const SceneObject& page, std::string_view map, std::string_view foe);
    bool seekPiece(const SceneObject& page);
    bool drawHero(const SceneObject& page);
    bool goToShop(const SceneObject& page);
    void leave(const SceneObject& page);
    void goOut(const SceneObject& page);
    void atHome(const SceneObject& menu);
    void fightOn(const SceneObject& page, std::string_view map);
    bool enter(const SceneObject& page, std::string_view map);
    bool isTooWeakFor(const std::string& tab) const;
    std::string chooseTab() const;
    void noteFight();
    bool followTask();
    void sleep();

    StandIn& servers_;
    std::function<void(double)> wait_;
    Story story_;
    std::map<std::string, int> tried_;  // in vain since he last grew, slept or lost, by place
    std::vector<std::string> way_;      // that he went since he was at home
    std::map<std::string, int> inVain_;
    std::string dot_;  // that he has followed, until he finds something there
    std::vector<std::string> path_;
    int level_ = 0, strongest_ = 0;
    int task_ = 0, taskValue_ = 0;          // when he last went there
    int waited_ = 0;                        // for a hand that is about to come
    bool isLaidOut_ = false;                // since he last touched something
    bool isNoted_ = false;                  // the result of the last fight
    bool mustGrow_ = false;                 // before he tries again
    int sweeps_ = 0;                        // since he has lost
    std::string tab_ = "TabMain";           // of the chapters that he fights in
    std::map<std::string, double> needed_;  // the power to come back there with, since he has lost
    std::map<std::string, int> foes_;       // the furthest that he has fought there, a DungeonTollgateDT
};
