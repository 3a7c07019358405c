#pragma once
#include <memory>

#include "core/data/RuntimeValues.h"
#include "core/ui/PageCall.h"
#include "engine/Scene.h"

// Makes the place of the pages that all scenes share, such as dialogs and tips. It lies over the scenes.
void f_CreateCommonUI();

// Leads the player to another scene.
struct LoadingParam {
    static constexpr std::string_view page = "LoadingPage";
    EM_Scene scene;
};

// Begins the change to a scene. Each has the place of its own pages.
std::shared_ptr<SceneChange> f_LoadScene(EM_Scene scene, bool hold = false);
