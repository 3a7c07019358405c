#include <optional>

#include "challenge/RebelArmyPool.h"
#include "core/data/AwardPool.h"
#include "core/ui/CommonParams.h"
#include "core/ui/PageNames.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "items/AwardCenterTexts.h"
#include "tables/GeneralTables.h"

namespace {
constexpr auto kNotTaken = "Nhận thưởng thất bại";

AwardList goodsOf(const AwardPoolDT& award) {
    AwardList goods(award.m_Goods.begin(), award.m_Goods.end());
    std::erase_if(goods, [](const auto& thing) { return thing.mResourceType == EM_ResourceType::None; });
    return goods;
}

// The award centre: all that waits for the player, with what each is for.
class AwardCenterPage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent({{"Get", &AwardCenterPage::get}, {"OneKeyGetReward", &AwardCenterPage::getAll}});
    }
    void f_RegEvent() override { chosen_.reset(); }
    // Those for rebels may come with the answer.
    void f_Ask() override { DataPool::m_RebelArmyPool->f_CrusadeRebelList(); }
    void f_Show() override {
        const auto& awards = *DataPool::m_AwardPool;
        if (!awards.f_Count()) return f_Close();
        const bool isGone = !chosen_ || !awards.f_GetForId(chosen_->iId);
        if (isGone) chosen_ = *awards.f_GetAll().front();
        f_Fill("AwardParent", awards.f_GetAll(), &AwardCenterPage::showEntry);
        if (isGone) f_GetObject("AwardParent")->scrollTo(0);
        f_SetText("Desc", f_GetAwardDesc(*chosen_));
        f_SetResources("AwardGoods", goodsOf(*chosen_));
    }
    void showEntry(UIPart& cell, const AwardPoolDT& award) {
        const auto texts = award.m_AwardCenterDT();
        cell.f_SetText("Name", texts ? texts->szTitle : "");
        cell.f_Set("Name", "checked", award.iId == chosen_->iId);
        cell.f_RegClickEvent("Name", &AwardCenterPage::choose, std::int64_t{award.iId});
    }
    void choose(std::int64_t id) {
        if (const auto* award = DataPool::m_AwardPool->f_GetForId(id)) chosen_ = *award;
        f_Show();
    }
    void get() {
        DataPool::m_AwardPool->f_Get(chosen_->iId, f_Answer(&AwardCenterPage::taken, Failed{kNotTaken}));
    }
    void getAll() {
        DataPool::m_AwardPool->f_OneKeyRewardGet(f_Answer(&AwardCenterPage::f_Close, Failed{kNotTaken}));
    }
    void taken() {
        const auto goods = goodsOf(*chosen_);
        f_Show();
        if (!goods.empty()) f_OpenPage(GainAwardParam{goods});
    }

    std::optional<AwardPoolDT> chosen_;
};

const PageOf<AwardCenterPage> page(UIPageName::Award);
}  // namespace
