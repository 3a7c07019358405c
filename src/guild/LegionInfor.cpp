/*
 * Keeps the guilds that the servers tell of, the player's own place among them, and his
 * applications. The constructor registers the listeners: onSelf decides which record is his own,
 * save turns a message with its joined texts into a record, and f_Changed passes on news of his
 * own guild. Requests go out through f_Request, and what they change comes back through the
 * listeners or, for a text he has written himself, through changeOwn. Applications are also kept
 * in local data, so that a refusal can be told even after a restart.
 */
#include "guild/LegionInfor.h"

#include <limits>
#include <map>

#include "core/Messages.h"
#include "core/data/CelebrationPool.h"
#include "core/data/MessageDef.h"
#include "core/net/ChatSocket.h"
#include "core/net/SocketCommand.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/BitTools.h"
#include "core/util/LocalDataTools.h"
#include "engine/MainLoop.h"
#include "framework/util/BaseTools.h"
#include "guild/LegionPlayerPool.h"
#include "tables/GuildTables.h"

namespace {
// Page 0 brings his own guild, so the constructor shifts the pages of the list by one: its page 0
// goes out as 1.
void askForLegions(int page, SocketCallbackDT callbacks) {
    f_Request(CR_LegionInfo, CreateSocketBuf(page), std::move(callbacks));
}
constexpr int kOwnPage = 0;  // before those of all guilds

// Told at 100, a first page is still good at 130 and old at 131. Later pages don't grow old by
// themselves.
bool isOld(i32 told, i32 now, bool first) { return first && now - told > 30; }

// The guilds that he has asked to let him in, until he has heard what they say.
constexpr auto& kAsked = EM_LocalDataType::LegionAsked;
using Names = std::map<std::int64_t, std::string>;
Names readAsked() {
    Names names;
    const auto kept =
        BaseTools::f_String2ArrayString(LocalDataTools::f_GetLocalDataIfNotExitSetData(kAsked, ""), "#");
    // Ids and names take turns: "7#A#9#B" gives 7 with A and 9 with B. A last piece without a
    // partner is left out, as i then lies past the end.
    for (std::size_t i = 1; i < kept.size(); i += 2) names[BaseTools::atol(kept[i - 1])] = kept[i];
    return names;
}
void keepAsked(const Names& names) {
    std::string kept;
    // Writes what readAsked reads, with "#" between entries as well as within them. The names come
    // from records that were split at this sign, so they can't contain it.
    for (const auto& [id, name] : names) kept += fmt::format("{}{}#{}", kept.empty() ? "" : "#", id, name);
    LocalDataTools::f_SetLocalData(kAsked, kept);
}

// The texts are joined by "#": name, manifesto and notice. So none may have one in it.
bool isText(std::string_view text) { return text.find('#') == text.npos; }
}  // namespace

// The table may lack the level, so callers have to test the row before they use it.
RowRef<LegionLevelDT> LegionInfoPoolDT::mLevelTemplate() const { return tables::m_LegionLevelSC.f_GetSC(Lv); }

LegionInfor::LegionInfor()
    : list_(std::numeric_limits<int>::max(), isOld,
            [](int page, SocketCallbackDT callbacks) { askForLegions(page + 1, std::move(callbacks)); }) {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_UserLegionInit, this, &LegionInfor::onSelf);
    server.f_AddListener(SC_LegionApplyList, this, &LegionInfor::onApplies);
    // An empty list has to run through onApplies, too: that is how kept applications that are all
    // gone get noticed.
    f_ExecuteAfterApplyList.m_ToldNothing = {this, [this] { onApplies(0, 0, 0, {}); }};
    server.f_AddListener(SC_LegionInit, this, [this](const LegionSacrificeMsg& sacrifice) {
        sacrifice_ = sacrifice;
        // The message also carries level and experience, which belong in the guild's record. If
        // that hasn't come yet, changeOwn does nothing, but sacrifice_ is kept.
        changeOwn([&](LegionInfoPoolDT& own) {
            own.Lv = sacrifice.level;
            own.Exp = sacrifice.exp;
        });
    });
    // While the connection was lost he may have been thrown out, or his guild have grown.
    uiMessages().f_AddListener(UIMessageDef::UI_STARTGAME, {this, [this](const Value&) {
                                                                // His place can be asked for with the id alone; the
                                                                // two requests further down wait until his guild's
                                                                // record is there.
                                                                if (self_.legionId)
                                                                    f_ExecuteAfterLegionInit();
                                                                if (!f_getUserLegion()) return;
                                                                f_LegionInfo({});
                                                                f_SendSacrificeInfo();
                                                            }});

    auto& relation = ChatSocket::GetInstance();
    relation.f_AddListener(RC_LegionInfo, this, [this](const LegionInfoMsg& info, std::string_view texts) {
        // The record goes into the pool first, because the list holds pointers to the pool's
        // records. His own guild comes by the same message and isn't put into the list.
        const auto* legion = save(info, texts);
        if (info.iId != self_.legionId) list_.f_Save(legion, &LegionInfoPoolDT::iId);
    });
    relation.f_AddListener(RC_LegionSearchByName, this,
                           [this](const LegionInfoMsg& info, std::string_view texts) {
                               m_SearchLegionInfo = save(info, texts);
                           });
}

void LegionInfor::onSelf(const LegionUserMsg& self) {
    constexpr auto& kKnown = EM_LocalDataType::Legion;
    // Must be worked out before self_ is overwritten. It compares with what this run knew, isNews
    // with what was kept on the device. At a start in the same guild 5, self_ goes from 0 to 5 but
    // the kept id is 5 already: other, but no news, and so no welcome.
    const bool isOther = self.legionId != self_.legionId;
    // That may also have happened while he was away.
    const bool isNews =
        LocalDataTools::f_GetLocalDataIfNotExitSetData(kKnown, self.legionId) != self.legionId;
    if (isNews) LocalDataTools::f_SetLocalData(kKnown, self.legionId);
    self_ = self;
    if (isOther) applies_.clear();
    if (isOther && self.legionId) {
        // Needs the new self_ and the emptied applies_: with a guild set, the old applications are
        // dropped without being told as refusals.
        followApplies();
        // Set before the request, since f_Changed looks at it when the record arrives. A chief
        // isn't welcomed.
        isTakenIn_ = isNews && self.pos != eLegionPos_Chief;
        f_LegionInfo({});
    } else if (isOther || (isNews && !self.legionId)) {
        list_.f_Forget();  // his may be gone
        // Forgotten first, so that the call below asks anew instead of relying on an earlier
        // answer.
        f_ExecuteAfterApplyList.f_Forget();
        f_ExecuteAfterApplyList();
        gameMessages().f_Broadcast(MessageDef::LEGION_DISSOLVE_OR_QUIT);
    }
    if (f_getUserLegion()) uiMessages().f_Broadcast(UIMessageDef::UI_SELF_LEGION_INFO_UPDATE);
    DataPool::m_LegionPlayerPool->f_UpdateSelfPost();
}

void LegionInfor::onApplies(int, int, int change, std::span<const i64> legions) {
    constexpr double kMoment = 1;  // a list may come in pieces
    applies_.f_Update(change, legions, f_ExecuteAfterApplyList);
    auto asked = readAsked();
    // A guild whose record isn't known has no name to show, so it isn't kept and its refusal won't
    // be told.
    for (const std::int64_t id : applies_)
        if (const auto* legion = f_GetForId(id)) asked[id] = legion->LegionName;
    keepAsked(asked);
    // Judged after the first piece alone, an application that comes with the second would look
    // refused. Hence the wait.
    MainLoop::instance().once("what guilds say to him", kMoment, {this, &LegionInfor::followApplies});
    uiMessages().f_Broadcast(UIMessageDef::UI_LEGION_SELf_LEGION_APPLY_LIST_UPDATE);
}
// An application that is gone was refused, also while he was away; unless a guild has taken him in, for then
// all others are gone, too.
void LegionInfor::followApplies() {
    auto asked = readAsked();
    for (const auto& [id, name] : asked)
        if (!self_.legionId && !applies_.contains(id) && !takenBack_.contains(id))
            DataPool::m_CelebrationPool->f_Add(
                LabelTipParam{fmt::format("Quân Đoàn {} đã từ chối đơn của bạn", name)});
    std::erase_if(asked, [this](const auto& guild) { return !applies_.contains(guild.first); });
    // A mark has done its work once the application is gone; until then it stays, so that a later
    // list can't turn it into a refusal.
    std::erase_if(takenBack_, [this](std::int64_t id) { return !applies_.contains(id); });
    keepAsked(asked);
}

// Its members have written the texts, and nothing in them stands for a colour.
const LegionInfoPoolDT* LegionInfor::save(const LegionInfoMsg& info, std::string_view texts) {
    std::string read(texts);
    std::erase(read, '\0');
    auto parts = BaseTools::f_String2ArrayString(f_GetPlainText(read), "#");
    // Missing parts become empty and surplus ones are cut off: "Foo#Hi" gives the name Foo, the
    // manifesto Hi and an empty notice.
    parts.resize(3);
    f_Save({info, parts[0], parts[1], parts[2]});
    return f_GetForId(info.iId);
}

void LegionInfor::f_Changed(const LegionInfoPoolDT* /*was*/, const LegionInfoPoolDT* is) {
    // Comparing pointers is enough, as f_getUserLegion returns the pool's own record.
    if (!is || is != f_getUserLegion()) return;
    uiMessages().f_Broadcast(UIMessageDef::UI_SELF_LEGION_INFO_UPDATE);
    // The welcome needs the guild's name, so it waits for the record; the exchange clears the
    // flag, and later changes don't repeat it.
    if (std::exchange(isTakenIn_, false))
        DataPool::m_CelebrationPool->f_Add(
            LabelTipParam{fmt::format("Quân Đoàn {} đã nhận bạn", is->LegionName)});
}

template <class F>
void LegionInfor::changeOwn(F change) {
    if (!f_getUserLegion()) return;
    // Works on a copy and hands it to f_Save, so the change takes the same way into the pool as
    // one from the server.
    auto own = *f_getUserLegion();
    change(own);
    f_Save(own);
}

std::string_view LegionInfor::m_szLegionName() const {
    const auto* own = f_getUserLegion();
    // The view points into the pool's record, so it shouldn't be kept beyond a change of that
    // record.
    return own ? std::string_view(own->LegionName) : "";
}

void LegionInfor::f_LegionInfo(SocketCallbackDT callbacks) { askForLegions(kOwnPage, std::move(callbacks)); }

void LegionInfor::f_ExecuteAfterLegionInfo(bool first, SocketCallbackDT callbacks) {
    if (first)
        std::ranges::sort(list_.rows, {}, [this](const LegionInfoPoolDT* legion) {
            return std::tuple(!applies_.contains(legion->iId), -legion->Lv, int{legion->FoundTime},
                              std::int64_t{legion->iId});
        });
    list_(first, std::move(callbacks));
}

void LegionInfor::f_LegionSearch(std::string_view legionName, SocketCallbackDT callbacks) {
    f_Request(CR_LegionSearchByName, CreateSocketBuf(Text<20>(legionName)), std::move(callbacks));
}

void LegionInfor::f_LegionFound(int iconId, int frameId, std::string_view szName,
                                SocketCallbackDT callbacks) {
    // Refused without asking the server: a "#" in the name would shift the manifesto and notice
    // behind it when the texts are split.
    if (!isText(szName)) return void(callbacks.m_zqCallbackFail(eOR_ParamErr));
    f_Request(CS_LegionFound,
              CreateSocketBuf(static_cast<std::uint8_t>(iconId), static_cast<std::uint8_t>(frameId),
                              Text<20>(szName)),
              std::move(callbacks));
}
void LegionInfor::askOther(int iCommand, std::int64_t legionId, SocketCallbackDT callbacks) {
    const Callback<int> refused(this, [this](int result) {
        // The list has shown a guild that no longer exists, so it is to be fetched anew.
        if (result == eOR_LegionNotFound) list_.f_Forget();
    });
    f_Request(iCommand, CreateSocketBuf(legionId), callbacks.f_After(nullptr, refused));
}
void LegionInfor::f_LegionApply(std::int64_t legionId, SocketCallbackDT callbacks) {
    askOther(CS_LegionApply, legionId, std::move(callbacks));
}
void LegionInfor::f_LegionDisapply(std::int64_t legionId, SocketCallbackDT callbacks) {
    // Marked before the request, because the new list may arrive ahead of the answer and would
    // then read as a refusal.
    takenBack_.insert(legionId);
    const Callback<int> refused(this, [=, this](int result) {
        // If the server says no, the application still stands and a later refusal is worth
        // telling. After a lost connection nobody knows whether it was withdrawn, so the mark
        // stays.
        if (result != OR_Error_Disconnect) takenBack_.erase(legionId);
    });
    askOther(CS_LegionDisapply, legionId, callbacks.f_After(nullptr, refused));
}

// Everybody hears of a new text from the server, but he who has written it.
void LegionInfor::sendText(int iCommand, const CreateSocketBuf& body, std::string LegionInfoPoolDT::*text,
                           std::string_view value, SocketCallbackDT callbacks) {
    if (!isText(value)) return void(callbacks.m_zqCallbackFail(eOR_ParamErr));
    // Takes a copy of the text, as the view may point to nothing by the time the answer comes. It
    // is stored through f_GetPlainText, just as save does with texts from the server.
    const Callback<> done(this, [=, this, value = std::string(value)] {
        changeOwn([&](LegionInfoPoolDT& own) { own.*text = f_GetPlainText(value); });
    });
    f_Request(iCommand, body, callbacks.f_After(done));
}
void LegionInfor::f_LegionNotice(std::string_view legionNotice, SocketCallbackDT callbacks) {
    sendText(CS_Notice, CreateSocketBuf(Text<80>(legionNotice)), &LegionInfoPoolDT::Notice, legionNotice,
             std::move(callbacks));
}
void LegionInfor::f_LegionManifesto(std::string_view legionManifesto, SocketCallbackDT callbacks) {
    sendText(CS_Manifesto, CreateSocketBuf(Text<40>(legionManifesto)), &LegionInfoPoolDT::Manifesto,
             legionManifesto, std::move(callbacks));
}
void LegionInfor::f_LegionUpLv(SocketCallbackDT callbacks) {
    f_Request(CS_LegionUpLevel, CreateSocketBuf(1), std::move(callbacks));
}

void LegionInfor::f_SendSacrificeInfo() {
    // Goes out without callbacks; the answer comes in through the SC_LegionInit listener.
    GameSocket::GetInstance().f_SendBuf(CS_LegionInit, CreateSocketBuf(1));
}
void LegionInfor::f_SendSacrifice(int type, SocketCallbackDT callbacks) {
    f_Request(CS_LegionSacrifice, CreateSocketBuf(static_cast<std::uint8_t>(type)), std::move(callbacks));
}
EM_AwardGetState LegionInfor::f_GetSacrificeBox(int box) const {
    using enum EM_AwardGetState;
    const auto* own = f_getUserLegion();
    const auto awards = own ? tables::m_LegionAwardSC.f_GetSC(own->Lv) : nullptr;
    if (!awards) return Invalid;
    // Looked at before the progress, or a box already taken would show as ready again. Boxes count
    // from 0, but Digit is asked for box + 1.
    if (BitTools::Digit(self_.SacrificeAward, box + 1, 4)) return AlreadyGet;
    // Reaching the number is enough: where a box needs 20, 19 is Lock and 20 is CanGet.
    return sacrifice_.uSacrifice >= awards->aBox.at(static_cast<std::size_t>(box)).iNeedNum ? CanGet : Lock;
}
bool LegionInfor::f_HasSacrificeBox() const {
    // The number of boxes follows from the table's type, so it can't drift from aBox, whose at
    // would throw on an index too many.
    for (int box = 0; std::cmp_less(box, std::tuple_size_v<decltype(LegionAwardDT::aBox)>); ++box)
        if (f_GetSacrificeBox(box) == EM_AwardGetState::CanGet) return true;
    return false;
}
void LegionInfor::f_SendGetBox(int box, SocketCallbackDT callbacks) {
    f_Request(CS_LegionSacrificeAward, CreateSocketBuf(static_cast<std::uint8_t>(box)), std::move(callbacks));
}

// Ties the class to DataPool::m_LegionInfor, through which the pages reach it.
const PoolOf legionInfor(DataPool::m_LegionInfor);
