#include "framework/net/SocketPackTools.h"

#include <limits>
#include <stdexcept>

#include "framework/net/CreateSocketBuf.h"
#include "framework/net/ReadBuf.h"

std::string SocketPackTools::PackBody(NetMsgHead& stHead, std::string_view BodyBytes) {
    const auto length = HEADLEN + BodyBytes.size();
    if (length > std::numeric_limits<std::uint16_t>::max())
        throw std::length_error(fmt::format("a request of {} bytes is too long", BodyBytes.size()));
    stHead.wTemp = static_cast<std::uint16_t>(length);
    stHead.wLen = static_cast<std::int32_t>(length);
    return CreateSocketBuf(stHead, BodyBytes).f_GetBuf();
}

int SocketPackTools::packetLength(std::string_view stream, int iBlockLen) {
    if (iBlockLen > 0) return iBlockLen;
    if (stream.size() < sizeof(NetMsgHead::wTemp)) return 0;
    const int length = ReadBuf(stream).f_ReadObj<u16>();
    if (length > kLongestReceived) return zqSocketCode::kLostInside;
    if (length < HEADLEN) return zqSocketCode::kMalformed;
    if (stream.size() >= sizeof(NetMsgHead) && ReadBuf(stream).f_ReadObj<NetMsgHead>().wLen > length)
        return zqSocketCode::kMalformed;
    return static_cast<int>(sizeof(NetMsgHead::wTemp)) + length;
}
