#pragma once
#include <array>
#include <string_view>

#include "tables/DialogLine.h"
#include "tables/Loaders.h"

// Rows of GameParamDT that more than one place reads. An EM_SysOpenLevel is another.
enum EM_GameParam {
    eParam_EnergyMinutes = 1,  // until there is one more
    eParam_VigorMinutes = 2,
    eParam_CrusadeTokenMinutes = 8,
    eParam_RoseGift = 45,
    eParam_RoseScores = 46,  // that open the chests
    eParam_RoseAwards = 47,  // in these
    eParam_ValentineDays = 49,
    eParam_FestivalSignDays = 50,
    eParam_FestivalLevel = 52,
    eParam_TrainingForSilver = 71,
    eParam_TrainingForSycee = 72,
    eParam_CardBattleWeekdays = 76,
    eParam_CardBattleApply = 77,
    eParam_CardBattleFight = 78,
    eParam_Turntable = 79,  // its prices, and whether it is closed
    eParam_TurntableLevel = 81,
    eParam_Offers = 90,       // which of them open by themselves
    eParam_Menu = 93,         // what the main menu shows
    eParam_OpeningDays = 94,  // the first days of a server, for which its events are given by day
    eParam_LegionBattleLevel = 97,
    eParam_ChaosBattleHours = 100,
    eParam_AFKHours = 107,    // after which it brings no more
    eParam_BattlePass = 116,  // pay coins for the pass, sycee for a point
};

// A global setting. What its four parameters mean depends on the id.
struct GameParamDT {
    int iId;
    int iParam1;
    int iParam2;
    int iParam3;
    int iParam4;
};

// Rows of GameNameParamDT. The last two are rows of GameParamDT, too: what these cards add.
namespace EM_GameNameParamType {
enum : int {
    MothCard25 = 1,
    MothCard50,
    RedPacketExchangeName,
    RedPacketTaskName,
    NewYearSellingName,
    ValentinesDayName,
    DogStepName,
    RecruitGiftName,
    SingleRechargeName,
    MutiRechargeName,
    TotalConstName,
    MammonSendGiftsNewName,
    NewYearSignName,
    FestivalExchange,
    MonthCard = 87,
    PerpetualCard,
};
}  // namespace EM_GameNameParamType

struct GameNameParamDT {
    int iId;
    std::string_view szParam1;
    std::string_view szParam2;
};

// Every text that the player reads.
struct TranslateLanguageDT {
    int iId;
    std::string_view szSign;
    std::string_view szChinese;      // for language 0, the default
    std::string_view szComplexFont;  // for language 1
};

struct ServerInforDT {
    int iId;
    std::string_view szName;
    std::string_view szChannel;
    std::string_view szIP;
    int iPort;
    int iServerId;  // what the records of players carry
    int iServState;
    std::string_view szLockChanel;    // "1;2", the channel types that don't see this server
    std::string_view szAutoOpenTime;  // yyyyMMddHHmm before which it isn't offered, or empty
};

struct VERManageDT {
    int iId;
    std::string_view szOpenIcon;
};

// The icons that an atlas file holds. The first row that fits an icon id counts.
struct PngAtlasDT {
    int iId;
    int iStartId;
    int iEndId;
    int iAbId;
    std::string_view szFileName;  // without "_png.bytes"
};

struct HelpDataDT {
    int iId;
    std::string_view szData;
    std::string_view szSpecial;
};

struct RandNameDT {
    int iId;
    std::string_view szName1;  // family name
    std::string_view szName2;
    std::string_view szNameM;  // a man's given name
    std::string_view szNameW;  // a woman's
};

// Where the player can get a resource.
struct GetWayDT {
    struct Way {
        std::string_view szGetWayGoPage;  // empty: no way
        int iParam;                       // handed to that page
        std::string_view szGetWayName;
        std::string_view szGetWayDesc;
    };

    int iId;  // of the resource
    int iResType;
    std::string_view szResName;
    std::array<Way, 5> aWay;
    std::string_view szRemarks;
};

struct AwardDT {
    int iId;
    int iType;
    std::string_view szWeight;
    std::string_view szAward;  // award text, its groups joined by "A"
};

// What the award centre says about an award of a type.
struct AwardCentreDT {
    int iId;  // award type
    std::string_view szTitle;
    std::string_view szDesc;  // 【x】 stands for the parameters of the entry
    std::string_view szNote;
};

struct BaseGoodsDT {
    int iId;
    std::string_view szName;
    int iIcon;
    int iImportant;
    std::string_view szReadme;
    int iPileQuantity;
    int iCanUse;             // 2 and 3: use button in the bag, 4: button that leads to szURL
    std::string_view szURL;  // also the caption of that button
    int iUI;
    int iEffect;  // an EM_GoodsEffect
    int iEffectData;
    int iPriority;  // sorts lists of goods
};

// A chest that only opens with a key.
struct GoodsLockDT {
    int iId;   // the chest, and
    int iKey;  // what it takes each time, both BaseGoodsDT
};

// When a timed event is open, and the button that leads to it.
struct EventTimeDT {
    int iId;
    std::string_view szSystemId;
    std::string_view szIcon;
    // 1 always; 2 by days since the server opened; 3 by dates; 4 by days since the account was made; 5 while
    // one of its level gifts is on offer
    int iType;
    int iOpenTime;
    int iEndTime;    // last day of type 4
    int iCloseTime;  // last day of types 2 and 3
    int iPosition;
    int iLevel;                    // role level needed
    std::string_view szNameConst;  // its page
    int iHold;
};

// A step of the newbie guidance.
struct GuidanceDT {
    int iId;
    int iTeam;
    std::string_view szBtnName;  // "page;widget" to press
    std::string_view szArrPos;   // "x,y", or "0" for no arrow
    int iArrSide;
    std::string_view szText;
    std::string_view szTextPos;
    int iParticle;
    int iSave;    // step saved as progress when this one is reached, 0: none
    int iDelay;   // seconds until the dialog
    int iDialog;  // group of GuidanceDialogDT, 0: none
};

struct GuidanceDialogDT {
    int iId;
    int iGroup;
    DialogLine line;
};

// A run of guidance steps, and what starts it.
struct GuidanceTeamDT {
    int iId;
    int iTrigger;     // 2: the role reaches a level
    int iCondition;   // that level
    int iGuidanceId;  // first step
    int iSave;
};

// Something that happens in the battle of a tollgate.
struct PlotDT {
    int iId;
    int iCheckpointId;
    int iTriggerType;
    std::string_view szTriggerParams;
    int iTriggerEffect;
    std::string_view szEffectParams;  // joined by "^"
};

namespace tables {
inline const Table<GameParamDT> m_GameParamSC{"GameParam"};
inline const Table<GameNameParamDT> m_GameNameParamSC{"GameNameParam"};
inline const Table<TranslateLanguageDT> m_TranslateLanguageSC{"TranslateLanguage", {.linesFrom = 2}};
inline const ServerInforSC m_ServerInforSC{"ServerInfo", {.name = "ServerInforDT", .isServerList = true}};
inline const Table<VERManageDT> m_VERManageSC{"VERManage"};
inline const Table<PngAtlasDT> m_PngAtlasSC{"PngAtlas", {.texts = {.badId = ""}}};
inline const Table<HelpDataDT> m_HelpDataSC{"HelpData"};
inline const Table<RandNameDT> m_RandNameSC{"RandName"};
inline const Table<GetWayDT> m_GetWaySC{"GetWay"};
inline const Table<AwardDT> m_AwardSC{"Award"};
inline const Table<AwardCentreDT> m_AwardCentreSC{"AwardCentre",
                                                  {.texts = {.empty = "chuỗi có bản ghi trống, "}}};
inline const Table<BaseGoodsDT> m_BaseGoodsSC{"BaseGoods", {.texts = {.badId = ""}}};
inline const Table<GoodsLockDT> m_GoodsLockSC{"GoodsLock"};
inline const Table<EventTimeDT> m_EventTimeSC{"EventTime"};
inline const Table<GuidanceDT> m_GuidanceSC{"Guidance"};
inline const Table<GuidanceDialogDT> m_GuidanceDialogSC{"GuidanceDialog"};
inline const Table<GuidanceTeamDT> m_GuidanceTeamSC{"GuidanceTeam"};
inline const Table<PlotDT> m_PlotSC{"Plot"};
}  // namespace tables
