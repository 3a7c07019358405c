#include "core/ui/WithList.h"
#include "guild/LegionInfor.h"
#include "guild/LegionRankPool.h"
#include "guild/PageNames.h"
#include "pvp/RankText.h"
#include "tables/GuildTables.h"

namespace {
std::string levelOf(const LegionLvRankPoolDT& /*ranked*/, const LegionInfoPoolDT& legion) {
    return fmt::format("Cấp {}", legion.Lv);
}
std::string levelOf(const LegionPveRankPoolDT& ranked, const LegionInfoPoolDT& legion) {
    const auto tollgate = tables::m_LegionTollgateSC.f_GetSC(ranked.progress);
    return fmt::format("Cấp {}   {}", legion.Lv, tollgate ? tollgate->szName : "");
}

// One of the rankings.
template <class Ranked>
class RankPanel : public WithList<SubPanelBase> {
public:
    using Rows = const std::vector<Ranked>& (LegionRankPool::*)() const;
    using Ask = void (LegionRankPool::*)(SocketCallbackDT);
    RankPanel(UIView& parent, Rows rows, Ask ask) : WithList(parent), rows_(rows), ask_(ask) {}

private:
    void f_RegEvent() override { f_GetObject("Legions")->scrollTo(0); }
    void f_Ask() override { (pool_.*ask_)(f_AnswerList("Truy vấn thất bại！")); }
    void f_Show() override {
        const auto& legions = (pool_.*rows_)();
        f_Fill("Legions", legions, &RankPanel::showLegion);
        f_ShowEmptyTip("NullTip", legions.empty());
    }
    void showLegion(UIPart& cell, const Ranked& ranked) {
        cell.f_SetText("LabelRank", f_GetRankText(ranked.Rank));
        cell.f_SetText("LabelLegionLeader", "Đoàn trưởng: " + std::string(ranked.m_szLeaderName));
        static const LegionInfoPoolDT kUnknown{};
        const auto* legion = DataPool::m_LegionInfor->f_GetForId(ranked.iId);
        if (!legion) legion = &kUnknown;
        const auto level = legion->mLevelTemplate();
        cell.f_SetSprite("Icon", legion->Icon);
        cell.f_SetText("Name", legion->LegionName);
        cell.f_SetText("LabelLevel", levelOf(ranked, *legion));
        cell.f_SetText("LabelMember",
                       fmt::format("Thành viên: {}/{}", legion->MemberNum, level ? level->iCountMax : 0));
    }

    Rows rows_;
    Ask ask_;
    LegionRankPool& pool_ = *DataPool::m_LegionRankPool;
};

class LegionRankPage : public UIFramwork {
    void f_CustomAwake() override {
        f_AddTab<RankPanel<LegionLvRankPoolDT>>(
            "BtnLevelTap", "LevelTap", &LegionRankPool::listLevelRankLegion, &LegionRankPool::f_GetLvRank);
        f_AddTab<RankPanel<LegionPveRankPoolDT>>("BtnDungeonTap", "DungeonTap",
                                                 &LegionRankPool::listDungeonRankLegion,
                                                 &LegionRankPool::f_GetPveRank);
    }
};

const PageOf<LegionRankPage> page(UIPageName::LegionRankPage);
}  // namespace
