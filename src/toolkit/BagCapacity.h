#pragma once
#include "core/ui/UIPart.h"
#include "shop/RechargePool.h"

// "Vật phẩm: 12/200", red when there is more than fits. How much fits is a privilege.
void f_SetBagCapacity(UIPart& page, std::string_view widget, EM_VipPrivilege size, int count, int text);
