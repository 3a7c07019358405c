#pragma once
#include <filesystem>
#include <string>
#include <vector>

// What is wrong with the tables in a folder: what the game would misread, and if that is nothing, what a row
// asks for in vain. Each is said as "Card.tsv:12: iEvolveId: CardEvolve.tsv has no 99".
std::vector<std::string> checkTables(const std::filesystem::path& folder);
