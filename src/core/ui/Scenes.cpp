/*
 * Creates the UI that outlives scene changes, and begins those changes.
 */
#include "core/ui/Scenes.h"

#include "core/Messages.h"
#include "core/ui/UIFramwork.h"

void f_CreateCommonUI() {
    uiMessages().m_Updated = Callback<>(&UIFramwork::f_FollowPools);
    SceneObject::create("scenes/CommonUI", SceneObject::root())->keepAcrossScenes();
}

std::shared_ptr<SceneChange> f_LoadScene(EM_Scene scene, bool hold) {
    // Indexed by EM_Scene, so both must keep the same order: 1 gives "scenes/GameMain".
    static constexpr const char* kScenes[] = {"scenes/Login", "scenes/GameMain", "scenes/BattleMain"};
    return SceneChange::begin(kScenes[static_cast<int>(scene)], hold);
}
