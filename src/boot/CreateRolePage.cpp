#include <array>

#include "boot/RoleNamePage.h"
#include "core/data/GameConst.h"
#include "core/data/ModelLook.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/net/GameSocket.h"
#include "core/net/LoginMessages.h"
#include "core/net/SocketCommand.h"
#include "core/res/AudioManager.h"
#include "core/ui/PageNames.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "dungeon/Spoils.h"
#include "framework/core/zqTimeEvent.h"
#include "look/Model.h"
#include "tables/HeroTables.h"
#include "tables/SkillTables.h"

namespace {
constexpr int kFirstNameFault = 1662, kNameTaken = 1667, kNotCreated = 1668;
constexpr float kPatience = 15;

struct Role {
    int card;
    const char *button, *model, *text, *greeting;
    std::array<const char*, 2> skills;
};
constexpr std::array kRoles{
    Role{1000, "BtnRoleBoy", "BoyModelPoint", "BoyTexText", "Intro_Boy", {"Skill_1", "Skill_2"}},
    Role{1001, "BtnRoleGirl", "GirlModelPoint", "GirlTexText", "Intro_Girl", {"Skill_1_2", "Skill_2_2"}}};

// A new player chooses which of two heroes he will be, and his name.
class CreateRolePage : public RoleNamePage {
    enum RoleType { Boy, Girl };

    void f_CustomAwake() override {
        makeRole(Boy);
        makeRole(Girl);
        f_RegClickEvent({{"BtnBeginGame", &CreateRolePage::submit}, {"Dice", &CreateRolePage::requestName}});
        GameSocket::GetInstance().f_AddListener(SC_RoleDIY, this, &CreateRolePage::onSubmitted);
    }
    // Opened again, it follows a lost connection, which perhaps took the answer with it. His name stays.
    void UI_OPEN(const Value& oData) override {
        if (!f_IsOpen()) f_SetText("InputRoleName", "");
        RoleNamePage::UI_OPEN(oData);
    }
    void f_RegEvent() override {
        f_AddListener(UIMessageDef::UI_STARTGAME, &CreateRolePage::startGame);
        isMade_ = false;
        stopWaiting();
        if (f_GetObject("InputRoleName")->text().empty()) showSelected();
    }
    void makeRole(RoleType type) {
        const auto& role = kRoles[type];
        const auto card = tables::m_CardSC.f_GetSC(role.card);
        f_RegClickEvent(role.button, &CreateRolePage::selectRole, type);
        f_SetText(role.text, card ? card->szCardDesc : "");
        models_[type] = Model::create(card ? f_GetLook(*card).model : 0, f_GetObject(role.model));
        models_[type]->play("Stand", true);
        const auto magics = card ? tables::m_MagicSC.m_aMagicDT(*card) : std::array<RowRef<MagicDT>, 4>();
        for (std::size_t i = 0; i < role.skills.size(); ++i) {
            const auto number = 1 + i + type * role.skills.size();
            const auto info = fmt::format("Info{}", number);
            f_SetActive(info, false);
            f_SetActive(role.skills[i], magics[i] != nullptr);
            if (!magics[i]) continue;
            f_SetText(role.skills[i], magics[i]->szName);
            f_SetText(info, fmt::format("[goldText]{}[-]\n\n{}", magics[i]->szName, magics[i]->szReadme));
            f_RegClickEvent(role.skills[i], &CreateRolePage::f_SetActive, info, true);
            f_RegClickEvent(fmt::format("Closeinfo{}", number), &CreateRolePage::f_SetActive, info, false);
        }
    }
    void selectRole(RoleType type) {
        if (type == selectRoleType) return;
        selectRoleType = type;
        showSelected();
    }
    void showSelected() {
        for (const auto type : {Boy, Girl}) {
            f_Set(kRoles[type].button, "checked", type == selectRoleType);
            models_[type]->object().setGrey(type != selectRoleType);
        }
        models_[selectRoleType]->play("Victory");
        models_[selectRoleType]->queue("Stand", true);
        AudioManager::GetInstance().f_PlayAudioEffect(kRoles[selectRoleType].greeting);
        requestName();
    }
    void requestName() { f_RequestNewName(selectRoleType); }
    void submit() {
        const auto name = f_GetRoleName(kFirstNameFault);
        if (name.empty()) return;
        f_OpenOrCloseWaitTip(true);
        if (patience_ != zqTimeEvent::kNone) return;  // he had stopped waiting for it
        patience_ = f_After(kPatience, &CreateRolePage::onSilence);
        asked_ = name;
        GameSocket::GetInstance().f_SendBuf(CS_RoleDIY, CreateSocketBuf(int{selectRoleType}, Text<28>(name)));
    }
    void onSubmitted(int orCode) {
        if (isMade_) return;  // he has sent it twice
        stopWaiting();
        isMade_ = orCode == OR_Succeed;
        if (isMade_) {
            DataPool::m_UserData->m_szRoleName = asked_;
            return beginStory();
        }
        Ui_Trip(orCode == eOR_DuplicateRoleName ? tr(kNameTaken) : f_GetFailure(orCode, tr(kNotCreated)));
    }
    // He lost the connection while his role was made, and finds it ready when he is back.
    void startGame() {
        if (std::exchange(isMade_, true)) return;
        stopWaiting();
        beginStory();
    }
    void beginStory() {
        f_AwaitFirstWin(GameConst::PLOT_TOLLGATEID);
        RuntimeValues::m_Battle2MenuProcessParam = {};
        f_OpenPage(LoadingParam{EM_Scene::GameMain});
    }
    void onSilence() {
        stopWaiting();
        Ui_Trip("Máy chủ không trả lời. Hãy thử lại.");
    }
    void stopWaiting() {
        zqTimeEvent::GetInstance().f_UnRegEvent(std::exchange(patience_, zqTimeEvent::kNone));
        f_OpenOrCloseWaitTip(false);
    }

    RoleType selectRoleType = Boy;
    bool isMade_ = false;
    int patience_ = zqTimeEvent::kNone;
    std::string asked_;  // the name that was sent last
    std::array<Ref<Model>, 2> models_;
};

const PageOf<CreateRolePage> page(UIPageName::CreateRolePage, UIPlace::Login);
}  // namespace
