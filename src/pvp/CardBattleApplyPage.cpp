/*
 * Lets the player drag heroes from his team onto the field and send them as his lineup. heroes_
 * holds the cards by their first place, while HeroField knows how the places have since been
 * moved, and f_GetCloth joins both into what is compared and sent. A drag runs through lift, drag
 * and drop with held_ as its state, and a drop or a removal ends in f_Show, which draws everything
 * anew.
 */
#include "pvp/CardBattleApplyPage.h"

#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/util/GameTools.h"
#include "framework/util/BaseTools.h"
#include "heroes/CardBox.h"
#include "tables/HeroTables.h"

namespace {
constexpr HeroField::Order kInOrder{u8{0}, u8{1}, u8{2}, u8{3}, u8{4}, u8{5}};

CardBattlePool& pool() { return *DataPool::m_CardBattlePool; }
}  // namespace

void f_ShowCloth(HeroField& field, const CardBattleCloth& heroes) {
    for (int place = 0; const int card : heroes) {
        const auto row = tables::m_CardSC.f_GetSC(card);
        // An empty place has to be set too, with an empty look, or the hero who stood there before
        // would remain.
        field.f_SetHero(place++, card ? f_GetLookByCardId(card) : RoleLook{}, row ? row->iImportant : 0);
    }
}

CardBattleCloth f_GetCloth(const HeroField& field, const CardBattleCloth& heroes) {
    CardBattleCloth cloth;
    // With heroes 11, 12, 13 and an order that starts 1, 0, 2 the result starts 12, 11, 13.
    for (int spot = 0; const int place : field.f_GetOrder())
        cloth[spot++] = heroes[static_cast<std::size_t>(place)];
    return cloth;
}

void CardBattleApplyPage::f_Init() {
    constexpr int kHelp = 6;
    f_RegClickEvent({{"mBtnRefresh", &CardBattleApplyPage::refresh},
                     {"mBtnSureCloth", &CardBattleApplyPage::confirm},
                     {"mBtnHelp", CommonHelpParam{kHelp}}});
    field_ = &f_AddPanel<HeroField>("Field", f_Later<int>(&CardBattleApplyPage::remove));
}
void CardBattleApplyPage::f_RegEvent() {
    f_Every(1, &CardBattleApplyPage::showWaits);
    reset();
}
void CardBattleApplyPage::reset() {
    heroes_ = pool().DefClothList();
    // The saved lineup is already in field order, so the old moves must go together with the old
    // heroes, or f_GetCloth would apply them to it.
    field_->f_SetOrder(kInOrder);
}
// A new team may have come while the connection was lost.
bool CardBattleApplyPage::isOutdated() const {
    // Heroes of the saved lineup may stay even if the team lacks them, but a single other stranger
    // drops the whole arrangement.
    return std::ranges::any_of(heroes_, [](int hero) {
        return hero && !std::ranges::count(pool().m_Team(), hero) &&
               !std::ranges::count(pool().DefClothList(), hero);
    });
}

void CardBattleApplyPage::f_Show() {
    if (isOutdated()) reset();
    const auto begins = BaseTools::time_t2DateTime(CardBattlePool::f_GetBattleTime().begin);
    f_SetText("mTeamRefreshTimes",
              fmt::format("[text]Lượt làm mới：[bad] {} [-]lần[-]", int{pool().m_Info().iReflashTimes}));
    f_SetText("mChallengeTime", fmt::format("[goldText]Thời gian chiến đấu: [good]{:02}:{:02}:00[-][-]",
                                            begins.hour, begins.minute));
    f_Fill("mTeamItemParent", pool().m_Team(), &CardBattleApplyPage::showCard);
    f_ShowCloth(*field_, heroes_);
    showWaits();
}
void CardBattleApplyPage::showCard(UIPart& cell, int card) {
    cell.f_SetResource("Icon", {EM_ResourceType::Card, card, 0});
    cell.f_SetActive("mInClothTip", std::ranges::count(heroes_, card) > 0);
    cell.f_RegClickEvent("Icon", &CardBattleApplyPage::look, card);
    cell.f_RegInputEvent("Icon", InputEvent::DragStart, &CardBattleApplyPage::lift, card);
    cell.f_RegInputEvent("Icon", InputEvent::Drag, &CardBattleApplyPage::drag);
    cell.f_RegInputEvent("Icon", InputEvent::DragEnd, &CardBattleApplyPage::drop);
}
void CardBattleApplyPage::showWaits() {
    const auto show = [this](std::string_view button, std::string_view text, int next) {
        const int wait = GameTools::f_GetSecondsUntil(next);
        f_SetText(button, wait ? fmt::format("{}（{}）", text, wait) : std::string(text));
        return wait;
    };
    const int refresh = show("mBtnRefresh", "Làm mới", pool().m_NextRefreshTeam);
    const int confirm = show("mBtnSureCloth", "Xác nhận", pool().m_NextSetDefCloth);
    // Taken as moved, so merely swapping two different heroes counts as a change.
    const auto cloth = f_GetCloth(*field_, heroes_);
    f_SetWhyNot("mBtnRefresh",
                pool().m_Info().iReflashTimes < 1 ? "Đã dùng hết lượt làm mới"
                : refresh ? fmt::format("Không thể làm mới liên tục，hãy thử lại sau {} giây", refresh)
                          : "");
    // The first reason that holds is given, so an empty field is named as such even when the saved
    // lineup is empty too.
    f_SetWhyNot("mBtnSureCloth",
                cloth == CardBattleCloth{} ? "Không được để trống đội hình"
                : cloth == pool().DefClothList() ? "Đội hình không thay đổi，không cần xác nhận lại"
                : confirm ? fmt::format("Xác nhận quá thường xuyên，hãy thử lại sau {} giây", confirm)
                          : "");
}

void CardBattleApplyPage::look(int card) { f_OpenOver(f_GetCardBox(card, CardBoxOpenType::CardBattlePage)); }

// The hero himself is dragged, not his card.
void CardBattleApplyPage::lift(int card, const InputEvent& event) {
    // One drag at a time, and a hero already on the field is not lifted, so nobody can stand there
    // twice.
    if (held_ || std::ranges::count(heroes_, card)) return;
    held_ = card;
    const auto size = event.widget->size();
    const auto from = event.widget->onScreen({size.x / 2, size.y}), origin = root_->onScreen();
    f_SetRole("Dragged", f_GetLookByCardId(card));
    // onScreen gives screen points, but the position counts from the page's root: 340 on the
    // screen with the root at 20 becomes 320.
    f_GetObject("Dragged")->setPosition({from.x - origin.x, from.y - origin.y});
}
void CardBattleApplyPage::drag(const InputEvent& event) {
    if (!held_) return;
    auto& hero = *f_GetObject("Dragged");
    const auto [x, y] = hero.position();
    hero.setPosition({x + event.delta.x, y + event.delta.y});
}
void CardBattleApplyPage::drop() {
    // Cleared before anything else, so each way out ends the drag. After a refused lift it is 0
    // and nothing happens.
    const int card = std::exchange(held_, 0);
    if (!card) return;
    const int place = field_->f_GetHeroAt(f_GetObject("Dragged")->onScreen());
    f_SetActive("Dragged", false);
    if (place >= 0) heroes_[static_cast<std::size_t>(place)] = card;
    f_Show();
}
void CardBattleApplyPage::remove(int place) {
    heroes_[static_cast<std::size_t>(place)] = 0;
    f_Show();
}

void CardBattleApplyPage::refresh() {
    pool().f_RefreshCardTeam(f_Answer(&CardBattleApplyPage::refreshed, Failed{"Làm mới thất bại: "}));
}
void CardBattleApplyPage::refreshed() {
    Ui_Trip("Làm mới thành công");
    // f_Show resets only when a hero is neither in the team nor in the saved lineup, so a new team
    // needs its own reset.
    reset();
    f_Show();
}

void CardBattleApplyPage::confirm() {
    pool().f_SetDefClothArray(f_GetCloth(*field_, heroes_),
                              f_Answer(&CardBattleApplyPage::confirmed, Failed{"Xác nhận thất bại: "}));
}
void CardBattleApplyPage::confirmed() {
    Ui_Trip("Xác nhận thành công");
    // The field already shows what was sent, so only the buttons and their reasons have to follow.
    showWaits();
}
