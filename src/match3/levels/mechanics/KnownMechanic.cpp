/*
 * Collects the mechanics that announce themselves through KnownMechanic objects in one registry,
 * and hands them out as copies sorted by place.
 */
#include "match3/levels/mechanics/KnownMechanic.h"

#include <algorithm>

namespace match3 {

static engine::Registry<std::string_view, MechanicOrigin>& Mechanics() {
    // Made on first use, so it exists whichever file's static registers first.
    static engine::Registry<std::string_view, MechanicOrigin> mechanics("the mechanic");
    return mechanics;
}

KnownMechanic::KnownMechanic(const MechanicOrigin& origin, const engine::Claim& claim)
    : known(Mechanics().Add(origin.name, origin, claim)) {}

std::vector<MechanicOrigin> KnownMechanic::All() {
    std::vector<MechanicOrigin> all;
    Mechanics().Each(
        [&all](std::string_view, const MechanicOrigin& origin) { all.push_back(origin); });
    std::ranges::stable_sort(all, {}, &MechanicOrigin::place);
    return all;
}

}  // namespace match3
