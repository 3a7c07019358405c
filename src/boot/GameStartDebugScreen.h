#pragma once
#include "core/ui/UIPart.h"

// Asks a developer for the servers before the game starts, and remembers what he says.
class GameStartDebugScreen : public Component, public UIPart {
public:
    static void f_Open(Callback<> m_EndCallback);

    explicit GameStartDebugScreen(Callback<> callback)
        : UIPart(static_cast<Component&>(*this)), m_EndCallback(std::move(callback)) {}

private:
    void onCreate() override;
    void start();

    Callback<> m_EndCallback;
};
