#pragma once
#include <chrono>
#include <functional>
#include <list>
#include <mutex>
#include <string>
#include <string_view>
#include <thread>
#include <vector>

#include "framework/net/CreateSocketBuf.h"
#include "framework/net/ReadBuf.h"

// A client on the line. What it sent waits in `in`; what it is sent goes out at its time.
struct Line {
    int socket;
    std::string in;
    // The packets that the game's protocol has in there.
    void hear(const std::function<void(int command, ReadBuf body)>& heard);
    void tell(int command, const CreateSocketBuf& body, double afterSeconds = 0);
    void send(std::string bytes, double afterSeconds = 0);
    void hangUp();  // once all is sent

    struct Parcel {
        std::chrono::steady_clock::time_point due;
        std::string bytes;
        bool last = false;
    };
    std::list<Parcel> out;
    std::string name;  // who logged in
};

// Waits for clients on ports of this machine, on a thread of its own. All handlers run there, under the lock
// that others take to look at or change what the handlers use. One that isn't started only does so in
// `serve`.
class Network {
public:
    using Handler = std::function<void(Line&)>;  // called whenever something has arrived

    Network();
    ~Network();

    // Gives a number to name the port by. Port 0 is any free one.
    std::size_t listen(int port, Handler handler);
    int port(std::size_t which) const;
    void start();
    void serve();

    std::mutex lock;
    // Under the lock:
    void drop(std::size_t which);
    void setDown(std::size_t which, bool down);
    void forEach(std::size_t which, const std::function<void(Line&)>& function);

private:
    struct Door {
        int socket;
        int port;
        Handler handler;
        std::list<Line> lines;
        bool isDown = false;
    };
    void run();
    void wait(std::unique_lock<std::mutex>& guard);
    void wake();
    int untilNextParcel();
    static int openDoor(int& port);
    static void welcome(Door& door);
    // These give false once the line is dead.
    static bool serve(const Door& door, Line& line);
    static bool receive(Line& line);
    static bool deliver(Line& line);

    std::vector<Door> doors_;
    int wake_[2];
    bool running_ = false;
    std::thread thread_;
};
