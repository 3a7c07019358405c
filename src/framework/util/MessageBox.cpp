/*
 * Passes debug lines to the log while it is open and to the registered listener. isHeard lets the
 * templates skip the formatting when neither is there.
 */
#include "framework/util/MessageBox.h"

#include "engine/Log.h"

namespace {
bool open = false;
zqMessageBoxCallback& listener() {
    // Made at first use, so that another file's static objects can already register.
    static zqMessageBoxCallback held;
    return held;
}
}  // namespace

void MessageBox::f_RegLogCall(zqMessageBoxCallback tccMessageBoxCallback) {
    listener() = std::move(tccMessageBoxCallback);
}
void MessageBox::f_OpenLog() { open = true; }
void MessageBox::f_CloseLog() { open = false; }

bool MessageBox::isHeard() { return open || listener(); }

void MessageBox::write(int iMsgType, const std::string& strMsg) {
    if (open) writeLog(iMsgType ? LogLevel::Error : LogLevel::Info, strMsg);
    listener()(iMsgType, strMsg);
}
