#pragma once
#include <map>
#include <string>

#include "engine/Bundle.h"
#include "engine/Ref.h"
#include "engine/Sound.h"

// The pictures and sounds that the content host sent. They come in bundles, and take the place of what the
// client draws and plays by itself: a widget that shows "Icon_Money" shows the new one without asking here.
class ResourceManager : public Target {
public:
    static ResourceManager& GetInstance();

    // The recording that was sent, or else our own; null when there is neither. While somebody has it, all
    // get the same.
    std::shared_ptr<const Sound> f_GetAudioClip(const std::string& MusicName);
    std::shared_ptr<const Sound> f_GetSentClip(const std::string& MusicName);
    bool f_HasPicture(const std::string& name) { return picture(name) != nullptr; }  // that was sent
    // Other files are here now: whoever shows one of their pictures shows the new one.
    void f_Renew();

private:
    struct Opened {
        Bundle bundle;
        double lastUse;
    };

    ResourceManager();
    Bundle::Asset picture(const std::string& name);
    Bundle::Asset read(const std::string& file, const std::string& asset);
    void closeIdle();

    std::map<std::string, Opened> bundles_;
    std::map<std::string, std::weak_ptr<const Sound>> sent_;
};
