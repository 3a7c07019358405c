/*
 * Lets the player choose a hero to give, a camp and a hero to get from it, and sends the exchange.
 * The choices are kept in given_, camp_ and target_. Each click changes them and calls f_Show,
 * which first drops what no longer holds and then redraws the whole page from them. The last step
 * there is whyNot, which gives the reason the exchange can't be made; change itself reads given_
 * without asking again.
 */
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "heroes/CardPool.h"
#include "heroes/PageNames.h"
#include "heroes/Transmigration.h"
#include "items/GainEquipShowParam.h"
#include "tables/HeroTables.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr int kHelp = 9;
// The names after kOwned count on from 1194, so kChooseFirst is 1195 and kNoneInCamp 1202. One put
// in between would move all that follow to other texts.
enum Text {
    kHint = 1192,
    kOwned = 1194,
    kChooseFirst,
    kChooseTarget,
    kChooseBoth,
    kNoSyceeNorSouls,
    kNoSycee,
    kNoSouls,
    kFailed,
    kNoneInCamp
};

// Template ids of the heroes whose cells show XiYouSprite.
constexpr std::array kRare{1105, 1108, 1203, 1210, 1307, 1309, 1402, 1408};
// The order must follow the camp numbers, which start at 1: a button hands over its index plus
// one, and f_Show finds it again at camp_ - 1.
constexpr std::array kCamps{"BtnWei", "BtnShu", "BtnWu", "BtnQun"};

// Gives copies of a hero, into whom nothing was put, for one of another camp.
class CardChangePage : public UIFramwork {
    struct Given {
        RowRef<TransmigrationCardDT> row;
        int copies;
    };

    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnChange", &CardChangePage::change}, {"Btn_Help", CommonHelpParam{kHelp}}});
        for (std::size_t camp = 0; camp < kCamps.size(); ++camp)
            f_RegClickEvent(kCamps[camp], &CardChangePage::chooseCamp, static_cast<int>(camp) + 1);
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_GeneralSoul});
        f_ShowOn(UIMessageDef::UI_STARTGAME);  // after a lost connection
    }
    // Starts with nothing chosen and the first camp, so that choices from an earlier visit don't
    // come back.
    void f_RegEvent() override {
        given_ = nullptr;
        target_ = 0;
        f_GetObject("SeleCardItemParent")->scrollTo(0);
        camp_ = eCardWei;
    }

    void f_Show() override {
        const auto heroes = heroesToGive();
        // The chosen hero may have left the list, say because copies were spent or put into the
        // lineup. Then he is dropped, and the target with him, since it was chosen from his
        // targets. This must come before anything is drawn.
        const auto isGiven = [this](const Given& hero) { return hero.row == given_; };
        if (std::ranges::none_of(heroes, isGiven)) given_ = nullptr;
        if (!given_) target_ = 0;
        f_Fill("SeleCardItemParent", heroes, &CardChangePage::showGiven);
        f_SetActive("NoHave", heroes.empty());
        // Asks for the next step: kHint without a given hero, kChooseTarget with one, nothing once
        // both are chosen.
        f_SetText("LabelCardXHName", target_ ? "" : tr(given_ ? kChooseTarget : kHint));
        const auto targets =
            given_ ? f_GetTransmigrationCampArr(*given_, camp_) : std::vector<RowRef<CardDT>>{};
        f_Fill("CardSelectItemParent", targets, &CardChangePage::showTarget);
        f_SetActive("NoTarget", targets.empty());
        f_SetText("NoTarget", tr(given_ ? kNoneInCamp : kChooseFirst));
        f_GetObject(kCamps[static_cast<std::size_t>(camp_ - 1)])->setChecked(true);
        showHero("LeftCardModel", given_ ? given_->iId : 0, given_ ? given_->iCost : 1);
        showHero("RightCardModel", target_, 1);
        const auto price = getPrice();
        f_SetActive("Price", given_ != nullptr);
        f_SetPrice(*this, "SyceeText", eUserAttr_Sycee, price.sycee);
        f_SetPrice(*this, "JiangHunText", eUserAttr_GeneralSoul, price.souls);
        f_SetWhyNot("BtnChange", whyNot());
    }
    // Lists each hero type once, in the pool's sorted order, if it has an exchange row and enough
    // spare copies. With three spare copies and a cost of 2, the loop meets the type three times,
    // but the count over the rows lets it in once, with copies 3.
    static std::vector<Given> heroesToGive() {
        auto& pool = *DataPool::m_CardPool;
        pool.f_SortList();
        std::vector<Given> heroes;
        for (const auto* hero : pool.f_GetAll()) {
            const auto row = tables::m_TransmigrationCardSC.f_GetSC(hero->m_iTempleteId);
            const int copies = static_cast<int>(pool.f_GetCopies(hero->m_iTempleteId).size());
            if (row && copies >= row->iCost && std::ranges::count(heroes, row, &Given::row) == 0)
                heroes.push_back({row, copies});
        }
        return heroes;
    }
    static void showCard(UIPart& cell, int id, bool isChosen) {
        cell.f_SetResource("Icon", {EM_ResourceType::Card, id, 0});
        cell.f_SetActive("Chosen", isChosen);
        cell.f_SetActive("XiYouSprite", std::ranges::count(kRare, id) > 0);
    }
    void showGiven(UIPart& cell, const Given& hero) {
        showCard(cell, hero.row->iId, hero.row == given_);
        cell.f_SetText("Lv", fmt::format("{}{}", tr(kOwned), hero.copies));
        cell.f_RegClickEvent("Icon", &CardChangePage::give, hero.row);
    }
    void showTarget(UIPart& cell, const CardDT& card) {
        showCard(cell, card.iId, card.iId == target_);
        cell.f_RegClickEvent("Icon", &CardChangePage::take, card.iId);
    }
    // An id of 0 stands for no choice: it shows the question mark and an empty look. The count is
    // added to the name only above 1, so a cost of 2 reads "×2".
    void showHero(std::string_view widget, int id, int count) {
        const ResourceCommonDT card(EM_ResourceType::Card, id, 1);
        UIPart place(*f_GetObject(widget), *this);
        place.f_SetRole("Model", id ? f_GetLookByCardId(id) : RoleLook{});
        place.f_Set("Model", "quality", card.mImportant);
        place.f_SetActive("Question", !id);
        place.f_SetText("Name", f_GetImporentForName(card.mImportant, card.mName) +
                                    (count > 1 ? fmt::format(" ×{}", count) : ""));
    }

    void give(RowRef<TransmigrationCardDT> hero) {
        given_ = hero;
        // Another given hero may have other targets, so the old one can't stay.
        target_ = 0;
        f_Show();
    }
    void take(int target) {
        target_ = target;
        f_Show();
    }
    // Without a given hero the camp stays as it was. f_Show runs all the same, as it sets the
    // checked button back to camp_ after the click.
    void chooseCamp(int camp) {
        if (given_) camp_ = camp;
        f_Show();
        if (!given_) Ui_Trip(tr(kChooseFirst));
    }

    struct Price {
        int sycee = 0, souls = 0;
    };
    // Amounts are taken by their place in szCost: sycee first, souls second. With no hero given,
    // both are 0.
    Price getPrice() const {
        const auto costs = given_ ? GameTools::f_GetListCommonDT(given_->szCost) : AwardList{};
        return costs.size() < 2 ? Price{} : Price{costs[0].mResourceNum, costs[1].mResourceNum};
    }
    // A missing target is told before a missing price. Asking for the target alone is enough,
    // since f_Show clears it whenever no hero is given.
    std::string whyNot() const {
        if (!target_) return tr(kChooseBoth);
        const auto price = getPrice();
        const bool hasSycee = DataPool::m_UserData->f_GetProperty(eUserAttr_Sycee) >= price.sycee;
        const bool hasSouls = DataPool::m_UserData->f_GetProperty(eUserAttr_GeneralSoul) >= price.souls;
        if (!hasSycee) return tr(hasSouls ? kNoSycee : kNoSyceeNorSouls);
        return hasSouls ? "" : tr(kNoSouls);
    }
    // Picks the copies anew from the pool at the click and sends only as many as the exchange
    // costs: of three spare ones at a cost of 2, the first two. The target is bound into the
    // answer, so celebrate shows the hero who was asked for even if target_ changes meanwhile.
    void change() {
        std::vector<i64> copies;
        for (const auto* copy : DataPool::m_CardPool->f_GetCopies(given_->iId))
            if (std::ssize(copies) < given_->iCost) copies.push_back(copy->iId);
        f_GetChangeCard(target_, copies, f_Answer(&CardChangePage::celebrate, Failed{tr(kFailed)}, target_));
    }
    void celebrate(int hero) {
        // Dropping the given hero is enough, as the next f_Show then clears the target too.
        given_ = nullptr;
        f_OpenOver(GainEquipShowParam{.ids = {hero}});
    }

    RowRef<TransmigrationCardDT> given_ = nullptr;
    int camp_ = eCardWei;
    int target_ = 0;
};

const PageOf<CardChangePage> page(UIPageName::CardChangePage);
}  // namespace
