#pragma once
#include <string>

#include "engine/SceneObject.h"
#include "framework/ui/FLEventDispatcher.h"

// The base of everything that lives on a scene object and hears named events: pages, and the game's managers.
class FLEventDispatcherMono : public Component, public FLEventDispatcher {
public:
    int m_iMonoId() const { return id_; }
    const std::string& m_strMonoName() const { return name_; }

    // It is paused until it is resumed for the first time.
    virtual bool IsPaused() const { return paused_; }
    virtual void OnPauseGame() { paused_ = true; }
    virtual void OnResumeGame() { paused_ = false; }

protected:
    virtual void f_Create();
    void onCreate() override { f_Create(); }

private:
    int id_ = 0;
    std::string name_;
    bool paused_ = true;
};
