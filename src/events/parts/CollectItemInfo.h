#pragma once

#include <string>
#include <vector>

#include "engine/data/Fields.h"

namespace match3 {
class Slot;
}  // namespace match3

namespace events {

// A piece that counts for an event when it is cleared.
struct CollectItemInfo {
    REFLECTED()
    int id = 0;             // its chipEventId, or that of a usual piece
    std::string flyObject;  // the effect that rises from it

    // Whether it is one of these that is just cleared in the cell. It rises so far from there.
    static bool Collects(const std::vector<CollectItemInfo>& items, const match3::Slot* cell,
                         float flyOffset);
};

}  // namespace events
