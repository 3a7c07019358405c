#pragma once
#include <cstdint>
#include <stdexcept>

#include "framework/net/SockBaseDT.h"

// Small numbers as fields of a record. They refuse what they can't hold, where a u8 would wrap around.

// 0 to 255 in a byte.
class Bint {
public:
    void f_Save(int iNum) {
        if (iNum < 0 || iNum > 255) throw std::out_of_range(fmt::format("越界(0-255 {}", iNum));
        byte_ = static_cast<std::uint8_t>(iNum);
    }
    int f_GetInt() const { return byte_; }

private:
    std::uint8_t byte_ = 0;
};

// Two numbers of 0 to 15 in a byte.
class mBint {
public:
    void f_SaveInt1(int iNum) { byte_ = static_cast<std::uint8_t>(checked(iNum) << 4 | f_GetInt2()); }
    void f_SaveInt2(int iNum) { byte_ = static_cast<std::uint8_t>(f_GetInt1() << 4 | checked(iNum)); }
    void f_Save(std::uint8_t bBuf) { byte_ = bBuf; }
    int f_GetInt1() const { return byte_ >> 4; }
    int f_GetInt2() const { return byte_ & 15; }
    std::uint8_t f_GetByte() const { return byte_; }

private:
    static int checked(int iNum) {
        if (iNum < 0 || iNum > 15) throw std::out_of_range(fmt::format("越界(0-15 {}", iNum));
        return iNum;
    }

    std::uint8_t byte_ = 0;
};
