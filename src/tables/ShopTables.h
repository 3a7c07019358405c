#pragma once
#include <array>
#include <string_view>

#include "tables/ResourceTriple.h"
#include "tables/Table.h"

// ---- Shops

// A gift pack of the goods shop.
struct ShopGiftDT {
    int iId;
    ResourceTriple goods;
    int iShowSite;
    int iTimes;  // purchase limit
    int iVipLimit;
    int iOldNum;  // former price
    int iNewNum;  // price in sycee
};

// A way to recruit heroes. The second costs apply without recruit tokens; "0" is none.
struct ShopLotteryDT {
    int iId;
    int iFreeCD;  // minutes
    std::string_view szOnceCost1;
    std::string_view szOnceCost2;
    std::string_view szTenCost1;
    std::string_view szTenCost2;
    int iPoolId;
    int iExtraPoolId;
};

struct ShopRandDT {
    int iId;
    int iType;
    int iIsSystemClock;  // refreshes at the fixed times below
    std::string_view szSystemClock;
    int iFreeTimes;
    int iFreeCD;  // seconds
    int iItem;    // refresh token
    int iItemNum;
    int iCoin;  // money that stands in for the token
    int iCoinNum;
    int iSite;
    int iMinLv;
    int iMaxLv;
    int iSetId;  // its goods in ShopRandGoodsDT
};

struct ShopRandGoodsDT {
    int iId;
    int iSetId;
    ResourceTriple goods;
    int iWeight;
    ResourceTriple cost;
    int iIsRecommend;
};

struct ShopResourceDT {
    int iId;
    int iType;
    int iTempId;
    std::string_view szName;
    int iNum;
    int iShowLv;
    int iShowSite;
    int iRefrsh;
    int iRefrshTime;
    std::string_view szDIscount;
    std::string_view szNewNum;         // price after 0, 1, 2 ... purchases
    std::string_view szVipLimitTimes;  // purchase limit at VIP level 0, 1, 2 ...
};

// Also what the guild's shop sells.
struct ReputationShopDT {
    int iId;
    int iStoreOpenLevel;
    int iStoreTabNo;  // what is sold out disappears from tab 3
    ResourceTriple goods;
    int iOpenType;
    int iOpenValue;
    int iShowPos;
    int iRefreshType;
    int iRefreshTime;
    int iCanBuyTimes;
    int iDiscount;
    std::array<ResourceTriple, 2> aToken;  // prices
};

// ---- VIP

struct VipGiftDT {
    int iId;  // VIP level
    std::string_view szAward;
};

// Row 1 holds the VIP experience that passes each level. The ids run on from there without gaps.
struct VipPrivilegeDT {
    int iId;                  // an EM_VipPrivilege
    std::string_view szDesc;  // 【x】 stands for the value
    int iSite;
    std::array<int, 16> iLv;  // the value at each VIP level
};

// ---- Recharge

// Pay coins, sold for real money.
struct PayCoinDT {
    int iId;
    std::string_view szPackageID;
    std::string_view szPrice;
    int iPoint;
    std::string_view szName;
    std::string_view szAndroid;
    std::string_view szIOS;
    int iShow;  // 1: on sale
};

// A recharge pack, bought with pay coins.
struct PccaccyDT {
    int iId;
    int iPccaccyNum;  // price
    std::string_view szPccaccyDesc;
    int iFirstPccaccyNum;    // for the first purchase
    int iPresentPccaccyNum;  // bonus
    float iRate;             // weight of the price in the recharge totals of a time window
    int iPayCount;           // what it adds to the sums of the recharge activities
    std::string_view szProductID_web;
    std::string_view szProductID_ios;
    std::string_view szProductID_android;
    std::string_view szPayShow;
};

// A stage, with the awards of its three claims.
struct FirstRechargeDT {
    int iId;
    int iCondition;
    std::string_view szAward;
    std::string_view szAward1;
    std::string_view szAward2;
};

// A paid gift of an event window.
struct LevelGiftDT {
    enum { ForLevel = 1, OfAnotherRow };

    int iId;
    int iType;  // for reaching a level, or with the offer of the row that the server chooses
    int iEventTime;
    int iParam1;  // the level
    std::string_view szParam2;
    int iParam3;
    int iPayNum;
    std::string_view szPayDesc;
    std::string_view szAward;
    int iPayCount;  // what it adds to the sums of the recharge activities
    int iHour;      // how long it is on offer
    int iMaxNum;
    std::string_view szProductID_web;
    std::string_view szProductID_ios;
    std::string_view szProductID_android;
    std::string_view szPayShow;
};

// An offer that returns its price three times, in sycee.
struct TripleMoneyDT {
    int iId;
    int iEventTime;
    int iPayNum;
    std::string_view szPayDesc;
    int iFirstPayNum;
    int iSecondPayNum;
    int iThirdPayNum;
    int iPayCount;  // what it adds to the sums of the recharge activities
    int iMaxNum;
    std::string_view szProductID_web;
    std::string_view szProductID_ios;
    std::string_view szProductID_android;
    std::string_view szPayShow;
};

// On sale for a day after the player reached its level.
struct RankGiftDT {
    int iId;
    int iOpenLevel;
    int iShowPos;
    ResourceTriple reward;
    int iBuyPrice;
    int iBuyTime;  // purchase limit
    int iDiscount;
    std::string_view szDescribe;
    std::string_view szTitile;
    std::string_view szGetWayGoPage;
    int iIcon;
};

// ---- Sales

struct EveryDayHotSaleDT {
    int iId;
    int iDayNum;
    int iConsumeType;  // money of the price
    int iConsumeNum;
    ResourceTriple goods;
    int iBuyMax;
    int iDiscount;
};

// Half-price goods of the seven-day carnival.
struct HalfDiscountDT {
    int iId;
    std::string_view szDesc;
    ResourceTriple goods;
    int iBuyNum;    // purchase limit
    int iCostNum;   // full price in sycee
    int iDiscount;  // tenths of it that are paid
};

// An award for everybody once the whole server has bought enough in the discount event.
struct DiscountAllServDT {
    int iId;
    ResourceTriple award;
    int iAllowGetNum;
    int iGetLimit;  // purchases needed
    std::string_view szDescript;
};

struct DiscountPropDT {
    int iId;
    std::string_view szBeginTime;  // yyyyMMdd
    std::string_view szEndTime;
    int iRankDownLimit;  // lowest player level
    int iRankUpLimit;    // highest
    int iRefreshTime;
    int iWeight;
    ResourceTriple goods;
    ResourceTriple cost;  // before the discount
    int iDiscountPer;
    int iDiscountPrice;
    int iPrivProc;
};

struct DiscountRechargeDT {
    int iId;
    int iLevel;
    int iReturn;  // sycee
    int iDiscountTime;
};

namespace tables {
inline const Table<ShopGiftDT> m_ShopGiftSC{"ShopGift"};
inline const Table<ShopLotteryDT> m_ShopLotterySC{"ShopLottery"};
inline const Table<ShopRandDT> m_ShopRandSC{"ShopRand"};
inline const Table<ShopRandGoodsDT> m_ShopRandGoodsSC{"ShopRandGoods"};
inline const Table<ShopResourceDT> m_ShopResourceSC{"ShopResource", {.texts = {.badId = ""}}};
inline const Table<ReputationShopDT> m_ReputationShopSC{"ReputationShop"};
inline const Table<VipGiftDT> m_VipGiftSC{"VipGift"};
inline const Table<VipPrivilegeDT> m_VipPrivilegeSC{"VipPrivilege"};
inline const Table<PayCoinDT> m_PayCoinSC{"PayCoin", {.texts = kShortTexts, .shownBy = 7}};
inline const Table<PccaccyDT> m_PaySC{"Pay", {.name = "PccaccyDT"}};
inline const Table<FirstRechargeDT> m_FirstRechargeSC{"FirstRecharge"};
inline const Table<LevelGiftDT> m_LevelGiftSC{"LevelGift", {.texts = kShortTexts}};
inline const Table<TripleMoneyDT> m_TripleMoneySC{"TripleMoney", {.texts = kShortTexts}};
inline const Table<RankGiftDT> m_RankGiftSC{"RankGift"};
inline const Table<EveryDayHotSaleDT> m_EveryDayHotSaleSC{"EveryDayHotSale",
                                                          {.texts = {.failed = "Lỗi chuỗi bản ghi, "}}};
inline const Table<HalfDiscountDT> m_HalfDiscountSC{"HalfDiscount"};
inline const Table<DiscountAllServDT> m_DiscountAllServSC{"DiscountAllServ"};
inline const Table<DiscountPropDT> m_DiscountPropSC{"DiscountProp"};
inline const Table<DiscountRechargeDT> m_DiscountRechargeSC{"DiscountRecharge"};
}  // namespace tables
