/*
 * Publishes folders of tables, pictures and news and checks that a client can start from the
 * result when a plain web server hands it out. The fixture serves the folder www over HTTP, start
 * runs the client's loading against it, and the tests compare what arrives or which faults are
 * named. The last test publishes several times into the same folder, because a list of servers
 * edited by hand has to survive that.
 */
#include "boot/ResLoadManage.h"
#include "boot/StandInFixture.h"
#include "core/Messages.h"
#include "core/res/UrlTools.h"
#include "standin/Content.h"
#include "standin/Network.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"

namespace {
// A web server that knows nothing but a folder.
struct PublishTest : StandInFixture {
    std::filesystem::path www = folder / "www";
    Network network;
    // Port 0 lets the system choose a free one, and network.port(door) tells the address later.
    // The member stands behind www and network because its initializer and handler use them.
    std::size_t door = network.listen(0, [this](Line& line) {
        // A read may bring half a request or several at once. Each pass takes one up to its blank
        // line and leaves the rest in line.in for later.
        for (std::size_t end; (end = line.in.find("\r\n\r\n")) != std::string::npos;
             line.in.erase(0, end + 4)) {
            // For "GET /a.png?v=1 HTTP/1.1" the search from 5 stops at the question mark at 10, so
            // five characters are taken: "a.png".
            const auto path = line.in.substr(5, line.in.find_first_of("? ", 5) - 5);  // behind "GET /"
            const auto file = readFile(www / path);
            // The length is sent for a missing file too, as 0, so the client knows where the
            // answer ends without the connection being closed.
            line.send(fmt::format("HTTP/1.1 {}\r\nContent-Length: {}\r\n\r\n{}",
                                  file ? "200 OK" : "404 Not Found", file.value_or("").size(),
                                  file.value_or("")));
        }
    });

    PublishTest() {
        network.start();
        GloConfig::glo_strHttpServer = GloConfig::glo_strCDNServer =
            fmt::format("http://127.0.0.1:{}", network.port(door));
    }
    bool start() {
        UrlTools::f_UpdateURL();
        bool done = false;
        ResLoadManage loading;
        loading.f_StartLoad({this, [&] { done = true; }});
        // The comma runs the pending UI messages first and then yields done, so loading can go on
        // between two looks at the flag.
        return until([&] { return uiMessages().f_Update(), done; }, 2);
    }
    std::string versionFile() const {
        return readFile(www / "Velmoradin/100012/ver/LoadVer.bytes").value_or("");
    }
};

TEST_F(PublishTest, AClientStartsFromTheFolder) {
    EXPECT_FALSE(start());
    std::filesystem::create_directories(folder / "resources/10000Atlas");
    std::ofstream(folder / "resources/Icon_Money.png") << "\x89PNG: a coin";
    std::ofstream(folder / "resources/10000Atlas/7.PNG") << "\x89PNG: a sword";
    servers->publish(www);
    EXPECT_TRUE(start());
    EXPECT_GT(tables::m_CardSC.f_GetAll().size(), 10U);
    EXPECT_FALSE(tables::m_ServerInforSC.f_GetAll().empty());
    const auto assetOf = [](const std::string& bundle, const std::string& asset) {
        const auto file = readFile(UrlTools::f_GetLocalMainPath() / bundle).value_or("");
        const auto opened = Bundle::open(file, bundle);
        return opened && opened->take(asset) ? *opened->take(asset) : "none";
    };
    // The bundle's name is in small letters with "_png" for the ending, while the picture inside
    // keeps its own spelling. Pictures in a folder share a bundle named after the folder, so
    // 10000Atlas/7.PNG is found as "7" in 10000atlas_png.bytes.
    EXPECT_EQ(assetOf("icon_money_png.bytes", "Icon_Money"), "\x89PNG: a coin");
    EXPECT_EQ(assetOf("10000atlas_png.bytes", "7"), "\x89PNG: a sword");
}

TEST_F(PublishTest, WhatNoClientCouldUseIsNamed) {
    const auto resources = folder / "resources", service = folder / "service";
    for (const auto* name :
         {"a,b.png", "c#.png", "d", "e.mp3", "f.png", "g.wav", "icon_money.png", ".hidden"})
        std::ofstream(resources / name) << 1;
    std::vector<std::string> faults;
    // The two are drum.wav and flag.png from the fixture. Of the eight new files, .hidden is
    // passed over in silence and seven are named, each with one fault, although icon_money.png
    // holds no picture either.
    EXPECT_EQ(bundlesOf(resources, &faults).size(), 2U) << "those that were there before";
    std::ranges::sort(faults);
    EXPECT_EQ(faults, (std::vector<std::string>{
                          "a,b.png: \",\" can't stand in a name", "c#.png: \"#\" can't stand in a name",
                          "d: it is no .png, .wav or .opus", "e.mp3: it is no .png, .wav or .opus",
                          "f.png: there is no PNG picture in it",
                          "g.wav: there is no sound in it that is Opus, or WAV with one channel of 16 bits",
                          "icon_money.png: the game calls it Icon_Money"}));

    std::filesystem::create_directories(service);
    const auto newsIs = [&](std::string_view text) {
        std::ofstream(service / "Notice.bytes") << text;
        return serviceFaults(service).size();
    };
    EXPECT_EQ(newsIs("a#b#Chào mừng!\nAAABBB\na#b#Hẹn gặp lại!\nAAABBB\n"), 0U);
    EXPECT_EQ(newsIs("Chào mừng!"), 1U) << "nobody would see it";
    EXPECT_EQ(newsIs("a#b#Nhanh lên, #1!"), 1U);
    EXPECT_EQ(newsIs("a#b#1AAABBBa#b#2AAABBBa#b#3AAABBBa#b#4"), 1U) << "nor the last one";
    EXPECT_EQ(newsIs("a#b#Ch\xE0o"), 1U);
    std::filesystem::rename(service / "Notice.bytes", service / "notice.bytes");
    // The good text makes no fault, so both belong to notice.bytes: its small first letter, and
    // the single byte for "à" still in it from the case before.
    EXPECT_EQ(newsIs("a#b#Chào mừng!"), 2U) << "it isn't UTF-8 either";
}

TEST_F(PublishTest, TheListOfServersStaysItsOwners) {
    servers->publish(www);
    const auto first = versionFile();
    const std::string own = ":1,Lạc Dương,S1,game.example.org,7001,1,2,,:1:60:100012";
    std::ofstream(www / "Velmoradin/100012/ver/LoadVer.bytes") << "0-0-0-0-0" << own;
    servers->publish(www);
    // Publishing replaces what stands before the first colon and leaves everything behind it as
    // the owner wrote it.
    EXPECT_EQ(versionFile(), first.substr(0, first.find(':')) + own);

    // Renaming the folder makes 100012 a version that was never published, so its list has to come
    // from the older 100011.
    std::filesystem::rename(www / "Velmoradin/100012", www / "Velmoradin/100011");
    servers->publish(www);
    EXPECT_EQ(versionFile(), first.substr(0, first.find(':')) + own) << "a new client begins with them";

    // Each list breaks one rule. Among them are a missing pair of fields, the port 70001 above
    // 65535, a space in the address, a first or sixth field that two servers share, and a colon in
    // a name, which would end the list early.
    for (const auto* fault :
         {"1,Lạc Dương,S1,game.example.org,7001,1,2", "1,A,S1,a.example.org,70001,1,2,,",
          "1,A,S1,a b,7001,1,2,,", "1,A,S1,a,1,1,2,,1#QW1,B,S2,b,1,2,2,,", "1,A:B,S1,a,1,1,2,,",
          "1,A,S1,a,1,1,2,,1#QW2,B,S2,b,1,1,2,,", "1,A,S1,a,1,1,7,,", "1,A,S1,a,1,1,2,,202702300900",
          "1,A,S1,a,1,1,2,,2027-01-01"}) {
        std::ofstream(www / "Velmoradin/100012/ver/LoadVer.bytes") << "0:" << fault << ":1:60:100012";
        EXPECT_ANY_THROW(servers->publish(www)) << fault;
    }
    std::ofstream(www / "Velmoradin/100012/ver/LoadVer.bytes") << "0" << own << "a";
    EXPECT_ANY_THROW(servers->publish(www)) << "no client could read which is the newest";
}
}  // namespace
