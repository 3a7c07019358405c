/*
 * Collects news of heroes gained and of turntable wins from the chat connection and turns it into
 * text, one piece at a time. The listener appends to news_ and f_TakeNext takes from its front, so
 * the news is read in the order in which it came.
 */
#include "social/BroadcastPool.h"

#include "core/data/PoolOf.h"
#include "core/data/ResourceCommonDT.h"
#include "core/net/ChatSocket.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "events/TurntablePool.h"
#include "heroes/CardFragmentPool.h"
#include "heroes/ShopLotteryPool.h"
#include "items/BaseGoodsPool.h"

namespace {
constexpr int kHeroGained = 9, kTurntableWon = 2231;

// How somebody got a hero, by what he asked for.
std::string describeWay(int request) {
    constexpr int kFromGoods = 10, kRecruited = 11, kFromFragments = 12;
    // Other requests give an empty text, and the sentence then names no way.
    return request == CS_UseItem          ? tr(kFromGoods)
           : request == CS_ShopLotteryBuy ? tr(kRecruited)
           : request == CS_CardSynthesis  ? tr(kFromFragments)
                                          : "";
}

std::string describe(const BroadcastCardPoolDT& news) {
    const std::string name = news.szName;
    // Here cardTempId goes into the text as a plain number, and no hero is looked up.
    if (news.opType == CS_TurntableLottery) return tr(kTurntableWon, name, int{news.cardTempId});
    const ResourceCommonDT hero(EM_ResourceType::Card, news.cardTempId, 1);
    return tr(kHeroGained, name, describeWay(news.opType), f_GetImportantColorName(hero.mImportant),
              f_GetImporentForName(hero.mImportant, hero.mName));
}
}  // namespace

BroadcastPool::BroadcastPool() {
    ChatSocket::GetInstance().f_AddListener(RC_OrangeCard, this, [this](const BroadcastCardPoolDT& news) {
        constexpr std::size_t kMost = 10;
        // The eleventh piece pushes out the oldest.
        if (news_.size() == kMost) news_.pop_front();
        news_.push_back(news);
    });
}

std::string BroadcastPool::f_TakeNext() {
    if (news_.empty()) return {};
    // A copy, since pop_front destroys the element.
    const auto next = news_.front();
    news_.pop_front();
    return describe(next);
}

const PoolOf broadcastPool(DataPool::m_BroadcastPool);
