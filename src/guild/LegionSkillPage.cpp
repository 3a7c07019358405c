/*
 * Shows the guild's skills with their levels, limits and prices, and lets the player act on them.
 * Two things grow separately: the limit, which is paid with the guild's experience and needs a
 * guild level, and the player's own level below it, which he pays for with contribution. A button
 * leads to a question, the confirmed question to a request, and a successful answer to a redraw in
 * which the skill shines. A second page shows the same texts for one skill.
 */
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "guild/LegionInfor.h"
#include "guild/LegionPlayerPool.h"
#include "guild/LegionSkillPool.h"
#include "guild/PageNames.h"
#include "guild/SkillInfoParams.h"
#include "tables/GuildTables.h"
#include "toolkit/EnoughMoney.h"
#include "toolkit/Growth.h"

namespace {
constexpr int kExperience = 9;  // a skill that isn't for heroes

// Icons 1 to 6 are their own quality and others fall back to 6: icon 3 gives 3, icon 9 gives 6.
int qualityOf(int icon) { return icon >= 1 && icon <= 6 ? icon : 6; }

std::string bonusOf(const LegionSkillDT& row) {
    constexpr int kMore = 610, kAll = 611;
    return fmt::format("{}{} +{}", tr(row.iBuffID == RoleProperty::ExpR ? kMore : kAll),
                       f_GetProName(row.iBuffID), GameTools::f_GetAddProperty(row.iBuffID, row.iBuffCount));
}

// What there is to read about a skill. Without a name there is nothing.
struct SkillTexts {
    int icon = 0;
    std::string name, level, bonus, nextBonus, cost;
};
// Works from two rows, that of the present level and that of the next. At level 0 with a limit of
// 5 it shows 0/5, no present bonus, and the bonus and cost of level 1.
SkillTexts describe(const LegionSkillLevelPoolDT& skill) {
    constexpr int kLevel = 607, kNow = 608, kNothing = 609, kNext = 612, kNoMore = 613, kCosts = 614,
                  kContribution = 615;
    const auto now = skill.m_LegionSkillDT();
    const auto next = f_GetLegionSkillDT(skill.iId, skill.m_SkillLevel + 1);
    // Icon and name come from whichever row exists: a skill not yet learned may have only the next
    // one, a finished skill only the present one.
    const auto known = now ? now : next;
    if (!known) return {};
    // Without a next level the cost reads 0 beside the text that there is no more.
    return {known->iIcon,
            f_GetProName(known->iBuffID),
            fmt::format("{}{}/{}", tr(kLevel), skill.m_SkillLevel, skill.m_SkillLevelMax),
            tr(kNow) + (now ? bonusOf(*now) : tr(kNothing)),
            tr(kNext) + (next ? bonusOf(*next) : tr(kNoMore)),
            fmt::format("{}{}{}", tr(kCosts), tr(kContribution), dotted(next ? next->iLevelUpCost : 0))};
}

// The skills of the guild. Its officers open them and raise their limits with what the guild has learned;
// each member pays himself for what he learns.
class LegionSkillPage : public UIFramwork {
    void f_CustomAwake() override {
        constexpr int kHelp = 10;
        f_RegClickEvent({{"BtnHelp", CommonHelpParam{kHelp}}});
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_LegionContribution});
        f_ShowOn(UIMessageDef::UI_SELF_LEGION_INFO_UPDATE);
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
    }
    void f_RegEvent() override { f_GetObject("LegionSkillParent")->scrollTo(0); }
    void f_Ask() override {
        constexpr int kNotTold = 603;
        skills_.f_QueryInfo(f_Told(&LegionSkillPage::f_Show, Failed{tr(kNotTold)}));
    }
    void f_Show() override {
        constexpr int kSummary = 601;
        const auto* own = DataPool::m_LegionInfor->f_getUserLegion();
        // All that follows needs the guild's name, level and experience.
        if (!own) return;
        f_SetText("LegionInfo", tr(kSummary, own->LegionName, own->Lv, contribution(), own->Exp));
        if (!skills_.m_IsKnown) return;  // all would seem closed
        auto shown = skills_.f_GetAll();
        // Only removes the pointer from this list; the skill stays in the pool.
        std::erase_if(shown, [](const auto* skill) { return skill->iId == kExperience; });
        f_Fill("LegionSkillParent", shown, &LegionSkillPage::showSkill);
    }
    void showSkill(UIPart& cell, const LegionSkillLevelPoolDT& skill) {
        constexpr int kHighest = 605, kNeedsLevel = 606, kTooLittle = 634;
        const auto [icon, name, level, bonus, nextBonus, cost] = describe(skill);
        // The next level of the player, while the line below finds the guild level that next
        // raises the limit. Either can be missing without the other.
        const auto next = f_GetLegionSkillDT(skill.iId, skill.m_SkillLevel + 1);
        const auto limit = f_GetNextLimit(skill.iId, skill.m_SkillLevelMax);
        const auto* own = DataPool::m_LegionInfor->f_getUserLegion();
        // An empty name means that describe found no row, so there is nothing to draw.
        if (name.empty() || !own) return;
        // Three cases: no higher limit exists, the guild's level is too low for it, or it is
        // within reach and nothing is added. With a guild of level 3 and a limit that comes at
        // level 5, the 5 is shown.
        const auto state = !limit ? tr(kHighest)
                           : own->Lv < limit->iId
                               ? fmt::format("  [goldText]({}{})", tr(kNeedsLevel), limit->iId)
                               : "";
        cell.f_SetSprite("Icon", icon);
        cell.f_Set("Icon", "quality", qualityOf(icon));
        cell.f_SetText("Name", name + state);
        cell.f_SetText("LabelLevel", level);
        cell.f_SetText("LabelProNow", bonus);
        cell.f_SetText("LabelProNext", nextBonus);
        cell.f_SetText("LabelWaster", cost);

        // With a limit of 0 only BtnOpen shows. With a limit of 5, level 0 shows BtnLearn, levels
        // 1 to 4 show BtnUpLevel, and level 5 shows neither until the limit is raised.
        const bool isOpen = skill.m_SkillLevelMax > 0, canLearn = skill.m_SkillLevel < skill.m_SkillLevelMax;
        const auto notPermitted =
            DataPool::m_LegionPlayerPool->f_WhyNotPermitted(EM_LegionOperateType::OpenOrUpSkill);
        cell.f_SetActive("BtnOpen", !isOpen);
        cell.f_SetActive("BtnLearn", isOpen && !skill.m_SkillLevel);
        cell.f_SetActive("BtnUpLevel", skill.m_SkillLevel && canLearn);
        // Officers see this beside the learning buttons, as long as both a higher limit and a
        // further skill level exist.
        cell.f_SetActive("BtnUpgrade", isOpen && notPermitted.empty() && limit && next);
        // Serves both learning buttons, since the first level and later ones are paid alike from
        // the player's contribution.
        const auto whyNot =
            next && contribution() < next->iLevelUpCost ? tr(kTooLittle, next->iLevelUpCost) : "";
        // BtnOpen is shown to every member, so the missing permission must be given as a reason.
        // BtnUpgrade is hidden without the permission and needs only the guild's reasons.
        cell.f_SetWhyNot("BtnOpen", notPermitted.empty() ? whyNoLimit(skill) : notPermitted);
        cell.f_SetWhyNot("BtnUpgrade", whyNoLimit(skill));
        cell.f_SetWhyNot("BtnLearn", whyNot);
        cell.f_SetWhyNot("BtnUpLevel", whyNot);
        // The handlers get pointers to the skill itself, not a copy, so it must live as long as
        // the cell can be clicked.
        cell.f_RegClickEvent({{"BtnOpen", &LegionSkillPage::askToOpen, &skill},
                              {"BtnUpgrade", &LegionSkillPage::askToRaiseLimit, &skill},
                              {"BtnLearn", &LegionSkillPage::askToLearn, &skill},
                              {"BtnUpLevel", &LegionSkillPage::askToLearn, &skill},
                              {"Icon", SkillInfoParams{skill.iId}}});
        // True only in the redraw that acted makes, for the one skill that has just grown.
        if (grown_ == skill.iId) f_ShowGrowth(cell.f_GetObject("Icon"), Growth::GuildSkill);
    }

    static int contribution() { return DataPool::m_UserData->f_GetProperty(eUserAttr_LegionContribution); }

    void askToOpen(const LegionSkillLevelPoolDT* skill) {
        constexpr int kOpen = 618, kUse = 619, kToOpen = 620, kOpened = 624;
        if (skill->m_SkillLevelMax) return askToRaiseLimit(skill);  // another officer was faster
        const int price = priceOfLimit(*skill);
        // A limit that costs nothing is asked about without naming a price.
        ask(price ? fmt::format("{}{}{}", tr(kUse), dotted(price), tr(kToOpen)) : tr(kOpen),
            &LegionSkillPool::f_OpenSkill, *skill, tr(kOpened), &LegionSkillPage::askToOpen);
    }
    void askToRaiseLimit(const LegionSkillLevelPoolDT* skill) {
        constexpr int kQuestion = 628, kHighest = 629, kRaised = 630;
        // Worked out before the request, because the message after success must name the limit
        // that was asked for, and the pool may hold the new one by then.
        const int raised =
            f_GetNextLimit(skill->iId, skill->m_SkillLevelMax)->aSkill.at(indexOf(*skill)).iLimit;
        // The same request that opens a skill also raises its limit. The message ends with the
        // text for the highest limit when nothing lies beyond the raised one.
        ask(tr(kQuestion, priceOfLimit(*skill)), &LegionSkillPool::f_OpenSkill, *skill,
            tr(kRaised, raised, f_GetNextLimit(skill->iId, raised) ? "！" : tr(kHighest)),
            &LegionSkillPage::askToRaiseLimit);
    }
    static std::size_t indexOf(const LegionSkillLevelPoolDT& skill) {
        // Skill types count from 1 and the columns of a level's row from 0: type 3 is at index 2.
        return static_cast<std::size_t>(skill.iId - 1);
    }
    // What the guild pays for the next limit.
    static int priceOfLimit(const LegionSkillLevelPoolDT& skill) {
        const auto limit = f_GetNextLimit(skill.iId, skill.m_SkillLevelMax);
        // 0 stands both for a free limit and for none left; whoever must tell them apart looks at
        // f_GetNextLimit, as whyNoLimit does.
        return limit ? limit->aSkill.at(indexOf(skill)).iCost : 0;
    }
    static std::string whyNoLimit(const LegionSkillLevelPoolDT& skill) {
        constexpr int kNeeds = 616, kExp = 617, kHighest = 626, kNeedsLevel = 627;
        const auto* own = DataPool::m_LegionInfor->f_getUserLegion();
        const auto limit = f_GetNextLimit(skill.iId, skill.m_SkillLevelMax);
        const int price = priceOfLimit(skill);
        if (!limit || !own) return tr(kHighest);
        // The price is tested before the level. With 800 experience, a price of 1000 and too low a
        // level, the player reads about the experience.
        if (own->Exp < price) return fmt::format("{}{}{}", tr(kNeeds), dotted(price), tr(kExp));
        return own->Lv < limit->iId ? tr(kNeedsLevel, limit->iId) : "";
    }

    void askToLearn(const LegionSkillLevelPoolDT* skill) {
        constexpr int kLearn = 632, kLearned = 633, kRaise = 635, kRaised = 636;
        const auto next = f_GetLegionSkillDT(skill->iId, skill->m_SkillLevel + 1);
        // At the last level of the table there is nothing to pay for, so no question appears.
        if (!next) return;
        const bool isFirst = skill->m_SkillLevel == 0;
        // Learning and raising are one request; only the question and the closing message differ.
        // Raising from 2 names level 3 in the message.
        ask(tr(isFirst ? kLearn : kRaise, next->iLevelUpCost), &LegionSkillPool::f_UpSkill, *skill,
            isFirst ? tr(kLearned) : tr(kRaised, next->iLevel), &LegionSkillPage::askToLearn);
    }

    using Request = void (LegionSkillPool::*)(int, SocketCallbackDT);
    // The common path of opening, raising and learning. The request is passed as a pointer to a
    // method of the pool, and the confirm button carries it to act with a copy of the skill's id
    // and the closing message. The method that asked goes along as well, with the pointer to the
    // skill.
    void ask(std::string question, Request request, const LegionSkillLevelPoolDT& skill,
             const std::string& done, void (LegionSkillPage::*again)(const LegionSkillLevelPoolDT*)) {
        constexpr int kTitle = 621, kConfirm = 622, kCancel = 623;
        f_AskToPay({.mTitle = tr(kTitle),
                    .mContent = std::move(question),
                    .mBtn1Label = tr(kConfirm),
                    .mBtn1ClickHandle = f_Later<>(&LegionSkillPage::act, request, int{skill.iId}, done),
                    .mBtn2Label = tr(kCancel)},
                   f_Later<>(again, &skill));
    }
    void act(Request request, int skill, const std::string& done) {
        constexpr int kNotDone = 604;
        (skills_.*request)(skill, f_Answer(&LegionSkillPage::acted, Failed{tr(kNotDone)}, skill, done));
    }
    void acted(int skill, const std::string& done) {
        // Set just for the redraw and taken back after it; if it stayed, each later redraw would
        // make the skill shine again.
        grown_ = skill;
        f_Show();
        grown_ = 0;
        Ui_Trip(done);
    }

    LegionSkillPool& skills_ = *DataPool::m_LegionSkillPool;
    int grown_ = 0;  // that is to shine
};

// Reads one skill through describe, so its texts agree with those in the list. It also takes the
// skill for experience, which the list leaves out, if its id is passed.
class SkillInfoPage : public PageWith<SkillInfoParams> {
    void f_Show() override {
        const auto* skill = DataPool::m_LegionSkillPool->f_GetForId(f_Param().skill);
        // An id that the pool doesn't hold closes the page.
        if (!skill) return f_Close();
        const auto [icon, name, level, bonus, nextBonus, cost] = describe(*skill);
        f_SetSprite("Icon", icon);
        f_Set("Icon", "quality", qualityOf(icon));
        f_Set("Icon", "name", name);
        f_SetText("LabelLevel", level);
        f_SetText("LabelContent", fmt::format("{}\n{}\n{}", bonus, nextBonus, cost));
    }
};

const PageOf<LegionSkillPage> skills(UIPageName::LegionSkillPage);
const PageOf<SkillInfoPage> info(SkillInfoParams::page);
}  // namespace
