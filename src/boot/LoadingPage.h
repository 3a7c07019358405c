#pragma once
#include <memory>

#include "core/ui/Scenes.h"
#include "core/ui/UIFramwork.h"

// Leads from one scene to the next. The way in from the login waits until the server has started the game.
class LoadingPage : public PageWith<LoadingParam> {
public:
    inline static bool isStartGame = false;

    // Somebody else may log in next: all that the servers have told belonged to the one before.
    static void f_ForgetPlayer();

private:
    void f_CustomAwake() override { _NeedCloseSound = false; }
    void f_RegEvent() override;
    void f_Update() override;
    void giveUp();
    void goBack(std::string_view reason);
    void arrive();
    void askForDream();
    void dream();
    void stayAwake(int result);

    std::shared_ptr<SceneChange> change;
    double progress = 0;
    int logins = 0;  // when it began
    bool mayDream = false, isFallingAsleep = false, isAskedAgain = false;
};
