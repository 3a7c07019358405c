#pragma once
#include <optional>

#include "boot/LoadingPage.h"
#include "boot/ResLoadPage.h"
#include "boot/StandInFixture.h"
#include "boot/glo_Main.h"
#include "core/data/GloConfig.h"
#include "core/data/RuntimeValues.h"
#include "core/net/ChatSocket.h"
#include "core/net/GameSocket.h"
#include "core/ui/UIFeedback.h"
#include "framework/ui/zqUIHoldPool.h"
#include "framework/ui/zqUIManage.h"
#include "tables/GeneralTables.h"

// The whole game, played by real touches, with the small servers at the other end.
struct PlayFixture : StandInFixture {
    std::optional<glo_Main> game;

    PlayFixture() {
        GloConfig::glo_StarGuidance = false;  // nobody dreams, and nobody is led
        // Earlier tests in the same process may have left pages, sockets or flags behind, so the
        // first start is preceded by an end too.
        end();
        start();
    }
    ~PlayFixture() override {
        // The servers belong to the base class and are still there while the game shuts down here.
        end();
        GloConfig::glo_StarGuidance = true;
        secrets().clear();
    }

    void start() {
        game.emplace();
        EXPECT_TRUE(until([this] { return isOpen("LoginPage"); }));
    }
    void end() {
        // The game goes first, while the sockets and pages that it works with still exist.
        game.reset();
        GameSocket::Destroy();
        ChatSocket::Destroy();
        zqUIManage::GetInstance().f_Clear();
        zqUIHoldPool::GetInstance().f_ClearHold();
        RuntimeValues::f_ReInit();
        for (const auto& child : SceneObject::root()->children()) child->destroyNow();
        tables::m_ServerInforSC.rows().clear();
        // With these flags left set, the next start would take the game for one that has loaded
        // already.
        LoadingPage::isStartGame = ResLoadPage::isLoadResources = false;
        RuntimeValues::m_curScene = EM_Scene::Login;
        RuntimeValues::m_IsCancelQueue = false;
    }

    static bool isOpen(std::string_view page) { return zqUIManage::GetInstance().f_CheckUIIsOpen(page); }
    static Ref<SceneObject> widget(std::string_view path) { return SceneObject::root()->find(path); }
    void touch(std::string_view path) {
        layOut();
        click(widget(path));
    }
    // Whether that floats by.
    bool reads(std::string_view tip) {
        return until(
            [&] {
                // The page is looked up anew at each step, because it may not exist yet when the
                // waiting begins.
                const auto tips = widget("LabelTipPage/ItemParent");
                return tips && std::ranges::any_of(tips->children(), [&](const auto& shown) {
                           return shown->active() && shown->text() == tip;
                       });
            },
            5);
    }

    void logIn(std::string_view name) {
        widget("SwichAccountPage/InUserName")->setText(name);
        widget("SwichAccountPage/InPsw")->setText("mật khẩu");
        touch("SwichAccountPage/BtnLogin");
    }
    void beginAs(std::string_view name) {
        widget("CreateRolePage/InputRoleName")->setText(name);
        touch("CreateRolePage/BtnBeginGame");
    }
    bool choosesRole() {
        return until([] {
            // An open page isn't enough: the name field must have been filled too, before beginAs
            // replaces what is in it.
            return isOpen("CreateRolePage") && !widget("CreateRolePage/InputRoleName")->text().empty();
        });
    }
    // Touches what is said in a fight.
    bool hearsStory() {
        if (!isOpen("DialogPage")) return false;
        // One call makes one touch, so a longer story takes a call for each of its lines.
        touch("DialogPage/MaskNext");
        return true;
    }
    bool plays() {
        return until([] { return widget("GameMain") && !isOpen("LoadingPage"); });
    }
};
