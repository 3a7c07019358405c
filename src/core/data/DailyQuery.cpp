/*
 * Asks the server once and shares the answer with everybody who asked meanwhile. operator() queues
 * the callback, f_Answered stamps the answer with the day and the loss count, and f_IsAnswered
 * compares both stamps with the present. f_Refused leaves the stamps alone, so a refusal doesn't
 * count as an answer.
 */
#include "core/data/DailyQuery.h"

#include "core/net/ChatSocket.h"

namespace {
// Grows whenever something that the server told may have been lost. Each server's news are only lost with its
// own connection.
int lossesOf(int command) {
    const auto& server = f_GetAnswering(command);
    return server.f_GetLogins() + server.f_GetStarts();
}
}  // namespace

DailyQuery::DailyQuery(int iCommand, CreateSocketBuf body) : command_(iCommand), body_(std::move(body)) {}

bool DailyQuery::f_IsAnswered() const {
    return day_ == NewDayTimer::f_GetDay() && lossesOf(command_) == login_;
}

void DailyQuery::operator()(SocketCallbackDT callbacks) {
    if (f_IsAnswered()) {
        callbacks.m_zqCallbackSuc();
        return;
    }
    waiting_.push_back(std::move(callbacks));
    if (waiting_.size() > 1) return;
    begins_ = true;
    f_Request(command_, body_, {{this, &DailyQuery::f_Answered}, {this, &DailyQuery::f_Refused}});
}

void DailyQuery::f_Answered() {
    day_ = NewDayTimer::f_GetDay();
    login_ = lossesOf(command_);
    // Still set when nobody has called f_Begins since the request.
    if (begins_) guarded("a list with nobody in it", [this] { m_ToldNothing(); });
    // Emptied before the calls, so a callback that asks again joins a fresh list.
    for (const auto& each : std::exchange(waiting_, {}))
        guarded("the answer to a daily question", [&] { each.m_zqCallbackSuc(); });
}

void DailyQuery::f_Refused(int result) {
    for (const auto& each : std::exchange(waiting_, {}))
        guarded("the refusal of a daily question", [&] { each.m_zqCallbackFail(result); });
}
