// Prints the protocol of this program: what is in each message, and the fields of all records with the bytes
// that they begin at.
#include <cxxabi.h>
#include <fmt/format.h>

#include <cstdio>
#include <cstdlib>
#include <regex>
#include <set>

#include "core/data/DataPool.h"
#include "core/net/ChatSocket.h"
#include "core/net/GameSocket.h"
#include "engine/Application.h"
#include "framework/net/Protocol.h"

namespace {
// As it is written in the code, wherever it stands there.
std::string nameOf(const std::type_info& type) {
    const std::unique_ptr<char, void (*)(void*)> mangled(
        abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr), std::free);
    std::string name = mangled.get();
    const std::pair<const char*, const char*> shorter[] = {
        {R"(\w+_file::|\(anonymous namespace\)::|std::| const|, 18446744073709551615ul)", ""},
        {R"(Number<signed char>)", "i8"},
        {R"(Number<unsigned char>)", "u8"},
        {R"(Number<short>)", "i16"},
        {R"(Number<unsigned short>)", "u16"},
        {R"(Number<int>)", "i32"},
        {R"(Number<unsigned int>)", "u32"},
        {R"(Number<long>)", "i64"},
        {R"(Number<unsigned long>)", "u64"},
        {R"(Number<float>)", "f32"},
        {R"(basic_string_view<char, char_traits<char> >)", "string_view"},
        {R"((\d)ul\b)", "$1"},
        {R"(\([^()]*(\([^()]*\)[^()]*)*\)::)", "::"},  // of a record inside a function
    };
    for (const auto& [from, to] : shorter) name = std::regex_replace(name, std::regex(from), to);
    return name;
}
}  // namespace

int main() {
    Application application({.headless = true});
    GameSocket::GetInstance();
    ChatSocket::GetInstance();
    DataPool::f_InitPool();  // most messages are heard by pools

    if (Protocol::messages().empty()) {
        fmt::print(stderr, "A release build doesn't know its protocol: build/debug/showProtocol does.\n");
        return 1;
    }
    for (const auto& [command, parts] : Protocol::messages())
        if (command > 0) fmt::print("{} {}\n", command, nameOf(*parts).substr(5));  // without "void "
    std::set<std::string> records;  // each once, though several places may know it
    for (const auto& record : Protocol::records()) {
        const auto name = nameOf(record.type);
        std::string lines;
        for (const auto& field : record.fields)
            lines += fmt::format("{} {} {} {}\n", name, field.offset, nameOf(field.type), field.name);
        records.insert(lines + fmt::format("{} {} bytes\n", name, record.size));
    }
    for (const auto& record : records) fmt::print("{}", record);
}
