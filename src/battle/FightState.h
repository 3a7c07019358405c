#pragma once
#include <vector>

#include "battle/FightRecord.h"

// What has become of everybody after the steps of a fight so far.
class FightState {
public:
    struct Role {
        std::int64_t hp;
        int anger;
        std::vector<int> bufs;  // BufDT, the oldest first
        bool isThere;           // he has entered, and nobody has taken his place

        bool f_Stands() const { return isThere && hp > 0; }
        friend bool operator==(const Role&, const Role&) = default;
    };

    explicit FightState(const FightRecord& fight);
    void f_Apply(const FightStepMsg& step);
    const Role& operator[](std::size_t role) const { return roles_[role]; }
    const std::vector<Role>& f_GetAll() const { return roles_; }

private:
    std::vector<FightRoleMsg> start_;
    std::vector<Role> roles_;
};
