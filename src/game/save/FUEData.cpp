#include "game/save/FUEData.h"

#include <algorithm>

#include "game/save/SavePart.h"
#include "game/save/SaveUserData.h"
#include "game/save/TakenAlong.h"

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

// Nobody explains to the player again what they know.
static const TakenAlong tutorials("tutorials", [](SaveUserData& left, SaveUserData& next,
                                                  TakenAlong::Left) {
    for (const std::string& key : left.Get<FUEData>().match3FUEs) {
        next.Get<FUEData>().SaveFue(key);
    }
});

}  // namespace game
