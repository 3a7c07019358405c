#pragma once
#include "TestApp.h"
#include "core/data/GloConfig.h"
#include "core/res/ResourceSC.h"
#include "engine/Bundle.h"
#include "engine/Storage.h"
#include "standin/Patience.h"
#include "standin/StandIn.h"
#include "tools/TableSource.h"

// A client with an empty data folder, and the small servers that it talks to.
struct StandInFixture : SceneFixture {
    std::filesystem::path data = folder / "data";
    std::unique_ptr<StandIn> servers;
    Patience patience;

    StandInFixture() {
        setDataFolder(data);
        std::filesystem::create_directories(folder / "resources/sound");
        std::ofstream(folder / "resources/sound/drum.wav") << packBundle({{"drum", "boom"}});
        std::ofstream(folder / "resources/flag.png") << packBundle({{"flag", "red"}});
        startServers();
    }
    ~StandInFixture() override {
        settings().clear();
        ResourceSC::GetInstance() = {};
    }

    void startServers() {
        servers = std::make_unique<StandIn>(
            StandIn::World{sampleTablesFrom, folder / "resources", folder / "service"});
        GloConfig::glo_strHttpServer = GloConfig::glo_strCDNServer = servers->contentUrl();
    }
    // Lets the game go on until then, for at most so much of its time.
    template <class Condition>
    bool until(Condition reached, double most = 60) {
        for (double passed = 0; !reached(); passed += 0.02) {
            if (passed > most) return false;
            app.advance(0.02);
        }
        return true;
    }
};
