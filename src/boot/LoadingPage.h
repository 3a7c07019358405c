#pragma once
#include <memory>

#include "core/data/RuntimeValues.h"
#include "core/ui/UIFramwork.h"
#include "engine/Scene.h"

// Leads from one scene to the next. The way in from the login waits until the server has started the game.
class LoadingPage : public UIFramwork {
public:
    inline static bool isStartGame = false;

    void UI_OPEN(const Value& oData) override;  // with the EM_Scene

private:
    void f_CustomAwake() override { _NeedCloseSound = false; }
    void f_Update() override;
    void giveUp();
    void goBack(std::string_view reason);
    void arrive();

    EM_Scene loadScene = EM_Scene::Login;
    std::shared_ptr<SceneChange> change;
    double progress = 0;
};
