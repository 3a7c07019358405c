/*
 * Fills and animates the page for a new level, then leads on to what has just opened. f_RegEvent
 * sets the levels, the systems, the hero and the sound from the parameter and the tables, while
 * f_Show reads the player's present energy and vigor. The rows for what has opened and what comes
 * next pass through hasOpened and opensNext, which change only what is shown: a click reads the
 * table row afresh and follows the page named there.
 */
#include "core/Messages.h"
#include "core/data/GameConst.h"
#include "core/data/LevelUpParam.h"
#include "core/data/MessageDef.h"
#include "core/data/UserData.h"
#include "core/res/AudioManager.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFramwork.h"
#include "core/util/GameTools.h"
#include "engine/Movement.h"
#include "look/Effect.h"
#include "look/Model.h"
#include "tables/GeneralTables.h"
#include "toolkit/GotoPage.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr int kNever = 300;  // the level of systems that don't open

int cardBattleLevel() { return GameTools::f_GetGameParam(EM_SysOpenLevel::CardBattle).iParam3; }

// At level 2 the row of the table gives way to a fixed text and picture; at other levels it passes
// through unchanged.
OpenSystemDes hasOpened(OpenSystemDes system) {
    constexpr int kAllPlaces = 2;
    if (DataPool::m_UserData->f_GetProperty(eUserAttr_Level) != kAllPlaces) return system;
    return {"LineUpPage2", "Mở tất cả vị trí tướng", kAllPlaces};
}

// Each replacement keeps the level, so the later checks still compare with the same number. When
// two systems share a level, the later one in this order wins. The third check changes the name
// alone and leaves the picture as it stands.
OpenSystemDes opensNext(OpenSystemDes system) {
    if (system.level == f_GetSysOpenLevel(EM_SysOpenLevel::CrossServerBattle))
        system = {"Icon_CrossServer", "Mở Đỉnh Phong", system.level};
    if (system.level == cardBattleLevel()) system = {"Icon_CardBattle", "Mở Hội Võ", system.level};
    if (system.level == f_GetSysOpenLevel(EM_SysOpenLevel::TariningLevel)) system.name = "Mở Trận Pháp";
    if (system.level == f_GetSysOpenLevel(EM_SysOpenLevel::EquipUpStar))
        system = {"UpStar", "Mở Thăng Tinh", system.level};
    return system;
}

// Celebrates a new level of the player: what he has more of, what has opened, and what comes next.
class LevelUpPage : public PageWith<LevelUpParam> {
    void f_CustomAwake() override {
        f_RegClickEvent("SpriNorLv", &LevelUpPage::OnBtnGoToPage);
        Effect::create("zhandoushengli_baioti_01", f_GetObject("Shine"), {}, 1.6);
    }
    void f_RegEvent() override {
        const auto& param = f_Param();
        f_SetText("OldLevel", param.mOldLevel);
        f_SetText("NewLevel", param.mNewLevel);
        showOpenSystems();
        if (const auto hero = f_SetRole("Hero", f_GetLookByCardId(GameConst::PlayerRoleId)))
            hero->play("Victory", true);
        AudioManager::GetInstance().f_PlayAudioEffect("CardRefine");
        Movement::scale(*f_GetObject("TexLevelUp"), 0, 1, {.seconds = 0.5, .curve = Curve::Overshoot});
        gameMessages().f_Broadcast(MessageDef::PlayerFightPowerChange);
    }
    void f_Show() override {
        showRise("Energy", eUserAttr_Energy, f_Param().mGain.iEnergy);
        showRise("Vigor", eUserAttr_Vigor, f_Param().mGain.iVigor);
    }
    // Who has spent some of it already only reads how much it was.
    void showRise(const std::string& what, EM_UserAttrType kind, i32 gain) {
        // The gain is already part of the present value. With 130 now and a gain of 30 the page
        // reads 100 and 130. With 20 now, 100 can't be worked back, so it reads +30 and the second
        // text stays empty. Without a gain only the present value is shown.
        const i32 now = DataPool::m_UserData->f_GetProperty(kind);
        const bool isSpent = now < gain;
        f_SetText("Old" + what, isSpent ? "[good]+" + dotted(gain) : dotted(now - gain));
        f_SetText("New" + what, gain > 0 && !isSpent ? dotted(now) : "");
    }
    void showOpenSystems() {
        const auto now = f_GetCurLevelOpenSystemDes();
        const auto has = hasOpened(now.hasOpen), next = opensNext(now.nextOpen);
        f_SetActive("SpriNorLv", !has.name.empty());
        f_SetSprite("SpriNorLv", has.sprite);
        f_SetText("LabelHasOpen", has.name);
        // The name is asked of the table's row, not of the replaced one, so a nameless row stays
        // hidden even at a level for which opensNext has a text.
        f_SetActive("SpriNextLv", !now.nextOpen.name.empty() && next.level != kNever);
        f_SetSprite("SpriNextLv", next.sprite);
        f_SetText("LabelNextOpen", next.name);
        f_SetText("LabelNextOpenTitle", next.level == cardBattleLevel()
                                            ? fmt::format(" Lv {} mở：", next.level)
                                            : fmt::format("Cấp {} sẽ mở：", next.level));
    }
    void OnBtnGoToPage() {
        f_Close();
        const auto opened = f_GetCurLevelOpenSystemDes().hasOpen;
        // Without a page in the row, the click just closes this one.
        if (!opened.page.empty()) f_GotoPage(*this, opened.page, opened.param);
    }
};

const PageOf<LevelUpPage> page(LevelUpParam::page, UIPlace::AboveAll);
}  // namespace
