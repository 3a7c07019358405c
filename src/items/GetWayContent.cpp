#include "items/GetWayContent.h"

#include <algorithm>

#include "core/data/AwardTexts.h"
#include "core/data/BattleConfig.h"
#include "core/ui/GotoPage.h"
#include "core/ui/UIFeedback.h"
#include "core/util/GameTools.h"
#include "framework/ui/zqUIHoldPool.h"
#include "framework/util/BaseTools.h"
#include "tables/DungeonTables.h"
#include "tables/GeneralTables.h"
#include "tables/SCPool.h"

namespace {
bool isDungeon(std::string_view page, int param) {
    return page == UIPageName::DungeonChapterPageNew && param >= eFight_DungeonMain && param <= eFight_Legend;
}

bool drops(const DungeonTollgateDT& tollgate, int resourceId) {
    return std::ranges::count(f_GetAwardPoolDTByAwardId(tollgate.iPond), resourceId,
                              &ResourceCommonDT::mResourceId) > 0;
}

// Where it lies in the dungeon: what to write about each place.
std::vector<std::string> placesInDungeon(int fightType, int resourceId, std::string_view firstAwardText) {
    std::vector<std::string> places;
    for (const DungeonChapterDT& chapter : tables().m_DungeonChapterSC.f_GetAll()) {
        if (chapter.iChapterType != fightType) continue;
        const DungeonTollgateDT* last = nullptr;
        const auto name = [&](const DungeonTollgateDT& tollgate, std::string_view why) {
            return fmt::format("[{}-{}]{}", chapter.szChapterName, tollgate.szTollgateName, why);
        };
        std::vector<std::string> inTollgates;
        for (const int id : BaseTools::f_String2ArrayInt(chapter.szTollgateId)) {
            const auto* tollgate = tables().m_DungeonTollgateSC.f_GetSC(id);
            if (!tollgate) continue;
            last = tollgate;
            if (drops(*tollgate, resourceId)) inTollgates.push_back(name(*tollgate, tr(1659)));
        }
        if (last && chapter.szFirstAward.find(fmt::format(";{};", resourceId)) != std::string_view::npos)
            places.push_back(name(*last, firstAwardText));
        std::ranges::move(inTollgates, std::back_inserter(places));
    }
    return places;
}
}  // namespace

bool GetWayContent::ShowContent(const GetWayPageParam& param) {
    getWayPageParam = param;
    const auto* ways = tables().m_GetWaySC.f_GetSC(param.resourceId);
    if (!ways) {
        Ui_Trip(tr(1653, ResourceCommonDT(param.resourceType, param.resourceId, 1).mName));
        return false;
    }
    std::vector<GetWayPageItem> list;
    addWays(*ways, list);
    std::ranges::stable_partition(list, &GetWayPageItem::isOpen);
    f_Open();
    f_Fill("ItemParent", list, &GetWayContent::showWay);
    f_GetObject("ItemParent")->scrollTo(0);
    return true;
}

void GetWayContent::addWays(const GetWayDT& ways, std::vector<GetWayPageItem>& list) {
    for (const auto& [page, param, name, desc] : ways.aWay) {
        if (page.empty()) continue;
        if (isDungeon(page, param)) {
            // TODO(dungeon): a place is open when the player has come so far, says how many fights are left
            // there today, and its button leads right to it
            for (auto& place : placesInDungeon(param, ways.iId, desc))
                list.push_back({std::string(page), param, std::string(name), std::move(place), false});
            continue;
        }
        GetWayPageItem way{std::string(page), param, std::string(name), std::string(desc),
                           f_IsOpenPage(page, param)};
        if (page == UIPageName::DungeonChapterPageNew) {
            way.mGetWayName = tr(param == eFight_DailyPve ? 1655 : 1656);
            way.mDecri = tr(param == eFight_DailyPve ? 1657 : 1658);
        }
        if (page == UIPageName::PatrolPage)
            way.mDecri.insert(0, ResourceCommonDT(EM_ResourceType::Card, ways.iId, 1).mName);
        list.push_back(std::move(way));
    }
}

void GetWayContent::showWay(UIPart& cell, const GetWayPageItem& way) {
    const auto& page = way.mGetWayID;
    const bool hasButton = page != UIPageName::TurntablePage && page != UIPageName::LimitGodEquipActPage;
    const bool isOneOfMany = page == UIPageName::DungeonChapterPageNew && way.mParam;
    cell.f_SetSprite("Icon", isOneOfMany ? page + std::to_string(way.mParam) : page);
    cell.f_SetText("Name", way.mGetWayName);
    cell.f_SetText("Descri", way.mDecri);
    cell.f_SetActive("SprGoto", way.isOpen && hasButton);
    cell.f_SetActive("LabelLock", !way.isOpen);
    cell.f_RegClickEvent("SprGoto", &GetWayContent::goTo, page, way.mParam);
}

void GetWayContent::goTo(const std::string& page, int param) {
    const auto from = getWayPageParam->m_UIBase;
    if (from) zqUIHoldPool::GetInstance().f_Hold(*from);
    if (!f_GotoPage(mParentUI, page, param) && from) zqUIHoldPool::GetInstance().f_UnHold();
}

void GetWayContent::UnHold() {
    ShowContent(*getWayPageParam);
    if (getWayPageParam->m_UIBase) zqUIHoldPool::GetInstance().f_UnHold();
}
