/*
 * Checks files, packed resources, the SQL wrapper, the log file and the text scrambler against
 * real files and fixed results. The file tests share a fixture with a temporary folder, which they
 * pass to the code directly or set as resource root or data folder. Those roots are global to the
 * process, so a test that changes one puts it back before it ends.
 */
#include <gtest/gtest.h>

#include <regex>

#include "engine/Log.h"
#include "engine/Resources.h"
#include "engine/Storage.h"
#include "framework/net/ZipTools.h"
#include "framework/unused/zqCryptogram.h"
#include "framework/unused/zqFile.h"
#include "framework/unused/zqLogger.h"
#include "framework/unused/zqSQL.h"

namespace fs = std::filesystem;

namespace {
// The process id keeps test programs running side by side out of each other's folder. The folder
// isn't created here: the first test expects saving to do that, the database test does it itself.
struct Files : testing::Test {
    fs::path folder = fs::temp_directory_path() / fmt::format("files-test-{}", getpid());
    ~Files() override { fs::remove_all(folder); }
};

TEST_F(Files, AreWrittenReadAndDeletedByName) {
    EXPECT_EQ(zqFile::f_ReadFileForByte(folder, "table"), std::nullopt);
    EXPECT_TRUE(zqFile::f_SaveFileForByte(folder / "new", "table", "old bytes"));
    EXPECT_TRUE(zqFile::f_SaveFileForByte(folder / "new", "table", "bytes"));
    // Creating a file that is already there succeeds and leaves its content alone, as the next
    // read shows.
    EXPECT_TRUE(zqFile::f_CreateFile(folder / "new", "table"));
    EXPECT_EQ(zqFile::f_ReadFileForByte(folder / "new", "table"), "bytes");

    EXPECT_TRUE(zqFile::f_SaveFileForString(folder, "log", "một"));
    EXPECT_TRUE(zqFile::f_SaveFileForString(folder, "log", "hai"));
    // Saving a string adds a line, unlike the byte version above, which replaces the whole file.
    EXPECT_EQ(zqFile::LoadFile(folder, "log"), (std::vector<std::string>{"một", "hai"}));
    EXPECT_TRUE(zqFile::f_DeleteFile(folder, "log"));
    EXPECT_FALSE(zqFile::f_ExistsFile(folder / "log"));
    EXPECT_EQ(zqFile::LoadFile(folder, "log"), std::nullopt);
    EXPECT_FALSE(zqFile::f_SaveFileForString("/proc", "log", "ba"));
}

TEST_F(Files, PackedTextsArePartOfTheProgram) {
    setResourceRoot(folder);
    // The seven digits in front give the unpacked size in bytes: the text has 7 characters, but à
    // and á take two bytes each in UTF-8, so 9.
    EXPECT_TRUE(
        zqFile::f_SaveFileForByte(folder / "story", "one.bytes", "0000009" + ZipTools::Deflate("Tào Thá")));
    EXPECT_EQ(zqFile::f_ReadResData("story/one"), "Tào Thá");
    EXPECT_TRUE(zqFile::f_SaveFileForByte(folder / "DungeonData", "state23.bytes",
                                          "0000009" + ZipTools::Deflate("Tào Thá")));
    EXPECT_EQ(zqFile::f_ReadResDungeonData(), "Tào Thá");
    EXPECT_THROW(zqFile::f_ReadResData("story/two"), std::runtime_error);
    setResourceRoot({});
}

TEST_F(Files, ADatabaseTakesValuesAsTheyAre) {
    fs::create_directories(folder);
    zqSQL data((folder / "data").string());
    // The table name holds quotes and a column is called like an SQL keyword, so both work only if
    // names are quoted, with inner quotes doubled.
    data.CreateTable("hero \"x\"", {"name", "order"}, {"TEXT", "INTEGER"});
    const std::string insert = R"(INSERT INTO "hero ""x""" VALUES (?, ?))";
    const std::string name = "'); DROP TABLE hero; --";
    EXPECT_EQ(data.ExecuteSQL(insert, {name, 3}), 1);
    EXPECT_EQ(data.ExecuteSQL(insert, {nullptr, 7.9}), 1);
    EXPECT_EQ(data.ExecuteQuery(R"(SELECT name FROM "hero ""x""")"), (std::vector<zqSQL::Row>{{name}, {""}}));
    // The rows hold 3 and 7.9. The second one is returned, without its fraction; a query that
    // finds no row gives 0.
    EXPECT_EQ(data.ExecuteSelectNum(R"(SELECT "order" FROM "hero ""x""")"), 7);
    EXPECT_EQ(data.ExecuteSelectNum(R"(SELECT "order" FROM "hero ""x""" WHERE name = ?)", {"nobody"}), 0);
    // Comments, blanks and empty statements may follow the first statement, but a second real one
    // is refused, as shown below.
    EXPECT_EQ(data.ExecuteSelectNum("SELECT 5; \n-- all of them;\n ; /* yes */"), 5);

    EXPECT_THROW(data.CreateTable("t", {"a", "b"}, {"TEXT"}), std::runtime_error);
    EXPECT_THROW(data.ExecuteQuery("SELECT 1; DROP TABLE hero"), std::runtime_error);
    EXPECT_THROW(data.ExecuteQuery("SELECT"), std::runtime_error);
}

TEST_F(Files, TheLogFileGetsOurLinesAndTheEngines) {
    const auto before = dataFolder();
    setDataFolder(folder);
    zqLogger::Info("gold");
    logWarning("slow {}", 1);
    zqLogger::Debug("all");
    // From here a debug line must carry the tag "net" to be written, so the untagged "lost" is
    // dropped too.
    zqLogger::filter = "net";
    zqLogger::Debug("lost");
    // The false leaves out the source position and the index that "all" gets in the expected text.
    zqLogger::Debug("net", "packet", false);
    zqLogger::Debug("chat", "lost");
    zqLogger::levels &= ~zqLogger::WARNING;
    zqLogger::Warning("lost");
    zqLogger::Except(std::runtime_error("no row"), "table");
    // Closes the file, so the error after it leaves no line there.
    zqLogger::Release();
    zqLogger::Error("late");
    setDataFolder(before);

    const auto file = fs::directory_iterator(folder / "log")->path();
    EXPECT_TRUE(std::regex_match(file.filename().string(), std::regex(R"(log_\d{8}\.txt)"))) << file;
    auto text = *readFile(file);
    // Times and line numbers differ between runs and edits, so fixed words replace them before the
    // comparison.
    text = std::regex_replace(text, std::regex(R"(\d{4}-\d\d-\d\d \d\d:\d\d:\d\d,\d{3})"), "TIME");
    text = std::regex_replace(text, std::regex(R"(FilesTest\.cpp:\d+)"), "HERE");
    EXPECT_EQ(text,
              "TIME [INFO]: HERE: gold\n"
              "TIME [SYS_WARNING]: slow 1\n"
              "TIME [DEBUG]: HERE: all Index = 0\n"
              "TIME [DEBUG]: packet\n"
              "TIME [EXCEPT]: HERE: table\nno row\n");
}

// The first two lines pin the scrambled form itself, since a round trip alone would also pass if
// both directions changed together. The name ends in a code unit near the top of the 16-bit range:
// 0xF8F9 plus 0x0707, the distance from "A" to its fast form, is 0x10000.
TEST(Cryptogram, ScramblesAndBack) {
    EXPECT_EQ(zqCryptogram::EncryptStr(u"A"), u"\x072E");
    EXPECT_EQ(zqCryptogram::EncryptStr_fast(u"A"), u"\x0748");
    const std::u16string name = u"Tào Tháo \xF8F9";
    EXPECT_EQ(zqCryptogram::DecryptStr(zqCryptogram::EncryptStr(name)), name);
    EXPECT_EQ(zqCryptogram::DecryptStr_fast(zqCryptogram::EncryptStr_fast(name)), name);
}
}  // namespace
