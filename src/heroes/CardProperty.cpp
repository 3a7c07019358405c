/*
 * Runs the page of one hero: his model, name and power, and the tabs that train or describe him.
 * The page's parameter holds the hero and the open tab, and f_GetHero looks him up in the pool at
 * each call, so panels show his present state. f_RegEvent forgets what was shown before and picks
 * a tab, and f_Show fills the page. Changing the tab or the hero and leaving go through
 * unlessBusy, which may ask first. CardSkyPanel holds the power back while its tries are shown,
 * then calls f_Refresh.
 */
#include "heroes/CardProperty.h"

#include "core/data/Quality.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "engine/Movement.h"
#include "heroes/LineUpParams.h"
#include "heroes/TeamRedPoint.h"
#include "items/GetWayContent.h"
#include "look/Effect.h"
#include "toolkit/RoleLook.h"

namespace {
using enum CardBoxTab;
using enum CardBoxOpenType;

// In the order of CardBoxTab.
constexpr std::array kTabs{"IntroduceBtn", "UpBtn",     "MForwardBtn", "AwakenBtn",
                           "SkyBtn",       "GetWayBtn", "FateBtn",     "ArtifactBtn"};
constexpr int kNobodyLeft = 103;

// The light behind a hero, by his quality.
constexpr std::array kLights{"kapai_kpsphc_bai_01",  "kapai_kpsphc_bai_01", "GainCard_Green",
                             "GainCard_Blue",        "GainCard_Purple",     "kapai_kpsphc_cheng_01",
                             "kapai_kpsphc_hong_01", "kapai_kpsphc_hong_01"};

const TeamPoolDT* placeOf(const CardPoolDT& hero) {
    return DataPool::m_TeamPool->f_GetTeamPoolDTForCard(hero.iId);
}
int powerOf(const CardPoolDT& hero) {
    return DataPool::m_TeamPool->f_GetCardAllProperty(hero).f_GetBattlePower();
}
}  // namespace

// The copy in the parameter serves only when the pool has no hero of that id, so the reference can
// point into either of them.
const CardPoolDT& CardProperty::f_GetHero() const {
    const auto* known = DataPool::m_CardPool->f_GetForId(f_Param().m_Card.iId);
    return known ? *known : f_Param().m_Card;
}

// The tabs are added in the order of kTabs, because openTab passes the CardBoxTab on as a plain
// number. A new tab needs its place in the enum, in kTabs, here and in isShown of showTabs.
void CardProperty::f_CustomAwake() {
    f_AddTab<CardIntroducePanel>("IntroduceBtn", "Introduce");
    f_AddTab<CardLevelPanel>("UpBtn", "UpLv");
    f_AddTab<CardEvolvePanel>("MForwardBtn", "Quality");
    f_AddTab<CardAwakenPanel>("AwakenBtn", "Awanken");
    f_AddTab<CardSkyPanel>("SkyBtn", "Sky");
    f_AddTab<GetWayContent>("GetWayBtn", "GetWay");
    f_AddTab<CardFatePanel>("FateBtn", "Fate");
    f_AddTab<CardArtifactPanel>("ArtifactBtn", "ArtifactRoot");
    for (std::size_t tab = 0; tab < kTabs.size(); ++tab)
        f_RegClickEvent(kTabs[tab], &CardProperty::chooseTab, static_cast<CardBoxTab>(tab));
    f_RegClickEvent({{"ExitBtn", &CardProperty::leave},
                     {"Arrow_Lift", &CardProperty::turn, -1},
                     {"Arrow_Rigt", &CardProperty::turn, 1},
                     {"Chage", &CardProperty::unlessBusy<void (CardProperty::*)()>, &CardProperty::change},
                     {"Succeed", &CardProperty::endSucceed}});
    f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money});
    f_ShowOn(UIMessageDef::UI_UPDATE_MODELINFOR);
}

void CardProperty::f_RegEvent() {
    // With -1 the next f_Show takes its hero for a new one: the model and light are built again,
    // and the power doesn't run up from an older page.
    shownHero_ = -1;
    endSucceed();
    // Has to come before the choice of a tab, which asks whether the button is active. A tab that
    // is hidden for this hero gives way to Intro.
    showTabs(f_GetHero());
    openTab(f_GetObject(kTabs[static_cast<std::size_t>(f_Param().m_bType)])->active() ? f_Param().m_bType
                                                                                      : Intro);
}

// Who isn't his, or is only shown here, can't be raised.
void CardProperty::showTabs(const CardPoolDT& hero) {
    const auto from = f_Param().m_oType;
    // An open type that is in neither group leaves Intro as the only tab.
    const bool isBook = from == handbook || from == SelectAward, isOwn = from == battleArray || from == Bag;
    // In the order of kTabs, since the loop below pairs the two by index. The player's own hero
    // has no UpBtn.
    const bool isShown[]{true,
                         isOwn && !hero.f_IsRole(),
                         isOwn,
                         isOwn && f_GetIsOpensystem(EM_SysOpenLevel::CardAwaken),
                         isOwn && f_GetIsOpensystem(EM_SysOpenLevel::CardSky),
                         isBook,
                         isBook && hero.m_CardDT() && hero.m_CardDT()->iImportant > EM_Important::Green,
                         isOwn && DataPool::m_CardPool->m_ArtifactLvMax() > 0};
    for (std::size_t tab = 0; tab < kTabs.size(); ++tab) f_SetActive(kTabs[tab], isShown[tab]);
    f_SetReddot("UpBtn", isOwn && f_CheckTeamCardIsCanLvUp(hero));
    f_SetReddot("MForwardBtn", isOwn && f_CheckTeamCardIsCanEnvolve(hero));
    f_SetReddot("AwakenBtn", isOwn && CardAwakenPanel::f_IsReady(hero));
    f_SetReddot("SkyBtn", isOwn && CardSkyPanel::f_IsReady(hero));
    f_SetReddot("ArtifactBtn", isOwn && CardArtifactPanel::f_IsReady(hero));
    for (const auto* widget : {"Arrow_Lift", "Arrow_Rigt"}) f_SetActive(widget, from == battleArray);
    // Only a hero who has a place in the team can be exchanged, and never the player himself.
    f_SetActive("Chage", from == battleArray && !hero.f_IsRole() && placeOf(hero));
}

void CardProperty::f_Show() {
    const auto& hero = f_GetHero();
    const auto card = hero.m_CardDT();
    if (!card) return;
    showTabs(hero);
    f_SetText("CardName", f_GetCardName(hero));
    f_SetText("Card_Camp", fmt::format("{} · {}", f_GetCardCamp(card->iCardCamp),
                                       f_GetCardFightType(card->iCardFightType)));
    f_SetActive("AwakenStar", hero.m_iLvAwaken > 0);
    // The tens are the stars: 37 shows 3, and the 7 steps towards the next one are left out.
    f_Set("AwakenStar", "value", hero.m_iLvAwaken / 10);
    // Must run before shownHero_ is replaced below, as it compares the two to tell a grown hero
    // from another one.
    showPower();
    f_SetWhyNot("Chage", DataPool::m_CardPool->f_CheckHasCardLeft(&hero) ? "" : tr(kNobodyLeft));
    // The same hero keeps his model and light, so a refresh after training doesn't start them
    // anew.
    if (std::exchange(shownHero_, hero.iId) == hero.iId) return;
    f_SetRole("Model", f_GetLook(hero));
    f_Set("Model", "quality", card->iImportant);
    shine("Light", *card);
}

// Clears the old light first, or each new hero would add one more. The quality is the index into
// kLights, and at() throws when it lies outside.
void CardProperty::shine(std::string_view widget, const CardDT& card) {
    const auto light = f_GetObject(widget);
    for (const auto& old : light->children()) old->destroy();
    Effect::create(kLights.at(static_cast<std::size_t>(card.iImportant)), light);
}

// What the sky has decided would be seen by his power before the tries are shown.
bool CardProperty::isTrying() {
    // Counts only while the Sky tab is the open one.
    const auto* sky = f_GetObject("Sky")->get<CardSkyPanel>();
    return f_Param().m_bType == Sky && sky && sky->f_IsTrying();
}

// A greater number runs up.
void CardProperty::showPower() {
    // shownPower_ keeps the old number meanwhile, so the first call after the tries runs from
    // there to the new one.
    if (isTrying()) return;
    const auto label = f_GetObject("Ce_Label");
    const int power = powerOf(f_GetHero());
    const int before = std::exchange(shownPower_, power);
    if (before == power && shownHero_ == f_GetHero().iId) return;
    const Callback<double> show(this,
                                [this](double value) { f_SetText("Ce_Label", static_cast<int>(value)); });
    // From 1200 to 1500 the same hero's number takes 0.8 seconds. For another hero both ends are
    // his own power, so nothing is seen to move.
    Movement::number(*label, shownHero_ == f_GetHero().iId ? before : power, power, show, {.seconds = 0.8});
}

void CardProperty::f_ShowSucceed(Growth growth, const std::string& title, const std::string& gained,
                                 std::vector<StatStep> steps) {
    const auto& hero = f_GetHero();
    f_SetActive("Succeed", true);
    f_SetText("Succeed/Title", title);
    f_SetText("Succeed/Gained", gained);
    f_SetRole("Succeed/Hero", f_GetLook(hero));
    f_Set("Succeed/Hero", "quality", hero.m_CardDT()->iImportant);
    shine("Succeed/Shine", *hero.m_CardDT());
    f_SetActive("Succeed/Stars", growth == Growth::Star);
    f_Set("Succeed/Stars", "value", hero.m_iLvAwaken / 10);
    f_SetSteps(*this, "Succeed/Growth", std::move(steps));
    // Read after f_SetSteps, which fills them. They fade in one after the other: the first at
    // once, the fourth after 0.3 seconds.
    const auto rows = f_GetObject("Succeed/Growth")->children();
    for (std::size_t row = 0; row < rows.size(); ++row)
        Movement::alpha(*rows[row], 0, 1, {.seconds = 0.3, .delay = 0.1 * static_cast<double>(row)});
    Movement::scale(*f_GetObject("Succeed/Title"), 0, 1, {.seconds = 0.5, .curve = Curve::Overshoot});
    f_ShowGrowth(f_GetObject("Succeed/Hero"), growth, 0);
}

// Calls the method at once unless the Sky tab is open and the hero has sky destiny experience
// above 0. Otherwise the call is kept with its arguments and runs only when the second button is
// pressed; the first has no handler, so the page stays as it is.
template <class F, class... Args>
void CardProperty::unlessBusy(F method, Args... args) {
    constexpr int kTitle = 104, kQuestion = 105, kLeave = 106;
    if (f_Param().m_bType != Sky || !f_GetHero().uSkyDestinyExp) return std::invoke(method, this, args...);
    // The click may have marked another tab, while Sky stays open until he has answered.
    f_GetObject("SkyBtn")->setChecked(true);
    f_OpenPage(PopupMenuParams{.mTitle = tr(kTitle),
                               .mContent = tr(kQuestion),
                               .mBtn1Label = "Ở lại giao diện này",
                               .mBtn2Label = tr(kLeave),
                               .mBtn2ClickHandle = f_Later<>(method, args...)});
}

void CardProperty::openTab(CardBoxTab tab) {
    // Set before anything else, because showPower asks through isTrying which tab is open.
    f_Param().m_bType = tab;
    f_OpenTab(static_cast<int>(tab));
    showPower();
    if (tab == GetWay)
        f_GetObject("GetWay")->get<GetWayContent>()->ShowContent(
            {EM_ResourceType::Card, f_GetHero().m_iTempleteId});
}

// Goes round the lineup: of 6 heroes, -1 from index 0 gives (0 - 1 + 6) % 6 = 5, and 1 from index
// 5 gives 0. Adding count keeps the left side from going below zero.
void CardProperty::showNeighbour(int step) {
    const auto& team = *DataPool::m_TeamPool;
    const auto heroes = team.f_GetHeroes();
    // Compares addresses, not ids. A hero who isn't among those of the team is not found, and the
    // arrow does nothing.
    const auto at = std::ranges::find(heroes, &f_GetHero()) - heroes.begin();
    const auto count = std::ssize(heroes);
    if (at == count) return;
    const auto& next = *heroes[static_cast<std::size_t>((at + step + count) % count)];
    // From here on f_GetHero gives the new hero, so this precedes the calls that show him.
    f_Param().m_Card = next;
    f_Param().m_Turned(team.f_GetTeamPoolDTForCard(next.iId)->iId);
    showTabs(next);
    // Intro is the one tab that no hero lacks; the tab open so far may be hidden for this one.
    openTab(Intro);
    f_ShowAll();
}

void CardProperty::change() {
    const auto* place = placeOf(f_GetHero());
    if (!place) return;  // another one has taken it meanwhile
    f_Close();
    f_OpenPage(SelectCardParam{place->iId});
}

// Without a next state the second column stays empty, and the empty RoleProperty behind it is
// never shown.
std::vector<StatStep> f_GetCardGrowth(const CardPoolDT& now, const CardPoolDT* next) {
    const auto& team = *DataPool::m_TeamPool;
    const auto before = team.f_GetCardAllProperty(now);
    const auto after = next ? team.f_GetCardAllProperty(*next) : RoleProperty{};
    const auto row = [&](std::string name, std::int64_t from, std::int64_t to) {
        return StatStep{std::move(name), dotted(from), next ? dotted(to) : ""};
    };
    // Battle power has to stay the first row, since the sky panel takes just that one from the
    // list.
    std::vector<StatStep> growth{row("Lực chiến", before.f_GetBattlePower(), after.f_GetBattlePower())};
    for (const int id : {RoleProperty::Hp, RoleProperty::Atk, RoleProperty::Def, RoleProperty::MDef})
        growth.push_back(row(f_GetProName(id), before.f_GetProperty(id), after.f_GetProperty(id)));
    return growth;
}

const PageOf<CardProperty> page(CardBox::page);
