#pragma once
#include <bit>
#include <cstdint>

#include "framework/util/zqMath.h"

// A number that a search through the memory doesn't find, since it's kept with a random offset. Used like the
// number.
template <class T>
class Masked {
public:
    Masked(T value = 0) : offset_(zqMath::f_GetRand(1, 1 << 30)) { set(value); }

    operator T() const { return std::bit_cast<T>(stored_ - offset_); }
    void f_Add(T number) { set(*this + number); }
    void f_Subtract(T number) { set(*this - number); }
    void f_Reset() { *this = Masked(); }

private:
    void set(T value) { stored_ = std::bit_cast<std::uint32_t>(value) + offset_; }

    std::uint32_t offset_;
    std::uint32_t stored_;
};

using zqInt = Masked<int>;
using zqFloat = Masked<float>;
