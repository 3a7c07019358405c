/*
 * Finds the description of a currency by its id. The built-in ones stand in a constant table;
 * other code adds its own by constructing an OwnCurrency, which copies the description into a
 * shared list. f_GetCurrency searches the table first and then that list.
 */
#include "core/data/Currency.h"

#include <algorithm>
#include <deque>

#include "core/data/GameConst.h"
#include "core/data/UserData.h"

namespace {
// The last six rows give only an id and an icon, so their other fields keep the defaults of
// Currency.
constexpr Currency kCurrencies[]{
    {eUserAttr_Exp, "", "EXP", 5, 5},
    {eUserAttr_Vip, "", "EXP VIP", 6, 5, "EXP VIP，dùng nâng cấp VIP"},
    {eUserAttr_Sycee, "Icon_Sycee", "KNB", 7, 7, "Đơn vị tiền tệ toàn năng, không gì là không thể với nó"},
    {eUserAttr_Money, "Icon_Money", "Bạc", 8, 1, "Đơn vị tiền tệ phổ biến, dùng trong hầu hết lĩnh vực"},
    {eUserAttr_Gold, "Icon_Gold", "Vàng", 9, 5},
    {eUserAttr_GodSoul, "Icon_GodSoul", "Thần hồn", 10, 5,
     "Dùng để mua đồ trong chợ Thức Tỉnh, nhận từ Phó Bản Ngày và Tháp Thí Luyện"},
    {eUserAttr_Fame, "Icon_Fame", "Danh vọng", 11, 5},
    {eUserAttr_BattleFeat, "Icon_BattleFeat", "Chiến công", 12, 5},
    {eUserAttr_GeneralSoul, "Icon_GeneralSoul", "Tướng hồn", 13, 5,
     "Dùng để mua đồ trong chợ Thần Tướng, nhận được khi phân giải tướng"},
    {eUserAttr_Prestige, "Icon_Prestige", "Uy danh", 14, 5,
     "Vượt qua các thử thách sẽ nhận, dùng để đổi trang bị hiếm"},
    {eUserAttr_Vigor, "Icon_Vigor", "Tinh lực", 15, 5,
     "Dùng để tham gia các hoạt động đặc biệt, tự hồi dần đến 30"},
    {eUserAttr_Energy, "Icon_Energy", "Thể lực", 16, 5},
    {eUserAttr_CrusadeToken, "Icon_CrusadeToken", "Thảo phạt lệnh", 17, 5},
    {eUserAttr_LegionContribution, "Icon_LegionContribution", "Cống hiến", 18, 5,
     "Dùng để mua đồ trong chợ Quân Đoàn"},
    {eUserAttr_Coin, "Icon_KP", "Kim Phiếu", 21, 5,
     "Mua bằng tiền thật, dùng để mua KNB, thẻ và các gói quà"},
    {eUserAttr_TaskScore, "", "Điểm tích luỹ", 1006, 5,
     "Điểm tích luỹ của nv hằng ngày, dùng để nhận thưởng"},
    {eBattleFormFragment, "Icon_FormFragment"},
    {eRedEquipElite, "Icon_EquipElite"},
    {eRedBattleToken, "Icon_BattleToken"},
    {eFreshToken, "Icon_FreshObj"},
    {eNorAd, "Icon_NorAd"},
    {eGenAd, "Icon_GenAd"},
};

// Created on first use, so an OwnCurrency that is a static object of another file can register
// whatever the order of initialisation. A deque leaves its elements in place on push_back; with a
// vector, pointers handed out by f_GetCurrency could dangle.
std::deque<Currency>& ownCurrencies() {
    static std::deque<Currency> currencies;
    return currencies;
}
}  // namespace

OwnCurrency::OwnCurrency(const Currency& currency) { ownCurrencies().push_back(currency); }

// Null for an unknown id. On a clash the built-in row wins, and among registered ones the
// earliest.
const Currency* f_GetCurrency(int id) {
    const auto* currency = std::ranges::find(kCurrencies, id, &Currency::id);
    if (currency != std::end(kCurrencies)) return currency;
    const auto own = std::ranges::find(ownCurrencies(), id, &Currency::id);
    return own == ownCurrencies().end() ? nullptr : &*own;
}
