/*
 * Writes a count against the capacity that the privilege gives; a bag filled exactly, 200/200,
 * still counts as enough.
 */
#include "toolkit/BagCapacity.h"

#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"

void f_SetBagCapacity(UIPart& page, std::string_view widget, EM_VipPrivilege size, int count, int text) {
    const int capacity = DataPool::m_RechargePool->f_GetCurLvVipPriValue(size);
    page.f_SetText(widget,
                   tr(text) + f_GetEnoughText(count <= capacity, fmt::format("{}/{}", count, capacity)));
}
