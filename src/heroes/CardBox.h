#pragma once
#include "core/ui/PageCall.h"
#include "engine/Callback.h"
#include "heroes/CardPoolDT.h"

enum class CardBoxOpenType { handbook, battleArray, Bag, SelectAward, CardBattlePage };
enum class CardBoxTab { Intro, Inten, Refine, Awaken, Sky, GetWay, Fate, Artifact };

// The hero whom "CardProperty" shows, and where the player comes from. Only in the lineup and in the bag he
// can raise him.
struct CardBox {
    static constexpr std::string_view page = "CardProperty";
    CardPoolDT m_Card;
    CardBoxOpenType m_oType = CardBoxOpenType::Bag;
    CardBoxTab m_bType = CardBoxTab::Intro;
    Callback<int> m_Turned = {};  // hears the place of whom he looks at next
};

// For a hero whom he needn't have.
inline CardBox f_GetCardBox(int templateId, CardBoxOpenType from) {
    CardPoolDT hero{};
    hero.m_iTempleteId = templateId;
    hero.m_iLv = 1;
    return {hero, from};
}
