#include "core/data/UserData.h"
#include "core/net/GameSocket.h"
#include "core/net/SocketCommand.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/WithList.h"
#include "core/util/GameTools.h"
#include "core/util/WordFilter.h"
#include "guild/LegionConst.h"
#include "guild/LegionTools.h"
#include "guild/PageNames.h"
#include "social/GeneralPlayerPool.h"
#include "tables/GuildTables.h"
#include "toolkit/EnoughMoney.h"

// The pages for who belongs to no guild.
namespace {
// What the player calls a guild. With a word that nobody should read, he is told so and there is no name.
std::optional<std::string> readName(UIPart& page, std::string_view input, int blocked) {
    const auto name = f_Trimmed(page.f_GetObject(input)->text());
    if (DataPool::m_BlockWordPool->f_CheckValidity(name) && name.find('#') == name.npos) return name;
    Ui_Trip(tr(blocked));
    return {};
}
// The texts say that a name is empty, too short or too long.
bool hasGoodLength(std::string_view name, int empty, int tooShort, int tooLong) {
    const int fault = name.empty()                                               ? empty
                      : std::ssize(name) < LegionConst::LEGION_NAME_BYTE_MIN_NUM ? tooShort
                      : std::ssize(name) > LegionConst::LEGION_NAME_BYTE_MAX_NUM ? tooLong
                                                                                 : 0;
    if (fault) Ui_Trip(tr(fault));
    return !fault;
}

bool mustWait() {
    const int since = GameSocket::GetInstance().f_GetServerTime() - DataPool::m_LegionInfor->m_Self().ioTime;
    return since <= LegionConst::LEGION_JOIN_AGAIN_TIME_DIS;
}

// All guilds, and one by its name. The player asks some of them to let him in, or founds another.
class LegionListPage : public WithList<UIFramwork> {
    static constexpr int kSent = 440, kTakenBack = 1556;

    void f_CustomAwake() override {
        f_RegClickEvent({{"LegionCreateBtn", UIPageName::LegionCreatePage},
                         {"SearchBtn", &LegionListPage::search},
                         {"ReturnListBtn", &LegionListPage::showAll}});
        f_RegInputEvent("LegionListParent", InputEvent::ScrollEnd, &LegionListPage::readOn);
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_LegionContribution});
        f_ShowOn(UIMessageDef::UI_LEGION_SELf_LEGION_APPLY_LIST_UPDATE);
    }
    void f_RegEvent() override {
        constexpr int kHint = 427;
        f_Set("SearchInput", "placeholder", tr(kHint));
        f_SetText("SearchInput", "");
        legions_.m_SearchLegionInfo = nullptr;
        f_GetObject("LegionListParent")->scrollTo(0);
    }
    void f_Show() override {
        if (legions_.f_getUserLegion()) return enter();
        const auto* found = legions_.m_SearchLegionInfo;  // in place of all
        const auto shown = found ? LegionInfor::List{found} : legions_.f_GetLegionList();
        f_Fill("LegionListParent", shown, &LegionListPage::showLegion);
        f_SetActive("ReturnListBtn", found != nullptr);
        f_ShowEmptyTip("NullTip", shown.empty());
    }
    void showLegion(UIPart& cell, const LegionInfoPoolDT& legion) {
        constexpr int kChief = 446, kMembers = 447;
        const auto level = legion.mLevelTemplate();
        const int most = level ? level->iCountMax : legion.MemberNum + 1;
        const bool isFull = legion.MemberNum >= most;
        const bool isAsked = legions_.m_SelfApplyLegions().contains(legion.iId);
        cell.f_SetSprite("Icon", legion.Icon);
        cell.f_SetText("Name", fmt::format("{}  [goldText]Cấp {}", legion.LegionName, legion.Lv));
        cell.f_SetText("ChiefName",
                       tr(kChief, DataPool::m_GeneralPlayerPool->f_GetName(legion.MasterUserId)));
        cell.f_SetText("MemNum", tr(kMembers, legion.MemberNum, most));
        cell.f_SetText("Manifesto", legion.Manifesto.empty()
                                        ? std::string(LegionConst::LEGION_MANIFESTO_DEFAULT_VALUE)
                                        : legion.Manifesto);
        cell.f_SetActive("FullBtn", isFull);
        cell.f_SetActive("CanelApplyBtn", !isFull && isAsked);
        cell.f_SetActive("ApplyBtn", !isFull && !isAsked);
        cell.f_SetWhyNot("ApplyBtn", whyNotApply());
        cell.f_RegClickEvent({{"ApplyBtn", &LegionListPage::apply, legion.iId},
                              {"CanelApplyBtn", &LegionListPage::takeBack, legion.iId}});
    }

    void f_Ask() override {
        legions_.f_ExecuteAfterLegionInit();  // he may have been taken in unheard
        legions_.f_ExecuteAfterApplyList();
        legions_.f_ExecuteAfterLegionInfo(true, f_AnswerList());
    }
    void readOn() {
        if (!legions_.m_SearchLegionInfo) legions_.f_ExecuteAfterLegionInfo(false, f_AnswerList());
    }

    void search() {
        constexpr int kEmpty = 428, kBlocked = 429, kTooShort = 430, kTooLong = 431;
        const auto name = readName(*this, "SearchInput", kBlocked);
        if (name && hasGoodLength(*name, kEmpty, kTooShort, kTooLong))
            legions_.f_LegionSearch(*name, f_Told(&LegionListPage::f_Show));
    }
    void showAll() {
        legions_.m_SearchLegionInfo = nullptr;
        f_Show();
    }

    std::string whyNotApply() const {
        constexpr int kTooMany = 434, kWait = 435, kMost = LegionConst::LEGION_SELF_APPLY_MAX_NUM;
        if (std::ssize(legions_.m_SelfApplyLegions()) >= kMost) return tr(kTooMany, kMost);
        return mustWait() ? tr(kWait) : "";
    }
    void apply(std::int64_t legion) {
        legions_.f_LegionApply(legion, f_Answer(&LegionListPage::tell<kSent>, &LegionListPage::onRefused));
    }
    void takeBack(std::int64_t legion) {
        legions_.f_LegionDisapply(legion,
                                  f_Answer(&LegionListPage::tell<kTakenBack>, &LegionListPage::onRefused));
    }
    template <int done>
    void tell() {
        Ui_Trip(tr(done));
        f_Show();
    }
    // A guild that has gone meanwhile is no more in the list.
    void onRefused(int result) {
        Ui_Trip(f_GetError(result));
        if (result != eOR_LegionNotFound) return;
        legions_.m_SearchLegionInfo = nullptr;
        f_GetObject("LegionListParent")->scrollTo(0);
        f_AskAgain();
    }
    // He has founded a guild, or somebody has let him in while he was reading.
    void enter() {
        constexpr int kFounded = 464;
        if (f_GoOn(UIPageName::LegionMenuPage) && legions_.m_Self().pos == eLegionPos_Chief)
            Ui_Trip(tr(kFounded));
    }

    LegionInfor& legions_ = *DataPool::m_LegionInfor;
};

// A new guild needs a name and a flag.
class LegionCreatePage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent("CreateBtn", &LegionCreatePage::ask);
        f_SetText("CostLabel", LegionConst::LEGION_CREATE_COST);
    }
    void f_RegEvent() override {
        constexpr int kHint = 453;
        f_Set("LegionNameInput", "placeholder", tr(kHint));
        f_SetText("LegionNameInput", "");
        icon_ = LegionConst::LEGION_ICON_LIST[0];
    }
    void f_Show() override {
        f_Fill("FlagGrid", std::span(LegionConst::LEGION_ICON_LIST), &LegionCreatePage::showFlag);
        constexpr int kWait = 454, kVip = 456, kVipLevel = LegionConst::LEGION_CREATE_VIPLV;
        f_SetWhyNot("CreateBtn",
                    mustWait()                                       ? tr(kWait)
                    : DataPool::m_UserData->f_GetVipLv() < kVipLevel ? tr(kVip, kVipLevel)
                                                                     : "",
                    f_IsEnoughMoney(eUserAttr_Sycee, LegionConst::LEGION_CREATE_COST, false));
    }
    void showFlag(UIPart& cell, int icon) {
        cell.f_SetSprite("Flag", icon);
        cell.f_Set("", "checked", icon == icon_);
        cell.f_RegClickEvent(&LegionCreatePage::choose, icon);
    }
    void choose(int icon) {
        icon_ = icon;
        f_Show();
    }

    void ask() {
        constexpr int kBlocked = 455, kEmpty = 457, kTooShort = 458, kTooLong = 459, kQuestion = 460,
                      kTitle = 461, kFound = 462, kCancel = 463;
        const auto name = readName(*this, "LegionNameInput", kBlocked);
        if (!name) return;
        if (!f_IsEnoughMoney(eUserAttr_Sycee, LegionConst::LEGION_CREATE_COST, true)) return;
        if (!hasGoodLength(*name, kEmpty, kTooShort, kTooLong)) return;
        f_OpenPage(PopupMenuParams{.mTitle = tr(kTitle),
                                   .mContent = fmt::format("[goldText]{}[-]\n{}", f_GetPlainText(*name),
                                                           tr(kQuestion, LegionConst::LEGION_CREATE_COST)),
                                   .mBtn1Label = tr(kFound),
                                   .mBtn1ClickHandle = f_Later<>(&LegionCreatePage::found, *name),
                                   .mBtn2Label = tr(kCancel)});
    }
    void found(const std::string& name) {
        constexpr int kNotFounded = 466;
        DataPool::m_LegionInfor->f_LegionFound(icon_, 0, name,
                                               f_Answer(&LegionCreatePage::f_Close, Failed{tr(kNotFounded)}));
    }

    int icon_ = 0;
};

const PageOf<LegionListPage> list(UIPageName::LegionListPage);
const PageOf<LegionCreatePage> create(UIPageName::LegionCreatePage);
}  // namespace
