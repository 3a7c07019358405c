/*
 * Runs the lineup page, on which the player picks a place, changes its hero, dresses him and
 * strengthens what he wears. Clicks either go through turnTo, which sets position_ or isStandBy_
 * and redraws, or send a request to a pool. f_Show draws everything from the pools, so a click
 * handler keeps hardly any result of its own. Two steps last longer than one call: isWeaker_ waits
 * from wearBest until a later f_Show finds the new pieces worn, and waiting_, level_ and won_
 * carry strengthening from one answer to the next.
 */
#include <optional>
#include <set>

#include "core/data/ResourceCommonDT.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/res/AudioManager.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "engine/Movement.h"
#include "equipment/EquipManageParam.h"
#include "equipment/EquipTools.h"
#include "equipment/TreasureManageParam.h"
#include "heroes/CardBox.h"
#include "heroes/CardPool.h"
#include "heroes/FateTripParam.h"
#include "heroes/LineUpParams.h"
#include "heroes/PageNames.h"
#include "heroes/TeamRedPoint.h"
#include "tables/EquipTables.h"
#include "toolkit/EnoughMoney.h"
#include "toolkit/GetWayPageParam.h"
#include "toolkit/Growth.h"
#include "toolkit/RoleLook.h"

namespace {
// From the weapon on.
constexpr std::array kParts{"BtnWeapon", "BtnArmour",    "BtnHelmet",
                            "BtnBelt",   "BtnMagicLeft", "BtnMagicRight"};
// Runs parallel to kParts, both from 0, while parts count from 1: part 2 is found at index 1.
// These names stand only on empty parts; a worn piece shows its own.
constexpr std::array kPartNames{"Vũ Khí", "Giáp", "Mũ", "Đai", "Pháp Bảo", "Pháp Bảo"};

// Numbers of texts rather than levels: kOpensAt goes to tr together with the level at which
// something opens.
constexpr int kPlaceOpensAt = 1, kOpensAt = 8, kNotDressed = 68, kNotStrengthened = 85, kNobodyLeft = 103,
              kBestWorn = 2246;

// The lineup: who goes into battle, what he wears there, and who stands by.
class LineUpPage : public PageWith<LineUpPageParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnClothArray", UIPageName::ClothArrayPage},
                         {"BtnAura", UIPageName::AuraCampPage},
                         {"BtnReinforce", &LineUpPage::turnTo, eFormationPos_Reinforce},
                         {"ModelPoint", &LineUpPage::showProperty},
                         {"BtnPlace", &LineUpPage::change},
                         {"BtnChange", &LineUpPage::change},
                         {"BtnEquipOneKey", &LineUpPage::wearBest},
                         {"BtnIntenOneKey", &LineUpPage::askToStrengthen},
                         {"BtnMaster", &LineUpPage::showMasters}});
        // touchPart gets the part's own number, hence the 1 added to the index.
        for (std::size_t i = 0; i < kParts.size(); ++i)
            f_RegClickEvent(kParts[i], &LineUpPage::touchPart, static_cast<int>(i) + 1);
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money});
        // The handlers dressed and strengthened don't call f_Show, so the page depends on these
        // messages to show their outcome.
        for (const auto message : {UIMessageDef::UI_UPDATE_MODELINFOR, UIMessageDef::UI_UPDATE_USERINFOR,
                                   UIMessageDef::UI_FATE_TRIP})
            f_ShowOn(message);
    }
    // Without fates_ the next tellFates only takes stock, so that bonds which held before the page
    // was opened are not told as new.
    void f_RegEvent() override {
        fates_.reset();
        open(f_Param().position);
    }
    // Only sets the state; turnTo also draws it. The reinforcements leave position_ alone, so
    // selected() still means the last place of the lineup. isWeaker_ belongs to the hero who was
    // chosen before, and would otherwise bring an offer for another one.
    void open(int position) {
        isStandBy_ = position == eFormationPos_Reinforce;
        if (!isStandBy_) position_ = position;
        isWeaker_ = false;
    }

    // Runs again with every message it listens to, so each step must bear repetition: tellFates
    // compares with the last time, and offerToStrengthen clears its flag before it asks.
    void f_Show() override {
        const auto& team = *DataPool::m_TeamPool;
        f_SetText("TotalPower", fmt::format("⚔ {}", dotted(team.f_GetTotalBattlePower())));
        constexpr auto kStandBy = EM_SysOpenLevel::OpenReinforceLevel;
        f_SetWhyNot("BtnReinforce",
                    f_GetIsOpensystem(kStandBy) ? "" : tr(kOpensAt, f_GetSysOpenLevel(kStandBy)));
        f_SetReddot("BtnReinforce", f_CheckForceRedPoint());
        f_Fill("Places", std::vector{0, 1, 2, 3, 4, 5}, &LineUpPage::showPlace);
        // Must come before showHero, which sets Stage and BtnChange again according to who stands
        // on the place.
        for (const auto* widget : {"Stage", "Side", "BtnChange"}) f_SetActive(widget, !isStandBy_);
        f_SetActive("Reinforcements", isStandBy_);
        if (isStandBy_)
            f_Fill("StandBy", team.m_ReinforceCardId(), &LineUpPage::showStandBy);
        else
            showHero();
        tellFates();
        offerToStrengthen();
    }

    // Serves the six places and those who stand by, in three cases: a hero with his level, an open
    // place with a plus, a closed one with a lock. Only the closed one uses opensAt. Without a
    // hero the look is set to an empty one, not skipped, so that nobody from before stays in the
    // cell.
    static void showModel(UIPart& cell, const CardPoolDT* hero, bool isOpen, int opensAt) {
        cell.f_SetRole("Model", hero ? f_GetLook(*hero) : RoleLook{});
        if (hero && hero->m_CardDT()) cell.f_Set("Model", "quality", hero->m_CardDT()->iImportant);
        cell.f_SetSprite("Sign", hero ? "" : isOpen ? "Icon_Plus" : "Icon_Lock");
        cell.f_SetText("Level", hero     ? fmt::format("Cấp {}", int{hero->m_iLv})
                                : isOpen ? "Xếp tướng"
                                         : tr(kOpensAt, opensAt));
    }
    void showPlace(UIPart& cell, int position) {
        const auto* place = DataPool::m_TeamPool->f_GetForId(position);
        const auto system = f_GetTeamPosSystem(position);
        showModel(cell, place ? place->m_CardPoolDT() : nullptr, f_GetIsOpensystem(system),
                  f_GetSysOpenLevel(system));
        // While those who stand by are shown, no place is marked, though position_ still holds
        // one.
        cell.f_Set("", "checked", !isStandBy_ && position == position_);
        cell.f_SetReddot("", f_CheckTeamPoolDTRedPoint(place, position));
        cell.f_RegClickEvent(&LineUpPage::select, position);
    }
    // An id that the card pool doesn't know gives no hero, and the cell shows an empty or closed
    // place. The index `place`, not the id, goes to the clicks.
    void showStandBy(UIPart& cell, std::int64_t id, int place) {
        const auto* hero = DataPool::m_CardPool->f_GetForId(id);
        showModel(cell, hero, CheckForceItemIsOpen(place), f_GetForceOpenLevel(place));
        cell.f_SetText("Name", hero ? f_GetCardName(*hero) : "");
        cell.f_SetActive("BtnDown", hero);
        cell.f_RegClickEvent(&LineUpPage::replaceStandBy, place);
        cell.f_RegClickEvent("BtnDown", &LineUpPage::withdraw, place);
    }

    // Shows or hides the widgets first, since a vacant place ends the method early. A hero is only
    // found through his place, so `place` can't be null further down.
    void showHero() {
        const auto* place = selected();
        const auto* hero = place ? place->m_CardPoolDT() : nullptr;
        for (const auto* widget : {"Stage", "About"}) f_SetActive(widget, hero);
        f_SetActive("Vacant", !hero);
        f_SetActive("BtnChange", hero && !hero->f_IsRole());
        if (!hero || !hero->m_CardDT()) return;
        const auto& card = *hero->m_CardDT();
        // The exchange stores the new id and gives back the old one, so entrance and voice come
        // when another hero appears and not at each redraw of the same one.
        if (std::exchange(shownHero_, hero->iId) != hero->iId) {
            Movement::scale(*f_GetObject("Entrance"), 0.8, 1, {.seconds = 0.25, .curve = Curve::Overshoot});
            AudioManager::GetInstance().f_PlayAudioVoice(card.iStatelId1);
        }
        f_SetRole("ModelPoint", f_GetLook(*hero));
        f_Set("ModelPoint", "quality", card.iImportant);
        f_SetReddot("ModelPoint", f_CheckTeamCardRedPoint(*hero));
        f_SetText("LabelCardName", f_GetCardName(*hero));
        f_SetText("Power",
                  fmt::format("⚔ {}",
                              dotted(DataPool::m_TeamPool->f_GetCardAllProperty(*hero).f_GetBattlePower())));
        f_SetText("Kind", fmt::format("Cấp {} · {} · {}", int{hero->m_iLv}, f_GetCardCamp(card.iCardCamp),
                                      f_GetCardFightType(card.iCardFightType)));
        f_SetActive("AwakenStar", hero->m_iLvAwaken > 0);
        f_Set("AwakenStar", "value", hero->m_iLvAwaken / 10);
        f_Fill("Fates", DataPool::m_TeamPool->f_GetCardFate(*hero), &LineUpPage::showFate);
        // Parts up to the belt are equipment, the later ones treasures. They come from different
        // getters with different types, which is why showPart is a template.
        for (int part = eEquipPart_Weapon; part <= eEquipPare_MagicRight; ++part) {
            if (part <= eEquipPart_Belt) {
                const auto* piece = place->f_GetEquipPoolDT(part);
                showPart(part, EM_ResourceType::Equip, piece, f_CheckTeamEquipRedPoint(piece, part));
            } else {
                const auto* treasure = place->f_GetTreasurePoolDT(part);
                showPart(part, EM_ResourceType::Treasure, treasure,
                         f_CheckTeamTreasureRedPoint(treasure, part));
            }
        }
        showDeeds(*place);
    }
    // What he could wear, strengthen or win, for which there are buttons.
    void showDeeds(const TeamPoolDT& place) {
        // Compares all equipment ids with an array of defaults, so a single worn piece is enough
        // to make this false. Treasures don't count here.
        const bool isNaked = place.m_aEqupId == decltype(place.m_aEqupId){};
        const bool isComplete = f_GetMasterLevel(EM_MasterType::EquipIntensify, place) >= 0 ||
                                f_GetMasterLevel(EM_MasterType::TreasureIntensify, place) >= 0;
        // The order of the cases matters: something better to wear leaves no reason, and only
        // without it do bare and fully dressed heroes get their different texts.
        f_SetWhyNot("BtnEquipOneKey", DataPool::m_TeamPool->f_GetEquipOneKey(place) != TeamPool::Parts{} ? ""
                                      : isNaked ? "Bạn chưa có trang bị nào để mặc"
                                                : tr(kBestWorn));
        f_SetWhyNot("BtnMaster", isComplete ? "" : tr(kNotDressed));
        // Must return here, because lowestLevel needs a chosen hero, and worn() is empty without
        // one.
        if (worn().empty()) return f_SetWhyNot("BtnIntenOneKey", "Hãy mặc trang bị trước");
        const int level = lowestLevel();
        // The reason covers the highest level, the last argument the money. With a lowest level of
        // 5 the player needs what it costs to bring every piece below 6 up to 6.
        f_SetWhyNot("BtnIntenOneKey", level >= f_GetEquipIntenMax() ? "Trang bị đã đạt cấp cao nhất" : "",
                    costOf(level + 1) <= DataPool::m_UserData->f_GetProperty(eUserAttr_Money));
    }
    void showFate(UIPart& cell, const CardFate& fate) {
        cell.f_Set("Slip", "checked", fate.isOk);
        cell.f_SetText("Text", fmt::format("[{}]{}[-]", fate.isOk ? "goldText" : "faintText",
                                           fate.m_CardFateDataDT->szReadme));
    }
    // Uses only the template id and the strengthening level of a piece, which equipment and
    // treasures have in common.
    template <class Piece>
    void showPart(int part, EM_ResourceType type, const Piece* piece, const PartRedPoint& can) {
        const auto at = static_cast<std::size_t>(part - 1);
        // Without a piece this is made from id 0, and none of its fields is read below.
        const ResourceCommonDT worn(type, piece ? int{piece->m_iTempleteId} : 0, 1);
        f_SetSprite(kParts[at], piece ? std::to_string(worn.mIcon) : "Icon_Plus");
        f_Set(kParts[at], "quality", piece ? worn.mImportant : 1);
        f_Set(kParts[at], "grey", !piece);
        f_Set(kParts[at], "name", piece ? worn.mName : kPartNames[at]);
        f_Set(kParts[at], "count", piece ? fmt::format("+{}", int{piece->m_lvIntensify}) : "");
        f_SetReddot(kParts[at], can.canIntensify || can.canEquipBetter);
    }

    // Whatever made a bond begin to hold, the player reads of it.
    void tellFates() {
        // Collects what holds now and compares it with fates_. If 3 and 7 held before and 3, 7 and
        // 9 hold now, only 9 is told.
        std::set<int> fates;
        FateTripParam begun;
        for (const auto* hero : DataPool::m_TeamPool->f_GetHeroes())
            for (const auto& [fate, isOk] : DataPool::m_TeamPool->f_GetCardFate(*hero)) {
                if (!isOk) continue;
                fates.insert(fate->iId);
                if (fates_ && !fates_->contains(fate->iId))
                    begun.fates.push_back(fmt::format("{}: {}", f_GetCardName(*hero), fate->szReadme));
            }
        // The whole set is replaced, even when nothing is told: a bond that ends and later begins
        // again is told again. Doing so before the page opens keeps a further f_Show from
        // repeating the news.
        fates_ = std::move(fates);
        if (!begun.fates.empty()) f_OpenPage(begun);
    }

    void turnTo(int position) {
        open(position);
        f_Show();
    }
    // The main place is open without a check. Choosing a vacant place goes straight on to the
    // choice of a hero.
    void select(int position) {
        if (position != eFormationPos_Main &&
            !f_CheckIsOpensystem(f_GetTeamPosSystem(position), kPlaceOpensAt))
            return;
        turnTo(position);
        if (!selectedHero()) change();
    }
    // Sets only standBy; position keeps its default, which SelectCardParam::f_GetHero ignores as
    // soon as standBy is 0 or more.
    void replaceStandBy(int place) {
        if (!CheckForceItemIsOpen(place)) return Ui_Trip(tr(kOpensAt, f_GetForceOpenLevel(place)));
        chooseFor({.standBy = place});
    }
    void change() { chooseFor({position_}); }
    // The hero who stands there now is handed to the check, and is null for a vacant place. With
    // nobody left to choose from, the player gets a text instead of a page.
    void chooseFor(const SelectCardParam& place) {
        if (!DataPool::m_CardPool->f_CheckHasCardLeft(place.f_GetHero())) return Ui_Trip(tr(kNobodyLeft));
        f_OpenPage(place);
    }
    // The id 0 stands for nobody and so empties the place. The page is redrawn when the answer has
    // come.
    void withdraw(int place) {
        DataPool::m_TeamPool->f_ChangeReinforce(place, 0, f_Answer(&LineUpPage::f_Show));
    }

    const TeamPoolDT* selected() const { return DataPool::m_TeamPool->f_GetForId(position_); }
    const CardPoolDT* selectedHero() const {
        return DataPool::m_TeamPool->f_GetFormationPosCardPoolDT(position_);
    }
    // The card box gets a way to call open with another position. That changes the state alone,
    // and the next f_Show draws it.
    void showProperty() {
        if (const auto* hero = selectedHero())
            f_OpenOver(CardBox{*hero, CardBoxOpenType::battleArray, CardBoxTab::Intro,
                               f_Later<int>(&LineUpPage::open)});
    }
    // A worn piece opens its own page, an empty part leads to putOn. Only empty treasure parts ask
    // whether the system is open, so a treasure that is worn can be looked at in any case.
    void touchPart(int part) {
        const auto* place = selected();
        if (!place) return;
        if (part <= eEquipPart_Belt) {
            if (const auto* piece = place->f_GetEquipPoolDT(part))
                return void(f_OpenOver(EquipManageParam{*piece, EquipManageTab::Intro, place}));
            return putOn(part, EM_ResourceType::Equip, tables::m_EquipSC);
        }
        if (const auto* treasure = place->f_GetTreasurePoolDT(part))
            return void(f_OpenOver(TreasureManageParam{*treasure, TreasureManageTab::Intro, place}));
        if (f_CheckIsOpensystem(EM_SysOpenLevel::GrabTreasureLevel, kOpensAt))
            putOn(part, EM_ResourceType::Treasure, tables::m_TreasureSC);
    }
    // Who has nothing for a part is led to where he gets the simplest one.
    template <class Row>
    void putOn(int part, EM_ResourceType type, const Table<Row>& rows) {
        if (f_CheckHasEquipLeft(part)) return f_OpenPage(SelectEquipParam{position_, part});
        const auto& all = rows.f_GetAll();
        // Takes the first row for this part, so which piece counts as the simplest depends on the
        // order of the table. Without such a row nothing opens.
        const auto row = std::ranges::find(all, part, &Row::iSite);
        if (row == all.end()) return;
        RuntimeValues::mGetWayToBattleParam = {EM_GetWayToBattle::LineUpPage, static_cast<int>(type),
                                               row->iId};
        f_OpenPage(GetWayPageParam{type, row->iId});
    }

    // Levels are compared before the request, while the old pieces can still be read from the
    // place. If a piece at +20 gives way to one at +5, isWeaker_ is set and the offer to
    // strengthen follows later.
    void wearBest() {
        const auto* place = selected();
        if (!place) return;
        const auto better = DataPool::m_TeamPool->f_GetEquipOneKey(*place);
        isWeaker_ = false;
        for (int part = eEquipPart_Weapon; part <= eEquipPart_Belt; ++part) {
            const auto* old = place->f_GetEquipPoolDT(part);
            // The array counts from 0. An id without a piece gives null and doesn't count as
            // weaker, nor does a part that was empty before.
            const auto* piece = DataPool::m_EquipPool->f_GetForId(better[static_cast<std::size_t>(part - 1)]);
            isWeaker_ |= old && piece && piece->m_lvIntensify < old->m_lvIntensify;
        }
        DataPool::m_TeamPool->f_ChangeEquipOneKey(place->iId, better,
                                                  f_Answer(&LineUpPage::dressed, &LineUpPage::notDressed));
    }
    void dressed() {
        Ui_Trip("Trang bị thành công！");
        AudioManager::GetInstance().f_PlayAudioEffect("WearEquipment");
    }
    // Nothing has been put on, so a later redraw must not offer to strengthen.
    void notDressed(int result) {
        isWeaker_ = false;
        Ui_Trip(f_GetFailure(result, "Trang bị thất bại，"));
    }
    // Once he wears the best: that may come after the answer.
    void offerToStrengthen() {
        // worn() is asked first because it is empty when no place is chosen, which makes it sound
        // to dereference selected() next. As long as something better can still be put on, the new
        // pieces are not in place, and the flag stays for another f_Show.
        if (!isWeaker_ || worn().empty() ||
            DataPool::m_TeamPool->f_GetEquipOneKey(*selected()) != TeamPool::Parts{})
            return;
        isWeaker_ = false;
        // Asks only if the money raises everything by at least one level.
        if (highestPaidLevel() > lowestLevel()) askToStrengthen();
    }

    void showMasters() { f_OpenOver(StrengthenMasterParam{position_}); }

    // Equipment only, from the weapon to the belt, without treasures; empty when no place is
    // chosen.
    std::vector<const EquipPoolDT*> worn() const {
        std::vector<const EquipPoolDT*> worn;
        for (int part = eEquipPart_Weapon; part <= eEquipPart_Belt; ++part)
            if (const auto* piece = selected() ? selected()->f_GetEquipPoolDT(part) : nullptr)
                worn.push_back(piece);
        return worn;
    }
    // Needs a chosen place. The callers make sure of it by asking worn() first.
    int lowestLevel() const {
        return std::ranges::min(selected()->f_GetLevels(EM_MasterType::EquipIntensify));
    }
    // Pieces that have reached the level cost nothing: for level 5, one at +3 pays for two levels
    // and one at +5 for none.
    std::int64_t costOf(int level) const {
        std::int64_t cost = 0;
        for (const auto* piece : worn())
            if (piece->m_lvIntensify < level)
                cost += f_GetEquipIntenCon(*piece, level - piece->m_lvIntensify);
        return cost;
    }
    // To which all his equipment can come at once.
    int highestPaidLevel() const {
        // Tries level by level, each time with the full cost from where the pieces are now. From
        // 3, with 100 needed for 4 and 250 for 5, a purse of 200 gives 4. Too little for the first
        // step gives back the lowest level.
        int level = lowestLevel();
        while (level < f_GetEquipIntenMax() &&
               costOf(level + 1) <= DataPool::m_UserData->f_GetProperty(eUserAttr_Money))
            ++level;
        return level;
    }
    void askToStrengthen() {
        if (worn().empty()) return;  // the last piece has just been taken off
        const int level = highestPaidLevel();
        // Not even one level can be paid, so f_IsEnoughMoney gets the cost of the next one instead
        // of a question to the player.
        if (level == lowestLevel())
            return void(f_IsEnoughMoney(eUserAttr_Money, static_cast<int>(costOf(level + 1)), true));
        // The level is bound into the callback, so what is strengthened is what the player agreed
        // to, even if his money changes meanwhile.
        f_AskToPay({.mTitle = "Cường Hoá",
                    .mContent = fmt::format("Dùng {} Bạc để nâng tất cả trang bị lên cấp {}?",
                                            f_CountToChineseStr(costOf(level)), level),
                    .mBtn1Label = "Xác Nhận",
                    .mBtn1ClickHandle = f_Later<>(&LineUpPage::strengthen, level),
                    .mBtn2Label = "Huỷ"},
                   f_Later<>(&LineUpPage::askToStrengthen));
    }
    // Keeps the pieces below the level and sends them one at a time: each good answer calls
    // strengthenNext, until waiting_ is empty and the sum is shown.
    void strengthen(int level) {
        if (!selected()) return;
        waiting_ = worn();
        std::erase_if(waiting_, [level](const auto* piece) { return piece->m_lvIntensify >= level; });
        level_ = level;
        won_ = 0;
        strengthenNext();
    }
    void strengthenNext() {
        if (waiting_.empty()) return showLevels();
        // Taken from the back, so the belt goes before the weapon.
        const auto* piece = waiting_.back();
        waiting_.pop_back();
        // Part and gained levels are worked out now and bound to the answer, as the piece may have
        // its new level by then: from +3 to level 5 makes 2.
        DataPool::m_EquipPool->f_LevelUp(piece->iId, level_, {},
                                         f_Answer(&LineUpPage::strengthened, &LineUpPage::notStrengthened,
                                                  int{piece->m_iSite()}, level_ - piece->m_lvIntensify));
    }
    void strengthened(int part, int levels) {
        won_ += levels;
        f_ShowGrowth(f_GetObject(kParts.at(static_cast<std::size_t>(part - 1))), Growth::Forged, levels);
        strengthenNext();
    }
    // A failure ends the series, since nothing asks for the next piece. What was won until then is
    // still shown.
    void notStrengthened(int result) {
        Ui_Trip(f_GetFailure(result, tr(kNotStrengthened)));
        if (won_) showLevels();
    }
    void showLevels() { f_ShowGrowth(f_GetObject("ModelPoint"), Growth::Forged, won_); }

    // Keeps its value while those who stand by are shown.
    int position_ = eFormationPos_Main;  // of the chosen hero
    bool isStandBy_ = false;
    // Id of the hero whose entrance was played last, 0 before the first.
    std::int64_t shownHero_ = 0;
    std::optional<std::set<int>> fates_;       // that held when he last saw them
    bool isWeaker_ = false;                    // what he puts on, until as much has gone into it
    std::vector<const EquipPoolDT*> waiting_;  // to be strengthened up to this level
    // The goal of the whole series, the same for each piece.
    int level_ = 0;
    int won_ = 0;  // levels
};

const PageOf<LineUpPage> page(LineUpPageParam::page);
}  // namespace
