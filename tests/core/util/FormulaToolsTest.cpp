/*
 * Compares the rewards and prices worked out for spent energy, spent vigor and bought fights with
 * fixed numbers.
 */
#include <gtest/gtest.h>

#include "core/util/FormulaTools.h"
#include "tables/GeneralTables.h"

namespace {
TEST(Formulas, GiveWhatTheServerGives) {
    auto& params = tables::m_GameParamSC.rows();
    params.f_LoadSCForData("GameParam1#QW3@,2@,0@,0@,0|4@,5@,0@,0@,0|5@,10@,0@,0@,0|6@,7@,0@,0@,0");
    // Row 3 holds 2, and 10 * 6 * 2 = 120; row 4 holds 5, and 10 * 2 * 5 = 100.
    EXPECT_EQ(FormulaTools::f_EnergyCost2Exp(10, 6), 120);
    EXPECT_EQ(FormulaTools::f_VigorCost2Exp(10, 2), 100);
    EXPECT_EQ(FormulaTools::f_EnergyCost2Money(10, 6), 480);
    EXPECT_EQ(FormulaTools::f_EnergyCost2Money(11, 6), 500);
    EXPECT_EQ(FormulaTools::f_VigorCost2Money(11, 2), 440);
    // The price of fights needs no rows.
    params.clear();
    EXPECT_EQ(FormulaTools::f_BattleBuyTimesCost(10, 2, 3), 120);
    EXPECT_EQ(FormulaTools::f_BattleBuyTimesCost(10, 2, 0), 0);
}
}  // namespace
