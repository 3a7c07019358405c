/*
 * Lets the player choose how many times to sweep one tollgate for one sought item. The field's
 * limits are set when the page's events are registered, f_Show redraws on each change of the
 * number, and the button closes the page and passes tollgate and number to f_Sweep.
 */
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "tables/DungeonTables.h"

namespace {
// Asks how often to sweep the place where something lies.
class MainLineOneKeySweepPage : public PageWith<OneKeySweepParam> {
    void f_CustomAwake() override {
        f_RegClickEvent("BtnSweep", &MainLineOneKeySweepPage::sweep);
        f_RegInputEvent("Times", InputEvent::Change, &MainLineOneKeySweepPage::f_Show);
    }
    void f_RegEvent() override {
        // The number starts at its maximum, so a player who changes nothing sweeps as often as
        // most() allows.
        f_Set("Times", "maximum", most());
        f_Set("Times", "value", most());
    }
    // With 0 sweeps left this still gives 1, so the maximum never falls below 1.
    int most() const { return std::max(1, DataPool::m_DungeonPool->f_GetSweepTimes(*f_Param().tollgate)); }
    void f_Show() override {
        const auto& [sought, tollgate] = f_Param();
        f_SetResource("Icon", sought);
        f_SetText("Name", sought.mName);
        f_SetText("Place", fmt::format("Rơi tại {}. Hiện có {} mảnh.", tollgate->szTollgateName,
                                       f_GetGoodNum(sought.mResourceType, sought.mResourceId)));
        f_Set("Times", "maximum", most());
        f_SetText("Energy", times() * tollgate->iEnergyCost);
        f_SetSweep(*this, "BtnSweep", *tollgate);
    }
    int times() const { return static_cast<int>(f_GetObject("Times")->number("value")); }
    void sweep() {
        f_Close();
        f_Sweep({f_Param().tollgate, times()});
    }
};

const PageOf<MainLineOneKeySweepPage> page(OneKeySweepParam::page);
}  // namespace
