#pragma once
#include "core/ui/PageCall.h"

enum class EM_ShowVipTab { Vip = 1, Recharge, RechargeCoin };

struct ShowVipParam {
    static constexpr std::string_view page = "ShowVip";
    EM_ShowVipTab tab = EM_ShowVipTab::Vip;

    static ShowVipParam f_From(const Value& given) { return {given.valueOr(EM_ShowVipTab::Vip)}; }
};
