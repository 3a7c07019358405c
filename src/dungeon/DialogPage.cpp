#include "core/data/GameConst.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/res/AudioManager.h"
#include "core/ui/UIFramwork.h"
#include "dungeon/DialogParam.h"
#include "engine/Movement.h"
#include "look/Model.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr ColourMatrix kInShade{{{.45F, 0, 0, 0}, {0, .42F, 0, 0}, {0, 0, .5F, 0}, {0, 0, 0, 1}}};

// A voice of the player's own sounds like a man's or a woman's.
std::string voiceOf(const DialogLine& line) {
    constexpr std::string_view kRole = "role";
    std::string voice(line.szMusic);
    const auto sex = std::to_string(DataPool::m_UserData->f_GetProperty(eUserAttr_MainCard) % 2);
    for (auto at = voice.find(kRole); at != voice.npos; at = voice.find(kRole, at + kRole.size()))
        voice.insert(at + kRole.size(), sex);
    return voice;
}

// People speak to each other: a touch completes what one says, and the next one lets another speak.
class DialogPage : public PageWith<DialogParam> {
    static constexpr int kRight = 1;

    void f_CustomAwake() override {
        _NeedCloseSound = false;
        f_RegClickEvent({{"MaskNext", &DialogPage::goOn}, {"BtnSkip", &DialogPage::end}});
    }

    void f_RegEvent() override {
        scene_ = RuntimeValues::m_curScene;
        line_ = 0;
        for (const auto* side : {"Left", "Right"}) f_SetActive(side, false);
        speak();
    }

    void speak() {
        const auto& line = f_Param().lines[line_];
        const bool isPlayer = line.iModeId == GameConst::PlayerRoleId, isRight = line.iAnchor == kRight;
        const auto* side = isRight ? "Right" : "Left";
        const auto speaker =
            f_SetRole(side, isPlayer ? f_GetLookByCardId(line.iModeId) : f_GetLookByModelId(line.iModeId));
        if (speaker) speaker->setColours(ColorMatrixTools::normal);
        if (auto* listener = f_GetObject(isRight ? "Left" : "Right")->get<Model>())
            listener->setColours(kInShade);
        Movement::alpha(*f_GetObject(side), .4, 1, {.seconds = .2});
        f_Set("Speaker", "mine", isRight);
        f_SetText("Speaker", isPlayer ? DataPool::m_UserData->m_szRoleName : line.szRoleName);
        typed_ = 0;
        AudioManager::GetInstance().f_PlayAudioDialog(voiceOf(line));
    }

    // Letter by letter. Those to come are there already, unseen, so that no word jumps to the next line.
    void f_Update() override {
        if (RuntimeValues::m_curScene != scene_) return f_Close();  // he has been logged out
        const auto text = f_Param().lines[line_].szDialog;
        if (typed_ >= text.size()) return;
        do ++typed_;
        while (typed_ < text.size() && (text[typed_] & 0xC0) == 0x80);  // in the middle of a letter
        show();
    }
    void show() {
        const auto text = f_Param().lines[line_].szDialog;
        const bool isWhole = typed_ == text.size();
        f_SetText("Content", fmt::format("{}{}{}", text.substr(0, typed_), isWhole ? "" : "[clear]",
                                         text.substr(typed_)));
        f_SetActive("Next", isWhole);
    }

    void goOn() {
        const auto& lines = f_Param().lines;
        if (typed_ < lines[line_].szDialog.size()) {
            typed_ = lines[line_].szDialog.size();
            return show();
        }
        ++line_ < lines.size() ? speak() : end();
    }
    void end() {
        const auto onEnd = f_Param().onEnd;
        AudioManager::GetInstance().f_StopAudioButtle();
        f_Close();
        onEnd();
    }

    EM_Scene scene_{};
    std::size_t line_ = 0, typed_ = 0;  // the latter in bytes
};

const PageOf<DialogPage> page(DialogParam::page, UIPlace::AboveAll);
}  // namespace
