/*
 * Keeps for each guild skill the level the player has learned and the limit the guild has set.
 * They come in two different messages, so each listener writes its own half and carries the other
 * over. The bonuses of the learned levels are added up from the table.
 */
#include "guild/LegionSkillPool.h"

#include "core/data/UserData.h"
#include "heroes/FightPowerNews.h"
#include "tables/GuildTables.h"

RowRef<LegionSkillDT> f_GetLegionSkillDT(int type, int level) {
    const auto skills = tables::m_LegionSkillSC.f_GetAll();
    const auto found = std::ranges::find_if(
        skills, [=](const LegionSkillDT& skill) { return skill.iType == type && skill.iLevel == level; });
    return found == skills.end() ? nullptr : &*found;
}
// Returns the first row in table order with a higher limit, so the rows must go up by guild level.
// With limits 0, 5, 5, 10 and a present limit of 5 it is the fourth. The type counts from 1; at()
// throws for one outside the row.
RowRef<LegionLevelDT> f_GetNextLimit(int type, int limit) {
    const auto levels = tables::m_LegionLevelSC.f_GetAll();
    const auto next = std::ranges::find_if(levels, [=](const LegionLevelDT& level) {
        return level.aSkill.at(static_cast<std::size_t>(type - 1)).iLimit > limit;
    });
    return next == levels.end() ? nullptr : &*next;
}
RowRef<LegionSkillDT> LegionSkillLevelPoolDT::m_LegionSkillDT() const {
    return f_GetLegionSkillDT(iId, m_SkillLevel);
}

LegionSkillPool::LegionSkillPool() {
    constexpr int kSkills = 9;
    // Every skill is there from the start with level and limit 0, so the listeners below find an
    // entry to carry over.
    for (int type = 1; type <= kSkills; ++type) f_Save({type});

    struct LegionSkillMsg {
        u8 skillId;
        u8 lv;
    };
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_LegionSkillInfo, this, [this](const std::array<u8, kSkills>& levels) {
        m_IsKnown = true;
        // The message has no ids: the first byte is the limit of type 1, the second that of type
        // 2. Despite its name, level goes into the limit, and the learned level is kept.
        for (int type = 0; const int level : levels) {
            const auto& known = f_Get(++type);
            f_Save({type, known.m_SkillLevel, level});
        }
    });
    server.f_AddListener(SC_LegionSkillLv, this, [this](std::span<const LegionSkillMsg> skills) {
        // Here it is the other way round: the level is new and the limit is kept. Ids that the
        // pool doesn't know are passed over.
        for (const auto& [type, level] : skills)
            if (const auto* known = f_GetForId(type)) f_Save({type, level, known->m_SkillLevelMax});
        // Passes false for the first message, which only tells the levels already learned, and
        // true from then on.
        f_TellPower(std::exchange(areLevelsKnown_, true));
    });
}

void LegionSkillPool::f_QueryInfo(SocketCallbackDT callbacks) {
    f_Request(CS_LegionSkillInfo, {}, std::move(callbacks));
}
void LegionSkillPool::f_OpenSkill(int type, SocketCallbackDT callbacks) {
    f_Request(CS_LegionSkillOpen, CreateSocketBuf(static_cast<std::uint8_t>(type)), std::move(callbacks));
}
void LegionSkillPool::f_UpSkill(int type, SocketCallbackDT callbacks) {
    f_Request(CS_LegionSkillUp, CreateSocketBuf(static_cast<std::uint8_t>(type)), std::move(callbacks));
}

void LegionSkillPool::f_Changed(const LegionSkillLevelPoolDT*, const LegionSkillLevelPoolDT*) {
    // Summed anew over all skills rather than adjusted by the difference, so a repeated message
    // can't count twice.
    DataPool::m_UserData->m_ExpRate = f_GetLegionSkillAddProperty().f_GetProperty(RoleProperty::ExpR);
}

RoleProperty LegionSkillPool::f_GetLegionSkillAddProperty() const {
    RoleProperty sum;
    for (const auto* skill : f_GetAll())
        if (const auto row = skill->m_LegionSkillDT()) sum.f_AddProperty(row->iBuffID, row->iBuffCount);
    return sum;
}

const PoolOf legionSkillPool(DataPool::m_LegionSkillPool);
