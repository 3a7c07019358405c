#include "social/PlayerCard.h"

#include <algorithm>

#include "core/ui/UIPart.h"
#include "core/ui/UITexts.h"
#include "social/GeneralPlayerPool.h"
#include "toolkit/RoleLook.h"

namespace {
void showHead(UIPart& part, std::string_view icon, const BasePlayerPoolDT& player) {
    const int face = f_GetLookByCardId(player.m_CardId()).icon;
    part.f_SetSprite(icon, face ? std::to_string(face) : "");
    part.f_Set(icon, "quality", std::max<int>(player.m_UserView.uFrameId, 1));
    part.f_Set(icon, "name", std::string(player.m_UserView.m_szName));
}
}  // namespace

void f_ShowPlayer(UIPart& part, std::int64_t id) {
    const auto player = DataPool::m_GeneralPlayerPool->f_GetPlayer(id);
    showHead(part, "Icon", player);
    const bool isKnown = player.m_eReadPlayerStep >= eReadPlayer_Extend1;
    const auto say = [&](std::string_view label, const std::string& text) {
        part.f_SetText(label, isKnown ? text : "");
    };
    const auto& extra = player.m_UserExtra;
    const std::string guild = extra.szLegionName;
    say("LevelLabel", fmt::format("Cấp {}", int{extra.iLv}));
    say("VipLabel", fmt::format("VIP {}", int{player.m_UserView.uVipLv}));
    say("PowerLabel", "⚔ " + f_CountToChineseStr(extra.iBattlePower));
    say("GuildLabel", guild.empty() ? "Chưa có Quân Đoàn" : guild);
}

void f_ShowHead(UIPart& part, std::string_view icon, std::int64_t player) {
    showHead(part, icon, DataPool::m_GeneralPlayerPool->f_GetPlayer(player, eReadPlayer_Base));
}

std::string f_GetLastSeen(std::int64_t id) {
    const auto player = DataPool::m_GeneralPlayerPool->f_GetPlayer(id);
    return player.m_eReadPlayerStep < eReadPlayer_Extend1
               ? ""
               : f_GetTimeDescFromNow(player.m_UserExtra.offlineTime);
}
