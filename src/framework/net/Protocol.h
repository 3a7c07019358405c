#pragma once
#include <map>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <vector>

#include "framework/net/SockBaseDT.h"
#include "framework/util/Fields.h"

// What this program can say and hear. The compiler finds it wherever a record is read or written and wherever
// a message is listened for, so tests/protocol.txt lists all of it. A release build knows nothing of this.
class Protocol {
public:
    struct Field {
        std::string_view name;
        std::size_t offset;
        const std::type_info& type;
    };
    struct Record {
        const std::type_info& type;
        std::size_t size;
        std::vector<Field> fields;
    };
    static std::vector<Record>& records() {
        static std::vector<Record> all;
        return all;
    }
    // What is in the body of a command: the parameters of a listener.
    static std::map<int, const std::type_info*>& messages() {
        static std::map<int, const std::type_info*> all;
        return all;
    }

    template <class T>
    static void know() {
#ifndef NDEBUG
        if constexpr (requires { std::tuple_size<T>::value; })
            know<typename T::value_type>();
        else if constexpr (std::is_aggregate_v<T> && std::same_as<typename KeptAs<T>::type, T>)
            (void)&isKnown<T>;
#endif
    }
    template <class... Parts>
    static void know([[maybe_unused]] int command) {
#ifndef NDEBUG
        messages()[command] = &typeid(void(Parts...));
#endif
    }

private:
    template <class T>
    static bool add() {
        Record record{typeid(T), sizeof(T), {}};
        forEachField<T>([&]<class F>(std::string_view name, std::size_t offset) {
            record.fields.push_back({name, offset, typeid(F)});
            know<F>();
        });
        records().push_back(std::move(record));
        return true;
    }
    template <class T>
    inline static const bool isKnown = add<T>();
};
