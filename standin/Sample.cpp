/*
 * Gives a new role its first things, and fills the sample role with goods, a lineup, mail and task
 * progress. The award texts go through thingsIn into player.give, and only then does lineUp train,
 * dress and place the heroes, since it works on what he owns. The table at the end ties both
 * functions to their events.
 */
#include "framework/util/BaseTools.h"
#include "heroes/TeamRedPoint.h"
#include "standin/Feature.h"
#include "standin/Rivals.h"
#include "tables/TaskTables.h"

// What players begin with, and what the sample player has for the pages to show. The texts are as in the
// award table: type, id and number of each thing.
namespace {
constexpr std::string_view kNewcomer = "1;16;100#1;15;30#1;17;10#1;7;200#1;8;10000#2;353;1#2;206;1#2;124;10";

constexpr std::string_view kNumbers =
    "1;6;3000#1;7;12480#1;8;3200000#1;11;5200#1;12;1800#1;13;900#1;14;600#1;10;2400#"
    "1;18;1500#1;19;800#1;20;800#1;21;350";
// Six for the lineup, two to stand by, and then some of each quality.
constexpr std::string_view kOtherHeroes =
    "4;1200;1#4;1201;1#4;1203;1#4;1303;1#4;1400;1#4;1202;1#4;1217;1#"
    "4;1205;3#4;1305;2#4;1104;3#4;1312;4#4;1111;2#4;1213;2#4;1200;2#4;1119;1";
// The literals are joined with nothing between them, so an entry may run on from one to the next:
// 6; and 3023;3 make one. A # is needed between entries even where a line ends.
constexpr std::string_view kClothes =
    "6;3040;1#6;3041;1#6;3042;1#6;3043;1#6;3030;2#6;3031;2#6;3032;2#6;3033;2#6;3020;3#6;3021;3#6;3022;3#6;"
    "3023;3#"
    "6;3024;2#6;3010;2#6;3011;2#6;3000;2#6;3003;2#8;5030;1#8;5031;1#8;5020;2#8;5021;2#8;5010;2#8;5011;2#8;"
    "5004;3#8;5005;3#"
    "8;5000;6#8;5001;4#10;11;1#10;13;1#10;15;1";
constexpr std::string_view kPieces =
    "5;1101;30#5;1318;12#5;1402;45#5;1205;60#5;1104;8#7;4040;20#7;4030;50#7;4031;15#7;4020;40#7;4010;9#"
    "9;20041;2#9;20042;1#9;20043;1#9;20051;1#9;20052;2#9;20201;1#9;20203;2#9;20301;1#3;2011;12#3;2012;8#3;"
    "2013;8#3;2014;6#3;2021;5#3;2022;"
    "3#3;2031;2#3;2041;1";
constexpr std::string_view kGoodsOfEachUse =
    "2;200;12#2;201;8#2;202;5#2;311;3#2;312;2#2;313;1#2;314;2#2;315;1#2;316;2#2;301;15#2;302;6#2;303;4#2;321;"
    "4#2;322;3#"
    "2;331;9#2;332;4#2;333;1#2;334;3#2;124;60#2;125;45#2;126;20#2;127;8#2;128;3#2;129;1#2;100;240#2;106;90#2;"
    "108;60#"
    "2;107;35#2;130;6#2;101;80#2;102;40#2;103;18#2;104;4#2;105;50#2;110;12#2;111;9#2;109;14#2;132;30#2;203;7#"
    "2;206;11#"
    "2;207;10#2;209;3#2;212;3#2;210;5#2;211;2#2;361;4#2;362;3#2;363;2#2;364;2#2;365;1#2;370;20#2;403;1";

void begin(Player& player) { player.give(thingsIn(kNewcomer)); }

void beginRich(Player& player) {
    for (const auto things : {kNumbers, kOtherHeroes, kClothes, kPieces, kGoodsOfEachUse})
        player.give(thingsIn(things));
    lineUp(player);
    // The first place whose level he lacks ends the loop. The heroes at 6 and 7 in his list are
    // taken, so the order in which kOtherHeroes names them matters.
    for (std::uint8_t place = 0; place < 2 && player.level() >= f_GetForceOpenLevel(place); ++place) {
        const CreateSocketBuf request(place, player[kHeroes].begin()[6 + place].iId);
        Feature::follow(CS_ReinforceFight, player, ReadBuf(request.f_GetBuf()));
    }
    player.post(6, {}, thingsIn("1;7;200"));
    // The day is taken off the time and not off the day's number, so that the first of a month
    // leads to the last day of the month before and not to 0.
    const int yesterday = BaseTools::time_t2DateTime(player.realm.now() - BaseTools::kDay).day;
    player.post(4, {12, yesterday}, thingsIn("1;8;80000#2;206;2"));
    player.post(7, {}, thingsIn("2;312;1#4;1307;1#6;3030;1"));
    player.did<EM_DailyTaskCondition::MainTollgate>(12);
    player.did<EM_DailyTaskCondition::EquipIntensify>(5);
    player.did<EM_DailyTaskCondition::ShopBattleGeneral>(1);
}

const Feature sample{{RoleMade, begin}, {SampleMade, beginRich}};
}  // namespace
