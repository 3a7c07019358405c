#pragma once
#include <algorithm>
#include <functional>
#include <vector>

#include "core/net/GameSocket.h"

// A long list that the server tells page by page, as far as somebody reads it: a ranking, all guilds. After a
// while it is another one, and is told anew.
template <class Row>
class PagedList : public Target {
public:
    // Whether the one that was told at a time, in Unix seconds, is too old by now for who opens it, or for
    // who reads on.
    using IsOld = std::function<bool(i32 told, i32 now, bool first)>;
    using Ask = std::function<void(int page, SocketCallbackDT callbacks)>;

    PagedList(int pages, IsOld isOld, Ask ask)
        : pages_(pages), isOld_(std::move(isOld)), ask_(std::move(ask)) {}

    // The first page, or one more. The answer comes at once when it is there, or when there are no more.
    void operator()(bool first, SocketCallbackDT callbacks) {
        const i32 now = GameSocket::GetInstance().f_GetServerTime();
        const bool isOld = !told_ || isOld_(told_, now, first);
        const bool isWhole = page_ == pages_ || heard_ < page_ * kRows;
        if (waiting_.empty() && !isOld && (first || isWhole)) return void(callbacks.m_zqCallbackSuc());
        waiting_.push_back(std::move(callbacks));
        if (waiting_.size() > 1) return;
        if (isOld) {
            told_ = now;
            page_ = heard_ = 0;
            rows.clear();
        }
        ask_(page_, {{this, &PagedList::onAnswer}, {this, &PagedList::onRefused}});
    }

    std::vector<Row> rows;          // the server tells them with its answer, or soon after
    void f_Forget() { told_ = 0; }  // it has changed: whoever comes next reads it anew

    // Adds a row. Who has been overtaken since the last page was told is in the list already.
    template <class Id>
    void f_Save(const Row& row, Id id) {
        ++heard_;
        const auto known = std::ranges::find(rows, std::invoke(id, row), id);
        known == rows.end() ? rows.push_back(row) : void(*known = row);
    }

private:
    static constexpr int kRows = 10;

    void onAnswer() {
        ++page_;
        for (const auto& each : std::exchange(waiting_, {}))
            guarded("who reads a long list", [&] { each.m_zqCallbackSuc(); });
    }
    void onRefused(int result) {
        if (!page_) told_ = 0;
        for (const auto& each : std::exchange(waiting_, {}))
            guarded("who reads a long list", [&] { each.m_zqCallbackFail(result); });
    }

    int pages_;
    IsOld isOld_;
    Ask ask_;
    i32 told_;
    int page_ = 0;   // that comes next
    int heard_ = 0;  // rows, also those that came twice
    std::vector<SocketCallbackDT> waiting_;
};
