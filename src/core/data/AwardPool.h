#pragma once
#include <array>
#include <map>

#include "core/data/BaseDataPool.h"
#include "core/data/ResourceCommonDT.h"
#include "core/data/RuntimeValues.h"

struct AwardCentreDT;

// An award that waits in the award centre until the player takes it: a compensation, the prize for a rank.
struct AwardPoolDT {
    i64 iId;
    u8 m_CenterAwardType;
    std::array<i32, 2> m_Param;  // for the texts
    std::array<ResourceAwardMsg, 4> m_Goods;

    const AwardCentreDT* m_AwardCenterDT() const;  // what it is for
};
static_assert(sizeof(AwardPoolDT) == 53);

// All that the player gets.
class AwardPool : public BaseDataPool<AwardPoolDT> {
public:
    AwardPool();

    // What came in since somebody last emptied this. A page does so before it sends a request, and shows the
    // gains when the request has succeeded.
    AwardList m_GetLoginAward;
    // The pools of the player's things say when they get more.
    static void f_AddAward(EM_ResourceType type, int tempId, int num) {
        if (num > 0 && RuntimeValues::m_curScene == EM_Scene::GameMain) f_Gain(type, tempId, num);
    }

private:
    static void f_Gain(EM_ResourceType type, int tempId, int num);
};
