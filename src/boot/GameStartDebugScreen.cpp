#include "boot/GameStartDebugScreen.h"

#include "core/data/GloConfig.h"
#include "engine/Storage.h"
#include "framework/util/BaseTools.h"
#include "tables/GeneralTables.h"

namespace {
std::string key(const char* name) { return GloConfig::glo_ProName + '.' + name; }
}  // namespace

void GameStartDebugScreen::f_Open(Callback<> m_EndCallback) {
    SceneObject::create("scenes/GameStartDebugScreen", SceneObject::root())
        ->add<GameStartDebugScreen>(std::move(m_EndCallback));
}

void GameStartDebugScreen::onCreate() {
    root_ = &object();
    const std::pair<const char*, std::string> defaults[]{
        {"httpServer", GloConfig::glo_strHttpServer},
        {"cdnServer", GloConfig::glo_strCDNServer},
        {"gameServer", GloConfig::glo_strSvrIP},
        {"gamePort", std::to_string(GloConfig::glo_iSvrPort)}};
    for (const auto& [name, value] : defaults) f_SetText(name, settings().get(key(name), value));
    for (const auto* name : {"useGameServer", "starGuidance"})
        f_Set(name, "checked", settings().get(key(name), true));
    f_RegClickEvent("Start", &GameStartDebugScreen::start);
}

void GameStartDebugScreen::start() {
    const auto text = [this](const char* name) {
        settings().set(key(name), f_GetObject(name)->text());
        return f_GetObject(name)->text();
    };
    const auto isOn = [this](const char* name) {
        settings().set(key(name), f_GetObject(name)->isOn("checked"));
        return f_GetObject(name)->isOn("checked");
    };
    GloConfig::glo_strHttpServer = text("httpServer");
    GloConfig::glo_strCDNServer = text("cdnServer");
    GloConfig::glo_StarGuidance = isOn("starGuidance");
    const auto gameServer = text("gameServer");
    const int gamePort = BaseTools::atoi(text("gamePort"));
    if (isOn("useGameServer")) tables::m_ServerInforSC.f_LoadDebugServerData(gameServer, gamePort);
    object().destroy();
    m_EndCallback();
}
