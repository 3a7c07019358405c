/*
 * Turns codes such as "#1@" into pictures. Numbers count from 1, while kEmojis counts from 0.
 */
#include "social/Emoji.h"

#include <fmt/format.h>

#include <array>
#include <charconv>

#include "core/ui/UITexts.h"

namespace {
constexpr std::array<std::string_view, 40> kEmojis{
    "😀",      "😄", "😂", "😊",    "😉",    "😍", "😘", "😜",      "🤔",    "😎", "🥳", "🥰", "😭", "😢",
    "😡",      "😱", "😴", "🤗", "🙄", "😇", "👍", "👎",      "👏",       "🙏", "💪",    "👌",    "👋", "🤝",
    "❤️", "💔", "🔥", "⭐",    "🎉",    "🎁", "🏆", "⚔️", "🛡️", "🐉", "🌹",    "🍻"};
}  // namespace

std::span<const std::string_view> f_GetEmojis() { return kEmojis; }
std::string f_GetEmojiCode(int number) { return fmt::format("#{}@", number); }

std::string f_GetChatText(std::string_view written) {
    std::string text;
    while (!written.empty()) {
        std::size_t number = 0;
        const auto* end = written.data() + written.size();
        const auto* after =
            written[0] == '#' ? std::from_chars(written.data() + 1, end, number).ptr : nullptr;
        // Number stays 0 when no digits follow or they overflow, so "#x" and "#41" go on as text,
        // one byte at a time. Digits are read as far as they go: "#12" is the twelfth picture, not
        // the first and a 2. The closing "@" may be left out.
        if (number < 1 || number > kEmojis.size()) {
            text += written[0];
            written.remove_prefix(1);
            continue;
        }
        text += kEmojis[number - 1];
        written.remove_prefix(static_cast<std::size_t>(after - written.data()));
        if (written.starts_with('@')) written.remove_prefix(1);
    }
    return f_GetPlainText(text);
}
