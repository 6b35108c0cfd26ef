#include "levelscreen/hud/CoreBackgroundContainers.h"

#include <algorithm>

#include "core/graph/Holds.h"

namespace levelscreen {

FIELDS(CoreBackgroundContainer, _image, _weight)
FIELDS(ConditionalCoreBackgroundContainer, conditions)
FIELDS(CoreBackgroundContainers, _list)

bool ConditionalCoreBackgroundContainer::IsAvailable() const {
    return std::ranges::all_of(
        conditions, [](const auto& condition) { return condition && core::Holds(*condition); });
}

void CoreBackgroundContainers::WhenRead() {
    _coreBackgroundContainers.assign(_list.begin(), _list.end());
}

}  // namespace levelscreen
