#include "game/save/SaveGate.h"

#include <algorithm>
#include <vector>

namespace game {

static std::vector<SaveGate::IsClosedNow>& Gates() {
    static std::vector<SaveGate::IsClosedNow> gates;
    return gates;
}

SaveGate::SaveGate(IsClosedNow isClosed) {
    Gates().push_back(isClosed);
}

bool SaveGate::IsClosed() {
    return std::ranges::any_of(Gates(), [](IsClosedNow isClosed) { return isClosed(); });
}

}  // namespace game
