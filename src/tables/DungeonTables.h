#pragma once
#include <array>
#include <string_view>

#include "tables/DialogLine.h"
#include "tables/Loaders.h"

// A chapter of the main line, the elite or the famous-general dungeon. Chapters of other fight types only
// lend their battle scene to that fight. The chapters of a type stand in play order.
struct DungeonChapterDT {
    struct Box {
        int iAwardId;
        int iNeedStar;
    };

    int iId;
    int iChapterType;                // a FightType: 1 main line, 2 elite, 3 famous general
    std::string_view szChapterName;  // blanks are line breaks on the map
    std::string_view szChapterDesc;
    std::string_view szChapterImage;  // the building on the map
    int iRoleImage;                   // hero picture of a famous-general chapter
    std::string_view szTollgateId;    // "101;102;103", in play order
    std::array<Box, 3> aBox;
    std::string_view szFirstAward;
    std::string_view szCheckpointMap;
    int iBattleSceneMap;
};

struct DungeonTollgateDT {
    int iId;
    std::string_view szTollgateName;
    std::string_view szTollgateDesc;
    std::string_view szModeDialog;  // what the model beside the tollgate says
    int iModeId;
    std::string_view szMonsterId;  // "2001;2002;..."
    int iEnergyCost;
    int iCountLimit;  // challenges a day
    int iPond;        // award with the possible drops
    int iBoxId;       // award in the tollgate's box, below 1: no box
    int iFightValue;  // recommended power
    int iSceneId;
    int iFirstWinSycee;
    int iPlot;
    std::string_view szPlotMonsterId;
    std::string_view szPlotEnemyMonsterId;
    int iDungeonChapter;
};

// What a role says before, during or after the battle of a tollgate.
struct DungeonDialogDT {
    int iId;
    int iTollgateId;
    int iCondition;  // 1 battle start, 2 battle won, 3 before a role dies, 4 when a plot asks for the line
    int iConditionParam;  // which death
    DialogLine line;
};

struct DailyPveInfoDT {
    int iId;
    std::string_view szName;
    std::string_view szIcon;  // without "_icon" it is the large picture
    int iRoleIcon;
    std::array<int, 7> iOpen;  // by weekday, Sunday first
    std::string_view szScene;
    int iTiLi;  // energy for a challenge
};

// A difficulty of a daily dungeon.
struct DailyPveGateDT {
    int iId;
    int iType;  // the DailyPveInfoDT
    std::string_view szLevelName1;
    std::string_view szLevelIcon1;
    int iLevelLimit1;
    std::string_view szZhanLi1;  // recommended power
    std::string_view szAward;
    std::array<int, 6> iMoster;
};

// What an idle player of a level earns a minute.
struct AFKConfigDT {
    int iId;
    int iLv;
    int iExp;
    int iMoney;
};

struct TurntableLotteryDT;  // EventTables.h

namespace tables {
inline const Table<DungeonChapterDT> m_DungeonChapterSC{"DungeonChapter"};
inline const Table<DungeonTollgateDT> m_DungeonTollgateSC{"DungeonTollgate"};
inline const Table<DungeonDialogDT> m_DungeonDialogSC{"DungeonDialog"};
inline const Table<DailyPveInfoDT> m_DailyPveInfoSC{"DailyPveInfo"};
inline const Table<DailyPveGateDT> m_DailyPveGateSC{"DailyPveGate"};
inline const AFKConfigSC m_AFKConfigSC{"AFKConfig"};
inline const Table<TurntableLotteryDT> m_AFKAwardSC{"AFKAward"};
}  // namespace tables
