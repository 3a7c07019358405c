#pragma once
#include <limits>
#include <set>
#include <span>
#include <vector>

#include "activities/TaskDailyPool.h"
#include "core/data/AwardPool.h"
#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"
#include "core/ui/SystemOpen.h"
#include "equipment/AwakenEquipPool.h"
#include "equipment/EquipFragmentPool.h"
#include "equipment/EquipPool.h"
#include "equipment/TreasureFragmentPool.h"
#include "equipment/TreasurePool.h"
#include "heroes/CardFragmentPool.h"
#include "heroes/CardPool.h"
#include "heroes/CardPoolDT.h"
#include "heroes/ClothArrayData.h"
#include "heroes/FashionableDressPool.h"
#include "heroes/TeamPool.h"
#include "items/BaseGoodsPool.h"
#include "shop/HistoryConstPool.h"
#include "shop/RechargePool.h"
#include "standin/Kept.h"
#include "tables/ResourceTriple.h"

class Realm;
enum class EM_DailyTaskCondition;

// Things of which one is like another.
struct Stack {
    i64 iId;
    i32 m_iTempleteId;
    i32 m_iNum;
};
static_assert(sizeof(Stack) == 16);

// What players own.
inline const KeptList<CardPoolDT> kHeroes{"heroes", SC_CardInit, SC_CardRemove};  // first the player himself
inline const KeptList<Stack> kHeroFragments{"heroFragments", SC_CardFragmentInfo, SC_CardFragmentRemove};
inline const KeptList<Stack> kGoods{"goods", SC_ItemInfo, SC_ItemRemove};
inline const KeptList<EquipPoolDT> kEquips{"equips", SC_EquipInfo, SC_EquipRemove};
inline const KeptList<Stack> kEquipFragments{"equipFragments", SC_EquipFragmentInfo, SC_EquipFragmentRemove};
inline const KeptList<TreasurePoolDT> kTreasures{"treasures", SC_TreasureInfo, SC_TreasureRemove};
inline const KeptList<Stack> kTreasureFragments{"treasureFragments", SC_TreasureFragmentInfo,
                                                SC_TreasureFragmentRemove};
inline const KeptList<Stack> kAwakenEquips{"awakenEquips", SC_AwakenEquipInfo, SC_AwakenEquipRemove};
inline const KeptList<FashionDressPoolDT> kDresses{"dresses", SC_FashionInfo, SC_FashionRemove};
// Where they are placed.
inline const KeptList<TeamPoolDT> kLineup{"lineup", SC_FormationInfo};
inline const KeptRecord<TeamPool::Reinforcements> kReinforcements{"reinforcements", SC_ReinforceInfo};
inline const KeptRecord<ClothArrayData::Order> kOrder{"order", SC_FightPos};  // on the battlefield

inline const KeptRecord<std::array<i32, 2>> kMonthCards{"monthCards"};  // the day on which each ends
struct Payment {
    i32 iId;
    i32 time;  // in Unix seconds
    i32 worth;
};
inline const KeptList<Payment> kPayments{"payments"};
// What he has spent: of each currency, and sycee also by its days, as events reward it.
struct MoneySpent {
    u8 iId;  // an EM_UserAttrType
    i32 amount;
};
inline const KeptList<MoneySpent> kMoneySpent{"moneySpent"};
inline const KeptList<CostRecordMsg> kSyceeSpent{"syceeSpent", SC_CostRecord};

// The award centre, and what he did how often: by the EM_DailyTaskCondition of tasks.
inline const KeptList<AwardPoolDT> kAwards{"awards", 0, SC_AwardCenterRemove};
struct Deed {
    u8 iId;
    i32 times;
};
inline const KeptList<Deed> kDeeds{"deeds"};
inline const KeptList<Deed> kDeedsToday{"deedsToday", SC_TaskDaily, 0, Kept::ForTheDay};

// What he can have once only, such as the gift for a day, by its id.
struct Taken {
    i32 iId;
};

// What he has spent on a hero or a piece of equipment. It comes back when he gives that up.
struct Spent {
    i64 iId;
    i64 money;
    i32 sycee, fragments, skyStones;
};
inline const KeptList<Spent> kSpent{"spent"};

// Ends a request, which then has changed nothing. The client hears the code.
struct Refusal {
    int code;
};
[[noreturn]] inline void refuse(int code) { throw Refusal{code}; }

using Things = std::vector<ResourceAwardMsg>;
// In a text such as "2;200;5#1;8;300": type, id and number of each.
Things thingsIn(std::string_view text);
void add(Things& things, const Things& more);
void add(Things& things, std::span<const ResourceTriple> goods);
Things merged(const Things& things);  // of each kind there is one entry

// Somebody who plays on the small servers, and what the rules of all features need of him.
class Player {
public:
    Player(Realm& itsRealm, std::string_view account, std::int64_t id);
    Player(Realm& itsRealm, Holdings holdings);

    Realm& realm;

    std::string_view account();
    std::int64_t id();
    std::string_view name();  // of his role, and empty until that is made
    void rename(std::string_view name);
    void makeRole(int type, std::string_view name);

    // What a feature keeps of him: player[kGoods].
    template <class What>
    decltype(auto) operator[](const What& kept) {
        return kept.in(holdings_);
    }
    // A record that he must have for what he asks.
    template <class Record>
    Record& get(const KeptList<Record>& list, std::int64_t id, int refusal) {
        auto* record = (*this)[list].find(id);
        if (!record) refuse(refusal);
        return *record;
    }

    CardPoolDT& hero() {  // the player himself
        auto heroes = (*this)[kHeroes];
        if (heroes.begin() == heroes.end()) refuse(eOR_NotDT);
        return *heroes.begin();
    }
    int level() { return hero().m_iLv; }
    int param(int id);  // the first of a GameParamDT
    int opensAt(EM_SysOpenLevel system) { return param(static_cast<int>(system)); }
    bool isOpen(EM_SysOpenLevel system) { return level() >= opensAt(system); }
    int money(EM_UserAttrType kind);
    int spent(EM_UserAttrType money);  // on all days
    int has(const KeptList<Stack>& list, int kind);
    int lastDay();  // on which he was here
    int loginDays();
    int serverOpened();  // in Unix seconds: for each, at midnight of the day on which he came
    int paidOn(int day);
    int paid();  // on all days
    int vipLevel();
    int privilege(EM_VipPrivilege which);  // by his VIP level
    // Whether it stands in the lineup, or is worn there. Such things can be neither paid with nor sold.
    bool isPlaced(std::int64_t id);

    // Who has less is refused. Only what he has put nothing into is taken.
    void pay(EM_ResourceType type, int id, int number);
    void pay(EM_UserAttrType money, int number) { pay(EM_ResourceType::Money, money, number); }
    void pay(const Things& things);
    void pay(std::span<const ResourceTriple> price, int times = 1);
    Spent& spentOn(std::int64_t id);
    // Takes some of one stack, and gives what kind of thing they are.
    int take(const KeptList<Stack>& list, std::int64_t stack, int number, int refusal);

    void give(EM_ResourceType type, int id, int number);
    void give(const Things& things);
    void give(const ResourceTriple& goods, int times = 1);
    void give(std::span<const ResourceTriple> goods);
    // The client shows these as what he has got for it.
    void award(EM_AwardSource source, const Things& things);

    // Puts them into the award centre, where an AwardCentreDT and its numbers say what for. Like things come
    // together.
    void post(int reason, std::array<int, 2> numbers, const Things& things);

    // Tasks and achievements count what he does. A deed that no rule speaks of can't be asked for.
    template <EM_DailyTaskCondition deed>
    void did(int times = 1) {
        count(kCounted<deed>, times);
    }
    static std::set<EM_DailyTaskCondition>& counted() {
        static std::set<EM_DailyTaskCondition> deeds;
        return deeds;
    }
    int timesDone(EM_DailyTaskCondition deed, const KeptList<Deed>& since = kDeeds);

    void takeOnce(const KeptList<Taken>& taken, int id);

    // What a row of the award table brings this time. Where the player chooses, `choice` counts from 1.
    Things roll(int award, int choice = 0);
    int random(int below = std::numeric_limits<int>::max());
    int draw(const std::vector<int>& weights);  // gives a number from 0 on
    // One of them, which then isn't among them any more.
    template <class Thing>
    Thing drawOut(std::vector<Thing>& things) {
        const int place = random(static_cast<int>(things.size()));
        Thing drawn = things.at(static_cast<std::size_t>(place));
        things.erase(things.begin() + place);
        return drawn;
    }

    // Goes out before all that the request has changed.
    template <class... Fields>
    void tell(int command, const Fields&... fields) {
        teller()(command, fields...);
    }

    // All that is kept of him there, as when the game starts.
    void tell(const Kept& kept);

    // The rest is for the realm.
    void come();  // he is here, perhaps for the first time today
    void forget(Kept::Lasts what);
    void enter();   // tells the client all,
    void commit();  // what has changed,
    void undo();    // or forgets that
    bool hasChanged() const { return holdings_ != committed_; }
    bool isKept() const { return isKept_; }
    struct News {
        int command;
        CreateSocketBuf body;
        bool isOfRelation() const;  // the other server tells it
    };
    std::vector<News> takeNews() {
        certain_ = 0;
        return std::exchange(news_, {});
    }

    // A number that none of these has or had, so that what is kept under it isn't taken for theirs.
    template <class Record>
    i64 nextId(const KeptList<Record>& among) {
        i64 last;
        for (const auto& record : (*this)[among]) last = std::max<std::int64_t>(last, record.iId);
        return nextId(last);
    }

private:
    template <EM_DailyTaskCondition deed>
    static inline const EM_DailyTaskCondition kCounted = *counted().insert(deed).first;
    void count(EM_DailyTaskCondition deed, int times);

    Tell teller() {
        return Tell([this](int command, const CreateSocketBuf& body) { news_.push_back({command, body}); });
    }
    i64 nextId(i64 after = {});
    void learn(int experience);

    Holdings holdings_, committed_;
    bool isKept_ = true;  // as committed; where the disk was full, it is tried again
    std::vector<News> news_;
    std::ptrdiff_t certain_ = 0;  // of them, whatever becomes of the request
};
