// What a frame of the main menu costs with the game behind it, and with the same widgets alone: 60 doors, a
// full lineup and news in both lanes.
#include <benchmark/benchmark.h>

#include <QQuickWindow>

#include "core/Messages.h"
#include "core/data/DataPool.h"
#include "core/ui/MenuEntry.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "engine/Application.h"
#include "engine/qt/Stage.h"
#include "heroes/CardPool.h"
#include "heroes/TeamPool.h"
#include "tables/SCPool.h"
#include "tools/TableSource.h"
#include "ui/HeroRing.h"
#include "ui/MainTaskPanel.h"
#include "ui/MarqueeLane.h"
#include "ui/PageNames.h"

namespace {
// The medians are what counts: other programs come between.
void manyTimes(benchmark::internal::Benchmark* frame) {
    // The count of iterations is fixed, so each repetition draws the same 50 frames, 750 in all
    // for a benchmark.
    frame->Unit(benchmark::kMicrosecond)->Iterations(50)->Repetitions(15)->ReportAggregatesOnly();
}

// The using declaration makes a callback that is not public in the pool reachable through this
// type. No object of it is made here.
template <class Pool>
struct Open : Pool {
    using Pool::Callback_SocketData_Update;
};
// The member is named through Open, where access is allowed, but its pointer still has the type of
// the class that declares it. So it can be called on the real pool, which is no Open.
template <class Pool, class Record>
void tell(Pool& pool, const std::vector<Record>& records) {
    (pool.*&Open<Pool>::Callback_SocketData_Update)(0, records);
}

MenuEntries moreDoors() {
    MenuEntries more;
    for (int i = 0; i < 20; ++i)
        more.push_back(
            {.widget = fmt::format("Door{}", i), .grid = MenuGrid::More, .text = "Cửa", .page = "?"});
    return more;
}
// Constructed before main runs, so the doors are known by the time openMenu opens the page.
const MenuDoors doors(MenuDoors::Boot, moreDoors);

// Places count from 0 and card ids from 1: hero 1200 comes second, so he is card 2 at place 1, and
// the team's entry names card 2. The cards are told first, for the team refers to them.
void tellOfHeroes() {
    std::vector<CardPoolDT> heroes;
    std::vector<TeamPoolDT> team;
    for (const int hero : {1004, 1200, 1201, 1203, 1303, 1400}) {
        const auto place = static_cast<std::uint8_t>(heroes.size());
        heroes.push_back({.iId = {place + 1}, .m_iTempleteId = {hero}, .m_iLv = {60}});
        team.push_back({.iId = {place}, .m_iCardId = {place + 1}, .m_aEqupId = {}});
    }
    tell(*DataPool::m_CardPool, heroes);
    tell(*DataPool::m_TeamPool, team);
}

// The order matters: the pools must exist before tellOfHeroes reaches into them, and the menu must
// be open before its lanes can be found. The one menu made here serves all benchmarks.
Ref<SceneObject> openMenu() {
    SCPool::GetInstance().f_LoadSC(sampleTables());
    DataPool::f_InitPool();
    f_CreateCommonUI();
    SceneObject::create("scenes/GameMain", SceneObject::root());
    tellOfHeroes();
    f_OpenPage(UIPageName::MainMenu);
    const auto menu = SceneObject::root()->find("MainMenu");
    // The source gives 300 letters whenever it is asked, so a lane does not run out of news.
    for (const auto* lane : {"CardNews", "ServerNotices"})
        menu->find(lane)
            ->add<MarqueeLane>(*menu->get<UIFramwork>(), [] { return std::string(300, 'n'); })
            .f_Open();
    return menu;
}

// Messages go out before time advances and the window is drawn, so that what they change is in
// this frame's picture.
void drawOnce() {
    gameMessages().f_Update();
    uiMessages().f_Update();
    Application::instance().advance(0.02);
    benchmark::DoNotOptimize(Stage::instance().window().grabWindow());
}
void draw(benchmark::State& state) {
    for (auto _ : state) drawOnce();
}

void frameOfGame(benchmark::State& state) { draw(state); }
BENCHMARK(frameOfGame)->Apply(manyTimes);

// The same when the servers have told something to each pool.
void frameWithNews(benchmark::State& state) {
    for (auto _ : state) {
        // Told inside the timed loop: the telling counts here, as does what the pages do about it.
        PoolPlace::f_TellAll();
        drawOnce();
    }
}
BENCHMARK(frameWithNews)->Apply(manyTimes);

template <class Part>
void leave(const Ref<SceneObject>& widget) {
    for (auto* part : widget->all<Part>()) widget->remove(*part);
}

// Takes the parts off the shared menu for good, so it has to stay the last benchmark registered.
// Later repetitions find nothing more to remove. The lanes were made with the menu's UIFramwork,
// and therefore leave before it.
void frameOfWidgets(benchmark::State& state) {
    const auto menu = SceneObject::root()->find("MainMenu");
    leave<MarqueeLane>(menu->find("CardNews"));
    leave<MarqueeLane>(menu->find("ServerNotices"));
    leave<HeroRing>(menu->find("HeroRing"));
    leave<MainTaskPanel>(menu->find("MainTask"));
    leave<UIFramwork>(menu);
    draw(state);
}
BENCHMARK(frameOfWidgets)->Apply(manyTimes);
}  // namespace

int main(int argc, char** argv) {
    Application application({.width = 1920, .height = 1080, .headless = true});
    openMenu();
    application.advance(2);  // until all is in view
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
