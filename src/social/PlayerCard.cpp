/*
 * Turns a player's record into the texts and the head that lists and pages show. The functions
 * read through GeneralPlayerPool, which sends a question if too little is known, and they return
 * at once with what there is. Whoever draws must therefore draw again later to show the rest. A
 * head needs the Base step, the other texts need Extend1.
 */
#include "social/PlayerCard.h"

#include <algorithm>

#include "core/data/UserData.h"
#include "core/ui/UIPart.h"
#include "core/ui/UITexts.h"
#include "guild/LegionInfor.h"
#include "social/GeneralPlayerPool.h"
#include "toolkit/RoleLook.h"

namespace {
void showHead(UIPart& part, std::string_view icon, const BasePlayerPoolDT& player) {
    const int face = f_GetLookByCardId(player.m_CardId()).icon;
    // A card without a face, such as the 0 of an unknown player, clears the sprite, so a reused
    // row doesn't keep the last one's.
    part.f_SetSprite(icon, face ? std::to_string(face) : "");
    // Frame 0 is shown as quality 1, the lowest that is set here.
    part.f_Set(icon, "quality", std::max<int>(player.m_UserView.uFrameId, 1));
    part.f_Set(icon, "name", std::string(player.m_UserView.m_szName));
}
}  // namespace

PlayerTexts f_GetPlayerTexts(std::int64_t id) {
    const auto player = DataPool::m_GeneralPlayerPool->f_GetPlayer(id);
    const auto& view = player.m_UserView;
    const auto& extra = player.m_UserExtra;
    // At Base the name is known and the numbers are still zero, so they are left empty instead of
    // being shown as level 0.
    if (player.m_eReadPlayerStep < eReadPlayer_Extend1) return {view.m_szName, "", "", "", "", ""};
    const std::string guild = extra.szLegionName;
    // Of his own he may know only that he belongs to one.
    const bool hasGuild = id == DataPool::m_UserData->m_iUserId && DataPool::m_LegionInfor->m_Self().legionId;
    return {.name = view.m_szName,
            .level = fmt::format("Cấp {}", int{extra.iLv}),
            .vip = fmt::format("VIP {}", int{view.uVipLv}),
            .power = f_GetPowerText(extra.iBattlePower),
            .stars = f_GetStarsText(extra.iDungeonStars),
            .guild = guild.empty() && !hasGuild ? "Chưa có Quân Đoàn" : guild};
}
std::string f_GetStarsText(int stars) { return fmt::format("[star]★[-] {}", stars); }
std::string f_GetPowerText(std::int64_t power) { return "⚔ " + f_CountToChineseStr(power); }

void f_ShowPlayer(UIPart& part, std::int64_t id) {
    f_ShowHead(part, "Icon", id);
    const auto texts = f_GetPlayerTexts(id);
    part.f_SetText("LevelLabel", texts.level);
    part.f_SetText("VipLabel", texts.vip);
    part.f_SetText("PowerLabel", texts.power);
    part.f_SetText("GuildLabel", texts.guild);
}

void f_ShowHead(UIPart& part, std::string_view icon, std::int64_t player) {
    showHead(part, icon, DataPool::m_GeneralPlayerPool->f_GetPlayer(player, eReadPlayer_Base));
}

std::string f_GetLastSeen(std::int64_t id) {
    const auto player = DataPool::m_GeneralPlayerPool->f_GetPlayer(id);
    // In a record without the extra data offlineTime is 0, which would otherwise pass for being
    // online.
    return player.m_eReadPlayerStep < eReadPlayer_Extend1
               ? ""
               : f_GetTimeDescFromNow(player.m_UserExtra.offlineTime);
}
