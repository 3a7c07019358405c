/*
 * Shows, for one place of the lineup, the master level reached by the worn gear, the next one, and
 * how far each piece is from it. Four kinds (intensifying and refining, for equipment and
 * treasures) share the same widgets, and kind_ says which is on show. Choosing a tab sets kind_
 * and runs f_Show, which works out the goal and then fills the bonuses and the pieces. Touching a
 * piece opens its own page on the matching tab.
 */
#include "core/data/Quality.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "equipment/EquipManageParam.h"
#include "equipment/TreasureManageParam.h"
#include "heroes/LineUpParams.h"

namespace {
using enum EM_MasterType;
constexpr int kLevel = 1711, kNoneYet = 1712, kHighest = 1713;

struct Kind {
    EM_MasterType type;
    const char* tab;
    int title, name, step;  // texts
};
// The click handlers and kind_ point into this array, which lives as long as the program, so the
// pointers stay valid. The first entry is also the fallback.
constexpr Kind kKinds[]{{EquipIntensify, "BtnEquipIntensify", 1695, 1696, 1697},
                        {EquipRefine, "BtnEquipRefine", 1699, 1700, 1701},
                        {TreasureIntensify, "BtnTreasureIntensify", 1703, 1704, 1705},
                        {TreasureRefine, "BtnTreasureRefine", 1707, 1708, 1709}};

bool isOfEquip(const Kind& kind) { return kind.type == EquipIntensify || kind.type == EquipRefine; }
bool isRefining(const Kind& kind) { return kind.type == EquipRefine || kind.type == TreasureRefine; }

// The bonuses that a hero wins when all that he wears has reached a level.
class StrengthenMasterPage : public PageWith<StrengthenMasterParam> {
    void f_CustomAwake() override {
        for (const auto& kind : kKinds) f_RegClickEvent(kind.tab, &StrengthenMasterPage::choose, &kind);
        f_ShowOn(UIMessageDef::UI_UPDATE_MODELINFOR);
    }
    // Begins on the first kind that is complete. If none is, find_if gives the end of the array,
    // which must not be read, so the first kind takes its place.
    void f_RegEvent() override {
        kind_ = std::ranges::find_if(kKinds, [this](const Kind& kind) { return isComplete(kind); });
        if (kind_ == std::end(kKinds)) kind_ = kKinds;
        f_GetObject(kind_->tab)->setChecked(true);
    }
    void choose(const Kind* kind) {
        kind_ = kind;
        f_Show();
    }

    const TeamPoolDT* place() const { return DataPool::m_TeamPool->f_GetForId(f_Param().position); }
    // A negative master level means that the kind isn't complete. Level 0 is complete, but without
    // a master reached yet.
    bool isComplete(const Kind& kind) const { return place() && f_GetMasterLevel(kind.type, *place()) >= 0; }

    void f_Show() override {
        if (!place()) return;
        for (const auto& kind : kKinds) f_SetActive(kind.tab, isComplete(kind));
        // An incomplete kind can still be on show as the fallback, so its negative level is raised
        // to 0 before the rows are looked up.
        const int level = std::max(0, f_GetMasterLevel(kind_->type, *place()));
        const auto now = f_GetMasterDT(kind_->type, level), next = f_GetMasterDT(kind_->type, level + 1);
        // Set before the pieces are filled, because showPiece measures each of them against it.
        goal_ = next ? next->iLv : 0;
        f_SetText("LabelMasterTitle1", tr(kind_->title));
        std::vector<int> parts;
        // Equipment runs from weapon to belt, treasures from the left to the right one, both ends
        // included.
        for (int part = isOfEquip(*kind_) ? eEquipPart_Weapon : eEquipPare_MagicLeft;
             part <= (isOfEquip(*kind_) ? eEquipPart_Belt : eEquipPare_MagicRight); ++part)
            parts.push_back(part);
        f_Fill("Items", parts, &StrengthenMasterPage::showPiece);

        const auto title = [&](int number) { return tr(kind_->name) + tr(kLevel, number); };
        showBonus("MasterNow", title(level), now, tr(kNoneYet, tr(kind_->step)));
        // With no next master the second panel repeats the current level, and its hint says that
        // this is the highest.
        showBonus("MasterNext", title(next ? level + 1 : level), next, tr(kind_->name) + tr(kHighest));
    }
    // Without a row the panel shows the hint and no bonuses; with one it is the other way round.
    // Bonuses of 0 are left out.
    void showBonus(const std::string& panel, const std::string& title, RowRef<MasterDT> master,
                   const std::string& hint) {
        f_SetText(panel + "/LabelLevel", title);
        f_SetText(panel + "/LabelHint", master ? "" : hint);
        std::string text;
        if (master)
            for (const auto& [id, value] : master->aPro)
                if (value > 0)
                    text += fmt::format("{} [good]+{}[-]\n", f_GetProName(id), f_GetPercentagePro(id, value));
        f_SetText(panel + "/LabelProp", text);
    }
    // An empty part leaves icon and progress unset but still gets its click handler; improve then
    // finds neither piece nor treasure and does nothing.
    void showPiece(UIPart& cell, int part) {
        const auto show = [&](EM_ResourceType type, const auto* piece) {
            if (!piece) return;
            const int level = isRefining(*kind_) ? piece->m_lvRefine : piece->m_lvIntensify;
            cell.f_SetResource("Icon", {type, piece->m_iTempleteId, 0});
            // The cast keeps the fraction: level 30 of goal 40 gives 0.75, where whole numbers
            // would give 0. A goal of 0 means that no master is left, so the bar is full and
            // nothing is divided by 0.
            cell.f_Set("SliderProgress", "value", goal_ ? double(level) / goal_ : 1.0);
            cell.f_SetText("SliderProgress",
                           fmt::format("{}/{}", level, goal_ ? std::to_string(goal_) : "max"));
        };
        isOfEquip(*kind_) ? show(EM_ResourceType::Equip, place()->f_GetEquipPoolDT(part))
                          : show(EM_ResourceType::Treasure, place()->f_GetTreasurePoolDT(part));
        cell.f_RegClickEvent("Icon", &StrengthenMasterPage::improve, part);
    }
    // Looks up the part again at the touch, so it opens what is worn now. Equipment is tried
    // first, and a treasure when there is none.
    void improve(int part) {
        constexpr int kEquipRefineClosed = 1716, kNoRefining = 1717;
        if (const auto* piece = place()->f_GetEquipPoolDT(part)) {
            // Refining equipment needs its system to be open; intensifying goes on without this
            // check.
            if (isRefining(*kind_) && !f_CheckIsOpensystem(EM_SysOpenLevel::EquipRefine, kEquipRefineClosed))
                return;
            f_OpenOver(EquipManageParam{*piece,
                                        isRefining(*kind_) ? EquipManageTab::Refine : EquipManageTab::Inten});
        } else if (const auto* treasure = place()->f_GetTreasurePoolDT(part)) {
            // Treasures below this quality can't be refined, so the player gets a message instead
            // of a page.
            if (isRefining(*kind_) && treasure->m_iImportant() < EM_Important::Oragen)
                return Ui_Trip(tr(kNoRefining));
            f_OpenOver(TreasureManageParam{
                *treasure, isRefining(*kind_) ? TreasureManageTab::Refine : TreasureManageTab::Inten});
        }
    }

    const Kind* kind_ = kKinds;
    int goal_ = 0;  // the level that the next master asks for; 0 when there is none
};

const PageOf<StrengthenMasterPage> page(StrengthenMasterParam::page);
}  // namespace
