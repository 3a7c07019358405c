/*
 * Plays a short celebration on a scene object that has just grown. The Growth picks a row of
 * kLooks, which gives the light, the sound, the words and whether it shines longer. A passing
 * object is hung under the target, sized by what the target measures on the screen, and destroys
 * itself once it has faded. A target with a Model then cheers, while one without leaps.
 */
#include "toolkit/Growth.h"

#include <array>
#include <cmath>

#include "core/res/AudioManager.h"
#include "engine/Movement.h"
#include "look/Effect.h"
#include "look/Model.h"

namespace {
struct Look {
    const char *light, *sound, *words;  // "%" stands for the steps
    bool isGreat = false;
};
// In the order of Growth.
constexpr std::array kLooks{
    Look{"kapai_kpsj_01", "CardUpLevel", "+% cấp"},
    Look{"kapai_kpjj_01", "CardRefine", "Tiến giai +%", true},
    Look{"kapai_kpjj_01", "Awaken", "Thức tỉnh +%"},
    Look{"kapai_kpjj_01", "Awaken", "+% ★", true},
    Look{"kapai_kpjj_01", "CardRefine", "Thiên mệnh +%", true},
    Look{"ArtifactUpEffetc", "ArtifactUp", "Thần khí +%"},
    Look{"zhenrong_zbqh_01", "EquipInten", "+% cấp"},
    Look{"zhenrong_zbjl_01", "EquipRefine", "Tinh luyện +%"},
    Look{"zr_zbsx_01", "EquipStar", "+% ★", true},
    Look{"zr_fabaoqianghua_01", "TreasureInten", "+% cấp"},
    Look{"zr_fabaojinglian_01", "TreasureRfine", "Tinh luyện +%", true},
    Look{"ztdl_dianliang_01", "BattleFormLight", ""},
    Look{"zhenfa_xuexi_01", "BattleFormLight", ""},
    Look{"zhenfa_xuexi_01", "BattleFormLight", "+% cấp"},
    Look{"kapai_kpsj_01", "WearEquipment", ""},
};
constexpr auto kName = "Growth";
}  // namespace

void f_ShowGrowth(const Ref<SceneObject>& who, Growth growth, int steps) {
    SceneObject::noteGrowth();
    // The enum's value is the index, so a new Growth needs its row at the same place in kLooks;
    // at() throws beyond the last one.
    const auto& look = kLooks.at(static_cast<std::size_t>(growth));
    constexpr double kHero = 230, kThing = 108;  // how high they are, and that is how large lights are made
    auto* model = who->get<Model>();
    const double height = model ? kHero : who->size().y;
    const Point middle = model ? Point{0, -kHero / 2} : Point{who->size().x / 2, height / 2};
    // On the screen, all words and stars are equally large.
    const double scale = who->onScreen({0, 1}).y - who->onScreen().y;

    // A growth still shining here is found by its name, so it has to go before the new one takes
    // that name.
    if (const auto old = who->find(kName)) old->destroyNow();
    const auto shine = SceneObject::create("UI/UIPrefab/CommonUI/Growth", who);
    shine->setName(kName);
    shine->setPosition(middle);
    // Undoes the scale that the target hands down, which is why the sizes below are multiplied by
    // it.
    shine->setScale(1 / scale);
    shine->set("side", height * scale);
    shine->set("rest", height * scale * (model ? .1 : -.5));  // not before his face
    shine->set("great", look.isGreat);
    shine->set("words", steps > 0 ? std::string(look.words) : "");
    shine->set("steps", steps);
    // A hero gets 230 / 230 of the scale; a thing 54 high at scale 1 gets 54 / 108 = 0.5.
    Effect::create(look.light, shine->find("Light"), {}, height * scale / (model ? kHero : kThing));
    const double seconds = look.isGreat ? 2.2 : 1.4;
    // With the fade, a great growth lasts 2.2 + 0.3 = 2.5 seconds, another one 1.7.
    Movement::alpha(*shine, 1, 0, {.seconds = .3, .delay = seconds})
        .onFinish(Callback<>(shine.get(), &SceneObject::destroy));

    AudioManager::GetInstance().f_PlayAudioEffect(look.sound);
    if (!model) return void(Movement::scale(*who, 1.2, 1, {.seconds = .4, .curve = Curve::Overshoot}));
    model->play("Victory");
    model->queue("Stand", true);
}
