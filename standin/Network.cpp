/*
 * Serves TCP clients on the loopback address with a single poll loop. Each round waits without the
 * lock, then takes in new clients, reads what the lines sent, calls the port's handler for those
 * with new bytes, and sends the parcels that are due. Answers queue in a line's `out`, so they
 * leave in the order they were queued and a hang-up takes effect behind them. A pipe among the
 * polled descriptors lets other threads end the wait early.
 */
#include "standin/Network.h"

#include <arpa/inet.h>
#include <fcntl.h>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <stdexcept>
#include <utility>

#include "framework/net/SocketPackTools.h"

namespace {
using Clock = std::chrono::steady_clock;

void check(int result, int port) {
    if (result != 0) throw std::runtime_error("port " + std::to_string(port) + " is taken");
}
void answerAt(int door, int port) {
    constexpr int kQueue = 64;
    check(::listen(door, kQueue), port);
}

Clock::time_point after(double seconds) {
    return Clock::now() + std::chrono::duration_cast<Clock::duration>(std::chrono::duration<double>(seconds));
}

sockaddr_in loopback(int port) {
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    address.sin_port = htons(static_cast<std::uint16_t>(port));
    return address;
}
}  // namespace

// One arrival may hold several packets or part of one. Whole ones are handed on and erased in
// turn; if a packet of 40 bytes has only 25 here, they stay in `in` until the rest is appended.
void Line::hear(const std::function<void(int command, ReadBuf body)>& heard) {
    for (int length;
         (length = SocketPackTools::packetLength(in)) > 0 && std::cmp_less_equal(length, in.size());
         in.erase(0, static_cast<std::size_t>(length))) {
        ReadBuf packet(std::string_view(in).substr(0, static_cast<std::size_t>(length)));
        const int command = packet.f_ReadObj<NetMsgHead>().wAssistantCmd;
        heard(command, packet);
    }
}
void Line::tell(int command, const CreateSocketBuf& body, double afterSeconds) {
    NetMsgHead head{{}, {}, {}, {6}, {command}};
    send(SocketPackTools::PackBody(head, body.f_GetBuf()), afterSeconds);
}
void Line::send(std::string bytes, double afterSeconds) {
    out.push_back({after(afterSeconds), std::move(bytes)});
}
// An empty parcel marked as last: `deliver` reports the line dead when it gets there, after all
// that was queued before it.
void Line::hangUp() { out.push_back({Clock::now(), {}, true}); }

Network::Network() {
    if (pipe2(wake_, O_NONBLOCK | O_CLOEXEC) != 0) throw std::runtime_error("no pipe");
}

Network::~Network() {
    {
        // Held only for the flag and the wake-up. The thread needs the lock again after its poll,
        // so joining under it would never end.
        const std::scoped_lock guard(lock);
        running_ = false;
        wake();
    }
    if (thread_.joinable()) thread_.join();
    for (auto& door : doors_) {
        for (const auto& line : door.lines) close(line.socket);
        close(door.socket);
    }
    close(wake_[0]);
    close(wake_[1]);
}

// Takes no lock, and the thread walks `doors_`, so open the ports before `start`.
std::size_t Network::listen(int port, Handler handler) {
    const int door = openDoor(port);
    answerAt(door, port);
    doors_.push_back({door, port, std::move(handler), {}});
    return doors_.size() - 1;
}

int Network::openDoor(int& port) {
    const int door = socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    const int yes = 1;
    // Lets `setDown` bind the port again at once, though connections from before may linger on it.
    setsockopt(door, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
    auto address = loopback(port);
    socklen_t size = sizeof address;
    check(bind(door, reinterpret_cast<sockaddr*>(&address), size), port);
    // For port 0 the system picks one, and this reads back which. The caller's variable is
    // overwritten with it.
    getsockname(door, reinterpret_cast<sockaddr*>(&address), &size);
    port = ntohs(address.sin_port);
    return door;
}

int Network::port(std::size_t which) const { return doors_[which].port; }

void Network::start() {
    running_ = true;
    thread_ = std::thread([this] { run(); });
}

void Network::drop(std::size_t which) {
    for (auto& line : doors_[which].lines) line.hangUp();
    wake();
}

// A port that is down stays bound but doesn't listen, so clients are refused while the number
// remains taken. Coming up again only needs the listening.
void Network::setDown(std::size_t which, bool down) {
    auto& door = doors_[which];
    if (down) drop(which);
    if (std::exchange(door.isDown, down) == down) return;
    if (down) {
        shutdown(door.socket, SHUT_RDWR);  // the thread may still look at it, and keep it open
        close(door.socket);
        door.socket = openDoor(door.port);  // or somebody else might get the port meanwhile
    } else {
        answerAt(door.socket, door.port);
    }
    wake();
}

void Network::forEach(std::size_t which, const std::function<void(Line&)>& function) {
    std::ranges::for_each(doors_[which].lines, function);
}

// The byte itself means nothing. If the pipe is full the write fails, but then a wake-up is
// already waiting there.
void Network::wake() { [[maybe_unused]] const auto written = write(wake_[1], "", 1); }

int Network::untilNextParcel() {
    // At most a second, which also bounds how long a parcel queued through `forEach` goes
    // unnoticed, as that doesn't wake the thread.
    double wait = 1;
    for (const auto& door : doors_)
        for (const auto& line : door.lines)
            if (!line.out.empty())
                wait = std::min(wait,
                                std::chrono::duration<double>(line.out.front().due - Clock::now()).count());
    // Rounded up, or poll would return just before the parcel is due: 4.2 ms become 5. An overdue
    // one gives 0.
    return std::max(0, static_cast<int>(wait * 1000) + 1);
}

void Network::run() {
    std::unique_lock guard(lock);
    while (running_) {
        wait(guard);
        serve();
    }
}

void Network::serve() {
    for (auto& door : doors_) {
        welcome(door);
        std::erase_if(door.lines, [&](Line& line) { return !serve(door, line); });
    }
}

// Until somebody calls or sends something, or is to be sent something.
void Network::wait(std::unique_lock<std::mutex>& guard) {
    std::vector<pollfd> polled{{wake_[0], POLLIN, 0}};
    for (const auto& door : doors_) {
        // poll skips negative descriptors. A bound socket that doesn't listen would report a
        // hang-up at once and keep the loop spinning.
        polled.push_back({door.isDown ? -1 : door.socket, POLLIN, 0});
        for (const auto& line : door.lines) polled.push_back({line.socket, POLLIN, 0});
    }
    const int most = untilNextParcel();
    // `polled` is a copy, so others may change doors and lines during the poll. Its results aren't
    // read: `serve` tries every socket, and none of them blocks.
    guard.unlock();
    poll(polled.data(), polled.size(), most);
    guard.lock();
    char rest[64];
    while (read(wake_[0], rest, sizeof rest) > 0) {
    }
}

void Network::welcome(Door& door) {
    const int on = 1;  // or each message would wait until the one before it is acknowledged
    for (int client; (client = accept4(door.socket, nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC)) >= 0;) {
        setsockopt(client, IPPROTO_TCP, TCP_NODELAY, &on, sizeof on);
        door.lines.push_back({client, {}, {}, {}});
    }
}

bool Network::serve(const Door& door, Line& line) {
    const auto before = line.in.size();
    const bool open = receive(line);
    // Bytes that came just before the client closed are still handled, and answers already due are
    // still tried before the line is closed.
    if (line.in.size() > before) door.handler(line);
    if (deliver(line) && open) return true;
    close(line.socket);
    return false;
}

bool Network::receive(Line& line) {
    const int on = 1;  // the client holds its next message back until this one is acknowledged
    // Linux doesn't keep this option set, so it is renewed before each read.
    setsockopt(line.socket, IPPROTO_TCP, TCP_QUICKACK, &on, sizeof on);
    char bytes[16384];
    for (;;) {
        const auto count = recv(line.socket, bytes, sizeof bytes, 0);
        if (count == 0) return false;
        // Nothing more to read for now leaves the line open; other errors end it.
        if (count < 0) return errno == EAGAIN || errno == EINTR;
        line.in.append(bytes, static_cast<std::size_t>(count));
    }
}

bool Network::deliver(Line& line) {
    // Only the front is looked at, so a parcel due now waits behind one due later, and the order
    // holds.
    while (!line.out.empty() && line.out.front().due <= Clock::now()) {
        auto& parcel = line.out.front();
        const auto count = ::send(line.socket, parcel.bytes.data(), parcel.bytes.size(), MSG_NOSIGNAL);
        if (count < 0) {
            if (errno != EAGAIN) return false;
            // The client's buffer is full. Trying again in 5 ms keeps the loop from spinning,
            // since it polls only for input.
            parcel.due = after(0.005);
            return true;
        }
        parcel.bytes.erase(0, static_cast<std::size_t>(count));
        // send may take just a part; the rest stays at the front and is tried again.
        if (!parcel.bytes.empty()) continue;
        if (parcel.last) return false;
        line.out.pop_front();
    }
    return true;
}
