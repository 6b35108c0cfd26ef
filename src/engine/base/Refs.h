#pragma once

#include <cstddef>
#include <iterator>
#include <vector>

#include "engine/base/Ref.h"

namespace engine {

// References that a file tells. Going through them passes over those that are empty or gone, so a
// slip in a file or a destroyed object needs no thought. One that is asked for by a number which
// the list doesn't have throws.
template <class T>
class Refs : public std::vector<Ref<T>> {
    using All = std::vector<Ref<T>>;

    template <class Item>
    class Alive {
    public:
        using iterator_category = std::bidirectional_iterator_tag;
        using difference_type = std::ptrdiff_t;
        using value_type = Ref<T>;
        using pointer = Item*;
        using reference = Item&;

        Alive() = default;
        Alive(Item* at, Item* end) : at(at), end(end) { PassOver(); }

        Item& operator*() const { return *at; }
        Item* operator->() const { return at; }
        Alive& operator++() {
            ++at;
            PassOver();
            return *this;
        }
        Alive operator++(int) {
            Alive before = *this;
            ++*this;
            return before;
        }
        Alive& operator--() {
            do {
                --at;
            } while (!*at);
            return *this;
        }
        Alive operator--(int) {
            Alive after = *this;
            --*this;
            return after;
        }
        bool operator==(const Alive& other) const { return at == other.at; }

    private:
        void PassOver() {
            while (at != end && !*at) {
                ++at;
            }
        }

        Item* at = nullptr;
        Item* end = nullptr;
    };

public:
    using All::All;
    using All::erase;
    Refs() = default;
    Refs(All all) : All(std::move(all)) {}

    auto begin() { return Alive<Ref<T>>(this->data(), this->data() + this->size()); }
    auto end() { return Alive<Ref<T>>(this->data() + this->size(), this->data() + this->size()); }
    auto begin() const { return Alive<const Ref<T>>(this->data(), this->data() + this->size()); }
    auto end() const {
        return Alive<const Ref<T>>(this->data() + this->size(), this->data() + this->size());
    }

    // With the empty ones: their numbers count from here.
    All& Every() { return *this; }
    const All& Every() const { return *this; }

    void erase(Alive<Ref<T>> one) { All::erase(All::begin() + (&*one - this->data())); }

    Ref<T>& operator[](std::size_t number) { return this->at(number); }
    const Ref<T>& operator[](std::size_t number) const { return this->at(number); }
};

// How a list of them is held.
template <class T>
struct ListFor {
    using Type = std::vector<T>;
};
template <class T>
struct ListFor<Ref<T>> {
    using Type = Refs<T>;
};

}  // namespace engine
