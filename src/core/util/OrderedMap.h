#pragma once

#include <deque>
#include <iterator>
#include <map>
#include <optional>
#include <stdexcept>
#include <utility>
#include <vector>

namespace core {

// A map that is walked in the order in which its entries came. One added after a removal takes the
// place that became free last. Entries may be added and removed during a walk.
template <class Key, class Value>
class OrderedMap {
public:
    using Entry = std::pair<const Key, Value>;

    // Throws when the key is there already.
    Value& Add(const Key& key, Value value) {
        std::size_t place = free.empty() ? places.size() : free.back();
        if (!placeOf.emplace(key, place).second) {
            throw std::invalid_argument("the key is there already");
        }
        if (free.empty()) {
            places.emplace_back();
        } else {
            free.pop_back();
        }
        return places[place].emplace(key, std::move(value)).second;
    }

    // Null when there is none.
    Value* Find(const Key& key) {
        auto found = placeOf.find(key);
        return found == placeOf.end() ? nullptr : &places[found->second]->second;
    }
    bool Contains(const Key& key) const { return placeOf.contains(key); }

    void Remove(const Key& key) {
        auto found = placeOf.find(key);
        if (found != placeOf.end()) {
            std::size_t place = found->second;
            placeOf.erase(found);
            places[place].reset();  // `key` may lie in there
            free.push_back(place);
        }
    }

    void Clear() {
        placeOf.clear();
        places.clear();
        free.clear();
    }

    int Count() const { return static_cast<int>(placeOf.size()); }
    bool Empty() const { return placeOf.empty(); }

    class Iterator {
    public:
        Entry& operator*() const { return *map->places[place]; }
        Entry* operator->() const { return &**this; }
        Iterator& operator++() {
            ++place;
            return SkipFree();
        }
        friend bool operator==(const Iterator& at, std::default_sentinel_t) {
            return at.place >= at.map->places.size();
        }

    private:
        friend class OrderedMap;
        explicit Iterator(OrderedMap* map) : map(map) { SkipFree(); }

        Iterator& SkipFree() {
            while (place < map->places.size() && !map->places[place]) {
                ++place;
            }
            return *this;
        }

        OrderedMap* map;
        std::size_t place = 0;
    };

    Iterator begin() { return Iterator(this); }
    std::default_sentinel_t end() const { return {}; }

private:
    std::deque<std::optional<Entry>> places;  // a deque: entries stay where they are
    std::vector<std::size_t> free;
    std::map<Key, std::size_t> placeOf;
};

}  // namespace core
