/*
 * Compares the guild's present level with the next one and lets the chief raise it. Each drawing
 * reads the player's own guild afresh, so the page closes by itself once there is no guild or no
 * higher level. A successful answer closes it through done().
 */
#include "core/ui/StatSteps.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "guild/LegionTools.h"
#include "guild/PageNames.h"
#include "tables/GuildTables.h"

namespace {
// The chief leads the guild to its next level.
class LegionUpSuc : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent("Suc", &LegionUpSuc::levelUp);
        f_ShowOn(UIMessageDef::UI_SELF_LEGION_INFO_UPDATE);  // it may have risen unheard
    }
    void f_Show() override {
        const auto* own = DataPool::m_LegionInfor->f_getUserLegion();
        // f_GetLvUpExpValue gives 0 for the highest level, so from here on a row for level + 1
        // exists.
        if (!own || !f_GetLvUpExpValue(own->Lv)) return f_Close();
        const int level = own->Lv;
        const auto members = [](int of) {
            const auto row = tables::m_LegionLevelSC.f_GetSC(of);
            // For a guild of level 3 this is called with 3 and 4.
            return std::to_string(row ? row->iCountMax : 0);
        };
        f_SetSteps(*this, "Steps",
                   {{"Cấp Quân Đoàn", std::to_string(level), std::to_string(level + 1)},
                    {"Số thành viên", members(level), members(level + 1)},
                    {"EXP Quân Đoàn cần", dotted(f_GetLvUpExpValue(level)), ""}});
    }
    void levelUp() {
        DataPool::m_LegionInfor->f_LegionUpLv(
            f_Answer(&LegionUpSuc::done, Failed{"Không nâng cấp được Quân Đoàn: "}));
    }
    void done() {
        Ui_Trip("Quân Đoàn đã lên cấp");
        f_Close();
    }
};

const PageOf<LegionUpSuc> page(UIPageName::LegionUpSuc);
}  // namespace
