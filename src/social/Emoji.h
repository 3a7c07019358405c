#pragma once
#include <span>
#include <string>
#include <string_view>

// The pictures that players put into what they say. The first one is written "#1@".
std::span<const std::string_view> f_GetEmojis();
std::string f_GetEmojiCode(int number);

// What a player has said, with these pictures in it. All else is shown as he has written it.
std::string f_GetChatText(std::string_view written);
