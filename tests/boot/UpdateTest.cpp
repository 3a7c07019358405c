#include <archive.h>
#include <archive_entry.h>

#include "boot/ResLoadManage.h"
#include "boot/StandInFixture.h"
#include "boot/Utility_TarGzCommands.h"
#include "core/Messages.h"
#include "core/res/UrlTools.h"
#include "core/ui/UIMessageDef.h"
#include "engine/Resources.h"
#include "tables/SCPool.h"

namespace {
struct UpdateTest : StandInFixture {
    std::string told;

    UpdateTest() {
        // All texts of the download are joined, so a test can look for a message without knowing
        // when it came. A message without text adds nothing.
        uiMessages().f_AddListener(
            std::string(UIMessageDef::UI_DOWNLOADRESERO),
            {this, [this](const Value& text) { told += text.valueOr(std::string()); }});
    }
    bool start(double most = 60) {
        UrlTools::f_UpdateURL();
        bool done = false;
        ResLoadManage loading;
        loading.f_StartLoad({this, [&] { done = true; }});
        // UI messages are delivered at each step before done is read. A start that doesn't succeed
        // costs at most the given game time, and its loader ends with this function.
        return until([&] { return uiMessages().f_Update(), done; }, most);
    }
    int files() const { return servers->asked("drum.wav") + servers->asked("flag.png"); }
    static std::string read(const std::string& path) {
        return readFile(UrlTools::f_GetLocalMainPath() / path).value_or("none");
    }
    void paint(const std::string& colour) const {
        std::ofstream(folder / "resources/flag.png") << packBundle({{"flag", colour}});
    }
    static std::string flag() {
        const auto flag = Bundle::open(read("flag.png"), "flag")->take("flag");
        return flag ? *flag : "none";
    }
};

TEST_F(UpdateTest, ASecondStartDownloadsNothingThatIsUnchanged) {
    ASSERT_TRUE(start());
    EXPECT_TRUE(SCPool::GetInstance().f_CheckLoadSuc());
    EXPECT_EQ(flag(), "red");
    ASSERT_TRUE(start());
    // Still one after two starts, as the counts run on through the test.
    EXPECT_EQ(servers->asked("zqData_A.bytes"), 1);
    EXPECT_EQ(servers->asked("Resource.csv"), 1);
    EXPECT_EQ(files(), 2);

    paint("blue");
    std::filesystem::remove(UrlTools::f_GetLocalMainPath() / "zqData.xlszq");
    ASSERT_TRUE(start());
    EXPECT_EQ(flag(), "blue");
    // The two from the first start and the repainted flag; drum.wav is unchanged and isn't fetched
    // again. The tables are, because their local file was removed.
    EXPECT_EQ(files(), 3);
    EXPECT_EQ(servers->asked("zqData_A.bytes"), 2);
}

TEST_F(UpdateTest, TroubleIsToldAndEndsWithItsCause) {
    for (const std::string_view trouble : {"tables=broken", "tables=cut", "tables=missing", "down=content"}) {
        // Forgetting the settings makes the client check everything again, although files from the
        // round before are still in its folder.
        settings().clear();
        told.clear();
        servers->set(trouble);
        EXPECT_FALSE(start(2)) << trouble;
        EXPECT_NE(told.find("Hãy kiểm tra kết nối mạng"), std::string::npos) << trouble << told;
        // The version isn't noted after a failure, or the next start would take the tables for up
        // to date.
        EXPECT_EQ(settings().get<std::string>("Ver"), "") << trouble;
        servers->set(trouble == "down=content" ? "up=content" : "tables=");
        EXPECT_TRUE(start()) << trouble;
    }
}

TEST_F(UpdateTest, HalfAFileIsNeverKept) {
    ASSERT_TRUE(start());
    std::ofstream(UrlTools::f_GetLocalMainPath() / "zqData.xlszq") << "half";
    ASSERT_TRUE(start());
    EXPECT_EQ(servers->asked("zqData_A.bytes"), 2);
    EXPECT_GT(read("zqData.xlszq").size(), 1000U);

    std::ofstream(UrlTools::f_GetLocalMainPath() / "flag.png") << "half";
    ASSERT_TRUE(start());
    EXPECT_EQ(flag(), "red");

    // This local list is well formed but names nothing, and the flag is gone as well. The start
    // has to fetch both rather than believe the list.
    std::ofstream(UrlTools::f_GetLocalMainPath() / "Resource.csv") << "id\r\nint\r\n";
    std::filesystem::remove(UrlTools::f_GetLocalMainPath() / "flag.png");
    ASSERT_TRUE(start());
    EXPECT_EQ(flag(), "red");

    paint("blue");
    for (int i = 0; i < 20; ++i) std::ofstream(folder / fmt::format("resources/{}.png", i)) << i;
    servers->set("resources=broken");
    EXPECT_FALSE(start(2));
    EXPECT_NE(told, "");
    // At least three of these requests come from the repairs above and the first start, which
    // leaves two for the failing one.
    EXPECT_LE(servers->asked("flag.png"), 5) << "it is asked again and again";
    // A broken download doesn't replace the good file, so the old colour is still there until a
    // whole one arrives.
    EXPECT_EQ(flag(), "red");
    servers->set("resources=");
    EXPECT_TRUE(start());
    EXPECT_EQ(flag(), "blue");
}

// As hosts and hotels send them, with a good status.
TEST_F(UpdateTest, AnotherPageIsNoFile) {
    // The colons matter: LoadVer.bytes is divided by them, so this page falls into parts like a
    // real version file and must not be read as news of a new package.
    const std::string page = "<html>\r\n<p>12:30:45: http://example.org:80</p>\r\n</html>";
    // The last row is cut off in the middle, as after a lost connection, while the row before it
    // is complete.
    const std::string list = "id,type\r\nint,int\r\n1,1,0,0,flag.png,x,\r\n2,1,0,";
    for (const auto& [file, text] : {std::pair{"LoadVer.bytes", page},
                                     {"Resource.csv", page},
                                     {"Resource.csv", list},
                                     {"Resource.csv", std::string(" ")},
                                     {"flag.png", page}}) {
        settings().clear();
        servers->set(fmt::format("file={}:{}", file, text));
        EXPECT_FALSE(start(2)) << file << text;
        EXPECT_EQ(GloConfig::glo_iHaveNewApk, 0);
        servers->set(fmt::format("file={}:", file));
        EXPECT_TRUE(start()) << file << text;
        EXPECT_EQ(flag(), "red") << file << text;
    }
}

TEST_F(UpdateTest, AnotherAttemptFindsWhatIsNewOnTheHost) {
    servers->set("file=Resource.csv:id\r\nint\r\n1,1,0,0,gone.png,x,\r\n2,1,0,0,flag.png,y,\r\n");
    bool done = false;
    // The loader is kept here instead of calling start, because the same attempt has to go on
    // after the host is put right.
    ResLoadManage loading;
    UrlTools::f_UpdateURL();
    loading.f_StartLoad({this, [&] { done = true; }});
    const auto reached = [&](const auto& what) {
        return until([&] { return uiMessages().f_Update(), what(); });
    };
    ASSERT_TRUE(reached([&] { return !told.empty(); }));
    EXPECT_EQ(flag(), "red") << "the others come all the same";
    servers->set("file=Resource.csv:");
    EXPECT_TRUE(reached([&] { return done; }));
    // The second round fetches the list again but not the tables, which had arrived the first
    // time.
    EXPECT_EQ(servers->asked("zqData_A.bytes"), 1);
}

TEST_F(UpdateTest, WhoHasNoRoomIsToldToMakeSome) {
    const auto obstacle = UrlTools::f_GetLocalMainPath() / "flag.png";
    // A folder under the file's name makes writing fail, as a full disk would. It is empty, so a
    // plain remove is enough later.
    std::filesystem::create_directories(obstacle);
    EXPECT_FALSE(start(2));
    EXPECT_NE(told.find("Hãy giải phóng dung lượng"), std::string::npos) << told;
    std::filesystem::remove(obstacle);
    EXPECT_TRUE(start());

    settings().clear();
    std::filesystem::remove(UrlTools::f_GetLocalMainPath() / "zqData.xlszq");
    std::filesystem::create_directories(UrlTools::f_GetLocalMainPath() / "zqData.xlszq");
    EXPECT_TRUE(start()) << "the tables are in memory";
    // The tables were used but couldn't be stored. With no version noted, the next start won't
    // rely on a local copy that isn't there.
    EXPECT_EQ(settings().get<std::string>("Ver"), "");
}

std::string archive(const std::vector<std::pair<std::string, int>>& entries,
                    const std::string& data = "data") {
    // The finished archive has to fit into these 65536 bytes. They are cut down to the size that
    // libarchive reports at the end.
    std::string bytes(1 << 16, '\0');
    std::size_t size = 0;
    auto* out = archive_write_new();
    archive_write_add_filter_gzip(out);
    archive_write_set_format_pax_restricted(out);
    archive_write_open_memory(out, bytes.data(), bytes.size(), &size);
    for (const auto& [path, type] : entries) {
        auto* entry = archive_entry_new();
        archive_entry_set_pathname(entry, path.c_str());
        archive_entry_set_filetype(entry, static_cast<unsigned>(type));
        archive_entry_set_perm(entry, 0644);
        // Only regular files carry data; a link has its target instead, and its size must be 0.
        archive_entry_set_size(entry, type == AE_IFREG ? std::ssize(data) : 0);
        if (type == AE_IFLNK) archive_entry_set_symlink(entry, "/etc");
        archive_write_header(out, entry);
        if (type == AE_IFREG) archive_write_data(out, data.data(), data.size());
        archive_entry_free(entry);
    }
    // Closing writes out what gzip still holds back, so size is final only after this and the
    // resize has to wait for it.
    archive_write_close(out);
    archive_write_free(out);
    bytes.resize(size);
    return bytes;
}

TEST_F(UpdateTest, NothingIsUnpackedOutsideItsFolder) {
    const auto inside = folder / "unpacked";
    Utility_TarGzCommands::ExtractTGZ(archive({{"a/b.txt", AE_IFREG}}), inside);
    EXPECT_EQ(readFile(inside / "a/b.txt"), "data");
    // The first would land beside the folder, the second names an absolute path, the third makes a
    // link to /etc and writes through it, and the last is no archive at all.
    for (const auto& hostile :
         {archive({{"../out.txt", AE_IFREG}}), archive({{"/tmp/herocards-out.txt", AE_IFREG}}),
          archive({{"link", AE_IFLNK}, {"link/out.txt", AE_IFREG}}), std::string("no archive")})
        EXPECT_ANY_THROW(Utility_TarGzCommands::ExtractTGZ(hostile, inside));
    EXPECT_FALSE(std::filesystem::exists(folder / "out.txt"));
}

TEST_F(UpdateTest, WhatComesWithThePackageIsNotDownloaded) {
    const std::string list = "id\r\nint\r\n1,1,0,0,flag.png,x,\r\n2,1,0,0,sound/drum.wav,y,\r\n";
    // Both entries hold the list's text. Finding that text in flag.png later proves that the file
    // came from the package.
    std::ofstream(folder / "Data.tgz") << archive({{"Resource.csv", AE_IFREG}, {"flag.png", AE_IFREG}}, list);
    setResourceRoot(folder);
    // The host sends the same list, so the packaged flag counts as current. The drum is listed too
    // but isn't in the package, so it is the one to be fetched.
    servers->set("file=Resource.csv:" + list);
    EXPECT_TRUE(start());
    setResourceRoot({});
    EXPECT_EQ(read("flag.png"), list);
    EXPECT_EQ(servers->asked("flag.png"), 0);
    EXPECT_EQ(servers->asked("drum.wav"), 1);
}

TEST(ResourceSC, SkipsRowsThatAreBrokenOrLeadAway) {
    ResourceSC list;
    list.f_LoadSCForData(
        "id\r\ntype\r\n1,5,0,0,a.png,d1,2;0\r\n\r\n2,5,0,0,../../x,d,\r\n3,5,0,0,/etc/"
        "x,d,\r\n4,5,0\r\n5,1,0,0,a.png,d2,\r\n1,1,0,0,b.png,d3,\r\n0,1,0,0,c.png,d,\r\n");
    // Left are a.png and b.png. The paths that lead out of the folder, the short row, the second
    // a.png and the row with the number 0 are skipped.
    ASSERT_EQ(list.f_GetAll().size(), 2U);
    EXPECT_EQ(list.f_GetResourceDT("a.png")->Md5, "d1");
    // Of "2;0" the 0 is dropped, as it is no valid number for a row.
    EXPECT_EQ(list.f_GetResourceDT("a.png")->m_aDenpendency, std::vector{2});
    // Two rows have the number 1. The first keeps it, and b.png can still be found by its name.
    EXPECT_EQ(list.f_GetResourceDT(1)->strPath, "a.png");
    EXPECT_EQ(list.f_GetResourceDT("b.png")->Md5, "d3");
}
}  // namespace
