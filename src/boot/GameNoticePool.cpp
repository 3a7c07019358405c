#include "boot/GameNoticePool.h"

#include <algorithm>

#include "core/Messages.h"
#include "core/data/PoolOf.h"
#include "core/data/RuntimeValues.h"
#include "core/net/GameSocket.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIMessageDef.h"
#include "framework/core/zqTimeEvent.h"
#include "framework/ui/zqUIManage.h"

namespace {
bool isOpen(std::string_view page) { return zqUIManage::GetInstance().f_CheckUIIsOpen(page); }

bool canShow(const GameNoticePoolDT& notice) {
    return RuntimeValues::m_curScene == EM_Scene::GameMain && !isOpen(LoadingParam::page) &&
           GameSocket::GetInstance().f_GetServerTime() >= notice.m_iStarTime;
}

// The main menu opens it.
void show(const GameNoticePoolDT& notice) {
    uiMessages().f_Broadcast(UIMessageDef::UI_OpenGameNotice, GameNoticeParam{notice});
}
}  // namespace

GameNoticePool::GameNoticePool() {
    GameSocket::GetInstance().f_AddListener(SC_GameNotice, this, &GameNoticePool::_AddData);
    zqTimeEvent::GetInstance().f_RegEvent(1, true, {}, {this, [this](const Value&) { _Star(); }});
}

// News that can't wait take the place of the notice that the player reads. What is over by now doesn't.
void GameNoticePool::_AddData(const GameNoticePoolDT& notice) {
    std::erase_if(waiting_, [&](const auto& known) { return known.iId == notice.iId; });
    if (GameSocket::GetInstance().f_GetServerTime() >= notice.m_iEndTime) return;
    canShow(notice) ? show(notice) : waiting_.push_back(notice);
}

void GameNoticePool::_Star() {
    if (isOpen(GameNoticeParam::page)) return;
    const auto due = std::ranges::find_if(waiting_, canShow);
    if (due == waiting_.end()) return;
    show(*due);
    waiting_.erase(due);
}

const PoolOf gameNoticePool(DataPool::m_GameNoticePool);
