#pragma once
#include "core/data/UserData.h"
#include "core/ui/ShopMutiType.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFramwork.h"
#include "guild/BuyTimesParam.h"
#include "pvp/CrossBattlePool.h"

// The base of the pages of both battles between servers. Their templates are made of the part `CrossBattle`.
class CrossBattlePage : public UIFramwork {
protected:
    // What they differ in.
    struct Mode {
        CrossBattlePool& pool;
        EM_SysOpenLevel system;
        EM_UserAttrType score;
        EM_BuyTimesType attempts;
        EM_ShopMutiType shop;
        std::string_view rankPage;
        int help;
        std::string_view timesUpdate;
    };
    virtual Mode f_Mode() const = 0;
    virtual std::string f_GetMatchError(int result) const;
    void f_Ask() override;  // for all that the page shows

    void f_CustomAwake() override;
    void f_RegEvent() override;
    void f_Show() override;

private:
    void buyTimes();
    void openShop();
    void openRank();
    void help();

    std::string whyNoMatch() const;
    void showWhyNoMatch();
    void match();
    void tellNext();
    void onMatched();
    void onRefused(int result);
    void showEnemy();
    void countDown();
    void endMatch();

    int tip_ = 0, timer_ = 0, secondsLeft_ = 0;
    double matchedSince_ = 0;
    bool isMatching_ = false;
};
