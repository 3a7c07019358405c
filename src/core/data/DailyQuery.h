#pragma once
#include <utility>
#include <vector>

#include "core/net/GameSocket.h"

// A question that the server is asked once a day. Its answer stays right until then, as the server tells by
// itself what changes, or until the connection is lost. It is asked like any request, and answered at once
// when the answer is there:
//
//     DailyQuery f_QueryMonthCard{CS_QueryMonthCard};
//
//     DataPool::m_ActivityCommonData->f_QueryMonthCard(f_Told(&MonthCardTab::show));
class DailyQuery : public Target {
public:
    explicit DailyQuery(int iCommand, CreateSocketBuf body = {});

    void operator()(SocketCallbackDT callbacks = {});
    bool f_IsAnswered() const;  // and that is still right
    // Some questions are only answered by what the server then tells. Whoever hears that says so here.
    void f_Answered();
    void f_Forget() { day_ = 0; }  // what it said isn't so any more
    // Whether this is the first that the server tells since it was asked. A list begins anew with it.
    bool f_Begins() { return std::exchange(begins_, false); }
    Callback<> m_ToldNothing;  // the answer came without a list: there is nobody in it any more

private:
    void f_Refused(int result);

    int command_;
    CreateSocketBuf body_;
    int day_ = 0;  // of the answer
    int login_ = 0;
    bool begins_ = false;
    std::vector<SocketCallbackDT> waiting_;
};
