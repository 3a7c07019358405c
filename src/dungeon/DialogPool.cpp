#include "dungeon/DialogPool.h"

#include <algorithm>

#include "core/Messages.h"
#include "core/data/GloConfig.h"
#include "core/data/PoolOf.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/LocalDataTools.h"
#include "dungeon/DialogParam.h"
#include "dungeon/DungeonPool.h"
#include "framework/util/BaseTools.h"
#include "tables/DungeonTables.h"
#include "tables/GeneralTables.h"
#include "tables/SCPool.h"

DialogPool::DialogPool() {
    const auto tellOn = [this](std::string_view message, std::function<Lines(int)> lines) {
        uiMessages().f_AddListener(message, {this, [lines = std::move(lines)](const Value& what) {
                                                 speak(lines(what.valueOr(0)));
                                             }});
    };
    tellOn(UIMessageDef::UI_DIALOG_BATTLESTART, [this](int) {
        auto lines = take(BattleStart);
        std::ranges::copy(plotLines(AtFirst), std::back_inserter(lines));
        return lines;
    });
    tellOn(UIMessageDef::UI_PLOT_CHECK, [this](int round) { return plotLines(WithRound, round); });
    tellOn(UIMessageDef::UI_DIALOG_ROLEBEFOREDEATH, [this](int who) { return take(RoleBeforDeath, who); });
    tellOn(UIMessageDef::UI_DIALOG_BATTLEFINISH, [this](int) {
        const auto& result = DataPool::m_DungeonPool->m_ChallengeFinishRet;
        return result && result->starNum ? take(BattleFinish) : Lines();
    });
}

void DialogPool::f_UpdateCurDialogData(const BattleConfig& fight) {
    dialogs_.clear();
    plots_.clear();
    const bool isStory = fight.m_eBattleType >= eFight_DungeonMain && fight.m_eBattleType <= eFight_Legend;
    if (!isStory || (fight.m_bIsHandle && !DebugSwitch)) return;

    constexpr auto kLastBegun = EM_LocalDataType::DialogTollgateIdx;
    const auto kind = std::to_string(fight.m_eBattleType);
    const bool isKnown = !DebugSwitch && LocalDataTools::f_HasLocalData(kLastBegun, kind) &&
                         LocalDataTools::f_GetLocalData(kLastBegun, kind) == fight.m_iTollgateId;
    LocalDataTools::f_SetLocalData(kLastBegun, fight.m_iTollgateId, kind);

    for (const auto& dialog : tables().m_DungeonDialogSC.f_GetAll())
        if (dialog.iTollgateId == fight.m_iTollgateId && (!isKnown || dialog.iCondition == BattleFinish))
            dialogs_.push_back(&dialog);
    if (!GloConfig::glo_StarGuidance || isKnown) return;
    for (const auto& plot : tables().m_PlotSC.f_GetAll())
        if (plot.iCheckpointId == fight.m_iTollgateId) plots_.push_back(&plot);
}

DialogPool::Lines DialogPool::take(Condition condition, int param) {
    Lines lines;
    std::erase_if(dialogs_, [&](RowRef<DungeonDialogDT> dialog) {
        const bool isNow = dialog->iCondition == condition &&
                           (condition != RoleBeforDeath || dialog->iConditionParam == param);
        if (isNow) lines.push_back(dialog->line);
        return isNow;
    });
    return lines;
}

// Whom a plot brings in, the server decides.
DialogPool::Lines DialogPool::plotLines(Trigger trigger, int round) const {
    constexpr int kSpeak = 1;
    Lines lines;
    for (const auto plot : plots_) {
        if (plot->iTriggerEffect != kSpeak || plot->iTriggerType != trigger ||
            BaseTools::f_ToNumber<int>(plot->szTriggerParams) != round)
            continue;
        for (const auto dialog : tables().m_DungeonDialogSC.f_GetListed(plot->szEffectParams, "^"))
            lines.push_back(dialog->line);
    }
    return lines;
}

void DialogPool::speak(Lines lines) {
    const Callback<> goOn([] { uiMessages().f_Broadcast(UIMessageDef::DIALOGSTARBATTLE); });
    lines.empty() ? void(goOn()) : f_OpenPage(DialogParam{std::move(lines), goOn});
}

const PoolOf dialogPool(DataPool::m_DialogPool);
