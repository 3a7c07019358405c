/*
 * Shows one awakening item and, when a hero still lacks it in the given slot, offers to put it on,
 * to find it or to make it. f_Show derives from the owned number and the recipe which of these can
 * be seen. wear and compose send their requests through the pool; worn then closes the page, while
 * composed draws it again, and both tell the opener through onChange. The costs come from
 * f_GetSynthesisCosts, for showing them as well as for checking them.
 */
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "equipment/AwakenEquipParam.h"
#include "equipment/AwakenEquipPool.h"
#include "heroes/CardPool.h"
#include "tables/EquipTables.h"
#include "tables/HeroTables.h"
#include "toolkit/Costs.h"
#include "toolkit/GetWayPageParam.h"

namespace {
constexpr int kOwned = 151, kNotMade = 155, kMade = 156;

// One awakening item: what it does, and for a hero who needs it, the ways to get it and to put it on.
class AwakenEquipPage : public PageWith<AwakenEquipParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"EquipBtn", &AwakenEquipPage::wear},
                         {"GetWayBtn", &AwakenEquipPage::find},
                         {"SytheUIBtnSythe", &AwakenEquipPage::compose}});
    }
    void f_Show() override {
        const auto item = row();
        if (!item) return;
        const int has = count();
        // A first part of 0 means that there is no recipe, so making isn't offered.
        const bool isNeeded = this->isNeeded(), canMake = item->aSynthesis[0].iSynthesisId != 0;
        f_SetResource("Icon", {EM_ResourceType::AwakenEquip, item->iId, 0});
        f_SetText("Name", f_GetImporentForName(item->iImportant, item->szName));
        f_SetText("Num", fmt::format("{}: {}", tr(kOwned), has));
        f_SetText("Desc", item->szDesc);
        f_SetText("Pro", f_GetAwakenEquipPro(*item));
        // With one or more owned, only EquipBtn shows. With none owned, GetWayBtn shows, and the
        // making part beside it if there is a recipe. When the item isn't needed, all of them are
        // hidden.
        f_SetActive("EquipBtn", isNeeded && has > 0);
        f_SetActive("GetWayBtn", isNeeded && !has);
        f_SetActive("SytheUIBtnSythe", isNeeded && !has && canMake);
        f_SetActive("Sythe", isNeeded && !has && canMake);
        f_SetCosts(*this, "Sythe", costs());
        f_SetStep(*this, "SytheUIBtnSythe", costs());
        f_SetWhyNot("EquipBtn", whyNotWorn());
    }

    RowRef<AwakenEquipDT> row() const { return tables::m_AwakenEquipSC.f_GetSC(f_Param().m_ID); }
    // False when no hero is found for the id, and also when he already wears an item in this slot.
    bool isNeeded() const {
        const auto* hero = DataPool::m_CardPool->f_GetForId(f_Param().heroId);
        return hero && !hero->f_WearsAwakenEquip(f_Param().m_Index);
    }
    int count() const { return DataPool::m_AwakenEquipPool->f_GetHaveNumByTemplate(f_Param().m_ID); }
    Costs costs() const { return f_GetSynthesisCosts(f_Param().m_ID); }

    // The row for the awakening level that comes next: a hero at level 3 gets row 4. Null without
    // a hero or without such a row.
    RowRef<AwakenCardDT> step() const {
        const auto* hero = DataPool::m_CardPool->f_GetForId(f_Param().heroId);
        return hero ? tables::m_AwakenCardSC.f_GetSC(hero->m_iLvAwaken + 1) : nullptr;
    }
    std::string whyNotWorn() const {
        constexpr int kTooYoung = 148;
        // Without a next step the needed level is 0, so no reason is given.
        const int needed = step() ? step()->iCardNeedLv : 0;
        return DataPool::m_UserData->f_GetProperty(eUserAttr_Level) < needed ? tr(kTooYoung, needed) : "";
    }
    void wear() {
        const auto* hero = DataPool::m_CardPool->f_GetForId(f_Param().heroId);
        // step() is null without a hero too, so this also guards the use of hero below.
        if (!step()) return f_Close();
        DataPool::m_AwakenEquipPool->f_Equip(hero->iId, f_Param().m_Index, f_Answer(&AwakenEquipPage::worn));
    }
    void worn() {
        constexpr int kWorn = 157;
        Ui_Trip(tr(kWorn));
        Ui_Trip(f_GetAwakenEquipPro(*row()));
        f_Close();
        f_Param().onChange();
    }
    void find() {
        f_Close();
        f_OpenPage(GetWayPageParam{EM_ResourceType::AwakenEquip, f_Param().m_ID});
    }
    void compose() {
        if (f_CheckCosts(costs()))
            DataPool::m_AwakenEquipPool->f_Sythe(f_Param().m_ID, 1,
                                                 f_Answer(&AwakenEquipPage::composed, Failed{tr(kNotMade)}));
    }
    void composed() {
        Ui_Trip(tr(kMade));
        // Counts again: once the pool holds the new item, EquipBtn takes the place of the making
        // part.
        f_Show();
        f_Param().onChange();
    }
};

const PageOf<AwakenEquipPage> page(AwakenEquipParam::page, UIPlace::AboveAll);
}  // namespace

// An unknown item gives an empty list. Part slots with 0 are skipped, and a price of 0 adds
// nothing: two parts and a price give three entries, the money last. Each entry carries the number
// of its own message.
Costs f_GetSynthesisCosts(int awakenEquip) {
    constexpr int kNoParts = 153, kNoMoney = 154;
    const auto item = tables::m_AwakenEquipSC.f_GetSC(awakenEquip);
    Costs costs;
    if (!item) return costs;
    for (const auto& [part, number] : item->aSynthesis)
        if (part) costs.emplace_back(EM_ResourceType::AwakenEquip, part, number, kNoParts);
    if (item->iMoenyNum)
        costs.emplace_back(EM_ResourceType::Money, eUserAttr_Money, item->iMoenyNum, kNoMoney);
    return costs;
}
