/*
 * Collects lines in memory under a lock while a second thread swaps them out and writes them to
 * the file of the day. If the file can't be opened, no thread starts and lines are dropped.
 */
#include "framework/unused/LogWriter.h"

#include <fmt/chrono.h>

#include "engine/Log.h"
#include "engine/Storage.h"

LogWriter::LogWriter() {
    const auto today = fmt::localtime(std::chrono::system_clock::to_time_t(std::chrono::system_clock::now()));
    const auto path = dataFolder() / "log" / fmt::format("log_{:%Y%m%d}.txt", today);
    std::error_code fault;
    std::filesystem::create_directories(path.parent_path(), fault);
    file_.open(path, std::ios::app);
    open_ = file_.is_open();
    if (open_)
        thread_ = std::jthread([this](const std::stop_token& end) { work(end); });
    else
        logError("no log file at {}", path.string());
}

void LogWriter::WriteLog(std::string_view line) {
    const std::scoped_lock guard(lock_);
    if (!open_) return;
    waiting_.append(line) += '\n';
    written_.notify_one();
}

void LogWriter::Release() {
    {
        // No line can be added after this, so the thread has a last one to reach. Only then may
        // the file close, which the thread uses without the lock.
        const std::scoped_lock guard(lock_);
        open_ = false;
    }
    thread_ = {};  // ends it once nothing waits
    file_.close();
}

void LogWriter::work(const std::stop_token& end) {
    std::unique_lock guard(lock_);
    // After a stop request this still gives true while text waits, so the rest is written before
    // the loop ends.
    while (written_.wait(guard, end, [this] { return !waiting_.empty(); })) {
        const auto lines = std::exchange(waiting_, {});
        guard.unlock();
        file_ << lines << std::flush;
        guard.lock();
    }
}
