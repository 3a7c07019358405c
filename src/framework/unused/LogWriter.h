#pragma once
#include <condition_variable>
#include <fstream>
#include <mutex>
#include <string>
#include <string_view>
#include <thread>

// Appends lines to a log file, one file a day. A thread of its own writes them, so no frame waits for the
// disk.
class LogWriter {
public:
    // Goes on with the file of today, and stays with it after midnight.
    LogWriter();
    ~LogWriter() { Release(); }

    void WriteLog(std::string_view line);
    // Writes what still waits and closes the file. Lines that come later are dropped.
    void Release();
    void UploadTodayLog() {}  // nobody takes it

private:
    void work(const std::stop_token& end);

    std::ofstream file_;
    std::mutex lock_;  // guards the two below
    std::string waiting_;
    bool open_;
    std::condition_variable_any written_;
    std::jthread thread_;
};
