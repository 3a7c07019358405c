/*
 * Keeps the state of the rebel challenge and talks to two servers about it. The game socket brings
 * the player's own figures, new discoveries and fight results; the chat socket brings the rebel
 * list and both rankings. The listeners set up in the constructor store what arrives, and the
 * pages read it from there. Awards taken since the last figures are remembered in taken_, and the
 * end of the player's own rebel in ownUntil_, so that the red dots can be worked out without a
 * request.
 */
#include "challenge/RebelArmyPool.h"

#include "core/data/ReddotMessagePool.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/net/ChatSocket.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "framework/util/BaseTools.h"
#include "tables/ChallengeTables.h"
#include "tables/HeroTables.h"

namespace {
constexpr std::uint8_t kAsk = 1;

// The awards of a level band are numbered from 0, ten to a word. A word is read as ten digits from the left.
int flagOf(const std::array<i32, 6>& flags, std::size_t award) {
    int word = flags.at(award / 10);
    for (auto digit = award % 10; digit < 9; ++digit) word /= 10;
    return word % 10;
}
}  // namespace

bool RebelPoolDT::f_IsThere() const {
    return hpPercent > 0 && GameSocket::GetInstance().f_GetServerTime() < m_EndTime;
}

// An army has six times the health of its table row. Without a row for this colour and level the
// result is 0.
std::int64_t RebelPoolDT::f_GetMostHp() const {
    constexpr int kArmy = 6;
    const auto one = m_RebelArmy();
    return one ? kArmy * one->lHp : 0;
}

// The leader is the fifth id in the row's list. A missing row or a shorter list gives 0.
int f_GetRebelLeader(int deployId) {
    constexpr std::size_t kLeader = 4;
    const auto deploy = tables::m_RebelArmyDeploySC.f_GetSC(deployId);
    const auto heroes = BaseTools::f_String2ArrayInt(deploy ? deploy->szMonsterId : "");
    return heroes.size() > kLeader ? heroes[kLeader] : 0;
}

std::string f_GetRebelName(int deployId, int quality) {
    constexpr int kCommon = 963;
    const auto hero = tables::m_CardSC.f_GetSC(f_GetRebelLeader(deployId));
    // Qualities 2, 3 and 4 take the texts 963, 964 and 965; others get no word before the name.
    const auto strength = quality >= 2 && quality <= 4 ? tr(kCommon + quality - 2) : "";
    return f_GetImporentForName(quality, strength + std::string(hero ? hero->szName : ""));
}

int f_GetCrusadeCost(bool isAllOut, int time) {
    const int hour = BaseTools::time_t2DateTime(time).hour;
    // An all-out attack takes 2 tokens, but only 1 from 12:00 to 13:59. A common one takes 1 at
    // any hour.
    return isAllOut && hour != 12 && hour != 13 ? 2 : 1;
}

RebelArmyPool::RebelArmyPool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_CrusadeRebelInit, this, [this](const CrusadeRebelInitMsg& init) {
        tRebelInit = init;
        // The new flags replace what was noted here, so from now on the server's word counts
        // alone.
        taken_.clear();
    });
    server.f_AddListener(SC_CrusadeRebelTrigger, this, [this](const RebelPoolDT& rebel) {
        tRebelInfo = rebel;
        // Lets the red dot appear at once, without waiting for the next list.
        ownUntil_ = rebel.m_EndTime;
    });
    server.f_AddListener(SC_CrusadeRebelRet, this,
                         [this](const CrusadeRebelRetMsg& result) { mRebelArmyFinish = result; });

    DataPool::m_ReddotMessagePool->f_Follow(this, &RebelArmyPool::f_CheckExploitAward);
    DataPool::m_ReddotMessagePool->f_Follow(this, &RebelArmyPool::f_CheckRebel);
    auto& relation = ChatSocket::GetInstance();
    relation.f_AddListener(RC_CrusadeRebelList, this, &RebelArmyPool::saveList);
    relation.f_AddListener(SC_CrusadeRebelDmgRank, this, [this](const CrusadeRebelRankMsg& best) {
        // Stored before f_Finish ends the waiting request, so that whoever is called back finds
        // the new ranking.
        m_BestByDamage = best;
        GameSocket::GetInstance().f_Finish(CS_CrusadeRebelDmgRank);
    });
    relation.f_AddListener(SC_CrusadeRebelExploitRank, this, [this](const CrusadeRebelRankMsg& best) {
        m_BestByExploit = best;
        GameSocket::GetInstance().f_Finish(CS_CrusadeRebelExploitRank);
    });
}

const RebelPoolDT* RebelArmyPool::m_UserFindRebelarmy() {
    return f_GetForId(DataPool::m_UserData->m_iUserId);
}

// Leaves out rebels whose time is up and returns at most three. The pointers lead into the pool,
// so they must not be kept beyond the next list.
std::vector<const RebelPoolDT*> RebelArmyPool::f_GetVisible() {
    constexpr std::size_t kRoom = 3;
    std::vector<const RebelPoolDT*> rebels;
    for (const auto* rebel : f_GetAll())
        if (GameSocket::GetInstance().f_GetServerTime() < rebel->m_EndTime) rebels.push_back(rebel);
    std::ranges::stable_sort(rebels, {}, [](const RebelPoolDT* rebel) {
        // False sorts before true: the player's own rebel comes first even when beaten, then
        // others who still stand, then others who are beaten.
        return std::pair(rebel->iId != DataPool::m_UserData->m_iUserId, rebel->hpPercent <= 0);
    });
    // The minimum matters, because resize would fill up a shorter list with null pointers.
    rebels.resize(std::min(rebels.size(), kRoom));
    return rebels;
}

std::vector<ExploitAward> RebelArmyPool::f_GetExploitAward() const {
    const auto bands = tables::m_ExploitLvSC.f_GetAll();
    if (bands.empty()) return {};
    const int level = DataPool::m_UserData->f_GetProperty(eUserAttr_Level);
    // Takes the first band that reaches the level. With bands up to 30 and 50, level 40 gets the
    // second, and so does level 60, as the last band serves all levels above it.
    const auto band = std::ranges::find_if(bands, [=](const auto& band) { return band.iLv >= level; });
    const int bandId = (band == bands.end() ? bands.back() : *band).iId;

    std::vector<ExploitAward> awards;
    for (const auto& award : tables::m_ExploitAwardSC.f_GetAll()) {
        if (award.iLvId != bandId) continue;
        using enum EM_AwardGetState;
        const int index = static_cast<int>(awards.size()) + 1;
        // Only awards of this band are counted. The third has index 3 for the server and for
        // taken_, but position 2 among the flags. What was taken since the last figures counts as
        // flag 1.
        const int flag = taken_.contains(index) ? 1 : flagOf(tRebelInit.uAwardFlag, awards.size());
        const bool canTake = flag == 0 && tRebelInit.uExploit >= award.iRequirement;
        // A flag other than 0 or 1 leaves the award locked, however much exploit there is.
        awards.push_back({&award, flag == 1 ? AlreadyGet : canTake ? CanGet : Lock, index});
    }
    return awards;
}

void RebelArmyPool::f_CheckExploitAward() const {
    const auto waiting =
        std::ranges::count(f_GetExploitAward(), EM_AwardGetState::CanGet, &ExploitAward::iState);
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::RebelArmyAward, static_cast<int>(waiting));
}

void RebelArmyPool::f_CheckRebel() const {
    // Compares with the stored end time, so the dot goes out when the time is up even if no new
    // list comes.
    const bool isThere = GameSocket::GetInstance().f_GetServerTime() < ownUntil_;
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::RebelArmy,
                                            isThere && f_GetIsOpensystem(EM_SysOpenLevel::RebelArmyLevel));
}

void RebelArmyPool::f_CrusadeRebelInit() {
    GameSocket::GetInstance().f_SendBuf(CS_CrusadeRebelInit, CreateSocketBuf(kAsk));
}

// One answer is for all who have asked meanwhile. It may get lost, though, as with the connection.
void RebelArmyPool::f_CrusadeRebelList(Callback<> told) {
    constexpr int kPatience = 8;
    const i32 now = GameSocket::GetInstance().f_GetServerTime();
    const int login = ChatSocket::GetInstance().f_GetLogins();
    listTold_.push_back(std::move(told));
    // The new callback is already in the list, so a size above 1 means that somebody was waiting
    // before. After a request at second 100, one at 105 just waits, while one at 108 or in a new
    // login sends again.
    if (listTold_.size() > 1 && now - listAsked_ < kPatience && login == listLogin_) return;
    listAsked_ = now;
    listLogin_ = login;
    ChatSocket::GetInstance().f_SendBuf(CR_CrusadeRebelList, CreateSocketBuf(kAsk));
}

void RebelArmyPool::saveList(std::span<const RebelPoolDT> rebels) {
    // Walks over a copy, since f_Delete changes the list that f_GetAll gives.
    for (const auto* known : List(f_GetAll()))
        if (std::ranges::find(rebels, known->iId, &RebelPoolDT::iId) == rebels.end()) f_Delete(known->iId);
    for (const auto& rebel : rebels) f_Save(rebel);
    const auto* own = m_UserFindRebelarmy();
    // A beaten or missing rebel of his own sets the time to 0, which puts out the red dot.
    ownUntil_ = own && own->hpPercent > 0 ? own->m_EndTime : i32{};
    // The list is emptied before the calls, so a callback that asks again starts a new round
    // instead of changing the list being walked.
    for (const auto& told : std::exchange(listTold_, {}))
        guarded("who asked for the rebels", [&] { told(); });
}

void RebelArmyPool::CR_CrusadeRebel(std::int64_t discovererId, bool isAllOut, SocketCallbackDT callbacks) {
    // Cleared first, so that the last fight's result cannot pass for this one's while the answer
    // is due.
    mRebelArmyFinish.reset();
    RuntimeValues::m_CurBattleConfig.f_UpdateInfo(eFight_CrusadeRebel);
    ChatSocket::GetInstance().f_Request(
        ::CR_CrusadeRebel,
        CreateSocketBuf(DataPool::m_UserData->m_iUserId, discovererId, std::uint8_t{isAllOut}),
        std::move(callbacks), GameSocket::GetInstance());
}

void RebelArmyPool::f_CrusadeRebelShare(SocketCallbackDT callbacks) {
    f_Request(CS_CrusadeRebelShare, CreateSocketBuf(0), std::move(callbacks));
}

void RebelArmyPool::f_CrusadeRebelExploitAward(int index, SocketCallbackDT callbacks) {
    // The awards are noted before sending, and f_After gets this fixed set to add to taken_. With
    // index 0 the set also holds 0, which matches nothing because awards count from 1.
    std::set<int> taken{index};
    for (const auto& award : f_GetExploitAward())
        if (!index && award.iState == EM_AwardGetState::CanGet) taken.insert(award.iIndex);
    f_Request(CS_CrusadeRebelExploitAward, CreateSocketBuf(static_cast<std::uint8_t>(index)),
              callbacks.f_After({this, [=, this] { taken_.insert(taken.begin(), taken.end()); }}));
}

// Both are told by the other server.
void RebelArmyPool::f_CrusadeRebelDPSRank(SocketCallbackDT callbacks) {
    // Keeps the request open until the ranking itself arrives at the chat socket, where the
    // listener calls f_Finish.
    callbacks.m_bAnsweredLater = true;
    f_Request(CS_CrusadeRebelDmgRank, CreateSocketBuf(kAsk), std::move(callbacks));
}

void RebelArmyPool::f_CrusadeRebelExploitRank(SocketCallbackDT callbacks) {
    callbacks.m_bAnsweredLater = true;
    f_Request(CS_CrusadeRebelExploitRank, CreateSocketBuf(kAsk), std::move(callbacks));
}

const PoolOf rebelArmyPool(DataPool::m_RebelArmyPool);
