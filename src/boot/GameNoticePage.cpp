#include "boot/GameNoticePage.h"

#include "core/net/GameSocket.h"
#include "core/sdk/SDKComponent.h"

namespace {
int now() { return GameSocket::GetInstance().f_GetServerTime(); }
}  // namespace

void GameNoticePage::f_CustomAwake() {
    f_RegClickEvent({{"BtnSuc", &GameNoticePage::f_Close},
                     {"BtnBlack", &GameNoticePage::touchBeside},
                     {"BtnExit", [](UIPart&, SceneObject&) { SDKComponent::GetInstance().f_Exit(); }}});
}

// TODO(dungeon): tell the guidance that this page is open, and give it back its button afterwards.
void GameNoticePage::UI_OPEN(const Value& oData) {
    const auto& notice = f_Param<GameNoticePoolDT>(oData);
    if (now() < notice.m_iStarTime || now() >= notice.m_iEndTime) return;
    UIFramwork::UI_OPEN(oData);
    _GameNoticePoolDT = notice;
    const bool quits = notice.m_iQuitGame == 1;
    f_SetText("Title", notice.m_szTitle);
    f_SetText("LabelContent", notice.m_szContext);
    f_GetObject("ScrollView")->set("contentY", 0);
    f_SetActive("BtnExit", quits);
    f_SetActive("BtnSuc", !quits);
    countDown();
    f_Every(0.5F, &GameNoticePage::countDown);
}

void GameNoticePage::countDown() {
    const int left = _GameNoticePoolDT.m_iEndTime - now();
    f_Set("BtnSuc", "enabled", left < 1);
    f_SetText("BtnSuc", left < 1 ? "Xác nhận" : std::to_string(left));
}

void GameNoticePage::touchBeside() {
    const bool isLocked = _GameNoticePoolDT.m_iIsLockGame == 1 && now() < _GameNoticePoolDT.m_iEndTime;
    if (!isLocked && _GameNoticePoolDT.m_iQuitGame != 1) f_Close();
}

static const PageOf<GameNoticePage> page(UIPageName::GameNoticePage);
