/*
 * Turns the table of VIP privileges into what the player reads: how many points he has and needs,
 * and what a level gives him. A row holds one value per level in iLv; the row kPoints holds
 * thresholds, the others hold benefits.
 */
#include "shop/VipPrivilege.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "engine/Text.h"
#include "tables/ShopTables.h"

namespace {
constexpr int kPoints = 1;  // the row that says what each level takes

std::size_t column(int vipLevel) {
    // Keeps a level below 0 or above the highest within the columns.
    return static_cast<std::size_t>(std::clamp(vipLevel, 0, GameConst::VipLvMaxNuM));
}
}  // namespace

int f_GetVipNeedExp(int exp) {
    const auto points = tables::m_VipPrivilegeSC.f_GetSC(kPoints);
    if (!points) return 0;
    // The thresholds must ascend. With 10, 50 and 100, a player with 50 points is led to 100, as a
    // threshold already reached no longer counts; from 100 on it stays at 100.
    const auto next = std::ranges::upper_bound(points->iLv, exp);
    return next == points->iLv.end() ? points->iLv.back() : *next;
}

std::string f_GetVipProgress() {
    constexpr int kHighest = 1438;
    const auto& user = *DataPool::m_UserData;
    const int points = user.f_GetProperty(eUserAttr_Vip);
    return user.f_GetVipLv() < GameConst::VipLvMaxNuM
               ? fmt::format("{}/{}", dotted(points), dotted(f_GetVipNeedExp(points)))
               : tr(kHighest);
}

std::vector<std::string> f_GetVipDesc(int lv) {
    std::vector<std::string> texts;
    for (const auto& privilege : tables::m_VipPrivilegeSC.f_GetAll()) {
        const int value = privilege.iLv[column(lv)];
        if (privilege.iId == kPoints || value == 0) continue;
        // These two rows hold hundredths of a percent: 1550 reads 15%, as the division drops the
        // rest.
        const bool isRate = privilege.iId == 11 || privilege.iId == 12;
        texts.push_back(f_ReplaceName(privilege.szDesc, GameConst::ReplaceFlag,
                                      isRate ? fmt::format("{}%", value / 100) : dotted(value)));
    }
    return texts;
}
