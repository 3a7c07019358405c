#pragma once
#include <memory>

#include "core/data/RuntimeValues.h"
#include "engine/Scene.h"

// Makes the place of the pages that all scenes share, such as dialogs and tips. It lies over the scenes.
void f_CreateCommonUI();

// Begins the change to a scene. Each has the place of its own pages.
std::shared_ptr<SceneChange> f_LoadScene(EM_Scene scene, bool hold = false);
