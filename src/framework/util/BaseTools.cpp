#include "framework/util/BaseTools.h"

#include <charconv>

#include "engine/Log.h"

namespace {
bool isBlank(char c) { return c == ' ' || (c >= '\t' && c <= '\r'); }

template <class Number>
Number toNumber(std::string_view text) {
    if (text.empty()) return 0;
    if (const auto number = BaseTools::f_ToNumber<Number>(text)) return *number;
    BaseTools::f_LogBadNumber(text);
    return 0;
}
}  // namespace

int BaseTools::atoi(std::string_view text) { return toNumber<int>(text); }
std::int64_t BaseTools::atol(std::string_view text) { return toNumber<std::int64_t>(text); }
float BaseTools::atof(std::string_view text) { return toNumber<float>(text); }

template <class Number>
std::optional<Number> BaseTools::f_ToNumber(std::string_view text) {
    while (!text.empty() && isBlank(text.front())) text.remove_prefix(1);
    while (!text.empty() && isBlank(text.back())) text.remove_suffix(1);
    if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
    const char* const end = text.data() + text.size();
    Number number = 0;
    const auto read = std::from_chars(text.data(), end, number);
    if (read.ec != std::errc() || read.ptr != end) return std::nullopt;
    return number;
}
template std::optional<int> BaseTools::f_ToNumber(std::string_view);
template std::optional<std::int64_t> BaseTools::f_ToNumber(std::string_view);
template std::optional<double> BaseTools::f_ToNumber(std::string_view);
template std::optional<float> BaseTools::f_ToNumber(std::string_view);

void BaseTools::f_LogBadNumber(std::string_view text, std::string_view where) {
    logError("Lỗi chuyển đổi dữ liệu, tên dữ liệu：{} {}", text, where);
}
