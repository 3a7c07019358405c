#include "framework/net/CreateSocketBuf.h"

int CreateSocketBuf::f_Add(std::string_view bytes) {
    buffer_ += bytes;
    return f_GetLen();
}

int CreateSocketBuf::f_Add(std::string_view ppSQL, std::size_t iTextBufLen) {
    const auto end = buffer_.size() + iTextBufLen;
    buffer_ += ppSQL;
    buffer_.resize(end);
    return f_GetLen();
}

int CreateSocketBuf::f_AddEndString(std::string_view ppSQL) {
    f_Add(static_cast<std::int32_t>(ppSQL.size()));
    return f_Add(ppSQL);
}

int CreateSocketBuf::f_Update(int iPos, std::int32_t iData) {
    if (iPos < 0 || iPos > f_GetLen() - static_cast<int>(sizeof iData)) return -909;
    buffer_.replace(iPos, sizeof iData, CreateSocketBuf(iData).buffer_);
    return f_GetLen();
}
