#pragma once
#include <string>
#include <vector>

#include "core/res/ResourceSC.h"
#include "engine/Callback.h"
#include "engine/Routine.h"

// Brings the client up to date before anybody can log in: the version file, the tables, the resource files.
// What can't be had is tried again, at growing intervals, and the player reads why and may leave.
class ResLoadManage : public Target {
public:
    // What came with earlier starts is there at once: the first pages look as the publisher wants them.
    void f_LoadStored();
    // The callback hears the end. When there is a newer package, "DownLoadNewApk" opens instead.
    void f_StartLoad(Callback<> done);

private:
    struct Version {
        std::string tables;
        std::string resources;  // digest of their list
        std::string servers;
    };

    Routine run(Callback<> done);
    Routine update(Version& version);
    Routine loadVersion(Version& version);
    Routine loadTables(const std::string& version);
    Routine updateResources(const std::string& digest);
    Routine loadFiles(std::vector<ResourceDT> files);
    Routine tryAgain(std::string advice);

    std::string loaded_;  // version of the tables in memory
    int failures_ = 0;    // since the last success, or since the player wanted to try again
};
