/*
 * Shows the player's new best rank, the places gained and the sycee paid for it. The record is
 * taken out of ArenaPool on opening, so it is shown once.
 */
#include "core/data/GameConst.h"
#include "core/res/AudioManager.h"
#include "core/ui/UIFramwork.h"
#include "look/Model.h"
#include "pvp/ArenaPool.h"
#include "pvp/PageNames.h"
#include "toolkit/RoleLook.h"

namespace {
// The player is better than ever, and is paid for it.
class ArenaBreakAwardPage : public UIFramwork {
    void f_RegEvent() override {
        // Emptying the pool's record also keeps the ladder from queueing this page again. Without
        // a record the page closes at once.
        const auto record = std::exchange(DataPool::m_ArenaPool->mBreakRankInfo, {});
        if (!record) return f_Close();
        AudioManager::GetInstance().f_PlayAudioEffect("Victory3");
        if (const auto hero = f_SetRole("Hero", f_GetLookByCardId(GameConst::PlayerRoleId)))
            hero->play("Victory", true);
        f_SetText("Title", record->mIsFirst ? "Hạng Đầu Tiên" : "Kỷ Lục Mới");
        f_SetText("CurRankLabel", fmt::format("Hạng {}", dotted(record->mCurRank)));
        // A first entry has no older record to compare with, so a sentence replaces the number.
        f_SetText("BreakRankLabel", record->mIsFirst ? "Lần đầu có tên trên bảng xếp hạng"
                                                     : fmt::format("Vượt {} hạng so với kỷ lục cũ",
                                                                   dotted(record->mRankBreakNum)));
        f_SetText("BreakSyceeLabel", fmt::format("+{}", dotted(record->mBreakSyceeNum)));
    }
};

const PageOf<ArenaBreakAwardPage> page(UIPageName::ArenaBreakAwardPage);
}  // namespace
