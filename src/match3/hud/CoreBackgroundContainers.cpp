/*
 * Decides which backgrounds may be used, and fills the common list from the one read from data.
 */
#include "match3/hud/CoreBackgroundContainers.h"

#include <algorithm>

namespace match3 {

FIELDS(CoreBackgroundContainer, _image, _weight)
FIELDS(ConditionalCoreBackgroundContainer, conditions)
FIELDS(CoreBackgroundContainers, _list)

bool ConditionalCoreBackgroundContainer::IsAvailable() const {
    // All are updated before any is asked, since all_of stops at the first that fails. A null
    // condition counts as failed; an empty list passes.
    for (const auto& condition : conditions) {
        if (condition) {
            condition->Update();
        }
    }
    return std::ranges::all_of(
        conditions, [](const auto& condition) { return condition && condition->GetState(); });
}

void CoreBackgroundContainers::WhenRead() {
    _coreBackgroundContainers.assign(_list.begin(), _list.end());
}

}  // namespace match3
