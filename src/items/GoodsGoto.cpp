#include "items/GoodsGoto.h"

#include "challenge/PageNames.h"
#include "challenge/TrialTowerPool.h"
#include "core/data/Quality.h"
#include "core/data/UserData.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFeedback.h"
#include "core/util/GameTools.h"
#include "equipment/EquipManageParam.h"
#include "equipment/TreasureManageParam.h"
#include "events/NewYearAct.h"
#include "events/PageNames.h"
#include "events/ValentinesDayPool.h"
#include "heroes/CardBox.h"
#include "heroes/CardPool.h"
#include "heroes/PageNames.h"
#include "shop/ShopPageParam.h"
#include "tables/GeneralTables.h"
#include "toolkit/GotoPage.h"

namespace {
using enum EM_SysOpenLevel;
constexpr int kNoTreasure = 272, kNoEquip = 274, kValentineLevel = 277, kNoValentine = 278,
              kArtifactOpens = 279;

template <const std::string_view& page>
void open(UIFramwork& bag) {
    f_GotoPage(bag, page);
}

// The player's own hero is the first one, and only levels with him.
template <CardBoxTab tab>
void train(UIFramwork& bag) {
    auto& pool = *DataPool::m_CardPool;
    pool.f_SortList();
    const auto& heroes = pool.f_GetAll();
    if (!heroes.empty())
        f_GotoPage(bag, CardBox::page,
                   CardBox{*heroes[std::min<std::size_t>(heroes.size() - 1, 1)], CardBoxOpenType::Bag, tab});
}
void awaken(UIFramwork& bag) {
    if (f_CheckIsOpensystem(CardAwaken, 271)) train<CardBoxTab::Awaken>(bag);
}
void raiseDestiny(UIFramwork& bag) {
    if (f_CheckIsOpensystem(CardSky, 270)) train<CardBoxTab::Sky>(bag);
}

void raiseArtifact(UIFramwork& bag) {
    const auto& heroes = *DataPool::m_CardPool;
    if (!heroes.m_ArtifactLvMax())
        return Ui_Trip(tr(kArtifactOpens, heroes.f_GetArtifactUpgradeNeedRoleLv()));
    f_GotoPage(bag, CardBox::page,
               CardBox{*heroes.mRolePoolDt(), CardBoxOpenType::Bag, CardBoxTab::Artifact});
}

void refineEquip(UIFramwork& bag) {
    auto& pool = *DataPool::m_EquipPool;
    pool.f_SortList();
    if (!pool.f_Count()) return Ui_Trip(tr(kNoEquip));
    if (f_CheckIsOpensystem(EquipRefine, 275))
        f_GotoPage(bag, EquipManageParam::page,
                   EquipManageParam{*pool.f_GetAll().front(), EquipManageTab::Refine});
}

void refineTreasure(UIFramwork& bag) {
    constexpr int kLastSite = 6;
    const auto canBeRefined = [](const TreasurePoolDT* treasure) {
        return treasure->m_iSite() <= kLastSite && treasure->m_iImportant() >= EM_Important::Oragen;
    };
    DataPool::m_TreasurePool->f_SortList();
    const auto& all = DataPool::m_TreasurePool->f_GetAll();
    const auto first = std::ranges::find_if(all, canBeRefined);
    if (first == all.end()) return Ui_Trip(tr(kNoTreasure));
    f_GotoPage(bag, TreasureManageParam::page, TreasureManageParam{**first, TreasureManageTab::Refine});
}

template <EM_ShopPageIndex tab>
void recruit(UIFramwork& bag) {
    f_GotoPage(bag, ShopPageParam::page, int{tab});
}

void celebrate(UIFramwork& bag) {
    const int level = GameTools::f_GetGameParam(eParam_FestivalLevel).iParam1;
    if (!f_IsFestivalLevel()) return Ui_Trip(tr(kValentineLevel, level));
    if (!ValentinesDayPool::f_IsOpen()) return Ui_Trip(tr(kNoValentine));
    f_GotoPage(bag, UIPageName::ValentinesDayPage);
}

void climbTower(UIFramwork& bag) {
    if (!DataPool::m_TrialTowerPool->isOpen()) return Ui_Trip("Chưa mở");
    f_GotoPage(bag, UIPageName::TrialTowerPage);
}

void lightStars(UIFramwork& bag) {
    if (!f_CheckIsOpensystem(SevenStarOpenLv)) return;
    if (!DataPool::m_TrialTowerPool->isOpen()) return Ui_Trip("Chưa mở");
    f_GotoPage(bag, UIPageName::SevenStarPage);
}
}  // namespace

GoodsGoto f_GetGoodsGoto(std::string_view caption) {
    constexpr std::pair<int, GoodsGoto> kByText[]{
        {257, train<CardBoxTab::Refine>},
        {258, refineEquip},
        {259, refineTreasure},
        {260, awaken},
        {261, raiseDestiny},
        {262, open<UIPageName::BattleFormPage>},
        {264, train<CardBoxTab::Inten>},
        {265, recruit<eShop_Recruit>},
        {266, celebrate},
        {267, raiseArtifact},
        {268, raiseArtifact},
    };
    constexpr std::pair<std::string_view, GoodsGoto> kByCaption[]{
        {"Khiêu chiến", climbTower},
        {"Quét", climbTower},
        {"Rút", lightStars},
        {"Chiêu Hiền", recruit<eShop_RecruitGen>},
        {"Tới", open<UIPageName::BattleFormPage>},
    };
    for (const auto& [text, way] : kByText)
        if (GameTools::f_GetTransLanguage(text) == caption) return way;
    for (const auto& [text, way] : kByCaption)
        if (text == caption) return way;
    return nullptr;
}
