#pragma once
#include <array>
#include <span>

#include "core/data/ResourcePool.h"
#include "heroes/CardPoolDT.h"

enum : int {
    CS_CardCostHistory = 10024,
    CS_CardLvUp = 10100,
    CS_SellCard = 10103,
    CS_CardEvolve = 10104,
    CS_CardAwaken = 10106,
    CS_CardSkyDestiny = 10107,
    CS_CardArtifactUpgrade = 10110,
    SC_CardCostHistory = 30024,
    SC_CardInit = 30100,
    SC_CardRemove = 30101,
    SC_CardSkyDestiny = 30107,
};

// The player's heroes, and the one hero who is the player.
class CardPool : public ResourcePool<CardPoolDT, EM_ResourceType::Card> {
public:
    CardPool();

    // Null until the server has told him.
    const CardPoolDT* mRolePoolDt() const { return role_; }
    std::string_view f_GetRoleJob() const;

    void f_SortList();
    // Who can be placed instead of that hero, or with null in an empty place: no two heroes of a template
    // stand in the lineup or by.
    List f_GetCardLeft(const CardPoolDT* replaced = nullptr) const;
    bool f_CheckHasCardLeft(const CardPoolDT* replaced = nullptr) const {
        return !f_GetCardLeft(replaced).empty();
    }
    // Heroes of a template who can be used up, but for that one: nothing was put into them, and they stand
    // nowhere.
    List f_GetCopies(int templateId, std::int64_t exceptId = 0) const;

    // Training. Each costs something, and the server tells what it brought.
    struct Food {
        std::int64_t iGoodsId = 0;  // a stack
        int iNum = 0;
    };
    void f_LevelUp(std::int64_t iId, const std::array<Food, 4>& food, SocketCallbackDT callbacks);
    void f_Evolve(std::int64_t iId, SocketCallbackDT callbacks);
    void f_CardAwaken(std::int64_t iId, SocketCallbackDT callbacks);
    void f_CardArtifactUpgrade(std::int64_t iId, SocketCallbackDT callbacks);

    // Tries to raise the sky destiny so many times. The last who asked hears how it went.
    struct SkyResult {
        std::int64_t lCardid;
        bool IsSkyUp;
        std::span<const u8> bExp;  // what each try has brought
    };
    void f_CardSky(std::int64_t iId, int times, Callback<const SkyResult&> result,
                   SocketCallbackDT callbacks);
    // Tells how many sky destiny pills the hero has had.
    void f_GetCardSkyNum(std::int64_t iId, Callback<int> result);

    // How far the player's level lets artifacts grow, and the level that lets them grow further, or 0.
    int m_ArtifactLvMax() const;
    int f_GetArtifactUpgradeNeedRoleLv() const;

private:
    void f_Loaded() override;
    void f_Changed(const CardPoolDT* was, const CardPoolDT* is) override;
    void f_SetRole(const CardPoolDT& role);
    void f_RoleLevelChanged(int oldLevel);

    const CardPoolDT* role_ = nullptr;
    Callback<const SkyResult&> skyResult_;
    Callback<int> skyNum_;
};

namespace DataPool {
inline PoolRef<CardPool> m_CardPool;
}
