/*
 * Lets the player raise the refine level of one piece by several steps in a single request. The
 * number field holds the chosen level; everything else is worked out again from it, from the piece
 * and from the stones in the bag. Each change of the field or of the model runs f_Show, which sets
 * the limits, the texts and the list of stones, and refine sends the stones chosen for that same
 * level.
 */
#include "core/data/GameConst.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "equipment/EquipTools.h"
#include "equipment/OneKeyRefineParam.h"
#include "toolkit/GetWayPageParam.h"

namespace {
// The player chooses a level, and sees which stones take the piece there.
class OneKeyEquipRefine : public PageWith<OneKeyRefineParam> {
    void f_CustomAwake() override {
        f_RegClickEvent("SucBtn", &OneKeyEquipRefine::refine);
        f_RegInputEvent("RefineNum", InputEvent::Change, &OneKeyEquipRefine::f_Show);
        f_ShowOn(UIMessageDef::UI_UPDATE_MODELINFOR);
    }
    void f_RegEvent() override {
        // When not even one more level can be reached, the page gives way to the one that tells
        // where to get stones.
        if (getMost() == piece().m_lvRefine) {
            Ui_Trip("Không đủ đá tinh luyện để tinh luyện nhanh");
            f_Close();
            return f_OpenPage(GetWayPageParam{EM_ResourceType::Good, GameConst::UsualRefineStone});
        }
        f_Set("RefineNum", "value", int{piece().m_lvRefine});
        f_SetResource("Icon", {EM_ResourceType::Equip, piece().m_iTempleteId, 0});
    }
    void f_Show() override {
        // The limits are set before the target is read, as they follow the current level and
        // stones.
        f_Set("RefineNum", "minimum", int{piece().m_lvRefine});
        f_Set("RefineNum", "maximum", getMost());
        const int level = getTarget();
        f_SetText("RefineNow", fmt::format("Tinh luyện: {}  ➜  [good]{}[-]", int{piece().m_lvRefine}, level));
        f_SetText("RefineLast", fmt::format("Đá hiện có đủ để đạt cấp {}", getMost()));
        const auto stones = chooseStones(level);
        f_Fill("Stones", stones, &OneKeyEquipRefine::showStones);
        // Stones with a count of 0 stay in the list in grey, so an empty choice shows in the
        // counts and not in the size of the list.
        const bool isChosen = std::ranges::any_of(stones, [](const auto& kind) { return kind.iNum > 0; });
        f_SetWhyNot("SucBtn", isChosen ? "" : "Chưa chọn cấp muốn tinh luyện");
    }
    void showStones(UIPart& cell, const EquipPool::Stones& stones) {
        cell.f_SetResource("Icon", {EM_ResourceType::Good, stones.iGoods, 0});
        cell.f_SetText("Num", fmt::format("{}/{}", dotted(stones.iNum), dotted(has(stones.iGoods))));
        cell.f_Set("Icon", "grey", stones.iNum == 0);
    }

    const EquipPoolDT& piece() const { return *f_Param().m_EquipPoolDT; }
    int getTarget() const { return static_cast<int>(f_GetObject("RefineNum")->number("value")); }
    static int has(int stone) { return f_GetGoodNum(EM_ResourceType::Good, stone); }
    // Experience already gathered towards the next level is taken off first. With 30 gathered and
    // steps of 100 and 200, two levels need 270. For the current level the result is 0 or below.
    std::int64_t getNeed(int level) const {
        std::int64_t need = -piece().m_iexpRefine;
        for (int step = piece().m_lvRefine; step < level; ++step)
            need += f_GetEquipRefineExp(piece().m_iColour(), step);
        return need;
    }
    // Adds up what all stones in the bag are worth, then climbs while the whole way to the next
    // level is covered. In the example of getNeed, stones worth 250 pay for one level (70) but not
    // for two (270). The result stays within kRefineMost when the piece starts there or below.
    int getMost() const {
        std::int64_t exp = 0;
        for (const int stone : f_GetRefineStones())
            exp += std::int64_t{has(stone)} * f_GetRefineStoneExp(stone);
        int level = piece().m_lvRefine;
        while (level < kRefineMost && getNeed(level + 1) <= exp) ++level;
        return level;
    }
    std::vector<EquipPool::Stones> chooseStones(int level) const {
        // Staying on the current level asks for 0, since getNeed would give minus the gathered
        // experience.
        return f_ChooseRefineStones(level == piece().m_lvRefine ? 0 : getNeed(level));
    }
    void refine() {
        DataPool::m_EquipPool->f_EquipOneKeyRefine(
            piece().iId, chooseStones(getTarget()),
            f_Answer(&OneKeyEquipRefine::refined, Failed{"Tinh luyện nhanh thất bại"}));
    }
    void refined() {
        Ui_Trip(fmt::format("Tinh luyện đạt cấp {}", std::max<int>(getTarget(), piece().m_lvRefine)));
        f_Close();
    }
};

const PageOf<OneKeyEquipRefine> page(OneKeyRefineParam::page);
}  // namespace
