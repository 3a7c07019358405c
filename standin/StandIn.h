#pragma once
#include <filesystem>
#include <functional>
#include <memory>
#include <string>
#include <string_view>

// Small servers on this machine for trying the game and for its tests: a content host, a game server and a
// relation server. They are a small game: each feature has a file here with its rules, as Feature.h says.
// Players find two game servers, each with a world of its own: in the first one all begin at level 1, in the
// other one rich and at level 70.
//
// Switches change how they behave:
//
//     level=42           new roles of the first world begin at that level, and rich: they have something for
//                        each page to show
//     grown=42           they begin at that level, and have done nothing yet
//     later=3600         the clock here goes on by so many seconds: energy comes back, a new day begins
//     till=hang          the till takes money and forgets to deliver until it is asked (till=: it delivers)
//     players=FOLDER     players are kept there, and those who are there already come back
//
// and some let one see the client in trouble:
//
//     login=50003        logins get that result (0: works again)
//     queue=37           logins wait at that place of the queue
//     refuse=10203:7     that request is refused with that code
//     delay=2.5          every answer comes that many seconds late
//     hangup=10002       that request is answered by half an answer and a closed connection
//     lose=10002         that request is fulfilled, but the connection closed before its answer
//     mute=10002         that request is never answered
//     lose=next          so with the next request of a player, whatever it is (refuse=next:7, mute=next)
//     package=100013     that package of the client is the newest
//     tables=broken      the table file arrives damaged (cut: half of it; missing: not at all)
//     resources=broken   all other files arrive damaged
//     file=NAME:TEXT     that text is sent in place of the file (file=NAME: the file again)
//     drop=game          hangs up on all clients of that server now (relation, content)
//     down=game          and takes no new ones until up=game
class StandIn {
public:
    struct World {
        // Packs the tables, with the dates of the round of events that begins on that day.
        std::function<std::string(int firstDay)> tables;
        std::filesystem::path resources;  // pictures and sounds that clients download after it, if any
        std::filesystem::path service;    // what the content host tells its players, such as the news
    };
    // Port 0 is any free one.
    explicit StandIn(World world, int contentPort = 0);
    ~StandIn();

    std::string contentUrl() const;

    // Writes all that the content host gives into a folder, for any web server. Of a version file that is
    // there already, only the versions change: the list of servers is its owner's, and a new client begins
    // with that of the one before. Throws when something in it would keep players out.
    void publish(const std::filesystem::path& folder);

    // "login=50003". Gives false for one that it doesn't know.
    bool set(std::string_view line);
    // How often a request has come, by command or by the end of a path.
    int asked(int command) const;
    int asked(std::string_view path) const;

    struct Private;

private:
    std::unique_ptr<Private> d_;
};
