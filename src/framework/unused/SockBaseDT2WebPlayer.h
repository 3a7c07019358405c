#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "framework/net/CreateSocketBuf.h"
#include "framework/unused/Bint.h"

// Records whose fields are only known at run time. All others are structs, as SockBaseDT.h says.

enum class EM_Type { Char = 1, Short, Int16, Int32, Int64 = 8, Float, Bint, mBint };

// A field and its value.
class zqSockDataDT {
public:
    using Data = std::variant<std::string, i16, i32, i64, f32, Bint, mBint>;

    // Only a Char has a length of its own, in bytes.
    explicit zqSockDataDT(EM_Type tEM_Type, int iLen = kNoLength);

    EM_Type m_EM_Type() const { return type_; }
    int Length() const { return length_; }
    const Data& m_Data() const { return data_; }
    template <class T>
    const T& get() const {
        return std::get<T>(data_);
    }
    // Refuses a value of another kind.
    void f_Save(Data Obj);

private:
    static constexpr int kNoLength = -99;

    EM_Type type_;
    Data data_;
    int length_;
};

// A record derives from this, and adds its fields in their order:
//
//     struct sWalkDT : SockBaseDT2WebPlayer {
//         const Field m_sTimeHead = f_AddField(zqSockDataDT(EM_Type::Int16));
//         const Field m_fSpeed = f_AddField(zqSockDataDT(EM_Type::Float));
//         std::unique_ptr<SockBaseDT2WebPlayer> f_Clone() const override {
//             return std::make_unique<sWalkDT>();
//         }
//     };
//
// Listeners have it among their parameters like any other record. A copy shares the fields of the first one;
// f_Clone gives a new record of the same kind.
class SockBaseDT2WebPlayer {
public:
    using Field = std::shared_ptr<zqSockDataDT>;

    virtual ~SockBaseDT2WebPlayer() = default;
    virtual std::unique_ptr<SockBaseDT2WebPlayer> f_Clone() const = 0;

    Field f_AddField(zqSockDataDT tccSockDataDT);
    int Lenght() const;

    // Fills the fields with what stands there. Throws when the bytes end before.
    void f_PackBuf(std::string_view bBuf, int iPos);
    bool m_bPackBuf() const { return isPacked_; }
    std::string f_GetBuf() const;

private:
    std::vector<Field> fields_;
    bool isPacked_ = false;
};
