#pragma once
#include <map>
#include <string>

#include "engine/SceneObject.h"

struct DungeonTollgateDT;
class Novice;

// How the game has gone so far.
struct Story {
    double played = 0;  // seconds, without those that he slept
    int nights = 0;
    int fights = 0, lost = 0;      // of the main line
    int lostInRow = 0, worst = 0;  // against the same foe; the longest such row
    std::string worstFoe;
};

// How the novice fights his way from chapter to chapter. Who has lost comes back when he is as strong as one
// should be there. Until then he sweeps the places before it, and fights among the elite.
class Campaign {
public:
    Campaign(Novice& he, Story& story) : he_(he), story_(story) {}

    void watch();                        // what comes of a fight
    bool goOn(const SceneObject& page);  // on a map, by one touch
    void leaveMap() { tab_.clear(); }
    void setOut() { mustGrow_ = false; }
    static bool f_HasEnergy();

private:
    using Places = std::vector<Ref<SceneObject>>;

    std::string chooseTab();
    bool isTooWeakFor(const std::string& tab) const;
    bool enter(const SceneObject& page, std::string_view map);
    bool sweep(const Places& won);
    bool sweepLegends(const Places& won);
    void note(const DungeonTollgateDT& foe, bool isWon);

    Novice& he_;
    Story& story_;
    bool isNoted_ = false;                  // the result of the last fight
    bool mustGrow_ = false;                 // before he tries again
    int sweeps_ = 0;                        // since he has lost
    std::string tab_ = "TabMain";           // of the chapters that he fights in
    bool hasLegends_ = false;               // to fight today
    std::map<std::string, double> needed_;  // the power to come back there with, since he has lost
    std::map<std::string, int> foes_;       // the furthest that he has fought there, a DungeonTollgateDT
};
