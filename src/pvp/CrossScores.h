/*
 * Gives the score of each battle between servers a number among the user's attributes, and
 * describes it as a currency with an icon and a name.
 */
#pragma once
#include "core/data/Currency.h"
#include "core/data/UserData.h"

// What the battles between the servers bring, and their shops take.
inline constexpr auto eUserAttr_CrossServerScore = static_cast<EM_UserAttrType>(19);
// No other attribute may use 19 or 20, since the casts do not notice a clash.
inline constexpr auto eUserAttr_ChaosScore = static_cast<EM_UserAttrType>(20);

inline const OwnCurrency crossServerScore{
    {eUserAttr_CrossServerScore, "Icon_CrossServerScore", "Điểm Đỉnh Phong", 18, 5}};
inline const OwnCurrency chaosScore{{eUserAttr_ChaosScore, "Icon_ChaosPoint", "Điểm Thí Luyện", 18, 6,
                                     "Dùng để mua đồ trong Tiệm Thí Luyện, nhận từ Thí Luyện Liên Server"}};
