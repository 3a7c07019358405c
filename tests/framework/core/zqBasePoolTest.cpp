/*
 * Pins down how zqBasePool keeps its shared records. Records stay in the order they were saved
 * until a sort changes it, and that order decides which one a lookup finds when several fit. A key
 * is accepted once, and looking it up must agree with a walk through the list even after records
 * were changed from outside.
 */
#include <gtest/gtest.h>

#include <random>

#include "framework/core/zqBasePool.h"

namespace {
struct HeroPoolDT : BasePoolDT<std::int64_t> {
    std::string name;
    int level = 1;
};

std::string names(const zqBasePool<HeroPoolDT>::List& heroes) {
    std::string all;
    for (const auto& hero : heroes) all += hero->name;
    return all;
}

struct HeroPool : testing::Test {
    zqBasePool<HeroPoolDT> pool{"HeroPoolDT"};

    std::shared_ptr<HeroPoolDT> save(std::int64_t id, std::string name, int data5 = 0) {
        const auto hero = std::make_shared<HeroPoolDT>(id, std::move(name));
        hero->iData5 = data5;
        pool.f_Save(hero);
        return hero;
    }
};

TEST_F(HeroPool, KeepsTheFirstRecordOfAKey) {
    save(7, "a");
    const auto second = std::make_shared<HeroPoolDT>(7, "b");
    try {
        pool.f_Save(second);
        ADD_FAILURE() << "saved a second record of one key";
    } catch (const std::logic_error& error) {
        // The text says that the key already exists, followed by the name the pool was built with.
        EXPECT_STREQ(error.what(), "目标键值已经存在 HeroPoolDT");
    }
    // With true the second record is dropped quietly instead of throwing; it doesn't replace the
    // first.
    pool.f_Save(second, true);
    EXPECT_EQ(pool.f_Count(), 1);
    EXPECT_EQ(pool.f_GetForId(7)->name, "a");
}

TEST_F(HeroPool, FindsAndSortsByNumber) {
    save(3, "a", 2);
    save(1, "b", 1);
    save(2, "c", 2);
    // The template argument picks the field, here iData5. Both a and c hold 2, and a was saved
    // first.
    EXPECT_EQ(pool.f_GetForData<5>(2)->name, "a");
    EXPECT_EQ(names(pool.f_GetAllForData<5>(2)), "ac");
    EXPECT_TRUE(pool.f_GetAllForData<3>(7).empty());
    EXPECT_FALSE(pool.f_CheckHaveForData<1>(2));
    pool.f_SortData<5>();
    // Only b has 1, so it moves to the front, while a and c, equal at 2, keep their order.
    EXPECT_EQ(names(pool.f_GetAll()), "bac");
    pool.f_SortId();
    EXPECT_EQ(names(pool.f_GetAll()), "bca");
    // The minus puts high numbers first and the name settles ties: a and c with -2, then b with
    // -1.
    pool.f_Sort([](const HeroPoolDT& hero) { return std::pair(-hero.iData5, hero.name); });
    EXPECT_EQ(names(pool.f_GetAll()), "acb");
}

TEST_F(HeroPool, ARecordOutlivesItsRemovalForItsReaders) {
    save(1, "a");
    // A copy of the list, whose shared pointers keep the record alive after the pool has let it
    // go.
    const auto shown = pool.f_GetAll();
    EXPECT_TRUE(pool.f_Delete(shown[0]->iId()));
    EXPECT_FALSE(pool.f_Delete(1));
    EXPECT_EQ(pool.f_Count(), 0);
    EXPECT_EQ(shown[0]->name, "a");
}

// Whatever happens to the pool, a lookup finds what a walk through the list would.
TEST_F(HeroPool, FindsWhatAWalkWouldFind) {
    // A fixed seed, so that a failure comes back on the next run.
    std::mt19937 random(1);
    const auto roll = [&](int sides) { return static_cast<int>(random() % sides); };
    for (int round = 0; round < 5000; ++round) {
        const int id = roll(30);
        switch (roll(6)) {
            case 0:
                pool.f_Delete(id);
                break;
            case 1:
                pool.f_Sort(&HeroPoolDT::name);
                break;
            case 2:
                // Changes a key behind the pool's back, which can also give two records the same
                // one.
                if (pool.f_Count()) pool.f_GetAll()[roll(pool.f_Count())]->setId(id);
                break;
            case 3:
                // About one round in 300 gets here, so the pool has time to fill between
                // clearings.
                if (roll(50) == 0) pool.f_Clear();
                break;
            default:
                pool.f_Save(std::make_shared<HeroPoolDT>(id, std::to_string(roll(1000))), true);
        }
        const int wanted = roll(30);
        const int place = pool.f_FindIndex(wanted);
        ASSERT_EQ(pool.f_GetForId(wanted), place < 0 ? nullptr : pool.f_GetAll()[place]);
    }
}

TEST(TextPool, TakesTextAsKey) {
    zqBasePool<BasePoolDT<std::string>> pages;
    pages.f_Save(std::make_shared<BasePoolDT<std::string>>("ShopPage"));
    EXPECT_TRUE(pages.f_CheckHaveForId("ShopPage"));
    EXPECT_FALSE(pages.f_CheckHaveForId("shoppage"));
}
}  // namespace
