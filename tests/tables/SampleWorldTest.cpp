/*
 * Loads the tables of the sample world and checks that they agree with one another and with the
 * pages. The lists at the top tell which columns refer to something. The first test walks through
 * each registered table by its columns, reads the cells as numbers and hands them to the need...()
 * helpers. These gather what is lacking in missing_, by column and kind of fault, so that each
 * fault is reported once with all its ids. The other tests read the typed tables through tables::,
 * with the fixture's UseTables in place.
 */
#include <fmt/format.h>
#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <limits>
#include <map>
#include <regex>
#include <set>

#include "framework/util/BaseTools.h"
#include "heroes/RoleProperty.h"
#include "tables/EquipTables.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"
#include "tables/SCPool.h"
#include "tables/ShopTables.h"
#include "tools/TableSource.h"

namespace {
// Which columns hold ids of which table: a number, or several such as "101;102". 0 is none.
const std::map<std::string_view, std::vector<std::string_view>> kReferences{
    {"Award",
     {"BattleFormations.iDropID", "DungeonChapter.aBox[].iAwardId", "DungeonTollgate.iPond",
      "DungeonTollgate.iBoxId", "GodDress.iBuyAward", "GodDressBox.aBox[].iAwardBox", "PatrolEvent.iAwardId",
      "RunningManChapter.iBox3", "RunningManChapter.iBox6", "RunningManChapter.iBox9",
      "TaskAchievement.iAwardId", "TaskBox.aBox[].iAwardId", "TaskDaily.iAwardId[]", "TrialTower.iPond",
      "TurntableBox.iBoxId"}},
    {"AwakenEquip", {"AwakenCard.iEquipID[]", "AwakenEquip.aSynthesis[].iSynthesisId"}},
    {"BaseGoods",
     {"Artifact.iItemId", "BattleFormations.iActivePorpID", "BattleFormations.iPropID", "ShopRand.iItem",
      "TreasureRefineConsume.iRefinePillId", "GoodsLock.iId", "GoodsLock.iKey"}},
    {"Buf", {"LegionTollgate.iBuff", "Magic.aBuf[].iBufId"}},
    {"Card",
     {"CardFate.iId", "CardFragment.iNewCardId", "Magic.iGroupHero[]", "RecommendTeam.iPos[]",
      "TransmigrationCard.iId", "TransmigrationCard.szCardTempId"}},
    {"CardEvolve", {"Card.iEvolveId", "CardEvolve.iNextLvId"}},
    {"CardFateData", {"CardFate.szFateId"}},
    {"CardTalent", {"CardEvolve.iTalentId"}},
    {"CrossServerBattleTitle", {"CrossServerBattleAward.iTitleId"}},
    {"CrossServerBattleZone", {"CrossServerBattleAward.iZoneId"}},
    {"ChaosBattleTitle", {"ChaosBattleAward.iTitleId"}},
    {"ChaosBattleZone", {"ChaosBattleAward.iZoneId"}},
    {"DailyPveInfo", {"DailyPveGate.iType"}},
    {"DungeonChapter", {"DungeonTollgate.iDungeonChapter"}},
    {"DungeonTollgate",
     {"CardFragment.szStage", "DungeonChapter.szTollgateId", "DungeonDialog.iTollgateId",
      "Plot.iCheckpointId"}},
    {"Equip", {"EquipFragments.iDstEquipId", "EquipUpStar.iEquipId", "SetEquip.iEquipId[]"}},
    {"EquipFragments", {"EquipUpStar.iDebrisId"}},
    {"EventTime",
     {"LevelGift.iEventTime", "RankingPowerAward.iEventTime", "TripleMoney.iEventTime",
      "VoteApp.iEventTime"}},
    {"ExploitLv", {"ExploitAward.iLvId"}},
    {"GodDressBox", {"GodDress.iBoxAwardID"}},
    {"GodDressRankAward", {"GodDress.iRankAwardID"}},
    {"Guidance", {"Guidance.iSave", "GuidanceTeam.iGuidanceId"}},
    {"GuidanceTeam", {"Guidance.iTeam"}},
    {"LegionTollgate", {"LegionChapter.iTollgateId[]", "LegionTollgateBox.iId"}},
    {"Magic", {"Card.szModelMagic1", "Card.szModelMagic2", "Monster.szModelMagic"}},
    {"Monster",
     {"DailyPveGate.iMoster[]", "DungeonTollgate.szMonsterId", "DungeonTollgate.szPlotMonsterId",
      "DungeonTollgate.szPlotEnemyMonsterId", "LegionTollgate.iMonster[]", "PatrolLand.iMonster[]",
      "RunningManElite.iMonster[]", "RunningManTollgate.iMonster[]", "TrialTower.szMonsterId"}},
    {"PatrolLand", {"PatrolLand.iUnlock", "PatrolLandSkill.iLandId"}},
    {"RoleModel",
     {"Card.iStatelId1", "Card.iStatelId2", "DungeonTollgate.iModeId", "Monster.iStatelId1",
      "PatrolLand.iModelId", "RunningManChapter.szShowMonsters", "RunningManElite.iShowMonster",
      "TrialTower.iModeId"}},
    {"RunningManTollgate", {"RunningManChapter.szTollgateIds"}},
    {"Treasure",
     {"TransmigrationTreasure.iTreasureID", "TreasureFragments.iTreasureId",
      "TreasureRefineConsume.iTreasureid"}},
    {"TreasureFragments", {"TransmigrationTreasure.iId"}},
};

// Bare column names, which hold in whatever table they occur. Their numbers have to lie in the
// range of some atlas.
const std::set<std::string_view> kIcons{"iIcon", "iIconId"};

// Columns of any table whose texts name resources: "2;100;5#1;8;1000" is five of the goods 100 and a thousand
// silver.
const std::set<std::string_view> kResourceTexts{
    "szAward",      "szAward1",    "szAward2",    "szAward[]",    "aBand[].szAward",
    "szAwardHight", "szAwardId",   "szAwardLow",  "szConsumeRes", "szCost",
    "szFirstAward", "szOnceCost1", "szOnceCost2", "szPassAward",  "szPatrolAwardShow",
    "szResAward",   "szResNeed",   "szTenCost1",  "szTenCost2"};

// Columns with the type of a resource whose id stands in the next one. So it is in every ResourceTriple.
const std::set<std::string_view> kResourceTypes{"CardFateData.iGoodsType", "ShopResource.iType"};

// Columns with a property of heroes beside those that are called so. What it gets stands in the next one.
const std::set<std::string_view> kProperties{"LegionSkill.iBuffID", "RunningManBuff.iAttrId"};

// The tables of the resources, by type. Money has none.
const std::map<int, std::string_view> kResourceTables{{2, "BaseGoods"},
                                                      {3, "AwakenEquip"},
                                                      {4, "Card"},
                                                      {5, "CardFragment"},
                                                      {6, "Equip"},
                                                      {7, "EquipFragments"},
                                                      {8, "Treasure"},
                                                      {9, "TreasureFragments"},
                                                      {10, "FashionableDress"}};

// Copies the bytes out, so the cell needn't be aligned for Value. The caller has to name the very
// type in which the column is kept.
template <class Value>
Value valueOf(const std::byte* row, const Column& column) {
    Value value;
    std::memcpy(&value, row + column.offset, sizeof value);
    return value;
}

// The numbers in a cell: 7, "101;102" or "1;2#3;4".
std::vector<int> numbersIn(const std::byte* row, const Column& column) {
    if (column.kind == Column::Int) return {valueOf<int>(row, column)};
    std::string text(valueOf<std::string_view>(row, column));
    // Turns both other separators into ';', so that "1;2#3;4" and "1;2A3;4" become 1, 2, 3, 4 with
    // a single split. Which numbers belong together is left to the caller.
    for (char& c : text) c = c == '#' || c == 'A' ? ';' : c;
    return BaseTools::f_String2ArrayInt(text, ";");
}

// The world in content/, and what its tables ask for in vain.
class SampleWorld : public testing::Test {
protected:
    SampleWorld() {
        std::vector<std::string> faults;
        pool_.f_LoadSC(packTables(contentFolder() / "tables", faults));
        // Faults found while packing fail the test without ending it, so the references are still
        // checked.
        for (const std::string& fault : faults) ADD_FAILURE() << fault;
    }

    // Ids of 0 or less ask for nothing. The set keeps each missing id once and in order, however
    // many rows ask for it. A target that isn't in the registry makes at() throw as soon as a
    // positive id is looked up.
    void needRow(const std::string& column, std::string_view table, int id) {
        if (id > 0 && !pool_.registry().at(table)->find(id))
            missing_[fmt::format("{}: no {}", column, table)].insert(id);
    }
    // The type chooses the table in which the id has to be: 2 and 100 look for row 100 of
    // BaseGoods. Types 0 and 1 have no table, so their ids pass unchecked. A type that is neither
    // of these nor in kResourceTables is itself noted as missing.
    void needResource(const std::string& column, int type, int id) {
        constexpr int kNone = 0, kMoney = 1;
        if (const auto table = kResourceTables.find(type); table != kResourceTables.end())
            needRow(column, table->second, id);
        else if (type != kNone && type != kMoney)
            missing_[column + ": no resource type"].insert(type);
    }
    // Properties run from 0 to one below RoleProperty::End. A 0 with an amount of 0 is an empty
    // place, but 0 with an amount of 50 would give something to no property and is noted.
    void needProperty(const std::string& column, int id, int amount) {
        if (id < 0 || id >= RoleProperty::End || (id == 0 && amount))
            missing_[column + ": no property"].insert(id);
    }
    // Both ends belong to an atlas: one from 100 to 199 holds icons 100 and 199. Icons of 0 or
    // less ask for nothing.
    void needIcon(const std::string& column, int icon) {
        const auto holds = [&](const PngAtlasDT& atlas) {
            return atlas.iStartId <= icon && icon <= atlas.iEndId;
        };
        if (icon > 0 && std::ranges::none_of(tables::m_PngAtlasSC.f_GetAll(), holds))
            missing_[column + ": no icon"].insert(icon);
    }

    SCPool pool_;
    // Declared after pool_, so it is built when the pool exists and goes before the pool does. The
    // rows are loaded later, in the constructor's body.
    UseTables reads{pool_};
    std::map<std::string, std::set<int>> missing_;
};

TEST_F(SampleWorld, EveryReferenceLeadsToARow) {
    // The list turned round, from column to table. If a column stood under two tables, emplace()
    // would keep the first.
    std::map<std::string, std::string_view, std::less<>> targets;
    for (const auto& [target, columns] : kReferences)
        for (const std::string_view column : columns) targets.emplace(column, target);

    for (const auto& [key, table] : pool_.registry()) {
        const std::vector<Column>& columns = table->columns();
        for (std::size_t c = 0; c < columns.size(); ++c) {
            const std::string name = fmt::format("{}.{}", key, columns[c].name);
            // Takes the entry out of the map, so whatever is left after the last table is a column
            // that none of them has.
            const auto target = targets.extract(name);
            const bool isIcon = kIcons.contains(columns[c].name);
            // The dot matters: it finds the type within a nested group of columns, but not a plain
            // column called iType. Those mean other things in some tables, so the ones with
            // resource types are listed in kResourceTypes.
            const bool isType = columns[c].name.ends_with(".iType") || kResourceTypes.contains(name);
            const bool namesResources = kResourceTexts.contains(columns[c].name);
            const bool isProperty = columns[c].name.ends_with("ProId") || kProperties.contains(name);
            if (!target && !isIcon && !isType && !namesResources && !isProperty) continue;
            for (std::size_t i = 0; i < table->size(); ++i) {
                const std::byte* const row = table->row(i);
                const std::vector<int> numbers = numbersIn(row, columns[c]);
                if (target)
                    for (const int id : numbers) needRow(name, target.mapped(), id);
                if (isIcon) needIcon(name, numbers[0]);
                // The amount stands in the next column. A property in the last column of a table
                // is treated as having an amount of 0.
                if (isProperty)
                    needProperty(name, numbers[0],
                                 c + 1 < columns.size() ? numbersIn(row, columns[c + 1])[0] : 0);
                // A column of types must be followed by the one with its ids, which is read here
                // without asking whether it exists. If that cell holds several ids, each is looked
                // up under the same type.
                if (isType)
                    for (const int id : numbersIn(row, columns[c + 1])) needResource(name, numbers[0], id);
                // Six numbers are two resources and pass, five are noted, and a single 0 stands
                // for no award. The row is named by its first column, which therefore has to be a
                // number.
                if (namesResources && numbers.size() % 3 && numbers != std::vector{0})
                    missing_[name + ": no type, id and count in"].insert(valueOf<int>(row, columns[0]));
                // Steps from one triple to the next and leaves an incomplete rest alone: of seven
                // numbers the first six are looked up. The counts themselves aren't checked.
                if (namesResources)
                    for (std::size_t n = 0; n + 2 < numbers.size(); n += 3)
                        needResource(name, numbers[n], numbers[n + 1]);
            }
        }
    }
    // Catches misspelt or outdated names in kReferences, which would otherwise check nothing
    // without a word.
    for (const auto& [column, target] : targets) ADD_FAILURE() << "no table has the column " << column;
    for (const auto& [what, ids] : missing_)
        ADD_FAILURE() << what << ' ' << fmt::format("{}", fmt::join(ids, " "));
}

TEST_F(SampleWorld, PiecesOfTreasuresFitTheMessagesAboutThem) {
    // The greatest id allowed is 32767, the most that a signed 16-bit field can carry.
    for (const auto& piece : tables::m_TreasureFragmentsSC.f_GetAll())
        EXPECT_LE(piece.iId, std::numeric_limits<std::int16_t>::max()) << piece.szName;
}

// One that has a single price is left out there.
TEST_F(SampleWorld, TheShopShowsAllItsGoods) {
    // Prices are separated by ';', so "50;60" passes and "50" fails.
    for (const auto& goods : tables::m_ShopResourceSC.f_GetAll())
        EXPECT_TRUE(goods.szNewNum.find(';') != goods.szNewNum.npos) << goods.szName;
}

TEST_F(SampleWorld, WhatIsReducedCostsAsMuchLessThanInTheShopAsItSays) {
    constexpr int kSycee = 7, kAll = 100;
    // Holds an offer against each row of the shop with the same goods; goods that the shop doesn't
    // sell pass. The shop's first price is scaled to the size of the offer: if 10 cost 200 there,
    // 5 are worth 200 * 5 / 10 = 100. An offer of 70 is then 30 per cent less, so it may claim up
    // to 30. The leading "1." keeps the division from dropping fractions.
    const auto compare = [this](std::string_view sale, int id, const ResourceTriple& goods, int price,
                                int reduction) {  // in per cent
        for (const auto& sold : tables::m_ShopResourceSC.f_GetAll()) {
            if (sold.iType != goods.iType || sold.iTempId != goods.iId) continue;
            const double before =
                1. * BaseTools::f_String2ArrayInt(sold.szNewNum).front() * goods.iNum / sold.iNum;
            EXPECT_LT(price, before) << sale << ' ' << id << ": " << sold.szName;
            // Rounded to whole per cents, so a true 33.4 allows a claim of 33 and a true 66.7 one
            // of 67.
            EXPECT_LE(reduction, std::lround(kAll - kAll * price / before))
                << sale << ' ' << id << ": " << sold.szName;
        }
    };
    // A reduction of 0 leaves just the demand that it be cheaper. Rows with another money can't be
    // held against these prices.
    for (const auto& row : tables::m_EveryDayHotSaleSC.f_GetAll())  // it doesn't say
        if (row.iConsumeType == kSycee) compare("hot sale", row.iId, row.goods, row.iConsumeNum, 0);
    // iDiscount is the part still to be paid, in tenths: with iCostNum 200 and iDiscount 5 the
    // price is 100 and the reduction 50.
    for (const auto& row : tables::m_HalfDiscountSC.f_GetAll())
        compare("half price", row.iId, row.goods, row.iCostNum * row.iDiscount / 10,
                kAll - 10 * row.iDiscount);
    // Here iDiscountPer is the part still to be paid in per cent, so 70 claims a reduction of 30.
    for (const auto& row : tables::m_DiscountPropSC.f_GetAll())
        compare("discount", row.iId, row.goods, row.iDiscountPrice, kAll - row.iDiscountPer);
    // The one table of these whose column is the reduction itself, so it is passed on as it
    // stands.
    for (const auto& row : tables::m_RankGiftSC.f_GetAll())
        compare("gift of a level", row.iId, row.reward, row.iBuyPrice, row.iDiscount);
    // iDiscountPer counts in tenths again, 7 claiming 30 per cent. This table has no triple of its
    // own, so one is put together from three columns.
    for (const auto& row : tables::m_NewYearSelling.f_GetAll())
        compare("festival", row.iId, {row.iRescId, row.iSellId, row.iCount}, row.iDiscountPrice,
                kAll - 10 * row.iDiscountPer);
}

TEST_F(SampleWorld, WhoBuysMorePayCoinsPaysLessForEach) {
    // Infinity lets the first pack pass. From then on each must be strictly cheaper per point than
    // the one before it in the table, so the rows have to go from small packs to large ones.
    double before = std::numeric_limits<double>::infinity();
    for (const auto& pack : tables::m_PayCoinSC.f_GetAll()) {
        const double each = std::stod(std::string(pack.szPrice)) / pack.iPoint;
        EXPECT_LT(each, before) << pack.szName;
        before = each;
    }
}

TEST_F(SampleWorld, EveryTextThatThePagesShowIsThere) {
    // Finds calls such as tr(123 and captures the number. The \b keeps out longer names that
    // merely end in tr, and a call with a variable isn't matched.
    const std::regex asked(R"(\btr\((\d+))");
    // Reads the sources themselves, so src has to lie beside the content folder.
    for (const auto& file : std::filesystem::recursive_directory_iterator(contentFolder() / "../src")) {
        if (!file.is_regular_file()) continue;
        std::ifstream in(file.path());
        for (std::string line; std::getline(in, line);)
            for (std::sregex_iterator text(line.begin(), line.end(), asked), end; text != end; ++text)
                EXPECT_TRUE(tables::m_TranslateLanguageSC.f_GetSC(std::stoi((*text)[1])))
                    << file.path().filename() << " asks for text " << (*text)[1];
    }
}
}  // namespace
