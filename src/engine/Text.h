#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// What is written in a file, without the mark that some editors put before it. Nothing when it isn't UTF-8.
std::optional<std::string_view> textIn(std::string_view file);

// The text in one case and with one way to write each letter, to compare what people typed.
std::string foldCase(std::string_view text);

// The text on one line, and without the blanks around it.
std::string onOneLine(std::string_view text);

// How many letters of a text fit into so many bytes.
int lettersWithin(std::string_view text, std::size_t bytes);

// Numbers as players read them: "1.519.002".
std::string dotted(std::int64_t number);

// And such as "12.5": "12,5".
std::string withComma(std::string number);
