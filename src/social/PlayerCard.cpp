#include "social/PlayerCard.h"

#include <algorithm>

#include "core/ui/UIPart.h"
#include "core/ui/UITexts.h"
#include "social/GeneralPlayerPool.h"
#include "toolkit/RoleLook.h"

void f_ShowPlayer(UIPart& part, const BasePlayerPoolDT& player) {
    const auto& extra = player.m_UserExtra;
    const std::string guild = extra.szLegionName;
    f_ShowHead(part, "Icon", player);
    part.f_SetText("LevelLabel", fmt::format("Cấp {}", int{extra.iLv}));
    part.f_SetText("VipLabel", fmt::format("VIP {}", int{player.m_UserView.uVipLv}));
    part.f_SetText("PowerLabel", "⚔ " + f_CountToChineseStr(extra.iBattlePower));
    part.f_SetText("GuildLabel", guild.empty() ? "Chưa có Quân Đoàn" : guild);
}

void f_ShowHead(UIPart& part, std::string_view icon, const BasePlayerPoolDT& player) {
    const auto& view = player.m_UserView;
    part.f_SetSprite(icon, f_GetLookBySexId(view.uSex).icon);
    part.f_Set(icon, "quality", std::max<int>(view.uFrameId, 1));
    part.f_Set(icon, "name", std::string(view.m_szName));
}
