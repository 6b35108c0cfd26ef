#pragma once

#include <algorithm>
#include <functional>

namespace engine {

// The first of these items that has the value; null when none has it:
//
//     FindIn(boosters, BoosterType::Hammer, &BoosterItem::type)
template <class Items, class Value, class Projection = std::identity>
auto* FindIn(Items& items, const Value& value, Projection projection = {}) {
    auto found = std::ranges::find(items, value, projection);
    return found == std::ranges::end(items) ? nullptr : &*found;
}

}  // namespace engine
