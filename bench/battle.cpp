// What a frame costs in which twelve heroes strike each other, against drawing the same picture once more
// while it stands still.
#include <QQuickWindow>

#include "Compare.h"
#include "battle/RoleControl.h"
#include "engine/Application.h"
#include "engine/Effect.h"
#include "engine/qt/Stage.h"
#include "tables/SCPool.h"
#include "tools/TableSource.h"

namespace {
std::vector<RoleControl*> lineUp() {
    const auto scene = SceneObject::create("scenes/BattleMain", SceneObject::root());
    std::vector<RoleControl*> roles;
    for (const int hero : {1200, 1203, 1204, 1201, 1206, 1217, 1100, 1103, 1107, 1400, 1409, 1105}) {
        const FightRoleMsg role{static_cast<std::uint8_t>(roles.size()), 0, hero, 0, 100, 100, 2};
        auto who = FightRole::f_Find(role, "");
        roles.push_back(
            &RoleControl::f_Create(role, std::move(who), scene->find("Field"), scene->find("HPPanel")));
        roles.back()->f_Show({100, 2, {}, true});
        roles.back()->f_Enter(.6);
    }
    return roles;
}

// Each second all six of a side strike, and the others are hit by an element.
void fightOn(const std::vector<RoleControl*>& roles, int frame) {
    constexpr int kTurn = 50, kBlow = 18;
    static constexpr std::array kElements{"fire", "frost", "thunder", "wind", "poison", "shadow"};
    const std::size_t attackers = frame / kTurn % 2 * 6, defenders = 6 - attackers;
    for (std::size_t i = 0; i < 6; ++i) {
        if (frame % kTurn == 0) roles[attackers + i]->f_Strike(frame / kTurn % 4 > 1);
        if (frame % kTurn != kBlow) continue;
        auto& struck = *roles[defenders + i];
        struck.f_Suffer(i == 0);
        Effect::create(kElements[i], &struck.object(), {}, 1, 1);
        Effect::number("12345", Effect::Number::Damage, &struck.object(), {0, -80});
    }
}

void frameOfFight(benchmark::State& state) {
    const auto roles = lineUp();
    const auto draw = [] { benchmark::DoNotOptimize(Stage::instance().window().grabWindow()); };
    int frame = 0;
    const auto earth = SceneObject::root()->find("BattleMain/Earth");
    const auto drawAgain = [&] {
        earth->setPosition({frame % 2 * 1.0, 0});  // or nothing would be drawn
        draw();
    };
    compare(state, "times the same picture standing still", drawAgain, [&] {
        fightOn(roles, frame++);
        Application::instance().advance(0.02);
        draw();
    });
}
BENCHMARK(frameOfFight)->UseManualTime()->Unit(benchmark::kMicrosecond)->Iterations(400);
}  // namespace

int main(int argc, char** argv) {
    Application application({.width = 1920, .height = 1080, .headless = true});
    tables().f_LoadSC(sampleTables());
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
