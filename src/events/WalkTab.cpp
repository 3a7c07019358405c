/*
 * Draws the tab of a walk in which points are paid for steps, and lets the player take one. The
 * pool holds the points and the number of steps; f_Ask requests them, f_Show draws them, and the
 * button sends a step whose gains are shown with the answer.
 */
#include "activities/ActivityTab.h"
#include "core/ui/WithList.h"
#include "events/NewYearActivityPool.h"
#include "tables/GeneralTables.h"

namespace {
// Both are numbers of texts for tr, used when a request fails.
constexpr int kNoStep = 1489, kNotLoaded = 1490;

// A walk around ten houses. Each step costs points, and brings something.
class WalkTab : public WithList<SubPanelBase> {
public:
    using WithList::WithList;

private:
    void f_Init() override { f_RegClickEvent("StepBtn", &WalkTab::step); }
    void f_Ask() override { pool_.f_SendDogNewYearInfo(f_AnswerList(tr(kNotLoaded))); }
    void f_Show() override {
        constexpr int kPoints = 1486, kTooFew = 1487, kHouses = 10;
        // Until the state has been told, a tip stands in place of the points.
        f_ShowEmptyTip("NotTold", !f_IsListTold());
        f_SetActive("Points", f_IsListTold());
        f_SetText("Score", tr(kPoints, pool_.m_DogNewYearResidueIntegral, pool_.m_DogNewYearIntegral()));
        // The steps keep counting up, and the remainder is the house: after 10 steps the dog is
        // back at house 0, after 23 it is at house 3.
        f_Set("Dog", "house", pool_.m_DogNewYearStepNum % kHouses);
        // Having exactly the cost is enough.
        const bool canStep = pool_.m_DogNewYearResidueIntegral >= NewYearActivityPool::kStepCost;
        f_SetWhyNot("StepBtn", canStep ? "" : tr(kTooFew));
    }
    void step() { pool_.f_SendDogNewYearStep(f_AnswerGains(Failed{tr(kNoStep)})); }

    // Taken when the tab is built, so the pool must exist by then.
    NewYearActivityPool& pool_ = *DataPool::m_NewYearActivityPool;
};

const ActivityTabOf<WalkTab> tab{{.type = EM_NewYearActType::DogStep,
                                  .name = EM_GameNameParamType::DogStepName,
                                  .sprite = "Act_Walk",
                                  .content = "WalkTab"}};
}  // namespace
