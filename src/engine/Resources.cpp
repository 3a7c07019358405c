/*
 * Reads a file from the root folder if one is set and has it, and otherwise from the resources
 * built into the program, which are registered on first use.
 */
#include "engine/Resources.h"

#include <QFile>
#include <QResource>

#include "engine/Storage.h"
#include "engine/qt/BuiltInResources.h"

namespace {
std::filesystem::path root;
}

extern "C" const unsigned char builtInResources[];

void openBuiltInResources() {
    [[maybe_unused]] static const bool opened = QResource::registerResource(builtInResources);
}

std::optional<std::string> readResource(const std::string& path) {
    // Without this check an empty root would make the path relative to the working directory.
    if (!root.empty())
        if (auto found = readFile(root / path)) return found;
    openBuiltInResources();
    QFile file(":/assets/" + QString::fromStdString(path));
    if (!file.open(QIODevice::ReadOnly)) return {};
    return file.readAll().toStdString();
}

void setResourceRoot(std::filesystem::path folder) { root = std::move(folder); }
