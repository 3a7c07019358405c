/*
 * Checks where sounds and pictures come from and how sounds are mixed. download() plays the part
 * of a sent file: it writes a bundle into the test's folder and names it in ResourceSC, and the
 * resource manager is then asked for what is inside. Sounds are measured by mixing frames by hand,
 * pictures by comparing screenshots. Two clocks run apart here: app.advance() moves the program,
 * while mixSound() moves what is playing.
 */
#include <algorithm>
#include <array>

#include "TestApp.h"
#include "core/res/AudioManager.h"
#include "core/res/ResourceManager.h"
#include "core/res/ResourceSC.h"
#include "core/res/SoundTable.h"
#include "core/util/LocalDataTools.h"
#include "engine/Bundle.h"
#include "engine/Text.h"
#include "tables/GeneralTables.h"

namespace {
using namespace std::string_literals;

// A recording of one sample, and a picture of one red dot.
const auto kWav = "RIFF\0\0\0\0WAVEfmt \x10\0\0\0\1\0\1\0\x40\x1f\0\0\x80\x3e\0\0\2\0\x10\0data\2\0\0\0\1\0"s;
// The literal contains zero bytes, so the s suffix is needed: it keeps the full length, where a
// plain C string would end at the first zero.
const auto kPng =
    "\x89PNG\r\n\x1a\n\0\0\0\rIHDR\0\0\0\1\0\0\0\1\x08\2\0\0\0\x90wS\xde\0\0\0\x0cIDATx\x9c"
    "c\xf8\xcf\xc0\0\0\3\1\1\0\xc9\xfe\x92\xef\0\0\0\0IEND\xae\x42\x60\x82"s;

struct ResourceTest : SceneFixture {
    // Initialised before the constructor's body switches folders, so that the destructor can put
    // the old one back.
    std::filesystem::path before = dataFolder();
    ResourceManager& resources = ResourceManager::GetInstance();

    ResourceTest() { setDataFolder(folder); }
    ~ResourceTest() override {
        ResourceSC::GetInstance() = {};
        setDataFolder(before);
    }
    void download(const std::string& file, const std::map<std::string, std::string>& assets) {
        // When writing fails, ASSERT leaves just this helper: the table stays as it was and the
        // test goes on.
        ASSERT_TRUE(writeFileAtomically(folder / "Velmoradin" / file, packBundle(assets)));
        ResourceSC::GetInstance().f_LoadSCForData("id\r\nint\r\n7,0,0,0," + file + ",x,0\r\n");
    }
    // What the screen shows while a picture of that name is on it.
    std::string look(const std::string& sprite) {
        const auto picture = make("Picture { sprite: '" + sprite + "' }");
        app.advance(0.05);
        EXPECT_TRUE(app.shoot(folder / "look.png"));
        picture->destroyNow();
        return *readFile(folder / "look.png");
    }
};

TEST_F(ResourceTest, SentSoundsTakeThePlaceOfOurOwn) {
    const auto own = resources.f_GetAudioClip("Victory2");
    ASSERT_TRUE(own);
    EXPECT_GT(own->length(), 0.1);
    download("victory2_wav.bytes", {{"Victory2", kWav}});
    EXPECT_LT(resources.f_GetAudioClip("Victory2")->length(), 0.1);
    EXPECT_GT(resources.f_GetAudioClip("Victory1")->length(), 0.1);
    EXPECT_FALSE(resources.f_GetAudioClip("Rooster"));
    EXPECT_NE(resources.f_GetAudioClip("role0"), resources.f_GetAudioClip("role1"));

    // The bundle is open by now, so removing its file changes nothing yet. After 130 seconds
    // without use it has been let go, and the request falls back on the very object that own
    // holds.
    std::filesystem::remove(folder / "Velmoradin/victory2_wav.bytes");
    EXPECT_LT(resources.f_GetAudioClip("Victory2")->length(), 0.1) << "it stays open while it is in use";
    app.advance(130);
    EXPECT_EQ(resources.f_GetAudioClip("Victory2"), own);
}

TEST_F(ResourceTest, EachSoundHasARecording) {
    for (const auto& row : f_GetSounds())
        EXPECT_TRUE(resources.f_GetAudioClip(std::string(row.name))) << row.name;
}

TEST_F(ResourceTest, MusicIsAsLoudAsItIsSet) {
    const auto loudness = [] {
        // 8000 frames at 8000 a second make one second of sound, of which the highest left sample
        // is returned.
        std::array<SoundFrame, 8000> heard;
        mixSound(heard, 8000);
        return std::ranges::max(heard, {}, &SoundFrame::left).left;
    };
    auto& audio = AudioManager::GetInstance();
    LocalDataTools::f_SetLocalData(EM_LocalDataType::Float_MusicVolumn, 0);
    audio.f_PlayAudioMusic(EM_MusicType::BattleMusic);
    EXPECT_EQ(loudness(), 0);
    LocalDataTools::f_SetLocalData(EM_LocalDataType::Float_MusicVolumn, 1);
    audio.f_UnPauseAudioMusic();
    const int music = loudness();
    EXPECT_GT(music, 0);
    audio.f_PauseAudioMusic();
    // One second is mixed and thrown away before silence is expected. The stops below are checked
    // in the same way.
    loudness();
    EXPECT_EQ(loudness(), 0);

    audio.f_PlayAudioMagic("HitBlade", 1);
    EXPECT_GT(loudness(), music);
    audio.f_StopAudioButtle();
    loudness();
    EXPECT_EQ(loudness(), 0);

    audio.f_PlayAudioDialog("role1");
    audio.f_PlayAudioVoice(12171);  // doesn't interrupt
    EXPECT_GT(loudness(), 0);
    audio.f_PlayAudioDialog("role1");
    audio.f_PlayAudioDialog("");
    loudness();
    EXPECT_EQ(loudness(), 0) << "a line that nobody speaks ends the one before, too";
}

// Each recording of a minute sounds at a level of its own, which rises by one each second.
struct AudioTest : ResourceTest {
    AudioManager& audio = AudioManager::GetInstance();

    void record(const std::string& name, int level) {
        // kRate has to agree with the rate in the header literal. A sample takes 2 bytes, so the
        // data are 60 * 100 * 2 = 12000 bytes long, and put() writes the low byte first, as WAV
        // wants it. Sample 1050 lies in second 10 and gets level + 10.
        constexpr int kSeconds = 60, kRate = 100;
        auto wav = "RIFF\0\0\0\0WAVEfmt \x10\0\0\0\1\0\1\0\x64\0\0\0\xc8\0\0\0\2\0\x10\0data"s;
        const auto put = [&](int number, int bytes) {
            while (bytes-- > 0) wav += static_cast<char>(number & 0xff), number >>= 8;
        };
        put(kSeconds * kRate * 2, 4);
        for (int i = 0; i < kSeconds * kRate; ++i) put(level + i / kRate, 2);
        download(foldCase(name) + "_wav.bytes", {{name, wav}});
    }
    // What is heard after so many seconds, by the sound card's clock.
    static int listen(double seconds) {
        std::vector<SoundFrame> heard(static_cast<std::size_t>(seconds * 1000));
        mixSound(heard, 1000);
        return heard.back().left;
    }
};

TEST_F(AudioTest, MusicBelongsToItsPage) {
    record("MainMusic", 5000);
    record("ChargeShop", 10000);
    record("UI_Arena", 15000);
    audio.f_PlayAudioMusic(EM_MusicType::MainBg);
    EXPECT_EQ(listen(10.5), 1002);  // the tenth second, a fifth as loud
    auto arena = std::make_unique<Target>(), shop = std::make_unique<Target>();
    audio.f_PlayAudioMusic(EM_MusicType::Arena, *arena);
    audio.f_PlayAudioMusic(EM_MusicType::ChargeBg, *shop);
    EXPECT_EQ(listen(1), 2000);
    shop.reset();
    app.advance(0.02);
    EXPECT_EQ(listen(1), 3000) << "whatever closes, the page below has its music back";
    const auto mode = std::make_unique<Target>();
    audio.f_PlayAudioMusic(EM_MusicType::MainBg, *mode);
    // MainBg has now been heard for 20.5 seconds in sum: 5020 / 5 = 1004. Begun anew, it would
    // give about 1001.
    EXPECT_EQ(listen(10), 1004) << "where it was left";
    // The page that closes lies below the one in view, so the music simply goes on: 5030 / 5 =
    // 1006.
    arena.reset();
    app.advance(0.02);
    EXPECT_EQ(listen(10), 1006);
    audio.f_PlayAudioMusic(EM_MusicType::BattleVictory, false);
    audio.f_PlayAudioMusic(EM_MusicType::MainBg);
    EXPECT_EQ(listen(10), 1008);
}

TEST_F(AudioTest, NoSoundCutsAnother) {
    for (const auto& [name, level] : std::map<std::string, int>{{"Gain_Red", 1000},
                                                                {"UI_Close", 2000},
                                                                {"FitMagic", 4000},
                                                                {"HitBlade", 8000},
                                                                {"TenRaffle", 300}})
        record(name, level);
    audio.f_PauseAudioMusic();
    listen(1);
    for (const auto* name : {"Gain_Red", "UI_Close", "FitMagic"}) audio.f_PlayAudioEffect(name);
    audio.f_PlayAudioMagic("HitBlade", 1);
    // Each sound has a volume of its own: 1000 * 0.5, 2000 * 0.8, 4000 * 0.3 and 8000 * 0.35.
    EXPECT_EQ(listen(0.1), 500 + 1600 + 1200 + 2800);
    listen(1);
    audio.f_PlayAudioEffect("Gain_Red");
    audio.f_PlayAudioMagic("HitBlade", 1);
    // The sounds that went on have risen by one level in the meantime, hence the tolerance of 2.
    EXPECT_NEAR(listen(0.1), 500 + 1600 + 1200 + 2800, 2) << "an effect begins anew, a blow is heard out";

    setSoundHeard(false);
    audio.f_PlayAudioEffect("TenRaffle");
    EXPECT_EQ(listen(1), 0);
    setSoundHeard(true);
    // The recordings last a minute, so they would still be heard now if they had merely been
    // muted.
    EXPECT_EQ(listen(1), 0) << "nothing is made up for";
}

TEST_F(ResourceTest, SentPicturesTakeThePlaceOfDrawnOnes) {
    // Names from 0 to 599 are looked up in 500Atlas.
    tables::m_PngAtlasSC.rows().f_LoadSCForData("PngAtlas1#QW1@,0@,599@,1@,500Atlas");
    EXPECT_NE(look("501"), look("502"));
    download("500Atlas_png.bytes", {{"503", kPng}, {"504", kPng}, {"505", "no picture"}});
    download("icon_gold_png.bytes", {{"Icon_Gold", kPng}});
    EXPECT_EQ(look("503"), look("504"));
    // 505 can't be read as a picture, so it doesn't look like its neighbours from the same bundle.
    EXPECT_NE(look("505"), look("504"));
    EXPECT_EQ(look("Icon_Gold"), look("504"));
    // The table outlives the test, and the fixture's destructor doesn't clear it.
    tables::m_PngAtlasSC.rows().clear();
}
}  // namespace
