#pragma once
#include <filesystem>
#include <optional>
#include <string>

// A file from assets/, by its path in there. These are part of the program.
std::optional<std::string> readResource(const std::string& path);

// A folder that is looked into first: for tests and tools, and to try out new assets without building.
void setResourceRoot(std::filesystem::path folder);
