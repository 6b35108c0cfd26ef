#pragma once

#include <algorithm>
#include <stdexcept>
#include <vector>

namespace match3 {

// The kinds of a chip set in their order; every item has a num.
template <class Item>
class ChipList : public std::vector<Item> {
public:
    Item* Find(int num) {
        auto found = std::ranges::find(*this, num, &Item::num);
        return found == this->end() ? nullptr : &*found;
    }
    const Item* Find(int num) const { return const_cast<ChipList*>(this)->Find(num); }

    bool Remove(int num) {
        return std::erase_if(*this, [num](const Item& item) { return item.num == num; }) > 0;
    }
};

// Looked up among the colours first, then among the extras.
template <class Item>
Item& FindChip(ChipList<Item>& main, ChipList<Item>& extras, int num) {
    Item* item = main.Find(num);
    item = item ? item : extras.Find(num);
    if (!item) {
        throw std::out_of_range("the chip set has no such kind");
    }
    return *item;
}

}  // namespace match3
