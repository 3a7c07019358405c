/*
 * Uses up a chosen number of the same goods, even when they lie in several stacks. The number is
 * limited by what the player holds and by the room left for the effect. After use has gathered the
 * stacks, useNext sends one request, and its answer calls useNext again until nothing is left to
 * use or to take from. The fields left and stacks carry the state from one answer to the next; a
 * refusal ends the run.
 */
#include "core/data/GameConst.h"
#include "core/data/ResourceCommonDT.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "items/BaseGoodsPool.h"
#include "items/UseGoodOnekeyParam.h"

namespace {
// Lets the player use several of the same goods at once, wherever he runs out of what they bring.
class UseGoodOnekeyPage : public PageWith<UseGoodOnekeyParam> {
    void f_CustomAwake() override {
        f_RegClickEvent("BtnUse", &UseGoodOnekeyPage::use);
        f_RegInputEvent("UseNum", InputEvent::Change, &UseGoodOnekeyPage::countChanged);
    }
    int held() const { return DataPool::m_BaseGoodsPool->f_GetHaveNumByTemplate(f_Param().goods); }
    // With 12 held and room for 5 this is 5; it is 0 when there is no room or nothing held.
    int most() const { return std::min(held(), f_GetRoomFor(f_Param().goods)); }
    void f_RegEvent() override {
        // Comes first so that the bounds already fit these goods when the value is set.
        f_Show();
        f_Set("UseNum", "value", f_Param().isAll ? most() : std::min(1, most()));
        if (held() > 0 && most() == 0) tellFull();
    }
    void f_Show() override {
        const ResourceCommonDT goods(EM_ResourceType::Good, f_Param().goods, held());
        f_SetResource("Icon", goods);
        f_SetText("GoodDesc", goods.mDesc);
        f_SetText("HaveNum", f_GetHeldText(goods));
        // Falls to 0 together with the maximum, so the lower bound doesn't pass the upper one.
        f_Set("UseNum", "minimum", std::min(1, most()));
        f_Set("UseNum", "maximum", most());
    }
    void countChanged() {
        // Speaks only when room is the limit: with room for 5 and 12 held, asking for 6 brings the
        // message; with 3 held, asking for 4 doesn't.
        if (f_GetObject("UseNum")->number("wanted") > most() && f_GetRoomFor(f_Param().goods) == most())
            tellFull();
    }
    void tellFull() const {
        Ui_Trip(f_Param().goods == GameConst::VigorGoodId ? "Đã đạt Tinh lực tối đa"
                                                          : "Đã đạt Thể lực tối đa");
    }
    void use() {
        left = static_cast<int>(f_GetObject("UseNum")->number("value"));
        // Ids are kept rather than pointers, because a stack may be gone by the time an answer
        // arrives. Each goes in at the front, so stacks 11, 12 and 13 are stored as 13, 12, 11 and
        // 11 is taken first from the back.
        stacks.clear();
        for (const auto* stack :
             DataPool::m_BaseGoodsPool->f_GetAllFor(&BaseGoodsPoolDT::m_iTempleteId, f_Param().goods))
            stacks.insert(stacks.begin(), stack->iId);
        useNext();
    }
    // The server takes them from one stack at a time.
    void useNext() {
        // Goes round again only past stacks that no longer exist; a request leaves the loop at
        // once. To use 7 from stacks of 5 and 4 it sends 5, and after the answer 2.
        while (left > 0 && !stacks.empty()) {
            const auto* stack = DataPool::m_BaseGoodsPool->f_GetForId(stacks.back());
            stacks.pop_back();
            if (!stack) continue;
            const int count = std::min<int>(stack->m_iNum, left);
            // Lowered before the answer comes, which does no harm on failure, as refused ends the
            // run.
            left -= count;
            return DataPool::m_BaseGoodsPool->f_Use(
                stack->iId, count, 0, f_Answer(&UseGoodOnekeyPage::useNext, &UseGoodOnekeyPage::refused));
        }
        f_Close();
        // Something is still left only when the stacks ran out too early.
        if (left > 0) Ui_Trip("Lỗi");
    }
    void refused(int result) {
        f_Close();
        UI_ShowFailContent(f_GetFailure(result, "Lỗi yêu cầu"));
    }

    std::vector<std::int64_t> stacks;  // that can still be taken from, the next one last
    int left = 0;                      // to be used
};

const PageOf<UseGoodOnekeyPage> page(UseGoodOnekeyParam::page, UIPlace::AboveAll);
}  // namespace
