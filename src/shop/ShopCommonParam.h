#pragma once
#include "core/ui/PageCall.h"
#include "shop/ShopStorePool.h"

// Which of the shops with drawn goods "ShopCommonPage" is.
struct ShopCommonParam {
    static constexpr std::string_view page = "ShopCommonPage";
    EM_ShopCommonType type;

    static ShopCommonParam f_From(const Value& given) {
        return {static_cast<EM_ShopCommonType>(given.valueOr<int>(eShopCommon_Card))};
    }
};
