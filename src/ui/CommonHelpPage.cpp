#include "core/data/ResourceCommonDT.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "dungeon/DungeonPool.h"
#include "framework/util/BaseTools.h"
#include "tables/DungeonTables.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"

namespace {
// The fragments of all heroes; grey are those that the player can't win yet.
AwardList heroFragments() {
    AwardList fragments;
    for (const CardFragmentDT& row : tables::m_CardFragmentSC.f_GetAll()) {
        auto& fragment = fragments.emplace_back(EM_ResourceType::CardFragment, row.iId, 0);
        fragment.isGray = std::ranges::none_of(
            tables::m_DungeonTollgateSC.f_GetListed(row.szStage),
            [](const auto tollgate) { return DataPool::m_DungeonPool->f_IsPassed(tollgate->iId); });
    }
    std::ranges::sort(fragments, {},
                      [](const auto& fragment) { return std::pair(fragment.isGray, fragment.mResourceId); });
    return fragments;
}

// Explains a feature to whoever touches its "?". What there is to say stands in the help table.
class CommonHelpPage : public PageWith<CommonHelpParam> {
    // One heading, with a text or with things below it.
    struct HelpItemData {
        std::string mTitle, mLabel;
        AwardList mGoods;
    };
    // Sections are joined by "@", the parts of one by "#": title, kind, content. In a list of things, "B"
    // stands between two of them.
    static std::vector<HelpItemData> UpdateData(const HelpDataDT& help) {
        constexpr std::string_view kGoods = "1", kLabel = "2";
        constexpr int kHeroFragments = 1;
        const auto specials = BaseTools::f_String2ArrayInt(help.szSpecial);
        std::vector<HelpItemData> sections;
        for (const auto& text : BaseTools::f_String2ArrayString(help.szData, "@")) {
            auto parts = BaseTools::f_String2ArrayString(text, "#");
            parts.resize(3);
            const bool isSpecial =
                sections.size() < specials.size() && specials[sections.size()] == kHeroFragments;
            auto& section =
                sections.emplace_back(HelpItemData{.mTitle = parts[0], .mLabel = {}, .mGoods = {}});
            if (parts[1] == kLabel)
                section.mLabel = f_ReplaceName(f_ReplaceName(parts[2], ". ", "."), ".", ".\n");
            if (parts[1] != kGoods) continue;
            section.mGoods =
                isSpecial ? heroFragments() : GameTools::f_GetListCommonDT(f_ReplaceName(parts[2], "B", "#"));
        }
        return sections;
    }

    void f_RegEvent() override {
        const auto help = tables::m_HelpDataSC.f_GetSC(f_Param().help);
        if (!help) return f_Close();
        const auto sections = UpdateData(*help);
        while (mItemList.size() < sections.size())
            mItemList.push_back(f_GetObject("Item")->clone(f_GetObject("ItemParent")));
        for (std::size_t i = 0; i < mItemList.size(); ++i) {
            mItemList[i]->setActive(i < sections.size());
            if (i < sections.size()) showSection({*mItemList[i], *this}, sections[i]);
        }
        f_Set("Scroll View", "contentY", 0);
    }
    void showSection(UIPart item, const HelpItemData& section) {
        item.f_SetText("Title", section.mTitle);
        item.f_SetText("Label", section.mLabel);
        item.f_SetActive("Label", !section.mLabel.empty());
        item.f_SetActive("Goods", !section.mGoods.empty());
        item.f_SetResources("Goods", section.mGoods);
    }

    std::vector<Ref<SceneObject>> mItemList;  // used again by the next help
};

const PageOf<CommonHelpPage> page(CommonHelpParam::page, UIPlace::AboveAll);
}  // namespace
