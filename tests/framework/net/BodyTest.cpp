/*
 * Checks how message bodies are laid out, written and read. Records made of the packed number and
 * text types are copied byte for byte, CreateSocketBuf appends numbers and texts to a buffer, and
 * ReadBuf walks through such bytes, moving its position only when a read succeeds. The tests
 * compare against bytes spelled out in hex, lowest byte first. Arithmetic on the packed numbers is
 * checked as well: it stops at the limits of its type instead of wrapping.
 */
#include <gtest/gtest.h>

#include <limits>

#include "framework/net/CreateSocketBuf.h"
#include "framework/net/Hex.h"
#include "framework/net/ReadBuf.h"

namespace {
struct SkillMsg {
    u8 uLevel;
    i32 iId;
};
struct HeroMsg {
    i32 iId;
    Text<6> szName;
    std::array<i16, 3> aPlace;
    std::array<SkillMsg, 2> aSkill;
    i64 iPower;
};
// 4 + 6 + 3 * 2 + 2 * 5 + 8 = 34, so there is no padding. With a plain int, SkillMsg alone would
// usually grow from 5 to 8 bytes.
static_assert(sizeof(HeroMsg) == 34);

struct Aligned {
    int iId;
};
// A record may not hold an ordinary int, which brings alignment with it, nor be a view, whose
// bytes are a pointer and a length.
static_assert(SockBaseDT<HeroMsg> && !SockBaseDT<Aligned> && !SockBaseDT<std::string_view>);

// In order: iId 1, "ab" filled up with zeros to 6 bytes, the places 1, 2 and -1, the skills 7/5
// and 8/6, and iPower -2.
const std::string kHero =
    hex("01 00 00 00  61 62 00 00 00 00  01 00 02 00 FF FF  07 05 00 00 00  08 06 00 00 00  "
        "FE FF FF FF FF FF FF FF");

TEST(Record, LiesInMemoryAsOnTheWire) {
    HeroMsg hero;
    hero.iId = 1;
    hero.szName = "ab";
    hero.aPlace = {1, 2, -1};
    hero.aSkill = {{{7, 5}, {8, 6}}};
    hero.iPower = -2;
    EXPECT_EQ(CreateSocketBuf(hero).f_GetBuf(), kHero);

    const auto read = ReadBuf(kHero).f_ReadObj<HeroMsg>();
    EXPECT_EQ(read.szName, "ab");
    EXPECT_EQ(read.aSkill[1].iId, 6);
    EXPECT_EQ(read.iPower, -2);
}

TEST(Record, FieldsPassForWhatTheyHold) {
    const auto hero = ReadBuf(kHero).f_ReadObj<HeroMsg>();
    EXPECT_EQ(fmt::format("{:03} {:>3}", hero.iId, hero.szName), "001  ab");
    EXPECT_EQ(Value(hero.iPower).valueOr<std::int64_t>(0), -2);
    EXPECT_EQ(Value(hero.szName).valueOr<std::string>(""), "ab");
}

TEST(Text, IsCutBetweenCharactersAndReadUpToTheFirstZero) {
    // "Quan Vũ" has 8 bytes, as ũ takes two. Assigning keeps one byte for the closing zero, so 6
    // leaves room for 5, and 8 for 7, which would split the ũ and therefore ends before it.
    EXPECT_EQ(Text<6>("Quan Vũ"), "Quan ");
    EXPECT_EQ(Text<8>("Quan Vũ"), "Quan V");
    EXPECT_EQ(Text<9>("Quan Vũ"), "Quan Vũ");
    // Bytes from the wire may fill the whole field without a closing zero.
    EXPECT_EQ(ReadBuf("abcdef").f_ReadObj<Text<6>>(), "abcdef");
    EXPECT_EQ(ReadBuf(hex("61 00 62 63 64 65")).f_ReadObj<Text<6>>(), "a");
}

TEST(Number, ReckoningStopsAtTheEnds) {
    constexpr int kMost = std::numeric_limits<int>::max(), kLeast = std::numeric_limits<int>::min();
    constexpr auto kMostOfAll = std::numeric_limits<std::int64_t>::max();
    const i32 most{kMost}, least{kLeast}, few{3};
    EXPECT_EQ(few * 60 - 1, 179);
    EXPECT_EQ(most + few, kMost);
    // The true result is one more than an int can hold, because the negative side reaches one
    // further.
    EXPECT_EQ(0 - least, kMost);
    EXPECT_EQ(-least, kMost);
    EXPECT_EQ(least * most, kLeast);
    // Each step is limited by itself: the product stays at kMost, and only then is 1 taken off.
    EXPECT_EQ(most * 60 * 24 - 1, kMost - 1);
    EXPECT_EQ(i64{kMost} * most, std::int64_t{kMost} * kMost);
    EXPECT_EQ(i64{kMostOfAll} + few, kMostOfAll);
    EXPECT_EQ(u32{1} - few, -2) << "what is missing is below zero";
    int sum = kMost;
    // The limit also holds when the left side is an ordinary int.
    sum += few;
    EXPECT_EQ(sum, kMost);
    EXPECT_EQ(f_Nearest<int>(kMostOfAll), kMost);
}

TEST(CreateSocketBuf, WritesNumbersByTheirTypeAndTextsInThreeWays) {
    CreateSocketBuf buf(-2, std::uint16_t{0x1234}, 1.0F, std::int64_t{3}, 'A');
    // The width follows from the argument's type: 4, 2, 4, 8 and 1 bytes.
    EXPECT_EQ(buf.f_GetBuf(), hex("FE FF FF FF  34 12  00 00 80 3F  03 00 00 00 00 00 00 00  41"));
    buf.f_Reset();
    // With a width, a text is filled up with zeros or cut, and here no closing zero is kept.
    // f_AddEndString puts a 4-byte length in front, and the plain form adds just the characters.
    // Each call returns the new total size.
    EXPECT_EQ(buf.f_Add("AB", 4), 4);
    EXPECT_EQ(buf.f_Add("ABCDE", 4), 8);
    EXPECT_EQ(buf.f_AddEndString("AB"), 14);
    EXPECT_EQ(buf.f_Add("AB"), 16);
    EXPECT_EQ(buf.f_GetBuf(), hex("41 42 00 00  41 42 43 44  02 00 00 00 41 42  41 42"));
}

TEST(CreateSocketBuf, OverwritesOnlyWhatIsThere) {
    CreateSocketBuf buf(std::int32_t{1}, 'A');
    // The buffer has 5 bytes and an int takes 4, so position 1 is the last that fits. Refused
    // writes return -909 and change nothing.
    EXPECT_EQ(buf.f_Update(1, 7), 5);
    EXPECT_EQ(buf.f_Update(2, 9), -909);
    EXPECT_EQ(buf.f_Update(-1, 9), -909);
    EXPECT_EQ(buf.f_GetBuf(), hex("01 07 00 00 00"));
}

TEST(ReadBuf, ReadsWhatItHolds) {
    const std::string bytes = hex(
        "FE FF FF FF  FF FF  E9  00 00 80 3F  02 00 00 00 41 42  02 00 00 00 05 00 06 00  0A FF  43 44 45");
    ReadBuf buf(bytes);
    EXPECT_EQ(buf.f_ReadInt(), -2);
    EXPECT_EQ(buf.f_ReadShort(), -1);
    EXPECT_EQ(buf.f_ReadByte(), 0xE9);
    EXPECT_EQ(buf.f_ReadFloat(), 1.0F);
    EXPECT_EQ(buf.f_ReadEndString(), "AB");
    const auto list = buf.f_ReadList<i16>();
    EXPECT_EQ(std::vector<int>(list.begin(), list.end()), (std::vector{5, 6}));
    // Read as text, raw bytes come out as hex pairs joined by dashes.
    EXPECT_EQ(buf.f_ReadString(2), "0A-FF");
    // Only 3 bytes are left. A refused read doesn't move the position, so "CD" can still be read
    // afterwards, and "E" after the short that throws.
    EXPECT_EQ(buf.f_ReadBuf(4), std::nullopt);
    EXPECT_EQ(buf.f_ReadBuf(-1), std::nullopt);
    EXPECT_EQ(buf.f_ReadBuf(2), "CD");
    EXPECT_THROW(buf.f_ReadShort(), std::out_of_range);
    EXPECT_EQ(buf.f_ReadBufToEnd(), "E");
}

// Lengths that a negative number or a wrapped product would let through.
TEST(ReadBuf, RefusesLengthsBeyondItsEnd) {
    // Eight bytes follow each length. 9 is just too many, two of the values are negative as signed
    // numbers, and 0x40000000 entries of 8 bytes come to 2^33, which is 0 in 32 bits.
    for (const auto* length : {"09 00 00 00", "FF FF FF FF", "00 00 00 80", "00 00 00 40", "FF FF FF 7F"}) {
        const std::string bytes = hex(length) + "12345678";
        EXPECT_THROW(ReadBuf(bytes).f_ReadList<i64>(), std::out_of_range) << length;
        EXPECT_THROW(ReadBuf(bytes).f_ReadEndString(), std::out_of_range) << length;
    }
}
}  // namespace
