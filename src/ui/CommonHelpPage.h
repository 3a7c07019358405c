#pragma once
#include "core/data/ResourceCommonDT.h"
#include "core/ui/UIFramwork.h"

struct HelpDataDT;

// Explains a feature to whoever touches its "?". What there is to say stands in the help table.
class CommonHelpPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;  // with the number of a HelpDataDT

private:
    // One heading, with a text or with things below it.
    struct HelpItemData {
        std::string mTitle, mLabel;
        AwardList mGoods;
    };
    static std::vector<HelpItemData> UpdateData(const HelpDataDT& help);

    void f_CustomAwake() override;
    void showSection(UIPart item, const HelpItemData& section);
    void showGoods(UIPart& cell, const ResourceCommonDT& goods);

    const HelpDataDT* mData = nullptr;
    std::vector<Ref<SceneObject>> mItemList;  // used again by the next help
};
