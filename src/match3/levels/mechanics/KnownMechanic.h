#pragma once

#include <string_view>
#include <vector>

#include "engine/base/Registry.h"

namespace engine {
class Type;
}

namespace match3 {

struct FieldData;

// How a mechanic comes to a level. It stands in the mechanic's own file:
//
//     static const KnownMechanic honey({.name = "Honey",
//                                       .type = HoneyMiniLogic::StaticType,
//                                       .isWanted = HasHoney});
struct MechanicOrigin {
    enum class Lasts {
        ForOnePart,   // the next part of the level has one of its own, if it wants it
        WhileWanted,  // and it ends as soon as nothing of it is left among new columns
        ForTheLevel
    };

    std::string_view name;
    const engine::Type& (*type)() = nullptr;  // a LevelMiniLogic
    // By the level's data, or by that of the columns that have just come into view; null: always.
    bool (*isWanted)(const FieldData& level) = nullptr;
    Lasts lasts = Lasts::ForOnePart;
    // Those with a lower one are made first, so that a seed always plays the same.
    int place = 100;
};

using Lasts = MechanicOrigin::Lasts;

class KnownMechanic {
public:
    explicit KnownMechanic(const MechanicOrigin& origin, const engine::Claim& claim = {});

    // In the order in which they are made.
    static std::vector<MechanicOrigin> All();

private:
    engine::Registered known;
};

}  // namespace match3
