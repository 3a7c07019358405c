#include "boot/GameNoticePool.h"
#include "core/net/GameSocket.h"
#include "core/sdk/SDKComponent.h"
#include "core/ui/UIFramwork.h"

namespace {
i32 now() { return GameSocket::GetInstance().f_GetServerTime(); }

// Shows a notice of the operators until its end. Some let nobody play on before that, or send him away.
class GameNoticePage : public PageWith<GameNoticeParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnClose", &GameNoticePage::leave},
                         {"BtnBlack", &GameNoticePage::leave},
                         {"BtnExit", [](UIPart&, SceneObject&) { SDKComponent::GetInstance().f_Exit(); }}});
    }
    void f_RegEvent() override {
        if (now() >= f_Param().notice.m_iEndTime) return f_Close();
        f_GetObject("ScrollView")->set("contentY", 0);
        f_Every(0.5F, &GameNoticePage::countDown);
    }
    void f_Show() override {
        const auto& notice = f_Param().notice;
        const bool quits = notice.m_iQuitGame == 1;
        f_SetText("Title", notice.m_szTitle);
        f_SetText("LabelContent", notice.m_szContext);
        f_SetActive("BtnExit", quits);
        f_SetActive("BtnSuc", !quits);
        countDown();
    }
    void countDown() {
        const int left = f_Param().notice.m_iEndTime - now();
        f_Set("BtnSuc", "enabled", left < 1);
        f_SetText("BtnSuc", left < 1 ? "Xác nhận" : std::to_string(left));
        f_SetActive("BtnClose", mayLeave());
    }
    bool mayLeave() const {
        const auto& notice = f_Param().notice;
        return notice.m_iQuitGame != 1 && (notice.m_iIsLockGame != 1 || now() >= notice.m_iEndTime);
    }
    void leave() {
        if (mayLeave()) f_Close();
    }
};

const PageOf<GameNoticePage> page(GameNoticeParam::page);
}  // namespace
