/*
 * Tries the ways that lead from one page to another by its name. Each test starts from an open
 * page of its own; watch() replaces the way to a target with one that only notes the parameter, so
 * no target has to be built. f_GotoPage() and f_DailyGoto() then show by their result, and by what
 * was noted, whether a door is open and what the page is asked to show.
 */
#include "challenge/PatrolParams.h"
#include "core/PoolFixture.h"
#include "core/data/UserData.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "dungeon/DungeonParams.h"
#include "framework/ui/zqUIManage.h"
#include "shop/ShopCommonParam.h"
#include "shop/ShopMutiParam.h"
#include "tables/GeneralTables.h"
#include "tables/TaskTables.h"
#include "toolkit/GotoPage.h"

namespace {
struct AnyPage : UIFramwork {};

struct GotoPageTest : PoolFixture {
    zqUIManage& pages = zqUIManage::GetInstance();
    std::string name = fmt::format("From{}", reinterpret_cast<std::uintptr_t>(this));
    std::vector<std::string> watched;
    std::vector<int> asked;  // what those are to show

    GotoPageTest() {
        f_CreateCommonUI();
        pages.f_RegPage<AnyPage>(name);
        pages.f_RegProfab(name, write("Page {}"), "CommonUI");
        f_OpenPage(name);
    }
    // The noting ways hold this fixture's address and would outlive it, so each watched page gets
    // a way that opens it over the caller. The closure copies the name, since watched is destroyed
    // too.
    ~GotoPageTest() override {
        for (const auto& page : watched)
            f_RegWay(page, [=](UIFramwork& from, const Value& param) {
                return from.f_OpenOver(PageCall::f_ByName(page, param));
            });
        pages.f_Clear();
    }
    UIFramwork& page() { return dynamic_cast<UIFramwork&>(*pages.f_GetUIHandler(name)); }

    void watch(std::string_view page) {
        watched.emplace_back(page);
        f_RegWay(page, [this](UIFramwork&, const Value& param) {
            // A call without a parameter is noted as -1.
            asked.push_back(param.valueOr(-1));
            return true;
        });
    }
};

TEST_F(GotoPageTest, ClosedDoorsStayClosedAndOthersGoByTheirOwnWay) {
    // Parameter 12 sets the level for the patrol to 20, so 19 is refused and 20 let in.
    use(tables::m_GameParamSC, "12@,20");
    watch(PatrolPageParam::page);
    DataPool::m_UserData->m_Level = 19;
    EXPECT_FALSE(f_GotoPage(page(), PatrolPageParam::page, 1));
    EXPECT_TRUE(page().f_IsOpen());
    DataPool::m_UserData->m_Level = 20;
    EXPECT_TRUE(f_DailyGoto(page(), EM_DailyTaskCondition::HelpAgainstRiot));
    EXPECT_FALSE(f_DailyGoto(page(), EM_DailyTaskCondition{99}));
    EXPECT_TRUE(f_GotoPage(page(), PatrolPageParam::page, 0));
    // The refused visit and the unknown condition 99 left nothing here. The daily task passed on
    // 1, and the 0 wasn't replaced by a usual value.
    EXPECT_EQ(asked, (std::vector{1, 0}));
}

TEST_F(GotoPageTest, APageThatTakesNoNothingShowsWhatIsUsual) {
    // Each case has the page, the number handed over and the number that should arrive. For the
    // chapters and ShopMutiParam 0 means nothing chosen, for ShopCommonParam it is -1; other
    // numbers pass unchanged.
    const std::tuple<std::string_view, int, int> cases[] = {{DungeonChapterParam::page, 0, 1},
                                                            {ShopMutiParam::page, 0, 6},
                                                            {ShopMutiParam::page, 4, 4},
                                                            {ShopCommonParam::page, -1, 1},
                                                            {ShopCommonParam::page, 2, 2}};
    for (const auto& [name, said, shown] : cases) {
        watch(name);
        EXPECT_TRUE(f_GotoPage(page(), name, said));
        EXPECT_EQ(asked.back(), shown) << name;
    }
}
}  // namespace
