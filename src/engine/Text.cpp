#include "engine/Text.h"

#include <QLocale>
#include <QString>

std::string foldCase(std::string_view text) {
    return QString::fromUtf8(text.data(), static_cast<qsizetype>(text.size()))
        .normalized(QString::NormalizationForm_KC)
        .toCaseFolded()
        .toStdString();
}

std::string localNumber(std::string number) {
    const auto point = number.find('.');
    if (point != number.npos) number.replace(point, 1, QLocale().decimalPoint().toStdString());
    return number;
}
