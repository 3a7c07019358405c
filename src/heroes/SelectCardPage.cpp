/*
 * Lists the heroes who could take a place, the greatest gain in power first, and has TeamPool put
 * the chosen one there. f_Show weighs the heroes, showHero draws each, place sends the choice and
 * placed closes the page and tells the others. The choice is kept in chosen_, so that a redraw
 * which finds the hero already in his place can finish without the answer.
 */
#include <cstring>

#include "core/data/ResourceCommonDT.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "dungeon/GuidancePool.h"
#include "heroes/CardPool.h"
#include "heroes/LineUpParams.h"
#include "toolkit/RoleLook.h"

namespace {
struct Candidate {
    const CardPoolDT* hero;
    int change;  // of the lineup's power
    int fates;   // that would begin to hold
};

// Equal in all but their ids.
bool areCopies(CardPoolDT one, const CardPoolDT& other) {
    // `one` is a copy, so its id can be made equal before the bytes are compared. Padding or
    // pointers in CardPoolDT could make equal heroes look different; they would then only be
    // weighed one by one.
    one.iId = other.iId;
    return std::memcmp(&one, &other, sizeof one) == 0;
}

// Puts a hero where the player has chosen a place, in the lineup or by. Lies over the page that asks for him.
class SelectCardPage : public PageWith<SelectCardParam> {
    void f_CustomAwake() override { f_ShowOn(UIMessageDef::UI_UPDATE_MODELINFOR); }
    void f_RegEvent() override {
        // A choice left from before could match the hero who now holds the place, and f_Show would
        // close the page at once.
        chosen_ = 0;
        f_GetObject("List")->scrollTo(0);
    }

    void f_Show() override {
        const auto [position, standBy] = f_Param();
        const auto* replaced = f_Param().f_GetHero();
        if (replaced && replaced->iId == chosen_) return placed();  // though the answer may be lost
        auto& team = *DataPool::m_TeamPool;
        const int power = team.f_GetTotalBattlePower();
        // Must come before the list is read, since the shortcut below compares a hero only with
        // the one before him.
        DataPool::m_CardPool->f_SortList();
        std::vector<Candidate> candidates;
        for (const auto* hero : DataPool::m_CardPool->f_GetCardLeft(replaced)) {
            // The player may have hundreds of heroes. Most are copies, which stand beside each other.
            if (!candidates.empty() && areCopies(*candidates.back().hero, *hero)) {
                // The copy takes over change and fates, so only the hero has to be set. A vector
                // may push back an element of its own, even when it has to grow.
                candidates.push_back(candidates.back());
                candidates.back().hero = hero;
                continue;
            }
            // With a power of 12000 now and 12500 with him, the change is 500. A `standBy` below 0
            // means a place in the lineup itself; otherwise fates are asked for with position -1.
            candidates.push_back({hero, team.f_GetPowerWith(*hero, position, standBy) - power,
                                  team.f_GetFatesWith(*hero, replaced, standBy < 0 ? position : -1)});
        }
        // Stable, so heroes with the same change keep the order of the pool.
        std::ranges::stable_sort(candidates, std::greater(), &Candidate::change);
        f_SetActive("Empty", candidates.empty());
        f_SetActive("RebirthHint", !candidates.empty() && replaced && !replaced->f_IsUntouched());
        f_Fill("List", candidates, &SelectCardPage::showHero);
    }
    void showHero(UIPart& cell, const Candidate& candidate) {
        const auto& hero = *candidate.hero;
        cell.f_SetRole("Model", f_GetLook(hero));
        cell.f_Set("Model", "name", ResourceCommonDT(EM_ResourceType::Card, hero.m_iTempleteId, 1).mName);
        if (const auto card = hero.m_CardDT()) {
            cell.f_Set("Model", "quality", card->iImportant);
            cell.f_SetText("Kind",
                           fmt::format("Cấp {} · {} · {}", int{hero.m_iLv}, f_GetCardCamp(card->iCardCamp),
                                       f_GetCardFightType(card->iCardFightType)));
        }
        cell.f_SetText("FateHint",
                       candidate.fates ? fmt::format("Duyên kích hoạt + {}", candidate.fates) : "");
        const int change = candidate.change;
        cell.f_SetText("Change", change ? fmt::format("Lực chiến [{}]{} {}[-]", change > 0 ? "good" : "bad",
                                                      change > 0 ? "▲" : "▼", dotted(std::abs(change)))
                                        : "");
        cell.f_RegClickEvent("BtnFight", &SelectCardPage::place, std::int64_t{hero.iId});
    }

    void place(std::int64_t hero) {
        // Set before the request goes out, for f_Show may run before the answer arrives.
        chosen_ = hero;
        auto& team = *DataPool::m_TeamPool;
        const auto [position, standBy] = f_Param();
        auto answer = f_Answer(&SelectCardPage::placed);
        if (standBy < 0)
            team.f_ChangeTeamCard(position, hero, std::move(answer));
        else
            team.f_ChangeReinforce(standBy, hero, std::move(answer));
    }
    void placed() {
        f_Close();
        DataPool::m_GuidancePool->m_OtherSave = true;
        uiMessages().f_Broadcast(UIMessageDef::UI_FATE_TRIP, 1);
    }

    std::int64_t chosen_ = 0;
};

const PageOf<SelectCardPage> page(SelectCardParam::page);
}  // namespace
