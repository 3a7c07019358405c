/*
 * Lists the free pieces for one part of a hero and puts the touched one on him. The part decides
 * between the treasure and the equipment pool; showList and showPiece are templates so that one
 * code serves both records. A touch sends the change through the team pool, and the answer either
 * closes the page or shows the failure.
 */
#include "core/res/AudioManager.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "dungeon/GuidancePool.h"
#include "equipment/EquipPool.h"
#include "equipment/GearEntry.h"
#include "equipment/TreasurePool.h"
#include "framework/util/BaseTools.h"
#include "heroes/LineUpParams.h"
#include "tables/HeroTables.h"

namespace {
// What nobody wears yet, for the part that the player has touched on the lineup page.
class SelectEquipPage : public PageWith<SelectEquipParam> {
    void f_RegEvent() override { f_GetObject("EquipItemParent")->scrollTo(0); }
    void f_Show() override {
        const bool isTreasure = f_Param().part >= eEquipPare_MagicLeft;
        f_SetText("LabelTitle", isTreasure ? "Chọn Pháp Bảo" : "Chọn Trang Bị");
        if (isTreasure)
            showList<TreasurePoolDT, EM_ResourceType::Treasure>(*DataPool::m_TreasurePool);
        else
            showList<EquipPoolDT, EM_ResourceType::Equip>(*DataPool::m_EquipPool);
    }
    template <class Record, EM_ResourceType Type>
    void showList(auto& pool) {
        pool.f_SortList();
        auto left = pool.f_GetLeft(f_Param().part);
        // Pieces that belong to a bond of the hero move to the front, and both groups keep the
        // order of the sorted bag: A, B, C, D with bonds on B and D becomes B, D, A, C.
        std::ranges::stable_partition(
            left, [this](const Record* piece) { return countFates(Type, piece->m_iTempleteId) > 0; });
        f_SetActive("NoHave", left.empty());
        f_Fill("EquipItemParent", left, &SelectEquipPage::showPiece<Record, Type>);
    }
    template <class Record, EM_ResourceType Type>
    void showPiece(UIPart& cell, const Record& piece) {
        f_ShowGear(cell, piece);
        const int fates = countFates(Type, piece.m_iTempleteId);
        cell.f_SetText("FitOut", fates ? fmt::format("Duyên kích hoạt + {}", fates) : "");
        // The handler gets the id as a plain number, not a reference to the record.
        cell.f_RegClickEvent("BtnEquip", &SelectEquipPage::wear, std::int64_t{piece.iId});
    }
    // How many bonds of the hero that piece belongs to.
    int countFates(EM_ResourceType type, int templateId) const {
        const auto* hero = DataPool::m_TeamPool->f_GetFormationPosCardPoolDT(f_Param().position);
        // A place without a hero has no bonds, so the list keeps its order and no bond text
        // appears.
        if (!hero) return 0;
        return static_cast<int>(
            std::ranges::count_if(DataPool::m_TeamPool->f_GetCardFate(*hero), [&](const CardFate& fate) {
                // The row lists its goods as text, which is split into numbers. The type must
                // match as well as the id, or a treasure could count for a bond that asks for
                // equipment with the same number.
                const auto& row = *fate.m_CardFateDataDT;
                const auto pieces = BaseTools::f_String2ArrayInt(row.szGoodsId);
                return row.iGoodsType == static_cast<int>(type) &&
                       std::ranges::find(pieces, templateId) != pieces.end();
            }));
    }
    // Nothing changes on the page until the answer comes; on a refusal it stays open and another
    // piece can be chosen.
    void wear(std::int64_t id) {
        DataPool::m_TeamPool->f_ChangeTeamEquip(
            f_Param().position, id, static_cast<EM_EquipPart>(f_Param().part),
            f_Answer(&SelectEquipPage::worn, Failed{"Trang bị thất bại，"}));
    }
    // The message about bonds goes out after the page has closed, with a value that names
    // equipment as the cause.
    void worn() {
        constexpr int kByEquip = 2;
        Ui_Trip("Trang bị thành công！");
        AudioManager::GetInstance().f_PlayAudioEffect("WearEquipment");
        f_Close();
        DataPool::m_GuidancePool->m_OtherSave = true;
        uiMessages().f_Broadcast(UIMessageDef::UI_FATE_TRIP, kByEquip);
    }
};

const PageOf<SelectEquipPage> page(SelectEquipParam::page);
}  // namespace
