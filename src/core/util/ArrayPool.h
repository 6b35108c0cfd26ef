#pragma once

#include <algorithm>
#include <deque>

namespace core {

// Keeps the newest elements, so many and no more: what can be undone.
template <class T>
class ArrayPool {
public:
    explicit ArrayPool(int size) : size(size) {}

    int Count() const { return static_cast<int>(elements.size()); }

    void Add(T element) {
        elements.push_front(std::move(element));
        if (Count() > size) {
            elements.pop_back();
        }
    }

    // 0 is the newest.
    T& Item(int index) { return elements.at(index); }

    // Drops the newest ones.
    void Remove(int count) {
        elements.erase(elements.begin(), elements.begin() + std::min(count, Count()));
    }

    void Reset() { elements.clear(); }

private:
    int size;
    std::deque<T> elements;
};

}  // namespace core
