#pragma once
#include "battle/BattleDataPool.h"
#include "core/data/RuntimeValues.h"
#include "core/net/SocketCommand.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "dungeon/GuidancePool.h"

// The base of a page that leads into a fight.
template <PageParam Param>
class PageToFight : public PageWith<Param> {
protected:
    // For the request: the fight begins as soon as the server has computed it, even if only the answer is
    // lost. What else the server tells of it is shown after it.
    SocketCallbackDT f_Fight(std::string_view rivalName = {}) {
        DataPool::m_BattleDataPool->f_Clear(rivalName);  // one that nobody saw may still lie there
        RuntimeValues::m_isFightAsked = true;
        auto callbacks = this->f_Answer(&PageToFight::begin, &PageToFight::refused);
        callbacks.m_zqCallbackSuc = Callback<>([answer = callbacks] {
            RuntimeValues::m_isFightAsked = false;
            answer.m_zqCallbackSuc();
        });
        callbacks.m_zqCallbackFail = Callback<int>([answer = callbacks](int result) {
            RuntimeValues::m_isFightAsked = false;
            const bool hasCome = result == OR_Error_Disconnect && DataPool::m_BattleDataPool->m_Fight();
            hasCome ? void(answer.m_zqCallbackSuc()) : void(answer.m_zqCallbackFail(result));
        });
        return callbacks;
    }
    virtual void f_Refused(int result) { Ui_Trip(f_GetError(result)); }

private:
    void begin() {
        DataPool::m_GuidancePool->m_OtherSave = true;
        f_OpenPage(LoadingParam{EM_Scene::BattleMain});
    }
    void refused(int result) {
        RuntimeValues::m_Battle2MenuProcessParam = {};
        this->f_ShowAll();
        if (this->f_IsOpen()) f_Refused(result);  // or else it has said what has changed
    }
};
