#pragma once
#include <concepts>
#include <memory>
#include <string>
#include <type_traits>
#include <typeinfo>
#include <utility>

// What a Value keeps of a T: of a field of a message, for one, the plain number or text that it holds, and of
// an enumerator its number.
template <class T>
struct KeptAs {
    using type = T;
};
template <class T>
requires std::is_enum_v<T>
struct KeptAs<T> {
    using type = int;
};

// Loose data on its way between parts that don't know each other: page parameters, message data, callback
// data. Copies share what is held. Asked for another type than it holds, it gives null.
class Value {
public:
    Value() = default;
    Value(std::nullptr_t) {}
    Value(const char* text) : Value(std::string(text)) {}
    template <class T>
    requires(!std::same_as<T, Value>) Value(T value)
        : Value(std::make_shared<typename KeptAs<T>::type>(
              static_cast<typename KeptAs<T>::type>(std::move(value)))) {}
    template <class T>
    Value(std::shared_ptr<T> shared) : type_(shared ? &typeid(T) : nullptr), held_(std::move(shared)) {}

    template <class T>
    T* get() const {
        static_assert(!std::is_enum_v<T>, "valueOr gives enumerators");
        return type_ && *type_ == typeid(T) ? static_cast<T*>(held_.get()) : nullptr;
    }
    template <class T>
    T valueOr(T otherwise) const {
        const auto* value = get<typename KeptAs<T>::type>();
        return value ? static_cast<T>(*value) : std::move(otherwise);
    }

    explicit operator bool() const { return held_ != nullptr; }
    // The same thing, not an equal one.
    friend bool operator==(const Value& a, const Value& b) { return a.held_ == b.held_; }

private:
    const std::type_info* type_ = nullptr;
    std::shared_ptr<void> held_;
};
