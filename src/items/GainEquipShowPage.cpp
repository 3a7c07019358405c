#include <algorithm>

#include "core/data/Quality.h"
#include "core/res/AudioManager.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "framework/ui/zqUIManage.h"
#include "heroes/ShopLotteryPool.h"
#include "items/GainEquipShowParam.h"
#include "look/Effect.h"
#include "shop/MallCardDisplayParam.h"
#include "tables/HeroTables.h"
#include "toolkit/RoleLook.h"

namespace {
struct Fanfare {
    std::string light, burst, sound;
};
const Fanfare& fanfareOf(int quality) {
    static const std::array<Fanfare, 4> kFanfares{
        {{"kapai_kpsphc_bai_01", "kapai_kpsphc_01", "Gain_Whith"},
         {"kapai_kpsphc_zi_01", "zr_fabaojinglian_01", "Gain_Purple"},
         {"kapai_kpsphc_cheng_01", "kapai_kpjj_01", "Gain_Orange"},
         {"kapai_kpsphc_hong_01", "huishou_fenjie_01", "Gain_Red"}}};
    return kFanfares[static_cast<std::size_t>(std::clamp(quality - 3, 0, 3))];
}

// The great moment when the player gets a hero, or something as rare. They lie there as cards, whose light
// tells how good each is, and are turned over one by one, the best last. The sky opens for who is on the best
// ones.
class GainEquipShowPage : public PageWith<GainEquipShowParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"Texture_BG", &GainEquipShowPage::back},
                         {"Btn_Exit", &GainEquipShowPage::back},
                         {"Btn_Again", &GainEquipShowPage::recruitAgain}});
    }
    void f_RegEvent() override {
        Count = 0;
        f_SetActive("ObjShowLater", false);
        std::ranges::stable_sort(f_Param().ids, {}, [this](int id) { return gained(id).mImportant; });
        f_Fill("TenNode", f_Param().ids, &GainEquipShowPage::prepare);
        if (f_Param().ids.size() == 1) sound(fanfareOf(gained(f_Param().ids.front()).mImportant).sound);
        // Who is rare may be longed for. The others come daily.
        const bool isRare = gained(f_Param().ids.front()).mImportant >= EM_Important::Oragen;
        next_ = f_After(isRare ? 2.2F : 1.1F, &GainEquipShowPage::appear);
    }
    void prepare(UIPart& place, int id) {
        const bool isHero = f_Param().m_Type == EM_ResourceType::Card;
        const auto thing = gained(id);
        place.f_SetActive("Card", false);
        const auto light = place.f_GetObject("Light");
        for (const auto& old : light->children()) old->destroy();
        Effect::create(fanfareOf(thing.mImportant).light, light);
        place.f_SetText("GoodsNum", f_Param().num > 1 ? fmt::format("X{}", f_Param().num) : "");
        place.f_SetText("Name", fmt::format("[quality{}]{}[-]", thing.mImportant, thing.mName));
        place.f_SetActive("Equip", !isHero);
        place.f_SetResource("Equip", {thing.mResourceType, id, 0});
        place.f_SetRole("Model", isHero ? f_GetLookByCardId(id) : RoleLook{});
        place.f_Set("Model", "quality", thing.mImportant);
        const auto hero = isHero ? tables::m_CardSC.f_GetSC(id) : nullptr;
        place.f_SetText("influence", hero ? fmt::format("{} · {}", f_GetCardCamp(hero->iCardCamp),
                                                        f_GetCardFightType(hero->iCardFightType))
                                          : "");
    }
    void appear() {
        if (!turnNext()) goOn();
    }
    // Says whether he is presented on a stage of his own, after which it goes on.
    bool turnNext() {
        const int id = f_Param().ids.at(Count);
        const int quality = gained(id).mImportant;
        const auto& fanfare = fanfareOf(quality);
        const auto place = f_GetObject(fmt::format("TenNode/{}", Count++));
        place->find("Card")->setActive(true);
        Effect::create(fanfare.burst, place->find("Light"), {}, 1, 1);

        const bool isPresented = f_Param().m_Type == EM_ResourceType::Card &&
                                 quality >= EM_Important::Oragen &&
                                 zqUIManage::GetInstance().f_IsBuilt(MallCardDisplayParam::page);
        if (f_Param().ids.size() > 1)
            sound(isPresented ? "TenRaffle2" : quality >= EM_Important::Purple ? fanfare.sound : "CardTurns");
        // The cards stay behind him as they lie: in his place they would be dealt anew.
        if (isPresented) f_OpenPage(MallCardDisplayParam{id, f_Later<>(&GainEquipShowPage::goOn)});
        return isPresented;
    }
    bool isThrough() const { return Count == f_Param().ids.size(); }
    void goOn() {
        if (!isThrough()) {
            const bool isCommon = gained(f_Param().ids.at(Count)).mImportant < EM_Important::Purple;
            next_ = f_After(isCommon ? 0.4F : 0.7F, &GainEquipShowPage::appear);
            return;
        }
        f_SetActive("ObjShowLater", true);
        SceneObject::noteEffect();  // the last card has only begun to turn
    }
    void f_Show() override {
        constexpr std::size_t kFewerThanTen = 9;
        const auto* lottery = DataPool::m_ShopLotteryPool->f_GetForId(DataPool::m_ShopLotteryPool->lotteryId);
        const auto row = lottery ? lottery->m_ShopLotteryDT() : nullptr;
        const bool isShowBotton = f_Param().m_OnCloseCallback && row && f_Param().ids.size() <= kFewerThanTen;
        f_SetActive("Recruit", isShowBotton);
        if (!isShowBotton) return;

        f_SetText("TipColor", lottery->f_GetDrawsToRare());
        const auto cost = f_GetLotteryCost(*row, 1);
        f_SetPrice(*this, "Money", cost.mResourceId, cost.mResourceNum);
        f_SetWhyNot("Btn_Again", "", f_GetMoneyNum(cost.mResourceId) >= cost.mResourceNum);
        f_GetObject("Btn_Again")->setSubject(static_cast<std::size_t>(cost.mResourceId));
    }
    // Whoever is in a hurry turns them all at once, up to the next one who is presented.
    void back() {
        if (isThrough()) return f_Close();
        zqTimeEvent::GetInstance().f_UnRegEvent(next_);
        while (!isThrough())
            if (turnNext()) return;
        goOn();
    }
    void recruitAgain() {
        f_Close();
        f_Param().m_OnCloseCallback();
    }

    static void sound(const std::string& name) { AudioManager::GetInstance().f_PlayAudioEffect(name); }
    ResourceCommonDT gained(int id) const { return {f_Param().m_Type, id, 1}; }

    std::size_t Count = 0;  // that have appeared
    int next_ = 0;          // the timer of the next one
};

const PageOf<GainEquipShowPage> page(GainEquipShowParam::page);
}  // namespace
