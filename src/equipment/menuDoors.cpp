#include "core/data/AwardPool.h"
#include "core/ui/MenuEntry.h"
#include "equipment/EquipFragmentPool.h"
#include "equipment/PageNames.h"
#include "equipment/TreasureBagParam.h"

namespace {
using namespace EM_ReddotMsgType;

MenuEntries entries() {
    constexpr int kTreasuresClosed = 7;
    return {
        {.widget = "Btn_EquipBag",
         .grid = MenuGrid::Backpack,
         .text = "Trang Bị",
         .page = UIPageName::EquipBagPage,
         .reddots = {EquipBag_Fragment, EquipBagNewGoods, EquipFragmentBagNewGoods}},
        {.widget = "Btn_TreasureBag",
         .grid = MenuGrid::Backpack,
         .text = "Pháp Bảo",
         .page = TreasureBagParam::page,
         .openFrom = f_GetSysOpenLevel(EM_SysOpenLevel::OpenTreasureLevel),
         .closedText = kTreasuresClosed,
         .reddots = {TreasureBagNewGoods, TreasureFragmentBagNewGoods}},
        {.widget = "Btn_AwakeBag",
         .grid = MenuGrid::Backpack,
         .text = "Thức Tỉnh",
         .page = UIPageName::AwakenEquipBagPage,
         .reddots = {AwakenBagNewGoods}},
    };
}

const MenuDoors doors(MenuDoors::Equipment, entries);
}  // namespace
