#include "guild/LegionPlayerPool.h"

#include <algorithm>
#include <array>
#include <tuple>

#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "core/net/ChatSocket.h"
#include "core/net/SocketCommand.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "guild/LegionInfor.h"
#include "guild/LegionTools.h"
#include "social/GeneralPlayerPool.h"

std::string_view f_GetPosDesc(int pos) {
    switch (pos) {
        case eLegionPos_Chief:
            return "Đoàn trưởng";
        case eLegionPos_Deputy:
            return "Đoàn phó";
        case eLegionPos_Member:
            return "Thành viên";
        default:
            return "Dự bị";
    }
}

LegionPlayerPool::LegionPlayerPool() {
    auto& relation = ChatSocket::GetInstance();
    relation.f_AddListener(RC_LegionMemInit, this,
                           [this](int, int, int change, std::span<const i64> players) {
                               members_.f_Update(change, players, f_ExecuteAfterLegionMemInit);
                               uiMessages().f_Broadcast(UIMessageDef::UI_LEGION_MEMBER_DATA_UPDATE);
                           });
    relation.f_AddListener(RC_UserLegion, this, [this](const LegionMemberPoolDT& member) {
        told_[member.iId] = member;
        uiMessages().f_Broadcast(UIMessageDef::UI_LEGION_MEMBER_DATA_UPDATE);
    });
    relation.f_AddListener(RC_LegionApplicantList, this,
                           [this](int, int, int change, std::span<const i64> players) {
                               applicants_.f_Update(change, players, f_ExecuteAfterApplicantList);
                               uiMessages().f_Broadcast(UIMessageDef::UI_LEGION_APPLICANT_DATA_UPDATE);
                           });
    f_ExecuteAfterApplicantList.m_ToldNothing = {this, [this] { applicants_.clear(); }};
    // Who came and went while the connection was lost has gone unheard.
    uiMessages().f_AddListener(UIMessageDef::UI_STARTGAME, {this, [this](const Value&) {
                                                                f_ExecuteAfterLegionMemInit.f_Forget();
                                                                f_ExecuteAfterApplicantList.f_Forget();
                                                                if (seesApplicants_)
                                                                    f_ExecuteAfterApplicantList();
                                                            }});
    uiMessages().f_AddListener(
        UIMessageDef::UI_LEGION_WARN_SHOW,
        {this, [](const Value& why) { f_LeaveLegion(why.valueOr(EM_LegionWarnType::Dissolve)); }});
    gameMessages().f_AddListener(MessageDef::LEGION_DISSOLVE_OR_QUIT,
                                 {this, [this](const Value&) { f_Leave(); }});
    DataPool::m_ReddotMessagePool->f_Follow(this, &LegionPlayerPool::f_CheckRedPoint);
}

std::vector<LegionMemberPoolDT> LegionPlayerPool::f_GetMembers() const {
    std::vector<LegionMemberPoolDT> members;
    for (const std::int64_t id : members_) {
        const auto told = told_.find(id);
        members.push_back(told != told_.end() ? told->second
                                              : LegionMemberPoolDT{{id}, {}, {eLegionPos_Member}, {}, {}});
    }
    std::ranges::sort(members, {}, [](const LegionMemberPoolDT& member) {
        return std::tuple(member.iId != DataPool::m_UserData->m_iUserId, int{member.m_iLegionPostion},
                          -DataPool::m_GeneralPlayerPool->f_GetPlayer(member.iId).m_UserExtra.iBattlePower);
    });
    return members;
}

// His guild tells how many they are before it tells who.
int LegionPlayerPool::m_iMemberNum() const {
    const auto* own = DataPool::m_LegionInfor->f_getUserLegion();
    return members_.empty() && own ? int{own->MemberNum} : static_cast<int>(members_.size());
}

int LegionPlayerPool::m_iDeputyNum() const {
    return static_cast<int>(
        std::ranges::count(f_GetMembers(), eLegionPos_Deputy, &LegionMemberPoolDT::m_iLegionPostion));
}

std::string LegionPlayerPool::f_WhyNotPermitted(EM_LegionOperateType type) const {
    using enum EM_LegionOperateType;
    const int pos = DataPool::m_LegionInfor->m_Self().pos;
    const bool isForChief = type == DissolveLegion || type == SetResetDungeonChapter || type == LevelUpLegion;
    if (pos != eLegionPos_None && pos <= (isForChief ? eLegionPos_Chief : eLegionPos_Deputy)) return "";
    return isForChief ? "Cần quyền Đoàn Trưởng để thực hiện" : "Cần quyền Đoàn Phó trở lên để thực hiện";
}

// Who may see now that somebody wants to come in learns at once whether somebody does.
void LegionPlayerPool::f_UpdateSelfPost() {
    const bool sees = f_IsEnoughPermission(EM_LegionOperateType::ApplicantList);
    if (sees && !std::exchange(seesApplicants_, sees)) {
        f_ExecuteAfterApplicantList.f_Forget();  // he may have seen them before, in an earlier term
        f_ExecuteAfterApplicantList();
    }
    seesApplicants_ = sees;
    if (DataPool::m_LegionInfor->m_Self().legionId && leaves_ && leaves_->isAnswerLost) leaves_.reset();
}

void LegionPlayerPool::f_CheckRedPoint() const {
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::LegionApplicantList,
                                            seesApplicants_ ? static_cast<int>(applicants_.size()) : 0);
}

void LegionPlayerPool::f_Leave() {
    members_.clear();
    applicants_.clear();
    f_ExecuteAfterLegionMemInit.f_Forget();
    f_ExecuteAfterApplicantList.f_Forget();
    const auto deed = std::exchange(leaves_, std::nullopt);
    uiMessages().f_Broadcast(UIMessageDef::UI_LEGION_WARN_SHOW,
                             deed ? deed->what : EM_LegionWarnType::Dissolve);
}

void LegionPlayerPool::f_LegionRespond(std::int64_t userId, bool isAccept, SocketCallbackDT callbacks) {
    f_Request(CS_LegionRespond, CreateSocketBuf(userId, isAccept), std::move(callbacks));
}
void LegionPlayerPool::f_LegionKickout(std::int64_t userId, SocketCallbackDT callbacks) {
    f_Request(CS_LegionKickout, CreateSocketBuf(userId), std::move(callbacks));
}
void LegionPlayerPool::f_LegionAppoint(std::int64_t userId, SocketCallbackDT callbacks) {
    f_Request(CS_LegionAppoint, CreateSocketBuf(userId), std::move(callbacks));
}
void LegionPlayerPool::f_LegionDimiss(std::int64_t userId, SocketCallbackDT callbacks) {
    f_Request(CS_LegionDismiss, CreateSocketBuf(userId), std::move(callbacks));
}
void LegionPlayerPool::f_LegionHandover(std::int64_t userId, SocketCallbackDT callbacks) {
    f_Request(CS_LegionHandover, CreateSocketBuf(userId), std::move(callbacks));
}
void LegionPlayerPool::f_LegionImpeach(SocketCallbackDT callbacks) {
    f_Request(CS_LegionImpeach, {}, std::move(callbacks));
}
void LegionPlayerPool::f_LegionDissolve(SocketCallbackDT callbacks) {
    f_LeaveBy(EM_LegionWarnType::OwnDissolution, CS_LegionDissolve, std::move(callbacks));
}
void LegionPlayerPool::f_LegionQuit(SocketCallbackDT callbacks) {
    f_LeaveBy(EM_LegionWarnType::Quit, CS_LegionQuit, std::move(callbacks));
}
void LegionPlayerPool::f_LeaveBy(EM_LegionWarnType deed, int iCommand, SocketCallbackDT callbacks) {
    leaves_ = {deed};
    const Callback<int> refused(this, [this](int result) {
        if (result == OR_Error_Disconnect && leaves_)
            leaves_->isAnswerLost = true;
        else if (DataPool::m_LegionInfor->m_Self().legionId)
            leaves_.reset();
    });
    f_Request(iCommand, {}, callbacks.f_After(nullptr, refused));
}

const PassedOn passedOn{CS_LegionApplicantList};
const PoolOf legionPlayerPool(DataPool::m_LegionPlayerPool);
