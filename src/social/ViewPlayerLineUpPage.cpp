/*
 * Shows the heroes another player sends into battle, and one of them in detail with his equipment.
 * Opening asks ViewPlayerLineUpPool for the team; told then lets f_Show read it, and notTold
 * closes the page. Clicking a place changes position_ and draws everything again from the pool,
 * without a new question. The shared state is isTold_, position_ and player_, and f_Show must set
 * player_ before the places are filled, since looks and names are taken from it.
 */
#include "core/data/HeroName.h"
#include "core/data/ResourceCommonDT.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"
#include "heroes/TeamPool.h"
#include "social/GeneralPlayerPool.h"
#include "social/PlayerCard.h"
#include "social/PlayerParams.h"
#include "social/ViewPlayerLineUpPool.h"
#include "tables/HeroTables.h"
#include "toolkit/RoleLook.h"

namespace {
// The lineup of another player, as he would see it himself.
class ViewPlayerLineUpPage : public PageWith<ViewPlayerLineUpParam> {
    // The main position is chosen again, so a place picked earlier isn't carried over to another
    // player's lineup.
    void f_RegEvent() override { position_ = eFormationPos_Main; }
    void f_Ask() override {
        // This must precede the query: until the answer comes, the pool may still hold somebody
        // else's team, and f_Show would draw it under this player's name.
        isTold_ = false;
        DataPool::m_ViewPlayerLineUpPool->f_QueryPlayerTeam(
            f_Param().userId, f_Told(&ViewPlayerLineUpPage::told, &ViewPlayerLineUpPage::notTold));
    }
    void told() {
        isTold_ = true;
        f_Show();
    }
    void notTold(int result) {
        Ui_Trip(f_GetFailure(result, "Truy vấn thất bại！"));
        f_Close();
    }

    void f_Show() override {
        player_ = DataPool::m_GeneralPlayerPool->f_GetPlayer(f_Param().userId);
        f_ShowPlayer(*this, f_Param().userId);
        // The pool keeps the last lineup that anybody asked for.
        const auto heroes =
            isTold_ ? DataPool::m_ViewPlayerLineUpPool->f_GetAll() : std::vector<ViewPlayerTeamPoolDT>();
        f_Fill("Places", heroes, &ViewPlayerLineUpPage::showPlace);
        // The chosen place may lie beyond the team or hold an id that the card table lacks. Then
        // the stage and the details are hidden, and showHero isn't called.
        const bool isThere = position_ < std::ssize(heroes) && cardOf(heroes[position_]);
        for (const auto* widget : {"Stage", "About"}) f_SetActive(widget, isThere);
        if (isThere) showHero(heroes[position_]);
    }

    static RowRef<CardDT> cardOf(const ViewPlayerTeamPoolDT& hero) {
        return tables::m_CardSC.f_GetSC(hero.tempId);
    }
    // The player himself may wear a dress.
    RoleLook lookOf(const ViewPlayerTeamPoolDT& hero, int position) const {
        constexpr int kFirstDress = 2;
        // At the main position uSex of 2 or more is a dress and replaces the hero's look, so 57
        // shows look 57. With 0 or 1, and at the other positions, the hero's own tempId decides.
        const int sex = position == eFormationPos_Main ? int{player_.m_UserView.uSex} : 0;
        return f_GetLookByCardId(sex >= kFirstDress ? sex : int{hero.tempId});
    }

    void showPlace(UIPart& cell, const ViewPlayerTeamPoolDT& hero, int position) {
        const auto card = cardOf(hero);
        cell.f_SetActive("", card != nullptr);
        // An empty place is hidden and gets no model or click handler.
        if (!card) return;
        cell.f_SetRole("Model", lookOf(hero, position));
        cell.f_Set("Model", "quality", card->iImportant);
        cell.f_SetText("Level", fmt::format("Cấp {}", int{hero.lv}));
        cell.f_Set("", "checked", position == position_);
        cell.f_RegClickEvent(&ViewPlayerLineUpPage::select, position);
    }
    void select(int position) {
        position_ = position;
        f_Show();
    }

    void showHero(const ViewPlayerTeamPoolDT& hero) {
        // The card must exist, as it is dereferenced unchecked; isThere in f_Show sees to that.
        const auto& card = *cardOf(hero);
        auto name = f_GetHeroName(card, std::string(player_.m_UserView.m_szName));
        if (const int steps = hero.miEvolveLv()) name += fmt::format(" +{}", steps);
        f_SetText("LabelCardName", f_GetImporentForName(card.iImportant, name));
        f_SetText("LabelGetCardType", f_GetCardFightType(card.iCardFightType));
        f_SetText("LabelCardCamp", f_GetCardCamp(card.iCardCamp));
        // Whole division: an lvAwaken of 37 shows 3.
        f_Set("AwakenStar", "value", hero.lvAwaken / 10);
        f_SetRole("ModelPoint", lookOf(hero, position_));
        f_Set("ModelPoint", "quality", card.iImportant);
        // The pieces are bound by their order and not by name, so this list must follow the order
        // in otherEquipInfo.
        const auto& [weapon, armour, helmet, belt] = hero.otherEquipInfo;
        showPart("BtnWeapon", EM_ResourceType::Equip, weapon.tempId);
        showPart("BtnArmour", EM_ResourceType::Equip, armour.tempId);
        showPart("BtnHelmet", EM_ResourceType::Equip, helmet.tempId);
        showPart("BtnBelt", EM_ResourceType::Equip, belt.tempId);
        showPart("BtnMagicLeft", EM_ResourceType::Treasure, hero.otherTreasureInfo[0].tempId);
        showPart("BtnMagicRight", EM_ResourceType::Treasure, hero.otherTreasureInfo[1].tempId);
    }
    void showPart(std::string_view widget, EM_ResourceType type, int piece) {
        // Without a piece the widget is hidden, which also clears what the hero chosen before had
        // there.
        f_SetActive(widget, piece > 0);
        if (piece > 0) f_SetResource(widget, {type, piece, 0});
    }

    int position_ = eFormationPos_Main;
    bool isTold_ = false;
    BasePlayerPoolDT player_;
};

const PageOf<ViewPlayerLineUpPage> page(ViewPlayerLineUpParam::page, UIPlace::AboveAll);
}  // namespace
