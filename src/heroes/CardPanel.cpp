/*
 * Fills the panels of a hero's page: one that describes him, one for the partners his fates ask
 * for, and the common part of those that raise him. The description turns skills, fates and
 * talents into Paragraphs, which one function draws. Raising goes from f_Raise, which copies the
 * hero, through answered to f_Show, which reports the growth once the answer is in and the hero
 * differs from the copy.
 */
#include <cstring>

#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "framework/util/BaseTools.h"
#include "heroes/CardPool.h"
#include "heroes/CardProperty.h"
#include "heroes/CardTalent.h"
#include "heroes/RolePropertyTools.h"
#include "heroes/TeamPool.h"
#include "tables/SkillTables.h"
#include "toolkit/GetWayPageParam.h"

namespace {
constexpr int kOpensWithStep = 117;
constexpr auto kLit = "goldText", kDim = "faintText";

// A heading and what there is to say about it.
struct Paragraph {
    std::string title, text;
    bool isOn = true;
};
void showParagraph(UIPart& cell, const Paragraph& paragraph) {
    cell.f_SetText("Name", fmt::format("[{}]{}[-]", paragraph.isOn ? kLit : kDim, paragraph.title));
    cell.f_SetText("Desc", paragraph.text);
    cell.f_GetObject("")->setAlpha(paragraph.isOn ? 1 : 0.6);
}

std::vector<Paragraph> skillsOf(const CardDT& card) {
    constexpr std::array kClasses{"", " · Thường", " · Nộ", " · Hợp kích"};
    constexpr int kHidden = 4;
    std::vector<Paragraph> skills;
    for (const auto skill : tables::m_MagicSC.m_aMagicDT(card))
        if (skill && skill->iClass != kHidden) {
            // Classes 1 to 3 have a name of their own. Any other that isn't hidden falls back to
            // index 0, the empty one, so the array is never read outside its bounds.
            const bool isKnown = skill->iClass > 0 && skill->iClass < std::ssize(kClasses);
            const auto* kind = kClasses[static_cast<std::size_t>(isKnown ? skill->iClass : 0)];
            skills.push_back({fmt::format("{}{}", skill->szName, kind), std::string(skill->szReadme)});
        }
    return skills;
}

// The text begins with the name and a sign between them.
std::string descriptionOf(const CardFateDataDT& fate) {
    const auto text = fate.szReadme;
    if (!text.starts_with(fate.szName)) return std::string(text);
    // Skips the name and the first byte of the sign; the loop then skips spaces and the remaining
    // bytes of a UTF-8 character, which all begin with the bits 10. After a name of 4 bytes and a
    // sign of 3, begin goes from 5 to 7.
    auto begin = fate.szName.size() + 1;
    while (begin < text.size() && (text[begin] == ' ' || (text[begin] & 0xC0) == 0x80)) ++begin;
    // If the text is the name alone, begin lies one past its end, where substr would throw.
    return std::string(text.substr(std::min(begin, text.size())));
}

std::vector<Paragraph> fatesOf(const CardPoolDT& hero) {
    std::vector<Paragraph> fates;
    for (const auto& [fate, isOk] : DataPool::m_TeamPool->f_GetCardFate(hero))
        fates.push_back({std::string(fate->szName), descriptionOf(*fate), isOk});
    return fates;
}

// Talents open in the order of the list, one for each evolve step: at step 2 the first two are lit
// and the third says that it opens with step 3. The hero must have a card row, which f_Show checks
// before it calls this.
std::vector<Paragraph> talentsOf(const CardPoolDT& hero) {
    std::vector<Paragraph> talents;
    for (const auto talent : f_GetCardTalent(*hero.m_CardDT())) {
        const int step = static_cast<int>(talents.size()) + 1;
        const bool isOn = step <= hero.m_iEvolveLv();
        talents.push_back({std::string(talent->szName),
                           std::string(talent->szReadme) + (isOn ? "" : tr(kOpensWithStep, step)), isOn});
    }
    return talents;
}
}  // namespace

void CardIntroducePanel::f_Show() {
    const auto& hero = f_GetHero();
    const auto card = hero.m_CardDT();
    if (!card) return;
    f_SetText("Level", hero.iId ? fmt::format("Cấp {}", int{hero.m_iLv}) : "");  // of his own heroes
    f_SetSteps(*this, "Growth", f_GetCardGrowth(hero, nullptr));
    f_Fill("Skills", skillsOf(*card), showParagraph);
    f_Fill("Fates", fatesOf(hero), showParagraph);
    f_Fill("Talents", talentsOf(hero), showParagraph);
    f_SetText("Introduce_Desc", card->szCardDesc);
}

// A fate can name several partners, and each gets a cell with the text of that fate. Ids of 0 are
// left out.
void CardFatePanel::f_Show() {
    std::vector<Partner> partners;
    for (const auto& [fate, _] : DataPool::m_TeamPool->f_GetCardFate(f_GetHero()))
        for (const int id : BaseTools::f_String2ArrayInt(fate->szGoodsId))
            if (id) partners.push_back({ResourceCommonDT(fate->iGoodsType, id, 0), fate});
    f_Fill("Partners", partners, &CardFatePanel::showPartner);
}

void CardFatePanel::showPartner(UIPart& cell, const Partner& partner) {
    const auto& resource = partner.resource;
    cell.f_SetResource("Icon", resource);
    cell.f_SetText("Desc", partner.fate->szReadme);
    cell.f_RegClickEvent("GoWay", &CardFatePanel::findPartner, resource.mResourceType, resource.mResourceId);
}

void CardFatePanel::findPartner(EM_ResourceType type, int id) { f_OpenPage(GetWayPageParam{type, id}); }

void CardTrainPanel::f_Init() {
    f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
    f_ShowOn(UIMessageDef::UI_UPDATE_MODELINFOR);
}

// Forgets the copy from an earlier request, so that f_Show can't report growth against it.
void CardTrainPanel::f_RegEvent() { before_.reset(); }

void CardTrainPanel::f_Show() {
    const auto& hero = f_GetHero();
    f_ShowHero(hero);
    // The answer and the hero's new data are awaited separately, in either order. Until both are
    // in, the copy stays for a later f_Show.
    if (!isAnswered_ || !before_ || std::memcmp(&*before_, &hero, sizeof hero) == 0) return;
    // Empties before_ ahead of the call, so a redraw set off by f_Raised can't report the same
    // growth again.
    const CardPoolDT before = *std::exchange(before_, std::nullopt);
    f_Raised(before, hero);
}

// Must run while the hero is still as he was, since it copies him for the comparison; the result
// goes along with the request as its callbacks.
SocketCallbackDT CardTrainPanel::f_Raise(int failureText) {
    before_ = f_GetHero();
    isAnswered_ = false;
    return f_Answer(&CardTrainPanel::answered, Failed{failureText ? tr(failureText, "") : ""});
}

void CardTrainPanel::answered() {
    // Set before the refresh, because f_Show reports nothing without it.
    isAnswered_ = true;
    f_Card().f_Refresh();
}

// Both sides are worked out with the lineup as it is now, so the difference comes from the hero
// alone.
void CardTrainPanel::f_TellGrowth(const CardPoolDT& before) {
    const auto& team = *DataPool::m_TeamPool;
    f_ShowChange(team.f_GetCardAllProperty(before), team.f_GetCardAllProperty(f_GetHero()));
}
