#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <vector>

// Packs the tables that people write into the table file that the game downloads.
//
// Card.tsv in the folder is the table "Card", as Sheet.h reads it. What the game would misread is left out
// and listed among the faults, such as "Card.tsv:12: iImportant: 4x is no number".
//
// In place of a date, "today+3" is the one three days after that day, or else after the real one. Where the
// time of the day follows, it is "today+3;0;0;0".
std::string packTables(const std::filesystem::path& folder, std::vector<std::string>& faults,
                       std::optional<int> today = {});

// The sample world of this project.
std::filesystem::path contentFolder();
const std::string& sampleTables();
const std::string& sampleTablesFrom(int firstDay);  // on which all that has dates begins
// The same without some of its rows, about one in so many, as a publisher's file may lack any.
std::string tablesWithGaps(int oneIn, unsigned seed);
