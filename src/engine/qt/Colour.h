#pragma once
#include <QColor>
#include <cmath>

inline QColor mixed(const QColor& from, const QColor& to, double share) {
    const auto part = [&](int a, int b) { return a + static_cast<int>(std::lround((b - a) * share)); };
    return {part(from.red(), to.red()), part(from.green(), to.green()), part(from.blue(), to.blue())};
}
