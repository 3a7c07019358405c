#pragma once
#include <set>

#include "challenge/PatrolPool.h"
#include "core/ui/UIPart.h"
#include "tables/RowRef.h"

struct CardDT;

// Who shall go on patrol in a land, how thoroughly and for how long. It begins as the last patrol there, if
// that hero is free.
struct PatrolOnekeyData {
    explicit PatrolOnekeyData(const PatrolLandNode& land);

    RowRef<PatrolLandDT> patrolLandDt;
    RowRef<PatrolTypeDT> patrolTypeDt;
    int cardId;  // 0: nobody yet

    RowRef<CardDT> cardDt() const;
    // For so many hours, or for as long as possible. Who hasn't the VIP level for it reads that, and the
    // choice stays.
    void f_ChooseType(int type, int hours = 0);
    void f_ChooseTime(int index);  // of those that this type has
};

// Shows it in a `PatrolChoice`.
void f_ShowPatrolChoice(UIPart& part, const PatrolOnekeyData& choice);
// Whether he has the VIP level for a type. If not, he reads that.
bool f_CheckPatrolType(int type);
// All heroes on patrol in the player's lands, or just back from there.
std::set<int> f_GetPatrolingCards();
