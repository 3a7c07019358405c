/*
 * Keeps the player's heroes, sends the requests that raise them and passes on their changes. One
 * of them is the player's own role, whose level and experience are mirrored in UserData, where
 * roleLevel reads them. f_Loaded finds him in the list and f_Changed follows single heroes; both
 * store the role first and then report a new level through f_RoleLevelChanged, which also gathers
 * what the level-up page is to tell.
 */
#include "heroes/CardPool.h"

#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/data/UserData.h"
#include "core/sdk/SDKComponent.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "dungeon/GuidancePool.h"
#include "heroes/TeamPool.h"

namespace {
struct ArtifactCap {
    int iRoleLv;
    int iArtifactLv;
};
// Must rise by iRoleLv: m_ArtifactLvMax keeps the last entry reached, and the binary search for
// the next one needs sorted entries.
constexpr std::array kArtifactCaps{ArtifactCap{60, 30}, ArtifactCap{65, 40}, ArtifactCap{70, 50}};

int roleLevel() { return DataPool::m_UserData->m_Level; }
}  // namespace

CardPool::CardPool() {
    f_HearList(SC_CardInit, SC_CardRemove);
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_CardSkyDestiny, this, [this](i64 lCardid, int IsSkyUp, std::span<const u8> bExp) {
        skyResult_(SkyResult{lCardid, IsSkyUp == 1, bExp});
    });
    server.f_AddListener(SC_CardCostHistory, this,
                         [this](int totalSkyDestinyItem) { skyNum_(totalSkyDestinyItem); });
}

// Gives the fallback text until a role has been stored.
std::string_view CardPool::f_GetRoleJob() const {
    return role_ ? role_->m_CardDT()->szName : "Không tìm thấy";
}

void CardPool::f_SortList() {
    f_Sort([&team = *DataPool::m_TeamPool](const CardPoolDT* hero) {
        const auto card = hero->m_CardDT();
        // Level counts most, so a hero of level 40 outside the lineup comes before one of level 39
        // in it. At equal levels the role leads, then the lineup, the reinforcements and the rest;
        // quality and template id settle what remains.
        return std::tuple(-hero->m_iLv, !hero->f_IsRole(), !team.f_GetTeamPoolDTForCard(hero->iId),
                          !team.f_CheckReinforceCard(hero->iId), card ? -card->iImportant : 0,
                          int{hero->m_iTempleteId});
    });
}

// Heroes who can take the place of the replaced one. A type already in the team is left out,
// except his own, since he makes room for it.
CardPool::List CardPool::f_GetCardLeft(const CardPoolDT* replaced) const {
    auto left = f_GetAll();
    std::erase_if(left, [&team = *DataPool::m_TeamPool, replaced](const CardPoolDT* hero) {
        if (hero->f_IsRole() || hero == replaced) return true;
        const bool isEqual = replaced && hero->m_iTempleteId == replaced->m_iTempleteId;
        return !isEqual && team.f_CheckHaveCardForTemp(hero->m_iTempleteId);
    });
    return left;
}

// Spare copies only: nothing was put into them, and they stand neither in the lineup nor among the
// reinforcements. CardChangePage gives these away.
CardPool::List CardPool::f_GetCopies(int templateId, std::int64_t exceptId) const {
    auto copies = f_GetAllFor(&CardPoolDT::m_iTempleteId, templateId);
    std::erase_if(copies, [&team = *DataPool::m_TeamPool, exceptId](const CardPoolDT* hero) {
        return hero->iId == exceptId || !hero->f_IsUntouched() || team.f_GetTeamPoolDTForCard(hero->iId) ||
               team.f_CheckReinforceCard(hero->iId);
    });
    return copies;
}

void CardPool::f_LevelUp(std::int64_t iId, const std::array<Food, 4>& food, SocketCallbackDT callbacks) {
    CreateSocketBuf body(iId);
    // All four slots are sent, the unfilled ones too, so the body has the same form for any amount
    // of food.
    for (const auto& [iGoodsId, iNum] : food) body.f_Add(CreateSocketBuf(iGoodsId, iNum));
    f_Request(CS_CardLvUp, body, std::move(callbacks));
}

void CardPool::f_Evolve(std::int64_t iId, SocketCallbackDT callbacks) {
    f_Request(CS_CardEvolve, CreateSocketBuf(iId), std::move(callbacks));
}

void CardPool::f_CardAwaken(std::int64_t iId, SocketCallbackDT callbacks) {
    f_Request(CS_CardAwaken, CreateSocketBuf(iId), std::move(callbacks));
}

void CardPool::f_CardArtifactUpgrade(std::int64_t iId, SocketCallbackDT callbacks) {
    f_Request(CS_CardArtifactUpgrade, CreateSocketBuf(iId), std::move(callbacks));
}

void CardPool::f_CardSky(std::int64_t iId, int times, Callback<const SkyResult&> result,
                         SocketCallbackDT callbacks) {
    // There is room for one callback, so it is stored before sending, and a second call before the
    // answer replaces the first.
    skyResult_ = std::move(result);
    f_Request(CS_CardSkyDestiny, CreateSocketBuf(iId, times), std::move(callbacks));
}

void CardPool::f_GetCardSkyNum(std::int64_t iId, Callback<int> result) {
    skyNum_ = std::move(result);
    GameSocket::GetInstance().f_SendBuf(CS_CardCostHistory, CreateSocketBuf(iId));
}

// At role level 67 this gives 40, and f_GetArtifactUpgradeNeedRoleLv gives 70. Below 60 they give
// 0 and 60, from 70 on 50 and 0.
int CardPool::m_ArtifactLvMax() const {
    int max = 0;
    for (const auto& cap : kArtifactCaps)
        if (cap.iRoleLv <= roleLevel()) max = cap.iArtifactLv;
    return max;
}

int CardPool::f_GetArtifactUpgradeNeedRoleLv() const {
    const auto next = std::ranges::upper_bound(kArtifactCaps, roleLevel(), {}, &ArtifactCap::iRoleLv);
    return next == kArtifactCaps.end() ? 0 : next->iRoleLv;
}

void CardPool::f_Loaded() {
    const auto role = std::ranges::find_if(f_GetAll(), &CardPoolDT::f_IsRole);
    if (role == f_GetAll().end()) return;
    // Must be read before f_SetRole overwrites the level. The first time there is no role yet, so
    // it is 0 and no rise is told; 41 before and 43 now passes on 41.
    const int before = role_ ? roleLevel() : 0;  // he may have risen while the connection was lost
    f_SetRole(**role);
    f_RoleLevelChanged(before == roleLevel() ? 0 : before);
}

void CardPool::f_SetRole(const CardPoolDT& role) {
    // Points at the pool's own entry, so it has to be set anew whenever that entry is loaded or
    // changed.
    role_ = &role;
    DataPool::m_UserData->m_Level = role.m_iLv;
    DataPool::m_UserData->m_Exp = role.m_iExp;
}

// Without was the hero is new, without is he has gone. The role is stored before anything is
// broadcast, so that listeners read the new level.
void CardPool::f_Changed(const CardPoolDT* was, const CardPoolDT* is) {
    if (is && is->f_IsRole()) f_SetRole(*is);
    ResourcePool::f_Changed(was, is);
    const auto& team = *DataPool::m_TeamPool;
    if (was && is) uiMessages().f_Broadcast(UIMessageDef::UI_UPDATE_MODELINFOR);
    if (is && team.f_GetTeamPoolDTForCard(is->iId))
        gameMessages().f_Broadcast(MessageDef::PlayerFightPowerChange);
    if (!is || !is->f_IsRole()) return;
    const int oldLevel = was ? int{was->m_iLv} : 0;
    if (oldLevel != is->m_iLv) f_RoleLevelChanged(oldLevel);
}

// An oldLevel of 0 means that the level is merely made known: the two messages go out, but nothing
// is stored for the level-up page.
void CardPool::f_RoleLevelChanged(int oldLevel) {
    const int level = roleLevel();
    gameMessages().f_Broadcast(MessageDef::PlayerLvUpdate, level);
    gameMessages().f_Broadcast(MessageDef::TaskAchvUpdateProgress, TaskProgress{eAchv_Level, level});
    if (!oldLevel) return;

    SDKComponent::GetInstance().f_SetRoleInfo(EM_SetRoleInfoType::LvUpRole);
    // Takes the gain and leaves it empty, so the next rise doesn't count it again.
    LevelUpParam param{oldLevel, level, std::exchange(DataPool::m_UserData->m_Gain, {})};
    if (const auto& untold = RuntimeValues::mLevelUpPageParam) {  // he reaches several before he is told
        // A rise from 10 to 11 still untold, followed by one to 12, is kept as 10 to 12 with both
        // gains added.
        param.mOldLevel = untold->mOldLevel;
        param.mGain.iEnergy += untold->mGain.iEnergy;
        param.mGain.iVigor += untold->mGain.iVigor;
    }
    RuntimeValues::mLevelUpPageParam = param;
    // In other scenes the stored values wait in RuntimeValues, and guidance and page updates are
    // left out.
    if (RuntimeValues::m_curScene != EM_Scene::GameMain) return;
    DataPool::m_GuidancePool->f_ChangeGuidanceType(eGuidance_UpLevel);
    uiMessages().f_Broadcast(UIMessageDef::UI_UPDATE_USERINFOR);
    uiMessages().f_Broadcast(UIMessageDef::UI_TASKMAINUPDATE);
}

const PoolOf cardPool(DataPool::m_CardPool);
