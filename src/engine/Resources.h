#pragma once
#include <filesystem>
#include <functional>
#include <memory>
#include <optional>
#include <string>

// A file from assets/, by its path in there. These are part of the program.
std::optional<std::string> readResource(const std::string& path);

// A folder that is looked into first, for tests.
void setResourceRoot(std::filesystem::path folder);

// Asked for the picture of a sprite or texture, by name, before the client draws one. Gives a PNG file, or
// null.
using PictureSource = std::function<std::shared_ptr<const std::string>(const std::string& name)>;
void setPictureSource(PictureSource source);
// It has others now: all that is shown asks again.
void renewPictures();

// Gives the text of that number for a label of a template, or none.
using TextSource = std::function<std::optional<std::string>(int id)>;
void setTextSource(TextSource source);
