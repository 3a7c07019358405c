/*
 * Chooses the story lines of the fight that is about to begin and plays them when the fight
 * broadcasts its moments. f_UpdateCurDialogData has to run first: it fills the lists of dialogs
 * and plots, from which the listeners set up in the constructor draw. Whatever they find goes
 * through speak, which opens the dialog page or, with nothing to say, goes on at once. Both ways
 * end in the DIALOGSTARBATTLE broadcast.
 */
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

namespace {
// Each setting holds one tollgate per fight type, the one noted last.
constexpr auto kBegin = EM_LocalDataType::DialogTollgateIdx, kEnd = EM_LocalDataType::DialogEnd;

// Compares for equality, not order: once 12 has been noted for a type, 11 counts as unheard again.
bool isHeard(const LocalSetting<int>& part, FightType type, int tollgate) {
    return LocalDataTools::f_HasLocalData(part, std::to_string(type)) &&
           LocalDataTools::f_GetLocalData(part, std::to_string(type)) == tollgate;
}
}  // namespace

DialogPool::DialogPool() {
    const auto tellOn = [this](std::string_view message, std::function<Lines(int)> lines,
                               const LocalSetting<int>* heard = nullptr) {
        uiMessages().f_AddListener(
            message, {this, [=, this](const Value& what) { speak(lines(what.valueOr(0)), heard); }});
    };
    // Dialogs come before plots, and of the plots only those whose parameter reads as 0, the
    // default round.
    const auto begin = [this](int) {
        auto lines = take(BattleStart);
        std::ranges::copy(plotLines(AtFirst), std::back_inserter(lines));
        return lines;
    };
    // After a defeat, or without a result, tollgate_ becomes 0. That keeps speak from noting the
    // ending as heard, while the fight is still told to go on.
    const auto end = [this](int) {
        const auto& result = DataPool::m_DungeonPool->m_ChallengeFinishRet;
        if (result && result->starNum) return take(BattleFinish);
        tollgate_ = 0;
        return Lines();
    };
    tellOn(UIMessageDef::UI_DIALOG_BATTLESTART, begin, &kBegin);
    tellOn(UIMessageDef::UI_PLOT_CHECK, [this](int round) { return plotLines(WithRound, round); });
    tellOn(UIMessageDef::UI_DIALOG_ROLEBEFOREDEATH, [this](int who) { return take(RoleBeforDeath, who); });
    tellOn(UIMessageDef::UI_DIALOG_BATTLEFINISH, end, &kEnd);
}

void DialogPool::f_UpdateCurDialogData(const BattleConfig& fight) {
    dialogs_.clear();
    plots_.clear();
    tollgate_ = 0;
    const bool isStory = fight.m_eBattleType >= eFight_DungeonMain && fight.m_eBattleType <= eFight_Legend;
    // DungeonPool sets m_bIsHandle for tollgates already passed. The lists are empty by now, so
    // such a fight tells nothing.
    if (!isStory || (fight.m_bIsHandle && !DebugSwitch)) return;

    type_ = fight.m_eBattleType;
    tollgate_ = fight.m_iTollgateId;
    const bool isKnown = !DebugSwitch && isHeard(kBegin, type_, tollgate_);

    // On another try only the lines for the victory are kept; those before a death are left out
    // along with the beginning.
    for (const auto& dialog : tables::m_DungeonDialogSC.f_GetAll())
        if (dialog.iTollgateId == fight.m_iTollgateId && (!isKnown || dialog.iCondition == BattleFinish))
            dialogs_.push_back(&dialog);
    if (!GloConfig::glo_StarGuidance || isKnown) return;
    for (const auto& plot : tables::m_PlotSC.f_GetAll())
        if (plot.iCheckpointId == fight.m_iTollgateId) plots_.push_back(&plot);
}

DialogPool::Lines DialogPool::f_GetUnheard(FightType type, int tollgate) {
    Lines lines;
    for (const auto& [part, condition] : {std::pair(kBegin, BattleStart), {kEnd, BattleFinish}})
        for (const auto& dialog : tables::m_DungeonDialogSC.f_GetAll())
            if (dialog.iTollgateId == tollgate && dialog.iCondition == condition &&
                !isHeard(part, type, tollgate))
                lines.push_back(dialog.line);
    return lines;
}
bool DialogPool::f_HasSeen(FightType type, int tollgate) { return isHeard(kEnd, type, tollgate); }
void DialogPool::f_Heard(FightType type, int tollgate) {
    for (const auto& part : {kBegin, kEnd})
        LocalDataTools::f_SetLocalData(part, tollgate, std::to_string(type));
}

DialogPool::Lines DialogPool::take(Condition condition, int param) {
    Lines lines;
    // What is taken leaves the list, so the same message sent twice tells it once.
    std::erase_if(dialogs_, [&](RowRef<DungeonDialogDT> dialog) {
        // The parameter counts only for a death, where it says who is dying.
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
    // Plots stay in the list, unlike dialogs: the same round announced twice tells them twice.
    for (const auto plot : plots_) {
        if (plot->iTriggerEffect != kSpeak || plot->iTriggerType != trigger ||
            BaseTools::f_ToNumber<int>(plot->szTriggerParams) != round)
            continue;
        for (const auto dialog : tables::m_DungeonDialogSC.f_GetListed(plot->szEffectParams, "^"))
            lines.push_back(dialog->line);
    }
    return lines;
}

// What has been told is noted, and not before.
void DialogPool::speak(Lines lines, const LocalSetting<int>* heard) {
    // tollgate_ and type_ are read when this runs, after the last line, not when it is made.
    const Callback<> goOn(this, [=, this] {
        if (heard && tollgate_) LocalDataTools::f_SetLocalData(*heard, tollgate_, std::to_string(type_));
        uiMessages().f_Broadcast(UIMessageDef::DIALOGSTARBATTLE);
    });
    // Without lines the broadcast must still go out, as it is the sign to continue.
    lines.empty() ? void(goOn()) : f_OpenPage(DialogParam{std::move(lines), goOn});
}

const PoolOf dialogPool(DataPool::m_DialogPool);
