#pragma once
#include <map>
#include <string>

#include "engine/Bundle.h"
#include "engine/Ref.h"
#include "engine/Sound.h"

// What the content host sent for players to hear. It comes in bundles, and takes the place of the recordings
// that are part of the client.
class ResourceManager : public Target {
public:
    static ResourceManager& GetInstance();

    // Null for what nobody has recorded, such as most voices.
    std::shared_ptr<const Sound> f_GetAudioClip(const std::string& MusicName);

private:
    struct Opened {
        Bundle bundle;
        double lastUse;
    };

    ResourceManager();
    Bundle::Asset read(const std::string& file, const std::string& asset);
    void closeIdle();

    std::map<std::string, Opened> bundles_;
};
