#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Files given by their folder and their name. Folders are made where something is written.
class zqFile {
public:
    using Path = std::filesystem::path;

    static bool f_ExistsFile(const Path& strfile);
    // An empty file, unless there is one already.
    static bool f_CreateFile(const Path& path, const std::string& name);
    static bool f_SaveFileForByte(const Path& strPath, const std::string& strFileName, std::string_view bBuf);
    static std::optional<std::string> f_ReadFileForByte(const Path& strPath, const std::string& strFileName);

    // Adds a line.
    static bool f_SaveFileForString(const Path& path, const std::string& name, std::string_view info);
    static std::optional<std::vector<std::string>> LoadFile(const Path& path, const std::string& name);

    static bool f_DeleteFile(const Path& path, const std::string& name);

    // A packed text that is part of the program, by its path without ending.
    static std::string f_ReadResData(const std::string& strFilePath);
    static std::string f_ReadResDungeonData() { return f_ReadResData("DungeonData/state23"); }
};
