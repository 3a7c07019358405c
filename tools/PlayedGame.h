#pragma once
#include <unistd.h>

#include <filesystem>
#include <optional>

#include "boot/glo_Main.h"
#include "core/data/GloConfig.h"
#include "engine/Application.h"
#include "engine/Storage.h"
#include "standin/Patience.h"
#include "standin/StandIn.h"
#include "tools/TableSource.h"

// The whole game without a window and with servers of its own, for tools that play it. It leaves nothing
// behind.
class PlayedGame {
public:
    PlayedGame() { GloConfig::glo_strHttpServer = GloConfig::glo_strCDNServer = servers.contentUrl(); }
    ~PlayedGame() {
        game_.reset();
        std::filesystem::remove_all(data_);
    }
    PlayedGame(const PlayedGame&) = delete;
    PlayedGame& operator=(const PlayedGame&) = delete;

    void start() { game_.emplace(); }  // once the servers' switches are set

private:
    static std::filesystem::path makeFolder() {
        const auto folder =
            std::filesystem::temp_directory_path() / ("herocards-tool-" + std::to_string(getpid()));
        std::filesystem::create_directories(folder);
        setDataFolder(folder);
        return folder;
    }
    const std::filesystem::path data_ = makeFolder();

public:
    Application application{{.headless = true}};
    StandIn servers{{sampleTablesFrom, {}, ""}};

private:
    Patience patience_;
    std::optional<glo_Main> game_;
};
