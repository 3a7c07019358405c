#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <vector>

// The resources that clients download, by their paths, from a folder of pictures and sounds. Icon_Money.png
// comes in the bundle icon_money_png.bytes, and all icons of a folder 10000Atlas in 10000atlas_png.bytes.
// What is a bundle already stays one. A file that no client could use is left out and listed among the
// faults.
std::map<std::string, std::string> bundlesOf(const std::filesystem::path& folder,
                                             std::vector<std::string>* faults = nullptr);

// What is wrong with the texts in a folder that the content host tells its players, such as the news.
std::vector<std::string> serviceFaults(const std::filesystem::path& folder);
