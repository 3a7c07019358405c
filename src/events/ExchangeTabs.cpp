#include "activities/ActivityTab.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UITexts.h"
#include "events/NewYearActivityPool.h"
#include "events/RedPacketExchangePool.h"
#include "framework/util/BaseTools.h"
#include "tables/GeneralTables.h"
#include "toolkit/Costs.h"

// The tabs of the festival where the player trades things in for others.
namespace {
constexpr int kLacking = 1497;

template <class Row>
class ExchangeTab : public SubPanelBase {
protected:
    ExchangeTab(UIView& parent, FestivalPool<Row>& pool, int notExchanged)
        : SubPanelBase(parent), pool_(pool), notExchanged_(notExchanged) {}
    struct Trade {
        std::string_view costs;
        ResourceCommonDT award;
    };
    void f_Show() override {
        f_SetText("Hint", f_GetHint());
        f_Fill("List", pool_.f_GetOpen(), &ExchangeTab::showOffer);
    }

    virtual std::string f_GetHint() const { return f_GetFestivalEnd(pool_.f_GetEnd()); }

private:
    virtual Trade f_GetTrade(const Row& row) const = 0;
    virtual std::string f_GetTimes(int times, int limit) const = 0;
    virtual void f_Exchange(int id, SocketCallbackDT callbacks) = 0;

    static Costs costsOf(const Trade& trade) {
        Costs costs;
        for (const auto& cost : GameTools::f_GetListCommonDT(trade.costs))
            costs.emplace_back(cost.mResourceType, cost.mResourceId, cost.mResourceNum);
        return costs;
    }
    void showOffer(UIPart& cell, const Offer<Row>& offer) {
        const auto trade = f_GetTrade(*offer.row);
        const int limit = pool_.f_GetLimit(*offer.row);
        const auto costs = costsOf(trade);
        std::vector<std::string> lacking;
        for (const auto& [thing, has, _] : costs)
            if (has < thing.mResourceNum)
                lacking.push_back(tr(kLacking, thing.mName, thing.mResourceNum - has));
        cell.f_SetResource("Icon", trade.award);
        cell.f_SetText("Times", f_GetTimes(offer.times, limit));
        f_SetCosts(cell, "Costs", costs);
        cell.f_SetActive("Btn", offer.times < limit);
        cell.f_SetWhyNot("Btn", fmt::format("{}", fmt::join(lacking, "\n")));
        cell.f_SetActive("NoBtn", offer.times >= limit);
        cell.f_RegClickEvent("Btn", &ExchangeTab::exchange, offer.row);
    }
    void exchange(RowRef<Row> row) {
        constexpr int kOver = 1474;
        if (!pool_.f_IsOpen(*row)) return Ui_Trip(tr(kOver));
        f_Exchange(row->iId, f_AnswerGains(Failed{tr(notExchanged_)}));
    }

    FestivalPool<Row>& pool_;
    const int notExchanged_;  // the text for who is refused
};

class RedPacketTab : public ExchangeTab<RedPacketExchangeDT> {
public:
    explicit RedPacketTab(UIView& parent) : ExchangeTab(parent, *DataPool::m_RedPacketExchangePool, 1478) {}

private:
    void f_Ask() override {
        constexpr int kNotLoaded = 1477;
        DataPool::m_RedPacketExchangePool->f_QueryInfo(f_Told(&RedPacketTab::f_Show, Failed{tr(kNotLoaded)}));
    }
    Trade f_GetTrade(const RedPacketExchangeDT& row) const override {
        return {row.szConsumeRes, {row.goods.iType, row.goods.iId, row.goods.iNum}};
    }
    std::string f_GetTimes(int times, int limit) const override {
        return fmt::format("Còn：{}/{}", limit - times, limit);
    }
    void f_Exchange(int id, SocketCallbackDT callbacks) override {
        DataPool::m_RedPacketExchangePool->f_Exchange(id, std::move(callbacks));
    }
};

class FestivalExchangeTab : public ExchangeTab<FestivalExchangeDT> {
public:
    explicit FestivalExchangeTab(UIView& parent) : ExchangeTab(parent, pool(), 1499) {}

private:
    static FestivalExchangePool& pool() { return DataPool::m_NewYearActivityPool->m_FestivalExchange; }
    void f_Ask() override { pool().f_FestivalExchangeInfo(f_Told(&FestivalExchangeTab::f_Show)); }
    std::string f_GetHint() const override {
        const auto open = pool().f_GetOpen();
        const int begin = open.empty() ? 0 : int{open.front()->row->iBeginTime};
        return fmt::format("Thời gian mở sự kiện: {} 0:00   {}", f_GetDate(BaseTools::f_Data2Int(begin)),
                           ExchangeTab::f_GetHint());
    }
    Trade f_GetTrade(const FestivalExchangeDT& row) const override {
        return {row.szResNeed, GameTools::f_GetListCommonDT(row.szResAward).at(0)};
    }
    std::string f_GetTimes(int times, int limit) const override {
        constexpr int kTimes = 1496;
        return tr(kTimes, times, limit);
    }
    void f_Exchange(int id, SocketCallbackDT callbacks) override {
        pool().f_GetFestivaExchange(id, std::move(callbacks));
    }
};

using enum EM_NewYearActType;
const ActivityTabOf<RedPacketTab> redPackets{{.type = RedPacketExchange,
                                              .name = EM_GameNameParamType::RedPacketExchangeName,
                                              .sprite = "Act_RedPacketExchange",
                                              .reddot = EM_ReddotMsgType::RedPacketExchange,
                                              .content = "ExchangeTab"}};
const ActivityTabOf<FestivalExchangeTab> exchange{{.type = FestivalExchange,
                                                   .name = EM_GameNameParamType::FestivalExchange,
                                                   .sprite = "Act_FestivalExchange",
                                                   .content = "ExchangeTab"}};
}  // namespace
