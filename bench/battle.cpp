// A fight of twelve heroes with a joint skill, as a player first sees it: its frames, against drawing the
// same picture once more while it stands still.
#include <QQuickWindow>
#include <cstdio>
#include <span>

#include "Compare.h"
#include "battle/BattleDataPool.h"
#include "battle/BattleMain.h"
#include "battle/PageNames.h"
#include "core/Messages.h"
#include "core/data/DataPool.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFramwork.h"
#include "engine/Application.h"
#include "engine/qt/Stage.h"
#include "framework/net/ReadBuf.h"
#include "framework/ui/zqUIManage.h"
#include "standin/Fight.h"
#include "tables/SCPool.h"
#include "tools/TableSource.h"

namespace {
struct Frame {
    double second, cost;  // of the fight; seconds of this thread
};

// Each hero's place is the size of the lineup before he is added, so the six get places 0 to 5 in
// the order they are listed. All share one strength.
Lineup team(std::initializer_list<int> heroes) {
    RoleProperty strength;
    strength += std::array<PropertyBonus, 2>{{{RoleProperty::Atk, 100}, {RoleProperty::Hp, 250}}};
    Lineup lineup;
    for (const int hero : heroes) {
        lineup.push_back(heroFighter(static_cast<int>(lineup.size()), hero, strength));
        lineup.back().anger = 8;  // all begin with their skills
    }
    return lineup;
}

// Needs the pools that f_InitPool makes, and runs before f_BeginBattle so that the fight is there
// to be shown. The record begins with its length, so the integer has to be read before the string.
void tellOfFight() {
    const auto result =
        fight(team({1202, 1203, 1204, 1200, 1205, 1201}), team({1100, 1103, 1107, 1400, 1409, 1105}), 1);
    ReadBuf message(result.record.f_GetBuf());
    const int length = message.f_ReadInt();
    DataPool::m_BattleDataPool->f_Hear(length, message.f_ReadEndString());
}
}  // namespace

int main() {
    Application application({.width = 1920, .height = 1080, .headless = true});
    SCPool::GetInstance().f_LoadSC(sampleTables());
    DataPool::f_InitPool();
    f_CreateCommonUI();
    const auto scene = SceneObject::create("scenes/BattleMain", SceneObject::root());
    tellOfFight();
    f_BeginBattle(0);

    const auto draw = [] { Stage::instance().window().grabWindow(); };
    const auto earth = scene->find("Earth");
    std::vector<Frame> frames;
    std::vector<double> again;
    double sum = 0, showingNews = 0;
    // The callback does the following itself and times it, so this share gathers in showingNews,
    // apart from the cost of whole frames.
    uiMessages().m_Updated = Callback<>([&] { showingNews += secondsOf(&UIFramwork::f_FollowPools); });
    while (true) {
        // 50 frames of 0.02 s make that second, and frame 0 counts too. The telling stands outside
        // the timed work: only what the frame does about it adds to its cost.
        if (frames.size() % 50 == 0) PoolPlace::f_TellAll();  // once a second there is something new
        const double cost = secondsOf([&] {
            uiMessages().f_Update();
            application.advance(0.02);
            draw();
        });
        if (!zqUIManage::GetInstance().f_CheckUIIsOpen(UIPageName::BattleMain))
            break;  // the next page comes in
        // The size before the push is the frame's index: the 51st frame is kept as 50 * 0.02 =
        // 1.00 s.
        frames.push_back({static_cast<double>(frames.size()) * 0.02, cost});
        sum += cost;
        // The size has just grown by one, so x goes 1, 0, 1, 0 and differs from the last frame's.
        // The draw timed next advances nothing, and so costs the picture alone.
        earth->setPosition({static_cast<double>(frames.size() % 2), 0});  // or nothing would be drawn
        again.push_back(secondsOf(draw));
    }
    std::ranges::sort(again);
    const double still = again[again.size() / 2];
    // As if each frame had cost only the median redraw. With 300 frames and a median of 2 ms this
    // is 0.6 s; frames that took 0.9 s together are then told as 1.50 times.
    const double all = still * static_cast<double>(frames.size());
    std::printf("drawing it again: %.1f ms\n%zu frames: %.2f times that\n", still * 1e3, frames.size(),
                sum / all);
    std::printf("showing what is new: %.4f times\nthe slowest:\n", showingNews / all);
    // Sorting by cost loses the order in time, which is why each frame carries its second.
    std::ranges::sort(frames, std::greater(), &Frame::cost);
    for (const auto& [second, cost] : std::span(frames).first(8))
        std::printf("%6.1f ms %5.2f times, after %.2f s\n", cost * 1e3, cost / still, second);
    std::fflush(stdout);
    zqUIManage::GetInstance().f_Clear();
}
