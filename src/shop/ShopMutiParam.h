#pragma once
#include "core/ui/PageCall.h"
#include "core/ui/ShopMutiType.h"

// Which of the currency shops "ShopMutiCommonPage" is.
struct ShopMutiParam {
    static constexpr std::string_view page = "ShopMutiCommonPage";
    EM_ShopMutiType type;
    int goods = 0;  // what the player looks for there

    static ShopMutiParam f_From(const Value& given) {
        return {static_cast<EM_ShopMutiType>(given.valueOr<int>(eShopMuti_Reputation))};
    }
};
