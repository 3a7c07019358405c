#include "framework/net/zqSocketMessagePool.h"

bool zqSocketMessagePool::f_Router(const SockHead& stHead, std::string_view bytes) {
    const auto found = listenerDict_.find(stHead.iPackType);
    if (found == listenerDict_.end()) return false;
    const auto listeners = found->second;  // one of them may take them all off, or end the connection
    listeners->Route(ReadBuf(bytes));
    return true;
}
