/*
 * Sends records through the packet code and back, in two forms: packed structs whose memory is the
 * wire format, and records whose fields are listed at run time. Both describe the same walk, so
 * the same bytes serve as the reference. The later tests route such records to a listener and
 * check the numbers that share one byte.
 */
#include <gtest/gtest.h>

#include "framework/net/CreateSocketBuf.h"
#include "framework/net/Hex.h"
#include "framework/net/ReadBuf.h"
#include "framework/net/zqSocketMessagePool.h"
#include "framework/unused/MoreTools.h"
#include "framework/unused/SockBaseDT2WebPlayer.h"

namespace {
// Its bytes go out as they lie in memory: 2 + 1 + 4 + 1 + 1 = 9. Padding or a new order of fields
// would change the format, and the assertion below catches the padding.
struct sWalkDT {
    i16 m_sTimeHead;
    Bint m_mType;
    f32 m_fSpeed;
    Bint m_iX;
    Bint m_iY;
};
static_assert(sizeof(sWalkDT) == 9);

struct sMagicLostBlood {
    i16 m_sTimeHead;
    Bint m_mType;
    mBint m_iMagic;  // its id and its attack time
};
static_assert(sizeof(sMagicLostBlood) == 4);

// A long walk, masked, packed and sent in a block that is bigger than it needs to be.
TEST(SocketSelfTest, AWalkArrivesAsItWasSent) {
    constexpr int kKey = 20150601;
    sWalkDT walk;
    walk.m_mType.f_Save(45);
    walk.m_fSpeed = 0.785F;
    walk.m_iX.f_Save(30);
    walk.m_iY.f_Save(99);
    CreateSocketBuf sent;
    for (int i = 0; i < 100; ++i) {
        walk.m_sTimeHead = static_cast<std::int16_t>(99 + i);
        sent.f_Add(walk);
    }
    // Low bytes come first: 99 is 63 00, then 45 is 2D, 0.785 is C3 F5 48 3F, 30 is 1E and 99 is
    // 63.
    EXPECT_EQ(sent.f_GetBuf().substr(0, 9), hex("63 00 2D C3 F5 48 3F 1E 63"));

    auto block = MoreTools::f_EnZip(sent.f_GetBuf(), kKey);
    // The 900 bytes must pack into less than the block, or the resize would cut them instead of
    // adding a tail.
    ASSERT_LT(block.size(), 5120U);
    // Unpacking has to stop at the end of the packed data and ignore these filler bytes.
    block.resize(5120, '\xDD');
    const auto arrived = MoreTools::f_DeUnZip(block, kKey);
    ReadBuf buf(arrived);
    for (int i = 0; i < 100; ++i) {
        const auto& step = buf.f_ReadObj<sWalkDT>();
        EXPECT_EQ(step.m_sTimeHead, 99 + i);
        EXPECT_EQ(step.m_fSpeed, 0.785F);
        EXPECT_EQ(step.m_iY.f_GetInt(), 99);
    }
    EXPECT_EQ(buf.f_ReadBufToEnd(), "");
}

// The same walk, described at run time, and what is said on the way.
struct WalkWP : SockBaseDT2WebPlayer {
    // The order of these calls is the order on the wire. The fields start at 0, 2, 3, 7, 8 and 9,
    // and the last takes 4 bytes, which makes 13.
    const Field m_sTimeHead = f_AddField(zqSockDataDT(EM_Type::Int16));
    const Field m_mType = f_AddField(zqSockDataDT(EM_Type::Bint));
    const Field m_fSpeed = f_AddField(zqSockDataDT(EM_Type::Float));
    const Field m_iX = f_AddField(zqSockDataDT(EM_Type::Bint));
    const Field m_iY = f_AddField(zqSockDataDT(EM_Type::Bint));
    const Field szSaid = f_AddField(zqSockDataDT(EM_Type::Char, 4));
    // Gives a new record with the same fields but not the values read so far.
    std::unique_ptr<SockBaseDT2WebPlayer> f_Clone() const override { return std::make_unique<WalkWP>(); }
};

TEST(SocketSelfTest, ARecordDescribedAtRunTimeReadsAndWritesTheSameBytes) {
    const auto bytes = hex("63 00 2D C3 F5 48 3F 1E 63") + std::string("\xC3\xA0\0\0", 4);
    WalkWP walk;
    EXPECT_EQ(walk.Lenght(), 13);
    // From offset 1 just 12 of the 13 bytes are left. The record refuses them and still counts as
    // not filled.
    EXPECT_THROW(walk.f_PackBuf(bytes, 1), std::out_of_range);
    EXPECT_FALSE(walk.m_bPackBuf());
    walk.f_PackBuf("??" + bytes, 2);
    EXPECT_TRUE(walk.m_bPackBuf());
    EXPECT_EQ(walk.m_sTimeHead->get<i16>(), 99);
    EXPECT_EQ(walk.m_fSpeed->get<f32>(), 0.785F);
    EXPECT_EQ(walk.m_iY->get<Bint>().f_GetInt(), 99);
    // The zeros that fill the field up to 4 bytes aren't part of the text.
    EXPECT_EQ(walk.szSaid->get<std::string>(), "à");
    EXPECT_EQ(walk.f_GetBuf(), bytes);

    const auto next = walk.f_Clone();
    next->f_PackBuf(std::string(13, '\1'), 0);
    EXPECT_EQ(walk.f_GetBuf(), bytes) << "it has fields of its own";
    // A value must have the type its field was declared with, and a Char field needs a length.
    EXPECT_THROW(walk.m_iX->f_Save(i32{5}), std::invalid_argument);
    EXPECT_THROW(zqSockDataDT{EM_Type::Char}, std::invalid_argument);
}

TEST(SocketSelfTest, ListenersHearRecordsDescribedAtRunTime) {
    zqSocketMessagePool pool;
    Target listener;
    std::string heard;
    const auto hear = [&](int far, const WalkWP& first, std::span<const WalkWP> rest) {
        heard += fmt::format("{}: {}", far, first.m_sTimeHead->get<i16>());
        for (const auto& walk : rest) heard += fmt::format(" {}", walk.m_sTimeHead->get<i16>());
    };
    pool.f_AddListener(1, &listener, hear);
    const auto walk = [](char time) { return std::string{time} + std::string(12, '\0'); };
    // The layout is a number (7), one record, a count (2) and that many further records. Each
    // record is a time byte and 12 zeros, so 13 bytes.
    const auto body = hex("07 00 00 00") + walk(1) + hex("02 00 00 00") + walk(2) + walk(3);
    // One byte is missing from the last record. The listener must not hear the part that could be
    // read, or its story would show up in the final comparison.
    EXPECT_THROW(pool.f_Router({.iPackType = 1}, body.substr(0, body.size() - 1)), std::out_of_range);
    pool.f_Router({.iPackType = 1}, body);
    EXPECT_EQ(heard, "7: 1 2 3");
}

TEST(SocketSelfTest, SmallNumbersShareAByteAndRefuseWhatIsTooBig) {
    sMagicLostBlood blow;
    blow.m_iMagic.f_SaveInt2(10);
    blow.m_iMagic.f_SaveInt1(6);
    // The first number takes the upper four bits and the second the lower four: 6 * 16 + 10 = 106.
    // So 16 no longer fits.
    EXPECT_EQ(blow.m_iMagic.f_GetByte(), 106);
    EXPECT_THROW(blow.m_iMagic.f_SaveInt2(16), std::out_of_range);
    EXPECT_THROW(blow.m_mType.f_Save(256), std::out_of_range);

    blow.m_iMagic.f_Save(0x7A);
    // The type is still 0, so the refused 256 left nothing behind.
    EXPECT_EQ(CreateSocketBuf(blow).f_GetBuf(), hex("00 00 00 7A"));
    EXPECT_EQ(blow.m_iMagic.f_GetInt1(), 7);
    EXPECT_EQ(blow.m_iMagic.f_GetInt2(), 10);
}
}  // namespace
