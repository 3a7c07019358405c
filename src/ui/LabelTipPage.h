#pragma once
#include <vector>

#include "core/ui/UIFramwork.h"

// Texts that float by over whatever the player does.
class LabelTipPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;

protected:
    void f_ShowLabel(const std::string& content);

private:
    struct Tip {
        Ref<SceneObject> label;
        double mShowTime;
    };
    bool f_IgnoreCheck(const std::string& content) const;

    std::vector<Tip> mLabelList;  // those that are through are used again
};
