#include "game/save/FUEData.h"

#include <algorithm>

#include "game/save/SavePart.h"

namespace game {

FIELDS(FUEData, match3FUEs)

static const SavePart<FUEData> fueData("fueData");

bool FUEData::IsFueCompleted(const std::string& key) const {
    return std::ranges::count(match3FUEs, key) > 0;
}

void FUEData::SaveFue(const std::string& key) {
    if (!IsFueCompleted(key)) {
        match3FUEs.push_back(key);
    }
}

}  // namespace game
