/*
 * Lists the treasures that the player collects and shows the pieces of the chosen one. The page
 * turns on chosen_: f_RegEvent takes it from the page's parameter, choose changes it, and f_Show
 * draws around it. From there a missing piece leads to the opponents, BtnMix makes the treasure
 * and BtnOnKey starts the raids for it. After a battle f_From turns the raid back into a
 * parameter, so that the page opens on the same treasure.
 */
#include "core/data/GameConst.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "equipment/PageNames.h"
#include "equipment/TransmigrationTreasure.h"
#include "equipment/TreasureFragmentPool.h"
#include "items/GainEquipShowParam.h"
#include "look/Effect.h"
#include "pvp/GrabTreasureParams.h"
#include "pvp/GrabTreasurePool.h"
#include "shop/RechargePool.h"
#include "tables/EquipTables.h"
#include "toolkit/EnoughMoney.h"
#include "toolkit/GetWayPageParam.h"
#include "ui/MutiOperateParam.h"

namespace {
constexpr int kHelp = 17, kTooFew = 776;
constexpr int kSlots = 6;  // a treasure has 3 to 6 pieces

// How many he can make now. Callers use it both as a number and as a yes or no.
int canMix(const TreasureDT& treasure) {
    return DataPool::m_TreasureFragmentPool->f_CheckTreasureCanMixMaxCount(treasure.iId);
}

// Those that he collects. What he can make comes first, then the best.
std::vector<RowRef<TreasureDT>> collected() {
    std::vector<RowRef<TreasureDT>> treasures;
    // These are listed even if he has no piece of them; other treasures get in only through a
    // stack in the fragment pool.
    for (const int first : TreasureFragmentPool::kFirstTreasures)
        if (const auto row = tables::m_TreasureSC.f_GetSC(first)) treasures.push_back(row);
    // Several stacks can belong to the same treasure, which must be listed once.
    for (const auto* stack : DataPool::m_TreasureFragmentPool->f_GetAll())
        if (const auto row = tables::m_TreasureSC.f_GetSC(stack->m_iTreasureId()))
            if (!std::ranges::count(treasures, row)) treasures.push_back(row);
    // Each place that is not ready takes the first ready treasure behind it, or else the most
    // important one. Take importances 3, 5 and 4, of which only the 4 is ready: 3 and 5 swap, then
    // 5 and 4, which gives 4, 3, 5; the second place then swaps 3 and 5, and the end is 4, 5, 3.
    // Ready ones keep the order in which they were found.
    for (auto place = treasures.begin(); place != treasures.end(); ++place) {
        if (canMix(**place)) continue;
        for (auto other = place + 1; other != treasures.end(); ++other) {
            const bool isReady = canMix(**other) > 0;
            if (isReady || (*other)->iImportant > (*place)->iImportant) std::iter_swap(place, other);
            // Going on would let a more important treasure that is not ready push this one back
            // again.
            if (isReady) break;
        }
    }
    return treasures;
}

// The order of the table decides which slot a piece gets on the page.
std::vector<RowRef<TreasureFragmentsDT>> piecesOf(const TreasureDT& treasure) {
    std::vector<RowRef<TreasureFragmentsDT>> pieces;
    for (const auto& row : tables::m_TreasureFragmentsSC.f_GetAll())
        if (row.iTreasureId == treasure.iId) pieces.push_back(&row);
    return pieces;
}

// The treasures that he collects piece by piece, from others who have them.
class GrabTreasurePage : public PageWith<GrabTreasureParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"Btn_Help", CommonHelpParam{kHelp}},
                         {"BtnFurnace", &GrabTreasurePage::openFurnace},
                         {"BtnMix", &GrabTreasurePage::mix},
                         {"BtnOnKey", &GrabTreasurePage::grabAll}});
        f_RegReddot("BtnFurnace", {EM_ReddotMsgType::TransmigrationTreasure});
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Vigor, eUserAttr_Energy});
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
    }
    void f_RegEvent() override {
        const auto treasures = collected();
        if (treasures.empty()) return f_Close();
        // A treasure of 0, or one that is not listed, gives way to the first, and the list scrolls
        // to the one that was taken.
        const auto chosen = std::ranges::find(treasures, f_Param().treasure, &TreasureDT::iId);
        chosen_ = chosen == treasures.end() ? treasures.front() : *chosen;
        f_GetObject("ItemParent")
            ->scrollTo(static_cast<int>(chosen == treasures.end() ? 0 : chosen - treasures.begin()));
        f_CheckTransTreasureRedPoint();
        // A piece in the parameter leads straight on to its opponents. This goes through f_After
        // and not by a direct call, because the page itself is still being opened here.
        if (const auto fragment = tables::m_TreasureFragmentsSC.f_GetSC(f_Param().fragment))
            f_After(0, &GrabTreasurePage::lookFor, fragment);
    }
    void lookFor(RowRef<TreasureFragmentsDT> piece) { f_OpenPage(SelectOpponentParam{piece}); }
    void f_Show() override {
        // Collected anew each time, since a raid or a synthesis can change both the list and its
        // order. The chosen treasure may have left the list with its last pieces, and then the
        // first one takes its place.
        const auto treasures = collected();
        if (treasures.empty()) return f_Close();
        if (!std::ranges::count(treasures, chosen_)) chosen_ = treasures.front();
        f_Fill("ItemParent", treasures, &GrabTreasurePage::showTreasure);

        const int ready = canMix(*chosen_);
        f_SetActive("BtnFurnace", f_GetIsOpensystem(EM_SysOpenLevel::TransmigrationTreasure));
        f_SetWhyNot("BtnOnKey", whyNotAll());
        f_SetWhyNot("BtnMix", ready < 1 ? tr(kTooFew) : "");
        f_SetText("LabelTreasureName", f_GetImporentForName(chosen_->iImportant, chosen_->szName));
        f_SetText("Desc", chosen_->szDescribe);
        f_SetText("Pills", f_GetGoodNum(EM_ResourceType::Good, GameConst::VigorGoodId));
        f_SetResource("Icon", {EM_ResourceType::Treasure, chosen_->iId, 0});
        // The old glow belongs to what was shown before and goes in any case; a new one comes only
        // if the treasure can be made.
        if (glow_) glow_->object().destroy();
        if (ready)
            glow_ = Effect::create(std::string(f_GetEquipEffect(chosen_->iImportant)), f_GetObject("Icon"));

        const auto pieces = piecesOf(*chosen_);
        f_Set("Circle", "count", static_cast<int>(pieces.size()));
        // Slots are named Piece0 to Piece5, so pieces beyond the sixth would have no widget.
        for (std::size_t slot = 0; slot < std::min<std::size_t>(pieces.size(), kSlots); ++slot)
            showPiece(fmt::format("Piece{}", slot), *pieces[slot]);
    }
    void showTreasure(UIPart& cell, const TreasureDT& treasure) {
        // Compares addresses, which works because chosen_ and the cells both refer to rows of the
        // same table.
        cell.f_Set("Slot", "checked", &treasure == chosen_);
        cell.f_SetResource("Icon", {EM_ResourceType::Treasure, treasure.iId, 0});
        cell.f_SetReddot("Icon", canMix(treasure) > 0);
        cell.f_RegClickEvent(
            {{"Icon", &GrabTreasurePage::choose, &treasure}, {"", &GrabTreasurePage::choose, &treasure}});
    }
    void choose(RowRef<TreasureDT> treasure) {
        chosen_ = treasure;
        f_Show();
    }
    // One that he lacks leads to those who may have it.
    void showPiece(std::string_view slot, const TreasureFragmentsDT& piece) {
        const int own = f_GetGoodNum(EM_ResourceType::TreasureFragment, piece.iId);
        ResourceCommonDT fragment(EM_ResourceType::TreasureFragment, piece.iId, own);
        fragment.isGray = !own;
        f_SetResource(slot, fragment);
        // Cuts the treasure's name from the front, as it already stands on the page: for a
        // treasure X, "X - Y" becomes "Y".
        f_Set(slot, "name", f_ReplaceName(fragment.mName, fmt::format("{} - ", chosen_->szName), ""));
        if (!own) f_RegClickEvent({{slot, SelectOpponentParam{&piece}}});
    }

    void openFurnace() { f_OpenOver(UIPageName::TransmigrationTreasurePage); }

    void mix() {
        constexpr int kMost = 778;
        // Copies the row and not the page, so the limit keeps to this treasure even if another is
        // chosen meanwhile. As a function it can be counted again whenever it is asked.
        const auto most = [treasure = chosen_] { return canMix(*treasure); };
        // If he can make just one, there is no number to choose.
        if (most() == 1) return compose(chosen_->iId, 1);
        f_OpenPage(MutiOperateParam{
            .title = "Ghép Pháp Bảo",
            .mResourceData = {EM_ResourceType::Treasure, chosen_->iId, 1},
            .most = most,
            .hint = kMost,
            .onConfirmOperateCallback = f_Later<int>(&GrabTreasurePage::compose, int{chosen_->iId})});
    }
    void compose(int treasure, int count) {
        constexpr int kNotMade = 771;
        // Treasure and count travel with the answer, so celebrate shows what was asked for and not
        // what is chosen by then.
        DataPool::m_GrabTreasurePool->f_TreasureSynthes(
            treasure, count, f_Answer(&GrabTreasurePage::celebrate, Failed{tr(kNotMade)}, treasure, count));
    }
    void celebrate(int treasure, int count) {
        f_OpenOver(GainEquipShowParam{EM_ResourceType::Treasure, {treasure}, count});
    }

    std::string whyNotAll() const {
        constexpr int kOpensAt = 780, kIsWhole = 781, kLevel = 80;
        const auto& vip = *DataPool::m_RechargePool;
        // Either the privilege or level 80 is enough: at level 79 without the privilege he is told
        // what he needs, at level 80 he passes. After that, a treasure that he can already make
        // needs no raids.
        if (!vip.f_GetCurLvVipPriValue(eVip_LootTreasureOnkey) &&
            DataPool::m_UserData->f_GetProperty(eUserAttr_Level) < kLevel)
            return tr(kOpensAt, kLevel, vip.f_GetVipLvLimit(eVip_LootTreasureOnkey));
        return canMix(*chosen_) ? tr(kIsWhole) : "";
    }
    void grabAll() {
        constexpr int kNoVigor = 782, kNoPill = 783;
        const bool usesPills = f_GetObject("AutoCommVigor")->isOn("checked");
        // Vigor for one raid is enough to begin. If it is short and pills are not to be used, he
        // is shown where to get them; if they are to be used but he has none, he is only told so.
        if (!f_IsEnoughMoney(eUserAttr_Vigor, GrabTreasurePool::kVigor, false)) {
            if (!usesPills) {
                Ui_Trip(tr(kNoVigor));
                return f_OpenPage(GetWayPageParam{EM_ResourceType::Good, GameConst::VigorGoodId});
            }
            if (!f_GetGoodNum(EM_ResourceType::Good, GameConst::VigorGoodId)) return Ui_Trip(tr(kNoPill));
        }
        f_GrabAll({chosen_, usesPills});
    }

    // Null until f_RegEvent or f_Show has chosen; mix, grabAll and whyNotAll rely on that having
    // happened.
    RowRef<TreasureDT> chosen_ = nullptr;
    Ref<Effect> glow_;  // when it can be made
};

const PageOf<GrabTreasurePage> page(GrabTreasureParam::page);
}  // namespace

// Reads either a plain treasure id or what a raid leaves behind, whose first parameter is the
// piece that was raided for. For piece 31 of treasure 3, a raid that won a piece gives {3, 0}, and
// the page just shows the treasure. One that won none gives {3, 31}, and the page looks for
// opponents again.
GrabTreasureParam GrabTreasureParam::f_From(const Value& given) {
    const auto* raid = given.get<Battle2MenuProcessParam>();
    if (!raid) return {given.valueOr(0)};
    // If the parameters are empty or the id has no row, both numbers become 0, and f_RegEvent then
    // takes the first treasure.
    const auto piece =
        tables::m_TreasureFragmentsSC.f_GetSC(raid->m_Params.empty() ? 0 : raid->m_Params.front());
    const auto& result = DataPool::m_GrabTreasurePool->m_GrabRet;
    return {piece ? piece->iTreasureId : 0, piece && !(result && result->treaFragID > 0) ? piece->iId : 0};
}
