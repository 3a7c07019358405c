#pragma once
#include <functional>
#include <map>
#include <random>
#include <string>
#include <vector>

#include "engine/SceneObject.h"
#include "standin/StandIn.h"

// Plays like somebody who has never seen the game, on a line that is cut now and then: he touches whatever
// can be touched. What he finds is a fault:
//
//   - nothing on the screen can be touched, or nothing that he touches does anything any more;
//   - once the connection is back, a page doesn't show what it does when it is opened anew.
class Wanderer {
public:
    // `wait` lets so many seconds of the game pass, with its servers.
    Wanderer(StandIn& servers, std::function<void(double seconds)> wait, unsigned seed);

    void touch();
    const std::vector<std::string>& f_GetFaults() const { return faults_; }
    // How often each widget was touched, and how often anything came of that.
    struct Touched {
        int times = 0, answered = 0;
    };
    const std::map<std::string, Touched>& f_GetTouched() const { return touched_; }

private:
    Ref<SceneObject> choose();
    void trouble();
    void waitForConnection();
    void compareAnew();
    void report(const std::string& fault);

    StandIn& servers_;
    std::function<void(double)> wait_;
    std::mt19937 random_;
    std::vector<std::string> faults_, path_;  // the last touches
    std::map<std::string, Touched> touched_;
    int inVain_ = 0;
};
