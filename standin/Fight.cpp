/*
 * Plays out a battle between two lineups and returns the outcome with a compressed record of its
 * steps. heroFighter and monsters prepare the fighters; fight puts them into a Fight, whose run
 * plays up to twenty rounds and then sums up. A turn goes from takeTurn through chooseSkill to
 * cast, which strikes first and then applies the skill's effects and bufs. What changes a role on
 * the way is noted with say, so the record can be shown later. The dice come from one seeded
 * generator, so the order of the draws is part of the result.
 */
#include "standin/Fight.h"

#include <algorithm>
#include <random>

#include "battle/FightRecord.h"
#include "framework/net/ZipTools.h"
#include "framework/util/BaseTools.h"
#include "tables/HeroTables.h"
#include "tables/SkillTables.h"

namespace {
constexpr int kMonsterLevels = 1000;  // those of a hero or a troop are numbered by their levels
using Property = RoleProperty::EM_RoleProperty;

// Places 0 to 2 are the front row and 3 to 5 the back row; place 4 is in lane 1, behind place 1.
constexpr int kRounds = 20, kLanes = 3, kPlaces = 6;
constexpr int kAll = 10000;  // rates are parts of this

// The order matters: chooseSkill prefers the higher class.
enum SkillClass { Plain = 1, Angry, Joint };
enum Harm { Physical = 1, Magical, Healing };
enum Side { Enemies = 1, Friends };
enum Reach { FrontInLane = 1, BackInLane, Weakest, FrontRow, BackRow, WholeLane, Random, Everybody };
enum Extra { GiveAnger = 1, Drain, Cleanse };
enum BufType { ChangeProperty = 1, Stun, Burning, Poison, Silence, Shield, ChangeDamage };

// The meaning of the row's iPara depends on its type: a property's id for ChangeProperty, a
// percentage of attack where the amount is used.
struct Buf {
    RowRef<BufDT> row;
    int rounds;           // that are left
    std::int64_t amount;  // HP that it burns or still shields
    int since;            // the turn that has brought it
};

// A fighter as he is during the fight. It points into the lineup, which therefore has to outlive
// it, and place and isThere are initialised from that pointer. The index is his position in roles_
// and his number in the record.
struct Role {
    const Fighter* fighter;
    int index;
    bool isDefender;
    std::int64_t maxHp, hp;
    int anger;
    std::vector<Buf> bufs;
    int place = fighter->place;
    bool isThere = fighter->since < 0;  // he has entered, and nobody has taken his place

    bool stands() const { return isThere && hp > 0; }
    // A monster 12034 counts as hero 12, so a joint skill can find its partners among monsters
    // too.
    int hero() const { return fighter->templateId / (fighter->isMonster ? kMonsterLevels : 1); }
    int lane() const { return place % kLanes; }
    bool isInFront() const { return place < kLanes; }
    bool suffers(BufType type) const {
        return std::ranges::any_of(bufs, [=](const Buf& buf) { return buf.row->iType == type; });
    }

    // With what his bufs change.
    std::int64_t get(Property id) const {
        // Relies on the rates from AddAtk on standing in the same order as the values from Atk to
        // MDef.
        const int rate = id <= Property::MDef ? id + Property::AddAtk - Property::Atk : 0;  // that raises it
        const auto own = fighter->property.f_GetProperty(id);
        const auto raised = own + own * fighter->property.f_GetProperty(rate) / kAll;
        // Bufs that raise a rate all start from this value and don't compound. Attack 2000 with a
        // rate of 1500 is 2300; a buf of 1000 on that rate adds 230, and a second one 230 again. A
        // buf on AddDef raises magical defence as well. Other bufs add their iParaY as it is.
        auto value = raised;
        for (const auto& buf : bufs) {
            if (buf.row->iType != ChangeProperty) continue;
            const int changed = buf.row->iPara;
            if (changed == rate || (changed == Property::AddDef && id == Property::MDef))
                value += raised * buf.row->iParaY / kAll;
            else if (changed == id)
                value += buf.row->iParaY;
        }
        return value;
    }
};

class Fight {
public:
    // Attackers come first in roles_, then defenders. The sides are told apart by the address of
    // the lineup, so the two have to be different objects.
    Fight(const Lineup& attacker, const Lineup& defender, unsigned seed) : random_(seed) {
        for (const auto* lineup : {&attacker, &defender})
            for (const auto& fighter : *lineup) {
                auto& role = roles_.emplace_back(Role{
                    &fighter, static_cast<int>(roles_.size()), lineup == &defender, 0, 0, fighter.anger, {}});
                // At least 1, because shares of maxHp are divided by it later.
                role.maxHp = std::max<std::int64_t>(role.get(Property::Hp), 1);
                // A fighter may come in wounded from an earlier fight; 0 or less means full
                // health.
                role.hp = fighter.hp > 0 ? std::min(fighter.hp, role.maxHp) : role.maxHp;
            }
    }

    FightResult run(std::string_view rivalName);

private:
    void playRounds();
    void letEnter();
    void takeTurn(Role& role);
    RowRef<MagicDT> chooseSkill(const Role& role) const;
    void cast(Role& role, const MagicDT& skill);
    static int strengthOf(const Role& role, const MagicDT& skill);
    bool strike(Role& role, Role& target, const MagicDT& skill);
    void hurt(const Role& role, Role& target, std::int64_t damage, bool isCrit);
    void heal(Role& role, std::int64_t amount);
    void apply(Role& role, const MagicDT::Effect& effect, std::vector<Role*> targets);
    void lay(const Role& role, const MagicDT::Buf& buf, std::vector<Role*> targets);
    std::vector<Role*> findTargets(const Role& role, int side, int reach, int number);

    // Reinforcements that haven't entered don't count, so a side can lose while some are still to
    // come. An empty side is lost from the start.
    bool isLost(bool byDefender) const {
        return std::ranges::none_of(
            roles_, [=](const Role& role) { return role.isDefender == byDefender && role.stands(); });
    }
    // Uses the generator directly, because the standard fixes its numbers but not those of its
    // distributions. The limit has to be above 0.
    int below(int limit) { return static_cast<int>(random_() % static_cast<unsigned>(limit)); }
    // A rate of 0 or less never happens and one of 10000 or more always does, but a number is
    // drawn even then, and the later dice depend on that.
    bool happens(std::int64_t rate) { return below(kAll) < rate; }

    void say(EM_FightStep kind, const Role& role, std::int64_t value) {
        steps_.push_back({{static_cast<std::uint8_t>(kind)},
                          {static_cast<std::uint8_t>(role.index)},
                          {static_cast<std::int32_t>(value)}});
    }
    // The steps are noted before the bufs go, and which is asked twice for a buf, so it mustn't
    // change anything. The bufs of the dead go without a step.
    template <class Which>
    void endBufs(Role& role, Which which) {
        for (const auto& buf : role.bufs)
            if (which(buf) && role.stands()) say(eStep_BuffEnd, role, buf.row->iId);
        std::erase_if(role.bufs, which);
    }
    // Anger doesn't fall below 0 and has no upper limit here. A step is noted only for a real
    // change.
    void setAnger(Role& role, std::int64_t anger) {
        const int now = static_cast<int>(std::max<std::int64_t>(anger, 0));
        if (now != role.anger) say(eStep_Anger, role, role.anger = now);
    }

    std::mt19937 random_;
    std::vector<Role> roles_;
    std::vector<FightStepMsg> steps_;
    // Turns are counted through the whole fight, so that a buf can tell whether it was laid in the
    // current one.
    int round_ = 0, turn_ = 0;
    std::int64_t damage_ = 0;  // the attackers'
    std::int64_t dealt_ = 0;   // by the skill at work
};

// HP and anger are copied before the first blow, because the record begins with them. The places
// are filled in afterwards, since who enters later gets his only then; defenders have 6 to 11.
FightResult Fight::run(std::string_view rivalName) {
    std::vector<FightRoleMsg> start;
    int hidden = 0;
    for (const auto& role : roles_) {
        start.push_back({{},
                         {role.fighter->isMonster},
                         {role.fighter->templateId},
                         {role.fighter->dressId},
                         {role.maxHp},
                         {role.hp},
                         {static_cast<std::uint8_t>(role.anger)}});
        // One bit for each index, so the roles of both sides together have to fit into an int.
        if (!role.isThere) hidden |= 1 << role.index;
    }
    playRounds();
    for (const auto& role : roles_)
        start[static_cast<std::size_t>(role.index)].place =
            static_cast<std::uint8_t>(role.place + (role.isDefender ? kPlaces : 0));

    // Running out of rounds isn't a win for the attacker, and neither is a fight in which both
    // sides fall.
    FightResult result{.isWin = isLost(true) && !isLost(false), .rounds = round_, .damage = damage_};
    std::int64_t hp = 0, maxHp = 0;
    for (const auto& role : roles_) {
        // Losses and health left concern the attackers who were there from the start;
        // reinforcements neither improve nor spoil them. With 2500 of 8000 HP left, hpLeft is 31.
        if (role.isDefender || role.fighter->since >= 0) continue;
        result.dead += !role.stands();
        hp += role.hp;
        maxHp += role.maxHp;
    }
    result.hpLeft = maxHp ? static_cast<int>(hp * 100 / maxHp) : 0;

    const bool isTimeOut = !isLost(true) && !isLost(false);
    CreateSocketBuf record(FightHeadMsg{{result.isWin}, {isTimeOut}, {hidden}, rivalName});
    const auto add = [&](const auto& records) {
        record.f_Add(static_cast<std::int32_t>(records.size()));
        for (const auto& each : records) record.f_Add(each);
    };
    add(start);
    add(steps_);
    // The length is that before compression and goes ahead of the compressed bytes.
    result.record.f_Add(record.f_GetLen());
    result.record.f_AddEndString(ZipTools::Deflate(record.f_GetBuf()));
    return result;
}

// Within a round the places act in order, the attacker before the defender of the same place. The
// check after each of them ends the fight at once, and round_ then stays at the deciding round.
void Fight::playRounds() {
    // For those whose since is 0: they enter before the first round is announced.
    letEnter();
    while (++round_ <= kRounds) {
        say(eStep_Round, roles_.front(), round_);
        letEnter();
        for (int place = 0; place < kPlaces; ++place)
            for (const bool isDefender : {false, true}) {
                const auto next = std::ranges::find_if(roles_, [=](const Role& role) {
                    return role.place == place && role.isDefender == isDefender && role.stands();
                });
                if (next != roles_.end()) takeTurn(*next);
                if (isLost(false) || isLost(true)) return;
            }
    }
    // The loop ends with 21 in it.
    round_ = kRounds;
}

// Whoever comes now takes a free place, or else that of somebody dead.
void Fight::letEnter() {
    for (auto& role : roles_) {
        if (role.fighter->since != round_) continue;
        for (int way = 0; way < 2 * kPlaces && !role.isThere; ++way) {
            const int place = way % kPlaces;
            const auto holder = std::ranges::find_if(roles_, [&](const Role& other) {
                return other.isThere && other.isDefender == role.isDefender && other.place == place;
            });
            const bool isFree = holder == roles_.end();
            if (!isFree && (way < kPlaces || holder->stands())) continue;
            if (!isFree) holder->isThere = false;
            role.place = place;
            role.isThere = true;
            say(eStep_Enter, role, 0);
        }
    }
}

// Burning comes first and can kill him before he acts. It passes by shields and isn't part of the
// attackers' damage. A stunned role loses the action, but his bufs still grow shorter.
void Fight::takeTurn(Role& role) {
    ++turn_;
    for (const auto& buf : role.bufs) {
        if (!role.stands() || (buf.row->iType != Burning && buf.row->iType != Poison)) continue;
        const auto lost = std::min(buf.amount, role.hp);
        role.hp -= lost;
        say(eStep_Burn, role, lost);
    }
    if (role.stands() && !role.suffers(Stun))
        if (const auto skill = chooseSkill(role)) cast(role, *skill);
    // One laid in this very turn isn't shortened yet. So a buf of 1 round that he lays on himself
    // lasts through his next turn, as it does on an enemy.
    for (auto& buf : role.bufs) buf.rounds -= buf.since < turn_;
    endBufs(role, [](const Buf& buf) { return buf.rounds <= 0; });
}

// Takes the highest class that is ready, the first in the list among equals, or null when nothing
// is, and then the turn passes without a skill. Silence and lack of anger leave only plain skills.
RowRef<MagicDT> Fight::chooseSkill(const Role& role) const {
    const auto stands = [&](int hero) {
        return hero == 0 || std::ranges::any_of(roles_, [&](const Role& other) {
                   return other.isDefender == role.isDefender && other.stands() && other.hero() == hero;
               });
    };
    const auto isReady = [&](const MagicDT& skill) {
        if (skill.iClass == Plain) return true;
        if (role.anger < skill.iMp || role.suffers(Silence)) return false;
        // The first hero of the group casts it, and the partners have to stand on his side. A 0 in
        // the group is an empty slot.
        return skill.iClass != Joint ||
               (skill.iGroupHero[0] == role.hero() && std::ranges::all_of(skill.iGroupHero, stands));
    };
    RowRef<MagicDT> best = nullptr;
    for (const auto skill : role.fighter->skills)
        if (isReady(*skill) && (!best || skill->iClass > best->iClass)) best = skill;
    return best;
}

// Anger changes before the blows. The pointers to targets stay good because roles_ doesn't grow
// after the constructor.
void Fight::cast(Role& role, const MagicDT& skill) {
    say(eStep_Cast, role, skill.iId);
    setAnger(role,
             skill.iClass == Plain ? role.anger + 2 + role.get(Property::RcvAnger) : role.anger - skill.iMp);
    dealt_ = 0;
    std::vector<Role*> hit;
    for (auto* target : findTargets(role, skill.iTarget, skill.iTargetPos, skill.iTartgetNum))
        if (strike(role, *target, skill)) hit.push_back(target);

    // An effect aimed like the skill itself falls on those it has reached: who dodged is spared,
    // and random targets aren't drawn again. Its own number is then ignored. With any other aim
    // the targets are found anew, among those who still stand.
    const auto reached = [&](int side, int reach, int number) {
        return side == skill.iTarget && reach == skill.iTargetPos ? hit
                                                                  : findTargets(role, side, reach, number);
    };
    for (const auto& effect : skill.aExt)
        if (effect.iExtType)
            apply(role, effect, reached(effect.iExtTarget, effect.iExtTargetPos, effect.iExtTargetNum));
    for (const auto& buf : skill.aBuf)
        if (buf.iBufId) lay(role, buf, reached(buf.iBufTarget, buf.iBufTargetPos, buf.iBufTargetNum));
}

// In percent.
int Fight::strengthOf(const Role& role, const MagicDT& skill) {
    constexpr int kPerLevel = 1;
    // Level 12 gives 112; a joint skill stays at 100.
    return 100 + (skill.iClass == Joint ? 0 : kPerLevel * role.fighter->skillLevel);
}

// Gives whether it has reached him.
bool Fight::strike(Role& role, Role& target, const MagicDT& skill) {
    if (skill.iType == Healing) {
        // Both iHp and the strength are percentages, and 100 times 100 is kAll: attack 2000 with
        // 150 and 110 heals 3300.
        heal(target, role.get(Property::Atk) * skill.iHp * strengthOf(role, skill) / kAll);
        return true;
    }
    // A skill with 10000, a hit rate of 500 and a dodge rate of 1500 reach the target in 9000 of
    // 10000 cases.
    if (!happens(skill.iHit + role.get(Property::HitR) - target.get(Property::DodgeR))) {
        say(eStep_Miss, target, 0);
        return false;
    }
    const auto attack = static_cast<double>(role.get(Property::Atk));
    // Clamped, so that piercing can neither add to the defence nor make it negative. A quarter
    // pierced turns 800 into 600.
    const auto pierced = std::clamp<std::int64_t>(role.get(Property::IgDefR), 0, kAll);
    const auto defence = static_cast<double>(
        target.get(skill.iType == Physical ? Property::Def : Property::MDef) * (kAll - pierced) / kAll);
    auto rate = role.get(Property::DamageR) - target.get(Property::InjurySR);
    // These two rates apply between heroes, not when a monster is on either side.
    if (!role.fighter->isMonster && !target.fighter->isMonster)
        rate += role.get(Property::PInjuryAR) - target.get(Property::PInjurySR);

    // A text that isn't a number counts as 100. With 150 there and strength 112 the factor is
    // 1.68.
    const double strength =
        BaseTools::f_ToNumber<double>(skill.szSpellDamage).value_or(100) * strengthOf(role, skill) / kAll;
    // A fifth of the attack gets through any defence: 1000 against 900 leaves 200, not 100. With
    // 1000 against 600, strength 1.68 and a rate of 1000 it is 400 * 1.68 * 1.1, about 739, and
    // the dice then move that by up to 5 percent either way. The rates can't push their factor
    // below 0.1.
    double damage = std::max(attack - defence, attack / 5) * strength *
                    std::max(0.1, 1 + static_cast<double>(rate) / kAll) * (9500 + below(1001)) / kAll;
    const bool isCrit = happens(skill.iCrit + role.get(Property::CritR) - target.get(Property::AntiknockR));
    // Half as much again, plus Deadly: 2000 there makes it 1.7 times.
    if (isCrit) damage *= 1.5 + static_cast<double>(role.get(Property::Deadly)) / kAll;
    // These multiply: two bufs with 8000 leave 64 percent.
    for (const auto& buf : target.bufs)
        if (buf.row->iType == ChangeDamage) damage *= static_cast<double>(buf.row->iParaY) / kAll;
    hurt(role, target, std::max<std::int64_t>(static_cast<std::int64_t>(damage), 1), isCrit);
    return true;
}

// Shields take the damage in the order in which they were laid, and used-up ones end before the
// blow is noted. With a shield of 300, 500 damage leaves 200.
void Fight::hurt(const Role& role, Role& target, std::int64_t damage, bool isCrit) {
    for (auto& buf : target.bufs) {
        if (buf.row->iType != Shield) continue;
        const auto held = std::min(buf.amount, damage);
        buf.amount -= held;
        damage -= held;
    }
    endBufs(target, [](const Buf& buf) { return buf.row->iType == Shield && buf.amount == 0; });
    // Cut to the HP he has, so that dealt_, from which Drain heals, and the total damage count
    // what was really lost.
    damage = std::min(damage, target.hp);
    target.hp -= damage;
    dealt_ += damage;
    if (!role.isDefender) damage_ += damage;
    say(isCrit ? eStep_Crit : eStep_Hurt, target, damage);
    if (target.stands()) setAnger(target, target.anger + 1);
}

// Heals no more than is missing. At full health nothing happens and no step is noted.
void Fight::heal(Role& role, std::int64_t amount) {
    amount = std::min(amount, role.maxHp - role.hp);
    if (amount <= 0) return;
    role.hp += amount;
    say(eStep_Heal, role, amount);
}

void Fight::apply(Role& role, const MagicDT::Effect& effect, std::vector<Role*> targets) {
    // Heals the caster by a part of what the whole skill has dealt, whatever the targets and
    // without dice: 2000 of 10000 from 3000 damage is 600. It needs the strikes done first.
    if (effect.iExtType == Drain) return heal(role, dealt_ * effect.iExtData[0] / kAll);
    for (auto* target : targets) {
        if (!target->stands() || !happens(effect.iExtRand)) continue;
        if (effect.iExtType == GiveAnger) setAnger(*target, target->anger + effect.iExtData[0]);
        // Takes away bufs that the table marks as reducing, unless they are marked as not to be
        // cleared.
        if (effect.iExtType == Cleanse)
            endBufs(*target, [](const Buf& buf) { return buf.row->iReduceState && !buf.row->iNotClear; });
    }
}

void Fight::lay(const Role& role, const MagicDT::Buf& buf, std::vector<Role*> targets) {
    const auto row = tables::m_BufSC.f_GetSC(buf.iBufId);
    if (!row) return;
    // Reckoned once from the caster's attack at this moment, so later changes to it don't matter.
    // Attack 2000 and iPara 30 burn 600 each turn.
    const auto amount = role.get(Property::Atk) * row->iPara / 100;  // of those that have one
    for (auto* target : targets) {
        if (!target->stands() || !happens(buf.iBufRand)) continue;
        // The same buf doesn't stack: the old one is replaced without an end step, and its rounds
        // and amount start anew.
        std::erase_if(target->bufs, [=](const Buf& old) { return old.row == row; });
        target->bufs.push_back({row, buf.iBufLive, amount, turn_});
        say(eStep_Buff, *target, row->iId);
    }
}

// Sides are seen from the role, and he is among his own friends. The dead and those who haven't
// entered aren't found.
std::vector<Role*> Fight::findTargets(const Role& role, int side, int reach, int number) {
    std::vector<Role*> all;
    for (auto& other : roles_)
        if (other.stands() && (other.isDefender != role.isDefender) == (side == Enemies))
            all.push_back(&other);
    // The code below relies on this: the nearest of nobody can't be taken, and the shuffle would
    // start from a size of 0 minus 1.
    if (all.empty()) return all;

    const auto row = [&](bool isFront) {
        std::vector<Role*> found;
        std::ranges::copy_if(all, std::back_inserter(found),
                             [=](const Role* other) { return other->isInFront() == isFront; });
        return found.empty() ? all : found;  // which then is the other row
    };
    // Prefers his own lane, then goes on to the next ones in a circle: from lane 2 the order is 2,
    // 0, 1.
    const auto nearest = [&](const std::vector<Role*>& from) {
        return *std::ranges::min_element(
            from, {}, [&](const Role* other) { return (other->lane() - role.lane() + kLanes) % kLanes; });
    };
    // A number of 0 still means one target, and more than there are means all.
    const auto limited = [&] {
        all.resize(std::min(all.size(), static_cast<std::size_t>(std::max(number, 1))));
    };
    switch (reach) {
        case FrontInLane:
        case BackInLane:
            return {nearest(row(reach == FrontInLane))};
        case FrontRow:
        case BackRow:
            return row(reach == FrontRow);
        case WholeLane:
            // The lane is chosen before anything is erased, by the nearest in front, and then
            // keeps both its rows.
            std::erase_if(all, [lane = nearest(row(true))->lane()](const Role* other) {
                return other->lane() != lane;
            });
            return all;
        case Weakest:
            // By share of health and not by HP: 300 of 1000 comes before 200 of 500. Equal shares
            // keep the order of roles_, so the result can be repeated.
            std::ranges::stable_sort(all, {}, [](const Role* other) {
                return static_cast<double>(other->hp) / static_cast<double>(other->maxHp);
            });
            limited();
            return all;
        case Random:
            // Shuffled by hand with below, since how std::shuffle uses its generator may differ
            // between libraries.
            for (std::size_t i = all.size() - 1; i > 0; --i)
                std::swap(all[i], all[static_cast<std::size_t>(below(static_cast<int>(i) + 1))]);
            limited();
            return all;
        default:
            return all;
    }
}
}  // namespace

// Starts with 2 anger and what his properties add. Without a row in m_CardSC he has no skills, and
// so does nothing in his turns.
Fighter heroFighter(int place, int templateId, const RoleProperty& property) {
    constexpr int kAnger = 2;
    Fighter fighter{.place = place,
                    .isMonster = false,
                    .templateId = templateId,
                    .property = property,
                    .anger = kAnger + static_cast<int>(property.f_GetProperty(Property::Anger)),
                    .skills = {}};
    if (const auto hero = tables::m_CardSC.f_GetSC(templateId))
        for (const auto skill : tables::m_MagicSC.m_aMagicDT(*hero))
            if (skill) fighter.skills.push_back(skill);
    return fighter;
}

// The position in the list is the place, so an unknown id leaves a gap and the others don't move
// up. Ids after the sixth are ignored.
Lineup monsters(std::span<const int> templateIds) {
    Lineup lineup;
    for (int place = 0; place < std::min(kPlaces, static_cast<int>(templateIds.size())); ++place) {
        const auto row = tables::m_MonsterSC.f_GetSC(templateIds[static_cast<std::size_t>(place)]);
        if (!row) continue;
        auto& fighter = lineup.emplace_back(Fighter{.place = place,
                                                    .isMonster = true,
                                                    .templateId = row->iId,
                                                    .property = {},
                                                    .anger = row->iAnger,
                                                    .skills = {}});
        fighter.property += std::array<PropertyBonus, 8>{{{Property::Atk, row->iAtk},
                                                          {Property::Hp, row->iHp},
                                                          {Property::Def, row->iDef},
                                                          {Property::MDef, row->iMDef},
                                                          {Property::HitR, row->iHitR},
                                                          {Property::DodgeR, row->iDodgeR},
                                                          {Property::CritR, row->iCritR},
                                                          {Property::AntiknockR, row->iAntiknockR}}};
        for (const int skill : BaseTools::f_String2ArrayInt(row->szModelMagic))
            if (const auto magic = tables::m_MagicSC.f_GetSC(skill)) fighter.skills.push_back(magic);
    }
    return lineup;
}

// The roles point into both lineups, which only have to last for this call.
FightResult fight(const Lineup& attacker, const Lineup& defender, unsigned seed, std::string_view rivalName) {
    return Fight(attacker, defender, seed).run(rivalName);
}
