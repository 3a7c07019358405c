/*
 * Runs the page about one piece of equipment: which tabs it offers, what the piece and its set are
 * worth, and how it is strengthened. EquipManage has the refine panel send before another tab is
 * chosen or the page closes. The panels ask f_GetEquip for the piece whenever they draw or act.
 * Strengthening goes through the equipment pool: gained announces the levels won, and the answer
 * to the request draws the panel again.
 */
#include "equipment/EquipManage.h"

#include "core/ui/SystemOpen.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "equipment/GearEntry.h"
#include "heroes/TeamRedPoint.h"
#include "look/Effect.h"
#include "tables/EquipTables.h"
#include "toolkit/Costs.h"
#include "toolkit/Growth.h"

namespace {
using enum EquipManageTab;
using enum EM_SysOpenLevel;

constexpr int kRefineClosed = 275;
constexpr int kLevels = 1757, kLuckyLevels = 1758;
constexpr int kSeveral = 5;  // levels by one touch
}  // namespace

void EquipManage::f_CustomAwake() {
    f_AddTab<EquipIntroPanel>("Btn_Introduce", "Introduce");
    f_AddTab<EquipIntenPanel>("Btn_Intensify", "Intensify");
    f_AddTab<EquipRefinePanel>("Btn_Refine", "Refine");
    f_AddTab<EquipUpStarPanel>("Btn_UpStars", "UpStars");
    GearPage::f_CustomAwake();
}

// A piece with id 0 isn't the player's own: it gets Intro and GetWay, while his own never gets
// GetWay. Refine appears from the level at which it is shown, which may differ from being open, so
// f_ChooseTab checks that separately.
bool EquipManage::f_HasTab(EquipManageTab tab) const {
    const auto& piece = f_GetPiece();
    const bool isOwn = piece.iId != 0;
    switch (tab) {
        case Intro:
            return true;
        case Inten:
            return isOwn;
        case Refine:
            return isOwn &&
                   DataPool::m_UserData->f_GetProperty(eUserAttr_Level) >= f_GetSysShownLevel(EquipRefine);
        // A colour that allows no stars has no such tab, even when the feature is open.
        case UpStar:
            return isOwn && f_GetIsOpensystem(EquipUpStar) && f_GetEquipStarMax(piece.m_iColour()) > 0;
        case GetWay:
            return !isOwn;
    }
    return false;
}

void EquipManage::sendRefining() {
    // Does nothing while the widget carries no refine panel.
    if (auto* panel = f_GetObject("Refine")->get<EquipRefinePanel>()) panel->f_Send();
}

void EquipManage::f_ChooseTab(EquipManageTab tab) {
    // Comes first, so that the refine panel sends before another tab takes its place.
    sendRefining();
    // When refining is closed, the player stays on the tab held in the parameter. If that is
    // Refine itself, staying would lead back to the closed tab, so Intro is taken.
    if (tab == Refine && !f_CheckIsOpensystem(EquipRefine, kRefineClosed))
        tab = f_Param().tab == Refine ? Intro : f_Param().tab;
    GearPage::f_ChooseTab(tab);
}

void EquipManage::f_Show() {
    GearPage::f_Show();
    const auto& piece = f_GetPiece();
    f_ShowStars(*this, piece);
    const auto dots = f_CheckTeamEquipRedPoint(&piece, piece.m_iSite());
    f_SetReddot("Btn_Intensify", dots.canIntensify);
    f_SetReddot("Btn_Refine", dots.canRefine);
    f_SetReddot("Chage", dots.canEquipBetter);
}

// The panel is looked up on the page, so it has to send before the page is closed.
void EquipManage::UI_CLOSE(const Value& oData) {
    sendRefining();
    PageWith::UI_CLOSE(oData);
}

void EquipIntroPanel::f_Show() {
    const auto& piece = f_GetEquip();
    const auto row = piece.m_EquipDT();
    if (!row) return;
    // The third value, the one after a step, stays empty, since this panel only tells what the
    // piece has now.
    std::vector<StatStep> steps{{"Cấp cường hoá", std::to_string(piece.m_lvIntensify), {}}};
    if (piece.m_lvRefine) steps.push_back({"Cấp tinh luyện", std::to_string(piece.m_lvRefine), {}});
    const auto sum = f_DispEquip(piece);
    // Goes through the whole range of properties and leaves out those that are 0 once converted to
    // int.
    for (int id = RoleProperty::Atk; id < RoleProperty::End; ++id)
        if (const auto value = static_cast<int>(sum.f_GetProperty(id)))
            steps.push_back(f_GetStep({id, value}, 0));
    f_SetSteps(*this, "Pros", std::move(steps));
    f_SetText("ParticularsTab_Label", row->szDescribe);
    showSet(piece);
}

// The pieces that its wearer lacks are grey, and so is what they would bring.
void EquipIntroPanel::showSet(const EquipPoolDT& piece) {
    const auto set = tables::m_SetEquipSC.f_GetSCByEquipId(piece.m_iTempleteId);
    f_SetActive("SetEuqipTab", set != nullptr);
    if (!set) return;
    const auto* place = DataPool::m_TeamPool->f_GetTeamPoolDTForEquip(piece.iId);
    // When nobody in the team wears the piece, all four count as lacking and the whole set is
    // shown grey.
    const auto isWorn = place ? place->f_GetSetIsOk(*set) : std::array<bool, 4>{};
    AwardList pieces;
    // isWorn[i] belongs to iEquipId[i], so both have to keep the same order, and the set may not
    // have more pieces than isWorn has places.
    for (std::size_t i = 0; i < set->iEquipId.size(); ++i)
        pieces.emplace_back(EM_ResourceType::Equip, set->iEquipId[i], 0).isGray = !isWorn[i];
    f_SetText("SetName", set->szName);
    f_Fill("SetEquipTab_Body", pieces, &EquipIntroPanel::showSetPiece);

    constexpr int kTwoWorn = 1733, kThreeWorn = 1734, kFourWorn = 1735;
    const auto worn = std::ranges::count(isWorn, true);
    // One line for each size of the set. With three worn, the lines for two and three are marked
    // good and the one for four faint. Bonuses with id 0 are left out.
    const auto bonus = [&](int text, int needed, std::span<const PropertyBonus> pros) {
        std::string line = tr(text) + (worn >= needed ? "[-][good]" : "[-][faintText]");
        for (const auto& [id, value] : pros)
            if (id) line += fmt::format("{} +{}   ", f_GetProName(id), f_GetPercentagePro(id, value));
        return line + "[-]\n";
    };
    // The single bonuses are wrapped as spans of length 1, so that the same lambda also takes the
    // array for four.
    f_SetText("SetEquipPro", bonus(kTwoWorn, 2, {&set->twoPro, 1}) +
                                 bonus(kThreeWorn, 3, {&set->threePro, 1}) +
                                 bonus(kFourWorn, 4, set->aFourPro));
}

// Light runs around those that he wears.
void EquipIntroPanel::showSetPiece(UIPart& cell, const ResourceCommonDT& piece) {
    cell.f_SetResource("Icon", piece);
    const auto icon = cell.f_GetObject("Icon");
    const std::string light(f_GetEquipEffect(piece.mImportant));
    // A cell can be filled again with another piece. A light that no longer fits is removed, while
    // a fitting one stays and isn't started anew.
    for (const auto& child : icon->children())
        if (child->get<Effect>() && (piece.isGray || child->name() != light)) child->destroyNow();
    if (!piece.isGray && !icon->find(light)) Effect::create(light, icon);
}

void EquipIntenPanel::f_Init() {
    // The number at the end is what strengthen receives as the most levels to take.
    f_RegClickEvent({{"Intensify_Butten", &EquipIntenPanel::strengthen, 1},
                     {"Intensify_Butten5", &EquipIntenPanel::strengthen, kSeveral}});
}

void EquipIntenPanel::f_Show() {
    const auto& piece = f_GetEquip();
    const auto row = piece.m_EquipDT();
    if (!row) return;
    const int level = piece.m_lvIntensify, cap = f_GetEquipIntenMax();
    // A level above the cap counts as the highest too; then no next value is shown.
    const bool isMost = level >= cap;
    f_SetSteps(*this, "Steps",
               {{"Cấp", fmt::format("{}/{}", level, cap), isMost ? "" : std::to_string(level + 1)},
                f_GetStep({row->iIntenProId, f_GetEquipPro(piece)}, isMost ? 0 : row->iAddPro)});
    f_SetActive("Max", isMost);
    for (const int most : {1, kSeveral}) {
        // The price is for the levels that are really left: at 118 of 120, the button for five
        // asks for the price of two.
        const int cost = f_GetEquipIntenCon(piece, getLevels(most));
        const auto widget = most == 1 ? "Intensify_Consume" : "Intensify_Consume5";
        f_SetActive(widget, cost > 0);
        f_SetPrice(*this, widget, eUserAttr_Money, cost);
        constexpr int kMost = 1752, kFiveClosed = 1754;
        const bool isOpen = most == 1 || f_GetIsOpensystem(EquipIntenFiveLevel);
        // The cap is the first reason to refuse, then whether five at once is open yet. A single
        // level is never refused for the latter, and an empty reason leaves only the money to
        // matter.
        f_SetStep(*this, most == 1 ? "Intensify_Butten" : "Intensify_Butten5",
                  {{EM_ResourceType::Money, eUserAttr_Money, cost}},
                  isMost   ? tr(kMost)
                  : isOpen ? ""
                           : tr(kFiveClosed, f_GetSysOpenLevel(EquipIntenFiveLevel)));
    }
    const int several = getLevels(kSeveral);
    // With one level left both buttons would do the same, so the choice of several needs at least
    // two.
    f_SetActive("Several", several > 1);
    f_SetText("Intensify_Butten5", fmt::format("Cường Hoá {} Lần", several));
}

// As many, or as many as are left.
int EquipIntenPanel::getLevels(int most) const {
    // At level 118 of 120, five become 2. At the cap the result is 0, and a level above it doesn't
    // make it negative. The argument may not be below 0, as clamp requires.
    return std::clamp<int>(f_GetEquipIntenMax() - f_GetEquip().m_lvIntensify, 0, most);
}

void EquipIntenPanel::strengthen(int most) {
    constexpr int kNoMoney = 1753, kNoMoneyForFive = 1756;
    const auto& piece = f_GetEquip();
    const int levels = getLevels(most);
    // Worked out anew from the current level, not taken from the price on the button.
    const Cost cost(EM_ResourceType::Money, eUserAttr_Money, f_GetEquipIntenCon(piece, levels),
                    levels > 1 ? kNoMoneyForFive : kNoMoney);
    if (!f_CheckCosts({cost})) return;
    // The pool takes the level to reach, not the number of levels: five levels from 10 are sent as
    // 15.
    DataPool::m_EquipPool->f_LevelUp(piece.iId, piece.m_lvIntensify + levels,
                                     f_Later<const EquipIntensifyMsg&>(&EquipIntenPanel::gained),
                                     f_Answer(&EquipIntenPanel::f_Show));
}

void EquipIntenPanel::gained(const EquipIntensifyMsg& gain) {
    const auto row = f_GetEquip().m_EquipDT();
    // The message may come when the page is already about another piece; then it is ignored.
    if (gain.id != f_GetEquip().iId || !row) return;
    // Both counts are levels: realTimes 3 and critTimes 2 are announced as 5, and with an iAddPro
    // of 10 the gain is 50 before it is formatted.
    const int levels = gain.realTimes + gain.critTimes;
    f_ShowGrowth(f_GetPage().f_GetObject("Icon"), Growth::Forged, levels);
    Ui_Trip(fmt::format("{} +{}   {} +{}", tr(kLevels), levels, f_GetProName(row->iIntenProId),
                        f_GetPercentagePro(row->iIntenProId, levels * row->iAddPro)));
    if (gain.critTimes) Ui_Trip(fmt::format("{} {}", tr(kLuckyLevels), int{gain.critTimes}));
}

const PageOf<EquipManage> page(EquipManageParam::page);
