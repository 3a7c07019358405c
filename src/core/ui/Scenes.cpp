#include "core/ui/Scenes.h"

#include "engine/SceneObject.h"

void f_CreateCommonUI() { SceneObject::create("scenes/CommonUI", SceneObject::root())->keepAcrossScenes(); }

std::shared_ptr<SceneChange> f_LoadScene(EM_Scene scene, bool hold) {
    static constexpr const char* kScenes[] = {"scenes/Login", "scenes/GameMain", "scenes/BattleMain"};
    return SceneChange::begin(kScenes[static_cast<int>(scene)], hold);
}
