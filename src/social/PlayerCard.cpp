#include "social/PlayerCard.h"

#include <algorithm>

#include "core/ui/UIPart.h"
#include "core/ui/UITexts.h"
#include "heroes/RoleLook.h"
#include "social/GeneralPlayerPool.h"

void f_ShowPlayer(UIPart& part, const BasePlayerPoolDT& player) {
    const auto& [sex, frame, vip, title, name] = player.m_UserView;
    const auto& extra = player.m_UserExtra;
    const auto guild = f_GetPlainText(std::string_view(extra.szLegionName));
    part.f_SetSprite("Icon", f_GetLookBySexId(sex).icon);
    part.f_Set("Icon", "quality", std::max<int>(frame, 1));
    part.f_Set("Icon", "name", f_GetPlainText(std::string_view(name)));
    part.f_SetText("LevelLabel", fmt::format("Cấp {}", int{extra.iLv}));
    part.f_SetText("VipLabel", fmt::format("VIP {}", int{vip}));
    part.f_SetText("PowerLabel", "⚔ " + f_CountToChineseStr(extra.iBattlePower));
    part.f_SetText("GuildLabel", guild.empty() ? "Chưa có quân đoàn" : guild);
}
