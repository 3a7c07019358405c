/*
 * Builds the equipment bag out of shared templates, joining the panel for whole pieces with the
 * handling of their fragments, and registers it as a page. The differences from other bags lie in
 * the template arguments and in kFragmentKind.
 */
#include "core/data/AwardPool.h"
#include "equipment/EquipFragmentPool.h"
#include "equipment/EquipManageParam.h"
#include "equipment/GearBagPanel.h"
#include "equipment/PageNames.h"
#include "items/FragmentPanel.h"

namespace {
using namespace EM_ReddotMsgType;

using EquipBagPanel = GearBagPanel<DataPool::m_EquipPool, EquipManageParam, EquipBagNewGoods>;

// Used as a template argument below, so its contents have to be known at compile time.
constexpr FragmentKind kFragmentKind{.fragment = EM_ResourceType::EquipFragment,
                                     .whole = EM_ResourceType::Equip,
                                     .news = EquipFragmentBagNewGoods,
                                     .enough = EquipBag_Fragment,
                                     .bag = EM_GetWayToBattle::EquipBag,
                                     .title = "Ghép trang bị"};

const PageOf<FragmentBagPage<EquipBagPanel, EquipBagNewGoods, DataPool::m_EquipFragmentPool, kFragmentKind>>
    page(UIPageName::EquipBagPage);
}  // namespace
