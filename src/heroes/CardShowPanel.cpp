/*
 * Lists the heroes of one camp from the card table, best quality first, greys those the player
 * lacks, and opens the handbook page of the one clicked. camp_ decides what f_Show lists; choose
 * changes it and shows the list again.
 */
#include "heroes/CardShowPanel.h"

#include "core/data/ResourceCommonDT.h"
#include "core/ui/UIFramwork.h"
#include "heroes/CardBox.h"
#include "heroes/CardPool.h"
#include "tables/HeroTables.h"
#include "toolkit/RoleLook.h"

void CardShowPanel::f_Init() {
    // The widgets carry the number of the camp in their names, so the camps must follow each other
    // without a gap.
    for (int camp = eCardWei; camp <= eCardGroupHero; ++camp)
        f_RegClickEvent("TabCamp" + std::to_string(camp), &CardShowPanel::choose, camp);
}

void CardShowPanel::f_RegEvent() { camp_ = eCardWei; }

void CardShowPanel::choose(int camp) {
    camp_ = camp;
    f_Show();
    f_GetObject("Cards")->scrollTo(0);
}

void CardShowPanel::f_Show() {
    f_Set("TabCamp" + std::to_string(camp_), "checked", true);
    std::vector<RowRef<CardDT>> cards;
    for (const auto& card : tables::m_CardSC.f_GetAll())
        if (card.iCardCamp == camp_) cards.push_back(&card);
    // Stable, so heroes of equal quality keep the order of the table.
    std::ranges::stable_sort(cards, std::greater(), &CardDT::iImportant);
    // Counts templates, not copies: three of the same hero add one.
    const auto owned = std::ranges::count_if(cards, [](RowRef<CardDT> card) {
        return DataPool::m_CardPool->f_GetHaveNumByTemplate(card->iId) > 0;
    });
    f_SetText("Owned", fmt::format("Đã có {}/{}", owned, cards.size()));
    f_Fill("Cards", cards, &CardShowPanel::showHero);
}

void CardShowPanel::showHero(UIPart& cell, const CardDT& card) {
    cell.f_SetRole("Model", f_GetLookByCardId(card.iId));
    cell.f_Set("Model", "quality", card.iImportant);
    cell.f_Set("Model", "name", std::string(card.szName));
    cell.f_Set("Model", "grey", DataPool::m_CardPool->f_GetHaveNumByTemplate(card.iId) == 0);
    cell.f_RegClickEvent(&CardShowPanel::showProperty, card.iId);
}

void CardShowPanel::showProperty(int card) { f_OpenOver(f_GetCardBox(card, CardBoxOpenType::handbook)); }
