/*
 * Shows the tollgate's name and the awards from its parameter above all other pages, with a shine
 * made when the page awakes and a victory sound, so whoever opens it has to gather the awards
 * first.
 */
#include "core/res/AudioManager.h"
#include "core/ui/UIFramwork.h"
#include "dungeon/DungeonParams.h"
#include "look/Effect.h"

namespace {
// Celebrates the first victory at a tollgate.
class DungeonFirstWinPage : public PageWith<DungeonFirstWinParam> {
    void f_CustomAwake() override { Effect::create("zhandoushengli_baioti_01", f_GetObject("Shine")); }
    void f_RegEvent() override { AudioManager::GetInstance().f_PlayAudioEffect("Victory3"); }
    void f_Show() override {
        f_SetText("Name", f_Param().tollgate);
        f_SetText("Words", "Chiến công đầu tiên tại đây xứng đáng được trọng thưởng!");
        f_SetResources("Awards", f_Param().awards);
    }
};

const PageOf<DungeonFirstWinPage> page(DungeonFirstWinParam::page, UIPlace::AboveAll);
}  // namespace
