/*
 * Collects what the server gives the player. Awards of the award centre are records that come one
 * by one, and each calls ShowAward; SC_RandAward lists are kept by source in mDataDic. Other gains
 * run through f_Gain into m_GetLoginAward. For those the order is f_BeginDeed, the request, then
 * f_ShowGains or f_AnswerLost; the last two set expectedUntil_, which lets a late gain reach the
 * CelebrationPool.
 */
#include "core/data/AwardPool.h"

#include <limits>

#include "core/Messages.h"
#include "core/data/AwardTexts.h"
#include "core/data/CelebrationPool.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "core/net/AfterGame.h"
#include "core/net/SocketCommand.h"
#include "core/ui/CommonParams.h"
#include "core/ui/PageNames.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "engine/MainLoop.h"
#include "tables/GeneralTables.h"

namespace {
// Where the player finds a new thing.
struct Bag {
    EM_ResourceType type;
    Reddot reddot;
};
// A type without a row here still counts as a gain, but sets no reddot.
constexpr std::array kBags{
    Bag{EM_ResourceType::Good, EM_ReddotMsgType::GoodsBagNewGoods},
    Bag{EM_ResourceType::AwakenEquip, EM_ReddotMsgType::AwakenBagNewGoods},
    Bag{EM_ResourceType::Card, EM_ReddotMsgType::CardBagNewGoods},
    Bag{EM_ResourceType::CardFragment, EM_ReddotMsgType::CardFragmentBagNewGoods},
    Bag{EM_ResourceType::Equip, EM_ReddotMsgType::EquipBagNewGoods},
    Bag{EM_ResourceType::EquipFragment, EM_ReddotMsgType::EquipFragmentBagNewGoods},
    Bag{EM_ResourceType::Treasure, EM_ReddotMsgType::TreasureBagNewGoods},
    Bag{EM_ResourceType::TreasureFragment, EM_ReddotMsgType::TreasureFragmentBagNewGoods},
};

// Only the two treasure types depend on a level; the others are open from the start.
bool isOpen(EM_ResourceType type) {
    const bool isTreasure = type == EM_ResourceType::Treasure || type == EM_ResourceType::TreasureFragment;
    return !isTreasure || f_GetIsOpensystem(EM_SysOpenLevel::OpenTreasureLevel);
}
}  // namespace

RowRef<AwardCentreDT> AwardPoolDT::m_AwardCenterDT() const {
    return tables::m_AwardCentreSC.f_GetSC(m_CenterAwardType);
}

AwardPool::AwardPool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_AwardCenter, this, [this](const AwardPoolDT& award) {
        // An award told again is still there, so forget() must spare it. A known id isn't saved
        // twice, but ShowAward runs either way.
        untold_.erase(award.iId);
        if (!f_GetForId(award.iId)) f_Save(award);
        ShowAward();
    });
    // What it knew before a connection was lost may have been taken then: the server doesn't tell of that any
    // more.
    const auto forget = [this] {
        // Whatever is left wasn't told again. With 7, 8 and 9 known before and only 7 and 9
        // repeated, 8 is deleted.
        for (const auto id : std::exchange(untold_, {})) f_Delete(id);
    };
    const auto askAgain = [=, this](const Value&) {
        // With no records nothing can be out of date, so no request is needed.
        if (!f_Count()) return;
        for (const auto* award : f_GetAll()) untold_.insert(award->iId);
        // Passing ShowAward back in keeps the present listener, as f_AwardCenter would otherwise
        // replace it.
        f_AwardCenter(ShowAward);
        f_AfterGame({{this, forget}, nullptr});
    };
    uiMessages().f_AddListener(UIMessageDef::UI_STARTGAME, {this, askAgain});
    server.f_AddListener(SC_AwardCenterRemove, this, [this](i64 iId) { f_Delete(iId); });
    server.f_AddListener(SC_AwardCenterRcvAll, this, &AwardPool::f_OneKeyAward);
    server.f_AddListener(SC_RandAward, this, [this](int source, std::span<const ResourceAwardMsg> awards) {
        // A message replaces the list of its source. Sweeps bring one for each fight, so each
        // would overwrite the one before.
        if (source != eAward_Sweep) mDataDic[source].assign(awards.begin(), awards.end());
    });
}

void AwardPool::f_AwardCenter(Callback<> changed) {
    ShowAward = std::move(changed);
    GameSocket::GetInstance().f_SendBuf(CS_AwardCenter, CreateSocketBuf(std::uint8_t{1}));
}

void AwardPool::f_Get(std::int64_t id, SocketCallbackDT callbacks) {
    f_Request(CS_AwardCenterRecv, CreateSocketBuf(id), std::move(callbacks));
}

void AwardPool::f_OneKeyRewardGet(SocketCallbackDT callbacks) {
    f_Request(CS_AwardCenterRecvAll, {}, std::move(callbacks));
}

void AwardPool::f_ExchangeCode(std::string_view code, SocketCallbackDT callbacks) {
    // Without this, a code that brings nothing would leave the awards of the previous code to be
    // read.
    f_Forget(eAward_Cdkey);
    f_Request(CS_CdkeyAward, CreateSocketBuf(Text<65>(code)), std::move(callbacks));
}

// The awards themselves are the answer to CS_AwardCenterRecvAll, so the request is finished here
// by hand. An empty list opens no gain page, but the records are still cleared and ShowAward still
// runs.
void AwardPool::f_OneKeyAward(std::span<const ResourceAwardMsg> awards) {
    if (!awards.empty()) f_OpenPage(GainAwardParam{AwardList(awards.begin(), awards.end())});
    f_ClosePage(UIPageName::Award);
    f_Clear();
    ShowAward();
    GameSocket::GetInstance().f_Finish(CS_AwardCenterRecvAll);
}

void AwardPool::f_BeginDeed() {
    m_GetLoginAward.clear();
    // What a lost one has brought comes with the next login.
    if (GameSocket::GetInstance().f_GetSocketStatic() == EM_SocketStatic::OnLine) expectedUntil_ = 0;
    DataPool::m_UserData->m_Gain = {};
}

// False starts a wait: asked at second 100, a first gain before 105 is still celebrated by
// f_CelebrateLate.
bool AwardPool::f_ShowGains(Callback<> takeNext) {
    constexpr double kLatest = 5;  // seconds
    if (m_GetLoginAward.empty()) {
        expectedUntil_ = MainLoop::instance().realTime() + kLatest;
        return false;
    }
    f_OpenPage(GainAwardParam{m_GetLoginAward, std::move(takeNext)});
    return true;
}

// Gains that are already here are queued at once. Infinity keeps the wait open across the next
// login, since f_BeginDeed resets it only while online.
void AwardPool::f_AnswerLost() {
    f_Celebrate();
    expectedUntil_ = std::numeric_limits<double>::infinity();
}

void AwardPool::f_Celebrate() {
    // The exchange empties the list, so no later call can show the same gains again.
    if (auto gains = std::exchange(m_GetLoginAward, {}); !gains.empty())
        DataPool::m_CelebrationPool->f_Add(GainAwardParam{std::move(gains)});
}

// All that comes at once is told together.
void AwardPool::f_CelebrateLate() {
    constexpr double kTogether = 0.3;
    auto& loop = MainLoop::instance();
    // The exchange closes the wait, so only the first late gain sets the timer. One at second 103
    // is shown at 103.3, together with those merged in between.
    if (loop.realTime() < std::exchange(expectedUntil_, 0))
        loop.once("what has come late", kTogether, {this, &AwardPool::f_Celebrate});
}

void AwardPool::f_Gain(EM_ResourceType type, int tempId, int num) {
    f_MergeAward(DataPool::m_AwardPool->m_GetLoginAward, {type, tempId, num});
    DataPool::m_AwardPool->f_CelebrateLate();
    const auto bag = std::ranges::find(kBags, type, &Bag::type);
    if (bag != kBags.end() && isOpen(type)) DataPool::m_ReddotMessagePool->f_MsgAdd(bag->reddot);
}

const PoolOf awardPool(DataPool::m_AwardPool);
