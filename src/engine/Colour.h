#pragma once
#include <cstdint>
#include <string>
#include <string_view>

// Components from 0 to 1.
struct Colour {
    float r = 1, g = 1, b = 1, a = 1;

    // "#rrggbb" or "#rrggbbaa", with or without the "#". Anything else is white.
    static Colour from(std::string_view text);
    // The form that widgets take: "#aarrggbb".
    std::string forWidget() const;
    friend bool operator==(const Colour&, const Colour&) = default;
};

Colour mix(const Colour& from, const Colour& to, double part);
