/*
 * Reads, writes and blends colours; alpha is last in the text it reads but first in the text it
 * writes, so the two forms can't be exchanged.
 */
#include "engine/Colour.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <cmath>

Colour Colour::from(std::string_view text) {
    if (text.starts_with('#')) text.remove_prefix(1);
    std::uint32_t digits = 0;
    const auto [end, fault] = std::from_chars(text.data(), text.data() + text.size(), digits, 16);
    if (fault != std::errc() || end != text.data() + text.size() || (text.size() != 6 && text.size() != 8))
        return {};
    // Six digits become opaque: ff8000 turns into ff8000ff, so red is 1 and green 128 / 255.
    if (text.size() == 6) digits = digits << 8 | 0xff;
    const auto part = [digits](int shift) { return static_cast<float>(digits >> shift & 0xff) / 255; };
    return {part(24), part(16), part(8), part(0)};
}

std::string Colour::forWidget() const {
    // A part outside 0 to 1, as mix() can give, wouldn't fit into two digits.
    const auto byte = [](float part) { return std::lround(std::clamp(part, 0.0F, 1.0F) * 255); };
    return fmt::format("#{:02x}{:02x}{:02x}{:02x}", byte(a), byte(r), byte(g), byte(b));
}

Colour mix(const Colour& from, const Colour& to, double part) {
    const auto p = static_cast<float>(part);
    return {std::lerp(from.r, to.r, p), std::lerp(from.g, to.g, p), std::lerp(from.b, to.b, p),
            std::lerp(from.a, to.a, p)};
}
