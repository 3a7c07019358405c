#include "engine/Text.h"

#include <QLocale>
#include <QString>

namespace {
QString read(std::string_view text) {
    return QString::fromUtf8(text.data(), static_cast<qsizetype>(text.size()));
}
}  // namespace

std::string foldCase(std::string_view text) {
    return read(text).normalized(QString::NormalizationForm_KC).toCaseFolded().toStdString();
}

std::string onOneLine(std::string_view text) { return read(text).simplified().toStdString(); }

std::string dotted(std::int64_t number) {
    std::string written = std::to_string(number);
    const std::size_t first = number < 0;
    for (std::size_t at = written.size(); at > first + 3;) written.insert(at -= 3, 1, '.');
    return written;
}

std::string localNumber(std::string number) {
    const auto point = number.find('.');
    if (point != number.npos) number.replace(point, 1, QLocale().decimalPoint().toStdString());
    return number;
}
