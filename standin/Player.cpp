#include "standin/Player.h"

#include <algorithm>
#include <ctime>

namespace {
constexpr int kLevel = 42;

// What goods bring when they are used: these potions energy and vigor, all others silver.
struct Gain {
    int goods;
    std::uint8_t attribute;
    int brought;
};
constexpr Gain kGains[]{
    {200, eUserAttr_Energy, 30}, {201, eUserAttr_Vigor, 10}, {0, eUserAttr_Money, 20'000}};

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
        card.m_iExp = 700;
        card.m_iLvAwaken = heroes_.size() < 3 ? 20 : 0;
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
    for (const auto& [kind, attribute, number] : {std::array{6, int{eUserAttr_Sycee}, 200},
                                                  {1, eUserAttr_Money, 50'000},
                                                  {4, eUserAttr_Money, 80'000}}) {
        AwardPoolDT award{};
        award.iId = std::ssize(awards_) + 1;
        award.m_CenterAwardType = static_cast<std::uint8_t>(kind);
        award.m_Param[0] = 12;
        award.m_Goods[0] = {{static_cast<std::uint8_t>(EM_ResourceType::Money)}, {attribute}, {number}};
        awards_.push_back(award);
    }
}

void Player::enter(const Tell& tell) const {
    tell(SC_UserAttrInit, CreateSocketBuf(person_));
    tell(SC_CardInit, list(0, heroes_));
    tell(SC_ItemInfo, list(0, goods_));
    tell(SC_FormationInfo, list(0, team_));
    tell(SC_OpenServTime, CreateSocketBuf(static_cast<int>(std::time(nullptr)) - 2 * 86400));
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
        case CS_AwardCenter:
            for (const auto& award : awards_) tell(SC_AwardCenter, CreateSocketBuf(award));
            return OR_Succeed;
        case CS_AwardCenterRecv:
            return takeAward(body.f_ReadLong(), tell);
        case CS_AwardCenterRecvAll: {
            std::vector<ResourceAwardMsg> taken;
            while (!awards_.empty()) {
                taken.push_back(awards_.front().m_Goods[0]);
                takeAward(awards_.front().iId, tell);
            }
            CreateSocketBuf told(static_cast<int>(taken.size()));
            for (const auto& award : taken) told.f_Add(award);
            tell(SC_AwardCenterRcvAll, told);
            return OR_Succeed;
        }
        case CS_FormationChangeCard: {
            const int place = body.f_ReadByte();
            return placeHero(place, body.f_ReadLong(), tell);
        }
        case CS_TaskMainInit:  // every other task is done already
            task_ = body.f_ReadInt();
            tell(SC_TaskMainInit, CreateSocketBuf(task_, task_ % 2 * 100, 0));
            return OR_Succeed;
        case CS_TaskMainAward:
            tell(SC_TaskMainInit, CreateSocketBuf(task_, 100, 1));
            return OR_Succeed;
        default:
            return OR_Succeed;
    }
}

int Player::useItem(std::int64_t stack, int count, const Tell& tell) {
    const auto goods =
        std::ranges::find(goods_, stack, [](const auto& held) { return std::int64_t{held.iId}; });
    if (goods == goods_.end() || count < 1 || goods->m_iNum < count) return OR_Error_Default;
    const int kind = goods->m_iTempleteId;
    goods->m_iNum = goods->m_iNum - count;
    if (goods->m_iNum > 0) {
        tell(SC_ItemInfo, list(2, std::vector{*goods}));
    } else {
        tell(SC_ItemRemove, CreateSocketBuf(stack));
        goods_.erase(goods);
    }
    const auto& [_, attribute, brought] =
        *std::ranges::find_if(kGains, [=](const Gain& gain) { return gain.goods == kind || !gain.goods; });
    gain(attribute, brought * count, tell);
    return OR_Succeed;
}

void Player::gain(int attribute, int number, const Tell& tell) {
    auto& value = person_.attr[static_cast<std::size_t>(attribute)];
    value = value + number;
    tell(SC_UserAttr, CreateSocketBuf(1, UserAttrMsg{{static_cast<std::uint8_t>(attribute)}, value}));
}

int Player::takeAward(std::int64_t id, const Tell& tell) {
    const auto award =
        std::ranges::find(awards_, id, [](const auto& kept) { return std::int64_t{kept.iId}; });
    if (award == awards_.end()) return OR_Error_Default;
    for (const auto& [type, attribute, number] : award->m_Goods)
        if (type) gain(attribute, number, tell);
    awards_.erase(award);
    tell(SC_AwardCenterRemove, CreateSocketBuf(id));
    return OR_Succeed;
}

int Player::placeHero(int place, std::int64_t hero, const Tell& tell) {
    if (place < 0 || std::cmp_greater_equal(place, team_.size())) return OR_Error_Default;
    team_[static_cast<std::size_t>(place)].m_iCardId = hero;
    tell(SC_FormationInfo, list(2, std::vector{team_[static_cast<std::size_t>(place)]}));
    return OR_Succeed;
}
