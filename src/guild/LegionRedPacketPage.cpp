#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/WithList.h"
#include "core/util/GameTools.h"
#include "guild/LegionRedPacketPool.h"
#include "guild/PageNames.h"
#include "social/GeneralPlayerPool.h"
#include "toolkit/Costs.h"
#include "toolkit/EnoughMoney.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr int kSentToday = 718, kLeft = 719, kSycee = 720, kNoneLeft = 721, kSent = 729, kMostToday = 732;
constexpr int kTakeFailed = 727;
constexpr std::array kPackets{Packet200, Packet500, Packet1000};

std::string_view pictureOf(int packet) {
    static constexpr std::array kPictures{"Icon_RedPacket5", "Icon_RedPacket10", "Icon_RedPacket20"};
    return packet >= Packet200 && packet <= Packet1000 ? kPictures[static_cast<std::size_t>(packet - 1)] : "";
}

// What the members of the guild have given each other, and the player's share in it.
class ReceivePanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_RegEvent() override {
        f_GetObject("ItemParent")->scrollTo(0);
        f_Every(1, &ReceivePanel::f_Show);  // who gives them is told later
    }

    void f_Show() override {
        f_SetText("TodayLeftRecvTimes", tr(kLeft, pool_.m_TodayLeftRecvTimes));
        f_SetActive("Nothing", pool_.m_IsKnown && pool_.f_GetAll().empty());
        f_Fill("ItemParent", pool_.f_GetAll(), &ReceivePanel::showPacket);
    }
    void showPacket(UIPart& cell, const RedPacketPoolDT& packet) {
        const auto [sycee, shares] = f_GetContent(packet.em_redPacket);
        const bool isEmpty = packet.m_CurSycee >= sycee || packet.m_CurCount >= shares;
        cell.f_SetSprite("Picture", pictureOf(packet.em_redPacket));
        cell.f_SetText("Player", DataPool::m_GeneralPlayerPool->f_GetName(packet.m_PlayerId));
        cell.f_SetText("Content", fmt::format("{}{}（{}/{}）", dotted(sycee), tr(kSycee),
                                              int{packet.m_CurCount}, shares));
        cell.f_Set("Taken", "value", static_cast<double>(packet.m_CurSycee) / std::max(sycee, 1));
        cell.f_SetText("Taken", fmt::format("{}/{}", dotted(packet.m_CurSycee), dotted(sycee)));
        cell.f_SetActive("BtnGet", packet.f_IsOpen());
        cell.f_SetActive("BtnLock", isEmpty);
        cell.f_SetActive("HasGet", !isEmpty && packet.m_MyIsGet);
        cell.f_RegClickEvent("BtnGet", &ReceivePanel::take, std::int64_t{packet.iId});
    }
    void take(std::int64_t packet) {
        if (pool_.m_TodayLeftRecvTimes < 1) return Ui_Trip(tr(kNoneLeft));
        pool_.f_ReceiveRedPacket(packet, f_Answer(&ReceivePanel::taken, &ReceivePanel::refused));
    }
    void taken() {
        f_OpenPage(GainAwardParam{{{EM_ResourceType::Money, eUserAttr_Sycee, pool_.m_GetSycee}}});
        f_Show();
    }
    void refused(int result) {
        constexpr int kExpired = 725, kTooLate = 726;
        Ui_Trip(result == eOR_OutOfTimeRange ? tr(kExpired)
                : result == eOR_TimesLimit   ? tr(kTooLate)
                                             : f_GetFailure(result, tr(kTakeFailed)));
        if (result == eOR_TimesLimit) pool_.f_GetRedPacketInfo({});  // others were faster
        f_Show();
    }

    LegionRedPacketPool& pool_ = *DataPool::m_LegionRedPacketPool;
};

// Lets the player give some sycee to the others.
class SendPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override {
        for (const auto packet : kPackets) f_RegClickEvent(buttonOf(packet), &SendPanel::choose, packet);
        f_RegClickEvent("BtnSendMoney", &SendPanel::send);
    }
    void f_RegEvent() override { f_Every(1, &SendPanel::f_Show); }  // how many he has sent is told later
    static std::string buttonOf(RedPacketType packet) {
        return fmt::format("BtnRed{}", f_GetContent(packet).sycee);
    }
    void f_Show() override {
        constexpr int kGiver = 11191;
        f_SetRole("RoleParent", f_GetLookByModelId(kGiver));
        f_SetText("LabelSendHintLeft", fmt::format("{}{}/{}", tr(kSentToday), pool_.m_curSendPacketTimes,
                                                   LegionRedPacketPool::m_DaySendPacketTimes));
        for (const auto packet : kPackets) f_Set(buttonOf(packet), "checked", packet == chosen_);
        f_SetText("BtnSendMoney", fmt::format("Phát {} KNB", dotted(f_GetContent(chosen_).sycee)));
        constexpr int kMost = LegionRedPacketPool::m_DaySendPacketTimes;
        f_SetStep(*this, "BtnSendMoney",
                  {{EM_ResourceType::Money, eUserAttr_Sycee, f_GetContent(chosen_).sycee}},
                  pool_.m_curSendPacketTimes < kMost ? "" : tr(kMostToday, kMost));
    }
    void choose(RedPacketType packet) {
        chosen_ = packet;
        f_Show();
    }
    void send() {
        if (!f_IsEnoughMoney(eUserAttr_Sycee, f_GetContent(chosen_).sycee, true)) return;
        pool_.f_SendRedPacket(chosen_, f_Answer(&SendPanel::sent));
    }
    void sent() {
        Ui_Trip(tr(kSent));
        f_Show();
    }

    LegionRedPacketPool& pool_ = *DataPool::m_LegionRedPacketPool;
    RedPacketType chosen_ = Packet200;
};

class LegionRedPacketPage : public WithList<UIFramwork> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnSendPage", &LegionRedPacketPage::f_OpenTab, 1},
                         {"BtnRank", UIPageName::LegionRedRankPage}});
        f_AddTab<ReceivePanel>("BtnReceiveTap", "ReceiveMoneyTap");
        f_AddTab<SendPanel>("BtnSendTap", "SendMoneyTap");
        f_RegReddot("BtnReceiveTap", {EM_ReddotMsgType::LegionRedPacket});
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_LegionContribution});
    }
    void f_Ask() override {
        constexpr int kNotTold = 722;
        pool_.f_GetRedPacketInfo(f_AnswerList(tr(kNotTold)));
    }
    void f_Show() override { f_ShowEmptyTip("NotTold", !pool_.m_IsKnown); }

    LegionRedPacketPool& pool_ = *DataPool::m_LegionRedPacketPool;
};

const PageOf<LegionRedPacketPage> page(UIPageName::LegionRedPacketPage);
}  // namespace
