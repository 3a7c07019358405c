#pragma once
#include <deque>
#include <string>
#include <vector>

#include "engine/SceneObject.h"

// Plays the named animations of a hero or an effect, one at a time on each track; what a higher track moves,
// the lower ones leave alone. It follows game time, and rests while its object is hidden.
class Animation : public Component {
public:
    // One that doesn't loop stays in its last pose. The empty name gives the track up.
    void play(const std::string& name, bool loop = false, std::size_t track = 0);
    // Once what plays on the track has come to its end.
    void queue(const std::string& name, bool loop = false, std::size_t track = 0);
    std::string playing(std::size_t track = 0) const;
    void setTimeScale(double scale) { timeScale_ = scale; }
    std::size_t pictures() const;  // that it consists of at this moment: joints or sparks

    // An animation has come to its end; a loop tells it each time round.
    void onComplete(Callback<const std::string&> listener) { completed_ = std::move(listener); }
    // An animation has left its track: it is through and nothing follows, or another took its place.
    void onEnd(Callback<const std::string&> listener) { ended_ = std::move(listener); }

protected:
    struct Entry {
        std::string name;
        bool loop = false;
        double length = 0;
        double at = 0;   // seconds since it began
        double end = 0;  // when it is through, or the next time round
        bool over = true;
        int id = 0;
    };
    struct Track {
        Entry now;
        std::deque<Entry> next;
    };
    void onCreate() override;
    void onDestroy() override;
    virtual double lengthOf(const std::string& name) const = 0;  // 0 when there is none of that name
    virtual void switched() {}                                   // a track has got another animation
    virtual void show(double passed) = 0;
    const std::vector<Track>& tracks() const { return tracks_; }

private:
    Track& track(std::size_t index);
    Entry make(const std::string& name, bool loop);
    void start(std::size_t track, Entry entry);
    void frame();
    void advance(std::size_t track, double passed);
    static void tell(const Callback<const std::string&>& listener, const std::string& name);

    std::vector<Track> tracks_{1};
    double timeScale_ = 1;
    double last_ = 0;
    int call_ = 0;
    int lastId_ = 0;
    Callback<const std::string&> completed_, ended_;
};
