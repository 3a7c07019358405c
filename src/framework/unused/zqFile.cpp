/*
 * Operations on files and packed resources, mostly thin layers over the standard library and the
 * engine. Trouble with a file shows in the result, as false or nothing, while a resource that is
 * not there makes f_ReadResData throw.
 */
#include "framework/unused/zqFile.h"

#include <fstream>

#include "engine/Resources.h"
#include "engine/Storage.h"
#include "framework/net/ZipTools.h"

bool zqFile::f_ExistsFile(const Path& strfile) {
    std::error_code fault;
    // With an error code nothing is thrown: a path that cannot be looked up counts as no file, and
    // so does a folder.
    return std::filesystem::is_regular_file(strfile, fault);
}

bool zqFile::f_CreateFile(const Path& path, const std::string& name) {
    // The order matters: saving an empty text over an existing file would wipe it.
    return f_ExistsFile(path / name) || f_SaveFileForByte(path, name, "");
}

bool zqFile::f_SaveFileForByte(const Path& strPath, const std::string& strFileName, std::string_view bBuf) {
    return writeFileAtomically(strPath / strFileName, bBuf);
}

std::optional<std::string> zqFile::f_ReadFileForByte(const Path& strPath, const std::string& strFileName) {
    return readFile(strPath / strFileName);
}

bool zqFile::f_SaveFileForString(const Path& path, const std::string& name, std::string_view info) {
    // A stream does not make missing folders, so the file has to exist before it is opened for
    // appending.
    if (!f_CreateFile(path, name)) return false;
    std::ofstream file(path / name, std::ios::app);
    // Flushed before good() is asked, so that a failed write shows in the result.
    file << info << '\n' << std::flush;
    return file.good();
}

std::optional<std::vector<std::string>> zqFile::LoadFile(const Path& path, const std::string& name) {
    std::ifstream file(path / name);
    if (!file) return std::nullopt;
    std::vector<std::string> lines;
    for (std::string line; std::getline(file, line);) {
        // Lines ended by "\r\n" come out the same as those ended by "\n".
        if (line.ends_with('\r')) line.pop_back();
        lines.push_back(std::move(line));
    }
    return lines;
}

bool zqFile::f_DeleteFile(const Path& path, const std::string& name) {
    std::error_code fault;
    // Also false when there was nothing to delete.
    return std::filesystem::remove(path / name, fault);
}

std::string zqFile::f_ReadResData(const std::string& strFilePath) {
    const auto packed = readResource(strFilePath + ".bytes");
    if (!packed) throw std::runtime_error("there is no resource " + strFilePath);
    return ZipTools::UnCompressText(*packed);
}
