/*
 * Reads and writes binary records by walking a list of fields that is put together at run time.
 * The order of the f_AddField calls is the layout of the bytes, for f_PackBuf as for f_GetBuf.
 * Both visit the variant in each field to learn its type, so the alternative it holds is set in
 * the constructor and never changes afterwards.
 */
#include "framework/unused/SockBaseDT2WebPlayer.h"

#include <numeric>
#include <stdexcept>

#include "framework/net/ReadBuf.h"

namespace {
// The empty value made here fixes which alternative the field holds from then on. Short and Int16
// share one.
zqSockDataDT::Data blank(EM_Type type) {
    switch (type) {
        case EM_Type::Char:
            return std::string();
        case EM_Type::Short:
        case EM_Type::Int16:
            return i16();
        case EM_Type::Int32:
            return i32();
        case EM_Type::Int64:
            return i64();
        case EM_Type::Float:
            return f32();
        case EM_Type::Bint:
            return Bint();
        case EM_Type::mBint:
            return mBint();
    }
    throw std::invalid_argument("no such type of field");
}
}  // namespace

zqSockDataDT::zqSockDataDT(EM_Type tEM_Type, int iLen) : type_(tEM_Type), data_(blank(tEM_Type)) {
    if (type_ == EM_Type::Char && iLen < 0)
        throw std::invalid_argument("zqSockDataDT 定义时字串类型长度错误 ");
    length_ = type_ == EM_Type::Char
                  ? iLen
                  : std::visit([](const auto& value) { return static_cast<int>(sizeof value); }, data_);
}

void zqSockDataDT::f_Save(Data Obj) {
    // Nothing is converted: an i32 is refused by an Int64 field, since reading and writing take
    // the size from the alternative held.
    if (Obj.index() != data_.index()) throw std::invalid_argument("the field is of another type");
    data_ = std::move(Obj);
}

SockBaseDT2WebPlayer::Field SockBaseDT2WebPlayer::f_AddField(zqSockDataDT tccSockDataDT) {
    // The list and the caller share the field, so a member of the derived record sees what
    // f_PackBuf reads.
    return fields_.emplace_back(std::make_shared<zqSockDataDT>(std::move(tccSockDataDT)));
}

int SockBaseDT2WebPlayer::Lenght() const {
    return std::accumulate(fields_.begin(), fields_.end(), 0,
                           [](int sum, const Field& field) { return sum + field->Length(); });
}

void SockBaseDT2WebPlayer::f_PackBuf(std::string_view bBuf, int iPos) {
    // The whole record is cut out first, so bytes that end too early throw before any field has
    // changed. A position past the end already throws in substr.
    const auto record = ReadBuf(bBuf.substr(static_cast<std::size_t>(iPos))).f_ReadBuf(Lenght());
    if (!record) throw std::out_of_range("读Buf越界");
    ReadBuf rest(*record);
    for (const auto& field : fields_) {
        // The copy serves to tell visit the type; its value is then overwritten.
        auto value = field->m_Data();
        std::visit(
            [&]<class T>(T& data) {
                if constexpr (std::same_as<T, std::string>) {
                    data = *rest.f_ReadBuf(field->Length());
                    // The text ends at its first zero byte: "ab" and two zeros in a field of 4
                    // become "ab". Without a zero, find gives npos and min keeps the full length.
                    data.resize(std::min(data.size(), data.find('\0')));
                } else {
                    data = rest.f_ReadObj<T>();
                }
            },
            value);
        field->f_Save(std::move(value));
    }
    isPacked_ = true;
}

std::string SockBaseDT2WebPlayer::f_GetBuf() const {
    CreateSocketBuf body;
    for (const auto& field : fields_)
        std::visit(
            [&]<class T>(const T& data) {
                // A text goes out with the length of its field, because its own size may be
                // shorter.
                if constexpr (std::same_as<T, std::string>)
                    body.f_Add(data, static_cast<std::size_t>(field->Length()));
                else
                    body.f_Add(data);
            },
            field->m_Data());
    return body.f_GetBuf();
}
