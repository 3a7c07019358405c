#include "TestApp.h"
#include "boot/registerPages.h"
#include "core/data/DataPool.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "framework/ui/zqUIManage.h"
#include "tables/SCPool.h"
#include "tools/TableSource.h"

namespace {
// What a class asks for and its template lacks is a line in the log, and so is what is wrong with the
// template.
TEST_F(SceneFixture, EveryPageFindsItsWidgets) {
    auto& pages = zqUIManage::GetInstance();
    std::vector<std::string> faults;
    tables().f_LoadSC(packTables(std::filesystem::path(CONTENT_FOLDER) / "tables", faults));
    DataPool::f_InitPool();
    registerPages();
    f_CreateCommonUI();
    for (const auto* scene : {"scenes/Login", "scenes/GameMain", "scenes/BattleMain"})
        SceneObject::create(scene, SceneObject::root());
    EXPECT_GT(pages.f_BuiltPages().size(), 20U);
    for (const auto& name : pages.f_BuiltPages()) {
        lines.clear();
        f_OpenPage(name);
        EXPECT_TRUE(pages.f_GetUIHandler(name)) << name;
        for (const auto& line : lines)
            for (const auto* fault : {" has no ", ".qml:"})
                EXPECT_EQ(line.find(fault), line.npos) << name << ": " << line;
        f_ClosePage(name);
    }
    pages.f_Clear();
}
}  // namespace
