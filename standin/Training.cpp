/*
 * Fills a fixed number of training places with awards that become ready at a set time, and takes
 * books as the price of tactics that are learned one after another. A place is filled by begin and
 * emptied by take, and the requests for one place and for all of them share these two. learn
 * raises kTactic, use gives a hero a kind of tactic that this number covers, and the Strength
 * handler passes hero and number to f_GetTacticalProperty.
 */
#include "core/data/GameConst.h"
#include "heroes/RolePropertyTools.h"
#include "heroes/TariningAndTacticalPool.h"
#include "standin/Battle.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "tables/TaskTables.h"

// The training ground, and the tactics that heroes learn there.
namespace {
constexpr int kTakes = 60 * 60;  // seconds

const KeptRecord<TacticalTransInfoMsg> kTraining{"training", SC_TacticalTransInfo};
const KeptRecord<i32> kTactic{"tactic", SC_TacticalFormat};  // the one learned last

const Strength tactics([](Player& player, const CardPoolDT& hero) {
    return f_GetTacticalProperty(hero, player[kTactic]);
});

void tellTraining(Player& player) {
    // Set here before the message goes out, since begin and take leave it alone.
    player[kTraining].TariningTime = kTakes;
    player.tell(SC_TacticalTransInfo, player[kTraining]);
}
void tellTactic(Player& player) { player.tell(SC_TacticalFormat, player[kTactic]); }

bool begin(Player& player, int readyIn) {
    if (!player.isOpen(EM_SysOpenLevel::TariningLevel)) refuse(eOR_LevelLimit);
    auto& places = player[kTraining].m_TariningInfo;
    // A place is free when its awardType is 0. The size of the award is settled now, not when it
    // is taken.
    const auto free = std::ranges::find(places, 0, &TariningInfoMsg::awardType);
    if (free == places.end()) return false;
    *free = {{player.realm.now() + readyIn},
             {static_cast<std::uint8_t>(EM_ResourceType::Good)},
             {GameConst::TacticsBook},
             {2 + player.random(4)}};
    player.did<EM_DailyTaskCondition::Train>();
    return true;
}
void train(Player& player) {
    // begin comes before the payment, so a full training ground is refused without a charge.
    if (!begin(player, kTakes)) refuse(eOR_TimesLimit);
    player.pay(eUserAttr_Money, player.param(eParam_TrainingForSilver));
}
void trainAtOnce(Player& player) {
    // With a wait of 0 the award is ready at once, but it still has to be taken by a request of
    // its own.
    if (!begin(player, 0)) refuse(eOR_TimesLimit);
    player.pay(eUserAttr_Sycee, player.param(eParam_TrainingForSycee));
}
void trainAll(Player& player) {
    // Each success fills a place, so the loop ends. Three free places cost three times the price,
    // paid in one sum.
    int begun = 0;
    while (begin(player, kTakes)) ++begun;
    if (!begun) refuse(eOR_TimesLimit);
    player.pay(eUserAttr_Money, begun * player.param(eParam_TrainingForSilver));
}

bool take(Player& player, TariningInfoMsg& award) {
    // An award is ready from the very second of its time stamp.
    if (!award.awardType || award.TimeStamp > player.realm.now()) return false;
    player.give(static_cast<EM_ResourceType>(std::uint8_t{award.awardType}), award.awardId, award.Num);
    // This sets awardType to 0, which makes the place free for begin.
    award = {};
    return true;
}
void takeOne(Player& player, u8 place) {
    auto& places = player[kTraining].m_TariningInfo;
    if (place >= places.size() || !take(player, places[place])) refuse(eOR_ParamErr);
}
void takeAll(Player& player) {
    int taken = 0;
    // Places that are empty or not ready add 0 and are passed over. The request is refused only if
    // nothing at all was taken.
    for (auto& award : player[kTraining].m_TariningInfo) taken += take(player, award);
    if (!taken) refuse(eOR_ParamErr);
}

void learn(Player& player) {
    auto& last = player[kTactic];
    // Tactics are learned by rising id without a gap, so a missing row means that there is nothing
    // more to learn.
    const auto next = tables::m_TacticalSC.f_GetSC(last + 1);
    if (!next || !player.isOpen(EM_SysOpenLevel::TariningLevel)) refuse(eOR_LevelLimit);
    player.pay(EM_ResourceType::Good, GameConst::TacticsBook, next->iNeedConsume);
    last = next->iId;
}
void use(Player& player, i64 hero, int kind) {
    const auto& all = tables::m_TacticalSC.f_GetAll();
    // kind is an iSkillType, not an id. It counts as learned when at least one tactic of that type
    // has an id no higher than the last one learned.
    const bool isLearned = std::ranges::any_of(all, [&](const TacticalDT& tactic) {
        return tactic.iSkillType == kind && tactic.iId <= player[kTactic];
    });
    if (!isLearned) refuse(eOR_ParamErr);
    player.get(kHeroes, hero, eOR_CardError).m_TacticalId = kind;
}

void beginRich(Player& player) {
    // Negative minutes lie in the past, so two awards are ready at once. The list must not be
    // longer than m_TariningInfo, which is filled without a check.
    constexpr int kMinutes[]{-5, -5, 3, 17, 34, 59};
    auto* award = player[kTraining].m_TariningInfo.begin();
    for (const int minutes : kMinutes)
        *award++ = {{player.realm.now() + 60 * minutes},
                    {static_cast<std::uint8_t>(EM_ResourceType::Good)},
                    {GameConst::TacticsBook},
                    {3}};
    player[kTactic] = 8;
    // The placed heroes get the kinds 1 to 6 in turn, and a seventh would get 0.
    int kind = 0;
    for (auto& hero : player[kHeroes])
        if (player.isPlaced(hero.iId)) hero.m_TacticalId = ++kind % 7;
}

const Feature training{{SampleMade, beginRich},
                       {CS_TacticalTransInfo, tellTraining},
                       {CS_TacticalTrans, train},
                       {CS_TacticalTransSycee, trainAtOnce},
                       {CS_TacticalTransOnekey, trainAll},
                       {CS_TacticalPickup, takeOne},
                       {CS_TacticalPickupOneKey, takeAll},
                       {CS_TacticalFormat, tellTactic},
                       {CS_TacticalStudy, learn},
                       {CS_TacticalUse, use}};
}  // namespace
