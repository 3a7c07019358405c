/*
 * Helpers without state for lists of numbers, rough durations, chance, positions, bits and masked
 * bytes. Comparisons of places all go through compare, so their sign depends on which argument
 * comes first. Bits are counted from 1, and f_GetTargetClasses joins GetIndexOfBit1 and
 * f_GetToInt32 to split a number into its single bits.
 */
#include "framework/unused/MoreTools.h"

#include <algorithm>
#include <cmath>

#include "framework/util/zqMath.h"

namespace {
constexpr float kDegrees = 57.29578F;  // of a radian

int compare(float a, float b) { return a < b ? -1 : a > b; }
float distance(std::array<float, 2> a, std::array<float, 2> b) {
    return std::hypot(a[0] - b[0], a[1] - b[1]);
}
}  // namespace

std::vector<float> MoreTools::f_String2ArrayFloat(std::string_view ppSQL, std::string_view strSign) {
    std::vector<float> numbers;
    for (const auto& part : f_String2ArrayString(ppSQL, strSign)) numbers.push_back(atof(part));
    return numbers;
}

std::string MoreTools::f_Time_2String(int iSecTime) {
    // Units are cut, not rounded: 7300 seconds give "2 giờ". Below two minutes the answer is "1
    // phút", even for 0.
    if (iSecTime >= kDay) return std::to_string(iSecTime / kDay) + " ngày";
    if (iSecTime >= 3600) return std::to_string(iSecTime / 3600) + " giờ";
    return std::to_string(std::max(iSecTime / 60, 1)) + " phút";
}

// A chance of 1 or more succeeds without a draw, so it does not matter whether a draw can reach 1
// itself.
bool MoreTools::f_CheckRandIsOK_0_1(float fRand) { return fRand >= 1 || zqMath::f_GetRand(0.F, 1.F) < fRand; }
bool MoreTools::f_CheckRandIsOK_0_100(int iRand) { return zqMath::f_GetRand(0, 100) < iRand; }

MoreTools::Vector3 MoreTools::f_GetRandIsPosRang(Vector3 Pos, float fRandRange) {
    for (const std::size_t way : {0U, 2U}) Pos[way] += zqMath::f_GetRand(-fRandRange, fRandRange);
    return Pos;
}

int MoreTools::isEnlarge(std::array<float, 2> oP1, std::array<float, 2> oP2, std::array<float, 2> nP1,
                         std::array<float, 2> nP2) {
    // The old distance goes first: 5 before and 8 now gives -1.
    return compare(distance(oP1, oP2), distance(nP1, nP2));
}

bool MoreTools::PointIsInEllipse(float fTestX, float fTestY, float fX, float fY, float fR, float fSy) {
    // Dividing the height by fSy turns the ellipse into a circle of radius fR. With fR 10 and fSy
    // 0.5, a point 6 above the centre counts as 12 away and is outside. The edge itself is outside
    // too.
    return std::hypot(fTestX - fX, (fTestY - fY) / fSy) < fR;
}

int MoreTools::f_CheckPointIsLeftRight(const Vector3& Pos1, const Vector3& Pos2) {
    return compare(Pos2[0], Pos1[0]);
}

int MoreTools::f_CheckPointIsWay(const Vector3& Pos1, const Vector3& Pos2) {
    static constexpr int kWays[3][3]{{1, 4, 0}, {7, -1, 6}, {2, 5, 3}};  // by x, then by y
    // Adding 1 turns -1, 0 and 1 into indices. Pos1 at (1, 5) and Pos2 at (4, 2) give row 0 and
    // column 2, so 0, above left. Equal x and y give -1.
    return kWays[compare(Pos1[0], Pos2[0]) + 1][compare(Pos1[1], Pos2[1]) + 1];
}

// Measured from the z axis towards x, so (1, 0, 0) gives 90. The range is -180 to 180.
float MoreTools::f_Angle2X(const Vector3& Pos) { return std::atan2(Pos[0], Pos[2]) * kDegrees; }

float MoreTools::f_Angle_360(const Vector3& from, const Vector3& to) {
    const auto [ax, ay, az] = from;
    const auto [bx, by, bz] = to;
    const float lengths = std::hypot(ax, ay, az) * std::hypot(bx, by, bz);
    if (lengths == 0) return 360;
    // Rounding can push the cosine slightly past 1, where acos gives NaN, hence the clamp.
    const float angle = std::acos(std::clamp((ax * bx + ay * by + az * bz) / lengths, -1.F, 1.F)) * kDegrees;
    // The z part of the cross product tells the side: from (1, 0, 0), (0, 1, 0) is at 90 and (0,
    // -1, 0) at 270. Equal directions give 360, not 0, the same as a vector without length.
    return ax * by - ay * bx > 0 ? angle : 360 - angle;
}

std::string MoreTools::f_String_rn2n(std::string_view oris) {
    std::string lines(f_NextPart(oris, R"(\r\n)"));
    while (oris.data()) lines.append("\n").append(f_NextPart(oris, R"(\r\n)"));
    return lines;
}

std::vector<int> MoreTools::GetIndexOfBit1(std::uint32_t num) {
    std::vector<int> places;
    // Lowest bit first: 13, binary 1101, gives 1, 3, 4. Zero gives an empty list.
    for (int place = 1; num; ++place, num >>= 1)
        if (num & 1) places.push_back(place);
    return places;
}

int MoreTools::f_GetToInt32(int iPos) { return 1 << (std::clamp(iPos, 1, 10) - 1); }

std::vector<int> MoreTools::f_GetTargetClasses(int iData) {
    auto classes = GetIndexOfBit1(static_cast<std::uint32_t>(iData));
    // 5 gives the places 1 and 3, and then 1 and 4. Places past the tenth are held at 512, so that
    // value can appear more than once.
    std::ranges::transform(classes, classes.begin(), f_GetToInt32);
    return classes;
}

int MoreTools::BitClear(int num, int pos) {
    // Done unsigned, so that bit 32 can be cleared as well. A place outside 1 to 32 leaves the
    // number as it is; clearing place 3 of 13 gives 9.
    return pos < 1 || pos > 32 ? num : static_cast<int>(static_cast<std::uint32_t>(num) & ~(1U << (pos - 1)));
}

std::string MoreTools::f_Encrypt(std::string_view bBuf, int iKey) {
    std::string masked(bBuf);
    // Byte 0 takes the lowest byte of the key, byte 3 the highest, and byte 4 starts over. The
    // cast keeps eight bits only, so the sign of the key does not matter.
    for (std::size_t i = 0; i < masked.size(); ++i) masked[i] ^= static_cast<char>(iKey >> i % 4 * 8);
    return masked;
}
