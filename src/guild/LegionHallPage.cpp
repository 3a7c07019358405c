/*
 * Shows the guild hall in three tabs: what the guild is called and says of itself, who its members
 * are, and what they have given today. The tabs draw from DataPool::m_LegionInfor and
 * DataPool::m_LegionPlayerPool in f_Show and leave all changes to requests on these pools. A click
 * leads to a dialog or straight to such a request; the answer comes back as a tip or a new
 * drawing. The pools' update messages redraw the first two tabs. The one thing a tab remembers
 * itself is the member for whom a post is being chosen.
 */
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "core/net/GameSocket.h"
#include "core/net/SocketCommand.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/WithList.h"
#include "core/util/GameTools.h"
#include "guild/LegionConst.h"
#include "guild/LegionPlayerPool.h"
#include "guild/LegionTools.h"
#include "guild/PageNames.h"
#include "social/GeneralPlayerPool.h"
#include "social/PlayerCard.h"
#include "social/PlayerParams.h"
#include "tables/GuildTables.h"
#include "toolkit/EnoughMoney.h"
#include "ui/LabelPopupMenuParams.h"

namespace {
using enum EM_LegionOperateType;

// What the guild is called and says of itself. Its officers can change that.
class HallInfoSubPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    // A text that the officers write: for the members, or for those outside.
    struct Words {
        std::string_view label;
        // Pointers to the field and to its request let f_Show, write and send serve both texts
        // with the same code. A third text would need a row like the two below, a button, and a
        // place in the loop of f_Show.
        std::string LegionInfoPoolDT::*text;
        std::string_view usual;  // as long as nobody has written it
        void (LegionInfor::*send)(std::string_view, SocketCallbackDT);
        int most;  // bytes
        int title, placeholder, saved, notSaved;
    };
    // Click handlers and dialog callbacks keep the address of this row, which works because a
    // static member outlives the dialog and the wait for the server.
    static constexpr Words kNotice{"NoticeLabel",
                                   &LegionInfoPoolDT::Notice,
                                   LegionConst::LEGION_NOTICE_DEFAULT_VALUE,
                                   &LegionInfor::f_LegionNotice,
                                   LegionConst::LEGION_NOTICE_BYTE_LIMIT,
                                   529,
                                   530,
                                   535,
                                   536};
    static constexpr Words kManifesto{"ManifestoLabel",
                                      &LegionInfoPoolDT::Manifesto,
                                      LegionConst::LEGION_MANIFESTO_DEFAULT_VALUE,
                                      &LegionInfor::f_LegionManifesto,
                                      LegionConst::LEGION_MANIFESTO_BYTE_LIMIT,
                                      538,
                                      539,
                                      540,
                                      541};

    void f_Init() override {
        f_RegClickEvent({{"ApplicantListBtn", &HallInfoSubPanel::f_OpenOver, UIPageName::LegionApplicantPage},
                         {"DissolveBtn", &HallInfoSubPanel::askToDissolve},
                         {"NoticeBtn", &HallInfoSubPanel::write, &kNotice},
                         {"ManifestoBtn", &HallInfoSubPanel::write, &kManifesto}});
        f_RegReddot("ApplicantListBtn", {EM_ReddotMsgType::LegionApplicantList});
        // The level and the texts come from one pool and the number of members from the other, so
        // f_Show has to run on the messages of both.
        f_ShowOn(UIMessageDef::UI_SELF_LEGION_INFO_UPDATE);
        f_ShowOn(UIMessageDef::UI_LEGION_MEMBER_DATA_UPDATE);
    }
    void f_Show() override {
        constexpr int kLevel = 525, kChief = 526, kMembers = 527;
        const auto* own = legions_.f_getUserLegion();
        // Without a guild, or before its record has come, the labels stay as they are.
        if (!own) return;
        const auto level = own->mLevelTemplate();
        f_SetSprite("LegionIcon", own->Icon);
        f_SetText("InfoLegionName", own->LegionName);
        f_SetText("LevelLabel", tr(kLevel, own->Lv));
        f_ShowLegionExp(*this, "ExpSlider", *own);
        f_SetText("ChiefLabel", tr(kChief, DataPool::m_GeneralPlayerPool->f_GetName(own->MasterUserId)));
        // The level table may have no row for this level; the upper limit then reads 0 instead of
        // going through null.
        f_SetText("MemberLabel", tr(kMembers, members_.m_iMemberNum(), level ? level->iCountMax : 0));
        for (const auto* words : {&kNotice, &kManifesto}) {
            const auto& text = own->*words->text;
            f_SetText(words->label, text.empty() ? std::string(words->usual) : text);
        }
        // An empty string from f_WhyNotPermitted means that he has the right. These two buttons
        // are given the reason against them, while the two for writing texts are switched off for
        // whoever may not write.
        f_SetWhyNot("ApplicantListBtn", members_.f_WhyNotPermitted(ApplicantList));
        f_SetWhyNot("DissolveBtn", whyNotDissolve());
        f_SetActive("NoticeBtn", members_.f_IsEnoughPermission(SetNotice));
        f_SetActive("ManifestoBtn", members_.f_IsEnoughPermission(SetManifesto));
    }

    // The row picked by the button travels through the dialog to send. Cancelling calls
    // closeDialog at once; confirming reaches it through saved, after the server has agreed.
    void write(const Words* words) {
        constexpr int kConfirm = 531, kCancel = 532;
        f_OpenPage(
            LabelPopupMenuParams{.LabelTitel = tr(words->title),
                                 .DefaultLabel = tr(words->placeholder),
                                 .BtnLabel1 = tr(kConfirm),
                                 .BtnHandle1 = f_Later<const std::string&>(&HallInfoSubPanel::send, words),
                                 .BtnLabel2 = tr(kCancel),
                                 .BtnHandle2 = f_Later<const std::string&>(&HallInfoSubPanel::closeDialog)});
    }
    void closeDialog() { f_ClosePage(LabelPopupMenuParams::page); }
    // The checks run before anything is sent, and none of them calls closeDialog, so a refused
    // text can be corrected where it stands.
    void send(const Words* words, const std::string& text) {
        constexpr int kEmpty = 533, kTooLong = 534;
        if (text.empty()) return Ui_Trip(tr(kEmpty));
        // The limit counts bytes, but one letter may take several. So the tip names how many
        // letters of this very text fit, not the byte limit.
        if (std::ssize(text) > words->most)
            return Ui_Trip(tr(kTooLong, lettersWithin(text, static_cast<std::size_t>(words->most))));
        // LegionInfor splits a guild's texts at this sign. Its own check would answer with a bare
        // parameter error, so the player hears the reason here.
        if (text.find('#') != text.npos) return Ui_Trip("Không thể dùng dấu # ở đây");
        (legions_.*words->send)(
            text, f_Answer(&HallInfoSubPanel::saved, Failed{tr(words->notSaved)}, words->saved));
    }
    void saved(int what) {
        closeDialog();
        told(what);
    }
    void told(int what) { Ui_Trip(tr(what)); }

    // An empty string means that he may dissolve the guild. A missing right is named before the
    // size; exactly kMost members still pass, one more is too many.
    std::string whyNotDissolve() const {
        constexpr int kTooMany = 543, kMost = LegionConst::LEGION_DISSOLVE_MEMBER_LIMIT;
        if (auto why = members_.f_WhyNotPermitted(DissolveLegion); !why.empty()) return why;
        return members_.m_iMemberNum() > kMost ? tr(kTooMany, kMost) : "";
    }
    void askToDissolve() {
        constexpr int kTitle = 528, kConfirm = 531, kCancel = 532, kQuestion = 544;
        f_OpenPage(PopupMenuParams{.mTitle = tr(kTitle),
                                   .mContent = tr(kQuestion),
                                   .mBtn1Label = tr(kConfirm),
                                   .mBtn1ClickHandle = f_Later<>(&HallInfoSubPanel::dissolve),
                                   .mBtn2Label = tr(kCancel)});
    }
    void dissolve() {
        constexpr int kInBattle = 546;
        // Success leads to f_Show, which returns early once the guild's record can no longer be
        // found. A guild in battle has a text of its own; the general one is empty.
        members_.f_LegionDissolve(
            f_Answer(&HallInfoSubPanel::f_Show, Failed{"", {{eOR_LegionInBattle, kInBattle}}}));
    }

    // Both references are bound when the panel is made, so the pools must exist by then and
    // outlast it.
    LegionInfor& legions_ = *DataPool::m_LegionInfor;
    LegionPlayerPool& members_ = *DataPool::m_LegionPlayerPool;
};

// Everybody in the guild, and what the player may do with each.
class HallMemberSubPanel : public WithList<SubPanelBase> {
public:
    using WithList::WithList;

private:
    // What is done to a member once the player has confirmed it.
    struct Deed {
        // A pointer to member, so that kicking out, deposing and handing over can share ask, act
        // and done. The numbers below are ids for tr, and the question takes the member's name as
        // its argument.
        void (LegionPlayerPool::*request)(std::int64_t, SocketCallbackDT);
        int title, question, confirm, cancel, done, notDone;
    };
    static constexpr Deed kKickOut{&LegionPlayerPool::f_LegionKickout, 555, 554, 556, 557, 569, 570};
    static constexpr Deed kDepose{&LegionPlayerPool::f_LegionDimiss, 560, 559, 561, 562, 575, 576};
    static constexpr Deed kHandOver{&LegionPlayerPool::f_LegionHandover, 560, 563, 561, 562, 578, 579};

    void f_RegEvent() override {
        // A choice left from before would bring its mask back, so it starts at 0, which stands for
        // nobody.
        appointed_ = 0;
        f_GetObject("LegionMemberParent")->scrollTo(0);
        f_ShowOn(UIMessageDef::UI_LEGION_MEMBER_DATA_UPDATE);
        f_ShowOn(UIMessageDef::UI_SELF_LEGION_INFO_UPDATE);  // his own post is told by the other server
    }
    void f_Ask() override { members_.f_ExecuteAfterLegionMemInit(f_AnswerList()); }
    void f_Show() override {
        const auto members = members_.f_GetMembers();
        f_Fill("LegionMemberParent", members, &HallMemberSubPanel::showMember);
        f_ShowEmptyTip("NullTip", members.empty());
    }
    // Draws one row: its texts, then which buttons show, then what speaks against them, then what
    // they do. A row has two faces, the usual one and the one for choosing a post, and chooses
    // switches between them.
    void showMember(UIPart& cell, const LegionMemberPoolDT& member) {
        constexpr int kTotal = 586, kToday = 587, kNotYet = 564, kChiefStays = 549;
        constexpr int kTooMany = 558, kMost = LegionConst::LEGION_DEPUTY_MAX_NUM;
        const std::int64_t id = member.iId;
        const int post = member.m_iLegionPostion, own = DataPool::m_LegionInfor->m_Self().pos;
        const bool isSelf = id == DataPool::m_UserData->m_iUserId;
        f_ShowPlayer(cell, id);
        cell.f_SetText("GuildLabel", fmt::format("[goldText]{}[-]   {}   {}   {}", f_GetPosDesc(post),
                                                 tr(kTotal, member.m_iTotalContri),
                                                 tr(kToday, member.m_iTodayContri), f_GetLastSeen(id)));
        const bool chooses = id == appointed_;
        const bool canAppoint = own == eLegionPos_Chief && post != eLegionPos_Chief;
        cell.f_SetActive("BecomChiefBtn", chooses && canAppoint);
        // The post decides between this button and the next: a plain member can be made deputy, a
        // deputy can be deposed, and so the two don't show together.
        cell.f_SetActive("BecomDeputyBtn", chooses && canAppoint && post == eLegionPos_Member);
        cell.f_SetActive("DeposeBtn", chooses && canAppoint && post == eLegionPos_Deputy);
        cell.f_SetActive("Mask", chooses);
        cell.f_SetActive("AppointBtn", !chooses && canAppoint);
        // A smaller number is the higher post. So nobody is offered the removal of an equal or of
        // someone above him.
        cell.f_SetActive("KickOutBtn", !chooses && own < post);
        // The chief doesn't get this button, but the head icon leads to the same look.
        cell.f_SetActive("LookBtn", own != eLegionPos_Chief && !isSelf);
        cell.f_SetActive("DelateBtn", own != eLegionPos_Chief && post == eLegionPos_Chief);
        cell.f_SetActive("ExiteBtn", isSelf);
        cell.f_SetWhyNot("BecomDeputyBtn", members_.m_iDeputyNum() >= kMost ? tr(kTooMany, kMost) : "");
        // Two things count here: the chief has been away long enough, and the player has the
        // price.
        cell.f_SetWhyNot("DelateBtn", hasLeft(id) ? "" : tr(kNotYet),
                         f_IsEnoughMoney(eUserAttr_Sycee, LegionConst::LEGION_IMPEACH_COST, false));
        cell.f_SetWhyNot("ExiteBtn", own == eLegionPos_Chief ? tr(kChiefStays) : "");
        // The handlers are set again at each drawing, because they carry the id of the member whom
        // the cell shows now. Mask passes 0, so a click on it ends the choice.
        cell.f_RegClickEvent({{"Icon", &HallMemberSubPanel::look, id},
                              {"LookBtn", &HallMemberSubPanel::look, id},
                              {"AppointBtn", &HallMemberSubPanel::choosePost, id},
                              {"Mask", &HallMemberSubPanel::choosePost, std::int64_t{0}},
                              {"BecomChiefBtn", &HallMemberSubPanel::ask, &kHandOver, id},
                              {"BecomDeputyBtn", &HallMemberSubPanel::appoint, id},
                              {"DeposeBtn", &HallMemberSubPanel::ask, &kDepose, id},
                              {"KickOutBtn", &HallMemberSubPanel::ask, &kKickOut, id},
                              {"DelateBtn", &HallMemberSubPanel::askToImpeach},
                              {"ExiteBtn", &HallMemberSubPanel::askToQuit}});
    }

    // The whole list is drawn again because two rows can change. Going from member 5 to member 8,
    // row 5 gets its usual buttons back and row 8 gets the mask.
    void choosePost(std::int64_t member) {
        appointed_ = member;
        f_Show();
    }
    void look(std::int64_t member) {
        constexpr int kSelf = 548;
        if (member == DataPool::m_UserData->m_iUserId) return Ui_Trip(tr(kSelf));
        f_OpenPage(LookPlayerInfoParam{member});
    }
    void ask(const Deed* deed, std::int64_t member) {
        // Ends any choice of a post before the question opens, so the list is back to normal
        // whether he confirms or not. The member goes on as a bound argument, for appointed_ is 0
        // from here on.
        choosePost(0);
        const auto name = DataPool::m_GeneralPlayerPool->f_GetName(member);
        askFor(deed->title, tr(deed->question, name), f_Later<>(&HallMemberSubPanel::act, deed, member),
               deed->confirm, deed->cancel);
    }
    void act(const Deed* deed, std::int64_t member) {
        (members_.*deed->request)(member,
                                  f_Answer(&HallMemberSubPanel::done, Failed{tr(deed->notDone)}, deed->done));
    }
    // Gives the tip and draws nothing; the list follows through the update messages registered in
    // f_RegEvent.
    void done(int what) { Ui_Trip(tr(what)); }
    // The default button texts serve askToImpeach; ask and askToQuit bring their own.
    void askFor(int title, std::string question, Callback<> act, int confirm = 561, int cancel = 562) {
        f_OpenPage(PopupMenuParams{.mTitle = tr(title),
                                   .mContent = std::move(question),
                                   .mBtn1Label = tr(confirm),
                                   .mBtn1ClickHandle = std::move(act),
                                   .mBtn2Label = tr(cancel)});
    }

    // This goes out without a question, unlike handing over and deposing.
    void appoint(std::int64_t member) {
        constexpr int kAppointed = 572, kNotAppointed = 573;
        choosePost(0);
        members_.f_LegionAppoint(member,
                                 f_Answer(&HallMemberSubPanel::done, Failed{tr(kNotAppointed)}, kAppointed));
    }
    // So long ago that another one may take his place.
    static bool hasLeft(std::int64_t chief) {
        const i32 left = DataPool::m_GeneralPlayerPool->f_GetPlayer(chief).m_UserExtra.offlineTime;
        // A time of 0 doesn't count as gone; without that test the difference would be the whole
        // server time and pass the limit at once. An absence of exactly the limit isn't enough
        // yet.
        return left &&
               GameSocket::GetInstance().f_GetServerTime() - left > LegionConst::LEGION_IMPEACH_TIME_DIS;
    }
    void askToImpeach() {
        constexpr int kTitle = 560, kPrice = 565, kQuestion = 566;
        // The button was judged at the last drawing and the money may have been spent since, so it
        // is looked at again before the question opens.
        if (!f_CanPay(eUserAttr_Sycee, LegionConst::LEGION_IMPEACH_COST,
                      tr(kPrice, LegionConst::LEGION_IMPEACH_COST)))
            return;
        askFor(kTitle, tr(kQuestion, LegionConst::LEGION_IMPEACH_COST),
               f_Later<>(&HallMemberSubPanel::impeach));
    }
    void impeach() {
        constexpr int kImpeached = 581, kNotImpeached = 582;
        members_.f_LegionImpeach(f_Answer(&HallMemberSubPanel::done, Failed{tr(kNotImpeached)}, kImpeached));
    }
    void askToQuit() {
        constexpr int kTitle = 551, kQuestion = 550, kLeave = 552, kStay = 553;
        askFor(kTitle, tr(kQuestion), f_Later<>(&HallMemberSubPanel::quit), kLeave, kStay);
    }
    void quit() {
        constexpr int kStillThere = 567;
        // Success draws the list again without a tip; a refusal brings the text.
        members_.f_LegionQuit(f_Answer(&HallMemberSubPanel::f_Show, Failed{tr(kStillThere)}));
    }

    LegionPlayerPool& members_ = *DataPool::m_LegionPlayerPool;
    std::int64_t appointed_ = 0;  // for whom the chief is choosing a post
};

// What the members have done for the guild today.
class HallDynamicSubPanel : public WithList<SubPanelBase> {
public:
    using WithList::WithList;

private:
    void f_Ask() override { members_.f_ExecuteAfterLegionMemInit(f_AnswerList()); }
    void f_Show() override {
        // A container of its own, so dropping and sorting below leave the pool's order alone.
        auto givers = members_.f_GetMembers();
        std::erase_if(givers, [](const LegionMemberPoolDT& member) { return member.m_iTodayContri <= 0; });
        // Gifts of 5, 0, 8 and 5 end up as 8, 5, 5: the 0 is already out, and the two fives keep
        // the order they had in the pool, as the sort is stable.
        std::ranges::stable_sort(givers, std::greater{}, &LegionMemberPoolDT::m_iTodayContri);
        f_Fill("Givers", givers, &HallDynamicSubPanel::showGiver);
        f_ShowEmptyTip("NullTip", givers.empty());
    }
    void showGiver(UIPart& cell, const LegionMemberPoolDT& giver) {
        f_ShowHead(cell, "Icon", giver.iId);
        cell.f_SetText("Gift",
                       fmt::format("Hôm nay đã góp [good]{}[-] Cống hiến", int{giver.m_iTodayContri}));
    }

    LegionPlayerPool& members_ = *DataPool::m_LegionPlayerPool;
};

// Names a button and a panel for each tab and asks for the members up front. The info tab needs
// their number but doesn't ask for them itself.
class LegionHallPage : public UIFramwork {
    void f_CustomAwake() override {
        f_AddTab<HallInfoSubPanel>("InfoBtn", "HallInfoSubPanel");
        f_AddTab<HallMemberSubPanel>("MemberBtn", "HallMemberSubPanel");
        f_AddTab<HallDynamicSubPanel>("DynamicBtn", "HallDynamicSubPanel");
    }
    // Who may be dissolved follows from how many they are.
    void f_Ask() override { DataPool::m_LegionPlayerPool->f_ExecuteAfterLegionMemInit(); }
};

// Ties the class to its page name when the program starts; nothing else here mentions the class.
const PageOf<LegionHallPage> page(UIPageName::LegionHallPage);
}  // namespace
