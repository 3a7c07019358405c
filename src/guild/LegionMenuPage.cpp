#include "core/data/ReddotMessagePool.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/res/AudioManager.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "guild/LegionBattleParams.h"
#include "guild/LegionDungeonParams.h"
#include "guild/LegionDungeonPool.h"
#include "guild/LegionPlayerPool.h"
#include "guild/LegionRedPacketPool.h"
#include "guild/LegionTools.h"
#include "guild/PageNames.h"
#include "shop/ShopMutiParam.h"

namespace {
// The camp of the player's guild, with a door to all that its members do.
class LegionMenuPage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent({{"HallBtn", &LegionMenuPage::f_OpenOver, UIPageName::LegionHallPage},
                         {"ShopBtn", &LegionMenuPage::f_OpenOver, ShopMutiParam{eShopMuti_Legion}},
                         {"SkillBtn", &LegionMenuPage::f_OpenOver, UIPageName::LegionSkillPage},
                         {"RedPacketBtn", &LegionMenuPage::f_OpenOver, UIPageName::LegionRedPacketPage},
                         {"Btn_Sacrifice", &LegionMenuPage::f_OpenOver, UIPageName::LegionSacrifice},
                         {"Btn_LegionRank", &LegionMenuPage::f_OpenOver, UIPageName::LegionRankPage},
                         {"DungeonBtn", &LegionMenuPage::f_OpenOver, UIPageName::LegionChapterPage},
                         {"BtnLegionBattle", &LegionMenuPage::f_OpenOver, LegionBattleParam::page},
                         {"Btn_LegionUp", UIPageName::LegionUpSuc}});
        f_RegReddot("HallBtn", {EM_ReddotMsgType::LegionApplicantList});
        f_RegReddot("DungeonBtn", {EM_ReddotMsgType::LegionChapetAward});
        f_RegReddot("RedPacketBtn", {EM_ReddotMsgType::LegionRedPacket});
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_LegionContribution});
        f_ShowOn(UIMessageDef::UI_SELF_LEGION_INFO_UPDATE);
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
    }
    void UI_OPEN(const Value& given) override {
        UIFramwork::UI_OPEN(given);
        const auto* fight = given.get<Battle2MenuProcessParam>();
        if (!fight) return;
        RuntimeValues::m_Battle2MenuProcessParam = {};
        f_After(0, &LegionMenuPage::goBackTo, *fight);  // once this page is there
    }
    void goBackTo(const Battle2MenuProcessParam& fight) {
        f_OpenOver(PageCall::f_ByName(fight.m_emType == EM_Battle2MenuType::LegionBattle
                                          ? LegionBattleParam::page
                                          : LegionTollgateParam::page,
                                      fight));
    }
    void f_RegEvent() override {
        if (!legions_.m_Self().legionId)  // he was thrown out during a fight
            return void(f_After(0, &LegionMenuPage::leave));
        f_PlayMusic(EM_MusicType::Legion);
    }
    void f_Ask() override {
        legions_.f_LegionInfo({});
        legions_.f_SendSacrificeInfo();
        auto& packets = *DataPool::m_LegionRedPacketPool;
        if (packets.m_IsKnown && !f_AsksAgain()) return;  // who comes from the main menu has asked there
        packets.f_GetRedPacketInfo({});
        DataPool::m_LegionDungeonPool->f_InitFiniChapter({});
    }
    void leave() { f_LeaveRooms(); }
    void f_Show() override {
        const auto* own = legions_.f_getUserLegion();
        if (!own) return;
        f_SetSprite("Flag", own->Icon);
        f_SetText("LegionNameLabel", own->LegionName);
        f_SetText("LegionLv", fmt::format("Cấp {}", own->Lv));
        f_ShowLegionExp(*this, "ExpSlider", *own);
        f_SetText("ContributeLabel",
                  fmt::format("Cống hiến: {}",
                              dotted(DataPool::m_UserData->f_GetProperty(eUserAttr_LegionContribution))));
        const int need = f_GetLvUpExpValue(own->Lv);
        f_SetActive("Btn_LegionUp", need && own->Exp > need);
        const auto whyNot =
            DataPool::m_LegionPlayerPool->f_WhyNotPermitted(EM_LegionOperateType::LevelUpLegion);
        f_SetWhyNot("Btn_LegionUp", whyNot);
        f_SetReddot("Btn_LegionUp", whyNot.empty());
        f_SetReddot("Btn_Sacrifice", legions_.f_HasSacrificeBox());
    }

    LegionInfor& legions_ = *DataPool::m_LegionInfor;
};

const PageOf<LegionMenuPage> page(UIPageName::LegionMenuPage);
}  // namespace
