#pragma once
#include "core/ui/PageCall.h"

enum class EM_ShowVipTab { Vip = 1, Recharge, RechargeCoin };

struct ShowVipParam {
    static constexpr std::string_view page = "ShowVip";
    EM_ShowVipTab tab = EM_ShowVipTab::Vip;
    int price = 0;  // of what he can't pay yet, in pay coins. Once he has them, he is led back to it.

    // Tables may name any.
    static ShowVipParam f_From(const Value& given) {
        const auto tab = given.valueOr(EM_ShowVipTab::Vip);
        return {tab == EM_ShowVipTab::Recharge || tab == EM_ShowVipTab::RechargeCoin ? tab
                                                                                     : EM_ShowVipTab::Vip};
    }
};
