#include "engine/Text.h"

#include <QString>

namespace {
QString read(std::string_view text) {
    return QString::fromUtf8(text.data(), static_cast<qsizetype>(text.size()));
}
}  // namespace

std::optional<std::string_view> textIn(std::string_view file) {
    constexpr std::string_view kMark = "\xEF\xBB\xBF";
    if (file.find('\0') != file.npos || !QUtf8StringView(file.data(), std::ssize(file)).isValidUtf8())
        return {};
    return file.substr(file.starts_with(kMark) ? kMark.size() : 0);
}

std::string foldCase(std::string_view text) {
    return read(text).normalized(QString::NormalizationForm_KC).toCaseFolded().toStdString();
}

std::string onOneLine(std::string_view text) { return read(text).simplified().toStdString(); }

int lettersWithin(std::string_view text, std::size_t bytes) {
    const auto isEnd = [&](std::size_t at) { return at == text.size() || (text[at] & 0xC0) != 0x80; };
    int letters = 0;
    for (std::size_t end = 1; end <= std::min(bytes, text.size()); ++end) letters += isEnd(end);
    return letters;
}

std::string dotted(std::int64_t number) {
    std::string written = std::to_string(number);
    const std::size_t first = number < 0;
    for (std::size_t at = written.size(); at > first + 3;) written.insert(at -= 3, 1, '.');
    return written;
}

std::string withComma(std::string number) {
    if (const auto point = number.find('.'); point != number.npos) number[point] = ',';
    return number;
}
