#pragma once
#include <array>
#include <cstdint>
#include <span>

#include "framework/net/SockBaseDT.h"
#include "tables/PropertyBonus.h"

// The strengths of a hero, or what something adds to them.
class RoleProperty {
public:
    enum EM_RoleProperty {
        Atk = 1,
        Hp,
        Def,
        MDef,
        AddAtk,  // from here on they are rates in ten-thousandths, but for anger and energy
        AddHp,
        AddDef,
        AddMDef,
        Anger,
        Energy,
        CritR,
        AntiknockR,
        HitR,
        DodgeR,
        DamageR,
        InjurySR,
        PInjuryAR,
        PInjurySR,
        Deadly,
        IgDefCR,
        IgDefR,
        SuckCR,
        SuckR,
        BounceCR,
        BounceR,
        MBounceCR,
        MBounceR,
        RcvHpCR,
        RcvHpR,
        RcvAnger,
        ExpR,
        End,
    };

    std::int64_t f_GetProperty(int id) const { return id > 0 && id < End ? std::int64_t{_aData[id]} : 0; }
    // Hit points never fall below 0.
    void f_AddProperty(int id, std::int64_t value);
    RoleProperty& operator+=(const RoleProperty& other);
    RoleProperty& operator+=(std::span<const PropertyBonus> bonuses);
    RoleProperty& operator+=(const PropertyBonus& bonus) { return *this += std::span(&bonus, 1); }

    int f_GetBattlePower() const;

private:
    std::array<i64, End> _aData;
};
