#pragma once
#include <string>
#include <string_view>

// The text in one case and with one way to write each letter, to compare what people typed.
std::string foldCase(std::string_view text);
