#pragma once
#include <string>
#include <string_view>

// The digest that the content host gives for its files, in lower-case hex.
std::string md5(std::string_view bytes);
