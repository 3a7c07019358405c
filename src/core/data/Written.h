#pragma once
#include "core/ui/UITexts.h"
#include "framework/net/SockBaseDT.h"

// What a player has written, as it lies in a message: his name, or that of his guild. Whoever reads it has a
// string for all to see, in which nothing stands for a colour.
template <std::size_t N>
class Written {
public:
    Written() = default;
    template <std::convertible_to<std::string_view> T>
    Written(const T& text) : text_(f_ReplaceName(text, f_GetPlainText("["), "[")) {}

    operator std::string() const { return f_GetPlainText(text_); }
    friend bool operator==(const Written& a, const Written& b) { return a.text_ == b.text_; }

private:
    Text<N> text_;
};

template <std::size_t N>
struct fmt::formatter<Written<N>> : fmt::formatter<std::string_view> {
    template <class Context>
    auto format(const Written<N>& written, Context& context) const {
        return fmt::formatter<std::string_view>::format(std::string(written), context);
    }
};
