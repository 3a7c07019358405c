/*
 * Lists those who want to join the player's guild and sends an officer's decision on them. f_Ask
 * requests the members and the applicants, and f_Show draws what the player pool holds. A click
 * runs respond, which keeps the applicant's id in asked_ and hands over one handler for success
 * and one for refusal.
 */
#include "core/net/SocketCommand.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/WithList.h"
#include "guild/LegionInfor.h"
#include "guild/LegionPlayerPool.h"
#include "guild/PageNames.h"
#include "social/GeneralPlayerPool.h"
#include "social/PlayerCard.h"
#include "tables/GuildTables.h"

namespace {
// Who wants to come into the guild. Its officers decide.
class LegionApplicantPage : public WithList<UIFramwork> {
    void f_CustomAwake() override {
        // f_Show draws on all three: the applicants, the count of members, and the guild's level
        // with its limit.
        f_ShowOn(UIMessageDef::UI_LEGION_APPLICANT_DATA_UPDATE);
        f_ShowOn(UIMessageDef::UI_LEGION_MEMBER_DATA_UPDATE);
        f_ShowOn(UIMessageDef::UI_SELF_LEGION_INFO_UPDATE);
    }
    void f_RegEvent() override { f_GetObject("LegionApplicantParent")->scrollTo(0); }
    void f_Ask() override {
        members_.f_ExecuteAfterLegionMemInit();  // how many they are
        members_.f_ExecuteAfterApplicantList(f_AnswerList());
    }
    void f_Show() override {
        const auto& applicants = members_.f_GetApplicantList();
        f_Fill("LegionApplicantParent", applicants, &LegionApplicantPage::showApplicant);
        f_ShowEmptyTip("NullTip", applicants.empty());
        const auto* own = DataPool::m_LegionInfor->f_getUserLegion();
        // The guild or its level may be missing. Then the member count is left as it is, while the
        // list is still filled.
        const auto level = own ? own->mLevelTemplate() : nullptr;
        if (level)
            f_SetText("MemberNum", fmt::format("[goldText]Thành viên：[-]{}/{}", members_.m_iMemberNum(),
                                               level->iCountMax));
    }
    void showApplicant(UIPart& cell, std::int64_t id) {
        f_ShowPlayer(cell, id);
        // The two buttons are tied to separate permissions, so one can be barred while the other
        // is open.
        cell.f_SetWhyNot("AcceptBtn", members_.f_WhyNotPermitted(EM_LegionOperateType::AcceptApplicant));
        cell.f_SetWhyNot("DisacceptBtn",
                         members_.f_WhyNotPermitted(EM_LegionOperateType::DisacceptApplicant));
        // The id and the decision are bound to the click, so respond needn't know the cell.
        cell.f_RegClickEvent({{"AcceptBtn", &LegionApplicantPage::respond, id, true},
                              {"DisacceptBtn", &LegionApplicantPage::respond, id, false}});
    }
    void respond(std::int64_t id, bool isAccepted) {
        // onRefused is given only a code, and needs the id to tell which guild the player has
        // joined.
        asked_ = id;
        // The success text depends on the decision and is chosen now, because the answer handler
        // takes no arguments.
        const auto told = isAccepted ? &LegionApplicantPage::tellAccepted : &LegionApplicantPage::tellRefused;
        members_.f_LegionRespond(id, isAccepted, f_Answer(told, &LegionApplicantPage::onRefused));
    }
    void tellAccepted() { Ui_Trip("Đã duyệt"); }
    void tellRefused() { Ui_Trip("Đã từ chối"); }
    // To an officer these codes say something else than to who wants to come in.
    void onRefused(int result) {
        constexpr int kFull = 61019;
        switch (result) {
            case eOR_LegionAlreadyIn:  // another officer may have taken him in
                // Found among the members held here, he is in this guild. Otherwise he must have
                // joined another.
                return Ui_Trip(std::ranges::count(members_.f_GetMembers(), asked_, &LegionMemberPoolDT::iId)
                                   ? "Người chơi đã vào Quân Đoàn này"
                                   : "Người chơi đã vào Quân Đoàn khác");
            case eOR_LegionApplyOvertime:
                return Ui_Trip("Đã hết hạn");
            // The general code is told as a full guild, just like kFull. Codes without a case get
            // the common error text.
            case eOR_Default:
            case kFull:
                return Ui_Trip("Quân Đoàn đã đạt giới hạn thành viên");
            default:
                return Ui_Trip(f_GetError(result));
        }
    }

    std::int64_t asked_ = 0;
    LegionPlayerPool& members_ = *DataPool::m_LegionPlayerPool;
};

const PageOf<LegionApplicantPage> page(UIPageName::LegionApplicantPage);
}  // namespace
