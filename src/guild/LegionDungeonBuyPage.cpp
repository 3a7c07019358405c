/*
 * Sells further attempts for three modes through one dialog. attemptsOf turns the pool that
 * belongs to the page's parameter into an Attempts, which holds the texts, the counts and the two
 * calls that the page needs, so the page itself knows nothing of the modes. It is built anew at
 * each use, so that the counts are the pool's present ones. f_RegEvent turns away a player who
 * can't buy even one, f_Show limits and prices the number entered, and buy sends it and closes the
 * page on either answer.
 */
#include <functional>
#include <limits>

#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "guild/BuyTimesParam.h"
#include "guild/LegionDungeonPool.h"
#include "pvp/ChaosBattlePool.h"
#include "pvp/CrossServerBattlePool.h"
#include "toolkit/EnoughMoney.h"

namespace {
// What a mode says of its attempts.
struct Attempts {
    std::string_view title;
    std::string_view failed;
    int left;
    int forSale;
    // The price of that many attempts together, not of the last one: mostOf compares it with all
    // the sycee that the player has.
    std::function<int(int times)> cost;
    std::function<void(int times, SocketCallbackDT callbacks)> buy;
};

Attempts attemptsOf(CrossBattlePool& pool, std::string_view title, std::string_view failed) {
    // The lambdas refer to the pool itself, so the pool must outlive what is returned here.
    return {title,
            failed,
            pool.m_Info().iLeftTimes,
            pool.f_GetTimesForSale(),
            [&](int times) { return pool.f_GetBuyCost(times); },
            [&](int times, SocketCallbackDT callbacks) { pool.f_BuyTimes(times, std::move(callbacks)); }};
}

Attempts attemptsOf(EM_BuyTimesType type) {
    switch (type) {
        case EM_BuyTimesType::CrossServerBattle:
            return attemptsOf(*DataPool::m_CrossServerBattlePool, "Mua lượt Đỉnh Phong",
                              "Mua lượt Đỉnh Phong thất bại");
        case EM_BuyTimesType::ChaosBattle:
            return attemptsOf(*DataPool::m_ChaosBattlePool, "Mua lượt Thí Luyện Liên Server",
                              "Mua lượt Thí Luyện Liên Server thất bại");
        // Each type without a case of its own ends up here and sells attempts for the guild's
        // dungeon, so a new mode needs its own case above.
        default: {
            auto& pool = *DataPool::m_LegionDungeonPool;
            return {"Mua lượt PB Quân Đoàn",
                    "Mua lượt PB Quân Đoàn thất bại",
                    pool.m_iDungeonLeftTimes(),
                    pool.m_iDungeonBuyLeftTimes(),
                    [&](int times) { return pool.f_GetBuyCost(times); },
                    [&](int times, SocketCallbackDT callbacks) {
                        pool.f_BuyDungeonTimes(times, std::move(callbacks));
                    }};
        }
    }
}

// Sells more attempts, each of which costs more than the one before.
class LegionDungeonBuyPage : public PageWith<BuyTimesParam> {
    void f_CustomAwake() override {
        f_RegClickEvent("SureBtn", &LegionDungeonBuyPage::buy);
        f_RegInputEvent("BuyTimes", InputEvent::Change, &LegionDungeonBuyPage::f_Show);
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
        f_ShowOn(MessageDef::TheNextDay, gameMessages());  // the first ones cost less
    }
    void f_RegEvent() override {
        f_Set("BuyTimes", "value", 1);
        const auto attempts = attemptsOf(f_Param().type);
        if (attempts.forSale < 1) {
            f_Close();
            Ui_Trip("Đã hết lượt mua");
        } else if (!f_IsEnoughMoney(eUserAttr_Sycee, attempts.cost(1), true)) {
            f_Close();
        }
    }
    void f_Show() override {
        const auto attempts = attemptsOf(f_Param().type);
        f_SetText("TitleLabel", attempts.title);
        f_SetText("DungeonLeftTimesLabel", fmt::format("Đang có：[text]{}", attempts.left));
        f_SetText("BuyLeftTimesLabel", fmt::format("Tối đa：[text]{}", attempts.forSale));
        f_Set("BuyTimes", "maximum", mostOf(attempts));
        f_SetText("SyceeCostLabel", attempts.cost(times()));
    }
    static int mostOf(const Attempts& attempts) {
        // The pool of the guild's dungeon sends the number as a single byte, so 300 for sale are
        // offered as 255.
        const int most = std::min<int>(attempts.forSale, std::numeric_limits<std::uint8_t>::max());
        // Counts up while one more can still be paid. If one, two and three attempts cost 50, 110
        // and 180 together, 120 sycee give 2. The result is at least 1, even when the player can't
        // pay for that.
        int times = 1;
        while (times < most && attempts.cost(times + 1) <= f_GetMoneyNum(eUserAttr_Sycee)) ++times;
        return times;
    }
    int times() const { return static_cast<int>(f_GetObject("BuyTimes")->number("value")); }

    void buy() {
        attemptsOf(f_Param().type)
            .buy(times(), f_Answer(&LegionDungeonBuyPage::bought, &LegionDungeonBuyPage::refused));
    }
    void bought() {
        f_Close();
        Ui_Trip("Mua thành công");
    }
    void refused(int result) {
        f_Close();
        Ui_Trip(f_GetFailure(result, attemptsOf(f_Param().type).failed));
    }
};

const PageOf<LegionDungeonBuyPage> page(BuyTimesParam::page);
}  // namespace
