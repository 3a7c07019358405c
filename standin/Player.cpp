/*
 * Holds all that one player has, as named records, and is the way by which features change it.
 * Payments, gifts, dice and deeds work on holdings_, while committed_ keeps the state as it was
 * last confirmed. commit compares the two, tells the client what differs, hands the records to the
 * realm and makes the news so far final; undo goes back to the committed state and drops the later
 * news. So a payment may refuse halfway, as long as undo follows. enter brings a client up to date
 * from nothing, by telling every kind of record in full.
 */
#include "standin/Player.h"

#include <cstring>
#include <numeric>

#include "activities/SevenActivityTaskPool.h"
#include "boot/GameNoticePool.h"
#include "challenge/PatrolPool.h"
#include "challenge/RebelArmyPool.h"
#include "challenge/RunningManPool.h"
#include "framework/util/BaseTools.h"
#include "guild/LegionBattlePool.h"
#include "guild/LegionPlayerPool.h"
#include "pvp/ArenaPool.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "tables/EquipTables.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "tables/ShopTables.h"
#include "tables/TaskTables.h"

namespace {
// Of these the client hears one by one.
struct Numbers : KeptRecord<UserAttrInitMsg> {
    Numbers() : KeptRecord("numbers", SC_UserAttrInit) {}

    // Sends the attributes that differ, each with its index, instead of the whole record. Changes
    // of other fields, such as the name, are not told here. Both texts must hold a complete
    // UserAttrInitMsg, as they are read in place.
    void tellChanges(const std::string& was, const std::string& is, const Tell& tell) const override {
        const auto& old = *reinterpret_cast<const UserAttrInitMsg*>(was.data());
        const auto& now = *reinterpret_cast<const UserAttrInitMsg*>(is.data());
        std::vector<UserAttrMsg> changed;
        for (std::size_t i = 0; i < now.attr.size(); ++i)
            if (now.attr[i] != old.attr[i]) changed.push_back({static_cast<std::uint8_t>(i), now.attr[i]});
        if (!changed.empty()) tell(SC_UserAttr, listOf(changed));
    }
};
const Numbers kNumbers;

struct Identity {
    Text<64> account;
    i64 id;
    // The highest id that nextId has given out.
    i64 lastThing;
    // The state of the random numbers, kept so that the series goes on where it stopped.
    i64 dice;
    i32 day;  // on which he was here last
};
const KeptRecord<Identity> kIdentity{"identity"};

int refusalFor(int money) {
    switch (money) {
        case eUserAttr_Sycee:
            return eOR_Sycee;
        case eUserAttr_Money:
            return eOR_Money;
        case eUserAttr_Energy:
            return eOR_Energy;
        default:
            return eOR_ResLimit;
    }
}

// Calls the function with the list that holds such things, and with the code for those who lack some.
template <class F>
void inList(EM_ResourceType type, F function) {
    // The lists have different record types, so the function must be generic. Money has no list:
    // pay and give deal with it before they come here.
    switch (type) {
        using enum EM_ResourceType;
        case Good:
            return function(kGoods, eOR_ItemError);
        case AwakenEquip:
            return function(kAwakenEquips, eOR_AwakenEquipError);
        case Card:
            return function(kHeroes, eOR_CardError);
        case CardFragment:
            return function(kHeroFragments, eOR_CardFragmentError);
        case Equip:
            return function(kEquips, eOR_EquipError);
        case EquipFragment:
            return function(kEquipFragments, eOR_EquipFragmentError);
        case Treasure:
            return function(kTreasures, eOR_TreasureError);
        case TreasureFragment:
            return function(kTreasureFragments, eOR_TreasureFragmentError);
        case Fashion:
            return function(kDresses, eOR_ItemError);
        default:
            refuse(eOR_ParamErr);
    }
}

// One that nobody has done anything with yet.
template <class Record>
Record fresh(std::int64_t id, int kind) {
    Record record{};
    record.iId = id;
    if constexpr (requires { record.m_iTempId; })
        record.m_iTempId = kind;
    else
        record.m_iTempleteId = kind;
    if constexpr (requires { record.m_iLv; }) record.m_iLv = 1;
    if constexpr (requires { record.m_lvIntensify; }) record.m_lvIntensify = 1;
    // A Stack starts with none, since give sets its number afterwards. Any other record with a
    // count stands for one thing.
    if constexpr (requires { record.m_iNum; }) record.m_iNum = !std::same_as<Record, Stack>;
    return record;
}

template <class Record>
bool isFresh(const Record& record, int kind) {
    // Compares all bytes with a new record of the same id and kind, and only the count may differ.
    // So a thing that was levelled or refined is not fresh, and pay does not spend it. A new field
    // that starts with something other than zero has to be set in fresh.
    auto like = fresh<Record>(record.iId, kind);
    if constexpr (requires { record.m_iNum; }) like.m_iNum = record.m_iNum;
    return std::memcmp(&like, &record, sizeof record) == 0;
}

// Many of a kind lie in one record: all goods and fragments, and the treasures that nobody wears.
template <class Record>
bool isStacked(int kind) {
    if (std::same_as<Record, Stack>) return true;
    const auto treasure = tables::m_TreasureSC.f_GetSC(kind);
    return treasure && treasure->iSite > eEquipPare_MagicRight;
}

// Gives how many of them there were, up to so many.
template <class Record>
int remove(const Records<Record>& records, Record& record, int number) {
    if constexpr (requires { record.m_iNum; }) {
        // Asked for 8 of a record with 5, this gives 5 and removes the record, and the caller
        // looks for the other 3 elsewhere. The reference must not be used after a removal.
        number = std::min<int>(number, record.m_iNum);
        record.m_iNum = record.m_iNum - number;
        if (record.m_iNum > 0) return number;
    } else {
        number = 1;
    }
    records.remove(record);
    return number;
}

int sum(int a, int b) {
    // The sum is made in 64 bits and stops at the highest int, so a large gift cannot turn an
    // amount negative.
    return static_cast<int>(std::min<std::int64_t>(std::int64_t{a} + b, std::numeric_limits<int>::max()));
}
}  // namespace

Things thingsIn(std::string_view text) {
    Things things;
    // The loop ends at a view without data, which is not the same as an empty one. Parts with
    // fewer than three numbers, or with type 0, are left out.
    while (text.data()) {
        const auto thing = BaseTools::f_String2ArrayInt(BaseTools::f_NextPart(text, "#"));
        if (thing.size() >= 3 && thing[0])
            things.push_back({{static_cast<std::uint8_t>(thing[0])}, {thing[1]}, {thing[2]}});
    }
    return things;
}

void add(Things& things, const Things& more) { things.insert(things.end(), more.begin(), more.end()); }
void add(Things& things, std::span<const ResourceTriple> goods) {
    // Type 0 marks an unused place in a table row.
    for (const auto& [type, id, number] : goods)
        if (type) things.push_back({{static_cast<std::uint8_t>(type)}, {id}, {number}});
}

Things merged(const Things& things) {
    Things kinds;
    for (const auto& thing : things) {
        const auto isLike = [&](const auto& other) {
            return other.resourceType == thing.resourceType && other.resourceId == thing.resourceId;
        };
        // The order of first appearance stays: 10 of one kind, 5 of another and 20 of the first
        // become 30 and 5.
        const auto like = std::ranges::find_if(kinds, isLike);
        if (like == kinds.end())
            kinds.push_back(thing);
        else
            like->resourceNum = sum(like->resourceNum, thing.resourceNum);
    }
    return kinds;
}

Player::Player(Realm& itsRealm, Holdings holdings)
    : realm(itsRealm), holdings_(std::move(holdings)), committed_(holdings_) {}

Player::Player(Realm& itsRealm, std::string_view account, std::int64_t id) : Player(itsRealm, Holdings()) {
    auto& identity = (*this)[kIdentity];
    identity.account = account;
    // The id is also the seed of the dice.
    identity.id = identity.dice = id;
    (*this)[kNumbers];
    // kNumbers is touched before this copy, so that the committed state has a whole record.
    // Otherwise tellChanges would read an empty text as one.
    committed_ = holdings_;
}

std::string_view Player::account() { return (*this)[kIdentity].account; }
std::int64_t Player::id() { return (*this)[kIdentity].id; }
std::string_view Player::name() { return (*this)[kNumbers].szRoleName; }
void Player::rename(std::string_view name) { (*this)[kNumbers].szRoleName = name; }

void Player::makeRole(int type, std::string_view name) {
    constexpr int kGreen = 1000, kPurple = 1004;
    const bool isRich = realm.startLevel > 1 && realm.startsRich;
    // Type 1 gives hero 1001, or 1005 for the rich. Both offsets are even, so the parity that
    // viewOf looks at depends on the type alone.
    const int hero = (isRich ? kPurple : kGreen) + type;
    auto& dice = (*this)[kIdentity].dice;
    // This comes before the first throw, so the start realm.ahead changes the whole series.
    dice = dice + realm.ahead;
    come();
    auto& numbers = (*this)[kNumbers];
    // Who begins further on has been here since the day before yesterday.
    numbers.createTime = realm.now() - (realm.startLevel > 1 ? 2 * BaseTools::kDay : 0);
    numbers.szRoleName = name;
    numbers.attr[eUserAttr_MainCard] = hero;
    give(EM_ResourceType::Card, hero, 1);
    // The level is set directly and not through learn, so no energy is given for the levels
    // skipped. It is set before the features follow, so they find the hero at his level.
    this->hero().m_iLv = realm.startLevel;
    Feature::follow(RoleMade, *this);
    if (isRich) Feature::follow(SampleMade, *this);
}

int Player::money(EM_UserAttrType kind) {
    // The level is kept with the main hero and not among the numbers.
    return kind == eUserAttr_Level ? level() : int{(*this)[kNumbers].attr.at(kind)};
}

int Player::spent(EM_UserAttrType money) {
    const auto* known = (*this)[kMoneySpent].find(money);
    return known ? int{known->amount} : 0;
}

int Player::has(const KeptList<Stack>& list, int kind) {
    int number = 0;
    for (const auto& stack : (*this)[list])
        if (stack.m_iTempleteId == kind) number = sum(number, stack.m_iNum);
    return number;
}

int Player::lastDay() { return (*this)[kIdentity].day; }
int Player::loginDays() { return (*this)[kNumbers].loginDays; }
int Player::serverOpened() {
    const int made = (*this)[kNumbers].createTime;
    // The server counts as opened at the midnight before his role was made.
    return made - BaseTools::f_GetSecondOfDayByTime(made);
}

int Player::paidOn(int day) {
    int sum = 0;
    for (const auto& payment : (*this)[kPayments])
        if (BaseTools::f_GetTotalDaysByTime(payment.time) == day) sum += payment.worth;
    return sum;
}

int Player::paid() {
    int sum = 0;
    for (const auto& payment : (*this)[kPayments]) sum += payment.worth;
    return sum;
}

int Player::vipLevel() {
    const auto points = tables::m_VipPrivilegeSC.f_GetSC(eVip_LvExp);
    if (!points) refuse(eOR_NotDT);
    // The row holds rising limits. With 10, 50 and 100, a player with 10 points is at level 1, for
    // the first limit above is the second one. With 120 there is none above, and the last index,
    // 2, is taken.
    const auto next = std::ranges::upper_bound(points->iLv, money(eUserAttr_Vip));
    return static_cast<int>(std::min(next, points->iLv.end() - 1) - points->iLv.begin());
}

int Player::privilege(EM_VipPrivilege which) {
    const auto row = tables::m_VipPrivilegeSC.f_GetSC(which);
    if (!row) refuse(eOR_NotDT);
    return row->iLv[static_cast<std::size_t>(vipLevel())];
}

bool Player::isPlaced(std::int64_t id) {
    const auto& standBy = (*this)[kReinforcements];
    // Ids come from one counter for all kinds of things, so one search covers heroes, equipment
    // and treasures.
    return std::ranges::find(standBy, id) != standBy.end() ||
           std::ranges::any_of((*this)[kLineup], [=](const TeamPoolDT& place) {
               return place.m_iCardId == id ||
                      std::ranges::find(place.m_aEqupId, id) != place.m_aEqupId.end();
           });
}

void Player::pay(EM_ResourceType type, int id, int number) {
    // A negative price would add to what he has.
    if (number < 0) refuse(eOR_ParamErr);
    if (type == EM_ResourceType::Money) {
        auto& has = (*this)[kNumbers].attr.at(static_cast<std::size_t>(id));
        if (has < number) refuse(refusalFor(id));
        has = has - number;
        auto& spent = (*this)[kMoneySpent].findOrAdd(id).amount;
        spent = sum(spent, number);
        // Sycee is also counted by date, on top of the total for each kind of money.
        if (id == eUserAttr_Sycee && number > 0) {
            auto& today = (*this)[kSyceeSpent].findOrAdd(BaseTools::f_GetDate(realm.now()));
            today.m_iConst = today.m_iConst + number;
        }
        return;
    }
    inList(type, [&](const auto& list, int refusal) {
        const auto records = (*this)[list];
        for (auto at = records.size();
             number > 0 && at-- > 0;) {  // from the end, for removing moves the others
            auto& record = records.begin()[at];
            // Things that are placed or already improved are kept back, so he can be refused
            // although he owns enough of the kind.
            if (isFresh(record, id) && !isPlaced(record.iId)) number -= remove(records, record, number);
        }
        // Some records may be gone by now; undo brings them back.
        if (number > 0) refuse(refusal);
    });
}

void Player::pay(const Things& things) {
    for (const auto& [type, id, number] : things) pay(static_cast<EM_ResourceType>(type), id, number);
}

void Player::pay(std::span<const ResourceTriple> price, int times) {
    for (const auto& [type, id, number] : price)
        if (type) pay(static_cast<EM_ResourceType>(type), id, number * times);
}

Spent& Player::spentOn(std::int64_t id) { return (*this)[kSpent].findOrAdd(id); }

int Player::take(const KeptList<Stack>& list, std::int64_t stack, int number, int refusal) {
    auto& held = get(list, stack, refusal);
    // The kind is read first, because the record may be gone after remove.
    const int kind = held.m_iTempleteId;
    if (number < 1 || held.m_iNum < number) refuse(refusal);
    remove((*this)[list], held, number);
    return kind;
}

void Player::give(EM_ResourceType type, int id, int number) {
    if (type == EM_ResourceType::Money) {
        // Experience belongs to the main hero and can raise his level, so it is not simply added.
        if (id == eUserAttr_Exp) return learn(number);
        auto& has = (*this)[kNumbers].attr.at(static_cast<std::size_t>(id));
        has = sum(has, number);
        return;
    }
    inList(type, [&]<class Record>(const KeptList<Record>& list, int) {
        const auto records = (*this)[list];
        if constexpr (requires { &Record::m_iNum; })
            if (isStacked<Record>(id)) {
                // Only a fresh record can serve as the pile. If there is none, a new one is made
                // with the whole number.
                const auto stack =
                    std::ranges::find_if(records, [=](const auto& held) { return isFresh(held, id); });
                if (stack != records.end()) return void(stack->m_iNum = sum(stack->m_iNum, number));
                auto first = fresh<Record>(nextId(), id);
                first.m_iNum = number;
                return void(records.add(first));
            }
        // What does not stack gets a record and an id for each piece.
        for (; number > 0; --number) records.add(fresh<Record>(nextId(), id));
    });
}

void Player::give(const Things& things) {
    for (const auto& [type, id, number] : things) give(static_cast<EM_ResourceType>(type), id, number);
}

void Player::give(const ResourceTriple& goods, int times) {
    if (goods.iType) give(static_cast<EM_ResourceType>(goods.iType), goods.iId, goods.iNum * times);
}

void Player::give(std::span<const ResourceTriple> goods) {
    for (const auto& each : goods) give(each);
}

void Player::award(EM_AwardSource source, const Things& things) {
    give(things);
    tell(SC_RandAward, int{source}, listOf(things));
}

void Player::post(int reason, std::array<int, 2> numbers, const Things& things) {
    // Like things are put together first, so they take up fewer places. What does not fit into one
    // award goes on in the next: if m_Goods had 4 places, nine kinds would make three awards.
    const auto packed = merged(things);
    for (std::span rest(packed); !rest.empty();) {
        AwardPoolDT award{.iId = nextId(), .m_CenterAwardType = {static_cast<std::uint8_t>(reason)}};
        std::ranges::copy(numbers, award.m_Param.begin());
        const auto most = std::min(rest.size(), award.m_Goods.size());
        std::ranges::copy(rest.first(most), award.m_Goods.begin());
        rest = rest.subspan(most);
        (*this)[kAwards].add(award);
        tell(SC_AwardCenter, award);
    }
}

void Player::count(EM_DailyTaskCondition deed, int times) {
    // Each deed counts for good and for today, and timesDone reads whichever list it is given.
    for (const auto* list : {&kDeeds, &kDeedsToday}) {
        auto& known = (*this)[*list].findOrAdd(static_cast<int>(deed));
        known.times = sum(known.times, times);
    }
}

int Player::timesDone(EM_DailyTaskCondition deed, const KeptList<Deed>& since) {
    const auto* known = (*this)[since].find(static_cast<int>(deed));
    return known ? int{known->times} : 0;
}

void Player::takeOnce(const KeptList<Taken>& taken, int id) {
    if ((*this)[taken].find(id)) refuse(eOR_TimesLimit);
    (*this)[taken].add({{id}});
}

int Player::param(int id) {
    const auto row = tables::m_GameParamSC.f_GetSC(id);
    if (!row) refuse(eOR_NotDT);
    return row->iParam1;
}

i64 Player::nextId(i64 after) {
    auto& last = (*this)[kIdentity].lastThing;
    // The new id is above both the last one and the given one: with 7 and 20 it is 21, and later
    // ids go on from there.
    return last = std::max<std::int64_t>(last, after) + 1;
}

void Player::learn(int experience) {
    auto& own = hero();
    own.m_iExp = sum(own.m_iExp, experience);
    // The client takes the difference for what he has gained, so the experience comes before the next level
    // takes some, and his energy before and after it gives some.
    const auto tellOf = [this](EM_UserAttrType kind, int value) {
        tell(SC_UserAttr, 1, UserAttrMsg{{static_cast<std::uint8_t>(kind)}, value});
    };
    tellOf(eUserAttr_Exp, own.m_iExp);
    tellOf(eUserAttr_Energy, money(eUserAttr_Energy));
    // iCardType is the experience that the next level takes, and the rest is carried over. With
    // 140 and a price of 100, he rises by one level and keeps 40. One gift can bring several
    // levels. Without a next row the loop ends, and experience just piles up.
    while (const auto next = tables::m_CarLvUpSC.f_GetSC(own.m_iLv + 1)) {
        if (own.m_iExp < next->iCardType) return;
        own.m_iExp = own.m_iExp - next->iCardType;
        own.m_iLv = own.m_iLv + 1;
        give(EM_ResourceType::Money, eUserAttr_Energy, next->iAnergy);
        tellOf(eUserAttr_Energy, money(eUserAttr_Energy));
    }
}

Things Player::roll(int award, int choice) {
    enum { All = 1, OneByWeight, OneByChoice };
    const auto row = tables::m_AwardSC.f_GetSC(award);
    if (!row) refuse(eOR_NotDT);
    auto things = thingsIn(row->szAward);
    if (row->iType == All) return things;
    // draw counts from 0 and choices count from 1, hence the 1 added here. It replaces the choice
    // of the caller, which matters only for the remaining type.
    if (row->iType == OneByWeight) choice = 1 + draw(BaseTools::f_String2ArrayInt(row->szWeight));
    if (choice < 1 || std::cmp_greater(choice, things.size())) refuse(eOR_ParamErr);
    return {things[static_cast<std::size_t>(choice) - 1]};
}

// Each player has dice of his own, which fall alike in each run that begins as many hours from now.
int Player::random(int below) {
    auto& dice = (*this)[kIdentity].dice;
    // A linear congruential generator. It works on unsigned numbers, where overflow wraps around
    // as it should. Each call moves the dice, so one more or one fewer throw changes all that
    // follow.
    const auto thrown = static_cast<std::uint64_t>(dice) * 6364136223846793005U + 1442695040888963407U;
    dice = static_cast<std::int64_t>(thrown);
    // The high bits are used because the low ones of such a generator repeat soon. A limit of 0 or
    // less gives 0.
    return static_cast<int>((thrown >> 33) % static_cast<unsigned>(std::max(below, 1)));
}

int Player::draw(const std::vector<int>& weights) {
    // With weights 20, 30 and 50, a throw of 45 leaves 25 and then -5, so the second one is drawn,
    // with number 1. At least one weight must be positive, or at throws an exception.
    int drawn = random(std::accumulate(weights.begin(), weights.end(), 0));
    int number = 0;
    while ((drawn -= weights.at(static_cast<std::size_t>(number))) >= 0) ++number;
    return number;
}

void Player::come() {
    realm.beginTime();
    // The day is replaced even as it is compared, so the second call on a day does nothing.
    // Afterwards lastDay gives today.
    if (std::exchange((*this)[kIdentity].day, i32{realm.today()}) == realm.today()) return;
    auto& days = (*this)[kNumbers].loginDays;
    days = days + 1;
}

void Player::forget(Kept::Lasts what) {
    // References to these records are no longer valid after this.
    for (const auto& [_, kept] : Kept::all())
        if (kept->lasts == what) holdings_.erase(std::string(kept->name));
}

void Player::enter() {
    come();
    takeNews();
    Feature::follow(GameStarts, *this);
    // News from GameStarts is set aside and added again behind the full records.
    const auto told = takeNews();
    Feature::follow(TimePasses, *this);
    // The features may have changed other players too, so all are committed. The changes told to
    // this one are dropped, since the full records follow.
    for (auto& [_, each] : realm.players) each.commit();
    takeNews();
    for (const auto& [_, kept] : Kept::all()) tell(*kept);
    news_.insert(news_.end(), told.begin(), told.end());
    tell(SC_OpenServTime, serverOpened());
    tell(SC_RoleEnterGame, 1);
}

void Player::tell(const Kept& kept) {
    const auto held = holdings_.find(kept.name);
    // A record that he does not have is told as an empty text, so its kind is not passed over.
    kept.tellAll(held == holdings_.end() ? "" : held->second, teller());
}

bool Player::News::isOfRelation() const {
    constexpr int kFirst = 40000;
    constexpr int kAmongTheGames[]{
        RC_ArenaList,      RC_ArenaRankList,       RC_LegionApplicantList,    SC_LegionBattleDefenceList,
        SC_RunningManRank, SC_CrusadeRebelDmgRank, SC_CrusadeRebelExploitRank};
    // Commands from 40000 on count, apart from the two named here, and so do those listed above. A
    // new command outside this rule has to be added to one of the two.
    return (command >= kFirst && command != SC_GameNotice && command != RC_FriendsPatrol) ||
           std::ranges::find(kAmongTheGames, command) != std::end(kAmongTheGames);
}

void Player::commit() {
    if (hasChanged()) {
        isKept_ = false;
        for (const auto& [_, kept] : Kept::all()) {
            const auto held = holdings_.find(kept->name);
            // What forget has erased has no record here, and no change is told for it.
            if (held == holdings_.end()) continue;
            // A record made since the last commit has no old state, so an empty text stands for
            // it.
            const auto& was = committed_[held->first];
            if (held->second != was) kept->tellChanges(was, held->second, teller());
        }
        committed_ = holdings_;
    }
    // This comes after the changes are told, so undo cannot remove them any more.
    certain_ = std::ssize(news_);
    // If the realm could not keep the records, isKept_ stays false, and the next commit tries
    // again even if nothing has changed since.
    if (!isKept_) isKept_ = realm.keep(id(), holdings_);
}

void Player::undo() {
    holdings_ = committed_;
    news_.erase(news_.begin() + certain_, news_.end());
}
