#pragma once
#include <functional>
#include <map>
#include <mutex>
#include <random>
#include <string>
#include <vector>

#include "engine/SceneObject.h"
#include "standin/StandIn.h"

// Plays like somebody who has never seen the game, on a line that is cut now and then: he touches whatever
// can be touched, sometimes again and again, and sometimes he leaves the game alone for some minutes. What he
// finds is a fault:
//
//   - for a moment nothing on the screen can be touched, or nothing that he touches does anything any more;
//   - a widget never does anything;
//   - once the connection is back, a page doesn't show what it does when it is opened anew;
//   - the log has a warning or an error.
class Wanderer : public Target {
public:
    // `wait` lets so many seconds of the game pass, with its servers.
    Wanderer(StandIn& servers, std::function<void(double seconds)> wait, unsigned seed);

    void touch();

    struct Found {
        int times = 0;
        std::string first;  // how it looked then, and the last touches that led there
    };
    const std::map<std::string, Found>& f_GetFaults() const { return faults_; }

    // What each place of the screen shows.
    using Sight = std::map<std::string, std::string>;

private:
    Ref<SceneObject> choose();
    void trouble();
    void hurries(Point place);  // each of these now and then
    void pauses();              // for some minutes,
    bool sleeps();              // and for some hours
    void noteUse(const SceneObject& widget);
    bool follows(const SceneObject& widget);
    bool seesChange(const Sight& before);
    void waitForConnection();
    void compareAnew();
    std::pair<Sight, Sight> watch(const SceneObject& page);
    void readLog(const char* expected);
    void report(const std::string& fault, const std::string& details = "");

    StandIn& servers_;
    std::function<void(double)> wait_;
    std::mt19937 random_;
    std::map<std::string, Found> faults_;
    std::vector<std::string> path_;  // the last touches
    struct Touched {
        int times = 0;
        bool isAnswered = false;
    };
    std::map<std::string, Touched> touched_;
    std::map<std::string, int> used_;  // pages that he has touched, and which opening that was
    int inVain_ = 0;
    std::mutex lock_;  // guards log_ alone
    std::vector<std::string> log_;
};
