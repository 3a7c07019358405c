#pragma once
#include <optional>

#include "core/data/AwardPool.h"
#include "core/ui/UIFramwork.h"

// The award centre: all that waits for the player, with what each is for.
class AwardCenterPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;

private:
    void f_CustomAwake() override;
    void showList();
    void showEntry(UIPart& cell, const AwardPoolDT& award);
    void choose(std::int64_t id);
    void get();
    void getAll();
    void taken(const AwardList& goods);

    std::optional<AwardPoolDT> chosen_;
};
