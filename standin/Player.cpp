#include "Player.h"

#include <algorithm>
#include <ctime>

namespace {
constexpr int kLevel = 42;

// A list as the game server tells it: what happened, how many, and the records.
template <class Record>
CreateSocketBuf list(int change, const std::vector<Record>& records) {
    CreateSocketBuf body(change, static_cast<int>(records.size()));
    for (const auto& record : records) body.f_Add(record);
    return body;
}
}  // namespace

void Player::makeRole(int type, std::string_view name) {
    role = name;
    person_.createTime = static_cast<int>(std::time(nullptr));
    person_.loginDays = 1;
    person_.szRoleName = name;
    for (const auto& [attribute, value] : {std::pair{eUserAttr_MainCard, 1004 + type},
                                           {eUserAttr_Level, kLevel},
                                           {eUserAttr_Vip, 3000},
                                           {eUserAttr_Sycee, 12480},
                                           {eUserAttr_Money, 3'200'000},
                                           {eUserAttr_Vigor, 30},
                                           {eUserAttr_Energy, 96},
                                           {eUserAttr_Coin, 350}})
        person_.attr[static_cast<std::size_t>(attribute)] = value;
    for (const int hero : {1004 + type, 1200, 1201, 1203, 1303, 1400, 1102, 1408}) {
        CardPoolDT card{};
        card.iId = std::ssize(heroes_) + 1;
        card.m_iTempleteId = hero;
        card.m_iLv = kLevel - static_cast<int>(heroes_.size());
        heroes_.push_back(card);
        if (team_.size() >= 6) continue;
        TeamPoolDT place{};
        place.iId = static_cast<std::uint8_t>(team_.size());
        place.m_iCardId = card.iId;
        team_.push_back(place);
    }
    for (const int goods : {200, 201, 202, 311, 312, 301, 302, 321, 331, 124, 125,
                            100, 106, 108, 102, 105, 109, 203, 206, 207, 361}) {
        BaseGoodsPoolDT stack{};
        stack.iId = 100 + std::ssize(goods_);
        stack.m_iTempleteId = goods;
        stack.m_iNum = 3 + goods % 17;
        goods_.push_back(stack);
    }
}

void Player::enter(const Tell& tell) const {
    tell(SC_UserAttrInit, CreateSocketBuf(person_));
    tell(SC_CardInit, list(0, heroes_));
    tell(SC_ItemInfo, list(0, goods_));
    tell(SC_FormationInfo, list(0, team_));
    tell(SC_RoleEnterGame, CreateSocketBuf(1));
}

int Player::answer(int command, ReadBuf body, const Tell& tell) {
    switch (command) {
        case CS_ChangeName:
            person_.szRoleName = std::string_view(body.f_ReadObj<Text<28>>());
            return OR_Succeed;
        case CS_UseItem: {
            const auto stack = body.f_ReadLong();
            return useItem(stack, body.f_ReadInt(), tell);
        }
        case CS_FormationChangeCard: {
            const int place = body.f_ReadByte();
            return placeHero(place, body.f_ReadLong(), tell);
        }
        default:
            return OR_Succeed;
    }
}

int Player::useItem(std::int64_t stack, int count, const Tell& tell) {
    const auto goods =
        std::ranges::find(goods_, stack, [](const auto& held) { return std::int64_t{held.iId}; });
    if (goods == goods_.end() || count < 1 || goods->m_iNum < count) return OR_Error_Default;
    goods->m_iNum = goods->m_iNum - count;
    if (goods->m_iNum > 0) {
        tell(SC_ItemInfo, list(2, std::vector{*goods}));
    } else {
        tell(SC_ItemRemove, CreateSocketBuf(stack));
        goods_.erase(goods);
    }
    return OR_Succeed;
}

int Player::placeHero(int place, std::int64_t hero, const Tell& tell) {
    if (place < 0 || std::cmp_greater_equal(place, team_.size())) return OR_Error_Default;
    team_[static_cast<std::size_t>(place)].m_iCardId = hero;
    tell(SC_FormationInfo, list(2, std::vector{team_[static_cast<std::size_t>(place)]}));
    return OR_Succeed;
}
