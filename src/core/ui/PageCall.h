#pragma once
#include <concepts>
#include <string>
#include <string_view>
#include <utility>

#include "engine/Value.h"

// What a page is opened with, for one that has to know: a struct that names its page.
//
//     struct SellParam {
//         static constexpr std::string_view page = "SellPage";
//         ResourceCommonDT resource;
//     };
template <class T>
concept PageParam = requires {
    { T::page } -> std::convertible_to<std::string_view>;
};

// Which page to open, and what it shows: SellParam{goods}, or a name for a page that needs no more.
struct PageCall {
    PageCall() = default;
    template <std::convertible_to<std::string_view> Name>
    PageCall(const Name& name) : name(std::string_view(name)) {}
    template <PageParam Param>
    PageCall(Param what) : name(Param::page), param(std::move(what)) {}

    // For tables, and others that know a page by its name only. What the page can't read leaves it closed.
    static PageCall f_ByName(std::string_view name, Value param) {
        PageCall call(name);
        call.param = std::move(param);
        return call;
    }

    explicit operator bool() const { return !name.empty(); }

    std::string name;
    Value param;
};
