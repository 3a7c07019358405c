#pragma once
#include <array>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "framework/net/ZipTools.h"
#include "framework/util/BaseTools.h"

// The rest of the toolbox: times, chance, places, texts and bits.
class MoreTools : public BaseTools {
public:
    using Vector3 = std::array<float, 3>;

    static std::vector<float> f_String2ArrayFloat(std::string_view ppSQL, std::string_view strSign = ";");
    static std::int64_t f_Time_String2Int(int year, int month, int day, int hour, int minute, int second) {
        return DateTime2time_t({year, month, day, hour, minute, second});
    }
    static std::string f_Time_2String(int iSecTime);  // in the largest unit: "3 ngày"

    static bool f_CheckRandIsOK_0_1(float fRand);
    static bool f_CheckRandIsOK_0_100(int iRand);
    // Moved by so much at most, along the ground.
    static Vector3 f_GetRandIsPosRang(Vector3 Pos, float fRandRange);

    // -1 when two points have moved apart, and 1 when they have come closer.
    static int isEnlarge(std::array<float, 2> oP1, std::array<float, 2> oP2, std::array<float, 2> nP1,
                         std::array<float, 2> nP2);
    static bool PointIsInEllipse(float fTestX, float fTestY, float fX, float fY, float fR, float fSy);
    static int f_CheckPointIsLeftRight(const Vector3& Pos1, const Vector3& Pos2);  // 1 is left
    // From 0 on: above left, below left, below right, above right, left, right, above, below.
    static int f_CheckPointIsWay(const Vector3& Pos1, const Vector3& Pos2);
    static float f_Angle2X(const Vector3& Pos);  // in degrees, as the next one
    static float f_Angle_360(const Vector3& from, const Vector3& to);

    static std::string f_String_rn2n(std::string_view oris);  // "\r\n" as it is written becomes a line's end

    // The bits of a number from 1 on, and each as a number of its own; none is larger than the tenth.
    static std::vector<int> GetIndexOfBit1(std::uint32_t num);
    static int f_GetToInt32(int iPos);
    static std::vector<int> f_GetTargetClasses(int iData);
    static int BitClear(int num, int pos);

    // Packs bytes, and masks them with the four of a key, which is no secret. Masked twice they are as
    // before.
    static std::string f_ZIP(std::string_view bBuf) { return ZipTools::zqCompress(bBuf); }
    static std::string f_UNZIP(std::string_view bBuf) { return ZipTools::zqUnCompress(bBuf); }
    static std::string f_Encrypt(std::string_view bBuf, int iKey);
    static std::string f_Decrypt(std::string_view bBuf, int iKey) { return f_Encrypt(bBuf, iKey); }
    static std::string f_EnZip(std::string_view bBuf, int iKey) { return f_ZIP(f_Encrypt(bBuf, iKey)); }
    static std::string f_DeUnZip(std::string_view bBuf, int iKey) { return f_Decrypt(f_UNZIP(bBuf), iKey); }
};
