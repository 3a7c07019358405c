#include "items/GetWayContent.h"

#include <algorithm>

#include "challenge/PatrolParams.h"
#include "core/data/AwardTexts.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "equipment/TreasureFragmentPool.h"
#include "events/PageNames.h"
#include "pvp/GrabTreasureParams.h"
#include "shop/ShopMutiParam.h"
#include "shop/ShopPageParam.h"
#include "shop/ShopResourcePool.h"
#include "tables/DungeonTables.h"
#include "tables/EquipTables.h"
#include "tables/GeneralTables.h"
#include "toolkit/GotoPage.h"

namespace {
constexpr int kNowhere = 1653, kTimes = 1654, kDailyDungeon = 1655, kChallenge = 1656,
              kDailyDungeonDesc = 1657, kChallengeDesc = 1658, kDrops = 1659;

bool isDungeon(std::string_view page, int param) {
    return page == DungeonChapterParam::page && param >= eFight_DungeonMain && param <= eFight_Legend;
}

bool drops(int tollgateId, int resourceId) {
    const auto& tollgate = *tables::m_DungeonTollgateSC.f_GetSC(tollgateId);
    return std::ranges::count(f_GetAwardPoolDTByAwardId(tollgate.iPond), resourceId,
                              &ResourceCommonDT::mResourceId) > 0;
}

bool isOpenWay(std::string_view page, int param) {
    const bool isRaid = page == GrabTreasureParam::page && param;
    return f_IsOpenPage(page, param) && (!isRaid || DataPool::m_TreasureFragmentPool->f_Collects(param));
}

// Shops have equipment and the better treasures in pieces.
int soldFor(const GetWayPageParam& wanted) {
    const auto& [type, id] = wanted;
    for (const auto& piece : tables::m_EquipFragmentsSC.f_GetAll())
        if (type == EM_ResourceType::Equip && piece.iDstEquipId == id) return piece.iId;
    for (const auto& piece : tables::m_TreasureFragmentsSC.f_GetAll())
        if (type == EM_ResourceType::Treasure && piece.iTreasureId == id) return piece.iId;
    return id;
}
}  // namespace

void GetWayContent::f_Init() { f_ShowOn(UIMessageDef::UI_DUNGEON_CHAPTER_UPDATE); }

bool GetWayContent::ShowContent(const GetWayPageParam& param) {
    getWayPageParam = param;
    const bool isKnown = tables::m_GetWaySC.f_GetSC(param.resourceId) != nullptr;
    if (!isKnown) Ui_Trip(tr(kNowhere, ResourceCommonDT(param.resourceType, param.resourceId, 1).mName));
    f_Open();
    f_Show();
    f_GetObject("ItemParent")->scrollTo(0);
    return isKnown;
}

void GetWayContent::f_Show() {
    const auto ways = getWayPageParam ? tables::m_GetWaySC.f_GetSC(getWayPageParam->resourceId) : nullptr;
    std::vector<GetWayPageItem> list;
    if (ways) addWays(*ways, list);
    std::ranges::stable_partition(list, &GetWayPageItem::isOpen);
    f_Fill("ItemParent", list, &GetWayContent::showWay);
}

void GetWayContent::addWays(const GetWayDT& ways, std::vector<GetWayPageItem>& list) {
    for (const auto& [page, param, name, desc] : ways.aWay) {
        if (page.empty()) continue;
        GetWayPageItem way{std::string(page), param, std::string(name), std::string(desc),
                           isOpenWay(page, param)};
        if (isDungeon(page, param)) {
            addPlacesInDungeon(way, ways.iId, list);
            continue;
        }
        if (page == DungeonChapterParam::page) {
            way.mGetWayName = tr(param == eFight_DailyPve ? kDailyDungeon : kChallenge);
            way.mDecri = tr(param == eFight_DailyPve ? kDailyDungeonDesc : kChallengeDesc);
        }
        if (page == PatrolPageParam::page)
            way.mDecri.insert(0, ResourceCommonDT(EM_ResourceType::Card, ways.iId, 1).mName);
        list.push_back(std::move(way));
    }
}

// One for each place where it lies. Whoever is too young for such a dungeon is told so by the button.
void GetWayContent::addPlacesInDungeon(const GetWayPageItem& way, int resourceId,
                                       std::vector<GetWayPageItem>& list) {
    auto& dungeon = *DataPool::m_DungeonPool;
    const bool isBuilt = f_IsOpenPage(way.mGetWayID);
    for (const auto* chapter : dungeon.f_GetChapters(static_cast<FightType>(way.mParam))) {
        const auto& row = *chapter->mChapterTemplate();
        const bool isOpen = isBuilt && !dungeon.f_CheckChapterLockState(*chapter);
        const auto tollgates = chapter->mTollgateList();
        const auto before = list.size();
        const auto add = [&](std::size_t place, std::string_view why) {
            const auto tollgate = dungeon.f_GetDungeonTollgateForID(tollgates[place]);
            const auto& there = *tollgate.mTollgateTemplate();
            list.push_back(
                {way.mGetWayID, way.mParam, way.mGetWayName,
                 fmt::format("[{}-{}]{}", row.szChapterName, there.szTollgateName, why),
                 isOpen && chapter->mTollgatePassNum >= place, there.iId,
                 fmt::format("  ({}/{})", dungeon.f_GetTimesLeft(there), tr(kTimes, there.iCountLimit))});
        };
        if (!tollgates.empty() &&
            row.szFirstAward.find(fmt::format(";{};", resourceId)) != std::string_view::npos)
            add(tollgates.size() - 1, way.mDecri);
        for (std::size_t place = 0; place < tollgates.size(); ++place)
            if (drops(tollgates[place], resourceId)) add(place, tr(kDrops));
        if (list.size() > before) dungeon.f_ExecuteAfterInitDungeon(*chapter, {});
    }
}

void GetWayContent::showWay(UIPart& cell, const GetWayPageItem& way) {
    const auto& page = way.mGetWayID;
    const bool hasButton = page != UIPageName::TurntablePage && page != UIPageName::LimitGodEquipActPage;
    const bool isOneOfMany = page == DungeonChapterParam::page && way.mParam;
    cell.f_SetSprite("Icon", isOneOfMany ? page + std::to_string(way.mParam) : page);
    cell.f_SetText("Name", way.mGetWayName + way.timesHint);
    cell.f_SetText("Descri", way.mDecri);
    cell.f_SetActive("SprGoto", way.isOpen && hasButton);
    const int level = f_GetPageLevel(page, way.mParam);
    const bool isYoung = DataPool::m_UserData->f_GetProperty(eUserAttr_Level) < level;
    cell.f_SetText("LabelLock", isYoung ? fmt::format("🔒 Cấp {}", level) : "🔒 Chưa mở");
    cell.f_SetActive("LabelLock", !way.isOpen);
    cell.f_RegClickEvent("SprGoto", &GetWayContent::goTo, way);
}

void GetWayContent::goTo(const GetWayPageItem& way) {
    const auto& page = way.mGetWayID;
    Value shown = way.mParam;
    if (const auto tollgate = tables::m_DungeonTollgateSC.f_GetSC(way.tollgate);
        tollgate && f_IsOpenPage(page, way.mParam))
        shown =
            DungeonChapterParam{static_cast<FightType>(way.mParam), tollgate->iDungeonChapter, way.tollgate};
    if (page == ShopPageParam::page) {
        const auto& [type, id] = *getWayPageParam;
        if (const auto* sold = DataPool::m_ShopResourcePool->f_GetShopPoolDtByTypeAndId(type, id))
            shown = ShopPageParam{.shopResourcePoolDT = sold};
    }
    if (page == ShopMutiParam::page && way.mParam && f_IsOpenPage(page, way.mParam))
        shown = ShopMutiParam{static_cast<EM_ShopMutiType>(way.mParam), soldFor(*getWayPageParam)};
    f_GotoPage(mParentUI, page, shown);
}
