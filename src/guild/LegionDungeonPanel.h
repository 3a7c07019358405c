#pragma once
#include <optional>

#include "core/ui/UIFramwork.h"

// How much is left of an enemy of the whole guild, once that is known.
void f_ShowHp(UIPart& part, std::string_view bar, std::optional<std::int64_t> hp, std::int64_t most);

// Along the foot of the pages of the guild's dungeon: how often the player may fight, where the guild begins
// the next day, and the doors that all of them have. It also sees that what they show is new.
class LegionDungeonPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override;
    void f_RegEvent() override;
    void f_Show() override;
    void f_Ask() override;
    void onNextDay();
};
