/*
 * Asks the server what became of payments before the player is told. A success from the publisher
 * starts a routine of its own, while other results join payResultQueue, which a single routine
 * works off from the front. Both ask about orders through confirm and share two things: orders_
 * holds whether an order is confirmed, and asking_ keeps a second question back while one is out.
 * f_Clear starts afresh with a new player_, the owner given to the routines.
 */
#include "boot/PayCheck.h"

#include <limits>
#include <memory>

#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/net/GameSocket.h"
#include "core/net/SocketCommand.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "engine/MainLoop.h"
#include "framework/ui/zqUIManage.h"
#include "framework/util/MessageBox.h"
#include "shop/PccaccyMaskParam.h"
#include "shop/RechargePool.h"
#include "tables/ShopTables.h"

namespace {
constexpr int kPaidText = 2276;
constexpr std::string_view kNobodyKnows =
    "Chưa rõ đơn mua đã xong chưa. Hãy xem số Kim Phiếu trước khi mua lại.";
constexpr std::string_view kWaits = "Đã nhận đơn mua. Kim Phiếu sẽ đến khi đơn được xử lý.";
constexpr double kPatience = 15;  // for one answer
constexpr double kForEver = std::numeric_limits<double>::infinity();
constexpr float kMostUnderMask = 30;  // the check goes on without it

// Seconds from one question about an order to the next.
const std::vector<double> kPaid(12, 5);
// Three pauses allow four questions, and the twelve of kPaid allow thirteen. Its round brackets
// matter: in braces it would hold just 12 and 5.
const std::vector<double> kUnsettled{3, 5, 15};

double now() { return MainLoop::instance().realTime(); }

Routine::Wait pause(double duration) {
    // The end is fixed when the pause is made, not when it is first polled. With kForEver it is
    // infinite, so the test never comes true.
    return [end = now() + duration] { return now() >= end; };
}

bool isOpen(std::string_view page) { return zqUIManage::GetInstance().f_CheckUIIsOpen(page); }

// What became of a purchase without a publisher.
std::string outcomeOf(int result, bool isStillWaiting) {
    if (result == OR_Error_Disconnect) return std::string(kNobodyKnows);
    if (result != OR_Succeed) return f_GetError(result);
    return isStillWaiting ? std::string(kWaits) : tr(kPaidText);
}

void closeMask() {
    if (isOpen(PccaccyMaskParam::page)) f_ClosePage(PccaccyMaskParam::page);
}

// The answer to one question. One that comes too late has nobody to reach.
class Answer {
public:
    SocketCallbackDT callbacks() const {
        return {Callback<>([result = result_] { *result = OR_Succeed; }),
                Callback<int>([result = result_](int code) { *result = code; })};
    }
    Routine::Wait come(double patience = kPatience) const {
        // This tests whether the optional holds an answer, not the number in it, so a code of 0
        // counts too.
        return [result = result_, late = pause(patience)] { return *result || late(); };
    }
    int result() const { return result_->value_or(OR_Error_Default); }

private:
    // Shared with the callbacks, so a late answer still has a place to write to. While it is
    // empty, result gives OR_Error_Default.
    std::shared_ptr<std::optional<int>> result_ = std::make_shared<std::optional<int>>();
};
}  // namespace

PayCheck::PayCheck() {
    gameMessages().f_AddListener(MessageDef::SDK_PAY_RESULT,
                                 {this, [this](const Value& data) {
                                      if (const auto* pay = data.get<PayResultDT>()) f_OnSDKPayResult(*pay);
                                  }});
}

void PayCheck::f_Clear() {
    // The owner of the routines goes first, since workOffQueue holds a reference into the queue
    // that is cleared next. A routine left in the middle of a question can't set asking_ back, so
    // that happens here.
    player_.emplace();
    payResultQueue.clear();
    orders_.clear();
    asking_ = false;
    closeMask();
}

void PayCheck::f_OnSDKPayResult(const PayResultDT& pay) {
    auto& loop = MainLoop::instance();
    if (pay.result == EM_PayResult::Success) {
        // An order already in the map gets no second check, whether the first still runs or has
        // confirmed it. After a check in vain confirm erases it, and it counts as new again.
        const bool isNew = orders_.emplace(pay.orderId, false).second;
        if (isNew) loop.start("the check of a payment", checkPaid(pay), &*player_);
        return;
    }
    if (pay.result == EM_PayResult::Whitelist && !payResultQueue.empty())
        return Ui_Trip("Đơn mua trước đang được xử lý, hãy đợi một chút");
    payResultQueue.push_back(pay);
    // An entry stays in the queue until its turn is over, so a size of 1 means that no routine is
    // at work yet. With more, the running one gets to it.
    if (payResultQueue.size() == 1) loop.start("the check of old payments", workOffQueue(), &*player_);
}

Routine PayCheck::checkPaid(PayResultDT pay) {
    bool isConfirmed = false;
    co_yield confirm(pay.orderId, kPaid, isConfirmed);
    const auto bought = tables::m_PaySC.f_GetSC(pay.payTemplateId);
    f_OpenPage(TopPopupMenuParams{
        .mTitle = "Mua Kim Phiếu",
        .mContent = isConfirmed
                        ? fmt::format("Mua thành công {}", bought ? f_GetPayName(*bought) : "Kim Phiếu")
                        : RechargePool::f_GetUnconfirmed(pay.orderId),
        .mBtn1Label = "Xác nhận"});
    uiMessages().f_Broadcast(UIMessageDef::UI_PAY_UPDATE_VIEW);
}

Routine PayCheck::workOffQueue() {
    for (; !payResultQueue.empty(); payResultQueue.pop_front()) {
        const auto& pay = payResultQueue.front();
        f_OpenPage(PccaccyMaskParam{"Xác nhận lệnh", kMostUnderMask});
        if (pay.result == EM_PayResult::Whitelist) {
            // This one pays. Who gave it up while it waits for a connection would pay again.
            const Answer answer;
            const auto& open = DataPool::m_RechargePool->UnsettledPayList();
            const auto before = open.size();
            DataPool::m_RechargePool->RechargeWhitelist(pay.payTemplateId, answer.callbacks());
            co_yield answer.come(kForEver);
            // If the list grew during the wait, say from 2 to 3, a successful order was taken but
            // isn't settled yet, and the player reads kWaits.
            Ui_Trip(outcomeOf(answer.result(), open.size() > before));
        } else {
            bool isConfirmed = false;
            co_yield confirm(pay.orderId, kUnsettled, isConfirmed);
            DataPool::m_RechargePool->f_ProcessUnsettledPay(isConfirmed, pay);
        }
        closeMask();
        uiMessages().f_Broadcast(UIMessageDef::UI_PAY_UPDATE_VIEW);
    }
}

// Asks about an order, and after each pause again. An answer doesn't say which order it is for, so there is
// only one question at a time.
Routine PayCheck::confirm(std::string orderId, const std::vector<double>& pauses, bool& isConfirmed) {
    for (auto next = pauses.begin();; ++next) {
        co_yield Routine::Wait([this] {
            return !asking_ && GameSocket::GetInstance().f_GetSocketStatic() == EM_SocketStatic::OnLine;
        });
        // Another routine may have confirmed the order during the wait, and then no question is
        // needed. An order that isn't in the map yet is added by [] as false.
        if (!orders_[orderId]) {
            const Answer answer;
            DataPool::m_RechargePool->RechargeSDK(orderId, answer.callbacks());
            asking_ = true;
            co_yield answer.come();
            asking_ = false;
            orders_[orderId] = answer.result() == OR_Succeed;
        }
        isConfirmed = orders_[orderId];
        if (isConfirmed) co_return;
        if (next == pauses.end()) break;
        co_yield pause(*next);
    }
    MessageBox::ASSERT("Mã số nạp tiền không tồn tại trên server,orderId:{}  len:{}", orderId,
                       orderId.size());
    orders_.erase(orderId);  // it may be told again
}
