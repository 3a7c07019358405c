/*
 * Finds mistakes in the game's tables that show only when they are compared with each other, with
 * the calendar or with the pages' code. The folder is packed first, and what goes wrong there is
 * returned alone, for the later checks need the packed tables. Then these are loaded into a pool,
 * and column names decide how a cell is read: as ids, resources, icons, properties or dates.
 * Prices and texts follow with rules of their own. The checks work on rows in memory, and blame()
 * goes back to the sheet on disk to say where a fault stands.
 */
#include "tools/TableCheck.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <limits>
#include <map>
#include <set>

#include "engine/Storage.h"
#include "framework/util/BaseTools.h"
#include "heroes/RoleProperty.h"
#include "tables/EquipTables.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"
#include "tables/SCPool.h"
#include "tables/ShopTables.h"
#include "tools/Sheet.h"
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

// These go by the column's name alone, in whatever table it stands. The icon must lie in one of
// the ranges of PngAtlas.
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

// The tables of the resources, by type. Money has none, and 0 is nothing.
const std::map<int, std::string_view> kResourceTables{{2, "BaseGoods"},
                                                      {3, "AwakenEquip"},
                                                      {4, "Card"},
                                                      {5, "CardFragment"},
                                                      {6, "Equip"},
                                                      {7, "EquipFragments"},
                                                      {8, "Treasure"},
                                                      {9, "TreasureFragments"},
                                                      {10, "FashionableDress"}};

// Columns with a date, such as 20260131 or "2026;1;31;8;0;0", or a day since the server has opened. Those of
// a row come in their order, and 0 is none.
const std::set<std::string_view> kDates{
    "iBeginTime", "iEndTime", "szBeginTime", "szEndTime",      "szStartTime",  "iStarTime", "iTimeBeg",
    "iTimeBegin", "iTimeEnd", "iOpenTime",   "iActivityBegin", "iActivityEnd", "iAwardEnd", "iCloseTime"};

// The parts of a cell, which are numbers: 7, "101;102" or "1;2#3;4".
std::vector<std::string> partsOf(const std::byte* row, const Column& column) {
    // The kind decides what lies at the offset: an int, or else a string_view. Reading one as the
    // other would give garbage, so a further kind needs a branch here.
    const std::byte* const cell = row + column.offset;
    if (column.kind == Column::Int) return {std::to_string(*reinterpret_cast<const int*>(cell))};
    std::string text(*reinterpret_cast<const std::string_view*>(cell));
    // Makes one separator of three, so "1;2#3;4" gives 1, 2, 3 and 4, and "5A6" gives 5 and 6.
    // Which group a number stood in is lost.
    for (char& c : text) c = c == '#' || c == 'A' ? ';' : c;
    return BaseTools::f_String2ArrayString(text);
}
std::vector<int> numbersIn(const std::byte* row, const Column& column) {
    std::vector<int> numbers;
    // What can't be read becomes 0 and isn't dropped, so that the numbers behind it keep their
    // positions. checkReferences() reports such parts by itself.
    for (const auto& part : partsOf(row, column))
        numbers.push_back(BaseTools::f_ToNumber<int>(part).value_or(0));
    return numbers;
}

// In seconds, and nothing for what isn't a date.
std::optional<std::int64_t> timeOf(const std::vector<int>& numbers) {
    constexpr int kFirstYear = 2000, kMostDays = 9999;
    // A single number up to 9999 is a count of days, so 7 is seven times kDay, and 0 gives a time
    // of 0, which checkDates() takes for none.
    if (numbers.size() == 1 && numbers[0] >= 0 && numbers[0] <= kMostDays)
        return std::int64_t{numbers[0]} * BaseTools::kDay;
    if (numbers.size() != 1 && numbers.size() != 6) return {};
    // 20260131 is taken apart as 20260131 / 10000 = 2026, 202601 % 100 = 1 and 20260131 % 100 =
    // 31. With six numbers, the time of day is given too.
    const auto date = numbers.size() == 1
                          ? DateTime{numbers[0] / 10000, numbers[0] / 100 % 100, numbers[0] % 100}
                          : DateTime{numbers[0], numbers[1], numbers[2], numbers[3], numbers[4], numbers[5]};
    const auto time = BaseTools::DateTime2time_t(date);
    // A day that isn't in the calendar can't come back from the conversion as it went in, so
    // 20260231 is refused. The first year keeps out numbers that are too short for a date: 10000
    // would be the year 1.
    const bool isReal = date.year >= kFirstYear && BaseTools::time_t2DateTime(time) == date;
    return isReal ? std::optional(time) : std::nullopt;
}

// What the rows of a world's tables say of each other.
class Check {
public:
    // Turns kReferences around, from the table to its columns into from the column to its table,
    // since checkReferences() comes by column. A column can have one target: were it listed under
    // two, emplace() would keep the first.
    Check(std::filesystem::path folder, std::string_view tableFile) : folder_(std::move(folder)) {
        pool_.f_LoadSC(tableFile);
        for (const auto& [target, columns] : kReferences)
            for (const std::string_view column : columns) targets_.emplace(column, target);
    }

    // Can be called once for each Check, for it uses up targets_ and moves faults_ out.
    std::vector<std::string> faults() {
        const UseTables own(pool_);
        // The copy is sorted by key, so the faults come in the same order whatever order the
        // registry has.
        for (const auto& [key, table] : std::map(pool_.registry().begin(), pool_.registry().end())) {
            checkReferences(key, *table);
            checkDates(key, *table);
        }
        // checkReferences() has taken out the columns it met. One that is left is misspelt in
        // kReferences or gone from the tables, and its ids would go unchecked without a word. That
        // is a mistake in the program and not in a sheet, hence the exception.
        for (const auto& [column, _] : targets_)
            throw std::logic_error(fmt::format("no table has the column {}", column));
        // The largest id that passes is 32767, the most a signed number of 16 bits can hold.
        for (const auto& piece : tables::m_TreasureFragmentsSC.f_GetAll())
            if (piece.iId > std::numeric_limits<std::int16_t>::max())
                blame("TreasureFragments", &piece, &piece.iId, "the messages about them have no room for it");
        checkPrices();
        checkTexts();
        return std::move(faults_);
    }

private:
    // All rows begin with their id.
    void blame(std::string_view table, const void* row, const void* value, std::string_view why) {
        // The distance between the two addresses tells which column is meant, so `value` has to
        // point into the row itself. A copy of the field would give a meaningless offset.
        const auto offset = static_cast<const std::byte*>(value) - static_cast<const std::byte*>(row);
        const auto& columns = pool_.registry().at(table)->columns();
        const auto column = std::ranges::find(columns, static_cast<std::size_t>(offset), &Column::offset);
        // The packed rows don't know their lines, so the sheet is read anew up to the row with the
        // same id. If two rows share an id, the first is named. The column's position is used for
        // the sheet as well, so both must have the same order.
        Sheet sheet(folder_ / fmt::format("{}.tsv", table));
        while (sheet.next() &&
               BaseTools::f_ToNumber<int>(sheet.cells()[0]) != *static_cast<const int*>(row)) {
        }
        const auto place = sheet.place(static_cast<std::size_t>(column - columns.begin()));
        faults_.push_back(fmt::format("{}{}", place, why));
    }

    void checkReferences(std::string_view key, BaseTableSC& table) {
        const std::vector<Column>& columns = table.columns();
        for (std::size_t c = 0; c < columns.size(); ++c) {
            const std::string name = fmt::format("{}.{}", key, columns[c].name);
            // Taking the entry out marks the column as found, which faults() relies on afterwards.
            const auto target = targets_.extract(name);
            const bool isIcon = kIcons.contains(columns[c].name);
            // The dot matters: it lets in the type inside a nested resource, but not a plain
            // iType, which may mean something else. DailyPveGate.iType, for one, is an id of
            // DailyPveInfo. A plain one has to be listed in kResourceTypes, with its table.
            const bool isType = columns[c].name.ends_with(".iType") || kResourceTypes.contains(name);
            const bool namesResources = kResourceTexts.contains(columns[c].name);
            const bool isProperty = columns[c].name.ends_with("ProId") || kProperties.contains(name);
            if (!target && !isIcon && !isType && !namesResources && !isProperty) continue;
            for (std::size_t i = 0; i < table.size(); ++i) {
                const std::byte* const row = table.row(i);
                const auto numbers = numbersIn(row, columns[c]);
                // The functions below return an empty text when nothing is wrong, so their results
                // can be passed on as they are.
                const auto need = [&](const std::string& fault) {
                    if (!fault.empty()) blame(key, row, row + columns[c].offset, fault);
                };
                // An empty part is let through and counts as 0.
                for (const auto& part : partsOf(row, columns[c]))
                    if (!part.empty() && !BaseTools::f_ToNumber<int>(part)) need(part + " is no number");
                if (target)
                    for (const int id : numbers) need(noRow(target.mapped(), id));
                if (isIcon) need(noIcon(numbers[0]));
                // The amount stands in the next column. A property in the last column has none,
                // which counts as 0.
                if (isProperty)
                    need(noProperty(numbers[0],
                                    c + 1 < columns.size() ? numbersIn(row, columns[c + 1])[0] : 0));
                if (isType)
                    for (const int id : numbersIn(row, columns[c + 1])) need(noResource(numbers[0], id));
                // A lone 0 means no resources, so it needn't be a triple.
                if (!namesResources || numbers == std::vector{0}) continue;
                if (numbers.size() % 3) need("these are no triples of type, id and number");
                // "2;100;5#1;8;1000" has six numbers: n = 0 looks up the goods 100, and n = 3 the
                // money 8. An incomplete triple at the end isn't looked up, as the line above has
                // reported it.
                for (std::size_t n = 0; n + 2 < numbers.size(); n += 3)
                    need(noResource(numbers[n], numbers[n + 1]));
            }
        }
    }

    // These say what is missing, if anything.
    std::string noRow(std::string_view table, int id) const {
        // Ids of 0 and below mean none and pass. The table must be in the registry, or at()
        // throws.
        const bool isThere = id <= 0 || pool_.registry().at(table)->find(id);
        return isThere ? "" : fmt::format("{}.tsv has no {}", table, id);
    }
    std::string noResource(int type, int id) const {
        // Type 0 passes whatever its id is. Money is checked against a fixed range, 1 to 31, so a
        // new kind of money needs kLastMoney raised.
        constexpr int kNone = 0, kMoney = 1, kLastMoney = 31;
        if (type == kNone) return {};
        if (type == kMoney) return id > 0 && id <= kLastMoney ? "" : fmt::format("there is no money {}", id);
        const auto table = kResourceTables.find(type);
        return table == kResourceTables.end() ? fmt::format("there is no resource of type {}", type)
                                              : noRow(table->second, id);
    }
    static std::string noProperty(int id, int amount) {
        // Property 0 is allowed as long as nothing is given for it: 0 with an amount of 0 is an
        // unused slot, while 0 with 50 is a fault. Negative ids are faults too.
        const bool isThere = id > 0 ? id < RoleProperty::End : id == 0 && !amount;
        return isThere ? "" : fmt::format("heroes have no property {}", id);
    }
    static std::string noIcon(int icon) {
        // Both ends of a folder's range belong to it.
        const auto holds = [=](const PngAtlasDT& atlas) {
            return atlas.iStartId <= icon && icon <= atlas.iEndId;
        };
        const bool isThere = icon <= 0 || std::ranges::any_of(tables::m_PngAtlasSC.f_GetAll(), holds);
        return isThere ? "" : fmt::format("PngAtlas.tsv has no folder for the icon {}", icon);
    }

    void checkDates(std::string_view key, BaseTableSC& table) {
        for (std::size_t i = 0; i < table.size(); ++i) {
            const std::byte* const row = table.row(i);
            // Holds the latest time so far in this row and not just the one before. With 20260131,
            // 0 and 20260120, the 0 is passed over and the third is still compared with the first,
            // and blamed. Equal times pass.
            std::int64_t before = 0;
            for (const Column& column : table.columns()) {
                if (!kDates.contains(column.name)) continue;
                const auto time = timeOf(numbersIn(row, column));
                if (!time) blame(key, row, row + column.offset, "this is no date such as 20260131");
                if (time && *time && *time < before)
                    blame(key, row, row + column.offset, "it ends before it begins");
                before = std::max(before, time.value_or(0));
            }
        }
    }

    void checkPrices() {
        using namespace tables;
        for (const auto& goods : m_ShopResourceSC.f_GetAll())
            if (goods.szNewNum.find(';') == goods.szNewNum.npos)
                blame("ShopResource", &goods, &goods.szNewNum, "the shop leaves out what has a single price");

        // What is reduced costs less than in the shop, and as much less as it says, in per cent.
        constexpr int kAll = 100, kSycee = 7;
        // `row` and `price` are references because blame() works out the column from their
        // addresses. Goods that the shop doesn't sell pass without a comparison. `part` is the
        // share of `price` that is really paid.
        const auto compare = [this](std::string_view table, const auto& row, const ResourceTriple& goods,
                                    const int& price, int reduction, double part = 1) {
            for (const auto& sold : m_ShopResourceSC.f_GetAll()) {
                if (sold.iType != goods.iType || sold.iTempId != goods.iId) continue;
                // The shop's first price, converted to the same number of goods: if it sells 10
                // for 50, then 5 are worth 50 * 5 / 10 = 25.
                const double before =
                    1. * BaseTools::f_String2ArrayInt(sold.szNewNum).front() * goods.iNum / sold.iNum;
                // In whole per cent, rounded: 20 instead of 25 saves 100 - 100 * 20 / 25 = 20,
                // which is enough for a reduction of 20 but not of 21.
                const auto saved = std::lround(kAll - kAll * price * part / before);
                if (price * part >= before || saved < reduction)
                    blame(table, &row, &price,
                          fmt::format("{} costs {:.0f} in the shop, and this isn't {} % less", sold.szName,
                                      before, std::max(reduction, 1)));
            }
        };
        for (const auto& row : m_EveryDayHotSaleSC.f_GetAll())  // it doesn't say
            if (row.iConsumeType == kSycee) compare("EveryDayHotSale", row, row.goods, row.iConsumeNum, 0);
        // The discount is in tenths of the price still to be paid, and iCostNum is the price
        // before it. With iDiscount 5 and iCostNum 100, 50 is paid, and 50 % must be saved.
        for (const auto& row : m_HalfDiscountSC.f_GetAll())
            compare("HalfDiscount", row, row.goods, row.iCostNum, kAll - 10 * row.iDiscount,
                    row.iDiscount / 10.);
        // iDiscountPer is the per cent still to be paid, so 80 asks for a reduction of 20.
        for (const auto& row : m_DiscountPropSC.f_GetAll())
            compare("DiscountProp", row, row.goods, row.iDiscountPrice, kAll - row.iDiscountPer);
        // Here the column holds the reduction itself.
        for (const auto& row : m_RankGiftSC.f_GetAll())
            compare("RankGift", row, row.reward, row.iBuyPrice, row.iDiscount);
        // In spite of its name, iDiscountPer is in tenths here: 8 asks for a reduction of 20. The
        // triple may be a temporary, since blame() needs the address of the price alone.
        for (const auto& row : m_NewYearSelling.f_GetAll())
            compare("NewYearSelling", row, {row.iRescId, row.iSellId, row.iCount}, row.iDiscountPrice,
                    kAll - 10 * row.iDiscountPer);

        // Infinity lets the first pack pass. The rows have to go from the smallest pack to the
        // largest: 6 for 60 coins and then 30 for 300 are both 0.1 a coin, so the second is
        // blamed.
        double before = std::numeric_limits<double>::infinity();
        for (const auto& pack : m_PayCoinSC.f_GetAll()) {
            const double each = BaseTools::f_ToNumber<double>(pack.szPrice).value_or(0) / pack.iPoint;
            if (each >= before)
                blame("PayCoin", &pack, &pack.szPrice, "who buys more coins pays no less for each");
            before = each;
        }
    }

    // Pages ask for a text as tr(398), or by a constant that stands beside them.
    void checkTexts() {
        constexpr std::string_view kAsked = "tr(", kIs = " = ";
        std::map<int, std::string> missing;
        for (const auto& file : std::filesystem::recursive_directory_iterator(contentFolder() / "../src")) {
            if (file.path().extension() != ".cpp") continue;
            const auto code = readFile(file.path()).value_or("");
            // The search begins at 1 because the character before the match is read. It must not
            // be a letter or digit, or else str(398) would count as a request.
            for (auto at = code.find(kAsked, 1); at != code.npos; at = code.find(kAsked, at + 1)) {
                if (std::isalnum(static_cast<unsigned char>(code[at - 1]))) continue;
                const auto from = at + kAsked.size();
                const auto name = code.substr(from, code.find_first_of(",)", from) - from);
                // For tr(kTitle), this looks for " kTitle = " in the same file and reads the
                // number behind it. For tr(398) there is no such place, and the number is read
                // where it stands. Anything else gives 0 from atoi() and is passed over.
                const auto constant = code.find(fmt::format(" {}{}", name, kIs));
                const int text =
                    std::atoi(&code[constant == code.npos ? from : constant + 1 + name.size() + kIs.size()]);
                if (text && !tables::m_TranslateLanguageSC.f_GetSC(text))
                    missing.emplace(text, file.path().stem().string());
            }
        }
        for (const auto& [text, page] : missing)
            faults_.push_back(fmt::format("TranslateLanguage.tsv has no {}, which {} shows", text, page));
    }

    // Where the sheets lie, for blame() to read again.
    std::filesystem::path folder_;
    SCPool pool_;
    std::map<std::string, std::string_view, std::less<>> targets_;  // of the columns that are still to come
    std::vector<std::string> faults_;
};
}  // namespace

// Gives the faults as texts, and none when the tables are in order. It throws when kReferences
// doesn't fit the tables.
std::vector<std::string> checkTables(const std::filesystem::path& folder) {
    std::vector<std::string> faults;
    const auto packed = packTables(folder, faults);
    return faults.empty() ? Check(folder, packed).faults() : faults;
}
