#pragma once
#include <cstddef>

[[noreturn]] void throwNoRow();

// Points to a row of a static table, or to none: a publisher's tables may lack any. Reaching through an empty
// one throws, which ends the handler that did it and nothing else.
template <class T>
class RowRef {
public:
    RowRef() = default;
    RowRef(std::nullptr_t) {}
    RowRef(const T* row) : row_(row) {}

    explicit operator bool() const { return row_; }
    const T* operator->() const { return &**this; }
    const T& operator*() const {
        if (!row_) throwNoRow();
        return *row_;
    }
    friend bool operator==(RowRef a, RowRef b) = default;

private:
    const T* row_ = nullptr;
};
