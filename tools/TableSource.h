#pragma once
#include <filesystem>
#include <string>
#include <vector>

// Packs the tables that people write into the table file that the game downloads.
//
// Card.tsv in the folder is the table "Card", with tabs between the cells. Its first line names the columns;
// blank lines and lines that begin with # don't count. A row that the game would misread is left out and
// listed among the faults, such as "Card.tsv:12:3: 4x is no number".
//
// In place of a date, "today+3" is the one in three days. So the sample world always has events that run.
std::string packTables(const std::filesystem::path& folder, std::vector<std::string>& faults);

// The sample world of this project.
std::filesystem::path contentFolder();
const std::string& sampleTables();
