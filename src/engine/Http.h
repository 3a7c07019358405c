#pragma once
#include <cstddef>
#include <memory>
#include <string>

#include "engine/Callback.h"

// Gets one file from a web server while the game goes on. Ask finished() each frame, or let a routine
// co_yield it. Any number can run at once; one that is dropped stops.
class HttpGet {
public:
    struct Limits {
        double silence = 30;  // seconds without a single byte, after which it gives up
        // Bytes of the largest file it takes, and of the largest whose size the server doesn't announce.
        std::size_t size = std::size_t{256} << 20;
        std::size_t unannounced = std::size_t{16} << 20;
    };
    explicit HttpGet(const std::string& url, const Limits& limits);
    explicit HttpGet(const std::string& url) : HttpGet(url, Limits()) {}
    HttpGet(HttpGet&&) noexcept;
    HttpGet& operator=(HttpGet&&) noexcept;
    ~HttpGet();

    void cancel();
    bool finished() const;
    // From 0 to 1, and above 0 from the first byte on. A half when the server doesn't say how much will come.
    double progress() const;

    // Once it has finished. The error is empty when the whole file has come.
    const std::string& error() const;
    int status() const;  // the server's, such as 404, or 0 when it gave none
    const std::string& body() const;

private:
    struct Transfer;
    std::unique_ptr<Transfer> transfer_;
};

// Looks up the address of a computer, such as "game.example.org", and tells it while the game goes on.
// Numbers are told at once, and an empty text when there is no such computer.
void findHost(const std::string& name, Callback<const std::string&> found);

// False when the phone knows that it has no network at all.
bool networkReachable();
