#include "core/data/DailyQuery.h"

#include "core/net/ChatSocket.h"

namespace {
// Each server's news are only lost with its own connection.
int loginsFor(int command) {
    return command >= CR_Login ? ChatSocket::GetInstance().f_GetLogins()
                               : GameSocket::GetInstance().f_GetLogins();
}
}  // namespace

DailyQuery::DailyQuery(int iCommand, Callback<> known, CreateSocketBuf body)
    : command_(iCommand), known_(std::move(known)), body_(std::move(body)) {}

void DailyQuery::operator()(SocketCallbackDT callbacks) {
    if (GameSocket::GetInstance().f_GetServerTime() < validUntil_ && loginsFor(command_) == login_) {
        known_();
        callbacks.m_zqCallbackSuc();
        return;
    }
    waiting_.push_back(std::move(callbacks));
    if (waiting_.size() > 1) return;
    begins_ = true;
    f_Request(command_, body_, {{this, &DailyQuery::f_Answered}, {this, &DailyQuery::f_Refused}});
}

void DailyQuery::f_Answered() {
    validUntil_ = GameSocket::GetInstance().f_Day2Day().f_GetNextDayTime();
    login_ = loginsFor(command_);
    for (const auto& each : std::exchange(waiting_, {}))
        guarded("the answer to a daily question", [&] { each.m_zqCallbackSuc(); });
}

void DailyQuery::f_Refused(int result) {
    for (const auto& each : std::exchange(waiting_, {}))
        guarded("the refusal of a daily question", [&] { each.m_zqCallbackFail(result); });
}
